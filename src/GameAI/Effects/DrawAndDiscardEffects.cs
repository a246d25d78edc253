/*
 * Moves cards between hands, draw piles and discard piles in the simulation. A hand is a bit mask
 * without order, joined and filtered with bit operations, while the piles are ordered and change
 * through `Push`, `Pop` and `Remove`. A move has to take the card out of one place and add it to
 * another, or it would exist twice or not at all. Some decisions become a request or a phase;
 * others are settled by a fixed rule.
 */
namespace Orvane.AI;

// Effects that move cards between hands and piles.

internal sealed class DrawCard : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.DrawCard(player);
}

internal sealed class OpponentDrawsCards(int howMany) : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.DrawCard(state.SideAgainst(player).Player, howMany);
}

internal sealed class DrawCardsXAmountOfDamage : AICardEffect
{
    /// <summary>
    /// Reads the damage recorded in the battle, so it has to run after that damage was dealt.
    /// </summary>
    protected override void Performe(AIGameState state, int player) => state.DrawCard(player, state.Battle.DealtDamage);
}

/// <summary>The choice among the top cards is not simulated: the player takes what comes first.</summary>
internal sealed class CalmingResearch(int howMany) : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        for (var i = 0; i < howMany; i++)
            state.DrawCardNoDMG(player);
    }
}

/// <summary>Which cards go back isn't a choice here: the weakest do.</summary>
internal sealed class CodedNotes(int drawn, int putBack) : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        // Drawing comes first, so the new cards can be among those that go back.
        state.DrawCard(player, drawn);
        ref var owner = ref state.Player(player);
        // The weakest is searched anew each time, because the hand shrinks. With values 1, 3 and 4
        // and two to put back, 1 is pushed first and 3 after it. An empty hand ends the loop
        // early.
        for (var i = 0; i < putBack && owner.cardsInHand != 0; i++)
            owner.cardsAtDraw.Push(state.TakeFromHand(FindWeakest(state, player)));
    }

    /// <summary>
    /// Goes by `atkDefValue` alone, and among equals the first one found stays. An empty hand would
    /// give `InvalidID`, which the caller's loop condition rules out.
    /// </summary>
    private static int FindWeakest(AIGameState state, int player)
    {
        var (weakest, value) = (InvalidID, int.MaxValue);
        foreach (var card in state.Cards.Designs(player, state.Player(player).cardsInHand))
        {
            if (card.atkDefValue < value)
                (weakest, value) = (card.Design, card.atkDefValue);
        }

        return weakest;
    }
}

internal sealed class Prophecy : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        ref var pile = ref state.Player(player).cardsAtDraw;
        uint cards = 0;
        // Ends early on a short pile: with two cards left, the mask holds just those. They have
        // left the pile now and exist only in the `ProphecyHelper` until the phase deals with
        // them.
        for (var i = 0; i < LogicConst.ProphecyCardsShown && pile.Count > 0; i++)
            cards |= BitOf(pile.Pop());
        state.ProphecyHelper = new ProphecyHelper(cards, LogicConst.ProphecyCardsTaken);
        if (cards != 0)
            state.Phases.AddAsCurrent(GameState.Prophecy, player);
    }
}

internal sealed class GetExcalibur(uint cards) : AICardEffect
{
    /// <summary>
    /// Keeps the wanted cards that aren't in hand yet; when all are held, nothing remains and the
    /// card isn't worth playing.
    /// </summary>
    public override bool IsWorthACard(AIGameState state, int player) => (cards & ~state.Player(player).cardsInHand) != 0;

    protected override void Performe(AIGameState state, int player)
    {
        ref var owner = ref state.Player(player);
        // Searches both piles, since `|` on integers evaluates both sides, and adds what `Remove`
        // reports from each.
        owner.cardsInHand |= owner.cardsAtDraw.Remove(cards) | owner.cardsAtDiscard.Remove(cards);
    }
}

internal sealed class ReturnAllVoyageCardsToHand : AICardEffect
{
    protected override void Performe(AIGameState state, int player) =>
        state.Player(player).cardsInHand |= state.Player(player).cardsAtDiscard.Remove(state.Cards.Decks[player].Voyages);
}

internal sealed class ReturnBattleCard : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        state.PutCardInHand(state.SideOf(player).Card);
        // The side keeps the card's id, so this flag is what shows that the card is back in the
        // hand.
        state.SideOf(player).WasCardReturned = true;
    }
}

internal sealed class ReturnTopDiscard : AICardEffect
{
    /// <summary>
    /// Guards the `Pop` below, which has no check of its own.
    /// </summary>
    public override bool CanHappen(AIGameState state, int player) => state.Player(player).cardsAtDiscard.Count > 0;

    protected override void Performe(AIGameState state, int player) => state.PutCardInHand(state.Player(player).cardsAtDiscard.Pop());
}

/// <summary>The opponent chooses what he discards.</summary>
internal sealed class OpponentDiscardsHand(int howMany) : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        var opponent = state.SideAgainst(player).Player;
        // The opponent is named twice, as the one who chooses and the one who discards.
        // `DiscardFromOpponentHand` names the card's player first instead.
        if (!state.IsDefeated(opponent))
            state.AskToDiscard(opponent, opponent, howMany);
    }
}

/// <summary>The card's player chooses what the opponent discards.</summary>
internal sealed class DiscardFromOpponentHand(int howMany) : AICardEffect
{
    protected override void Performe(AIGameState state, int player) =>
        state.AskToDiscard(player, state.SideAgainst(player).Player, howMany);
}

internal sealed class DiscardRandomHandFromOpponent : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.DiscardAtRandom(state.SideAgainst(player).Player);
}
