using System.Numerics;
using Orvane.Logic;

namespace Tools.Checks;

/// <summary>The map reads well: spaces stand apart, lines are about equally long and meet nothing on their way.</summary>
public static class BoardLayout
{
    private const float ShortestLine = 4, LongestLine = 5;

    /// <summary>Between the middle of a space and a line that passes it; a disc has a radius of nearly 1.5.</summary>
    private const float LineClearance = 2.1f;

    /// <summary>Between the middle of a space and the edge of the map.</summary>
    private const float Margin = 3;

    public static IEnumerable<(string Entry, string Fault)> FindFaults(BoardAuthoring board)
    {
        foreach (var space in board.Fields)
        {
            if (MathF.Abs(space.X) > BoardFile.Width / 2 - Margin || MathF.Abs(space.Z) > BoardFile.Depth / 2 - Margin)
                yield return ($"space {space.FieldID}", "lies too near to the edge of the map");
            foreach (var other in board.Fields.Skip(space.FieldID + 1))
            {
                if (Vector2.Distance(Place(space), Place(other)) < ShortestLine)
                    yield return ($"space {space.FieldID}", $"stands too near to space {other.FieldID}");
            }
        }

        for (var i = 0; i < board.Lines.Count; i++)
        {
            var (a, b) = Ends(board.Lines[i]);
            var name = NameOf(board.Lines[i]);
            if (Vector2.Distance(a, b) > LongestLine)
                yield return (name, $"is {Vector2.Distance(a, b):0.0} long, not at most {LongestLine}");

            foreach (var space in board.Fields.Except(board.Lines[i].ConnectionBetween))
            {
                if (DistanceToLine(Place(space), a, b) < LineClearance)
                    yield return (name, $"passes too near to space {space.FieldID}");
            }

            foreach (var other in board.Lines.Skip(i + 1).Where(other => !other.ConnectionBetween.Intersect(board.Lines[i].ConnectionBetween).Any()))
            {
                if (Cross(a, b, Ends(other).A, Ends(other).B))
                    yield return (name, $"crosses {NameOf(other)}");
            }
        }
    }

    private static string NameOf(LineAuthoring line) => $"line {line.ConnectionBetween[0].FieldID}-{line.ConnectionBetween[1].FieldID}";

    private static Vector2 Place(SpaceAuthoring space) => new(space.X, space.Z);

    private static (Vector2 A, Vector2 B) Ends(LineAuthoring line) => (Place(line.ConnectionBetween[0]), Place(line.ConnectionBetween[1]));

    private static float DistanceToLine(Vector2 point, Vector2 a, Vector2 b)
    {
        var along = Math.Clamp(Vector2.Dot(point - a, b - a) / (b - a).LengthSquared(), 0, 1);
        return Vector2.Distance(point, a + (b - a) * along);
    }

    private static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    /// <summary>Above 0 when the point lies to the left of the line from a to b.</summary>
    private static float Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);
}
