/*
 * Loads the map named by the first word, prints its size, zones, spaces and doors, and saves a
 * plan as a picture if a second word gives a path. Print draws on two views of one board: the
 * authoring data for places and doors, and the model made from it for fields and connections.
 */
namespace Tools;

/// <summary>Prints a board space by space and draws it as a plan.</summary>
public static class BoardCommand
{
    public static int Run(Arguments args)
    {
        // Without a map, Word throws an ArgumentsException, which CommandRunner answers with the
        // usage line.
        var authoring = new BoardReader(ContentFolder.Find()).Load(TypedNames.ReadMap(args.Word(0, "The map")));
        Print(authoring, authoring.GetBoardModel());
        if (args.Words.Count > 1)
            BoardPlan.Save(authoring, args.Words[1]);
        return ExitCode.Ok;
    }

    private static void Print(BoardAuthoring authoring, BoardSkirmora board)
    {
        Console.WriteLine(
            $"{board.MapName}: {board.Fields.Count} spaces, {board.Lines.Count} lines, "
            + $"{authoring.File.Zones.Count} zones, {board.Doors.Count} doors");
        foreach (var zone in authoring.File.Zones)
            Console.WriteLine($"{zone.Type}: spaces {string.Join(", ", board.GetFieldsOfType(zone.Type).Select(field => field.Id))}");

        foreach (var space in authoring.Fields)
        {
            // OtherEnd gives the space across the line, whichever end this space is.
            var neighbours = board.GetConnectedLines(space.FieldID).Select(line => line.OtherEnd(space.FieldID));
            var start = space.StartingPlace is { } place ? $", start {place.ViewIndex}" : "";
            var closed = space.ChangeTerrainTypeWhenDoorClosed is { } change
                ? $", {change.TerrainTypeWhenDoorClosed} while door {change.LineAuthoring.LineId} is closed"
                : "";
            Console.WriteLine($"space {space.FieldID}: {space.Type}{start}{closed}, next to {string.Join(", ", neighbours)}");
        }

        // Each door needs a partner, because its line is printed with the id of the partner's
        // line.
        foreach (var line in authoring.Lines.Where(line => line.Door is not null))
            Console.WriteLine($"{line.Name}, opens and closes with line {line.Door!.ConnectedDoor!.Line.LineId}");
    }
}
