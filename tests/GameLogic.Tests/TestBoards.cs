namespace GameLogic.Tests;

/// <summary>Small boards for tests, where a reader can follow every step.</summary>
internal static class TestBoards
{
    /// <summary>
    /// Two rows of six spaces, 0 to 5 above 6 to 11, joined like a ladder: the left half is zone 1, the right half zone 2, and the
    /// spaces 2 and 8 belong to both. A door stands on the lines 3-4 and 9-10; while it is closed, 4 and 10 are zone 3.
    /// </summary>
    public static BoardSkirmora Ladder()
    {
        (int A, int B, bool Door)[] ends =
        [
            (0, 1, false), (0, 6, false), (1, 2, false), (1, 7, false), (2, 3, false), (2, 8, false), (3, 4, true), (3, 9, false),
            (4, 5, false),
            (4, 10, false), (5, 11, false), (6, 7, false), (7, 8, false), (8, 9, false), (9, 10, true), (10, 11, false),
        ];
        int[] doors = [.. Enumerable.Range(0, ends.Length).Where(line => ends[line].Door)];
        BoardLine[] lines =
        [
            .. ends.Select((end, id) =>
                new BoardLine(id, end.A, end.B, connectedDoorLines: end.Door ? [.. doors.Where(door => door != id)] : null)),
        ];
        var starts = new Dictionary<int, int> { [0] = 0, [5] = 1, [6] = 2, [11] = 3 };
        BoardField[] fields =
        [
            .. Enumerable.Range(0, 12).Select(id => new BoardField(
                id, ZonesOf(id), [.. lines.Where(line => line.AdjacentFieldsIds.Contains(id)).Select(line => line.Id)],
                starts.GetValueOrDefault(id, BoardField.NoStartingPlace))),
        ];
        fields[4].AddChangeTerrainComponent(TerrainType.Terrain3, doors[0]);
        fields[10].AddChangeTerrainComponent(TerrainType.Terrain3, doors[1]);
        return new BoardSkirmora("Ladder", fields, lines);
    }

    private static TerrainType ZonesOf(int id) => (id % 6) switch
    {
        < 2 => TerrainType.Terrain1,
        2 => TerrainType.Terrain1 | TerrainType.Terrain2,
        _ => TerrainType.Terrain2,
    };
}
