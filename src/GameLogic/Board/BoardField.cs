namespace Orvane.Logic;

/// <summary>A space. Only its occupant changes during a game.</summary>
public sealed class BoardField(int id, TerrainType type, IReadOnlyList<int> adjacentLinesIds,
    int startingPlaceID = BoardField.NoStartingPlace,
    bool isSecretPassage = false) : IDescribed
{
    public const int NoStartingPlace = -1;

    /// <summary>The index of the space in the board's fields.</summary>
    public int Id { get; private set; } = id;

    /// <summary>The printed zones.</summary>
    public TerrainType defaultType { get; private set; } = type;

    /// <summary>The lines that touch the space, ascending; so are the spaces at their other ends.</summary>
    public IReadOnlyList<int> AdjacentLlinesIds { get; private set; } = adjacentLinesIds;

    /// <summary>0 for the hero who moves first, 1 for the next one ...</summary>
    public int StartingPlaceID { get; private set; } = startingPlaceID;

    /// <summary>Who stands here; <see cref="FighterID.Invalid"/> for nobody.</summary>
    public FighterID fighterId { get; set; } = FighterID.Invalid;

    /// <summary>The line with the door that changes the zones of this space while it is closed; -1 for none.</summary>
    public int ConnectedLineId { get; private set; } = -1;

    /// <summary>The zones while that door is closed.</summary>
    public TerrainType TerrainTypeWhenDoorClosed { get; private set; } = type;

    /// <summary>All such spaces count as joined to each other.</summary>
    public bool IsSecretPassage { get; private set; } = isSecretPassage;

    public bool IsOccupied => fighterId != FighterID.Invalid;

    /// <summary>The zones now.</summary>
    public TerrainType GetTerrainType(BoardSkirmora board) =>
        board.GetLineWithId(ConnectedLineId)?.DoorState == DoorState.Closed ? TerrainTypeWhenDoorClosed : defaultType;

    /// <summary>Whether exactly these zones are printed on the space. Doors play no part here.</summary>
    public bool IsEqualType(TerrainType type) => defaultType == type;

    public bool IsFieldEqualType(BoardField other) => IsEqualType(other.defaultType);

    public void SetDefaultType(TerrainType type)
    {
        defaultType = type;
        if (ConnectedLineId == -1)
            TerrainTypeWhenDoorClosed = type;
    }

    public void AddConnection(BoardLine line) => AdjacentLlinesIds = AdjacentLlinesIds.Add(line.Id);

    public void RemoveConnection(BoardLine line) => AdjacentLlinesIds = [.. AdjacentLlinesIds.Where(id => id != line.Id)];

    /// <summary>Only one door can change the zones of a space.</summary>
    public void AddChangeTerrainComponent(TerrainType typeWhenDoorClosed, int lineId)
    {
        if (ConnectedLineId != -1)
        {
            DebugLogger_core.LogError("Uwaga! Komponent ChangeTerrainTypeWhenDoorClosed juz istnieje na tym polu.");
            return;
        }

        TerrainTypeWhenDoorClosed = typeWhenDoorClosed;
        ConnectedLineId = lineId;
    }

    public BoardField GetCopy() => (BoardField)MemberwiseClone();

    public void Describe(StateFields f)
    {
        Id = f.Value(nameof(Id), Id);
        defaultType = f.Value(nameof(defaultType), defaultType);
        AdjacentLlinesIds = f.List(nameof(AdjacentLlinesIds), AdjacentLlinesIds);
        StartingPlaceID = f.Value(nameof(StartingPlaceID), StartingPlaceID);
        IsSecretPassage = f.Value(nameof(IsSecretPassage), IsSecretPassage);
        fighterId = f.Value(nameof(fighterId), fighterId);
        ConnectedLineId = f.Value(nameof(ConnectedLineId), ConnectedLineId);
        TerrainTypeWhenDoorClosed = f.Value(nameof(TerrainTypeWhenDoorClosed), TerrainTypeWhenDoorClosed);
    }
}
