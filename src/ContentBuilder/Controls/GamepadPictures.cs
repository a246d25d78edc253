/*
 * Paints pictures of a gamepad's controls on a grid of 64 units and packs them into one atlas.
 * Build names each picture and ties it to a painter, with arguments for letter, color, side or
 * turn. The painters share a build-up: ink outside, a cream rim, then the painted face, made by
 * DrawDisc for round shapes and by shrinking the path for the others. Letters come after the
 * canvas is restored, so they are neither mirrored nor shrunk. DrawButton, DrawBumper and Green
 * are public and can be used without the atlas.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Gamepad Button Icons": painted wooden buttons, pads and sticks, and the mouse beside them.</summary>
public static class GamepadPictures
{
    public const uint Green = 0x5C9E34;

    private const uint Red = 0xC0392E, Blue = 0x3A6FA8, Yellow = 0xD9A52E, Dark = 0x2A3C48;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        Add("a", c => DrawButton(c, "A", Green));
        Add("b", c => DrawButton(c, "B", Red));
        Add("x", c => DrawButton(c, "X", Blue));
        Add("y", c => DrawButton(c, "Y", Yellow));
        Add("view", c => DrawSmallButton(c, "M20,22 h16 v12 h-16 z M28,30 h16 v12 h-16 z"));
        Add("menu", c => DrawSmallButton(c, "M20,24 h24 M20,32 h24 M20,40 h24"));
        Add("bumper_left", c => DrawBumper(c, right: false));
        Add("bumper_right", c => DrawBumper(c, right: true));
        Add("trigger_right", DrawTrigger);
        Add("dpad_left", c => DrawPad(c, 270));
        Add("dpad_right", c => DrawPad(c, 90));
        Add("dpad_up", c => DrawPad(c, 0));
        Add("dpad_down", c => DrawPad(c, 180));
        Add("analog_left", c => DrawStick(c, "L", pressed: false));
        Add("analog_right", c => DrawStick(c, "R", pressed: false));
        // The second of these names belongs to the left stick, the first to the right one.
        Add("analog_left_press", c => DrawStick(c, "R", pressed: true));
        Add("analog_left_press_1", c => DrawStick(c, "L", pressed: true));
        // Added directly, because Add would put the gamepad's prefix before the name.
        atlas.Add("ic_mouse_wheel", 64, 64, c => UiIcons.DrawMouse(c, turnsWheel: true));
        atlas.Save(output, "Gamepad Button Icons", 512);

        void Add(string name, Action<SKCanvas> paint) => atlas.Add($"ic_xbox_{name}", 64, 64, paint);
    }

    public static void DrawButton(SKCanvas c, string letter, uint color)
    {
        DrawDisc(c, 29, color);
        DrawLetter(c, letter, new(32, 32), 34);
    }

    /// <summary>
    /// The path describes the left bumper; the right one is its mirror image about x = 32.
    /// </summary>
    public static void DrawBumper(SKCanvas c, bool right)
    {
        c.Save();
        if (right)
            c.Scale(-1, 1, 32, 32);
        using var shape = SKPath.ParseSvgPathData("M4,44 L4,30 Q8,16 24,16 L58,16 L60,44 Z");
        c.DrawPath(shape, Line(Ink, 6));
        c.DrawPath(shape, Fill(Cream));
        // Shrinks the same path about a point near its middle, so that a rim of cream stays
        // visible. The left side, for example, moves from x = 4 to about 7.4.
        c.Scale(0.88f, 0.82f, 32, 31);
        c.DrawPath(shape, Fill(Dark));
        c.DrawPath(shape, Shade(16, 44, 0.15f, 0.3f));
        c.Restore();
        DrawLetter(c, right ? "RB" : "LB", new(32, 31), 19);
    }

    private static void DrawTrigger(SKCanvas c)
    {
        using var shape = SKPath.ParseSvgPathData("M8,58 L10,26 Q12,5 32,5 Q52,5 54,26 L56,58 Z");
        c.DrawPath(shape, Line(Ink, 6));
        c.DrawPath(shape, Fill(Cream));
        c.Save();
        // Leaves the cream rim as on the bumper. The shade that follows is scaled too, so it still
        // runs from the top of the path to its bottom.
        c.Scale(0.85f, 0.86f, 32, 33);
        c.DrawPath(shape, Fill(Dark));
        c.DrawPath(shape, Shade(5, 58, 0.15f, 0.3f));
        c.Restore();
        DrawLetter(c, "RT", new(32, 38), 22);
    }

    /// <summary>
    /// Two rims of 2.5 units, ink and cream, surround the face whatever the radius: with 29 the
    /// cream begins at 26.5 and the color at 24.
    /// </summary>
    private static void DrawDisc(SKCanvas c, float radius, uint color)
    {
        c.DrawCircle(32, 32, radius, Fill(Ink));
        c.DrawCircle(32, 32, radius - 2.5f, Fill(Cream));
        c.DrawCircle(32, 32, radius - 5, Fill(color));
        c.DrawCircle(32, 32, radius - 5, Shade(32 - radius, 32 + radius, 0.28f, 0.3f));
    }

    /// <summary>
    /// DrawDigits also serves for these letters.
    /// </summary>
    private static void DrawLetter(SKCanvas c, string text, SKPoint centre, float size) =>
        Lettering.DrawDigits(c, text, centre, size, Cream);

    private static void DrawSmallButton(SKCanvas c, string lines)
    {
        DrawDisc(c, 27, Dark);
        using var sign = SKPath.ParseSvgPathData(lines);
        c.DrawPath(sign, Line(Cream, 3.4f));
    }

    /// <summary>
    /// The turn is in degrees clockwise from the upper arm: 90 lights the right one, 270 the left.
    /// </summary>
    private static void DrawPad(SKCanvas c, float turn)
    {
        using var cross = SKPath.ParseSvgPathData("M23,5 h18 v18 h18 v18 h-18 v18 h-18 v-18 h-18 v-18 h18 z");
        c.DrawPath(cross, Line(Ink, 6));
        c.DrawPath(cross, Fill(Cream));
        // A width of 0 is a hairline in Skia, one pixel thin at any scale.
        c.DrawPath(cross, Line(Dark, 0));
        c.Save();
        c.Scale(0.88f, 0.88f, 32, 32);
        c.DrawPath(cross, Fill(Dark));
        // Turns only the lit arm. The cross looks the same after a quarter turn and is already
        // painted; the shared centre at (32, 32) keeps the arm on it.
        c.RotateDegrees(turn, 32, 32);
        // The lit arm is read as an arrow, so it points outwards.
        using var arm = SKPath.ParseSvgPathData("M23,28 v-13 l9,-11 l9,11 v13 z");
        c.DrawPath(arm, Fill(Chosen));
        c.Restore();
    }

    private static void DrawStick(SKCanvas c, string letter, bool pressed)
    {
        DrawDisc(c, 29, Dark);
        c.DrawCircle(32, 32, 20, Fill(Ink));
        // Grey and with two letters: a small R on red would be read as the B button.
        c.DrawCircle(32, 32, 18, Fill(0x4A5C68));
        // The caller gives only the side, so "L" becomes "LS".
        DrawLetter(c, letter + "S", new(32, 32), 23);
        if (!pressed)
            return;
        // Points down from the top, its tip at y = 12 just touching the inner disc of radius 20,
        // to show that the stick is pushed in.
        using var arrow = SKPath.ParseSvgPathData("M26,3 h12 l-6,9 z");
        c.DrawPath(arrow, Line(Ink, 3));
        c.DrawPath(arrow, Fill(Chosen));
    }
}
