using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The card that is to boost a maneuver lies in the middle: the player confirms it, or takes another.</summary>
public sealed class ConfirmCardToBoostManeuverState : GameplayControllerState
{
    private BoostableStateComponent boostableState = null!;

    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmCardToBoostManeuverPAD(currentPlayerId);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Boost;

    public override void OnConfirmButtonClicked()
    {
        ActionHelper.MakeConfirmCardToBoostManeuverAction(parent, currentPlayerId);
        UnmarkHand();
        startCoroutineOnParent(
            Hand.AnimateCardToDiscard(Hand.PlayedCard, Hand.CardsScroll, PlayerCardsPanel.AnimationCardScale.HoveredScale,
            null, DecideWhenDone(), false));
    }

    protected override void onEnter()
    {
        boostableState = OfferBoosts(makeSelectCardAsBoostAction, BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
        Listen<Action>(handler => Hand.OnPlayedCardDraggedBack += handler, handler => Hand.OnPlayedCardDraggedBack -= handler, TakeBack);
    }

    protected override void RefreshState()
    {
        if (!Expects<ConfirmCardToBoostManeuverEAD>(out var chosen))
            return;
        boostableState.RefreshCardsToBoost([.. gameModel.GetCardsToBoostManeuver().Where(card => card != chosen.BoostCard)]);
        if (Hand.SetCardPlayedState(chosen.BoostCard, PlayerCardsPanel.CardPosition.CENTER)?.CardView is not { } view)
            return;
        view.ShowBoostManeuverAnimation();
        view.CardViewSelection.SetAvailableState(CardViewState.DURING_DISCARD);
    }

    protected override void onExit()
    {
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        RefreshHand();
    }

    private void TakeBack()
    {
        if (TakesInput)
            parent.UndoMove(currentPlayerId);
    }

    private bool makeSelectCardAsBoostAction(CardID card)
    {
        if (!parent.UndoMoveInGameModel(currentPlayerId))
            return false;
        Hand.PlayedCard?.CardView.HideBoostManeuverAnimation();
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        if (ActionHelper.MakeSelectCardAsManeuverBoostAction(parent, card, currentPlayerId))
            return true;
        decideNextState();
        return false;
    }
}
