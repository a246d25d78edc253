using static Client.OverviewAndSelectCardsWindow;

namespace Client;

/// <summary>One card out of a few, picked in the cards window while the fight window is out of the way.</summary>
internal sealed class CardChoice(FightChoice.Stage stage, int playerId, Action<OverviewAndSelectCardsWindow> open,
    Func<CardID, PerformedActionData_core> answer) : FightChoice(stage, playerId)
{
    public override PerformedActionData_core? Answer => Cards.GetSelectedCardIDs() is [var card] ? answer(card) : null;
    public override ViewController Window => Cards;

    private OverviewAndSelectCardsWindow Cards => Views.OverviewAndSelectCardsWindow;

    public static bool TakesCardBack(SelectOptionsFromListEAD list) => list.ActionsToChooseFrom is [[ReturnBattleCardToHandEAD, ..], ..];

    /// <summary>Little Red takes the card of the fight back into her hand, or the top card of her discard pile.</summary>
    public static CardChoice ToTakeBack(Stage stage, SelectOptionsFromListEAD list)
    {
        var game = stage.Helper.GameModel;
        var player = list.OwnerPlayerId;
        List<CardID> cards = [game.GetFightSideOf(player)!.SelectedCardID];
        if (list.GetActionsToChooseFrom(game)!.Count > 1 && game.Players[player].Deck.CardsOnDiscard is [.., var top])
            cards.Add(top);
        return new CardChoice(stage, player,
            window => window.OpenDifferentSourcesViewWithSetup(cards, 1, WindowVisitorSourceType.TakeToHand,
                MinimizedViewStyle.WhatLargeHandsYouHave),
            card => new SelectOptionsFromListPAD(player, [cards.IndexOf(card)]));
    }

    /// <summary>Dracula picks the card with which his opponent attacks.</summary>
    public static CardChoice ForNewAttack(Stage stage, SelectNewAttackCardForOpponentEAD offer) => new(stage, offer.OwnerPlayerId,
        window => window.OpenWithSetup(offer.Cards, 1, WindowVisitorSourceType.TakeToHand, MinimizedViewStyle.DoMyBidding),
        card => new SelectNewAttackCardForOpponentPAD(offer.OwnerPlayerId, card));

    public override void Open()
    {
        Cards.OnCardClicked += OnCardClickedAtSelectionWindow;
        open(Cards);
    }

    public override void Close()
    {
        Cards.OnCardClicked -= OnCardClickedAtSelectionWindow;
        Cards.Close();
    }

    private void OnCardClickedAtSelectionWindow(CardContainer slot) => Changed();
}
