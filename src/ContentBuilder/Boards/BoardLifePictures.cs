/*
 * Paints short looping animations into one atlas, picture by picture. Build gives each drawing
 * method a time from 0 up to but not including 1, and the method draws that moment from nothing
 * but the time, so no state passes between pictures. Swell, Phase and Wave are the shared
 * clockwork: a motion either makes whole turns in a loop or jumps back while its strength is 0.
 * Sizes given to Add and coordinates in the drawing methods are in the same units, so they must be
 * changed together.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// What moves on the boards, each a row of pictures in the carved look: "smoke-0", "smoke-1" and so on. White parts take the color that the
/// game gives them. Few pictures a second are enough: they are to be noticed only by who looks for them.
/// </summary>
public static class BoardLifePictures
{
    private const uint White = 0xFFFFFF;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(80);
        Add("wave", 12, 170, 66, DrawWave);
        Add("ring", 12, 120, 120, DrawRings);
        Add("smoke", 16, 90, 150, DrawSmoke, new(0.3f, 0.04f));
        Add("fire", 8, 66, 92, DrawFire, new(0.5f, 0.06f));
        // The pivots fit the drawings when read as fractions of the size, with y counted from the
        // bottom: here 0.06 * 62 is about 4 and 62 - 0.03 * 62 about 60, the foot of the pole.
        Add("flag", 8, 62, 62, DrawFlag, new(0.06f, 0.03f));
        Add("lamp", 8, 120, 120, DrawLamp);
        Add("fountain", 8, 104, 92, DrawFountain, new(0.5f, 0.5f));
        Add("snow", 16, 150, 170, DrawSnow, new(0.5f, 0));
        Add("leaf", 18, 90, 170, DrawLeaf, new(0.5f, 0));
        Add("bird", 16, 260, 150, DrawBird, new(0.1f, 0));
        Add("gust", 14, 230, 90, DrawGust);
        Add("wisp", 18, 70, 120, DrawWisp, new(0.5f, 0));
        Add("glint", 8, 60, 60, DrawGlint);
        atlas.Save(output, "Board Life", 1024, AtlasWriter.PaintedSteps);

        // A loop never shows 1: it begins again with 0.
        void Add(string name, int count, float width, float height, Action<SKCanvas, float> draw, SKPoint? pivot = null)
        {
            for (var i = 0; i < count; i++)
            {
                // With 8 pictures the times are 0, 0.125 and so on to 0.875.
                var time = i / (float)count;
                atlas.Add($"{name}-{i}", width, height, c => draw(c, time), pivot: pivot);
            }
        }
    }

    /// <summary>Comes and goes: 0 at both ends.</summary>
    private static float Swell(float phase) => MathF.Sin(phase * MathF.PI);

    /// <summary>
    /// Shifts a part within the loop and wraps it: time 0.75 with shift 0.37 gives 0.12. Shifts
    /// above 1 work too, but the sum must not be negative.
    /// </summary>
    private static float Phase(float time, float shift) => (time + shift) % 1;

    /// <summary>
    /// Comes back to its start after one loop only if time is multiplied by a whole number; callers
    /// that use 1.5 hide the jump with Swell.
    /// </summary>
    private static float Wave(float time, float shift = 0) => MathF.Sin((time + shift) * MathF.Tau);

    /// <summary>Light lines like those of the printed sea, which run in and fade.</summary>
    private static void DrawWave(SKCanvas c, float time)
    {
        for (var i = 0; i < 3; i++)
        {
            // Each line drifts down by 9 and jumps back when its phase wraps, unseen because Swell
            // is 0 there.
            var phase = Phase(time, i * 0.37f);
            float x = 44 + i * 38, y = 18 + i * 15 + phase * 9, half = 15 + 10 * Swell(phase);
            using var line = new SKPath();
            line.MoveTo(x - 2 * half, y + 3);
            line.QuadTo(x - half, y - 8, x, y);
            line.QuadTo(x + half, y - 8, x + 2 * half, y + 3);
            c.DrawPath(line, Line(White, 5, 0.9f * Swell(phase)));
        }
    }

    private static void DrawRings(SKCanvas c, float time)
    {
        foreach (var shift in (float[])[0, 0.5f])
        {
            // Two rings half a loop apart, so one is spreading while the other fades. The square
            // root moves the strongest moment forward to phase 0.25, when the radius is 17.5 of at
            // most 52.
            var phase = Phase(time, shift);
            c.DrawCircle(60, 60, 6 + 46 * phase, Line(White, 3.4f - 1.6f * phase, 0.75f * Swell(MathF.Sqrt(phase))));
        }
    }

    private static void DrawSmoke(SKCanvas c, float time)
    {
        const int puffs = 7;
        for (var i = 0; i < puffs; i++)
        {
            // The oldest lies behind.
            var phase = (puffs - 1 - i + time * puffs % 1) / puffs;
            // Names the same puff while it moves through the slots: at time 0.125 puff 3 is i = 3,
            // at 0.1875 it is i = 2, and its sideways shift stays the same. The remainder by 7
            // lets the loop close.
            var number = (int)MathF.Floor(time * puffs) + i;
            // A puff appears during the first seventh of its life and then thins out to 0. The
            // squared phase makes it rise straight at first and drift aside later.
            float x = 27 + 38 * phase * phase + 4 * (Chance(number % puffs, 1) - 0.5f), y = 138 - 112 * phase,
                radius = 6 + 15 * phase, strength = MathF.Min(1, phase * 7) * (1 - phase);
            c.DrawCircle(x, y, radius + 1.8f, Fill(Ink, 0.5f * strength));
            c.DrawCircle(x, y, radius, Fill(White, strength));
            c.DrawCircle(x + radius * 0.25f, y + radius * 0.3f, radius * 0.6f, Fill(0xB9B4AC, 0.5f * strength));
        }
    }

    private static void DrawFire(SKCanvas c, float time)
    {
        // Painted from back to front: the edged orange flame, a smaller orange tongue, then the
        // yellow core. The feet stay at 86 while the heights and tips sway, each with its own
        // shift.
        Flame(33, 86, 21, 74 + 7 * Wave(time), 8 * Wave(time, 0.2f), 0xF0782A, 3.4f);
        Flame(25, 86, 11, 46 + 8 * Wave(time, 0.45f), -6 + 4 * Wave(time, 0.7f), 0xF0782A, 0);
        Flame(34, 86, 12, 42 + 8 * Wave(time, 0.6f), 5 * Wave(time, 0.35f), 0xF8D24A, 0);

        void Flame(float x, float foot, float half, float height, float lean, uint color, float edge)
        {
            using var flame = new SKPath();
            flame.MoveTo(x - half * 0.6f, foot);
            flame.CubicTo(x - half * 1.7f, foot - height * 0.4f, x - half * 0.2f + lean * 0.3f, foot - height * 0.55f,
                x + lean, foot - height);
            flame.CubicTo(x + half * 0.5f + lean * 0.5f, foot - height * 0.6f, x + half * 1.7f, foot - height * 0.35f,
                x + half * 0.6f, foot);
            flame.Close();
            // The stroke lies half inside the outline, where the fill covers it, so twice the
            // width leaves the wanted edge visible.
            if (edge > 0)
                c.DrawPath(flame, Line(Ink, edge * 2));
            c.DrawPath(flame, Fill(color));
        }
    }

    /// <summary>A pennant at its pole.</summary>
    private static void DrawFlag(SKCanvas c, float time)
    {
        using var cloth = new SKPath();
        cloth.MoveTo(5, 5);
        for (var i = 1; i <= 6; i++)
            cloth.LineTo(5 + i * 8.4f, 5 + i * 1.9f + Flutter(i));
        // Starts at 5 because the upper edge has already drawn the tip at 6.
        for (var i = 5; i >= 0; i--)
            cloth.LineTo(5 + i * 8.4f, 30 - i * 1.9f + Flutter(i));
        cloth.Close();
        c.DrawLine(4, 4, 4, 60, Line(Ink, 4.5f));
        c.DrawPath(cloth, Line(Ink, 4));
        c.DrawPath(cloth, Fill(White));

        // Zero at the pole, so the cloth stays fastened, and up to 4.8 at the tip. Both edges use
        // it, which keeps the width of the cloth while the wave runs outward.
        float Flutter(int at) => 0.8f * at * Wave(time, -at / 6f);
    }

    private static void DrawLamp(SKCanvas c, float time)
    {
        // A flame in the wind: mostly steady, now and then low.
        var light = 0.82f + 0.1f * Wave(time) + 0.08f * Wave(time * 3);
        c.DrawCircle(60, 60, 28, Fill(0xFFB52E, 0.5f * light).Blurred(12));
        c.DrawCircle(60, 60, 11, Fill(0xFFD84A, light).Blurred(3));
        c.DrawCircle(60, 60, 5, Fill(0xFFF6D0, light).Blurred(2));
    }

    /// <summary>Drops that spring from the top and fall into the basin on both sides.</summary>
    private static void DrawFountain(SKCanvas c, float time)
    {
        for (var i = 0; i < 10; i++)
        {
            var phase = Phase(time, i * 0.41f);
            // Gives -1, -0.5, 0, 0.5 and 1, each for two drops.
            var side = (i % 5 - 2) * 0.5f;
            var (from, to) = (At(phase), At(MathF.Min(1, phase + 0.16f)));
            c.DrawLine(from, to, Line(0x1F5F78, 9, MathF.Min(1, 1.4f * Swell(phase))));
            c.DrawLine(from, to, Line(0xF2FFFC, 5.4f, MathF.Min(1, 2 * Swell(phase))));

            // A drop starts at height 40, rises to about 32.6 at way 0.31 and lands at 70, since y
            // grows downward.
            SKPoint At(float way) => new(52 + side * 42 * way, 40 - 30 * way * (1.6f - 2.6f * way));
        }
    }

    private static void DrawSnow(SKCanvas c, float time)
    {
        for (var i = 0; i < 9; i++)
        {
            // Each flake starts at its own point of the fall. Column, sway and size depend on i
            // alone, so they hold from picture to picture.
            var phase = Phase(time, Chance(i, 1));
            float x = 20 + 110 * Chance(i, 2) + 8 * Wave(phase, Chance(i, 3)), y = 6 + 156 * phase, size = 3.6f + 2.2f * Chance(i, 4);
            c.DrawCircle(x, y, size + 2.2f, Fill(0x2F6A94, 0.8f * Swell(phase)));
            c.DrawCircle(x, y, size, Fill(White, MathF.Min(1, 2 * Swell(phase))));
        }
    }

    /// <summary>A leaf or a petal that swings down.</summary>
    private static void DrawLeaf(SKCanvas c, float time)
    {
        c.Translate(45 + 22 * Wave(time * 1.5f), 14 + 146 * time);
        // The cosine runs a quarter turn ahead of the sideways sine: the leaf tilts most as it
        // crosses the middle and is back at 20 degrees at the ends of its swing.
        c.RotateDegrees(20 + 45 * MathF.Cos(time * 1.5f * MathF.Tau));
        using var leaf = new SKPath();
        leaf.MoveTo(-11, 0);
        leaf.QuadTo(-2, -9, 11, 0);
        leaf.QuadTo(-2, 9, -11, 0);
        var strength = MathF.Min(1, 5 * Swell(time));
        c.DrawPath(leaf, Line(Ink, 3.6f, strength));
        c.DrawPath(leaf, Fill(White, strength));
        c.DrawLine(-9, 0, 7, 0, Line(Ink, 1.3f, 0.7f * strength));
    }

    /// <summary>A bird rises, crosses the place in a bow and is gone.</summary>
    private static void DrawBird(SKCanvas c, float time)
    {
        var strength = MathF.Min(1, 4 * Swell(time));
        c.Translate(24 + 212 * time, 118 - 92 * MathF.Sin(time * 1.9f));
        c.RotateDegrees(-24 + 34 * time);
        // Four beats in 16 pictures, so four pictures to a beat: the span goes 13, 18, 13, 8 while
        // the wing tips stand at -2, 4, 10, 4.
        float span = 13 + 5 * Wave(time * 4), lift = 6 * Wave(time * 4, 0.25f);
        using var bird = new SKPath();
        bird.MoveTo(-span, 4 - lift);
        bird.QuadTo(-span * 0.5f, -6, 0, -1);
        bird.QuadTo(span * 0.5f, -6, span, 4 - lift);
        bird.QuadTo(span * 0.45f, 1, 1.5f, 6);
        bird.QuadTo(-span * 0.45f, 1, -span, 4 - lift);
        bird.Close();
        c.DrawPath(bird, Line(Ink, 3.6f, strength));
        c.DrawPath(bird, Fill(White, strength));
    }

    /// <summary>Lines of sand that the wind drives over a dune.</summary>
    private static void DrawGust(SKCanvas c, float time)
    {
        for (var i = 0; i < 5; i++)
        {
            var from = 8 + 16 * (4 - i) + 90 * time;
            using var line = new SKPath();
            line.MoveTo(At(from));
            for (var step = 1; step <= 8; step++)
                line.LineTo(At(from + step * 7));
            c.DrawPath(line, Line(White, 3.4f - 0.3f * i, 0.8f * Swell(time)));

            // Height depends on x and the line, not on time, so the lines slide along a dune that
            // stands still.
            SKPoint At(float x) => new(x, 18 + i * 13 + 7 * MathF.Sin(x * 0.045f + i));
        }
    }

    /// <summary>A light over the bog.</summary>
    private static void DrawWisp(SKCanvas c, float time)
    {
        // One and a half sways do not close, but the strength is 0 where the loop begins again.
        float x = 35 + 11 * Wave(time * 1.5f), y = 96 - 62 * time, strength = Swell(time);
        c.DrawCircle(x, y, 13, Fill(0xC8F0A8, 0.5f * strength).Blurred(7));
        c.DrawCircle(x, y, 4.5f, Fill(0xF4FFDC, strength).Blurred(1));
    }

    private static void DrawGlint(SKCanvas c, float time)
    {
        var size = 24 * Swell(time);
        c.Translate(30, 30);
        using var star = new SKPath();
        for (var i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 8);
            // Long and short reaches take turns, which makes a star of four points; at time 0.5
            // they are 24 and 4.8, at time 0 there is nothing to see.
            var reach = i % 2 == 0 ? size : size * 0.2f;
            if (i == 0)
                star.MoveTo(sine * reach, cosine * reach);
            else
                star.LineTo(sine * reach, cosine * reach);
        }

        star.Close();
        c.DrawPath(star, Fill(White, 0.9f));
    }
}
