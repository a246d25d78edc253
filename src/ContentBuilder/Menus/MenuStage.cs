/*
 * Makes the scenery of the menus: a sky for general use and one per hero, the wooden table, and
 * the atlas of banner, rod, die and other small pieces. The three public Build methods do not
 * depend on each other and each write their own output. Skies are prints darkened towards the rim,
 * the table is computed pixel by pixel by GetTop and GetEdge, and the atlas pieces are drawn as
 * vectors by callbacks.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The stage of the menus: printed skies, the carver's table, and the atlas "Standards" with what stands on it.</summary>
public static class MenuStage
{
    private const int Width = 1920, SkyHeight = 800, TableTop = 160, TableHeight = 280;
    /// <summary>
    /// The middle of the picture as a share of the stage's width: 1920 / 2 / 800 = 1.2 sky heights,
    /// divided by the width of the stage. It follows Width and SkyHeight if they change.
    /// </summary>
    private const float SunX = Width / 2f / SkyHeight / Stage.Width;
    private const string Die = "perspective-dice-six-faces-random";

    public static void BuildSkies(ContentOutput output)
    {
        var common = new Stage(Skies.Rays, Lands.Hills, new(0x0C2233, 0x1F4A57, 0x9C8A62, 0xE9D3A0))
        {
            Seed = 17,
            SunX = SunX,
            SunY = 0.55f,
            SunRadius = 0.13f,
            Rays = 84,
            Lower = 0.13f,
        };
        Save("common", common, 440, 150, 1200, 0.74f);
        foreach (var hero in HeroCast.All)
        {
            // The with expression changes a copy, so the hero's own background keeps its sun, and
            // the sun stands in the same place in all hero skies.
            var stage = HeroBackgrounds.Get(hero.Word).Stage with { SunX = SunX, SunY = 0.45f, SunRadius = 0.31f, Rays = 72, Lower = 0.1f };
            Save(hero.Word, stage, 380, 300, 900, 0.86f);
        }

        void Save(string name, Stage stage, float brightestY, float duskFrom, float duskTo, float dusk)
        {
            using var sky = new Print(stage).Pull(Width, SkyHeight);
            sky.Paint((x, y, color) =>
            {
                // Distance from the brightest spot, with heights shortened so that the light area
                // is a little taller than wide.
                var away = new Vector2(x - Width / 2f, (y - brightestY) * 0.9f).Length();
                // Nothing is darkened nearer than duskFrom, and the share grows to dusk at duskTo.
                // The corners of the common sky are about 1038 away, short of its 1200, so they
                // stay below 0.74; the sides of a hero sky pass 900 and get the full 0.86.
                return Vector4.Lerp(color, new(Pixels.Rgb(0x06101A), 1), dusk * Noise.Step(duskFrom, duskTo, away));
            });
            output.SaveJpeg($"Pictures/Skies/{name}.jpg", sky, quality: 84);
        }
    }

    public static void BuildTable(ContentOutput output)
    {
        using var large = Pixels.NewPicture(Width * 2, TableHeight * 2);
        // Painted at double size, hence the halved coordinates; the constants and both wood
        // methods stay in final pixels. Scaling down at the end smooths the thin grain lines.
        large.Paint((x, y) => y / 2f < TableTop ? GetTop(x / 2f, y / 2f) : GetEdge(x / 2f, y / 2f));
        using var c = new SKCanvas(large);
        // Lets the lines below use final pixels too; without it they would cover only the left
        // half, at half the height.
        c.Scale(2);
        using var gleam = Fill(Cream);
        gleam.Shader = SKShader.CreateLinearGradient(default, new(Width, 0), [ToSkia(0x5A3C24), ToSkia(0xD9A866), ToSkia(0x5A3C24)],
            SKShaderTileMode.Clamp);
        c.DrawRect(0, 0, Width, 3, Fill(Ink));
        c.DrawRect(0, TableTop - 3, Width, 3, gleam);
        c.DrawRect(0, TableTop, Width, 3, Fill(Ink));
        using var table = large.Scaled(Width, TableHeight);
        output.SaveJpeg("Pictures/Table.jpg", table, quality: 92);
    }

    public static void BuildStandards(ContentOutput output)
    {
        var atlas = new AtlasWriter(200);
        atlas.Add("banner", 300, 560, c => c.DrawPath(GetCloth(0), Fill(0xFFFFFF)), new(0, 100, 0, 100));
        // Shares its outline and size with the plain white banner, so it fits exactly when laid
        // over it: shading first, then three lines set further and further in.
        atlas.Add("banner-trim", 300, 560, c =>
        {
            using var folds = Fill(Ink);
            folds.Shader = SKShader.CreateLinearGradient(default, new(0, 560),
                [ToSkia(Ink, 0.45f), ToSkia(Ink, 0.12f), ToSkia(Ink, 0.35f), ToSkia(Ink, 0.6f)], SKShaderTileMode.Clamp);
            c.DrawPath(GetCloth(0), folds);
            c.DrawPath(GetCloth(0), Line(Ink, 5));
            c.DrawPath(GetCloth(5), Line(Paper, 4));
            c.DrawPath(GetCloth(8.5f), Line(Ink, 2));
        }, new(0, 100, 0, 100));
        atlas.Add("rod", 120, 32, DrawRod, new(36, 0, 36, 0));
        atlas.Add("die", 220, 220, c =>
        {
            Icons.Draw(c, Die, new(110, 110), 200, Line(Ink, 22));
            // A dark body between the wide outline and the cream icon, so the gaps of the icon
            // show ink instead of the background.
            c.DrawPath(SKPath.ParseSvgPathData("M110,24 L188,66 L188,154 L110,196 L32,154 L32,66 Z"), Fill(Ink));
            Icons.Draw(c, Die, new(110, 110), 200, Cream);
        });
        atlas.Add("shadows", 180, 180, DrawShadows);
        atlas.Add("boot", 100, 100, c =>
        {
            Icons.Draw(c, "walking-boot", new(50, 50), 92, Line(Ink, 14));
            Icons.Draw(c, "walking-boot", new(50, 50), 92, Cream);
        });
        // The circle leaves 12 pixels on each side for the blur to fade out in.
        atlas.Add("pool", 64, 64, c => c.DrawCircle(32, 32, 20, Fill(0xFFFFFF).Blurred(5)));
        atlas.Save(output, "Standards", 1700);
    }

    private static Vector3 GetTop(float x, float y)
    {
        var near = y / TableTop;
        var wood = Vector3.Lerp(Pixels.Rgb(0x2E1E16), Pixels.Rgb(0x8A5A32), MathF.Pow(near, 0.8f) * 0.95f);
        // The exponent below 1 packs the grain lines tightly at the far edge and spreads them
        // towards the front, which makes the top look foreshortened. The noise changes far more
        // slowly along x than along y, so the lines run lengthwise.
        var grain = MathF.Pow(near, 0.7f) * 26 + 2.2f * Noise.Layered(x * 0.0022f, y * 0.05f, 3, 4);
        var cut = StageSpot.IsCut(grain, 0.34f * Noise.Layered(x * 0.008f, y * 0.3f, 2, 9)) ? 0.62f : 1;
        // Full light within 250 pixels of the middle, then darker towards both ends.
        return wood * cut * (1 - 0.55f * Noise.Step(250, 1050, MathF.Abs(x - Width / 2f)));
    }

    private static Vector3 GetEdge(float x, float y)
    {
        var wood = Vector3.Lerp(Pixels.Rgb(0x38231A), Pixels.Rgb(0x150E0E), (y - TableTop) / (TableHeight - TableTop));
        // Grows evenly with y, unlike on the top, because the front edge is seen straight on.
        var grain = y * 0.13f + 3.2f * Noise.Layered(x * 0.0018f, y * 0.016f, 3, 7);
        var cut = StageSpot.IsCut(grain, 0.42f * Noise.Layered(x * 0.007f, y * 0.2f, 2, 3)) ? 0.66f : 1;
        return wood * cut * (1 - 0.3f * Noise.Step(300, 1050, MathF.Abs(x - Width / 2f)));
    }

    /// <summary>A banner with a swallow tail. Its upper edge lies outside the picture, under the rod.</summary>
    private static SKPath GetCloth(float inset)
    {
        var cloth = new SKPath();
        // The lower edge slants by 56 over 140, so an inset needs about 1.05 times its size at the
        // notch and 1.5 times at the tips to keep the border equally wide. An inset of 8.5 puts
        // the tips at 527.25.
        float left = 10 + inset, right = 290 - inset, tips = 540 - inset * 1.5f;
        cloth.AddPoly([new(left, -20), new(right, -20), new(right, tips), new(150, 484 - inset * 1.05f), new(left, tips)]);
        return cloth;
    }

    /// <summary>Three who may come, cut out of paper, for the disc of a halo.</summary>
    private static void DrawShadows(SKCanvas c)
    {
        using var disc = new SKPath();
        disc.AddCircle(90, 90, 90);
        c.ClipPath(disc, SKClipOperation.Intersect, true);
        // The two paler figures come first, so the dark one in the middle stands in front of them.
        Draw(KingArthur.Design, 36, 146, 54, 0x8A7054, 0.5f);
        Draw(RobinHood.Design, 143, 146, 54, 0x8A7054, 0.9f);
        Draw(SherlockHolmes.Design, 87, 184, 70, Ink, 1.1f);

        void Draw(HeroDesign hero, float x, float hips, float size, uint color, float turn)
        {
            // SrcIn keeps the coverage of the figure and replaces its colors, which turns it into
            // a flat silhouette.
            using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(ToSkia(color), SKBlendMode.SrcIn) };
            c.Save();
            // Undoes the doubled position and size below; without the restore the next figure
            // would shrink to a quarter.
            c.Scale(0.5f);
            // The point is matched to height 0.9 of the figure, not to the ground, so the legs
            // hang below it and the disc cuts them off.
            HeroPainter.Draw(c, HeroPainter.GetMesh(hero), new(2 * x, 2 * hips), 0.9f, 2 * size, turn, 4, paint);
            c.Restore();
        }
    }

    private static void DrawRod(SKCanvas c)
    {
        using var rod = new SKRoundRect(new(14, 7, 106, 25), 3);
        c.DrawRoundRect(rod, Line(Ink, 5));
        c.DrawRoundRect(rod, Fill(0x8A5A32));
        c.DrawRoundRect(rod, Shade(7, 25, 0.3f, 0.55f));
        // The knobs come last and hide both ends of the rod, which lie at 14 and 106.
        foreach (var x in (int[])[15, 105])
        {
            c.DrawCircle(x, 16, 14.5f, Fill(Ink));
            c.DrawCircle(x, 16, 12, Fill(0xC9A66B));
            c.DrawCircle(x, 16, 12, Shade(4, 28, 0.4f, 0.55f));
        }
    }
}
