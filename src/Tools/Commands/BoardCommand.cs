using Orvane.Logic;
using Orvane.Logic.Enums;

namespace Tools.Commands;

/// <summary>Prints a board space by space and draws it as a plan.</summary>
public static class BoardCommand
{
    public static int Run(Arguments args)
    {
        var name = args.Word(0, "The map");
        if (!Enum.TryParse<MapType>(name, ignoreCase: true, out var map) || !Enum.IsDefined(map) || map == MapType.Invalid)
            throw new ArgumentsException($"There is no map \"{name}\". Maps: {string.Join(", ", Enum.GetNames<MapType>().Skip(1))}");

        try
        {
            var authoring = new BoardLoader(ContentFolder.Find()).Load(map);
            Print(authoring, authoring.GetBoardModel());
            if (args.Words.Count > 1)
                BoardPlan.Save(authoring, args.Words[1]);
            return CommandTable.Ok;
        }
        catch (ContentException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return CommandTable.Failed;
        }
    }

    private static void Print(BoardAuthoring authoring, BoardSkirmora board)
    {
        Console.WriteLine($"{board.MapName}: {board.Fields.Count} spaces, {board.Lines.Count} lines, {authoring.File.Zones.Count} zones, {board.Doors.Count} doors");
        foreach (var zone in authoring.File.Zones)
            Console.WriteLine($"{zone.Type}: spaces {string.Join(", ", board.GetFieldsOfType(zone.Type).Select(field => field.Id))}");

        foreach (var space in authoring.Fields)
        {
            var neighbours = board.GetConnectedLines(space.FieldID).Select(line => line.OtherEnd(space.FieldID));
            var start = space.StartingPlace is { } place ? $", start {place.ViewIndex}" : "";
            var closed = space.ChangeTerrainTypeWhenDoorClosed is { } change
                ? $", {change.TerrainTypeWhenDoorClosed} while door {change.LineAuthoring.LineId} is closed"
                : "";
            Console.WriteLine($"space {space.FieldID}: {space.Type}{start}{closed}, next to {string.Join(", ", neighbours)}");
        }

        foreach (var line in authoring.Lines.Where(line => line.Door is not null))
            Console.WriteLine($"{line.Name}, opens and closes with line {line.Door!.ConnectedDoor!.Line.LineId}");
    }
}
