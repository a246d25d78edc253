/*
 * Paints the die into the pictures that stand for a random hero. HeroPictures.Build calls
 * AddPortraits for the atlas of the heroes and AddTile for that of the menus, before it saves
 * either, and both leave the carving to DrawDie.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>What stands for a hero who is drawn by lot: a die.</summary>
public static class RandomPictures
{
    private const uint Color = 0x998675, Dark = 0x2E2620, Light = 0xEEDDB8;

    public static void AddPortraits(AtlasWriter atlas)
    {
        atlas.Add("random", 200, 200, c =>
        {
            using var circle = new SKPath();
            circle.AddCircle(100, 100, 99);
            c.ClipPath(circle, SKClipOperation.Intersect, true);
            using var ground = Rays.Print(200, 200, new(0.5f, 0.5f), 0.34f, Dark, Color, Light, 3, 36);
            c.DrawBitmap(ground, 0, 0);
            DrawDie(c, new(100, 100), 112);
        });
        // The end of the name sets the lean: left turns the die by -8 degrees, the others by 8,
        // about the centre of the picture.
        foreach (var name in (string[])["random_left", "random_right", "hero_small_random_left", "hero_small_random_right"])
        {
            atlas.Add(name, 150, 150, c =>
            {
                c.RotateDegrees(name.EndsWith("left", StringComparison.Ordinal) ? -8 : 8, 75, 75);
                DrawDie(c, new(75, 78), 100);
            });
        }
    }

    public static void AddTile(AtlasWriter atlas)
    {
        atlas.AddName("hero_button_randomhero", "randomhero");
        atlas.AddName("choose_hero_cardbacks_randomhero", "randomhero");
        atlas.Add("randomhero", 300, 400,
            c => HeroPictures.DrawPanel(c, 300, 400, Dark, Color, Light, 5, () => DrawDie(c, new(150, 180), 170)));
    }

    /// <summary>Carved: an ink body, a light face, a thin light edge.</summary>
    private static void DrawDie(SKCanvas c, SKPoint centre, float size)
    {
        const string die = "perspective-dice-six-faces-random";
        // Three passes, each over the last: a wide line moved right and down, which shows as a
        // shadow, then the ink body, then the cream face. A size of 100 moves the first by 3 and 5
        // pixels.
        Icons.Draw(c, die, new(centre.X + size * 0.03f, centre.Y + size * 0.05f), size, Line(Ink, 60, 0.5f));
        Icons.Draw(c, die, centre, size, Line(Ink, 44));
        Icons.Draw(c, die, centre, size, Cream);
    }
}
