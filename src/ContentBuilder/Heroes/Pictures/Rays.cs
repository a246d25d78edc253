/*
 * Computes the color of each pixel from its distance and angle to a light, with noise to roughen
 * the edges. Print works at twice the size and scales down at the end, which smooths the cuts.
 * Inside the radius lies the disc with its ink rim; outside, rays go before rings, and rings
 * before the plain ground.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The printed ground behind heroes: a disc of light and rays cut with a gouge, thinner towards the edge.</summary>
public static class Rays
{
    public static SKBitmap Print(int width, int height, Vector2 light, float radius, uint dark, uint color, uint bright, int series,
        int rays = 44)
    {
        const int finer = 2;
        using var picture = NewPicture(width * finer, height * finer);
        Vector3 night = Rgb(dark), middle = Rgb(color), sun = Rgb(bright), ink = Rgb(Paints.Ink);
        float size = MathF.Max(width, height) * finer;
        picture.Paint((x, y) =>
        {
            Vector2 p = new Vector2(x, y) / size, way = p - light * new Vector2(width, height) * finer / size;
            // Lengths are shares of the longer side: a radius of 0.24 in a picture of 300 by 400
            // is 96 pixels. Where far is below zero, the point lies inside the disc.
            float far = way.Length() - radius, angle = MathF.Atan2(way.Y, way.X), wobble = Noise.Smooth(p.X * 16, p.Y * 16, series) - 0.5f;
            if (far < 0)
            {
                var isSpotted = Noise.Layered(p.X * 9, p.Y * 9, 3, series + 5) > 0.6f && Stripe(p.Y * 60 + wobble, 0.3f);
                return far > -0.008f ? ink : isSpotted ? Vector3.Lerp(sun, middle, 0.45f) : sun;
            }

            // One ray is one unit wide. Both rays and the 5 are whole numbers, so the place within
            // a ray runs on where Atan2 jumps from pi to -pi.
            var ray = angle * rays / MathF.Tau + wobble * 0.25f + 0.1f * MathF.Sin(far * 34 + angle * 5);
            var chance = Noise.Cell((int)MathF.Floor(ray), series);
            var ground = Vector3.Lerp(middle, night, Noise.Step(0.02f, 0.55f, far));
            if (far > 0.014f + chance * 0.07f && Stripe(ray, Math.Clamp(0.8f - far * 1.5f, 0.06f, 0.85f) * (0.55f + 0.45f * chance)))
                return Vector3.Lerp(ground, sun, Math.Clamp(0.85f - far * 1.3f, 0.1f, 1));
            // Rings cross the rays far from the light.
            return far > 0.14f && Stripe(far * 54 + wobble, 0.2f + 0.25f * Noise.Step(0.15f, 0.7f, far)) ? ground * 0.66f : ground;
        });
        return picture.Scaled(width, height);
    }

    /// <summary>
    /// True for the share width in the middle of each unit: 0.3 covers the fractions between 0.35
    /// and 0.65. Floor keeps this right for negative values too.
    /// </summary>
    private static bool Stripe(float at, float width) => MathF.Abs(at - MathF.Floor(at) - 0.5f) * 2 < width;
}
