namespace Client;

/// <summary>The boards side by side, with arrows and dots. Shoulder buttons and both sticks turn it.</summary>
public sealed class MapCarousel : HubListener
{
    private const float MiddleY = 499, SecondsBetweenSteps = 0.2f;

    private readonly List<MapSlot> _slots = [];
    private HorizontalPicker _picker = null!;
    private MainMenuWindowTemplate_core _window = null!;
    private bool _turnsByShoulders;
    private double _lastStickStep = double.NegativeInfinity;

    /// <summary>The board in the middle was clicked.</summary>
    public event Action? Chosen;

    public MapSlot? Current => _slots.ElementAtOrDefault(_picker.CurrentElementID);
    public SelectableComponent Focus => _picker.Object.Get<SelectableComponent>()!;

    public static MapCarousel Build(SceneObject page, MainMenuWindowTemplate_core window, bool turnsByShoulders) =>
        SceneObject.New<MapCarousel>("Boards", page, carousel =>
        {
            var o = carousel.Stretch().Object;
            carousel._window = window;
            carousel._turnsByShoulders = turnsByShoulders;
            var dots = Ui.PageDots(o).At(960, 1020);
            var middle = Ui.Area(o, "Middle").At(960, MiddleY, MapSlot.Size.X, MapSlot.Size.Y);
            BeyondPage.Build(o, room =>
                carousel._picker = Ui.Carousel(room, 40, dots).Pin(left: 0, right: 0, height: MapSlot.Size.Y, y: 540 - MiddleY));
            carousel._picker.SnappingSpeedFactor = 9;
            carousel._picker.GoesRound = true;
            carousel._picker.Object.Get<FocusCorners>()!.Around = middle.Rect;
            carousel.Focus.OnClicked += _ => carousel.Chosen?.Invoke();
            Ui.CarouselArrow(o, carousel._picker, -1).Named("Previous Board").At(354, MiddleY);
            Ui.CarouselArrow(o, carousel._picker, 1).Named("Next Board").At(1566, MiddleY);
        });

    /// <summary>The board in the middle stays there if it is among them; else the first one comes.</summary>
    public void Fill(IReadOnlyList<MapSlotData> maps)
    {
        var picked = Current?.MapSlotData;
        if (!_slots.Select(slot => slot.MapSlotData).SequenceEqual(maps))
        {
            _picker.ClearElements();
            _slots.ForEach(slot => Objects.Destroy(slot.Hidden().Object));
            _slots.Clear();
            var known = maps.Select(map => map.MapType).Where(map => map != MapType.Invalid).ToList();
            _slots.AddRange(maps.Select(map => MapSlot.Build(_picker, map, known, Click, OpenDoorsRule)));
            _slots.ForEach(slot => _picker.AddElement(slot.Rect!));
        }

        _picker.SwitchPickerToElement(Math.Max(0, _slots.FindIndex(slot => slot.MapSlotData == picked)), animated: false);
    }

    /// <returns>False when no board had its note open.</returns>
    public bool TryCloseNote() => _slots.Exists(slot => slot.TryCloseNote());

    protected override void BecameActive()
    {
        base.BecameActive();
        Hub.OnRightStickDirectionSelected += FollowStick;
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            Hub.OnRightStickDirectionSelected -= FollowStick;
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (_turnsByShoulders && buttonType is ActionType.NextTab or ActionType.PrevTab)
            Step(buttonType == ActionType.NextTab ? 1 : -1);
        else if (buttonType == ActionType.Help && Current is { HasDoors: true })
            OpenDoorsRule();
    }

    private void FollowStick(NavigationDirection direction)
    {
        if (direction is not (NavigationDirection.LEFT or NavigationDirection.RIGHT) || Time.Now - _lastStickStep < SecondsBetweenSteps
            || Hub.IsCovered(Object))
            return;
        _lastStickStep = Time.Now;
        Step(direction == NavigationDirection.RIGHT ? 1 : -1);
    }

    private void Step(int by) => _picker.Turn(by);

    private void Click(MapSlot slot)
    {
        if (slot == Current)
            Chosen?.Invoke();
        else
            _picker.SwitchPickerToElement(slot.Rect!, animated: true);
    }

    private void OpenDoorsRule()
    {
        _window.viewSpecificRuleLocalizationKey = MapSlot.DoorsRuleKey;
        _window.SwitchToHelpWindowWithDefaultKey();
    }
}
