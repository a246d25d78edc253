namespace Spare;

/// <summary>Marks a point of the path above it by its own position.</summary>
public sealed class OrvanePathWaypoint_core : Component;

/// <summary>A smooth curve through the waypoints below it.</summary>
public class OrvanePath_core : Component
{
    /// <summary>Evenly along the way, with its start and without its end.</summary>
    public virtual List<Vector3> GeneratePath(int resolution) => Curve() is { } curve
        ? [.. Enumerable.Range(0, Math.Max(0, resolution)).Select(i => curve.PointAt((float)i / resolution))]
        : [];

    protected Tween? CreateNewPathTweener(SceneObject? objToMove, float time) => objToMove.OrvaneNullCheck() && Curve() is { } curve
        ? Tweens.To(() => 0, share => objToMove.Place.Position = curve.PointAt(share), 1, time, objToMove)
        : null;

    private CurvePath? Curve()
    {
        var waypoints = new List<OrvanePathWaypoint_core>();
        Object.GetAllInChildren(waypoints);
        return waypoints.Count == 0 ? null : new CurvePath([.. waypoints.Select(waypoint => waypoint.Place.Position)]);
    }
}
