namespace Client;

/// <summary>Knows the doors of a board.</summary>
public sealed class DoorsController : Component
{
    private readonly List<DoorView> _doors = [];

    public event Action<DoorView>? OnDoorViewClicked;

    public IReadOnlyList<DoorView> Doors => _doors;

    internal void Add(DoorView door)
    {
        _doors.Add(door);
        door.OnDoorViewClicked += clicked => OnDoorViewClicked?.Invoke(clicked);
    }

    public void Refresh()
    {
        foreach (var door in _doors)
            door.Refresh(GameModel.Instance?.Board);
    }

    internal void Recolor() => _doors.ForEach(door => door.Recolor());

    /// <summary>The door on the line; else the last one that opens and closes with it.</summary>
    public DoorView? GetDoorVieWithLineId(int lineId)
    {
        DoorView? connected = null;
        foreach (var door in _doors)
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
