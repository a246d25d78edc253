namespace Tools;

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
        var plan = new MapPlan(board);
        foreach (var space in board.Fields)
        {
            if (MathF.Abs(space.X) > BoardFile.Width / 2 - Margin || MathF.Abs(space.Z) > BoardFile.Depth / 2 - Margin)
                yield return ($"space {space.FieldID}", "lies too near to the edge of the map");
            foreach (var other in board.Fields.Skip(space.FieldID + 1))
            {
                if (Vector2.Distance(plan.Spaces[space.FieldID].Place, plan.Spaces[other.FieldID].Place) < ShortestLine)
                    yield return ($"space {space.FieldID}", $"stands too near to space {other.FieldID}");
            }
        }

        for (var i = 0; i < board.Lines.Count; i++)
        {
            var line = plan.Lines[i];
            var ends = board.Lines[i].ConnectionBetween;
            var length = Vector2.Distance(line.From, line.To);
            if (length > LongestLine)
                yield return (NameOf(i), $"is {length:0.0} long, not at most {LongestLine}");

            foreach (var space in board.Fields.Except(ends))
            {
                if (line.DistanceTo(plan.Spaces[space.FieldID].Place) < LineClearance)
                    yield return (NameOf(i), $"passes too near to space {space.FieldID}");
            }

            for (var other = i + 1; other < board.Lines.Count; other++)
            {
                if (!board.Lines[other].ConnectionBetween.Intersect(ends).Any()
                    && line.Crosses(plan.Lines[other].From, plan.Lines[other].To))
                    yield return (NameOf(i), $"crosses {NameOf(other)}");
            }
        }

        string NameOf(int line) =>
            $"line {board.Lines[line].ConnectionBetween[0].FieldID}-{board.Lines[line].ConnectionBetween[1].FieldID}";
    }
}
