using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The edge of the board under a printed sun: the picture behind the main menu, with room for its buttons and its heroes.
/// </summary>
public static class TitlePicture
{
    public const string Path = "Pictures/Title.jpg";

    private const int Width = 1920, Height = 1080;

    /// <summary>Where the eye is: above the ground, in front of the middle of the board, to its right.</summary>
    private const float EyeHeight = 6.6f, EyeAway = 28.5f, EyeRight = 2.15f;

    /// <summary>A narrow view, and the height of the picture at which the ground ends.</summary>
    private const float Focus = 2088, Horizon = 150;

    private const uint Fog = 0x1C4654, Shade = 0x06101A;

    public static void Build(ContentOutput output)
    {
        using var picture = Pixels.NewPicture(Width, Height);
        using var canvas = new SKCanvas(picture);
        DrawSky(canvas);
        DrawBoard(canvas, output);
        var scenery = output.Content.ReadJson<BoardScenery>(BoardScenery.GetPath(MapType.Sarpedon)).Pieces.Concat(GetWood());
        foreach (var piece in scenery.OrderByDescending(piece => piece.Z))
        {
            // The heroes need the front of the board for themselves.
            if (piece.Z > -2.5f || piece.X < -5 && piece.Z > -8)
                DrawScenery(canvas, piece);
        }

        DrawShade(canvas);
        output.SaveJpeg(Path, picture, quality: 86);
    }

    /// <summary>A wood at the far end of the board.</summary>
    private static IEnumerable<LandmarkRecord> GetWood()
    {
        string[] trees = ["conifer", "cypress", "conifer", "olive", "cypress"];
        for (var i = 0; i < 62; i++)
        {
            var tree = trees[(int)(Chance(i, 61) * trees.Length)];
            yield return new(tree, -17 + 0.56f * i + Chance(i, 62), 6.5f + 5 * Chance(i, 63), 1.25f + 0.5f * Chance(i, 64),
                360 * Chance(i, 65));
        }
    }

    /// <summary>Where a point of the ground lies in the picture, and the pixels of a unit there.</summary>
    private static (SKPoint Place, float Scale) Project(float x, float z)
    {
        var scale = Focus / (EyeAway + z);
        return (new(Width / 2f + (x - EyeRight) * scale, Horizon + EyeHeight * scale), scale);
    }

    private static void DrawSky(SKCanvas c)
    {
        var stage = new Stage(Skies.Rays, Lands.Hills, new(0x0C2233, 0x23525F, 0xE9B873, 0xF8E7BE))
        {
            Seed = 17,
            SunX = 1.14f,
            SunY = 0.24f,
            SunRadius = 0.19f,
            Rays = 84,
            Lower = -0.16f,
        };
        using var large = stage.Print(Width * 2, Height * 2);
        using var sky = large.Scaled(Width, Height);
        Press.Pull(sky, 8);
        c.DrawBitmap(sky, 0, 0);
    }

    private static void DrawBoard(SKCanvas c, ContentOutput output)
    {
        var (left, right) = (Project(-18, -12).Place, Project(18, -12).Place);
        c.DrawRect(0, left.Y, Width, Height, Fill(0x1A0F0A));
        for (var i = 0; i < 60; i++)
            c.DrawLine(Chance(i, 51) * Width - 200, left.Y + 60 + Chance(i, 52) * 90, Chance(i, 51) * Width + 400,
                left.Y + 60 + Chance(i, 52) * 90, Line(Ink, 2, 0.5f));
        c.DrawRect(new(left.X, left.Y - 2, right.X, left.Y + 46), Fill(0x8A5A32));
        c.DrawRect(new(left.X, left.Y - 2, right.X, left.Y + 46), Paints.Shade(left.Y - 10, left.Y + 46, 0.2f, 0.55f));

        using var ground = output.ReadPicture(BoardFile.GetGroundPath(MapType.Sarpedon));
        float pixel = BoardFile.Width / ground.Width, far = EyeAway + BoardFile.Depth / 2;
        c.Save();
        c.Concat(new SKMatrix(
            Focus * pixel, -Width / 2f * pixel, Width / 2f * far - (BoardFile.Width / 2 + EyeRight) * Focus,
            0, -Horizon * pixel, Horizon * far + Focus * EyeHeight,
            0, -pixel, far));
        using var image = SKImage.FromBitmap(ground);
        c.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        c.Restore();

        // Dusk lies over the far end.
        var end = Project(0, 12).Place.Y;
        DrawFading(c, new(0, end - 6, Width, left.Y), new(0, 1), ToSkia(Fog, 0.8f), ToSkia(Fog, 0.2f), ToSkia(0x140A1E, 0.12f));
    }

    private static void DrawScenery(SKCanvas c, LandmarkRecord piece)
    {
        var (place, scale) = Project(piece.X, piece.Z);
        using var paint = InFog(piece.Z);
        var (picture, pivot) = MeshPainter.Paint(
            [new(SceneryTable.GetMesh(piece.Model), Matrix4x4.CreateRotationY(piece.Turn * MathF.PI / 180))], 13, scale * piece.Scale);
        using (picture)
            c.DrawBitmap(picture, place.X - pivot.X * picture.Width, place.Y - (1 - pivot.Y) * picture.Height, paint);
    }

    /// <summary>What is far away takes on the color of the dusk.</summary>
    private static SKPaint InFog(float z)
    {
        var share = Math.Clamp((EyeAway + z - 22) / 26, 0, 0.75f);
        var fog = Pixels.Rgb(Fog) * share;
        var clear = 1 - share;
        return new()
        {
            ColorFilter =
                SKColorFilter.CreateColorMatrix([clear, 0, 0, 0, fog.X, 0, clear, 0, 0, fog.Y, 0, 0, clear, 0, fog.Z, 0, 0, 0, 1, 0]),
        };
    }

    /// <summary>The left side is quiet, for title and buttons.</summary>
    private static void DrawShade(SKCanvas c)
    {
        DrawFading(c, new(0, 0, 700, Height), new(1, 0), ToSkia(Shade, 0.88f), ToSkia(Shade, 0.62f), ToSkia(Shade, 0));
        DrawFading(c, new(0, 940, Width, Height), new(0, 1), ToSkia(Shade, 0), ToSkia(Shade, 0.85f));
    }

    private static void DrawFading(SKCanvas c, SKRect area, SKPoint way, params SKColor[] colors)
    {
        var end = new SKPoint(area.Left + way.X * area.Width, area.Top + way.Y * area.Height);
        using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(area.Location, end, colors, SKShaderTileMode.Clamp) };
        c.DrawRect(area, paint);
    }
}
