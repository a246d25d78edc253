namespace Client;

/// <summary>
/// One content of the lobby: the rooms that wait for the player above the others, and games that are over below them, with one selection
/// for all lists.
/// The title of the list that is uppermost in sight stands still above them.
/// </summary>
public sealed class MultiplayerRoomsListPanel_core : Component
{
    private ScrollView _scroll = null!;
    private Label _standingHead = null!;
    private SceneObject _noRoomsHere = null!;

    /// <summary>From top to bottom.</summary>
    private SingleRoomsListView_core[] _lists = [];

    public enum RoomListPanelType { Invalid, SavedGamesPanel, OpenGamesAndInvitationsPanel }

    /// <summary>Another room is chosen; none when it was let go.</summary>
    public event Action<RoomListElement_core?, RoomListPanelType>? OnSlectedRoomChanged;
    public event Action<RoomListElement_core, RoomListPanelType>? OnRemoveRoomRequested, OnDoubleClickRoomRequested;

    public RoomListPanelType roomListPanelType { get; private set; }
    public SingleRoomsListView_core AdditionaRoomslListView { get; private set; } = null!;
    public SingleRoomsListView_core SingleGameRoomsListView { get; private set; } = null!;
    public RoomListElement_core? CurrentlySelectedRoomListElement { get; private set; }
    public bool IsAnyRoomSelected => CurrentlySelectedRoomListElement is not null;

    public IEnumerable<RoomListElement_core> Elements => _lists.SelectMany(list => list.RoomListElements);

    /// <summary>It fills the sheet, and leaves the right end of its first line free.</summary>
    public static MultiplayerRoomsListPanel_core Build(SceneObject sheet, RoomListPanelType type) =>
        SceneObject.New<MultiplayerRoomsListPanel_core>($"{type}", sheet, view =>
        {
            var o = view.Stretch().Object;
            var isSaved = type == RoomListPanelType.SavedGamesPanel;
            view.roomListPanelType = type;
            view._standingHead = Ui.SectionHead(o, "");
            view._standingHead.Object.Parent!.Pin(left: 32, right: 420, top: 26).Hidden();
            view._scroll = Ui.Scroll(o, list =>
            {
                // Room for the glow of the chosen row.
                list.Get<LinearGroup>()!.Padding = new Padding(Left: 18, Right: 14, Top: 14, Bottom: 14);
                view.AdditionaRoomslListView = isSaved
                    ? view.BuildList(list, "LKey_Your Turn", MultiplayerRoomSlotType.SavedRoom)
                    : view.BuildList(list, "LKey_Invitations", MultiplayerRoomSlotType.Invitation);
                view.SingleGameRoomsListView = isSaved
                    ? view.BuildList(list, "LKey_Awaiting", MultiplayerRoomSlotType.SavedRoom)
                    : view.BuildList(list, "LKey_Open Rooms", MultiplayerRoomSlotType.OpenRoom);
                view._lists =
                [
                    view.AdditionaRoomslListView, view.SingleGameRoomsListView,
                    view.BuildList(list, "LKey_Finished Games", MultiplayerRoomSlotType.SavedRoom),
                ];
            }).Pin(left: 14, right: 14, top: 84, bottom: 12);
            view._noRoomsHere = Ui.EmptyNote(o, isSaved ? "save" : "ic_empty_seat", isSaved ? "LKey_No Saved Games" : "LKey_No Open Rooms");
        });

    /// <summary>Selection and focus stay with their room, also in another list. No event is raised.</summary>
    public void UpdateDisplayingList(IReadOnlyList<IRoomLabel_core> baseList, IReadOnlyList<IRoomLabel_core> additionalList)
    {
        var selectedId = CurrentlySelectedRoomListElement?.RoomID;
        var focused = this.FocusedRow<RoomListElement_core>();
        IRoomLabel_core[][] contents =
            [[.. additionalList], [.. baseList.Where(room => !IsOver(room))], [.. baseList.Where(IsOver)]];
        // All heads first: a list that changes keeps the focus in sight.
        foreach (var (place, list) in _lists.Index())
            list.HeaderGameObject.SetActive(contents.Take(place).Any(rooms => rooms.Length > 0));
        foreach (var (list, rooms) in _lists.Zip(contents))
            list.Show(rooms);

        _standingHead.Object.Parent!.SetActive(Elements.Any());
        _noRoomsHere.SetActive(!Elements.Any());
        SelectRoomWithId(selectedId);
        this.PassFocus(focused, GetRoomListElementWithRoomId(focused?.RoomID)?.SelectableComponent);
    }

    public void SelectRoomWithId(string? roomId) => DeselectAllListElements(GetRoomListElementWithRoomId(roomId));

    public RoomListElement_core? GetRoomListElementWithRoomId(string? roomId) => Elements.FirstOrDefault(row => row.RoomID == roomId);

    public void DeselectAllListElements(RoomListElement_core? exception = null)
    {
        CurrentlySelectedRoomListElement = exception;
        foreach (var element in Elements)
            element.SetSelectionState(element == exception);
    }

    protected override void BecameActive() => DeselectAllListElements();

    protected override void AfterUpdates()
    {
        var top = _scroll.Rect!.WorldBox().Top;
        foreach (var list in _lists)
        {
            // The first one has no title of its own.
            if (list.Object.ActiveSelf && (!list.HeaderGameObject.ActiveSelf || list.HeaderGameObject.Rect!.WorldCentre.Y > top))
                _standingHead.Text = list.Title;
        }
    }

    private static bool IsOver(IRoomLabel_core room) => room.GetLobbyState() == RoomLobbyState.GameEnded;

    private SingleRoomsListView_core BuildList(SceneObject parent, string titleKey, MultiplayerRoomSlotType slotType)
    {
        var list = SingleRoomsListView_core.Build(parent, titleKey, slotType);
        list.OnElementCreated += element =>
        {
            element.OnSelectListElement += OnListElementSelectionStateChanged;
            element.OnDeselectListElement += OnListElementSelectionStateChanged;
            element.OnRemoveListElement += sender => OnRemoveRoomRequested?.Invoke(sender, roomListPanelType);
            element.OnDoubleClickListElement += sender => OnDoubleClickRoomRequested?.Invoke(sender, roomListPanelType);
        };
        return list;
    }

    private void OnListElementSelectionStateChanged(RoomListElement_core sender)
    {
        DeselectAllListElements(sender.IsSelected ? sender : null);
        OnSlectedRoomChanged?.Invoke(CurrentlySelectedRoomListElement, roomListPanelType);
    }
}
