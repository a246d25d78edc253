namespace Orvane.Logic;

/// <summary>
/// Counts the steps from one space to every other one. A space keeps the distance at which it is met first: the search goes
/// in the order of the lines and not by cost, so a way through a closed door may count although a cheaper one exists.
/// </summary>
/// <remarks>
/// The joined fields are groups of spaces that are one step apart without a line: secret passages, and fog for its owner's fighters.
/// All forms answer a distance for each space id, -1 for a space that can't be reached or entered.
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
    private static readonly Predicate<int> Never = _ => false;

    /// <summary>The distance from every space to every other one, around all fighters and whatever the doors.</summary>
    public static void GenerateRangeMatrix(out int[,] rangeMatrix, BoardSkirmora board)
    {
        var count = board.Fields.Count;
        rangeMatrix = new int[count, count];
        for (var from = 0; from < count; from++)
        {
            var distances = GenerateRangeArray(
                from, board, isSameFighter: null, field => board.Fields[field].IsOccupied, [], out _, DoorMode.IgnoreCompletly);
            for (var to = 0; to < count; to++)
                rangeMatrix[from, to] = distances[to];
        }
    }

    /// <summary>Around closed doors and around the spaces that count as occupied.</summary>
    /// <param name="isOccupied">Without it, the spaces on which a fighter stands.</param>
    public static int[] GenerateRangeMatrixFromField(int field, BoardSkirmora board, Predicate<int>? isOccupied = null,
        IReadOnlyList<IReadOnlyList<int>>? joinedFields = null) =>
        GenerateRangeArray(field, board, isSameFighter: null, isOccupied ?? (other => board.Fields[other].IsOccupied), joinedFields ?? [],
            out _, DoorMode.BlockMove);

    /// <summary>For fog, which only closed doors stop.</summary>
    public static int[] GenerateRangeMatrixFromFieldIgnoreOccupied(int field, BoardSkirmora board,
        IReadOnlyList<IReadOnlyList<int>> joinedFields) =>
        GenerateRangeMatrixFromField(field, board, Never, joinedFields);

    /// <summary>For a fighter who passes allies, but no enemies. He can't end on anybody else's space.</summary>
    /// <param name="doorsPassed">The doors on the way to each space.</param>
    /// <param name="mostSteps">Spaces further away may be left out.</param>
    public static int[] GenerateRangeMatrixFromFieldIgnoreSelfOcupation(int field, BoardSkirmora board, FighterID id,
        out IReadOnlyList<Stop>[] doorsPassed, DoorMode doorMode, IReadOnlyList<IReadOnlyList<int>> joinedFields,
        int mostSteps = int.MaxValue) =>
        GenerateRangeArray(field, board, other => board.Fields[other].fighterId == id, other => IsHeldByEnemy(board.Fields[other], id),
            joinedFields, out doorsPassed, doorMode, removeOccupiedSpaces: true, mostSteps);

    /// <summary>For a fighter who passes everybody. He can't end on anybody else's space.</summary>
    /// <inheritdoc cref="GenerateRangeMatrixFromFieldIgnoreSelfOcupation" path="/param"/>
    public static int[] GenerateRangeMatrixFromFieldIgnoreSelfOcupationAndPassThroughEnemy(int field, BoardSkirmora board, FighterID id,
        out IReadOnlyList<Stop>[] doorsPassed, DoorMode doorMode, IReadOnlyList<IReadOnlyList<int>> joinedFields,
        int mostSteps = int.MaxValue) =>
        GenerateRangeArray(field, board, other => board.Fields[other].fighterId == id, Never, joinedFields, out doorsPassed, doorMode,
            removeOccupiedSpaces: true, mostSteps);

    /// <summary>For shots, which no fighter stops. Occupied spaces keep their distance.</summary>
    public static int[] GenerateRangeMatrixRangedAttack(int field, BoardSkirmora board, DoorMode doorMode,
        IReadOnlyList<IReadOnlyList<int>> joinedFields) =>
        GenerateRangeArray(field, board, isSameFighter: null, Never, joinedFields, out _, doorMode);

    /// <summary>The search behind all other forms.</summary>
    /// <param name="isSameFighter">Whether the searching fighter stands on a space; none when no fighter searches.</param>
    /// <param name="isOccupied">Whether a space can be neither entered nor passed.</param>
    /// <param name="removeOccupiedSpaces">The spaces of other fighters are no goal, even where they may be passed.</param>
    public static int[] GenerateRangeArray(int start, BoardSkirmora board, Predicate<int>? isSameFighter, Predicate<int> isOccupied,
        IReadOnlyList<IReadOnlyList<int>> joinedFields, out IReadOnlyList<Stop>[] passedDoors, DoorMode doorMode,
        bool removeOccupiedSpaces = false, int mostSteps = int.MaxValue)
    {
        var distances = new int[board.Fields.Count];
        var doors = new IReadOnlyList<Stop>[distances.Length];
        Array.Fill(distances, -1);
        Array.Fill(doors, NoDoors);
        passedDoors = doors;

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
                if (!isClosed || doorMode == DoorMode.IncreaseCost && (isSameFighter is null || !IsHeldByAnother(field)))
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

        if (!removeOccupiedSpaces)
            return distances;
        foreach (var reached in queue[1..end])
        {
            if (IsHeldByAnother(reached))
                distances[reached] = -1;
        }

        return distances;

        bool IsHeldByAnother(int field) => board.Fields[field].IsOccupied && isSameFighter?.Invoke(field) != true;

        void Reach(Span<int> queue, ref int end, int from, int to, int cost, BoardLine? line)
        {
            if (distances[to] >= 0 || isOccupied(to))
                return;
            distances[to] = distances[from] + cost;
            doors[to] = doorMode != DoorMode.IgnoreCompletly && line is { DoorExists: true }
                ? [.. doors[from], new Stop(line.Id, from, line.DoorState)]
                : doors[from];
            queue[end++] = to;
        }
    }

    private static bool IsHeldByEnemy(BoardField field, FighterID mover) =>
        field.IsOccupied && !GameModel.ArePlayersAllies(field.fighterId.PlayerID, mover.PlayerID);
}
