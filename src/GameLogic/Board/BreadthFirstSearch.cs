namespace Orvane.Logic;

/// <summary>
/// Counts the steps from one space to every other one. A space keeps the distance at which it is met first: the search goes
/// in the order of the lines and not by cost, so a way through a closed door may count although a cheaper one exists.
/// </summary>
/// <remarks>
/// All forms take groups of spaces that count as joined to each other without a line: secret passages, and fog for its owner's fighters.
/// They answer a distance for each space id, -1 for a space that can't be reached or entered.
/// </remarks>
public static class BreadthFirstSearch
{
    public enum DoorMode
    {
        IgnoreCompletly = 0,
        BlockMove = 1,

        /// <summary>A closed door costs one step more, and nobody can open it from a space that he only passes through.</summary>
        IncreaseCost = 2,
    }

    /// <summary>A door on the way: its line, the space from which it is passed, and whether it was open.</summary>
    public readonly record struct Stop(int LineIdWithDoor, int FieldIdToStop, DoorState LineState);

    private static readonly Stop[] NoDoors = [];

    /// <summary>For a fighter who passes allies, but no enemies. He can't end on anybody else's space.</summary>
    /// <param name="doorsPassed">The doors on the way to each space.</param>
    /// <param name="mostSteps">Spaces further away may be left out.</param>
    public static int[] GenerateRangeMatrixFromFieldIgnoreSelfOcupation(int field, BoardSkirmora board, FighterID id,
        out IReadOnlyList<Stop>[] doorsPassed, DoorMode doorMode, IReadOnlyList<IReadOnlyList<int>> joinedFields,
        int mostSteps = int.MaxValue) =>
        ForFighter(field, board, id, passThroughEnemy: false, doorMode, joinedFields, mostSteps, out doorsPassed);

    /// <summary>For a fighter who passes everybody. He can't end on anybody else's space.</summary>
    /// <inheritdoc cref="GenerateRangeMatrixFromFieldIgnoreSelfOcupation" path="/param"/>
    public static int[] GenerateRangeMatrixFromFieldIgnoreSelfOcupationAndPassThroughEnemy(int field, BoardSkirmora board, FighterID id,
        out IReadOnlyList<Stop>[] doorsPassed, DoorMode doorMode, IReadOnlyList<IReadOnlyList<int>> joinedFields,
        int mostSteps = int.MaxValue) =>
        ForFighter(field, board, id, passThroughEnemy: true, doorMode, joinedFields, mostSteps, out doorsPassed);

    /// <summary>For what no fighter stops: shots and fog. Occupied spaces keep their distance.</summary>
    public static int[] GenerateRangeMatrixRangedAttack(int field, BoardSkirmora board, DoorMode doorMode,
        IReadOnlyList<IReadOnlyList<int>> joinedFields) =>
        Search(field, board, mover: null, passThroughEnemy: true, doorMode, joinedFields, int.MaxValue, out _);

    private static int[] ForFighter(int field, BoardSkirmora board, FighterID id, bool passThroughEnemy, DoorMode doorMode,
        IReadOnlyList<IReadOnlyList<int>> joinedFields, int mostSteps, out IReadOnlyList<Stop>[] doorsPassed)
    {
        var distances = Search(field, board, id, passThroughEnemy, doorMode, joinedFields, mostSteps, out doorsPassed);
        for (var i = 0; i < distances.Length; i++)
        {
            if (i != field && board.Fields[i].IsOccupied && board.Fields[i].fighterId != id)
                distances[i] = -1;
        }

        return distances;
    }

    private static int[] Search(int start, BoardSkirmora board, FighterID? mover, bool passThroughEnemy, DoorMode doorMode,
        IReadOnlyList<IReadOnlyList<int>> joinedFields, int mostSteps, out IReadOnlyList<Stop>[] doorsPassed)
    {
        var distances = new int[board.Fields.Count];
        var doors = new IReadOnlyList<Stop>[distances.Length];
        Array.Fill(distances, -1);
        Array.Fill(doors, NoDoors);
        doorsPassed = doors;

        Span<int> queue = stackalloc int[distances.Length];
        queue[0] = start;
        distances[start] = 0;
        var (next, end) = (0, 1);
        while (next < end)
        {
            var field = queue[next++];
            // Where every step costs the same, all that follow are further away.
            if (distances[field] >= mostSteps && doorMode != DoorMode.IncreaseCost)
                break;
            var lineIds = board.Fields[field].AdjacentLlinesIds;
            for (var i = 0; i < lineIds.Count; i++)
            {
                var line = board.Lines[lineIds[i]];
                var isClosed = line.DoorState == DoorState.Closed && doorMode != DoorMode.IgnoreCompletly;
                if (!isClosed || doorMode == DoorMode.IncreaseCost && CanOpenDoorFrom(board.Fields[field], mover))
                    Reach(queue, ref end, field, line.OtherEnd(field), isClosed ? 2 : 1, line);
            }

            for (var i = 0; i < joinedFields.Count; i++)
            {
                if (!joinedFields[i].Contains(field))
                    continue;
                for (var j = 0; j < joinedFields[i].Count; j++)
                    Reach(queue, ref end, field, joinedFields[i][j], 1, null);
            }
        }

        return distances;

        void Reach(Span<int> queue, ref int end, int from, int to, int cost, BoardLine? line)
        {
            if (distances[to] >= 0 || !passThroughEnemy && IsHeldByEnemy(board.Fields[to], mover!.Value))
                return;
            distances[to] = distances[from] + cost;
            doors[to] = doorMode != DoorMode.IgnoreCompletly && line is { DoorExists: true }
                ? [.. doors[from], new Stop(line.Id, from, line.DoorState)]
                : doors[from];
            queue[end++] = to;
        }
    }

    private static bool CanOpenDoorFrom(BoardField field, FighterID? mover) =>
        mover is null || !field.IsOccupied || field.fighterId == mover;

    private static bool IsHeldByEnemy(BoardField field, FighterID mover) =>
        field.IsOccupied && !GameModel.ArePlayersAllies(field.fighterId.PlayerID, mover.PlayerID);
}
