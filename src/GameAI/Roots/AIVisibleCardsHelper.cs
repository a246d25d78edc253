namespace Orvane.AI;

/// <summary>
/// Hides what a computer player may not know. It sees every hand but for the opponents' Feints, the top card of each draw pile, and
/// whatever the game has shown it. It doesn't see the cards that an opponent has played face down.
/// </summary>
public static class AIVisibleCardsHelper
{
    private const int HowManyDrawCardAreSeen = 1;

    /// <param name="state">The game's state with every card in its true place.</param>
    public static void ComputeVisibleCardsForPlayer(GameModel game, AIGameState state, int viewer)
    {
        foreach (var player in game.Players)
        {
            if (player.IsOpponentTo(viewer))
                HideFeints(game, state, player, viewer);
            HideDrawPile(game, state, player, viewer);
        }

        ref var battle = ref state.Battle;
        if (!battle.IsOn || TeamOf(battle.Attacker.Player) == TeamOf(viewer) || !AIBattleFactory.IsFaceDown(game))
            return;
        HideCardInPlay(state, ref battle.Attacker.Card);
        HideCardInPlay(state, ref battle.BoostCard);
    }

    private static void HideFeints(GameModel game, AIGameState state, Player player, int viewer)
    {
        var shown = game.GetFirstExpected() is SelectNewAttackCardForOpponentEAD choice ? choice.OpponentCardsOnHand : [];
        var unseen = player.cardInHand.Where(card =>
            state.Cards[state.Cards.IdOf(card)].IsFeint && !game.CardManager.WasSeenBy(card, viewer) && !shown.Contains(card));
        ref var simulated = ref state.Player(player.Id);
        var hidden = state.Cards.MaskOf(unseen) & simulated.cardsInHand;
        simulated.cardsInHand &= ~hidden;
        simulated.cardsLeft |= hidden;
        simulated.HiddenInHand = (byte)Bits.Count(hidden);
    }

    private static void HideDrawPile(GameModel game, AIGameState state, Player player, int viewer)
    {
        ref var simulated = ref state.Player(player.Id);
        var pile = player.Deck.CardsOnDrawPile;
        for (var i = 0; i < pile.Count - HowManyDrawCardAreSeen; i++)
        {
            if (game.CardManager.WasSeenBy(pile[i], viewer))
                continue;
            simulated.cardsLeft |= BitOf(simulated.cardsAtDraw[i]);
            simulated.cardsAtDraw.Hide(i);
        }
    }

    private static void HideCardInPlay(AIGameState state, ref sbyte card)
    {
        if (card < 0)
            return;
        state.Player(FindCardOwner(card)).cardsLeft |= BitOf(card);
        card = ToDeterminize;
    }
}
