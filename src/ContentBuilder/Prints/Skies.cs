/*
 * Works out the sky color at one point, in the form that Stage calls as a SkyPrinter, from the
 * spot and its stage alone. The usual path is that a base color is mixed first and IsCut then
 * decides where lines of another color replace it. FromSun gives distance and angle about the sun
 * for the skies that are built around it. Rays and Swirl are both Shine with other numbers. Moon
 * paints the disc, and its callers first test that the point is within SunRadius.
 */
using static ContentBuilder.StageSpot;

namespace ContentBuilder;

/// <summary>What is above the land. All are cut in lines; none has a soft gradient.</summary>
public static class Skies
{
    /// <summary>A disc with wavy rays that thin out, crossed by rings.</summary>
    public static Vector3 Rays(in StageSpot s) => Shine(s, 0, 0.10f);

    /// <summary>Rays that turn about the disc like water in a drain.</summary>
    public static Vector3 Swirl(in StageSpot s) => Shine(s, 2.6f, 0.04f);

    /// <summary>Wide straight wedges without a disc, for blows and leaps.</summary>
    public static Vector3 Burst(in StageSpot s)
    {
        var (r, angle) = FromSun(s);
        // A full turn adds 15, a whole number, so the wedges meet where the angle jumps from pi to
        // minus pi. The cuts below use 135, which is nine to each step of ray.
        var ray = angle * 15 / MathF.Tau + 0.04f * s.Wobble + 0.3f;
        var wedge = IsCut(ray, 0.5f);
        var color = wedge
            ? Vector3.Lerp(s.Light, s.Middle, Noise.Step(0.25f, 0.75f, r))
            : Vector3.Lerp(s.Middle, s.Dark, Noise.Step(0.05f, 0.6f, r));
        // The wedges are cut along their length, deeper towards the edge of the picture.
        if (r > 0.12f && IsCut(angle * 135 / MathF.Tau + 0.2f * s.Wobble, Noise.Step(0.1f, 0.9f, r) * (wedge ? 0.45f : 0.7f)))
            color = Vector3.Lerp(color, wedge ? s.Middle : Ink, 0.8f);
        return color;
    }

    /// <summary>Night in level lines, with a moon and stars.</summary>
    public static Vector3 Night(in StageSpot s)
    {
        var (r, _) = FromSun(s);
        if (r < s.Stage.SunRadius)
            return Moon(s, r);
        var glow = Noise.Step(0.5f, 0, r - s.Stage.SunRadius);
        var color = Vector3.Lerp(s.Dark, s.Middle, 0.25f + 0.6f * glow);
        var line = s.V * 62 + s.Wobble * 0.9f + 0.5f * MathF.Sin(s.U * 7 + s.Seed);
        if (IsCut(line, 0.62f - 0.45f * glow))
            color = Vector3.Lerp(s.Dark, Ink, 0.75f);
        else if (glow > 0.35f && IsCut(line + 0.5f, glow * 0.4f))
            color = Vector3.Lerp(color, s.Light, 0.7f);
        // Without the test for a radius above 0, a night with no moon would show an ink dot at the
        // place of the sun.
        if (s.Stage.SunRadius > 0 && r < s.Stage.SunRadius + 0.008f)
            return Ink;
        return IsStar(s) ? s.Sun : color;
    }

    /// <summary>Billowing clouds, each a heap of shells cut with curved lines.</summary>
    public static Vector3 Clouds(in StageSpot s)
    {
        var (r, _) = FromSun(s);
        var color = r < s.Stage.SunRadius ? Moon(s, r) : Vector3.Lerp(s.Middle, s.Light, Noise.Step(0.75f, 0.1f, r) * 0.6f);
        if (r >= s.Stage.SunRadius && IsCut(s.V * 55 + s.Wobble * 0.5f, 0.12f + 0.4f * Noise.Step(0.1f, 0.8f, r)))
            color = Vector3.Lerp(color, s.Dark, 0.8f);
        for (var row = 0; row < 4; row++)
        {
            var size = 0.10f + 0.035f * row;
            var floor = 0.12f + 0.17f * row + 0.05f * MathF.Sin(s.U * 4 + row * 2.3f + s.Seed);
            var column = MathF.Floor(s.U / size + row * 0.37f);
            // A heap can be wider than its cell: with chance at 1 its radius is 0.95 of size. The
            // middle of a heap two cells away is at least 1.5 sizes off, so one neighbor on each
            // side is enough.
            for (var i = column - 1; i <= column + 1; i++)
            {
                var chance = Noise.Cell((int)i, row, s.Seed);
                if (chance < 0.36f)
                    continue;
                var middle = new Vector2((i + 0.5f - row * 0.37f) * size, floor);
                var radius = size * (0.5f + 0.45f * chance);
                var way = new Vector2(s.U, s.V) - middle;
                var distance = way.Length();
                // V grows downwards, so the second test cuts the heap flat a little below its
                // middle.
                if (distance > radius || way.Y > radius * 0.35f)
                    continue;
                color = distance > radius - 0.006f || way.Y > radius * 0.35f - 0.006f ? Ink : Vector3.Lerp(s.Light, s.Sun, 0.5f);
                // Shade lies along the lower right rim; the middle stays white.
                var shade = distance / radius + 0.55f * (way.X + way.Y * 1.2f) / radius;
                if (distance < radius - 0.012f && IsCut((radius - distance) * 62, 0.7f * Noise.Step(0.62f, 1.3f, shade)))
                    color = Vector3.Lerp(s.Middle, s.Dark, 0.45f);
            }
        }

        return color;
    }

    /// <summary>Slanting rain under a torn sky, with one flash of lightning from the place of the sun.</summary>
    public static Vector3 Storm(in StageSpot s)
    {
        var cloud = Noise.Layered(s.U * 2.6f, s.V * 4.5f, 4, s.Seed);
        var color = Vector3.Lerp(s.Dark, s.Middle, Noise.Step(0.3f, 0.7f, cloud));
        if (IsCut((s.V + 0.12f * cloud) * 58 + 5 * cloud, 0.55f - 0.35f * cloud))
            color = Ink;
        if (IsCut((s.U + s.V * 0.42f) * 30, 0.12f) && Noise.Smooth(s.U * 40, s.V * 6, s.Seed + 4) > 0.55f)
            color = Vector3.Lerp(s.Middle, s.Light, 0.65f);
        // The smallest distance wins, which joins a long bolt and two shorter branches into one
        // shape.
        var flash = MathF.Min(Bolt(s, 0, 1), MathF.Min(Bolt(s, 0.21f, 0.55f), Bolt(s, -0.26f, 0.42f)));
        if (flash < 0.011f)
            return s.Sun;
        return flash < 0.019f ? Ink : flash < 0.05f && IsCut(s.V * 58, 0.6f) ? Vector3.Lerp(color, s.Light, 0.7f) : color;
    }

    /// <summary>Papered wall: upright stripes with a small figure in every second one.</summary>
    public static Vector3 Wallpaper(in StageSpot s)
    {
        var (r, _) = FromSun(s);
        var glow = Noise.Step(0.62f, 0.08f, r);
        var color = Vector3.Lerp(s.Dark, s.Middle, 0.35f + 0.65f * glow);
        const float width = 0.094f;
        var column = MathF.Floor(s.U / width);
        var across = s.U / width - column - 0.5f;
        var along = s.V / (width * 1.5f) + (column % 2 == 0 ? 0.5f : 0);
        // Brings along to between -0.5 and 0.5 within one figure. Even columns were moved by half
        // a figure, so neighbors are staggered.
        along -= MathF.Floor(along) + 0.5f;
        // Negative inside the figure. Max keeps a cosine just below zero from reaching Pow, which
        // would give NaN with the exponent 1.5.
        var leaf = MathF.Abs(across)
            - 0.34f * MathF.Pow(MathF.Max(0, MathF.Cos(along * MathF.PI)), 1.5f) * (0.55f + 0.45f * MathF.Cos(along * 16));
        if (leaf < 0)
            color = Vector3.Lerp(color, s.Light, 0.25f + 0.5f * glow);
        if (MathF.Abs(across) > 0.46f)
            color = Vector3.Lerp(color, Ink, 0.8f);
        return IsCut(s.V * 60 + s.Wobble, 0.62f - 0.52f * glow) ? Vector3.Lerp(color, Ink, 0.8f) : color;
    }

    /// <summary>Rings around the light, as on a pond or in a dream.</summary>
    public static Vector3 Rings(in StageSpot s)
    {
        var (r, angle) = FromSun(s);
        var place = (r - s.Stage.SunRadius) * 11 + 0.12f * MathF.Sin(angle * 7) + s.Wobble * 0.25f;
        if (r < s.Stage.SunRadius)
            return Moon(s, r);
        var far = Noise.Step(0.1f, 0.7f, r);
        var ring = IsCut(place, 0.5f);
        var color = ring ? Vector3.Lerp(s.Light, s.Middle, far) : Vector3.Lerp(s.Middle, s.Dark, 0.2f + 0.8f * far);
        return IsCut(place * 5, (ring ? 0.2f : 0.35f) + 0.25f * far) ? Vector3.Lerp(color, ring ? s.Dark : Ink, 0.8f) : color;
    }

    /// <summary>
    /// turn winds the rays into a spiral, and 0 leaves them without one; wave is how far they sway,
    /// counted in rays. Stage.Rays must not be 0, or the integer remainder throws for points
    /// outside the disc.
    /// </summary>
    private static Vector3 Shine(in StageSpot s, float turn, float wave)
    {
        var (r, angle) = FromSun(s);
        if (r < s.Stage.SunRadius)
            return Moon(s, r);
        var away = r - s.Stage.SunRadius;
        // With 46 rays a quarter turn adds 11.5. The 0.02 keeps the logarithm finite at r = 0, and
        // the factor Rays / 20 gives the same angle of twist for any number of rays.
        var ray = angle * s.Stage.Rays / MathF.Tau + s.Wobble * 0.25f + wave * MathF.Sin(r * 34 + angle * 5)
            + turn * MathF.Log(r + 0.02f) * s.Stage.Rays / 20;
        var number = (int)MathF.Floor(ray) % s.Stage.Rays;
        var color = Vector3.Lerp(s.Dark, s.Middle, Noise.Step(0.75f, 0.05f, away));
        if (away < 0.008f)
            return Ink;
        // Rays thin as they leave the disc: the clamp gives 0.80 - 0.2 * 1.5 = 0.50 at a distance
        // of 0.2, and holds at 0.06 from about 0.49 on.
        var width = Math.Clamp(0.80f - away * 1.5f, 0.06f, 0.85f) * (0.55f + 0.45f * Noise.Cell(number, s.Seed, 2));
        if (away > 0.018f + 0.08f * Noise.Cell(number, s.Seed) && IsCut(ray, width))
            color = Vector3.Lerp(color, s.Light, Math.Clamp(0.95f - away * 1.05f, 0.12f, 1));
        if (away > 0.18f && IsCut(r * 52 + s.Wobble * 1.2f, 0.20f + 0.28f * Noise.Step(0.2f, 0.9f, away)))
            color = Vector3.Lerp(color, s.Dark * 0.72f, 0.85f);
        return color;
    }

    /// <summary>The disc itself, with the spots that make it a moon or a hazy sun.</summary>
    private static Vector3 Moon(in StageSpot s, float r)
    {
        if (r > s.Stage.SunRadius - 0.006f)
            return Ink;
        var spots = Noise.Layered(s.U * 11, s.V * 11, 3, s.Seed + 5);
        return spots > 0.60f && IsCut(s.V * 70 + s.Wobble, 0.35f) ? Vector3.Lerp(s.Sun, s.Middle, 0.55f) : s.Sun;
    }

    private static (float Distance, float Angle) FromSun(in StageSpot s)
    {
        // U and V are both in heights while SunX is a share of the width, hence the factor. As V
        // points down, the angle grows clockwise.
        float x = s.U - s.Stage.SunX * Stage.Width, y = s.V - s.Stage.SunY;
        return (MathF.Sqrt(x * x + y * y), MathF.Atan2(y, x));
    }

    private static bool IsStar(in StageSpot s)
    {
        const float cells = 9;
        int column = (int)(s.U * cells), row = (int)(s.V * cells);
        if (Noise.Cell(column, row, s.Seed + 8) < 0.55f)
            return false;
        var x = MathF.Abs(s.U * cells - column - 0.25f - 0.5f * Noise.Cell(column, row, s.Seed + 9));
        var y = MathF.Abs(s.V * cells - row - 0.25f - 0.5f * Noise.Cell(row, column, s.Seed + 9));
        // Adding roots gives a star with four thin points, whose arms are as long as the limit
        // squared: 0.46 gives 0.21 of a cell. With noise from 0 to 1 the middle stays 0.25 from
        // the sides of the cell, so a star fits in its own cell and neighbors need no search.
        return MathF.Sqrt(x) + MathF.Sqrt(y) < 0.30f + 0.16f * Noise.Cell(column, row, s.Seed + 10);
    }

    /// <summary>
    /// Gives the sideways distance from the bolt, or 1 past its end, which is over the limits in
    /// Storm. The jags do not depend on lean, so the branches start from one point at the top and
    /// part on the way down.
    /// </summary>
    private static float Bolt(in StageSpot s, float lean, float length)
    {
        var down = s.V - 0.0f;
        if (down > length * 0.85f)
            return 1;
        var step = MathF.Floor(down * 9);
        var share = down * 9 - step;
        float from = Noise.Cell((int)step, 3, s.Seed) - 0.5f, to = Noise.Cell((int)step + 1, 3, s.Seed) - 0.5f;
        var x = s.Stage.SunX * Stage.Width + lean * down * 1.6f + 0.13f * (from + (to - from) * share);
        // The added term thins the bolt: at its end it is 0.012 * 0.85 = 0.0102, which leaves
        // 0.0008 of the 0.011 that Storm fills.
        return MathF.Abs(s.U - x) + 0.012f * down / length;
    }
}
