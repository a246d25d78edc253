/*
 * Turns a board file into a linked design and stops with a ContentException at the first entry
 * that doesn't fit. Spaces are placed first, then both kinds of lines, then doors, since each step
 * looks up what the earlier ones made. The local functions share the growing list of lines and the
 * array of spaces.
 */
namespace Orvane.Logic;

/// <summary>Reads the boards from their files.</summary>
public sealed class BoardReader(ContentFolder content)
{
    /// <exception cref="ContentException">The file is missing or names spaces or lines that the board doesn't have.</exception>
    public BoardAuthoring Load(MapType map) => Load(BoardFile.GetPath(map));

    public BoardAuthoring Load(string path)
    {
        var file = content.ReadJson<BoardFile>(path);
        var lines = new List<LineAuthoring>();
        // One slot for each record: as ids must be in range and may not repeat, every slot is
        // filled at the end and the index equals the id.
        var fields = new SpaceAuthoring[file.Spaces.Count];

        foreach (var space in file.Spaces)
        {
            if (space.Id < 0 || space.Id >= fields.Length)
                throw Fault($"space {space.Id}", $"ids run from 0 to {fields.Length - 1}");
            if (fields[space.Id] is not null)
                throw Fault($"space {space.Id}", "the id is there twice");
            // The pattern tests for null, not for zero, so start 0 does make a starting place.
            fields[space.Id] = new SpaceAuthoring(space.Id, space.Type, space.X, space.Z)
            {
                StartingPlace = space.Start is { } index ? new StartingPlaceAuthoring(index) : null,
            };
        }

        AddLines(file.Lines, isInnerField: false);
        AddLines(file.InnerLines, isInnerField: true);
        foreach (var door in file.Doors)
            AddDoor(door);
        return new BoardAuthoring(file.Map, fields, lines, file);

        void AddLines(IReadOnlyList<int[]> pairs, bool isInnerField)
        {
            foreach (var pair in pairs)
            {
                var name = $"line {string.Join('-', pair)}";
                // The length is tested first, so a pair with fewer than two ids is reported
                // instead of failing at the index.
                if (pair.Length != 2 || pair[0] == pair[1] || pair.Any(id => id < 0 || id >= fields.Length))
                    throw Fault(name, "joins no two spaces of the board");
                // Finds a repeat in reverse order too, such as 5-3 after 3-5, and an inner line
                // that repeats an ordinary one.
                if (FindLine(pair) is not null)
                    throw Fault(name, "is there twice");
                lines.Add(new LineAuthoring(fields[pair[0]], fields[pair[1]], isInnerField));
            }
        }

        void AddDoor(DoorRecord door)
        {
            var first = new DoorAuthoring(LineOfDoor(door.Line));
            // Set before the pair is looked up, so a record that names the same line twice is
            // refused as having a door already.
            first.Line.Door = first;
            var second = new DoorAuthoring(LineOfDoor(door.Pair));
            second.Line.Door = second;
            (first.ConnectedDoor, second.ConnectedDoor) = (second, first);

            foreach (var (id, type) in door.WhenClosed)
            {
                if (id < 0 || id >= fields.Length)
                    throw Fault($"door {string.Join('-', door.Line)}", $"there is no space {id}");
                if (fields[id].ChangeTerrainTypeWhenDoorClosed is not null)
                    throw Fault($"door {string.Join('-', door.Line)}", $"a door changes the zones of space {id} already");
                // The space refers to the first line only; its partner's door opens and closes
                // with it.
                fields[id].ChangeTerrainTypeWhenDoorClosed = new ChangeTerrainTypeWhenDoorClosedAuthoring(type, first.Line);
            }
        }

        LineAuthoring LineOfDoor(int[] pair) => FindLine(pair) switch
        {
            null => throw Fault($"door {string.Join('-', pair)}", "there is no such line"),
            { Door: not null } => throw Fault($"door {string.Join('-', pair)}", "the line has a door already"),
            var line => line,
        };

        LineAuthoring? FindLine(int[] pair) =>
            lines.Find(line => pair.Length == 2 && line.ConnectionBetween.All(space => pair.Contains(space.FieldID)));

        ContentException Fault(string entry, string fault) => new(path, entry, fault);
    }
}
