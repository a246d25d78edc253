namespace Client;

// The focus of gamepad and keyboard lifts a card as the pointer does. Confirm clicks it; held on the gamepad, it is the secondary click.
public partial class PlayerCardsScroll
{
    private const float TimeToAction = 0.5f;

    /// <summary>The card on which Confirm went down, until it comes up or has been held long enough.</summary>
    private CardContainer? _pressed;
    private float _currentPressedTime;

    /// <summary>What Confirm has clicked last, and when.</summary>
    private (CardID Card, double At)? _confirmed;

    /// <summary>The button for a quick defense was pressed on a card.</summary>
    public event Action<CardContainer>? OnCardPlayedFromHand;

    /// <summary>Where the focus goes beyond the left and the right end.</summary>
    public SelectableComponent? backButtonSelectableComponent { get; set; }
    public SelectableComponent? maneuverButtonSelectableComponent { get; set; }

    /// <summary>None while the row is empty or hidden.</summary>
    public CardContainer? FirstInRow => _cardsViews.Find(slot => slot.IsInRow && slot.Object.ActiveInHierarchy);

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    private CardContainer? FocusedSlot =>
        Hub.CurrentSelectedComponent is SelectableCard { Slot: var slot } && _cardsViews.Contains(slot)
            && !Hub.IsCovered(Object)
            ? slot
            : null;

    /// <summary>None when no card can take the focus.</summary>
    public SelectableComponent? GetFirstSelectableComponent() => _cardsViews.Find(slot => slot.Selectable?.IsActive() == true)?.Selectable;

    /// <summary>A card that has the focus already keeps it.</summary>
    public void SelectFirstCard()
    {
        LinkNeighbours();
        if (FocusedSlot is not { IsInRow: true, Selectable.Selected: true })
            (GetFirstSelectableComponent() ?? maneuverButtonSelectableComponent)?.Enter(NavigationDirection.LEFT);
    }

    /// <summary>For the button of a quick defence.</summary>
    /// <returns>False when no card has the focus.</returns>
    public bool PlayFocusedCard()
    {
        if (FocusedSlot is not { } slot)
            return false;
        OnCardPlayedFromHand?.Invoke(slot);
        return true;
    }

    protected override void BecameActive()
    {
        if (Style.OnlyShows)
            return;
        Hub.OnButtonDown += OnControllerButtonDown;
        Hub.OnButtonPressed += OnControllerButtonPressed;
        Hub.OnButtonUp += OnControllerButtonUp;
        Hub.OnControllTypeChanged += LayCardsBack;
        Hub.OnCurrentSelectableComponentChanged += OnFocusChanged;
    }

    // The focus goes on to another card by itself when one has left, and a quick second press doesn't mean that card.
    private protected virtual void Confirm(CardContainer slot)
    {
        var isSecond = _confirmed is { } last && PressJudge.IsTooSoonFor(last.At) && GetCardContainer(last.Card) is not { IsInRow: true };
        if (!PressJudge.Answers(this) || isSecond)
            return;
        _confirmed = (slot.CardView.CardID, Time.Watched);
        OnCardLMBClicked?.Invoke(slot);
    }

    /// <summary>Who has gone to another card himself means that one, however quick he is.</summary>
    private void OnFocusChanged()
    {
        if (Hub.FocusBeforeDirection is not null)
            _confirmed = null;
    }

    private void StopListening()
    {
        _pressed = null;
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        Hub.OnButtonDown -= OnControllerButtonDown;
        Hub.OnButtonPressed -= OnControllerButtonPressed;
        Hub.OnButtonUp -= OnControllerButtonUp;
        Hub.OnControllTypeChanged -= LayCardsBack;
        Hub.OnCurrentSelectableComponentChanged -= OnFocusChanged;
    }

    private void LinkNeighbours()
    {
        for (var i = 0; i < _cardsViews.Count && _cardsViews[i].Selectable is { } card; i++)
        {
            card.selectableLeft = i > 0 ? _cardsViews[i - 1].Selectable : backButtonSelectableComponent;
            card.selectableRight = i < _cardsViews.Count - 1 ? _cardsViews[i + 1].Selectable : maneuverButtonSelectableComponent;
        }

        backButtonSelectableComponent?.selectableRight = _cardsViews.FirstOrDefault()?.Selectable ?? maneuverButtonSelectableComponent;
        maneuverButtonSelectableComponent?.selectableLeft = _cardsViews.LastOrDefault()?.Selectable ?? backButtonSelectableComponent;
    }

    /// <summary>Before a slot leaves the row, its neighbour takes the focus.</summary>
    private void PassFocusOn(CardContainer slot)
    {
        if (slot.Selectable is not { Selected: true } leaving)
            return;
        leaving.Exit();
        if (Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH && IsOn)
            this.AtEndOfFrame(() =>
            {
                if (Hub.CurrentSelectedComponent == leaving)
                    SelectFirstCard();
            });
    }

    private void LayCardsBack(ControllType type)
    {
        if (type == ControllType.MOUSE_OR_TOUCH)
            _cardsViews.ForEach(slot => slot.SlideIn());
    }

    private void OnControllerButtonDown(ActionType button)
    {
        var isGamepad = Hub.CurrentControllType == ControllType.CONTROLLER;
        if (button == ActionType.Confirm && isGamepad)
        {
            _pressed = FocusedSlot;
            _currentPressedTime = 0;
        }
        else if (button == ActionType.Confirm && FocusedSlot is { } chosen)
        {
            Confirm(chosen);
        }
    }

    private void OnControllerButtonPressed(ActionType button)
    {
        if (button != ActionType.Confirm || _pressed is not { } slot || slot != FocusedSlot || OnCardRMBClicked is null
            || (_currentPressedTime += Time.Delta) < TimeToAction)
            return;
        _pressed = null;
        OnCardRMBClicked(slot);
    }

    private void OnControllerButtonUp(ActionType button)
    {
        if (button != ActionType.Confirm || _pressed is not { } slot)
            return;
        _pressed = null;
        if (slot == FocusedSlot)
            Confirm(slot);
    }
}
