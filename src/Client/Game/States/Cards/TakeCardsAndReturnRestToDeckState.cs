/*
 * Serves two questions about the revealed cards: which to take into the hand, and in which order
 * the others go back. Whether a DrawCardFromRevealEAD is expected decides between them in the
 * answers, the confirm button's condition, the confirmation and the window's layout, so these four
 * places must stay in step. An only step is answered without opening the window.
 */
using static Client.OverviewAndSelectCardsWindow;

namespace Client;

/// <summary>
/// Cards from the top of the draw pile are shown: the player takes some, and puts the rest back in an order of his choice.
/// </summary>
public sealed class TakeCardsAndReturnRestToDeckState : CardsWindowState
{
    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps => Expects<DrawCardFromRevealEAD>()
        ? GivenAnswer.ByOneClick(CardsWindow.GetSelectedCardIDs().Select(card => new DrawCardFromRevealPAD(card, CurrentPlayerId)))
        : InShownOrder(card => new SelectCardFromRevealToPutBackPAD(card, CurrentPlayerId));

    private IReadOnlyList<CardID> Revealed => GameModel.Players[CurrentPlayerId].Deck.CardsRevealed;

    private MinimizedViewStyle Style => GameModel.GetPlayerCharacterTypeByPlayerID(CurrentPlayerId) switch
    {
        PlayerCharacterType.KingArthurPlayer => MinimizedViewStyle.Prophecy,
        PlayerCharacterType.JekyllHydePlayer => MinimizedViewStyle.CalmingReseach,
        _ => MinimizedViewStyle.NoType,
    };

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    /// <summary>
    /// Taking needs exactly as many selected cards as there are draws expected in a row, say 2 of 4
    /// revealed. For putting back, the window must hold as many cards as are still revealed.
    /// </summary>
    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(Expects<DrawCardFromRevealEAD>()
        ? CardsWindow.GetSelectedCardIDs().Count == CountExpected<DrawCardFromRevealEAD>()
        : CardsWindow.GetCardIDsFromChangeableOrderScroll().Count == Revealed.Count);

    public override void OnConfirmButtonClicked()
    {
        if (!Expects<DrawCardFromRevealEAD>())
        {
            // Closes the window and goes on to the next step by itself, so nothing of the path for
            // taking cards may follow.
            PutBackInShownOrder();
            return;
        }

        // The answers are read from the selection in the window, so they are given before the
        // animation takes those cards away. The next step is decided only after WaitForHand.
        AnswerInOneGo(ConfirmedSteps);
        CardsWindow.AnimateTakeSelectedCard(CurrentPlayerId);
        DecideAfter(WaitForHand());
    }

    protected override void RefreshState()
    {
        // A refresh within the same question must not open the window again, as the picks and the
        // order are kept there and not in this state.
        if (!IsNewQuestion)
            return;
        if (OnlyStep is { } step)
            AnswerAutomatically(step);
        else
            OpenWindow();
    }

    private void OpenWindow()
    {
        RefreshHand();
        if (Expects<DrawCardFromRevealEAD>())
            CardsWindow.OpenWithSetup(Revealed, CountExpected<DrawCardFromRevealEAD>(), WindowVisitorSourceType.TakeToHand, Style);
        else
            CardsWindow.OpenChangeableOrderWithSetup(Revealed, 0, Style);
    }
}
