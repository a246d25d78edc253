/*
 * Prints rows of emblems on colored cloth, two sizes for each hero and one for a random choice.
 * Build adds the pictures to one atlas, DrawCloth lays color, emblems, gouge marks and shade over
 * each other in that order, and both overloads of DrawRows end in the private one, which needs
 * only the name of an emblem. The public overload also serves other pictures that bring their own
 * ground.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "HeroPatterns": cloth printed with the emblems of the heroes, for bars and panels.</summary>
public static class HeroPatterns
{
    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        foreach (var hero in HeroCast.All)
        {
            atlas.Add($"hero_pattern_{hero.Word}_extended", 600, 100, c => DrawCloth(c, hero, 600, 100, 44));
            atlas.Add($"panel_{hero.Word}_bg", 480, 200, c => DrawCloth(c, hero, 480, 200, 64));
        }

        atlas.AddName("hero_pattern_random_extended", "random");
        atlas.Add("random", 300, 100, c =>
        {
            c.DrawRect(0, 0, 300, 100, Fill(0x998675));
            // There is no hero here, so the emblem is given by name.
            DrawRows(c, "perspective-dice-six-faces-random", 300, 100, 44, Ink, 0.22f);
        });
        atlas.Save(output, "HeroPatterns");
    }

    private static void DrawCloth(SKCanvas c, HeroCast hero, float width, float height, float size)
    {
        var r = new SKRect(0, 0, width, height);
        c.DrawRect(r, Fill(hero.Color));
        DrawRows(c, hero, width, height, size, hero.Dark, 0.34f);
        // The marks of the gouge.
        for (var i = 0; i < width * height / 900; i++)
        {
            // One mark for every 900 square pixels, 67 on a cloth of 600 by 100. They may start 20
            // pixels left of the edge, so that some run in from outside.
            float x = Chance(i, 21) * width - 20, y = Chance(i, 22) * height;
            c.DrawLine(x, y, x + 14 + 34 * Chance(i, 23), y, Line(Ink, 1.2f, 0.16f));
        }

        c.DrawRect(r, Shade(0, height, 0.1f, 0.28f));
    }

    /// <summary>Only the emblems, in rows that are shifted against each other.</summary>
    public static void DrawRows(SKCanvas c, HeroCast hero, float width, float height, float size, uint color, float alpha) =>
        DrawRows(c, hero.Emblem, width, height, size, color, alpha);

    private static void DrawRows(SKCanvas c, string emblem, float width, float height, float size, uint color, float alpha)
    {
        c.Save();
        c.ClipRect(new(0, 0, width, height));
        using var paint = Fill(color, alpha);
        // Emblems stand 1.3 sizes apart, and odd rows begin 0.65 earlier, half a step. With size
        // 44 the rows start at 22 and -6.6. A width of 7.8 sizes holds exactly six steps and so
        // can be repeated. Both loops run past the edges, where the clip cuts the emblems.
        var row = 0;
        for (var y = size * 0.35f; y < height + size * 0.5f; y += size * 0.95f, row++)
            for (var x = row % 2 == 0 ? size * 0.5f : -size * 0.15f; x < width + size; x += size * 1.3f)
            {
                c.Save();
                // Turns each emblem about its own centre; without the save and restore around it
                // the turns would add up.
                c.RotateDegrees(-12, x, y);
                Icons.Draw(c, emblem, new(x, y), size * 0.78f, paint);
                c.Restore();
            }

        c.Restore();
    }
}
