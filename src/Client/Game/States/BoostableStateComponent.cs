/*
 * Links the hand panel to a state that lets cards boost, from the constructor's subscriptions
 * until CleanUp removes them. The owner passes the cards on offer to RefreshCardsToBoost, and that
 * list decides which card shows the boost animation when it slides out and which play request
 * reaches the owner's callback. If the hand then reports the card as successfully played,
 * OnCardPlayed starts its flight and hands the panel the callback for its arrival.
 */
using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>Marks the cards in the hand that may boost, turns a click on one into a state's action, and lets the card fly.</summary>
public sealed class BoostableStateComponent
{
    private readonly PlayerCardsPanel _hand;
    private readonly AfterBoostAnimationBehaviour _behaviour;
    private readonly Func<CardID, bool> _performBoostAction;
    private readonly Action _onPlayedBoostCardFinishedAnimating;

    /// <param name="hand">Is listened to until <see cref="CleanUp"/>.</param>
    /// <param name="behaviour">Where a card flies that has boosted.</param>
    /// <param name="performBoostAction">Boosts with the card, and tells whether the rules took it.</param>
    /// <param name="onPlayedBoostCardFinishedAnimating">The card has arrived.</param>
    public BoostableStateComponent(PlayerCardsPanel hand, AfterBoostAnimationBehaviour behaviour, Func<CardID, bool> performBoostAction,
        Action onPlayedBoostCardFinishedAnimating)
    {
        _hand = hand;
        _behaviour = behaviour;
        _performBoostAction = performBoostAction;
        _onPlayedBoostCardFinishedAnimating = onPlayedBoostCardFinishedAnimating;
        hand.OnCardSlideOutStarted += OnCardSlideOutStarted;
        hand.OnCardSlideInStarted += OnCardSlideInStarted;
        hand.RequestPlayCard += RequestPlayCard;
        hand.OnCardSuccessfullyPlayedByClick += OnCardPlayed;
        hand.OnCardSuccessfullyPlayedByReleasing += OnCardPlayed;
    }

    public enum AfterBoostAnimationBehaviour { ANIMATE_TO_CENTER_AND_UPPER_EDGE, ANIMATE_TO_CENTER }

    /// <summary>None while nothing is to be boosted.</summary>
    public IReadOnlyList<CardID>? CardsToBoost { get; private set; }

    /// <summary>
    /// Null withdraws the offer, and MayBoost then refuses each card. The list is kept as given,
    /// not copied: if the caller changed it later, MayBoost would follow the change while the marks
    /// in the hand stayed as they were.
    /// </summary>
    public void RefreshCardsToBoost(IReadOnlyList<CardID>? cards)
    {
        CardsToBoost = cards;
        _hand.SetCardsAvailableState(cards, CardViewState.AVAILABLE_TO_BOOST);
    }

    /// <summary>
    /// Mirrors the constructor. A subscription added there needs its counterpart here, or the hand
    /// goes on calling this object after its state has ended.
    /// </summary>
    public void CleanUp()
    {
        _hand.OnCardSlideOutStarted -= OnCardSlideOutStarted;
        _hand.OnCardSlideInStarted -= OnCardSlideInStarted;
        _hand.RequestPlayCard -= RequestPlayCard;
        _hand.OnCardSuccessfullyPlayedByClick -= OnCardPlayed;
        _hand.OnCardSuccessfullyPlayedByReleasing -= OnCardPlayed;
        _hand.HideMaveuverBoostAnimatingInAllCards();
    }

    private bool MayBoost(CardContainer slot) => CardsToBoost?.Contains(slot.CardView.CardID) ?? false;

    private void OnCardSlideOutStarted(CardContainer slot)
    {
        if (MayBoost(slot))
            slot.CardView.ShowBoostManeuverAnimation();
    }

    /// <summary>
    /// Doesn't ask MayBoost, because the offer may have changed since the card slid out, and an
    /// animation already running has to end all the same.
    /// </summary>
    private void OnCardSlideInStarted(CardContainer slot) => slot.CardView.HideBoostManeuverAnimation();

    /// <summary>
    /// The check comes first, so that the boost is never attempted with a card that is not on
    /// offer. The hand gets false both for such a card and for one that the rules refused.
    /// </summary>
    private bool RequestPlayCard(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        setSelectedCardAsPlayed = false;
        return MayBoost(slot) && _performBoostAction(slot.CardView.CardID);
    }

    /// <summary>
    /// A played card arrives here by click or by release, and both take the same flight. The
    /// behaviour chosen at construction decides whether it ends in the center or goes on over the
    /// upper edge.
    /// </summary>
    private void OnCardPlayed(CardContainer slot)
    {
        if (_behaviour == AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER)
        {
            slot.CardView.CardViewSelection.SetAvailableState(CardViewState.DURING_DISCARD);
            slot.SetSlideInOutAvailable(false);
            _hand.AnimateCardToCenterAnd(slot, PlayerCardsPanel.AnimationCardScale.HoveredScale, CardContainer.MoveDuration,
                _onPlayedBoostCardFinishedAnimating, PlayerCardsPanel.BoostManeuverHorizontalCenter, _hand.BoostManeuverVerticalCenter);
        }
        else
        {
            slot.CardView.HideBoostManeuverAnimation();
            _hand.AnimateCardToCenterAndOverUpperEdge(slot, PlayerCardsPanel.AnimationCardScale.PlayedCard, CardContainer.MoveDuration,
                _onPlayedBoostCardFinishedAnimating);
        }
    }
}
