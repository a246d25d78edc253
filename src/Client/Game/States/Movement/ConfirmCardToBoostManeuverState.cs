/*
 * Shows the chosen boost card in the centre and waits for one of three things. Confirming performs
 * the step and sends the card to the discard; choosing another card undoes the first choice and
 * makes a new one; dragging the card back only undoes. OnEnter creates the boost component that
 * each refresh fills with the remaining cards.
 */
using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The card that is to boost a maneuver lies in the middle: the player confirms it, or takes another.</summary>
public sealed class ConfirmCardToBoostManeuverState : GameplayControllerState
{
    private BoostableStateComponent _boostableState = null!;

    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmCardToBoostManeuverPAD(CurrentPlayerId);

    /// <summary>It follows from the choice of the card, so that the back button takes both back.</summary>
    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        [new GivenAnswer(ConfirmedAnswer, PerformType_Core.Automatically)];

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Boost;

    public override void OnConfirmButtonClicked()
    {
        ActionHelper.MakeConfirmCardToBoostManeuverAction(Parent, CurrentPlayerId);
        UnmarkHand();
        // The callback from DecideWhenDone goes along with the animation, so the next state isn't
        // decided directly here.
        StartCoroutineOnParent(
            Hand.AnimateCardToDiscard(Hand.PlayedCard, Hand.CardsScroll, PlayerCardsPanel.AnimationCardScale.HoveredScale,
            null, DecideWhenDone(), false));
    }

    protected override void OnEnter()
    {
        _boostableState = OfferBoosts(MakeSelectCardAsBoostAction, BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
        Listen<Action>(handler => Hand.OnPlayedCardDraggedBack += handler, handler => Hand.OnPlayedCardDraggedBack -= handler, TakeBack);
    }

    protected override void RefreshState()
    {
        if (!Expects<ConfirmCardToBoostManeuverEAD>(out var chosen))
            return;
        // The chosen card already lies in the centre, so it is left out of the cards that could
        // replace it.
        _boostableState.RefreshCardsToBoost([.. GameModel.GetCardsToBoostManeuver().Where(card => card != chosen.BoostCard)]);
        if (Hand.SetCardPlayedState(chosen.BoostCard, PlayerCardsPanel.CardPosition.CENTER)?.CardView is not { } view)
            return;
        view.ShowBoostManeuverAnimation();
        view.CardViewSelection.SetAvailableState(CardViewState.DURING_DISCARD);
    }

    protected override void OnExit()
    {
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        RefreshHand();
    }

    private void TakeBack()
    {
        if (TakesInput)
            Parent.UndoMove(CurrentPlayerId);
    }

    private bool MakeSelectCardAsBoostAction(CardID card)
    {
        // The undo comes first, because the game now expects a confirmation and not another
        // choice. If it fails, the old card stays as it is.
        if (!Parent.UndoMoveInGameModel(CurrentPlayerId))
            return false;
        Hand.PlayedCard?.CardView.HideBoostManeuverAnimation();
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        if (ActionHelper.MakeSelectCardAsManeuverBoostAction(Parent, card, CurrentPlayerId))
            return true;
        // The old choice is already undone by now, so a refused new card leaves this state without
        // its question, and the next state has to be decided anew.
        DecideNextState();
        return false;
    }
}
