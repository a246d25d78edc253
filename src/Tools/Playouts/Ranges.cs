/*
 * Searches the board breadth-first from each space once, when built, so that Between is a mere
 * lookup for the many ratings in QuickPlayer.
 */
namespace Tools;

/// <summary>How many steps lie between any two spaces of a board, doors taken as open.</summary>
public sealed class Ranges
{
    private readonly int[][] _steps;

    /// <summary>
    /// Rows follow the order of Fields but are read by id, so each id must equal its index.
    /// </summary>
    public Ranges(BoardSkirmora board) => _steps = [.. board.Fields.Select(field => StepsFrom(field.Id, board))];

    public int Between(int one, int other) => _steps[one][other];

    private static int[] StepsFrom(int start, BoardSkirmora board)
    {
        var steps = new int[board.Fields.Count];
        // Here -1 means not reached yet.
        Array.Fill(steps, -1);
        steps[start] = 0;
        for (var open = new Queue<int>([start]); open.TryDequeue(out var at);)
        {
            foreach (var next in board.GetConnectedLines(at).Select(line => line.OtherEnd(at)).Where(next => steps[next] < 0))
            {
                steps[next] = steps[at] + 1;
                open.Enqueue(next);
            }
        }

        return steps;
    }
}
