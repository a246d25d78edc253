namespace Orvane.AI;

/// <summary>Puts the state of a search back to where it began, and deals the hidden cards.</summary>
/// <param name="known">The position as the searching player knows it.</param>
/// <param name="truth">The same with every card in its true place.</param>
public sealed class SkirmoraDeterminizatod(AIGameState state, AIGameState known, AIGameState truth)
{
    public void PerfectDeterminise() => state.FullCopy(truth);

    /// <summary>A new guess, in which every hidden card lies in one of the hidden places of its player.</summary>
    public void DeterminizeNormal()
    {
        state.FullCopy(known);
        if (state.Battle.IsOn)
            DealFaceDownCards(ref state.Battle);
        for (var player = 0; player < state.PlayerCount; player++)
            Deal(player);
    }

    /// <summary>Swaps the top card of the player's draw pile with any card of it.</summary>
    public void ShuffleFirstCardAtDraw(int player)
    {
        ref var pile = ref state.Player(player).cardsAtDraw;
        if (pile.Count > 1)
            pile.SwapTopWith(state.Random.Next(pile.Count));
    }

    private void DealFaceDownCards(ref AIBattle battle)
    {
        int player = battle.Attacker.Player;
        var deck = state.Cards.Decks[player];
        var attacks = deck.Attacks & deck.CardsFor(battle.Attacker.Fighter) & ~deck.BarredFor(state.Player(player).SpecialActionData);
        if (battle.Attacker.Card == ToDeterminize)
            battle.Attacker.Card = TakeHidden(player, attacks);
        if (battle.BoostCard == ToDeterminize)
            battle.BoostCard = TakeHidden(player, deck.All);
    }

    private sbyte TakeHidden(int player, uint among)
    {
        ref var hidden = ref state.Player(player).cardsLeft;
        var card = state.Random.PickCard(player, hidden & among);
        hidden &= ~BitOf(card);
        return (sbyte)card;
    }

    private void Deal(int player)
    {
        ref var owner = ref state.Player(player);
        Span<int> cards = stackalloc int[MostCards];
        var left = 0;
        foreach (var card in new Bits(owner.cardsLeft))
            cards[left++] = player * MostCards + card;
        owner.cardsLeft = 0;

        for (; owner.HiddenInHand > 0; owner.HiddenInHand--)
            owner.cardsInHand |= BitOf(Take(cards, ref left));
        for (var i = 0; left > 0; i++)
        {
            if (owner.cardsAtDraw[i] == ToDeterminize)
                owner.cardsAtDraw.Deal(i, Take(cards, ref left));
        }
    }

    private int Take(Span<int> cards, ref int left)
    {
        var index = state.Random.Next(left);
        var card = cards[index];
        cards[index] = cards[--left];
        return card;
    }
}
