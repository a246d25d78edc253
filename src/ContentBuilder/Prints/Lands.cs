/*
 * Decides for one point of a stage whether land covers it and in which color. The public methods
 * share one signature: they return true when the point is land, and leave color untouched when
 * they return false, so that what was there before shows through. Most of the work is done in
 * loops from far to near, where a later layer overwrites an earlier one. A higher first drops the
 * far layers, which lets Print.Front lay the near ones over a subject. V runs downwards, so a
 * positive depth means below an edge.
 */
using static ContentBuilder.StageSpot;

namespace ContentBuilder;

/// <summary>Outdoor ground, from far to near.</summary>
public static class Lands
{
    public static bool None(in StageSpot s, int first, ref Vector3 color) => false;

    public static bool Sea(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 4; i++)
        {
            // Zero at the tip of a wave, not one: the absolute sine has its sharp corners there,
            // and the next line lifts the edge most where this is 0. The farthest edge thus runs
            // between V 0.615 and 0.66. The frequency falls with i, so near waves are wider.
            var crest = MathF.Abs(MathF.Sin(s.U * (15 - 2.2f * i) + i * 1.7f + s.Seed));
            var depth = s.V - (0.66f + i * 0.095f - 0.045f * (1 - crest) * (1 + 0.25f * i));
            if (depth <= 0)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle, s.Dark, 0.25f * i);
            // Runs along the wave's edge, so the cuts follow it. The light lines use this place
            // and the dark ones are shifted by half a unit, which makes them alternate; noise
            // breaks up the light ones.
            var line = depth * 46 + 0.35f * crest;
            if (depth < 0.009f)
                color = Ink;
            else if (depth < 0.022f)
                color = s.Light;
            else if (IsCut(line + s.Wobble * 0.4f, 0.30f - 0.03f * i) && Noise.Smooth(s.U * 7 + i * 3, depth * 30, s.Seed + i) > 0.38f)
                color = Vector3.Lerp(color, s.Light, 0.75f);
            else if (IsCut(line + 0.5f, 0.34f))
                color = Vector3.Lerp(color, Ink, 0.65f);
        }

        return land;
    }

    public static bool Hills(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 3; i++)
        {
            // The three ridges lie around V 0.62, 0.75 and 0.88, and nearer ones swing less. The
            // hatching below changes its slant from one ridge to the next, which keeps neighbors
            // apart.
            var depth = s.V - s.Ridge(0.62f + i * 0.13f, 0.10f - 0.015f * i, 2.4f + i, s.Seed + i * 5);
            if (depth <= 0)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle, s.Dark, i * 0.42f);
            // Placeholder
            if (depth < 0.008f)
                color = Ink;
            else if (depth < 0.02f)
                color = s.Light;
            else if (IsCut((s.V * 0.9f + s.U * (i % 2 == 0 ? 0.8f : -0.8f)) * 44 + s.Wobble, 0.26f + 0.22f * Noise.Step(0, 0.25f, depth)))
                color = Vector3.Lerp(color, Ink, 0.8f);
        }

        return land;
    }

    /// <summary>Sharp peaks with a lit and a dark side and snow on top.</summary>
    public static bool Mountains(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 3; i++)
        {
            var width = 0.42f - 0.07f * i;
            var place = s.U / width + i * 0.43f + Noise.Cell(i, s.Seed);
            var column = (int)MathF.Floor(place);
            // Runs from -0.5 to 0.5 across one peak, with the summit at 0. The slope then drops
            // 0.62 per unit: at 0.25, a summit at V 0.30 has its edge near 0.455, before
            // roughness.
            var across = place - column - 0.5f;
            var top = 0.30f + 0.19f * i + 0.16f * Noise.Cell(column, i, s.Seed);
            var rough = 0.05f * (Noise.Layered(s.U * 9, s.V * 9 + i * 5, 3, s.Seed + i) - 0.5f);
            var depth = s.V - top - MathF.Abs(across) * 0.62f + rough;
            // Below this V the gaps between peaks count as land too. Depth may therefore be zero
            // or negative further down, which is why the ink edge and the snow both test for depth
            // above 0.
            if (depth <= 0 && s.V < 0.80f + 0.06f * i)
                continue;
            land = true;
            // Splits the peak into a lit left and a dark right side; the sine makes the dividing
            // ridge zigzag on its way down.
            var dark = across + rough * 3 > 0.03f * MathF.Sin(s.V * 60);
            color = Vector3.Lerp(s.Middle, s.Dark, 0.35f * i);
            if (depth is > 0 and < 0.008f)
                color = Ink;
            else if (depth > 0 && s.V - top < 0.13f + 0.03f * MathF.Sin(across * 60))
                color = dark ? Vector3.Lerp(s.Light, s.Middle, IsCut(s.V * 48 + across * 10, 0.5f) ? 0.9f : 0.2f) : s.Light;
            else if (IsCut(dark ? s.V * 40 + s.U * 34 : s.V * 46 - s.U * 30 + s.Wobble, dark ? 0.62f : 0.24f))
                color = Vector3.Lerp(color, Ink, 0.85f);
        }

        return land;
    }

    public static bool Forest(in StageSpot s, int first, ref Vector3 color) => Firs(s, first, ref color, false);

    public static bool SnowyForest(in StageSpot s, int first, ref Vector3 color) => Firs(s, first, ref color, true);

    private static bool Firs(in StageSpot s, int first, ref Vector3 color, bool snow)
    {
        var land = false;
        for (var i = first; i < 3; i++)
        {
            var place = s.U * (9 - 2.2f * i) + i * 0.37f;
            var cell = (int)MathF.Floor(place);
            var across = place - cell - 0.5f;
            var top = 0.30f + 0.15f * i - 0.13f * Noise.Cell(cell, s.Seed + i);
            var tiers = s.V * 17 + 5 * Noise.Cell(cell, i, s.Seed + 3);
            // Rises from 0 to 1 down one tier of branches, then jumps back, which gives the
            // sawtooth outline. Where the clamped width is 0.22, the tree's half width grows from
            // 0.10 to 0.19 of a cell within a tier.
            var tier = tiers - MathF.Floor(tiers);
            var tree = MathF.Abs(across) < Math.Clamp((s.V - top) * 1.1f, 0, 0.62f) * (0.45f + 0.42f * tier);
            // Between the trees, ground begins only below this V; above it the gaps stay open to
            // whatever lies behind.
            if (!tree && s.V <= 0.80f + 0.05f * i)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle, s.Dark, 0.25f + 0.40f * i);
            var lit = tree && across < -0.02f - 0.08f * MathF.Sin(s.V * 30);
            var line = s.V * 52 + across * (lit ? 4 : 2) + s.Wobble;
            if (snow && !tree)
                color = IsCut(line * 0.7f, 0.16f) ? s.Middle : s.Light;
            else if (snow && tier > (lit ? 0.3f : 0.62f))
                color = IsCut(line, lit ? 0.05f : 0.3f) ? s.Middle : s.Light;
            else if (!lit)
                color = IsCut(line, 0.50f) ? Ink : color;
            else if (IsCut(line, 0.24f))
                color = Vector3.Lerp(color, s.Light, 0.65f);
        }

        return land;
    }

    /// <summary>Snow up to a far horizon, with few lines on it.</summary>
    public static bool Snowfield(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 4; i++)
        {
            var depth = s.V - s.Ridge(0.26f + 0.17f * i, 0.045f, 1.8f, s.Seed + i * 7);
            if (depth <= 0)
                continue;
            land = true;
            // The ridges all have the same light color, so only this ink edge and the hatching
            // beneath it tell them apart.
            color = depth < 0.006f ? Ink : s.Light;
            if (depth > 0.02f && IsCut((s.V + 0.3f * s.U) * 40 + s.Wobble, 0.34f * Noise.Step(0.16f, 0, depth) + 0.06f))
                color = s.Middle;
        }

        return land;
    }

    /// <summary>Thick bare trunks that frame the middle, roots in the ground.</summary>
    public static bool Trunks(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        var floor = s.Ridge(0.80f, 0.03f, 3, s.Seed);
        for (var i = first; i < 3; i++)
        {
            var count = 7 - 2 * i;
            // The upper bound is included: the far layer has eight places, spaced by a seventh of
            // Stage.Width from 0 to the full width, before the noise moves them.
            for (var k = 0; k <= count; k++)
            {
                var middle = (k + 0.5f * Noise.Cell(k, i, s.Seed)) / count * Stage.Width;
                // The near ones leave room for the subject.
                if (i == 2 && MathF.Abs(middle - Stage.Width / 2) < 0.30f)
                    continue;
                // The roots start to spread 0.14 above the floor and are widest 0.06 below it. At
                // the floor the square of 0.7 adds 0.0245, so a far trunk grows from 0.018 to
                // 0.0425 in half width.
                var half = 0.018f + 0.022f * i + 0.05f * MathF.Pow(Math.Clamp((s.V - floor + 0.14f) / 0.2f, 0, 1), 2);
                var x = s.U - middle - 0.02f * MathF.Sin(s.V * 5 + k * 2 + i);
                if (MathF.Abs(x) > half || s.V > floor + 0.05f * i + 0.02f)
                    continue;
                land = true;
                color = Vector3.Lerp(s.Middle, s.Dark, 0.3f + 0.35f * i);
                if (MathF.Abs(x) > half - 0.006f)
                    color = Ink;
                else if (IsCut(x * 85 + 0.6f * MathF.Sin(s.V * 22 + k), 0.25f + 0.6f * Noise.Step(-1, 1, x / half)))
                    color = Ink;
                else if (x < -half * 0.35f)
                    color = Vector3.Lerp(color, s.Light, 0.55f);
            }
        }

        // Ground has to be called first. With the operands swapped, a point on a trunk would skip
        // it, and the trunk's foot would show through the ground.
        return Ground(s, floor, first, ref color) || land;
    }

    public static bool City(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 2; i++)
        {
            var place = s.U * (7 - 2.5f * i) + 0.3f * i;
            var cell = (int)MathF.Floor(place);
            var across = place - cell;
            var top = 0.46f + 0.15f * i - 0.20f * Noise.Cell(cell, s.Seed + i * 3);
            // Flat roof or gable, chosen per house. A gable drops by up to 0.065 at the sides, so
            // windows, which start 0.08 below the top, stay clear of it.
            var roof = Noise.Cell(cell, s.Seed + 9) > 0.6f ? top : top + MathF.Abs(across - 0.5f) * 0.13f;
            if (s.V <= roof)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle * 0.85f, s.Dark * 0.8f, i * 0.7f);
            // Position within one window bay, from 0 to 1 both ways: four bays per house, and 17
            // floors in the height of the picture.
            float column = across * 4 - MathF.Floor(across * 4), floor = (s.V - top) * 17 - MathF.Floor((s.V - top) * 17);
            if (s.V - roof < 0.010f)
                color = Ink;
            else if (column is > 0.32f and < 0.68f && floor is > 0.3f and < 0.74f && s.V > top + 0.08f)
                color = Noise.Cell((int)(cell * 17 + MathF.Floor(across * 4)), (int)((s.V - top) * 17) + s.Seed) > 0.62f ? s.Sun : Ink;
            else if (IsCut(s.V * 46 + s.Wobble, 0.28f + (across > 0.62f ? 0.35f : 0)))
                color = Vector3.Lerp(color, Ink, 0.85f);
        }

        return land;
    }

    /// <summary>Fluted columns, some broken, on a flat ground.</summary>
    public static bool Ruins(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        var floor = s.Ridge(0.78f, 0.03f, 2, s.Seed);
        // Columns belong to the far layer only; with a higher first, just the ground is left.
        for (var i = 0; i < 5 && first == 0; i++)
        {
            const float half = 0.036f;
            var x = s.U - (0.08f + i * 0.22f) * Stage.Width;
            var top = 0.26f + 0.26f * Noise.Cell(i, s.Seed);
            if (MathF.Abs(x) >= half || s.V <= top + 0.02f * MathF.Sin(x * 120) || s.V >= floor + 0.02f)
                continue;
            land = true;
            // The left half has grooves of 0.30, and their share widens to 0.80 at the right edge,
            // which rounds the shaft.
            color = MathF.Abs(x) > half - 0.006f || IsCut(x * 95, 0.30f + 0.5f * Math.Clamp(x / half, 0, 1))
                ? Ink
                : Vector3.Lerp(s.Light, s.Middle, 0.35f);
        }

        return Ground(s, floor, first, ref color) || land;
    }

    /// <summary>A hill with a castle: towers with battlements and flags.</summary>
    public static bool Castle(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = 0; i < 5 && first == 0; i++)
        {
            var middle = (0.16f + 0.17f * i + 0.04f * Noise.Cell(i, 4, s.Seed)) * Stage.Width;
            var half = 0.045f + 0.02f * Noise.Cell(i, 5, s.Seed);
            var top = 0.34f + 0.20f * Noise.Cell(i, 6, s.Seed);
            var x = s.U - middle;
            // Five units span the tower, and half of each is cut away, which leaves five
            // battlements centered at -2, -1, 0, 1 and 2.
            var notch = s.V < top + 0.022f && IsCut(x / half * 2.5f, 0.5f);
            // Every other tower gets a pointed roof. It lies above top, where the next test would
            // reject the point, so it is exempted there.
            var roof = i % 2 == 0 && s.V > top - 0.13f && s.V < top && MathF.Abs(x) < (s.V - top + 0.13f) * 0.55f;
            if (!roof && (MathF.Abs(x) > half || s.V < top || notch))
                continue;
            land = true;
            var window = MathF.Abs(x) < 0.010f && s.V - top is > 0.07f and < 0.11f;
            color = roof ? Vector3.Lerp(s.Dark, s.Middle, 0.4f) : window ? Ink : Vector3.Lerp(s.Middle, s.Light, 0.35f);
            if (!window && IsCut(s.V * 46 + s.Wobble, x > half * 0.1f ? 0.62f : 0.16f) || (!roof && MathF.Abs(x) > half - 0.006f))
                color = Ink;
        }

        // The towers have no lower end of their own; the hills drawn afterwards cover their feet.
        // Taking 0.04 from V moves those hills down by as much. As in Trunks, the call must come
        // before land.
        return Hills(s with { V = s.V - 0.04f }, first, ref color) || land;
    }

    /// <summary>Tall grass in tufts, for things that lie or hide in it.</summary>
    public static bool Meadow(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 4; i++)
        {
            var place = s.U * (34 - 5 * i) + 3 * (s.V - 0.7f) * MathF.Sin(s.U * 9 + i * 2);
            var cell = (int)MathF.Floor(place);
            var height = 0.05f + (0.04f + 0.015f * i) * Noise.Cell(cell, i, s.Seed);
            // Zero in the middle of a blade and one at its sides, so the tip stands in the middle.
            // With a height of 0.07, a blade of the first row reaches from V 0.70 up to 0.63.
            var blade = MathF.Abs(place - cell - 0.5f) * 2;
            var depth = s.V - (0.70f + 0.075f * i) + height * (1 - blade);
            if (depth <= 0)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle, s.Dark, 0.28f * i);
            // Inks the outline and a rib along the middle 12% of the blade; the left half beside
            // it then catches the light.
            if (depth < 0.009f || IsCut(place, 0.12f))
                color = Ink;
            else if (place - cell < 0.5f && depth < 0.09f)
                color = Vector3.Lerp(color, s.Light, 0.7f);
        }

        return land;
    }

    private static bool Ground(in StageSpot s, float floor, int first, ref Vector3 color)
    {
        // A higher first lowers the ground by 0.05 per step. With first = 2 it starts 0.10 below
        // the floor, and near trunks, which end at 0.12, still reach into it.
        var depth = s.V - floor - 0.05f * first;
        if (depth <= 0)
            return false;
        color = Vector3.Lerp(s.Middle, s.Dark, 0.4f);
        if (depth < 0.009f)
            color = Ink;
        else if (depth < 0.02f)
            color = s.Light;
        else if (IsCut((s.V + s.U * 0.25f) * 50 + s.Wobble, 0.42f))
            color = Vector3.Lerp(color, Ink, 0.85f);
        return true;
    }
}
