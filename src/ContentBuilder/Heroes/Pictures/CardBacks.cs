/*
 * Paints the back of a card in three forms: the full one with the hero in a medal, a small one
 * with his emblem, and a blank one. All three begin with DrawBody, which lays the edges and a
 * ground of rays. Draw adds frames, corners and the medal in fixed pixels, while the other two
 * take their measures from the width of the rectangle, so they work at other sizes.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The backs of the decks: rays in the colors of the hero, his emblem in a medal, ornaments in the corners.</summary>
public static class CardBacks
{
    /// <summary>
    /// The paths of the corners are drawn for this size: 152 and 231 from the centre is where the
    /// inner frame lies, 25 pixels from the edge. Change them together.
    /// </summary>
    public const int Width = 355, Height = 513;

    /// <summary>The whole back, with the hero himself in the medal.</summary>
    public static void Draw(SKCanvas c, HeroCast hero)
    {
        var r = new SKRect(0, 0, Width, Height);
        DrawBody(c, hero, r, 17);
        c.DrawRoundRect(r.Inset(20), 6, 6, Line(Paper, 2.2f));
        c.DrawRoundRect(r.Inset(25), 4, 4, Line(Ink, 2.2f));
        // Gives the sign pairs (1, 1), (-1, 1), (1, -1) and (-1, -1), one for each corner.
        for (var corner = 0; corner < 4; corner++)
            DrawCorner(c, hero, corner % 2 == 0 ? 1 : -1, corner < 2 ? 1 : -1);

        var centre = new SKPoint(r.MidX, r.MidY);
        c.DrawCircle(centre, 108, Fill(Ink));
        c.DrawCircle(centre, 103, Fill(Paper));
        c.DrawCircle(centre, 98, Fill(hero.Dark));
        // A tick every 5 degrees, long and short by turns. They lie between the window of radius
        // 84 and the edge of the dark disc at 98.
        for (var i = 0; i < 72; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 72);
            var inner = i % 2 == 0 ? 87 : 91;
            c.DrawLine(centre.X + inner * sine, centre.Y + inner * cosine, centre.X + 96 * sine, centre.Y + 96 * cosine,
                Line(hero.Light, 1.6f));
        }

        // The clip cuts the hero off at the medal. It is lifted before the rim is drawn, or the
        // outer half of that line would be lost.
        c.Save();
        using var window = new SKPath();
        window.AddCircle(centre.X, centre.Y, 84);
        c.ClipPath(window, SKClipOperation.Intersect, true);
        // 170 pixels cover the window of radius 84 with one to spare on each side.
        using var ground = Rays.Print(170, 170, new(0.5f, 0.5f), 0.3f, hero.Dark, hero.Color, hero.Light, 7, 30);
        c.DrawBitmap(ground, centre.X - 85, centre.Y - 85);
        HeroPainter.Draw(c, HeroPainter.GetMesh(hero.Design), new(centre.X, centre.Y + 12), 1.97f, 96, 0.22f);
        c.Restore();
        c.DrawCircle(centre, 84, Line(Ink, 3));
    }

    private static void DrawCorner(SKCanvas c, HeroCast hero, int x, int y)
    {
        // With the origin in the centre, a negative scale mirrors the one path into the other
        // corners.
        c.Save();
        c.Translate(Width / 2f, Height / 2f);
        c.Scale(x, y);
        using var field = SKPath.ParseSvgPathData("M-152,-231 L-92,-231 Q-100,-180 -152,-172 Z");
        c.DrawPath(field, Fill(Ink));
        using var line = SKPath.ParseSvgPathData("M-98,-229 Q-106,-186 -150,-177");
        c.DrawPath(line, Line(Paper, 1.8f));
        // Back to the coordinates of the card, where x and y only choose the side: for 1 and 1 the
        // emblem lies at 46.5, 47.5.
        c.Restore();
        // The emblem is never mirrored.
        Icons.Draw(c, hero.Emblem, new(Width / 2f - x * 131, Height / 2f - y * 209), 32, hero.Light);
    }

    /// <summary>As a small picture of a deck: only the emblem.</summary>
    public static void DrawSmall(SKCanvas c, HeroCast hero, SKRect r)
    {
        DrawBody(c, hero, r, r.Width * 0.07f);
        var size = r.Width * 0.66f;
        c.DrawCircle(r.MidX, r.MidY, size * 0.6f, Fill(Ink));
        c.DrawCircle(r.MidX, r.MidY, size * 0.54f, Fill(hero.Light));
        Icons.Draw(c, hero.Emblem, new(r.MidX, r.MidY), size * 0.8f, Ink);
    }

    /// <summary>The next card below.</summary>
    public static void DrawBlank(SKCanvas c, HeroCast hero, SKRect r) => DrawBody(c, hero, r, r.Width * 0.07f);

    private static void DrawBody(SKCanvas c, HeroCast hero, SKRect r, float round)
    {
        c.DrawRoundRect(r, round, round, Fill(Ink));
        c.DrawRoundRect(r.Inset(r.Width * 0.006f), round, round, Fill(Paper));
        // The added pixel keeps the light edge visible on small cards, where 2 percent of the
        // width is next to nothing.
        c.DrawRoundRect(r.Inset(r.Width * 0.02f + 1), round * 0.8f, round * 0.8f, Fill(Night));
        c.Save();
        using var window = new SKRoundRect(r.Inset(r.Width * 0.035f + 1), round * 0.6f);
        c.ClipRoundRect(window, SKClipOperation.Intersect, true);
        // Small pictures get fewer rays, as 64 would run together.
        var rays = r.Width > 100 ? 64 : 24;
        // The cast drops fractions, so one pixel is added: a width of 50.6 gives 51, and no strip
        // stays bare.
        using var ground = Rays.Print((int)r.Width + 1, (int)r.Height + 1, new(0.5f, 0.5f), 0.2f, hero.Dark, hero.Color, hero.Light,
            hero.Word.Length, rays);
        c.DrawBitmap(ground, r.Left, r.Top);
        c.Restore();
    }
}
