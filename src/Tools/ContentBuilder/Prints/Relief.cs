/*
 * Turns a picture's alpha into an engraved print. Engrave measures how far each pixel lies from
 * the silhouette's edge, makes a rounded height from that, and lets Smooth soften it. The slopes
 * of the heights then give the light on each pixel, which decides between ink lines, shaded or
 * plain paint, and cream lines. Sizes derive from the picture's height, so the look holds at other
 * resolutions.
 */
using System.Numerics;
using SkiaSharp;

namespace Tools.ContentBuilder;

/// <summary>Puffs a flat silhouette up to a relief and engraves it in the same light as the figures.</summary>
public static class Relief
{
    private const float Lines = 68;

    private static readonly Vector3 Ink = Pixels.Rgb(Paints.Ink), Cream = Pixels.Rgb(0xFFF3D6), Shade = new(0.72f, 0.70f, 0.80f);
    /// <summary>
    /// Rows count downwards, so the negative y points up: the light comes from the upper left and
    /// from the front.
    /// </summary>
    private static readonly Vector3 ToLight = Vector3.Normalize(new(-0.5f, -0.62f, 0.6f));

    /// <param name="shape">Any picture; what is not transparent belongs to the silhouette.</param>
    public static SKBitmap Engrave(SKBitmap shape, uint paint)
    {
        int width = shape.Width, height = shape.Height;
        var inside = Array.ConvertAll(shape.Pixels, pixel => pixel.Alpha > 127);
        var outline = Math.Max(2, height / 270);
        var halo = outline * 2 + 1;
        var round = height * 0.035f;
        // Both distance limits lie just beyond the largest distance compared below. At height 1080
        // the outline is 4, the halo 9 and the rounding 37.8 pixels.
        var depths = DistanceField.To(Array.ConvertAll(inside, pixel => !pixel), width, height, (int)round + 2);
        var outside = DistanceField.To(inside, width, height, halo + 2);
        var relief = new float[depths.Length];
        for (var i = 0; i < relief.Length; i++)
        {
            // The edge rises as a quarter circle: at half the rounding depth slope is 0.5 and the
            // height 0.87 of the full one. Deeper pixels form a plateau.
            var slope = 1 - MathF.Min(1, depths[i] / round);
            relief[i] = MathF.Sqrt(1 - slope * slope) * round;
        }

        Smooth(ref relief, width, height, Math.Max(2, height / 340));
        var colour = Pixels.Rgb(paint);
        var picture = Pixels.NewPicture(width, height);
        picture.Paint((x, y, _) =>
        {
            var pixel = y * width + x;
            if (!inside[pixel])
                return outside[pixel] <= outline ? new(Ink, 1) : outside[pixel] <= halo ? new(Cream, 1) : default;
            // Ink also reaches half an outline inwards, so the contour covers the edge from both
            // sides.
            if (depths[pixel] < outline * 0.5f)
                return new(Ink, 1);
            int left = Math.Max(0, x - 1), right = Math.Min(width - 1, x + 1), above = Math.Max(0, y - 1), below = Math.Min(height - 1, y + 1);
            var normal = Vector3.Normalize(new(
                (relief[y * width + left] - relief[y * width + right]) * 0.55f, (relief[above * width + x] - relief[below * width + x]) * 0.55f, 1));
            // A flat spot gets about 0.10 + 1.02 * 0.60 = 0.71. That is above 0.62, where dark
            // lines begin to count, and below 0.74, where light ones start, so plateaus keep the
            // plain paint.
            var tone = Math.Clamp(0.10f + 1.02f * MathF.Max(0, Vector3.Dot(normal, ToLight)), 0, 1);
            // Adding the height bends the slanted lines over the relief, by up to 1.1 line
            // spacings.
            var line = (y + x * 0.30f) / height * Lines + relief[pixel] / round * 1.1f + 0.25f * (Noise.Smooth(x * 27f / height, y * 27f / height, 2) - 0.5f);
            var dark = Math.Clamp((0.62f - tone) / 0.5f, 0, 1);
            if (dark > 0.06f && StageSpot.IsCut(line, dark * 0.95f))
                return new(Ink, 1);
            var flat = tone < 0.46f ? colour * Shade : colour;
            return new(tone > 0.74f && StageSpot.IsCut(line + 0.5f, Math.Clamp((tone - 0.74f) * 3, 0, 0.8f)) ? Vector3.Lerp(flat, Cream, 0.9f) : flat, 1);
        });
        return picture;
    }

    private static void Smooth(ref float[] values, int width, int height, int reach)
    {
        // Averages along rows, then along columns, and both once more. Each pass reads the last
        // one's finished array; at the end the caller's variable refers to a new array.
        for (var pass = 0; pass < 4; pass++)
        {
            var (source, next) = (values, new float[values.Length]);
            int length = pass % 2 == 0 ? width : height, step = pass % 2 == 0 ? 1 : width, across = pass % 2 == 0 ? width : 1;
            Parallel.For(0, values.Length / length, line =>
            {
                for (var i = 0; i < length; i++)
                {
                    // The window shrinks at the borders and the divisor with it: with a reach of
                    // 3, the first value is the mean of four.
                    int from = Math.Max(0, i - reach), to = Math.Min(length - 1, i + reach);
                    var sum = 0f;
                    for (var k = from; k <= to; k++)
                        sum += source[line * across + k * step];
                    next[line * across + i * step] = sum / (to - from + 1);
                }
            });
            values = next;
        }
    }
}
