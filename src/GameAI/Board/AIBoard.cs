namespace Orvane.AI;

/// <summary>What never changes of a board, as masks of spaces: neighbours and zones for each setting of the doors, and distances.</summary>
public sealed class AIBoard
{
    /// <summary>The distance between spaces that no way joins.</summary>
    public const int NoWay = 255;

    private readonly ulong[] _neighbours;
    private readonly ulong[] _zones;
    private readonly byte[] _distances;
    private readonly byte[] _doorsBeside;
    private readonly Dictionary<int, int> _doorOfLine = [];

    /// <exception cref="NotSupportedException">The board doesn't fit into the masks.</exception>
    public AIBoard(BoardSkirmora board)
    {
        SpaceCount = board.Fields.Count;
        DoorCount = board.Doors.Count;
        if (SpaceCount > MostSpaces || DoorCount > MostDoors)
            throw new NotSupportedException($"The opponent plays on boards of up to {MostSpaces} spaces and {MostDoors} doors.");
        AllSpaces = ulong.MaxValue >> (MostSpaces - SpaceCount);
        SecretPassages = Bits.Of(board.GetSecretPassages());
        _doorsBeside = new byte[SpaceCount];
        for (var door = 0; door < DoorCount; door++)
        {
            foreach (var line in board.Doors[door].BoardLinesWithDoor)
            {
                _doorOfLine[line.Id] = door;
                _doorsBeside[line.FirstField] |= (byte)(1 << door);
                _doorsBeside[line.SecondField] |= (byte)(1 << door);
            }
        }

        _neighbours = new ulong[MostSpaces << DoorCount];
        _zones = new ulong[MostSpaces << DoorCount];
        for (var key = 0; key < 1 << DoorCount; key++)
            FindNeighboursAndZones(board, key);
        _distances = new byte[SpaceCount * SpaceCount];
        for (var space = 0; space < SpaceCount; space++)
            FindDistances(space);
    }

    public int SpaceCount { get; }
    public int DoorCount { get; }
    public ulong AllSpaces { get; }
    public ulong SecretPassages { get; }

    /// <param name="doorsKey">A bit for each closed door.</param>
    public ulong Neighbours(int doorsKey, int space) => _neighbours[doorsKey * MostSpaces + space];

    /// <summary>The spaces that share a zone with this one, itself included.</summary>
    public ulong Zone(int doorsKey, int space) => _zones[doorsKey * MostSpaces + space];

    /// <summary>The lines between two spaces, whatever stands in the way.</summary>
    public int GetDistance(int from, int to) => _distances[from * SpaceCount + to];

    /// <summary>A bit for each door on a line of the space.</summary>
    public int DoorsBeside(int space) => _doorsBeside[space];

    /// <returns><see cref="InvalidID"/> for a line without a door.</returns>
    public int DoorOfLine(int line) => _doorOfLine.GetValueOrDefault(line, InvalidID);

    /// <summary>The door on the line between two neighbours, or <see cref="InvalidID"/>.</summary>
    public int DoorBetween(int from, int to)
    {
        foreach (var door in new Bits(_doorsBeside[from]))
        {
            if (!Bits.Has(Neighbours(1 << door, from), to))
                return door;
        }

        return InvalidID;
    }

    private void FindNeighboursAndZones(BoardSkirmora board, int key)
    {
        foreach (var line in board.Lines.Where(line => !IsClosed(line.Id)))
        {
            _neighbours[key * MostSpaces + line.FirstField] |= Bits.Of(line.SecondField);
            _neighbours[key * MostSpaces + line.SecondField] |= Bits.Of(line.FirstField);
        }

        TerrainType[] terrains =
            [.. board.Fields.Select(field => IsClosed(field.ConnectedLineId) ? field.TerrainTypeWhenDoorClosed : field.defaultType)];
        for (var space = 0; space < SpaceCount; space++)
        {
            for (var other = 0; other < SpaceCount; other++)
            {
                if ((terrains[space] & terrains[other]) != 0)
                    _zones[key * MostSpaces + space] |= Bits.Of(other);
            }
        }

        bool IsClosed(int line) => ((ulong)key & Bits.Of(DoorOfLine(line))) != 0;
    }

    private void FindDistances(int from)
    {
        var distances = _distances.AsSpan(from * SpaceCount, SpaceCount);
        distances.Fill(NoWay);
        var reached = Bits.Of(from);
        var front = reached;
        for (byte distance = 0; front != 0; distance++)
        {
            ulong next = 0;
            foreach (var space in new Bits(front))
            {
                distances[space] = distance;
                next |= Neighbours(0, space);
            }

            front = next & ~reached;
            reached |= next;
        }
    }
}
