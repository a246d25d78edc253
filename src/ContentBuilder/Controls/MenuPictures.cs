/*
 * Paints the name and an hourglass and packs both into one atlas with its table. AtlasWriter runs
 * a callback inside Add on a fresh canvas, so a clip left behind by one drawing doesn't reach the
 * next. Save puts the higher hourglass first and the logo beside it: 4 + 200 + 4 + 760 + 4 = 972
 * pixels fit one row of 1024.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Menu": the name of the game, and the hourglass of the loading screen.</summary>
public static class MenuPictures
{
    private const string Name = "Skirmora";

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        atlas.Add("logo", 760, 210, DrawLogo);
        atlas.Add("hourglass", 200, 260, DrawHourglass);
        atlas.Save(output, "Menu", 1024, AtlasWriter.PaintedSteps);
    }

    /// <summary>Cream letters with marks of the knife, over their shadow in rust.</summary>
    private static void DrawLogo(SKCanvas c)
    {
        using var font = Lettering.Title(156);
        using var letters = new SKPath();
        var x = 0f;
        foreach (var letter in Name)
        {
            using var one = font.GetTextPath(letter.ToString(), new SKPoint(x, 0));
            letters.AddPath(one);
            // Room for the ink between them.
            x += font.MeasureText(letter.ToString()) + 7;
        }

        // The ink of the whole word is centred 4 left of and 3 above the middle (380, 105), to
        // make room for the shadow at 5 right and 7 down.
        letters.Transform(SKMatrix.CreateTranslation(376 - letters.Bounds.MidX, 102 - letters.Bounds.MidY));
        c.Save();
        c.Translate(5, 7);
        c.DrawPath(letters, Line(Ink, 15));
        c.DrawPath(letters, Line(Rust, 6));
        c.DrawPath(letters, Fill(Rust));
        c.Restore();
        c.DrawPath(letters, Line(Ink, 8));
        c.DrawPath(letters, Fill(Cream));
        // Must follow the outlines, which reach past the letters; the shade and the marks below
        // stay inside them.
        c.ClipPath(letters, SKClipOperation.Intersect, true);
        c.DrawRect(0, 0, 760, 210, Shade(40, 190, 0, 0.16f));
        for (var i = 0; i < 150; i++)
        {
            // The root crowds the marks towards the bottom: a chance of 0.25 gives y = 120, not
            // 90.
            float left = Chance(i, 71) * 760, y = 60 + 120 * MathF.Sqrt(Chance(i, 72));
            c.DrawLine(left, y, left + 7 + 20 * Chance(i, 73), y, Line(0x8A6A48, 1.3f, 0.5f));
        }
    }

    /// <summary>Carved and painted like the pieces.</summary>
    private static void DrawHourglass(SKCanvas c)
    {
        var figure = new Figure(new(-0.75f, -1.05f, -0.75f), new(0.75f, 1.05f, 0.75f), [0x8A5A32, 0xE6AE3A, 0xCFE4E6, 0xF0C878],
            static (ref Shape s) =>
        {
            var p = s.Point;
            // Folds the lower half onto the upper, so one plate, ring and bulb give two. Posts and
            // neck span both halves and take p itself.
            var half = p with { Y = MathF.Abs(p.Y) };
            s.Add(Forms.Cone(half, 0.80f, 0.96f, 0.60f, 0.60f, 0.05f), 0);
            s.Add(Forms.Ring(half, new(0, 0.80f, 0), 0.55f, 0.045f), 1);
            for (var i = 0; i < 4; i++)
            {
                var (x, z) = MathF.SinCos(0.35f + i * MathF.Tau / 4);
                var post = 0.05f + 0.022f * MathF.Cos(p.Y * 17);
                s.Add(Forms.Capsule(p, new(x * 0.49f, -0.85f, z * 0.49f), new(x * 0.49f, 0.85f, z * 0.49f), post, post), 0);
            }

            // Two bulbs that meet in a neck; the sand shows through the glass.
            s.Add(Forms.Ellipsoid(half, new(0, 0.46f, 0), new(0.37f, 0.40f, 0.37f)), 2, 0.02f);
            s.AddCapsule(new(0, -0.2f, 0), new(0, 0.2f, 0), 0.075f, 0.075f, 2, 0.1f);
            // Below zero between y = 0.02 and a surface that dips to 0.42 on the axis; the next
            // line is a heap with its tip at -0.36.
            s.Stain(MathF.Max(p.Y - 0.42f - 0.1f * (p.X * p.X + p.Z * p.Z), 0.02f - p.Y), 3, 2);
            s.Stain(p.Y + 0.36f + 0.4f * MathF.Sqrt(p.X * p.X + p.Z * p.Z), 3, 2);
        });
        var (picture, pivot) = MeshPainter.Paint([new(Mesher.Build(figure, 0.014f, ground: -5), Matrix4x4.Identity)], 10, 122);
        // The pivot counts from the lower-left corner but the canvas from the top, hence 1 -
        // pivot.Y. It lands on (100, 130), the middle.
        using (picture)
            c.DrawBitmap(picture, 100 - pivot.X * picture.Width, 130 - (1 - pivot.Y) * picture.Height);
    }
}
