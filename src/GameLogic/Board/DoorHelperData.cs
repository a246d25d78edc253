namespace Orvane.Logic;

/// <summary>One door as players see it: the lines that open and close together, and the spaces whose zones follow them.</summary>
public sealed record DoorHelperData(IReadOnlyList<BoardLine> BoardLinesWithDoor, IReadOnlyList<BoardField> FieldsThatTerrainTypeChanges)
{
    internal static List<DoorHelperData> FindDoors(BoardSkirmora board)
    {
        var doors = new List<DoorHelperData>();
        foreach (var line in board.Lines)
        {
            if (!line.DoorExists || doors.Any(door => door.BoardLinesWithDoor.Contains(line)))
                continue;
            BoardLine[] lines = [.. line.LinesIdsWithConnectedDoors.Select(id => board.Lines[id]), line];
            BoardField[] fields = [.. lines.SelectMany(l => board.Fields.Where(field => field.ConnectedLineId == l.Id))];
            doors.Add(new DoorHelperData(lines, fields));
        }

        return doors;
    }
}
