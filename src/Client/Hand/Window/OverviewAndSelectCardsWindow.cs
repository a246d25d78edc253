namespace Client;

/// <summary>Lays cards out in a row: to discard some, to look at them, to take some, or to put them in order. It knows no rule.</summary>
public sealed partial class OverviewAndSelectCardsWindow : ViewController
{
    private const float DiscardRise = 1100, FadeDelay = 0.15f;

    private readonly List<CardContainer> _selectedCards = [];
    private IReadOnlyList<CardID>? _cardsToSetup, _selectableCards;
    private WindowVisitorSourceType _currentVisitorSourceType;
    private Tween? _closing;

    /// <summary>Cards from the hand are still missing in the row.</summary>
    private bool _awaitsCards;

    /// <summary>It has finished opening, and hasn't been closed or put aside since.</summary>
    private bool _isShown;

    /// <summary>The last frame in which it was shown: one question may close it and the next one open it within a frame.</summary>
    private int _leftIn = -1;

    /// <summary>What the window is opened for.</summary>
    public enum WindowVisitorSourceType { NoType, Discard, LookAtCards, TakeToHand, SelectNewAttackCard }

    /// <summary>What the window is called while it is put aside.</summary>
    public enum MinimizedViewStyle
    {
        NoType, Discard, LookAtOpponentsCards, WhatLargeHandsYouHave, Prophecy, CalmingReseach, DoMyBidding, PutBack,
    }

    /// <summary>Also when the click selects nothing.</summary>
    public event Action<CardContainer>? OnCardClicked;
    public event Action? OnAllCardsFinishedAnimating;

    /// <summary>The row that is shown.</summary>
    public PlayerCardsScroll CardsScroll { get; private set; } = null!;
    public PlayerCardsScrollChangeableOrder ChangeableOrderCardsScroll { get; private set; } = null!;
    public bool AreCardsAnimating { get; private set; }

    /// <summary>When so many are selected, a further choice replaces the last one.</summary>
    public int MaxCardsToSelect { get; set; }

    public override bool IsAnimating => base.IsAnimating || AreCardsAnimating;

    private static ViewControllersManager? GameViews => GameplayHelper.Instance?.Views;

    public void OpenWithSetup(IReadOnlyList<CardID> cards, int maxCardsToSelect, WindowVisitorSourceType purpose, MinimizedViewStyle style)
    {
        ResetChangeableOrderCardsScroll();
        OpenRow(cards, maxCardsToSelect, purpose, style);
    }

    /// <summary>Shows a player's whole hand, also one without cards.</summary>
    public void OpenHand(Player player)
    {
        OpenWithSetup(player.cardInHand, 0, WindowVisitorSourceType.LookAtCards, MinimizedViewStyle.LookAtOpponentsCards);
        SetCaption(GetCaptionOfHand(player));
        _emptyNote.SetActive(player.cardInHand.Count == 0);
    }

    public void OpenDifferentSourcesViewWithSetup(IReadOnlyList<CardID> cards, int maxCardsToSelect, WindowVisitorSourceType purpose,
        MinimizedViewStyle style) => OpenDifferentSourcesViewWithSetup(cards, null, maxCardsToSelect, purpose, style);

    /// <param name="selectable">What may be chosen as the new attack card.</param>
    public void OpenDifferentSourcesViewWithSetup(IReadOnlyList<CardID> cards, IReadOnlyList<CardID>? selectable, int maxCardsToSelect,
        WindowVisitorSourceType purpose, MinimizedViewStyle style)
    {
        ResetChangeableOrderCardsScroll();
        OpenRow(cards, maxCardsToSelect, purpose, style, selectable, showsSources: true);
    }

    /// <param name="cards">Those that lie there already.</param>
    /// <param name="places">How many the player is to choose; 0 where none is missing.</param>
    /// <param name="style">What the window is called, and where the cards go.</param>
    public void OpenChangeableOrderWithSetup(IReadOnlyList<CardID> cards, int places, MinimizedViewStyle style)
    {
        ChangeableOrderCardsScroll.Setup(style, places);
        ShowRow(ChangeableOrderCardsScroll);
        _awaitsCards = cards.Count < places;
        OpenRow(cards, 0, WindowVisitorSourceType.LookAtCards, style);
    }

    /// <summary>Back to the usual row. The order that the player has made can still be read.</summary>
    public void ResetChangeableOrderCardsScroll() => ShowRow(_standardCardsScroll);

    /// <summary>Lays these cards out at once, none of them selected.</summary>
    public void Setup(IReadOnlyList<CardID> cards, int maxCardsToSelect)
    {
        MaxCardsToSelect = maxCardsToSelect;
        _selectedCards.Clear();
        CardsScroll.Setup(cards, PlayerCardsScroll.AreCardsHidden.AllVissible);
        foreach (var slot in CardsScroll.CardsViews)
        {
            slot.SetSidewaysDragAllowed(CardsScroll == ChangeableOrderCardsScroll);
            Mark(slot);
            ShowSource(slot.CardView);
        }
    }

    public void SetupEmptyCards() => CardsScroll.SetupEmptyCards();

    /// <summary>In the order of choice.</summary>
    public List<CardID> GetSelectedCardIDs() => _selectedCards.ConvertAll(slot => slot.CardView.CardID);

    /// <summary>From left to right; also while the window is still opening.</summary>
    public List<CardID> GetCardIDsFromChangeableOrderScroll() =>
        CardsScroll == ChangeableOrderCardsScroll && _cardsToSetup is { } coming ? [.. coming] : ChangeableOrderCardsScroll.GetAllCardIDs();

    /// <summary>The selected cards fly off over the upper edge; those of the others that are in the hand fly back to it.</summary>
    public void AnimateDiscardSelectedCards(int playerId, Action? done)
    {
        if (_selectedCards.Count == 0)
        {
            _playerCardsPanel.ShowCards();
            done?.Invoke();
            return;
        }

        var last = _selectedCards[^1];
        ReturnToHand(playerId, [.. CardsScroll.CardsViews.Except(_selectedCards)]);
        foreach (var slot in _selectedCards)
            _playerCardsPanel.AnimateCardUpAndAway(slot, DiscardRise, slot == last ? done : null);
    }

    /// <summary>The selected cards leave the row for the player's hand.</summary>
    public void AnimateTakeSelectedCard(int playerId) => Take(playerId, _selectedCards);

    /// <summary>Only the selected card that lies furthest right.</summary>
    public void AnimateTakeLastSelectedCard(int playerId) =>
        Take(playerId, [.. CardsScroll.CardsViews.Where(_selectedCards.Contains).TakeLast(1)]);

    public void HideOnFade()
    {
        _closing?.Kill();
        _closing = Tweens.Timer(FadeDelay, () => Close(), this);
    }

    public void SelectFirstCard() => CardsScroll.SelectFirstCard();

    public override void SelectDefaultSelectable()
    {
        if (CardsScroll == ChangeableOrderCardsScroll && _awaitsCards)
            GameViews?.GamepadSelectableController.SelectCards();
        else if (CardsScroll.GetFirstSelectableComponent() is null)
            base.SelectDefaultSelectable();
        else
            SelectFirstCard();
    }

    public override void Open(bool animating = true)
    {
        _closing?.Kill();
        base.Open(animating);
        ShowSurroundings(open: true, bar: false);
        GameViews?.HeroesPanelController.Hide(animating);
    }

    public override void Close(bool animating = true)
    {
        _closing?.Kill();
        var wasClosed = State == ViewState.CLOSED;
        AreCardsAnimating = false;
        if (_isShown)
            _leftIn = Time.Frame;
        _isShown = false;
        base.Close(animating);
        ShowSurroundings(open: false, bar: false);
        if (!wasClosed && GameModel.Instance?.CurrentFightInfo is null)
            GameViews?.HeroesPanelController.Show(animating);
    }

    public override void Minimise(bool forceMinimised, bool animating = true)
    {
        _isShown = false;
        base.Minimise(forceMinimised, animating);
        ShowSurroundings(open: false, bar: !forceMinimised);
        GameViews?.HeroesPanelController.Show(animating);
    }

    public override void Refresh(bool animating = true)
    {
    }

    protected override void OnViewOpened(BaseMinimizedView sender)
    {
        if (_cardsToSetup is { } cards)
            FlyIn(cards);
        _cardsToSetup = null;
        _isShown = true;
        base.OnViewOpened(sender);
        GameViews?.GamepadSelectableController.SelectWindow();
        SelectDefaultSelectable();
    }

    protected override void EveryFrame()
    {
        if (!AreCardsAnimating || CardsScroll.IsAnyCardAnimatingTransformData())
            return;
        AreCardsAnimating = false;
        OnAllCardsFinishedAnimating?.Invoke();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.RightStickPressed && State == ViewState.OPENED)
            view!.ClickOnCloseButton();
    }

    private void OpenRow(IReadOnlyList<CardID> cards, int maxCardsToSelect, WindowVisitorSourceType purpose, MinimizedViewStyle style,
        IReadOnlyList<CardID>? selectable = null, bool showsSources = false)
    {
        _isShown |= _leftIn == Time.Frame;
        _cardsToSetup = _isShown ? null : [.. cards];
        _selectableCards = selectable;
        _currentVisitorSourceType = purpose;
        MaxCardsToSelect = maxCardsToSelect;
        _showsSources = showsSources;
        ShowFighters();
        _takesFromHand = CardsScroll == ChangeableOrderCardsScroll
            && style is not (MinimizedViewStyle.Prophecy or MinimizedViewStyle.CalmingReseach);
        SetMinimizedViewStyle(style);
        _emptyNote.SetActive(false);
        _selectedCards.ForEach(slot => slot.CardView.SetSelectedToDiscard(false));
        _selectedCards.Clear();
        // Cards that stay while the window is open need not come in again.
        if (_isShown)
            FlyIn(cards);
        else
            CardsScroll.HideAllCards();
        Open();
    }

    /// <summary>A card that was seen in the hand or in the other row comes from there, any other from above.</summary>
    private void FlyIn(IReadOnlyList<CardID> cards)
    {
        var shown = CardsScroll.GetAllCardIDs();
        Setup(cards, MaxCardsToSelect);
        foreach (var slot in CardsScroll.CardsViews)
        {
            if (shown.Contains(slot.CardView.CardID))
                continue;
            if (FindTwin(slot.CardView.CardID) is { } twin)
                slot.StartFrom(twin.CardTransform);
            else
                new CardPose(new Vector2(-slot.Rect!.AnchoredPosition.X, DiscardRise), 1).PutOn(slot.CardTransform);
            slot.ReturnToHand(true, null, force: true);
            AreCardsAnimating = true;
        }
    }

    private void Take(int playerId, List<CardContainer> slots)
    {
        if (slots.Count == 0)
            return;
        AreCardsAnimating = true;
        ReturnToHand(playerId, slots);
        CardsScroll.RefreshCardsPosition();
    }

    private CardContainer? FindTwin(CardID card) => _playerCardsPanel.CardsScroll?.GetCardContainer(card)
        ?? (_isShown && CardsScroll != _standardCardsScroll ? _standardCardsScroll.GetCardContainer(card) : null);

    /// <summary>Fills the hand from the game, and lets it take over these cards where it has them.</summary>
    private void ReturnToHand(int playerId, IReadOnlyList<CardContainer> slots)
    {
        var cards = _playerCardsPanel.GetCardsList(playerId, removeCardsUsedInCombat: true);
        var played = _playerCardsPanel.PlayedCard?.CardView.CardID;
        _playerCardsPanel.Setup(playerId, cards);
        if (played is { } card && (cards.Contains(card) || card == GameModel.Instance?.CurrentSchemeInfo?.CardID))
            _playerCardsPanel.SetCardPlayedState(card, PlayerCardsPanel.CardPosition.LEFT);
        foreach (var slot in slots)
        {
            if (_playerCardsPanel.CardsScroll?.GetCardContainer(slot.CardView.CardID) is not { } inHand)
                continue;
            _playerCardsPanel.AnimateCardHome(inHand, slot.CardTransform);
            slot.PutCardHome();
            slot.Object.SetActive(false);
        }
    }

    private bool IsSelectable(CardContainer slot) => _currentVisitorSourceType switch
    {
        WindowVisitorSourceType.Discard or WindowVisitorSourceType.TakeToHand => true,
        WindowVisitorSourceType.SelectNewAttackCard => _selectableCards?.Contains(slot.CardView.CardID) == true,
        _ => false,
    };

    private void Mark(CardContainer slot)
    {
        if (_currentVisitorSourceType == WindowVisitorSourceType.TakeToHand)
            slot.CardView.SetSelectedToKeep(_selectedCards.Contains(slot));
        else
            slot.CardView.SetSelectedToDiscard(_selectedCards.Contains(slot));
        if (_currentVisitorSourceType == WindowVisitorSourceType.SelectNewAttackCard && !IsSelectable(slot))
            slot.CardView.CardViewSelection.SetAvailableState(CardViewSelection.CardViewState.NOT_AVAILABLE);
    }

    private void HandleCardClick(CardContainer slot)
    {
        if (State != ViewState.OPENED || _closing is { IsActive: true } || PressJudge.Repeats(slot))
            return;
        if (IsSelectable(slot) && !_selectedCards.Remove(slot))
        {
            if (_selectedCards.Count >= Math.Max(1, MaxCardsToSelect))
                _selectedCards.RemoveAt(_selectedCards.Count - 1);
            _selectedCards.Add(slot);
        }

        foreach (var shown in CardsScroll.CardsViews)
            Mark(shown);
        OnCardClicked?.Invoke(slot);
    }
}
