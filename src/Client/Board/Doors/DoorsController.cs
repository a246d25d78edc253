namespace Client;

/// <summary>Knows the doors of a board.</summary>
public sealed class DoorsController : Component
{
    private readonly List<DoorView> doors = [];

    public event Action<DoorView>? OnDoorViewClicked;

    public IReadOnlyList<DoorView> Doors => doors;

    internal void Add(DoorView door)
    {
        doors.Add(door);
        door.OnDoorViewClicked += clicked => OnDoorViewClicked?.Invoke(clicked);
    }

    public void Refresh()
    {
        foreach (var door in doors)
            door.Refresh(GameModel.Instance?.Board);
    }

    internal void Recolor() => doors.ForEach(door => door.Recolor());

    /// <summary>The door on the line; else the last one that opens and closes with it.</summary>
    public DoorView? GetDoorVieWithLineId(int lineId)
    {
        DoorView? connected = null;
        foreach (var door in doors)
        {
            if (door.BoardLine is not { } line)
                continue;
            if (line.Id == lineId)
                return door;
            if (line.LinesIdsWithConnectedDoors.Contains(lineId))
                connected = door;
        }

        return connected;
    }
}
