/*
 * Keeps a row for each room of one titled list and refreshes the rows in place. Show matches rows
 * to rooms, gets missing rows from CreateElement, fills them and renews the caption with its
 * count. Subscribe to OnElementCreated before the first Show, since rows made earlier are not
 * announced again.
 */
namespace Client;

/// <summary>One titled list of rooms. It hides while it is empty.</summary>
public sealed class SingleRoomsListView_core : Component
{
    private readonly List<RoomListElement_core> _elements = [];
    private Label _head = null!;
    private string _titleKey = "";
    private MultiplayerRoomSlotType _slotType;

    /// <summary>Tells the panel, which listens to every row, of a new one.</summary>
    public event Action<RoomListElement_core>? OnElementCreated;

    public IReadOnlyList<RoomListElement_core> RoomListElements => _elements;
    public SceneObject HeaderGameObject => _head.Object.Parent!;

    /// <summary>The caption, with the number of rooms.</summary>
    public string Title { get; private set; } = "";

    public static SingleRoomsListView_core Build(SceneObject parent, string titleKey, MultiplayerRoomSlotType slotType) =>
        Ui.Column(parent, "Rooms", column => column.Hidden().Add<SingleRoomsListView_core>(view =>
        {
            view._titleKey = titleKey;
            view._slotType = slotType;
            view._head = Ui.SectionHead(column, "");
        }), gap: 14).Get<SingleRoomsListView_core>()!;

    public void Show(IReadOnlyList<IRoomLabel_core> rooms)
    {
        Object.SetActive(rooms.Count > 0);
        // Rows are matched by room ID, so a row and its selection stay with their room when the
        // list changes.
        _elements.Follow(rooms, (element, room) => element.RoomID == room.GetRoomId(), CreateElement);
        // Pairs by position, which relies on the rows now standing in the order of the rooms.
        foreach (var (element, room) in _elements.Zip(rooms))
            element.Setup(room, _slotType, removeable: _slotType != MultiplayerRoomSlotType.OpenRoom);
        Title = $"{LanguageManager.GetLocalized(_titleKey)} {rooms.Count}";
        _head.SayAsItIs(Title);
    }

    private RoomListElement_core CreateElement()
    {
        // Listeners hear of the row before its Setup, so they may attach handlers but not yet read
        // RoomID.
        var element = RoomListElement_core.Build(Object);
        OnElementCreated?.Invoke(element);
        return element;
    }
}
