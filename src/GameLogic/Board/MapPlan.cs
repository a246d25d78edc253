/*
 * Flattens an authored board into 2D shapes, all computed once when the plan is constructed.
 * Spaces, lines and walls get their Z negated so that they share one y-down system, while Land,
 * and with it the gap test, keeps the file's own X and Z. PlanLine holds the geometry of a
 * segment: distance, crossing and lengthening.
 */
using System.Numerics;

namespace Orvane.Logic;

/// <summary>A board as it is printed: places in units with y downwards, zones by their number in the file.</summary>
public sealed class MapPlan(BoardAuthoring board)
{
    public const float Width = BoardFile.Width, Height = BoardFile.Depth;

    public IReadOnlyList<ZoneRecord> Zones { get; } = board.File.Zones;
    public LandRecord Land { get; } = board.File.Land;
    public IReadOnlyList<PlanSpace> Spaces { get; } =
        [.. board.Fields.Select(space =>
            new PlanSpace(new(space.X, -space.Z), FindZones(board.File.Zones, space.Type), space.StartingPlace))];
    public IReadOnlyList<PlanLine> Lines { get; } =
        [.. board.Lines.Select(line =>
            new PlanLine(Place(line.ConnectionBetween[0]), Place(line.ConnectionBetween[1]), line.Door is not null))];
    public IReadOnlyList<PlanLine> Walls { get; } =
        [.. board.File.Land.Walls.Select(wall => new PlanLine(new(wall[0], -wall[1]), new(wall[2], -wall[3]), HasDoor: false))];

    /// <summary>A ship floats in its bay; everything else needs ground.</summary>
    public bool IsInGap(LandmarkRecord landmark) =>
        Land.Gaps.Any(gap => Vector2.Distance(new(gap[0], gap[1]), new(landmark.X, landmark.Z)) < gap[2]);

    /// <summary>
    /// Gives indexes into the zones list, in its order; a space whose type has bits of two zones
    /// gets both.
    /// </summary>
    public static int[] FindZones(IReadOnlyList<ZoneRecord> zones, TerrainType type) =>
        [.. Enumerable.Range(0, zones.Count).Where(index => (zones[index].Type & type) != 0)];

    private static Vector2 Place(SpaceAuthoring space) => new(space.X, -space.Z);
}

public sealed record PlanSpace(Vector2 Place, int[] Zones, StartingPlaceAuthoring? Start);

public sealed record PlanLine(Vector2 From, Vector2 To, bool HasDoor)
{
    public float DistanceTo(Vector2 point)
    {
        // Clamping measures past an end to that end: from (0,0) to (10,0), point (13,4) gives 1.3,
        // cut to 1, so distance 5.
        var along = Math.Clamp(Vector2.Dot(point - From, To - From) / (To - From).LengthSquared(), 0, 1);
        return Vector2.Distance(point, Vector2.Lerp(From, To, along));
    }

    public bool Crosses(Vector2 a, Vector2 b)
    {
        // Each segment's ends must lie strictly on opposite sides of the other; a shared end makes
        // a product 0 and doesn't count.
        return Side(From, To, a) * Side(From, To, b) < 0 && Side(a, b, From) * Side(a, b, To) < 0;

        static float Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);
    }

    /// <summary>The same line, longer at both ends.</summary>
    public PlanLine Extend(float by)
    {
        var along = Vector2.Normalize(To - From) * by;
        return this with { From = From - along, To = To + along };
    }
}
