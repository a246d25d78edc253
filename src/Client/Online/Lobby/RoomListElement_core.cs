/*
 * Turns clicks, double clicks and gamepad focus on one row into a selection state and events.
 * Setup has to run before RoomID is read, because RoomLabel is null until then. Input goes through
 * Choose, which changes the state and raises an event; the panel answers by calling
 * SetSelectionState on its rows, which is silent and so cannot loop back. A row does not know its
 * neighbours: letting the others go is the listener's work.
 */
namespace Client;

/// <summary>
/// A row of the lobby. A click selects it or lets it go, and a double click selects it; the focus of a gamepad selects it by coming.
/// </summary>
public sealed class RoomListElement_core : Component, IPointerClick
{
    private const float DoubleClickSeconds = 0.3f;

    private NewMultiplayerRoomSlotViewSkirmora _slot = null!;
    private Button _select = null!, _remove = null!;
    /// <summary>
    /// Time of a click that may still become the first of a pair; null when none is waiting.
    /// </summary>
    private double? _firstClick;

    public event Action<RoomListElement_core>? OnSelectListElement, OnDeselectListElement, OnRemoveListElement, OnDoubleClickListElement;

    public IRoomLabel_core RoomLabel { get; private set; } = null!;
    public string RoomID => RoomLabel.GetRoomId();
    public bool IsSelected { get; private set; }
    public bool RemoveEnabled { get; private set; }
    public SelectableComponent SelectableComponent => _select.Focus();

    public static RoomListElement_core Build(SceneObject parent) => Ui.Pressable(parent, "Room", null, button =>
    {
        var o = button.Size(height: 144).Object;
        var view = o.Add<RoomListElement_core>();
        var looks = o.Add<TwoLooks>(l => l.When = () => view.IsSelected);
        o.Get<PressFeel>()!.Depth = 0.006f;
        // Made before the slot, so the glow lies behind it; the frame is made after the slot and
        // lies on top.
        looks.Add(Ui.Picture(o, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 4));
        view._slot = NewMultiplayerRoomSlotViewSkirmora.Build(o);
        button.TargetGraphic = view._slot.Light;
        looks.Add(Ui.Picture(o, "Frame", "chosen", Theme.Chosen).Stretch(-5));
        view._remove = Ui.RoundButton(o, "trash-can", size: 48, clicked: () => view.OnRemoveListElement?.Invoke(view))
            .Named("Remove").Pin(right: 18).Glyph(ActionType.Delete).Hidden();
        view._remove.Focus().ignoreOnAutomaticTransitions = true;

        view._select = button;
        button.Clicked += () => view.Choose(!view.IsSelected);
        button.Focus().CanBeClicked = false;
        button.Focus().OnEnter += view.OnFocused;
    }).Object.Get<RoomListElement_core>()!;

    public void Setup(IRoomLabel_core room, MultiplayerRoomSlotType slotType, bool removeable)
    {
        RoomLabel = room;
        RemoveEnabled = removeable;
        _slot.Setup(room, slotType);
        _remove.Tooltip(slotType == MultiplayerRoomSlotType.Invitation ? "LKey_Decline Invitation" : "LKey_AbandonKey");
        // Applied again with the same value, because the remove button also depends on
        // RemoveEnabled, which may just have changed.
        SetSelectionState(IsSelected);
    }

    /// <summary>Raises no event.</summary>
    public void SetSelectionState(bool selected)
    {
        IsSelected = selected;
        _slot.SetSelected(selected);
        _remove.Object.SetActive(RemoveEnabled && selected);
    }

    public void OnPointerClick(PointerArgs e)
    {
        if (e.Button != MouseButton.Left || !PressJudge.IsMeantFor(_select))
            return;
        // With no click waiting the difference is null and the comparison false. Clicks at 10.0
        // and 10.2 make a pair; the time is then cleared, so a third at 10.4 starts anew.
        var isSecond = Time.Now - _firstClick <= DoubleClickSeconds;
        _firstClick = isSecond ? null : Time.Now;
        if (!isSecond)
            return;
        // The button toggles on its own Clicked, so two clicks alone would cancel each other; here
        // the row is selected outright.
        Choose(true);
        OnDoubleClickListElement?.Invoke(this);
    }

    private void OnFocused()
    {
        if (OrvaneInputManager.Instance.ShouldShowSelection)
            Choose(true);
    }

    private void Choose(bool selected)
    {
        // State first: the panel's handler reads IsSelected from the sender.
        SetSelectionState(selected);
        (selected ? OnSelectListElement : OnDeselectListElement)?.Invoke(this);
    }
}
