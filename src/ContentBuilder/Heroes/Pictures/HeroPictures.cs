/*
 * Paints heroes from their meshes into two atlases, and into single files for the final screen.
 * Build runs through HeroCast.All and hands the writers a name, a size and a paint callback for
 * each picture, lets RandomPictures add the die, and then saves both. The public Draw methods
 * paint on a canvas that the caller owns; DrawAvatar and DrawPlate leave their clip on it, while
 * DrawPanel restores it. Poses other than the usual one come from a Sculptor, which takes a change
 * to the usual pose and returns a mesh.
 */
using Engine;
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The atlases "Heroes" (portraits and decks) and "Hero Choice" (tiles of the menus). They are two because an atlas is held in memory
/// as a whole, and a game needs only the first.
/// </summary>
public static class HeroPictures
{
    public const int AvatarSize = 200;

    public static void Build(ContentOutput output)
    {
        AtlasWriter heroes = new(), choice = new();
        foreach (var hero in HeroCast.All)
        {
            AddPortraits(heroes, hero);
            AddDecks(heroes, hero);
            AddTiles(choice, hero);
            // The banner of a turn shows the victor.
            heroes.Add($"hero_victory_{hero.Word}", 320, 340, c => DrawVictory(c, pose => HeroPainter.GetMesh(hero.Design, pose), 1));
        }

        RandomPictures.AddPortraits(heroes);
        RandomPictures.AddTile(choice);
        heroes.Save(output, "Heroes", 2048, AtlasWriter.PaintedSteps);
        choice.Save(output, "Hero Choice", 2048, AtlasWriter.PaintedSteps);
    }

    private static void AddPortraits(AtlasWriter atlas, HeroCast hero)
    {
        var mesh = HeroPainter.GetMesh(hero.Design);
        // Fills the round frame of a medal.
        atlas.Add($"hero_avatar_{hero.Word}", AvatarSize, AvatarSize, c => DrawAvatar(c, hero, mesh));
        atlas.Add($"hero_small_{hero.Word}", 150, 150, c => HeroPainter.Draw(c, mesh, new(75, 88), 1.97f, 78, 0.25f));
    }

    public static void DrawAvatar(SKCanvas c, HeroCast hero, Mesh mesh)
    {
        using var circle = new SKPath();
        // A radius of 99 in a square of 200 leaves one pixel for the smoothed edge. The clip is
        // not undone, so a caller that goes on drawing must save and restore the canvas itself.
        circle.AddCircle(100, 100, 99);
        c.ClipPath(circle, SKClipOperation.Intersect, true);
        DrawGround(c, hero, AvatarSize, AvatarSize);
        HeroPainter.Draw(c, mesh, new(100, 112), 1.97f, 122, 0.25f);
    }

    /// <summary>A print with an ink frame and a cream edge.</summary>
    public static void DrawPanel(SKCanvas c, float width, float height, uint dark, uint color, uint light, int series, Action draw)
    {
        var r = new SKRect(0, 0, width, height);
        // Each plate covers the middle of the one before: insets of 3, 8 and 11 leave 3 pixels of
        // ink, 5 of cream and 3 of ink.
        c.DrawPath(Plate(r, 12), Fill(Ink));
        c.DrawPath(Plate(r.Inset(3), 10), Fill(Cream));
        c.DrawPath(Plate(r.Inset(8), 7), Fill(Ink));
        c.Save();
        c.ClipPath(Plate(r.Inset(11), 5), SKClipOperation.Intersect, true);
        using var ground = Rays.Print((int)width, (int)height, new(0.5f, 0.42f), 0.24f, dark, color, light, series);
        c.DrawBitmap(ground, 0, 0);
        draw();
        // Drawn after the callback, so that the shade lies over the figure as well as the ground.
        c.DrawRect(r, Shade(r.Top, r.Bottom, 0, 0.45f));
        c.Restore();
    }

    public static void DrawGround(SKCanvas c, HeroCast hero, int width, int height)
    {
        // The length of the word is the series of the noise: medusa gives 6. Heroes whose words
        // are equally long share the pattern and differ by their colors.
        using var ground = Rays.Print(width, height, new(0.5f, 0.5f), 0.34f, hero.Dark, hero.Color, hero.Light, hero.Word.Length, 36);
        c.DrawBitmap(ground, 0, 0);
    }

    public static void DrawPlate(SKCanvas c, HeroCast hero, Mesh mesh, int size)
    {
        var r = new SKRect(0, 0, size, size);
        c.DrawPath(Plate(r, size * 0.09f), Fill(Ink));
        c.ClipPath(Plate(r.Inset(2.5f), size * 0.075f), SKClipOperation.Intersect, true);
        DrawGround(c, hero, size, size);
        HeroPainter.Draw(c, mesh, new(size * 0.5f, size * 0.57f), 1.97f, size * 0.56f, 0.25f);
    }

    /// <summary>The turned foot of a piece.</summary>
    public static void DrawBase(SKCanvas c, SKPoint at, float size, uint color)
    {
        // Painted from the lowest disc to the highest, since each covers part of the one before.
        // With a size of 100 the first lies 14 pixels below the point and the last 6 above it.
        Disc(0.97f, 0.2f, Ink);
        Disc(0.94f, 0.19f, 0x3A2718);
        Disc(0.94f, 0.11f, color);
        Disc(0.88f, 0.04f, 0x5A3C24);
        Disc(0.76f, 0, 0x7A5836);

        void Disc(float radius, float down, uint paint)
        {
            var centre = new SKPoint(at.X, at.Y + down * size - 6);
            c.DrawOval(centre, new(radius * size, radius * size * 0.24f), Fill(paint));
        }
    }

    /// <summary>Victor and defeated for the final screen.</summary>
    public static void BuildLargeEndings(HeroCast hero, ContentOutput output) =>
        SaveLargeEndings(hero.Word, pose => HeroPainter.GetMesh(hero.Design, pose), output);

    public static void SaveLargeEndings(string name, Sculptor sculpt, ContentOutput output)
    {
        Save("victory", DrawVictory);
        Save("defeat", DrawDefeat);

        void Save(string ending, Action<SKCanvas, Sculptor, float> draw)
        {
            // The atlas picture of 320 by 340, times the scale of 1.7 that is handed to draw;
            // change both together.
            using var picture = Pixels.NewPicture(544, 578);
            using var canvas = new SKCanvas(picture);
            draw(canvas, sculpt, 1.7f);
            output.Save($"Pictures/Endings/hero_{ending}_{name}.png", PalettePng.Encode(picture));
        }
    }

    private static void DrawVictory(SKCanvas c, Sculptor sculpt, float scale)
    {
        // Only place and direction of the hands change, so they keep what they hold. The new place
        // is 0.72 from the shoulder, within the reach of 0.75.
        var glad = sculpt(usual => usual with
        {
            Left = Raise(usual.Left, -1),
            Right = Raise(usual.Right, 1),
            HeadNod = -0.12f,
            Lean = 0,
            Mood = Mood.Glad,
        });
        HeroPainter.Draw(c, glad, new(160 * scale, 182 * scale), 1.97f, 122 * scale, 0.12f);

        static Hand Raise(Hand hand, int side) => hand with
        {
            At = new(side * 0.72f, 1.92f, 0.26f),
            Direction = new(side * 0.2f, 1, 0),
        };
    }

    private static void DrawDefeat(SKCanvas c, Sculptor sculpt, float scale)
    {
        // New hands instead of changed ones: the null drops whatever the hero held, and the open
        // fingers point down.
        var beaten = sculpt(usual => usual with
        {
            Left = new(-0.46f, 0.96f, 0.34f, null, new(0, -1, 0.3f)),
            Right = new(0.46f, 0.96f, 0.34f, null, new(0, -1, 0.3f)),
            HeadNod = 0.12f,
            HeadTilt = 0.12f,
            Lean = 0.25f,
            Mood = Mood.Afraid,
        });
        // Some of the paint has gone.
        using var faded = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                0.66f, 0.34f, 0.08f, 0, 0, 0.18f, 0.76f, 0.08f, 0, 0, 0.20f, 0.36f, 0.58f, 0, 0, 0, 0, 0, 1, 0,
            ]),
        };
        // The filter mixes each color from all three and leaves alpha alone: full red (1, 0, 0)
        // turns into (0.66, 0.18, 0.20).
        HeroPainter.Draw(c, beaten, new(160 * scale, 182 * scale), 1.97f, 122 * scale, -0.12f, 3, faded);
    }

    private static void AddDecks(AtlasWriter atlas, HeroCast hero)
    {
        atlas.Add($"ic_deck_{hero.Word}", 64, 84, c => CardBacks.DrawSmall(c, hero, new(2, 2, 60, 80)));
        atlas.Add($"button_cardback_{hero.Word}_1", 64, 84, c => CardBacks.DrawSmall(c, hero, new(2, 2, 60, 80)));
        atlas.Add($"button_cardback_{hero.Word}_2", 64, 84, c => CardBacks.DrawBlank(c, hero, new(2, 2, 60, 80)));
    }

    private static void AddTiles(AtlasWriter atlas, HeroCast hero)
    {
        atlas.Add($"hero_button_{hero.Word}", 300, 400, c =>
            DrawPanel(c, 300, 400, hero.Dark, hero.Color, hero.Light, hero.Word.Length,
                () => HeroPainter.Draw(c, HeroPainter.GetMesh(hero.Design), new(150, 196), 1.97f, 150, 0.22f)));
        atlas.Add($"choose_hero_cardbacks_{hero.Word}", 300, 230, c =>
        {
            // The upright card comes last and so lies on top. The cards turn about a point 20
            // pixels below the tile, and the outer two slide 14 * 0.8 = 11.2 pixels towards it.
            foreach (var angle in (float[])[-14, 14, 0])
            {
                c.Save();
                c.Translate(150, 250);
                c.RotateDegrees(angle);
                CardBacks.DrawSmall(c, hero, new(-66, -232 + MathF.Abs(angle) * 0.8f, 66, -42 + MathF.Abs(angle) * 0.8f));
                c.Restore();
            }
        });
    }

    /// <summary>Sidekicks beside each other, the first in front.</summary>
    public static void DrawGroup(SKCanvas c, IReadOnlyList<HeroDesign> people, float middle, float ground, float size, float width)
    {
        // The step is 1.05 sizes, or less where the row would outgrow the width. One person has no
        // gap, and Count - 1 would be a division by zero.
        var step = people.Count == 1 ? 0 : MathF.Min(size * 1.05f, (width - size * 1.7f) / (people.Count - 1));
        // Those farthest from the middle are painted first and the middle last, over its
        // neighbours: three people go 0, 2, 1.
        foreach (var i in Enumerable.Range(0, people.Count).OrderByDescending(i => MathF.Abs(i - (people.Count - 1) / 2f)))
        {
            var away = i - (people.Count - 1) / 2f;
            HeroPainter.Draw(c, HeroPainter.GetMesh(people[i]), new(middle + away * step, ground - MathF.Abs(away) * 10), Body.Ground, size,
                away * -0.2f, 12);
        }
    }
}
