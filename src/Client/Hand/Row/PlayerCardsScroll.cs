using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>A row of cards: the hand, another player's hand under his panel, or the cards in a window. It holds no rule.</summary>
public partial class PlayerCardsScroll : PlayersCardsScroll_core
{
    private const int DefaultHandSize = 10;
    private const float ShuffleTime = 0.4f, SettleTime = 0.3f;

    private readonly List<CardContainer> _cardsViews = [], _animatingCards = [];

    /// <summary>Those of the flying slots whose cards are coming into the row.</summary>
    private readonly List<CardContainer> _arriving = [];
    private readonly Stack<CardContainer> _spare = [];
    private Rectangle? _slideOutCardContainer;
    private bool _lockRefresh;
    private Tween? _unlock;

    /// <summary>How a row shows its cards.</summary>
    public enum AreCardsHidden { Invalid, AllVissible, AllHidden, SeenVissible }

    public event Action<CardContainer>? OnCardAnimationFinished, OnCardSlideOutStarted, OnCardSlideInStarted;

    /// <summary>A fill has given the slots their cards, and is about to lay them out.</summary>
    public event Action? OnCardsRefresh;

    /// <summary>The cards of the row from left to right. Others may have switched a slot off, or taken its card elsewhere.</summary>
    public IReadOnlyList<CardContainer> CardsViews => _cardsViews;

    /// <summary>So many cards are to lie here in the end: the first ones leave room for those that are still to come.</summary>
    internal int Places { get; set; }

    /// <summary>The mark of a card that comes new into the row.</summary>
    internal Func<CardID, CardViewState>? MarkOf { get; set; }

    /// <param name="lift">Its middle is where the card under the pointer stands; none for a row that only shows.</param>
    /// <returns>A row that fills its parent.</returns>
    public static PlayerCardsScroll Build(SceneObject parent, CardRowStyle style, Rectangle? lift = null) =>
        Build<PlayerCardsScroll>(parent, style, lift);

    /// <summary>Shows exactly these cards in this order. A card that is in the row already keeps its slot and its mark.</summary>
    public void Setup(IReadOnlyList<CardID> cards, AreCardsHidden hidden)
    {
        if (_lockRefresh)
            return;
        RoomFor = Math.Max(Places, Math.Max(1, cards.Count));
        List<CardContainer> old = [.. _cardsViews], fresh = [];
        _cardsViews.Clear();
        foreach (var id in cards)
        {
            if (FindCard(id) is not { } card || _arriving.Exists(flying => flying.CardView.CardID == id && !old.Contains(flying)))
                continue;
            if (old.Find(kept => kept.CardView.CardID == id) is { } slot)
                old.Remove(slot);
            else
                fresh.Add(slot = TakeSlot(id));
            _cardsViews.Add(slot);
            slot.Object.SetActive(true);
            slot.Object.ToLast();
            Show(slot.CardView, card, hidden);
        }

        old.ForEach(Release);
        _selectedCard = null;
        OnCardsRefresh?.Invoke();
        Arrange(null, Style.OnlyShows ? 0 : SettleTime, awaited: false, atOnce: fresh);
        foreach (var slot in _cardsViews)
            BringBack(slot);
    }

    /// <summary>Makes slots ahead, so that a first opening needn't.</summary>
    public void SetupEmptyCards()
    {
        while (_cardsViews.Count + _spare.Count < DefaultHandSize)
            Release(CreateCardContainer());
    }

    /// <summary>Empties the row.</summary>
    public void HideAllCards()
    {
        _cardsViews.ForEach(Release);
        _cardsViews.Clear();
    }

    /// <returns>True when any card had to be brought back.</returns>
    public bool ReturnAllCards(bool animated, bool force)
    {
        var any = false;
        foreach (var slot in _cardsViews.FindAll(slot => slot.Object.ActiveSelf))
            any |= slot.ReturnToHand(animated, null, force);
        return any;
    }

    /// <summary>Shows one more card at the end of the row; face down in another player's.</summary>
    public CardContainer? AddCard(CardID id)
    {
        if (FindCard(id) is not { } card)
            return null;
        var slot = TakeSlot(id);
        _cardsViews.Add(slot);
        Show(slot.CardView, card, Style.OnlyShows ? AreCardsHidden.SeenVissible : AreCardsHidden.AllVissible);
        Arrange(null, SettleTime, awaited: false, atOnce: [slot]);
        return slot;
    }

    /// <summary>The slots glide to their places one after the other, as if one were not there.</summary>
    public void RefreshCardsPosition(CardContainer? except = null) =>
        Arrange(except, CardMovementAnimationDuration * CardContainer.Pace, awaited: true, stagger: CardMovementDelay * CardContainer.Pace);

    public bool IsAnyCardAnimatingTransformData() => _cardsViews.Exists(static slot => slot.IsAnimatingTransformData);

    public bool IsAnyCardFromAnimatingCardsListAnimates() => _animatingCards.Exists(static slot => slot.IsAnimatingTransformData);

    /// <summary>
    /// A card that is still on its way is gone: one that comes may have been spent by then, and one that leaves would fly on over whatever
    /// is shown next. The next fill shows what is held.
    /// </summary>
    public void StopAllAnimations()
    {
        _animatingCards.FindAll(slot => !_cardsViews.Contains(slot)).ForEach(Release);
        _cardsViews.ToList().ForEach(slot => slot.StopAnimatingTransformData());
    }

    public void SetSlideInOutUnavailable() => _cardsViews.ForEach(slot => slot.SetSlideInOutUnavailable());

    public CardContainer? GetCardContainer(CardID card) => _cardsViews.Find(slot => slot.CardView.CardID == card);

    public List<CardID> GetAllCardIDs() => _cardsViews.ConvertAll(slot => slot.CardView.CardID);

    public List<Rectangle> GetAllCardsRectTransforms() => _cardsViews.ConvertAll(slot => slot.CardTransform);

    public List<Rectangle> GetAllCardContainersRectTransforms() => _cardsViews.ConvertAll(slot => slot.Rect!);

    /// <summary>Little Red's effects shine by what she holds now.</summary>
    public void RefreshCardsDescriptionAddons()
    {
        foreach (var slot in _cardsViews)
            foreach (var element in slot.CardView.GetCardDescriptionView().CardDescriptionElements)
                (element as CardDescriptionElementWithIcon)?.RefreshHighlight();
    }

    /// <summary>The type of a card may depend on the game.</summary>
    public void RefreshCardsAttackTypesStatus(CardManager? cardManager)
    {
        foreach (var slot in _cardsViews)
            if (slot != _selectedCard)
                slot.CardView.GetCardTypeBannerView().RefreshType(cardManager?.GetCardWithIdOrNULL(slot.CardView.CardID));
    }

    /// <param name="seconds">Above 0 the lock opens by itself after this time.</param>
    public void LockRefresh(float seconds)
    {
        UnlockRefresh();
        _lockRefresh = true;
        if (seconds > 0)
            _unlock = Tweens.Timer(seconds, UnlockRefresh, this);
    }

    public void UnlockRefresh()
    {
        _unlock?.Kill();
        _lockRefresh = false;
    }

    /// <summary>Turns the cards over, gathers, shuffles and spreads them, so that nobody knows which is which.</summary>
    public Routine ShuffleAndHideHand(Action? done)
    {
        foreach (var slot in _cardsViews)
            slot.CardView.HideCard(true, true, ShuffleTime * CardContainer.Pace);
        yield return Wait.Inner(SpreadTo(0));
        EngineHost.NewChance().Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_cardsViews));
        _cardsViews.ForEach(slot => slot.Object.ToLast());
        yield return Wait.Inner(SpreadTo(1));
        done?.Invoke();
    }

    /// <summary>A slot outside the row, for a card that only passes by or is yet to come.</summary>
    /// <param name="arriving">Fills leave the card out until it lands.</param>
    internal CardContainer GetFreeCardContainerForAnimation(CardID card, bool arriving)
    {
        var slot = TakeSlot(card);
        _animatingCards.Add(slot);
        if (arriving)
            _arriving.Add(slot);
        return slot;
    }

    /// <summary>Makes room at the end of the row, and lets a travelling card land there.</summary>
    internal void AddCardWithAnimation(CardContainer slot)
    {
        _cardsViews.Add(slot);
        slot.Object.ToLast();
        Arrange(null, CardContainer.ReturnToHandAnimationDuration * CardContainer.Pace, awaited: true, atOnce: [slot]);
        if (Style.OnlyShows)
            Conceal(slot.CardView);
        slot.Land();
    }

    /// <summary>Takes a slot out of the row while its card flies away: fills no longer touch it.</summary>
    internal void RemoveCardFromCardsViewsAndAddToAnimatingCards(CardContainer slot)
    {
        if (!_cardsViews.Remove(slot))
            return;
        _animatingCards.Add(slot);
        Forget(slot);
        Arrange(null, SettleTime, awaited: false);
    }

    /// <summary>Ends a flight. A slot whose card has not landed in the row is put by.</summary>
    internal void RemoveCardFromAnimatingCardsList(CardContainer slot)
    {
        _arriving.Remove(slot);
        if (_animatingCards.Remove(slot) && !_cardsViews.Contains(slot))
            Release(slot);
    }

    /// <summary>Opens or closes a gap without making anybody wait.</summary>
    internal void Settle(CardContainer? except) => Arrange(except, SettleTime, awaited: false);

    internal void Exchange(int one, int other)
    {
        (_cardsViews[one], _cardsViews[other]) = (_cardsViews[other], _cardsViews[one]);
        _cardsViews.ForEach(slot => slot.Object.ToLast());
        Settle(null);
    }

    private protected static T Build<T>(SceneObject parent, CardRowStyle style, Rectangle? lift) where T : PlayerCardsScroll, new() =>
        SceneObject.New<T>("Cards", parent, row =>
        {
            row.Rect!.Stretch();
            row.Style = style;
            row._slideOutCardContainer = lift;
        });

    protected override void RectangleChanged() => RefreshScale();

    /// <summary>The screen or the row has another size.</summary>
    internal void RefreshScale() => Arrange(null, 0, awaited: false);

    private static Card? FindCard(CardID id) => GameModel.Instance?.CardManager.GetCardWithIdOrNULL(id);

    private static void Show(CardView view, Card card, AreCardsHidden hidden)
    {
        if (hidden == AreCardsHidden.SeenVissible && CardSecrets.WasSeen(card.ID))
            view.SetupSymbolic(card);
        else if (hidden is AreCardsHidden.SeenVissible or AreCardsHidden.AllHidden)
            view.SetupHidden(card);
        else
            view.Setup(card);
    }

    private static void Conceal(CardView view)
    {
        if (CardSecrets.WasSeen(view.CardID))
            view.SetCardSymbolic(true, animating: true);
        else
            view.HideCard(true, true, CardContainer.ReturnToHandAnimationDuration * CardContainer.Pace);
    }

    private void BringBack(CardContainer slot)
    {
        if (slot == DraggedCard || slot == _focusedCard || slot.IsDuringBackToHandAnimation)
            return;
        if (slot.IsInRow && !slot.IsAnimatingTransformData)
            slot.SetSlideInOutAvailable(true);
        else if (Style.OnlyShows || !Object.ActiveInHierarchy)
            slot.PutCardHome();
        else if (!slot.IsInRow)
            slot.DriftHome();
    }

    private void Arrange(CardContainer? except, float seconds, bool awaited, List<CardContainer>? atOnce = null, float stagger = 0)
    {
        except ??= _selectedCard;
        LinkNeighbours();
        var shown = _cardsViews.FindAll(slot => slot != except && slot.Object.ActiveSelf);
        var places = GetCardsTransformData(Math.Max(Places, shown.Count));
        for (var i = 0; i < shown.Count; i++)
        {
            shown[i].Place.LocalScale = new Vector3(CardScale);
            if (seconds > 0 && Object.ActiveInHierarchy && atOnce?.Contains(shown[i]) != true)
                shown[i].AnimateTransformData(places[i], YAnchoredPos, seconds, awaited, i * stagger);
            else
                shown[i].SetTransformData(places[i], YAnchoredPos);
        }
    }

    private Routine SpreadTo(float target)
    {
        var (from, duration) = (Spread, ShuffleTime * CardContainer.Pace);
        for (var time = 0f; time < duration;)
        {
            yield return Wait.NextFrame;
            time = MathF.Min(duration, time + Time.Delta);
            Spread = float.Lerp(from, target, Ease.InOutSine.At(time / duration));
            Arrange(null, 0, awaited: false);
        }
    }

    private CardContainer TakeSlot(CardID card)
    {
        var slot = _spare.TryPop(out var spare) ? spare : CreateCardContainer();
        slot.Place.LocalScale = new Vector3(CardScale);
        slot.CardView.CardViewSelection.SetAvailableState(MarkOf?.Invoke(card) ?? CardViewState.NONE);
        slot.Object.SetActive(true);
        return slot;
    }

    private void Release(CardContainer slot)
    {
        Forget(slot);
        _arriving.Remove(slot);
        _animatingCards.Remove(slot);
        slot.StopAnimatingTransformData();
        slot.PutCardHome();
        slot.CardView.HideCheckboxContent(false);
        slot.CardView.SetSelectedToDiscard(false);
        slot.Object.SetActive(false);
        _spare.Push(slot);
    }

    private CardContainer CreateCardContainer()
    {
        var slot = Style == CardRowStyle.Window
            ? CardContainer.Build<DiscardedWindowCardContainer>(Object, _slideOutCardContainer)
            : CardContainer.Build<CardContainer>(Object, _slideOutCardContainer);
        slot.OnCardAnimationFinished += ended => OnCardAnimationFinished?.Invoke(ended);
        slot.OnSlideOutStarted += lifted => OnCardSlideOutStarted?.Invoke(lifted);
        slot.OnSlideInStarted += laid => OnCardSlideInStarted?.Invoke(laid);
        ListenTo(slot);
        return slot;
    }
}
