/*
 * Paints the figure pictures of the menus and saves them as PNG files. Build makes one picture per
 * skin of a hero and, if he has any, one of his sidekicks; BuildEmptyBase makes the same base with
 * nobody on it. Everything goes through Save, which owns the canvas and hands it to a drawing
 * callback. Within a picture the order matters: base first, then ground, then figure, each over
 * the last.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The large pieces that stand on the table of the menus: each hero in each skin, his sidekicks, and an empty base.</summary>
public static class MenuFigures
{
    private const float HeroSize = 240;

    private static readonly SKPoint HeroFoot = new(360, 800);

    public static void Build(HeroCast hero, ContentOutput output)
    {
        // Depends on the hero only, so it is built once and drawn again for each skin.
        var ground = Mesher.Build(HeroGrounds.Carve(hero.Design.Name), 0.015f, ground: 0);
        foreach (var skin in Enum.GetValues<SkinType>().Where(skin => skin != SkinType.Invalid))
        {
            // File numbers are one less than the enum value: the skin with value 1 is saved as
            // "_0".
            Save(output, $"{hero.Word}_{(int)skin - 1}", 720, 920, c =>
            {
                DrawBase(c, HeroFoot, HeroSize, hero.Color);
                HeroPainter.Draw(c, ground, HeroFoot, Body.Ground, HeroSize * 0.9f, 0, 14);
                HeroPainter.Draw(c, HeroPainter.GetMesh(hero.Design, skin), HeroFoot, Body.Ground, HeroSize, 0.16f, 10);
            });
        }

        if (hero.Sidekicks.Length > 0)
            Save(output, $"{hero.Word}_sidekicks", 600, 560, c => DrawSidekicks(c, hero));
    }

    /// <summary>
    /// Same size, foot and scale as the hero pictures, so the base falls on the same pixels.
    /// </summary>
    public static void BuildEmptyBase(ContentOutput output) =>
        Save(output, "random", 720, 920, c => DrawBase(c, HeroFoot, HeroSize, 0x998675));

    /// <summary>
    /// Picture and canvas are disposed when this returns, so the callback must not keep the canvas.
    /// </summary>
    private static void Save(ContentOutput output, string name, int width, int height, Action<SKCanvas> draw)
    {
        using var picture = Pixels.NewPicture(width, height);
        using var canvas = new SKCanvas(picture);
        draw(canvas);
        output.Save($"Pictures/Figures/{name}.png", PalettePng.Encode(picture));
    }

    /// <summary>Several stand in a bow, the outer ones behind.</summary>
    private static void DrawSidekicks(SKCanvas c, HeroCast hero)
    {
        var count = hero.Sidekicks.Length;
        var step = count > 3 ? 96 : 124;
        // The second value counts places from the middle: -1, 0, 1 for three, -1.5 to 1.5 for
        // four. Sorting by the negated distance draws the outer ones first, so the inner ones
        // overlap them.
        foreach (var (sidekick, away) in hero.Sidekicks.Select((one, i) => (one, i - (count - 1) / 2f))
            .OrderBy(one => -MathF.Abs(one.Item2)))
        {
            // Four stand at x 156, 252, 348 and 444, the outer two 40 higher; two stand level,
            // since 0.5 rounds down to 0.
            SKPoint at = new(300 + away * step, 490 - MathF.Floor(MathF.Abs(away)) * 40);
            DrawBase(c, at, count == 1 ? 140 : count > 3 ? 60 : 84, hero.Color);
            HeroPainter.Draw(c, HeroPainter.GetMesh(sidekick), at, Body.Ground, count == 1 ? 150 : count > 3 ? 96 : 112,
                count == 1 ? 0.25f : 0.1f - 0.2f * away, 10);
        }
    }

    /// <summary>Three turned discs, the middle one in the hero's color, on their shadow.</summary>
    private static void DrawBase(SKCanvas c, SKPoint at, float size, uint color)
    {
        c.DrawOval(new SKPoint(at.X, at.Y + 0.22f * size), new(1.12f * size, 0.22f * size), Fill(0x0A0514, 0.6f).Blurred(size * 0.025f));
        // The discs go from the lowest and widest to the top one, so each covers the middle of the
        // lid below. The last has its lid at the foot point itself.
        Disc(0.96f, 0.15f, 0.20f, 0x5A3C24, 0x7A5836);
        Disc(0.91f, 0.05f, 0.15f, color, Lit(color, 1.12f));
        Disc(0.83f, 0, 0.045f, 0x6A4628, 0x8A643C);

        void Disc(float radius, float top, float bottom, uint side, uint lid)
        {
            SKSize radii = new(radius * size, radius * size * 0.24f);
            float left = at.X - radii.Width, right = at.X + radii.Width;
            using var foot = new SKPath();
            foot.AddOval(new(left, at.Y + bottom * size - radii.Height, right, at.Y + bottom * size + radii.Height));
            using var wall = new SKPath();
            wall.AddRect(new(left, at.Y + top * size, right, at.Y + bottom * size));
            // The oval gives the rounded lower edge and the rectangle the side; the lid drawn
            // later hides the straight top.
            using var body = foot.Op(wall, SKPathOp.Union);
            SKColor[] light = [ToSkia(Lit(side, 0.7f)), ToSkia(Lit(side, 1.15f)), ToSkia(Lit(side, 0.8f)), ToSkia(Lit(side, 0.4f))];
            using var paint = Fill(side);
            paint.Shader = SKShader.CreateLinearGradient(new(left, 0), new(right, 0), light, SKShaderTileMode.Clamp);
            // The outline goes under the fill, so only its outer half stays visible.
            c.DrawPath(body, Line(Ink, size * 0.034f));
            c.DrawPath(body, paint);
            c.DrawOval(new(at.X, at.Y + top * size), radii, Fill(lid));
            c.DrawOval(new(at.X, at.Y + top * size), radii, Line(Ink, size * 0.012f));
        }

        static uint Lit(uint paint, float light) => Pixels.ToRgb(Pixels.Rgb(paint) * light);
    }
}
