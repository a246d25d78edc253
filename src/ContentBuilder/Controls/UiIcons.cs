/*
 * Adds icons for buttons, card types, players and input devices to an atlas that the caller
 * creates and saves. Three tables pair a name with an outline, and AddAll turns them into
 * pictures; the rest is painted by methods of its own. Most shapes go through Draw, which fixes
 * the color to white. The order of adding doesn't matter, as the atlas sorts its pictures, but a
 * name must occur once in the whole atlas, because places are kept by name.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The icons of the atlas "UI" by the names that windows ask for. White ones take a color.</summary>
public static class UiIcons
{
    /// <summary>
    /// The drawing code writes the middle as 32 and sizes such as 58 as plain numbers, so they have
    /// to change along with this.
    /// </summary>
    private const float Size = 64;

    /// <summary>They replace each other on one button, so all have one size.</summary>
    private static readonly (string Name, string Outline)[] Confirm =
    [
        ("invalid", "check-mark"), ("check", "check-mark"), ("maneuver", "walking-boot"), ("attack", "crossed-swords"),
        ("scheme", "scroll"),
        ("defense", "shield"), ("discard", "card-discard"), ("kingarthur", "sword-in-stone"), ("rage", "flame"), ("boost", "feather"),
        ("replay", "fast-forward-button"),
    ];

    /// <summary>
    /// Names may share an outline, and each still gets a picture of its own. The outline decides
    /// whether it is turned, the start of the name how large it is.
    /// </summary>
    private static readonly (string Name, string Outline)[] Plain =
    [
        ("ic_confirm", "check-mark"), ("ic_next", "plain-arrow"), ("ic_continue", "hourglass"), ("ic_create", "hammer-nails"),
        ("ic_startgame", "crossed-swords"),
        ("ic_createroom", "house"), ("ic_newgame", "perspective-dice-six-faces-random"), ("ic_loadgame", "save"),
        ("ic_seeresults", "podium"),
        ("ic_join", "three-friends"), ("ic_buy", "shopping-cart"), ("ic_buy_2", "shopping-bag"), ("ic_hourglass", "hourglass"),
        ("ic_easy", "chess-pawn"), ("ic_medium", "chess-knight"), ("ic_hard", "chess-queen"), ("ic_close", "cross-mark"),
        ("ic_questionmark", "help"),
        ("ic_clock", "stopwatch"), ("ic_bell", "ringing-bell"), ("ic_invitation", "envelope"), ("ic_chat", "chat-bubble"),
        ("ic_swords", "crossed-swords"),
        ("ic_bin", "trash-can"), ("ic_exit", "exit-door"), ("ic_empty_seat", "wooden-chair"), ("ic_warning", "hazard-sign"),
        ("ic_tap", "click"),
        ("ic_door_closed", "closed-doors"), ("effect_animation_arrow_2", "plain-arrow"),
    ];

    private static readonly (string Name, string Outline)[] CardTypes =
        [("attack", "crossed-swords"), ("defense", "shield"), ("scheme", "scroll"), ("versatile", "swords-emblem")];

    public static void AddAll(AtlasWriter atlas)
    {
        // The prefix keeps these apart from the card types: "attack" becomes "ic_confirm_attack"
        // here and "ic_attack_filled" below.
        foreach (var (name, outline) in Confirm)
            atlas.Add($"ic_confirm_{name}", 74, 74, c => Draw(c, outline, new(37, 37), 66));
        foreach (var (name, outline) in Plain)
            atlas.Add(name, Size, Size, c => DrawTurned(c, outline, name));
        foreach (var (name, outline) in CardTypes)
        {
            atlas.Add($"ic_{name}_filled", Size, Size, c => Draw(c, outline, new(32, 32), 58));
            atlas.Add($"ic_{name}_stroke", Size, Size, c =>
            {
                // Ink first, so that white covers the inner half of the stroke. The stroke of 62 *
                // 52 / 512, about 6 pixels, brings the icon of 52 to the 58 of the filled one.
                Icons.Draw(c, outline, new(32, 32), 52, Line(Ink, 62));
                Draw(c, outline, new(32, 32), 52);
            });
        }

        atlas.Add("ic_move", 74, 104, c => Draw(c, "walking-boot", new(37, 52), 72));
        AddPlayers(atlas);
        AddManeuver(atlas);
        atlas.Add("ic_lmb", Size, Size, c => DrawMouse(c, turnsWheel: false));
        atlas.Add("ic_a_button", Size, Size, c => GamepadPictures.DrawButton(c, "A", GamepadPictures.Green));
        atlas.Add("ic_xbox_bumper_right", Size, Size, c => GamepadPictures.DrawBumper(c, right: true));
        atlas.Add("ic_button_bumper_right", Size, Size, c => GamepadPictures.DrawBumper(c, right: true));
    }

    private static void Draw(SKCanvas c, string outline, SKPoint centre, float size) => Icons.Draw(c, outline, centre, size, 0xFFFFFF);

    /// <summary>The one arrow points down; onwards is to the right.</summary>
    private static void DrawTurned(SKCanvas c, string outline, string name)
    {
        // With y down, a negative angle turns against the clock, which takes down to right.
        // Turning about (32, 32) keeps the arrow centred.
        if (outline == "plain-arrow")
            c.RotateDegrees(-90, 32, 32);
        // Names with "effect" get a margin of 8 pixels instead of 3.
        Draw(c, outline, new(32, 32), name.StartsWith("effect", StringComparison.Ordinal) ? 48 : 58);
    }

    private static void AddPlayers(AtlasWriter atlas)
    {
        atlas.Add("ic_playerspanel_online", 32, 32, c => DrawLamp(c, 0x9CE22D));
        atlas.Add("ic_playerspanel_offline", 32, 32, c => DrawLamp(c, 0x7F7A6D));

        // Discs from large to small, so each leaves a ring of the one before: 2.5 pixels of ink,
        // then 2 of cream.
        static void DrawLamp(SKCanvas c, uint color)
        {
            c.DrawCircle(16, 16, 14, Fill(Ink));
            c.DrawCircle(16, 16, 11.5f, Fill(Cream));
            c.DrawCircle(16, 16, 9.5f, Fill(color));
            c.DrawCircle(16, 16, 9.5f, Shade(6, 26, 0.4f, 0.3f));
        }
    }

    private static void AddManeuver(AtlasWriter atlas)
    {
        // The last argument keeps 28 pixels at the sides and 24 at top and bottom when the button
        // is stretched; the 164 x 28 between them gives way.
        atlas.Add("button_color", 220, 76, c =>
        {
            c.DrawPath(Plate(new(0, 0, 220, 76), 10), Fill(0xFFFFFF));
            DrawCuts(c, 220, 76);
        }, new(28, 24, 28, 24));
        atlas.Add("jekyllhyde_maneuver_bg", 220, 76, c =>
        {
            // Needed for the flames: their centres run from x = -2 to 222, so the outer ones would
            // spill over the rounded corners.
            c.ClipPath(Plate(new(0, 0, 220, 76), 10), SKClipOperation.Intersect, true);
            c.DrawRect(0, 0, 220, 76, Fill(0x2E6B3A));
            for (var i = 0; i < 9; i++)
                Icons.Draw(c, "flame", new(i * 28 - 2, 58 - 10 * Chance(i, 3)), 58 + 22 * Chance(i, 4), i % 2 == 0 ? 0x59B859u : 0x8BE070u);
            DrawCuts(c, 220, 76);
        }, new(28, 24, 28, 24));
        // The ring's outer edge lies at 26 + 1.25 = 27.25, just inside the disc of 28.
        atlas.Add("action_circle_wasted", 58, 58, c =>
        {
            c.DrawCircle(29, 29, 28, Fill(0x1A2228));
            c.DrawCircle(29, 29, 26, Line(0x7F7A6D, 2.5f));
            Draw(c, "cross-mark", new(29, 29), 26);
        });
        atlas.Add("stats_unknow_map", 420, 280, c =>
        {
            c.DrawRect(0, 0, 420, 280, Fill(0x24343E));
            Icons.Draw(c, "treasure-map", new(210, 140), 230, 0x3C525E);
            Lettering.DrawDigits(c, "?", new(210, 140), 130, Cream);
        });
    }

    private static void DrawCuts(SKCanvas c, float width, float height)
    {
        c.DrawPath(Plate(new(0, 0, width, height), 10), Shade(0, height, 0.1f, 0.22f));
        for (var i = 0; i < 22; i++)
        {
            // One share sets both height and length, so cuts grow towards the middle: the factor
            // is 1.2 at a share of 0.5 and 0.7 at 0. The right side repeats the left at nine
            // tenths of the length.
            float share = Chance(i, 2), y = 5 + (height - 10) * share, length = (8 + 20 * Chance(i, 1)) * (1.2f - MathF.Abs(share - 0.5f));
            c.DrawLine(3, y, 3 + length, y, Line(Ink, 1.3f, 0.3f));
            c.DrawLine(width - 3, y, width - 3 - length * 0.9f, y, Line(Ink, 1.3f, 0.3f));
        }
    }

    /// <summary>The part that is used is red: the left button or the wheel.</summary>
    internal static void DrawMouse(SKCanvas c, bool turnsWheel)
    {
        var body = new SKRect(15, 5, 49, 59);
        c.DrawRoundRect(body, 17, 17, Fill(Ink));
        c.DrawRoundRect(body.Inset(2.5f), 15, 15, Fill(Cream));
        if (!turnsWheel)
        {
            c.Save();
            // Painting the whole body again through this clip gives the left button the body's
            // rounded corner. The clip has to end before the lines and the wheel, which reach
            // beyond it.
            c.ClipRect(new(0, 0, 31, 28));
            c.DrawRoundRect(body.Inset(2.5f), 15, 15, Fill(Rust));
            c.Restore();
        }

        // Drawn after the red, whose edges at x = 31 and y = 28 disappear under these lines.
        c.DrawLine(32, 7, 32, 28, Line(Ink, 2.5f));
        c.DrawLine(17, 28, 47, 28, Line(Ink, 2.5f));
        // A wheel in use is larger, 10 x 15, so that 2 pixels of ink remain around the red put on
        // it next.
        c.DrawRoundRect(turnsWheel ? new(27, 10, 37, 25) : new(29, 13, 35, 22), 3, 3, Fill(Ink));
        if (turnsWheel)
            c.DrawRoundRect(new(29, 12, 35, 23), 2, 2, Fill(Rust));
    }
}
