namespace Orvane.AI;

/// <summary>
/// Makes the children of the tree. Within a maneuver the same step of the same fighter is one vertex, whatever boost and whatever
/// steps of others came before it, so that what is learnt about a space holds for all of them.
/// </summary>
internal sealed class SkirmoraVertexGenerator(SearchTree tree, int capacity, bool sharesSteps)
{
    /// <summary>The boost and the first five steps.</summary>
    private const int SharedDepth = 6;

    private readonly Dictionary<(int Maneuver, int Step, ulong Move), int> _shared = new(sharesSteps ? capacity : 0);

    /// <param name="path">The vertices from the root to the parent.</param>
    /// <param name="startsInManeuver">The root itself stands in a movement.</param>
    public int GenerateChild(ReadOnlySpan<int> path, AIMoveTypeSkirmora move, int player, bool startsInManeuver)
    {
        var parent = path[^1];
        var start = sharesSteps && IsStep(move) ? FindStartOfManeuver(path, startsInManeuver) : InvalidID;
        var depth = path.Length - start;
        if (start == InvalidID || move.Id == MoveId.Maneuver && move[0] >= 0 && depth > SharedDepth)
            return tree.AddChild(parent, move, player);

        // Doors are told apart by the fighter who sets them; staying is the same at every depth.
        var step = move.Id == MoveId.Door ? tree[parent].MoveType[1] : move[0] == StayMark ? 0 : depth;
        var key = (path[start], step, move.Packed);
        if (_shared.TryGetValue(key, out var child))
            tree.Connect(parent, child);
        else
            _shared[key] = child = tree.AddChild(parent, move, player);
        return child;
    }

    private static bool IsStep(AIMoveTypeSkirmora move) =>
        move.Id == MoveId.Door || move.Id == MoveId.Maneuver && move[0] is >= 0 or StayMark;

    /// <returns>The place in the path; <see cref="InvalidID"/> in a movement that a card allows.</returns>
    private int FindStartOfManeuver(ReadOnlySpan<int> path, bool startsInManeuver)
    {
        for (var i = path.Length - 1; i > 0; i--)
        {
            var move = tree[path[i]].MoveType;
            if (move == MANEUVER_START)
                return i;
            if (move == MANEUVER_END || move.Id is not (MoveId.Maneuver or MoveId.Door))
                return InvalidID;
        }

        return startsInManeuver ? 0 : InvalidID;
    }
}
