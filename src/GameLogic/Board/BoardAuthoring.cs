namespace Orvane.Logic;

/// <summary>A board as it was designed: what the rules' board is built from, and where everything lies.</summary>
public sealed class BoardAuthoring(MapType mapType, IReadOnlyList<SpaceAuthoring> fields, IReadOnlyList<LineAuthoring> lines,
    BoardFile file)
{
    public MapType MapType { get; } = mapType;
    public string MapName => MapType.ToString();

    /// <summary>By their ids.</summary>
    public IReadOnlyList<SpaceAuthoring> Fields { get; } = fields;
    public IReadOnlyList<LineAuthoring> Lines { get; } = lines;

    /// <summary>The whole file, with the land around the spaces.</summary>
    public BoardFile File { get; } = file;

    /// <summary>A new board for the rules.</summary>
    public BoardSkirmora GetBoardModel() => BoardGenerator.GenerateBoard(this);

    /// <summary>Takes over how a saved or received board numbers its lines.</summary>
    public void LoadBoard(BoardSkirmora? board) => BoardGenerator.LoadBoard(this, board);
}

/// <summary>A space with its place on the map: x grows to the right, z away from the player.</summary>
public sealed class SpaceAuthoring(int fieldID, TerrainType type, float x, float z)
{
    public int FieldID { get; } = fieldID;
    public TerrainType Type { get; } = type;
    public float X { get; } = x;
    public float Z { get; } = z;

    public StartingPlaceAuthoring? StartingPlace { get; init; }
    public ChangeTerrainTypeWhenDoorClosedAuthoring? ChangeTerrainTypeWhenDoorClosed { get; set; }
}

/// <summary>A line between two spaces. The rules' board gives it its id.</summary>
public sealed class LineAuthoring(SpaceAuthoring first, SpaceAuthoring second, bool isInnerField)
{
    public const int NotNumbered = -1;

    /// <summary>The space with the lower id first.</summary>
    public IReadOnlyList<SpaceAuthoring> ConnectionBetween { get; } = first.FieldID <= second.FieldID ? [first, second] : [second, first];
    public int LineId { get; set; } = NotNumbered;
    public bool IsInnerField { get; } = isInnerField;
    public DoorAuthoring? Door { get; set; }

    public string Name =>
        $"Line {(LineId == NotNumbered ? "" : $"{LineId} ")}Connects: {ConnectionBetween[0].FieldID}-{ConnectionBetween[1].FieldID}"
        + (Door is null ? "" : " (With Door)");
}

/// <summary>A door on a line. It opens and closes together with the one that it is connected to.</summary>
public sealed class DoorAuthoring(LineAuthoring line)
{
    public LineAuthoring Line { get; } = line;
    public DoorAuthoring? ConnectedDoor { get; set; }
}

/// <summary>Marks a space where a player starts. Players see the places counted from 1.</summary>
public sealed record StartingPlaceAuthoring(int Index)
{
    public int ViewIndex => Index + 1;
}

/// <summary>The zones that a space has while the door on the line is closed.</summary>
public sealed record ChangeTerrainTypeWhenDoorClosedAuthoring(TerrainType TerrainTypeWhenDoorClosed, LineAuthoring LineAuthoring);
