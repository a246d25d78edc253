using static Client.OverviewAndSelectCardsWindow;

namespace Client;

/// <summary>The player picks cards to discard in the cards window: his own, or those of an opponent.</summary>
public sealed class DiscardCardsState : CardsWindowState
{
    protected override PerformedActionData_core? ConfirmedAnswer => CardsWindow.GetSelectedCardIDs() switch
    {
        var cards when Expects<SelectCardToDiscardEAD>() => new SelectCardToDiscardPAD(cards, CurrentPlayerId),
        [var card] => new DiscardCardAndTakeDamageEqualToItsBoostPAD(CurrentPlayerId, card),
        _ => null,
    };

    /// <summary>Who has confirmed the end of his turn, and holds too many cards for it, needn't confirm it again.</summary>
    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        base.ConfirmedSteps is [_] discard && GameModel.Timeline.GetLastPerformedAction() is ConfirmEndTurnPAD
            ? [.. discard, new GivenAnswer(new ConfirmEndTurnPAD(CurrentPlayerId), PerformType_Core.Manually)]
            : base.ConfirmedSteps;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Discard;

    public override void OnConfirmButtonClicked()
    {
        AnswerInOneGo(ConfirmedSteps);
        Hand.ShowCards();
        CardsWindow.AnimateDiscardSelectedCards(LocalPlayerId, DecideWhenDone());
        CardsWindow.HideOnFade();
        Parent.RefreshVisibleViews();
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        if (OnlyStep is { } step)
            AnswerAutomatically(step);
        else if (Expects<SelectCardToDiscardEAD>(out var discard))
            Offer(discard.CardList, discard.HowManyCardToDiscard);
        else if (Expects<DiscardCardAndTakeDamageEqualToItsBoostEAD>(out var damage))
            Offer(damage.CardsToSelectFrom, 1);
    }

    private void Offer(IReadOnlyList<CardID> cards, int howMany)
    {
        RefreshHand();
        MakeRoomForCardsWindow();
        CardsWindow.OpenWithSetup(cards, howMany, WindowVisitorSourceType.Discard, MinimizedViewStyle.Discard);
    }

    // The same cards must not be seen twice.
    protected override void OnCardsWindowOpened()
    {
        if (CardsWindow.CardsScroll.GetAllCardIDs().Exists(card => card.PlayerID == LocalPlayerId))
            Hand.HideCards();
    }
}
