/*
 * Loads the board of each map in the catalogue and gathers faults from its zones, its graph of
 * spaces and lines, its starting places and its layout. The parts are iterators joined into one
 * sequence, so they do their work only while Check walks through it and reports. Reachability and
 * the distance between starts both come from the same breadth-first search, FindDistances.
 */
namespace Tools;

/// <summary>Every board can be played: all spaces are in reach, doors or not, and all players have room to start.</summary>
public sealed class BoardCheck : IContentCheck
{
    private const int MostSpaces = 50;
    private const int MostZones = 7;

    /// <summary>A hero with four sidekicks.</summary>
    private const int LargestSide = 5;

    /// <summary>Steps between the places of the two players of a duel.</summary>
    private const int StartDistance = 5;

    public void Check(ContentReport report)
    {
        var loader = new BoardReader(report.Content);
        foreach (var (map, _, teamPlay) in ContentCatalogue.Maps)
        {
            var path = BoardFile.GetPath(map);
            // Read has already reported why the file can't be loaded, so the map is just passed
            // over.
            if (report.Read(path, loader.Load) is not { } authoring)
                continue;

            // A file that holds another map's board gets this one fault only, as its other faults
            // would be told under the wrong map. Team play needs four starts, otherwise two.
            var faults = authoring.MapType == map
                ? CheckZones(authoring).Concat(CheckGraph(authoring.GetBoardModel())).Concat(
                    CheckStarts(authoring, teamPlay == RuleVariantTeamPlay.Enabled ? 4 : 2)).Concat(BoardLayout.FindFaults(authoring))
                : [("map", $"the file is the board of {authoring.MapName}")];
            foreach (var (entry, fault) in faults)
                report.Fault(path, entry, fault);
        }
    }

    private static IEnumerable<(string Entry, string Fault)> CheckZones(BoardAuthoring authoring)
    {
        var zones = authoring.File.Zones;
        if (zones.Count > MostZones)
            yield return ("zones", $"there are {zones.Count}, and players can tell no more than {MostZones} apart");
        foreach (var zone in zones.Where(zone => zone.Color.Length != 6 || !zone.Color.All(char.IsAsciiHexDigit)))
            yield return ($"zone {zone.Type}", $"\"{zone.Color}\" is no color of six hexadecimal digits");

        foreach (var space in authoring.Fields)
        {
            // Zones are flags, and a space may combine them. If the board has zones 1 and 2, known
            // is 3; a space of type 5 leaves 5 & ~3 = 4, a zone that the board doesn't list. Such
            // a space gets that fault and not the one about the count.
            var count = zones.Count(zone => space.Type.HasFlag(zone.Type));
            var known = zones.Aggregate((TerrainType)0, (all, zone) => all | zone.Type);
            if ((space.Type & ~known) != 0)
                yield return ($"space {space.FieldID}", $"zone {space.Type & ~known} isn't among the zones of the board");
            else if (count is 0 or > 2)
                yield return ($"space {space.FieldID}", $"lies in {count} zones, not in one or two");
        }
    }

    private static IEnumerable<(string Entry, string Fault)> CheckGraph(BoardSkirmora board)
    {
        if (board.Fields.Count > MostSpaces)
            yield return ("spaces", $"there are {board.Fields.Count}, and the computer opponent's tables hold {MostSpaces}");

        // Searched twice, so that a space cut off altogether is told apart from one that only
        // closed doors cut off. A space gets at most one of the two faults.
        var open = FindDistances(board, from: 0, throughDoors: true);
        var closed = FindDistances(board, from: 0, throughDoors: false);
        foreach (var field in board.Fields)
        {
            if (!open.ContainsKey(field.Id))
                yield return ($"space {field.Id}", "can't be reached from space 0");
            else if (!closed.ContainsKey(field.Id))
                yield return ($"space {field.Id}", "can't be reached from space 0 while all doors are closed");
        }
    }

    private static IEnumerable<(string Entry, string Fault)> CheckStarts(BoardAuthoring authoring, int players)
    {
        var starts =
            authoring.Fields.Where(space => space.StartingPlace is not null).OrderBy(space => space.StartingPlace!.Index).ToArray();
        // The sorted numbers must equal 0, 1 and so on exactly, which rules out gaps, doubles and
        // extra places alike: for two players 0,1 passes, while 0,0 and 1,2 and 0,1,2 fail.
        if (!starts.Select(space => space.StartingPlace!.Index).SequenceEqual(Enumerable.Range(0, players)))
        {
            yield return ("start", $"{players} players need places numbered 0 to {players - 1}");
            // The steps below rely on complete places; starts[0] and starts[1] might not exist
            // otherwise.
            yield break;
        }

        foreach (var start in starts)
        {
            // One shared zone is enough to count, and the starting space counts itself.
            var room = authoring.Fields.Count(space => (space.Type & start.Type) != 0);
            if (room < LargestSide)
                yield return ($"space {start.FieldID}",
                    $"the zone of start {start.StartingPlace!.Index} has {room} spaces, and a side can have {LargestSide} fighters");
            // Comparing the ids names a pair once, at the space with the lower id.
            foreach (var other in starts.Where(other => other.FieldID > start.FieldID && (other.Type & start.Type) != 0))
                yield return ($"space {start.FieldID}", $"shares a zone with the start on space {other.FieldID}");
        }

        // Doors count as passable here, which gives the shortest way there can be. Four steps are
        // a fault and five pass. When no way exists TryGetValue fails and nothing is said here.
        if (FindDistances(authoring.GetBoardModel(), starts[0].FieldID, throughDoors: true).TryGetValue(starts[1].FieldID, out var steps)
            && steps < StartDistance)
            yield return ($"space {starts[1].FieldID}", $"the starts of a duel are {steps} steps apart, not at least {StartDistance}");
    }

    /// <summary>
    /// Breadth-first search over the lines. The result holds only the spaces that were reached,
    /// which is why callers can use ContainsKey as a test of reach.
    /// </summary>
    private static Dictionary<int, int> FindDistances(BoardSkirmora board, int from, bool throughDoors)
    {
        var distances = new Dictionary<int, int> { [from] = 0 };
        var queue = new Queue<int>([from]);
        while (queue.TryDequeue(out var field))
        {
            foreach (var line in board.GetConnectedLines(field).Where(line => throughDoors || !line.DoorExists))
            {
                // TryAdd succeeds only the first time a space is met, and the queue yields nearer
                // spaces first, so the first distance is the shortest and no space is queued
                // twice.
                if (distances.TryAdd(line.OtherEnd(field), distances[field] + 1))
                    queue.Enqueue(line.OtherEnd(field));
            }
        }

        return distances;
    }
}
