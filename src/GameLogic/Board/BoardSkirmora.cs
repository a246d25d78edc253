namespace Orvane.Logic;

/// <summary>The board of a game: spaces with zones, the lines between them, and doors.</summary>
public sealed class BoardSkirmora(string mapName, IReadOnlyList<BoardField> fields, IReadOnlyList<BoardLine> lines) : IDescribed
{
    /// <summary>Stands in for the board until a game has one.</summary>
    public static readonly BoardSkirmora None = new("", [], []);

    private IReadOnlyList<DoorHelperData>? _doors;

    public string MapName { get; private set; } = mapName;
    public IReadOnlyList<BoardField> Fields { get; private set; } = fields;
    public IReadOnlyList<BoardLine> Lines { get; private set; } = lines;

    /// <summary>The doors as players see them: lines that open and close together are one door.</summary>
    public IReadOnlyList<DoorHelperData> Doors => _doors ??= DoorHelperData.FindDoors(this);

    public bool HasClosedDoor
    {
        get
        {
            for (var i = 0; i < Lines.Count; i++)
            {
                if (Lines[i].DoorState == DoorState.Closed)
                    return true;
            }

            return false;
        }
    }

    public BoardField? GetFieldByFieldID(int fieldId) => (uint)fieldId < (uint)Fields.Count ? Fields[fieldId] : null;

    public BoardLine? GetLineWithId(int lineId) => (uint)lineId < (uint)Lines.Count ? Lines[lineId] : null;

    public List<BoardField> GetAllFields() => [.. Fields];

    /// <summary>The lines that touch the space, by the space at the other end.</summary>
    public List<BoardLine> GetConnectedLines(int fieldId)
    {
        var lineIds = Fields[fieldId].AdjacentLlinesIds;
        var lines = new List<BoardLine>(lineIds.Count);
        for (var i = 0; i < lineIds.Count; i++)
            lines.Add(Lines[lineIds[i]]);
        return lines;
    }

    /// <summary>The spaces that lie in one of the given zones now.</summary>
    public List<BoardField> GetFieldsOfType(TerrainType type)
    {
        var fields = new List<BoardField>();
        for (var i = 0; i < Fields.Count; i++)
        {
            if ((Fields[i].GetTerrainType(this) & type) != 0)
                fields.Add(Fields[i]);
        }

        return fields;
    }

    /// <summary>The spaces that share a zone with the space now, itself included.</summary>
    public List<BoardField> GetFieldsOfType(BoardField field) => GetFieldsOfType(field.GetTerrainType(this));

    public List<BoardField> GetStartingFields() => [.. Fields.Where(field => field.StartingPlaceID != BoardField.NoStartingPlace)];

    /// <summary>The players take the starting places in the order of their turns.</summary>
    public BoardField? GetStartingFiieldOfID(int playerID, int firstTurnOwnerID, int howManyPlayers)
    {
        if ((uint)playerID >= (uint)howManyPlayers)
            return null;
        var place = (playerID - firstTurnOwnerID + howManyPlayers) % howManyPlayers;
        return Fields.LastOrDefault(field => field.StartingPlaceID == place);
    }

    /// <summary>The zones of the first space on which a fighter of the player stands.</summary>
    public TerrainType GetStartingFieldTypeOfPlayerID(int playerID) =>
        Fields.FirstOrDefault(field => field.IsOccupied && field.fighterId.PlayerID == playerID)?.GetTerrainType(this)
        ?? TerrainType.NotDefined;

    /// <summary>Opens or closes the door on the line and the doors that go with it.</summary>
    public void SetDoorState(BoardLine? line, DoorState state)
    {
        if (line is null)
            return;
        line.DoorState = state;
        foreach (var lineId in line.LinesIdsWithConnectedDoors)
            Lines[lineId].DoorState = state;
    }

    public List<int> GetSecretPassages() => [.. Fields.Where(field => field.IsSecretPassage).Select(field => field.Id)];

    public bool HasSecretPassages() => Fields.Any(field => field.IsSecretPassage);

    /// <summary>What is wrong with the ids of spaces and lines; null when they fit together.</summary>
    public string? FindContradiction()
    {
        if (Fields.Where((field, id) => field.Id != id || field.AdjacentLlinesIds.Any(line => GetLineWithId(line)?.Touches(id) != true))
            .Any())
            return "the spaces of the board don't fit its lines.";
        return Lines.Where((line, id) =>
            line.Id != id || GetFieldByFieldID(line.FirstField) is null || GetFieldByFieldID(line.SecondField) is null
            || line.LinesIdsWithConnectedDoors.Any(door => GetLineWithId(door) is null)).Any()
                ? "the lines of the board don't fit its spaces."
                : null;
    }

    public BoardSkirmora GetCopy()
    {
        var copy = (BoardSkirmora)MemberwiseClone();
        var fields = new BoardField[Fields.Count];
        for (var i = 0; i < fields.Length; i++)
            fields[i] = Fields[i].GetCopy();
        copy.Fields = fields;
        if (Lines.Any(line => line.DoorExists))
            copy.Lines = [.. Lines.Select(line => line.GetCopy())];
        copy._doors = null;
        return copy;
    }

    public void Describe(StateFields f)
    {
        MapName = f.Value(nameof(MapName), MapName);
        Fields = f.List(nameof(Fields), Fields);
        Lines = f.List(nameof(Lines), Lines);
    }
}
