namespace Orvane.Logic;

/// <summary>A line that joins two spaces and may have a door. Only the state of the door changes during a game.</summary>
public sealed class BoardLine : IDescribed
{
    /// <param name="connectedDoorLines">
    /// The lines whose doors open and close together with this one's. Only a line with a door has such a list, be it an empty one.
    /// </param>
    public BoardLine(int id, int firstField, int secondField, bool isInnerField = false, IReadOnlyList<int>? connectedDoorLines = null)
    {
        Id = id;
        FirstField = firstField;
        SecondField = secondField;
        IsInnerField = isInnerField;
        LinesIdsWithConnectedDoors = connectedDoorLines ?? [];
        DoorState = connectedDoorLines is null ? DoorState.Invalid : DoorState.Open;
    }

    /// <summary>The index of the line in the board's lines.</summary>
    public int Id { get; private set; }
    public int FirstField { get; private set; }
    public int SecondField { get; private set; }
    public IReadOnlyList<int> AdjacentFieldsIds => [FirstField, SecondField];

    /// <summary><see cref="DoorState.Invalid"/> without a door.</summary>
    public DoorState DoorState { get; set; }
    public IReadOnlyList<int> LinesIdsWithConnectedDoors { get; private set; }

    /// <summary>A mark of the board's design without a meaning in the rules.</summary>
    public bool IsInnerField { get; private set; }

    public bool DoorExists => DoorState != DoorState.Invalid;

    public bool Touches(int fieldId) => fieldId == FirstField || fieldId == SecondField;

    public int OtherEnd(int fieldId) => FirstField + SecondField - fieldId;

    /// <summary>The door on that line will open and close together with this one.</summary>
    public void ConnectDoors(int lineId)
    {
        if (!LinesIdsWithConnectedDoors.Contains(lineId))
            LinesIdsWithConnectedDoors = LinesIdsWithConnectedDoors.Add(lineId);
    }

    /// <summary>A line without a door never changes: copies of the board share it.</summary>
    public BoardLine GetCopy() => DoorExists ? (BoardLine)MemberwiseClone() : this;

    public void Describe(StateFields f)
    {
        Id = f.Value(nameof(Id), Id);
        FirstField = f.Value(nameof(FirstField), FirstField);
        SecondField = f.Value(nameof(SecondField), SecondField);
        DoorState = f.Value(nameof(DoorState), DoorState);
        LinesIdsWithConnectedDoors = f.List(nameof(LinesIdsWithConnectedDoors), LinesIdsWithConnectedDoors);
        IsInnerField = f.Value(nameof(IsInnerField), IsInnerField);
    }
}
