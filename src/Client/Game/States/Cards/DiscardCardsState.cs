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

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Discard;

    public override bool IsConfirmationFinal() => EndsTurn || base.IsConfirmationFinal();

    /// <summary>The player has confirmed the end of his turn already, and holds too many cards for it.</summary>
    private bool EndsTurn => GameModel.Timeline.GetLastPerformedAction() is ConfirmEndTurnPAD;

    public override void OnConfirmButtonClicked()
    {
        var endsTurn = EndsTurn;
        if (ConfirmedAnswer is not { } answer || !PerformAction(answer))
            return;
        if (endsTurn && Expects<ConfirmEndTurnEAD>())
            PerformAction(new ConfirmEndTurnPAD(CurrentPlayerId));
        Hand.ShowCards();
        CardsWindow.AnimateDiscardSelectedCards(LocalPlayerId, DecideWhenDone());
        CardsWindow.HideOnFade();
        Parent.RefreshVisibleViews();
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        if (Expects<SelectCardToDiscardEAD>(out var discard))
            Offer(discard.CardList, discard.HowManyCardToDiscard, new SelectCardToDiscardPAD([], CurrentPlayerId));
        else if (Expects<DiscardCardAndTakeDamageEqualToItsBoostEAD>(out var damage))
            Offer(damage.CardsToSelectFrom, 1, new SkipPAD_Core(CurrentPlayerId));
        else
            AnswerAutomatically(new SelectBattleOpponentCardFromHandToDiscardTriggerPAD(CurrentPlayerId));
    }

    private void Offer(IReadOnlyList<CardID> cards, int howMany, PerformedActionData_core withoutCards)
    {
        if (cards.Count == 0)
        {
            AnswerAutomatically(withoutCards);
            return;
        }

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
