/*
 * Decides for one point of the picture whether an indoor ground covers it, and in what color, in
 * the form that Stage calls as a LandPrinter. Where a method returns false it has left color as it
 * was, so the sky shows there. A higher first drops far layers or moves the near edge down. Books
 * hands its table to Boards; no method keeps state between points.
 */
using static ContentBuilder.StageSpot;

namespace ContentBuilder;

/// <summary>Floors, tables and walls, for what happens indoors or nowhere.</summary>
public static class Rooms
{
    /// <summary>The top of a table or a floor of boards that run away from the eye.</summary>
    public static bool Boards(in StageSpot s, int first, ref Vector3 color)
    {
        var depth = s.V - 0.70f - 0.06f * first;
        if (depth <= 0)
            return false;
        // Seams run together at V = 0.35. The test above keeps V past 0.70, so the divisor stays
        // clear of zero. A point 0.25 right of the middle at V = 0.85 gives 0.25 / 0.5 * 2.6 =
        // 1.3, which is on board 1.
        var way = (s.U - Stage.Width / 2) / (s.V - 0.35f) * 2.6f;
        var board = (int)MathF.Floor(way);
        color = Vector3.Lerp(s.Middle, s.Dark, 0.25f + 0.35f * Noise.Cell(board, s.Seed));
        var grain = way * 7 + 0.5f * MathF.Sin(s.V * 24 + board * 3);
        if (depth < 0.010f || MathF.Abs(way - MathF.Round(way)) < 0.035f)
            color = Ink;
        else if (depth < 0.024f)
            color = s.Light;
        else if (IsCut(grain, 0.34f))
            color = Vector3.Lerp(color, Ink, 0.75f);
        else if (IsCut(grain + 0.5f, 0.14f))
            color = Vector3.Lerp(color, s.Light, 0.6f);
        return true;
    }

    /// <summary>A floor of light and dark squares.</summary>
    public static bool Chessboard(in StageSpot s, int first, ref Vector3 color)
    {
        var depth = s.V - 0.66f - 0.05f * first;
        if (depth <= 0)
            return false;
        // The horizon lies at V = 0.50, above the 0.66 edge of the floor. At V = 0.84 this is 1
        // and row is 4.4; closer to the horizon it grows, so the squares shrink.
        var away = 0.34f / (s.V - 0.50f);
        float column = (s.U - Stage.Width / 2) * away * 5.2f + 0.5f, row = away * 4.4f;
        // An odd negative sum leaves -1, not 1, so comparing with 0 keeps the squares alternating
        // left of the middle.
        var light = ((int)MathF.Floor(column) + (int)MathF.Floor(row)) % 2 == 0;
        color = light ? s.Light : Vector3.Lerp(s.Dark, Ink, 0.3f);
        if (depth < 0.009f)
            color = Ink;
        else if (IsCut(s.V * 58 + s.Wobble * 0.6f, light ? 0.16f : 0.2f))
            color = light ? s.Middle : Vector3.Lerp(s.Dark, s.Middle, 0.7f);
        return true;
    }

    /// <summary>Shelves of books behind the subject, and a table in front.</summary>
    public static bool Books(in StageSpot s, int first, ref Vector3 color)
    {
        // Taking 0.10 from V moves the edge of the table from 0.70 to 0.80. With first above 0 the
        // shelves are left out and only the table remains.
        if (first > 0 || s.V > 0.80f)
            return Boards(s with { V = s.V - 0.10f }, first, ref color);
        const float shelf = 0.2f;
        var row = (int)MathF.Floor(s.V / shelf);
        // Height above the foot of the shelf: V = 0.25 is in row 1 with up at 0.75.
        var up = 1 - (s.V / shelf - row);
        if (up < 0.11f)
        {
            color = up > 0.09f || up < 0.012f ? Ink : IsCut(s.U * 6 + s.V * 120, 0.4f) ? s.Dark : Vector3.Lerp(s.Middle, s.Light, 0.4f);
            return true;
        }

        // The sine makes books wider or narrower. Its slope is at most 0.28 * 13 = 3.64 against
        // 21, so place still rises with U and no book folds back.
        var place = s.U * 21 + row * 0.43f + 0.28f * MathF.Sin(s.U * 13 + row * 4);
        var book = (int)MathF.Floor(place);
        var across = place - book;
        float height = 0.66f + 0.26f * Noise.Cell(book, row, s.Seed), kind = Noise.Cell(book, row, s.Seed + 1);
        if (up > height || kind < 0.08f)
        {
            color = IsCut(s.V * 60, 0.5f) ? Ink : s.Dark * 0.8f;
            return true;
        }

        color = kind < 0.4f ? s.Middle : kind < 0.7f
            ? Vector3.Lerp(s.Middle, s.Dark, 0.5f)
            : kind < 0.9f ? Vector3.Lerp(s.Light, s.Middle, 0.5f) : s.Dark;
        if (across is < 0.09f or > 0.93f || height - up < 0.03f)
            color = Ink;
        else if (MathF.Abs(up - 0.3f) < 0.03f || MathF.Abs(up - height + 0.14f) < 0.02f)
            color = s.Light;
        else if (across > 0.55f && IsCut(s.V * 62, 0.5f))
            color = Vector3.Lerp(color, Ink, 0.85f);
        return true;
    }

    /// <summary>Rock all around, open in the middle.</summary>
    public static bool Cave(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        // Later layers overwrite earlier ones. The opening widens by 0.14 a layer, so dark near
        // rock frames the lighter rock behind it.
        for (var i = first; i < 3; i++)
        {
            var x = (s.U - Stage.Width / 2) / 0.5f;
            var y = (s.V - 0.44f) / 0.5f;
            var angle = MathF.Atan2(y, x);
            var opening = 0.66f + 0.14f * i + 0.15f * (Noise.Layered(angle * 3 + 9, i * 3.3f, 3, s.Seed + i) - 0.5f)
                - 0.05f * MathF.Abs(MathF.Sin(angle * 9 + i));
            var depth = MathF.Sqrt(x * x + y * y * 0.9f) - opening;
            if (depth <= 0)
                continue;
            land = true;
            color = Vector3.Lerp(s.Middle, s.Dark, 0.3f + 0.35f * i);
            if (depth < 0.016f)
                color = Ink;
            else if (depth < 0.045f && y > x - 0.6f)
                color = s.Light;
            else if (IsCut(angle * 22 + 3 * Noise.Smooth(s.U * 6, s.V * 6, s.Seed) + depth * 3, 0.45f + 0.25f * Noise.Step(0, 0.4f, depth)))
                color = Ink;
        }

        return land;
    }

    /// <summary>Banks of mist that roll over each other.</summary>
    public static bool Fog(in StageSpot s, int first, ref Vector3 color)
    {
        var land = false;
        for (var i = first; i < 5; i++)
        {
            var place = s.U * (4.6f - 0.5f * i) + i * 0.61f + Noise.Cell(i, s.Seed);
            var cell = (int)MathF.Floor(place);
            var across = (place - cell - 0.5f) * 2;
            // across runs from -1 to 1, so the root is taken of 0.08 or more and stays real.
            var heap = MathF.Sqrt(1 - across * across * 0.92f);
            var depth = s.V - (0.60f + 0.085f * i) + heap * (0.05f + 0.05f * Noise.Cell(cell, i, s.Seed));
            if (depth <= 0)
                continue;
            land = true;
            color = Vector3.Lerp(s.Light, s.Middle, 0.12f * i);
            if (depth < 0.008f)
                color = Ink;
            else if (depth > 0.02f && IsCut((depth - 0.05f * heap) * 50 + s.Wobble * 0.4f, 0.14f + 0.36f * Noise.Step(-0.5f, 1, across)))
                color = Vector3.Lerp(s.Middle, s.Dark, 0.2f + 0.12f * i);
        }

        return land;
    }
}
