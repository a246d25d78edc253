namespace ContentBuilder;

/// <summary>The last step of every print: paper tooth, worn ink, slightly uneven pressure.</summary>
public static class Press
{
    private static readonly Vector3 Paper = Pixels.Rgb(0xF4E6C8);

    public static void Pull(SKBitmap picture, int seed)
    {
        // Specks are as large on a small print as on a large one.
        var scale = 680f / picture.Height;
        picture.Paint((x, y, pixel) =>
        {
            if (pixel.W < 0.02f)
                return pixel;
            var color = new Vector3(pixel.X, pixel.Y, pixel.Z);
            var dark = 1 - (color.X + color.Y + color.Z) / 3;
            if (Noise.Layered(x * 0.24f * scale, y * 0.24f * scale, 3, seed) > 0.75f)
                color = Vector3.Lerp(color, Paper * pixel.W, 0.24f * dark);
            color *= 1 + 0.12f * (Noise.Layered(x * 0.006f * scale, y * 0.006f * scale, 3, seed + 3) - 0.5f)
                + 0.035f * (Noise.Cell(x, y, seed) - 0.5f);
            return new(color, pixel.W);
        });
    }
}
