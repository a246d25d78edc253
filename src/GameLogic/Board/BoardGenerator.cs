/*
 * Sorts and numbers the designed lines, then builds the rules' lines from them and the spaces from
 * those lines. The numbers are written into the design itself, so generating a board changes its
 * LineId values. Loading goes the other way: it finds each designed line by its two ends in a
 * given board and takes over that board's number.
 */
namespace Orvane.Logic;

/// <summary>Turns a designed board into the one that the rules play on, and carries the numbers of its lines back.</summary>
public static class BoardGenerator
{
    public static BoardSkirmora GenerateBoard(BoardAuthoring authoring)
    {
        // The lower end comes first in each line, so the numbers don't depend on the order in the
        // design: 1-2, 0-3, 0-1 become 0-1 as 0, 0-3 as 1, 1-2 as 2.
        var lines = authoring.Lines
            .OrderBy(line => line.ConnectionBetween[0].FieldID)
            .ThenBy(line => line.ConnectionBetween[1].FieldID)
            .ToArray();
        for (var id = 0; id < lines.Length; id++)
            lines[id].LineId = id;

        // Needs all numbers set, because a door reads the number of its partner's line, which may
        // come later in the array.
        var boardLines = lines.Select(CreateLine).ToArray();
        var boardFields = authoring.Fields.OrderBy(space => space.FieldID).Select(space => CreateField(space, boardLines)).ToArray();
        if (authoring.Fields.All(space => space.StartingPlace is null))
            DebugLogger_core.LogError(
                "Na mapie nie ma miejsca startowego, dodaj komponent StartingPlaceAuthoring do odpowiednich obiektów SpaceAuthoring");
        return new BoardSkirmora(authoring.MapName, boardFields, boardLines);
    }

    /// <summary>A line that the given board doesn't have keeps its number.</summary>
    public static void LoadBoard(BoardAuthoring? authoring, BoardSkirmora? board)
    {
        if (authoring is null || board is null)
            return;
        foreach (var line in authoring.Lines)
        {
            var (first, second) = (line.ConnectionBetween[0].FieldID, line.ConnectionBetween[1].FieldID);
            // Ids may differ between the two boards, so only the ends count, in either order.
            var boardLine = board.Lines.FirstOrDefault(l => l.AdjacentFieldsIds.Contains(first) && l.AdjacentFieldsIds.Contains(second));
            if (boardLine is null)
                DebugLogger_core.LogError($"The stored board of {authoring.MapName} has no line between {first} and {second}");
            else
                line.LineId = boardLine.Id;
        }
    }

    /// <summary>
    /// A null list means no door. A door without a partner still gets a list, holding -1, so that
    /// the line counts as having one.
    /// </summary>
    private static BoardLine CreateLine(LineAuthoring line) => new(
        line.LineId,
        line.ConnectionBetween[0].FieldID,
        line.ConnectionBetween[1].FieldID,
        line.IsInnerField,
        line.Door is null ? null : [line.Door.ConnectedDoor?.Line.LineId ?? LineAuthoring.NotNumbered]);

    private static BoardField CreateField(SpaceAuthoring space, IReadOnlyList<BoardLine> lines)
    {
        var field = new BoardField(
            space.FieldID,
            space.Type,
            [.. lines.Where(line => line.AdjacentFieldsIds.Contains(space.FieldID)).Select(line => line.Id)],
            space.StartingPlace?.Index ?? BoardField.NoStartingPlace);
        if (space.ChangeTerrainTypeWhenDoorClosed is { } change)
            field.AddChangeTerrainComponent(change.TerrainTypeWhenDoorClosed, change.LineAuthoring.LineId);
        return field;
    }
}
