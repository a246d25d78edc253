/*
 * Changes values, flags and cards of the two sides in the simulated fight. `SideOf(player)` is the
 * side of the card's player and `SideAgainst(player)` the one he faces; both are written to in
 * place. Simple bonuses derive from `RaisingEffect`, which does the check and the raising and
 * leaves only `Amount` to its subclasses. Effects that need a decision add a phase as the current
 * one, and the outcome is settled there.
 */
namespace Orvane.AI;

// Effects on the values and the cards of the fight under way.

internal sealed class Feint : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.SideAgainst(player).effectDisabled = true;
}

internal sealed class IgnoreBattleValue : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.SideAgainst(player).IsIgnored = true;
}

internal sealed class PreventDmg : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.SideOf(player).IsShielded = true;
}

/// <summary>
/// Replaces the value of the side, where a `RaisingEffect` adds to it.
/// </summary>
internal sealed class SetBattleValue(int value) : AICardEffect
{
    public override bool CanHappen(AIGameState state, int player) => state.CanValueStillCount(player);

    protected override void Performe(AIGameState state, int player) => state.SideOf(player).Set(value);
}

/// <summary>The opponent's card counts nothing, and no card can raise it any more.</summary>
internal sealed class ImpossibleToSee : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        ref var side = ref state.SideAgainst(player);
        // The zero goes in before the lock, so the result doesn't depend on whether `Set` respects
        // `IsLocked`.
        side.Set(0);
        side.IsLocked = true;
    }
}

/// <summary>The opponent's card counts by its boost, where that is less than its value.</summary>
internal sealed class DeduceStrategyCardEffect : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        ref var side = ref state.SideAgainst(player);
        // An attacker whose own value can't count any more gains nothing by lowering the defence.
        // The test is limited to the attacker; a defender still gets the swap.
        var isInVain = state.Battle.Attacker.Player == player && !state.CanValueStillCount(player);
        // The id is tested before the lookup, because a side may have no card. A card with value 4
        // and boost 2 is set to 2; one with value 2 and boost 3, or with equal numbers, stays as
        // it is.
        if (!isInVain && side.Card >= 0 && state.Cards[side.Card] is var card && card.boostValue < card.atkDefValue)
            side.Set(card.boostValue);
    }
}

/// <summary>Adds something to the value of the card's side.</summary>
internal abstract class RaisingEffect : AICardEffect
{
    /// <summary>
    /// Sealed, so that all bonuses follow the same rule and a subclass can't loosen it.
    /// </summary>
    public sealed override bool CanHappen(AIGameState state, int player) => state.CanValueStillCount(player);

    /// <summary>
    /// May change the state while it finds the number, since some subclasses discard a card for it.
    /// It must run once per performance and can't serve as a preview.
    /// </summary>
    protected abstract int Amount(AIGameState state, int player);

    protected sealed override void Performe(AIGameState state, int player) => state.SideOf(player).Raise(Amount(state, player));
}

internal sealed class IncreaseBattleValue(int amount) : RaisingEffect
{
    protected override int Amount(AIGameState state, int player) => amount;
}

internal sealed class IncreaseBattleValueByVoyageCard : RaisingEffect
{
    protected override int Amount(AIGameState state, int player) => state.VoyagesOf(player);
}

internal sealed class IncreaseValueByRage : RaisingEffect
{
    protected override int Amount(AIGameState state, int player) => state.RageOf(player);
}

internal sealed class BoostDefenseValueEffect : RaisingEffect
{
    protected override int Amount(AIGameState state, int player) => state.Cards.BoostOf(state.SideAgainst(player).Card);
}

internal sealed class BoostByOpponentsDiscard : RaisingEffect
{
    /// <summary>
    /// Only looks at the top card, which stays on the discard pile.
    /// </summary>
    protected override int Amount(AIGameState state, int player) =>
        state.Cards.BoostOf(state.Player(state.SideAgainst(player).Player).cardsAtDiscard.Top);
}

/// <summary>The partner's sidekicks count too.</summary>
internal sealed class BuffForSidekicksInEnemyZoneEffect : RaisingEffect
{
    /// <summary>
    /// The zone is that of the opposing fighter, so the enemies found there are the fighters of the
    /// card's own team. Heroes add nothing: a hero and two sidekicks in the zone give 2.
    /// </summary>
    protected override int Amount(AIGameState state, int player)
    {
        var count = 0;
        foreach (var space in new Bits(state.GetEnemyInZone(state.SideAgainst(player).Fighter)))
            count += IsHero(state.FighterOn(space)) ? 0 : 1;
        return count;
    }
}

internal sealed class DiscardDrawAndBoostBattle : RaisingEffect
{
    /// <summary>
    /// Moves the top card of the draw pile to the discard pile as part of finding the amount.
    /// </summary>
    protected override int Amount(AIGameState state, int player)
    {
        var card = state.Player(player).cardsAtDraw.Pop();
        state.PutCardOnDiscard(card);
        return state.Cards.BoostOf(card);
    }
}

/// <summary>The opponent discards at random, and the boost of that card counts against him.</summary>
internal sealed class StonesInTheBelly : RaisingEffect
{
    /// <summary>
    /// `DiscardAtRandom` does both jobs: it takes the card from the opponent and returns the number
    /// added here.
    /// </summary>
    protected override int Amount(AIGameState state, int player) => state.DiscardAtRandom(state.SideAgainst(player).Player);
}

internal sealed class BoostAttackFromCard : AICardEffect
{
    public override bool CanHappen(AIGameState state, int player) =>
        state.Player(player).cardsInHand != 0 && state.CanValueStillCount(player);

    protected override void Performe(AIGameState state, int player)
    {
        // Tested here as well, so that the phase never opens with an empty hand, even when
        // `Performe` is reached without the check.
        if (CanHappen(state, player))
            state.Phases.AddAsCurrent(GameState.BoostAttack, player);
    }
}

internal sealed class DiscardCardsToIncreaseAttack(int valuePerCard) : AICardEffect
{
    /// <summary>
    /// The test sits here and not in `CanHappen`: without candidates, or with a value that can't
    /// count, the effect passes and no phase opens.
    /// </summary>
    protected override void Performe(AIGameState state, int player)
    {
        if (BeastformDecision.Candidates(state, player) != 0 && state.CanValueStillCount(player))
            state.Phases.AddAsCurrent(GameState.Beastform, player, valuePerCard);
    }
}

/// <summary>The attack card goes back to the hand, and the defender chooses the one to attack with.</summary>
internal sealed class DoMyBidding : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        ref var attacker = ref state.Battle.Attacker;
        // The attack card isn't part of this count. With one card in hand the attack stays as it
        // is; with two, the return below makes the hand three.
        if (Bits.Count(state.Player(attacker.Player).cardsInHand) < 2)
            return;
        state.PutCardInHand(attacker.Card);
        // Cleared only after the id has been used for the return. The attacker has no card until
        // the phase supplies one, so whatever reads the side meanwhile has to cope with
        // `InvalidID`.
        attacker.Card = InvalidID;
        state.Phases.AddAsCurrent(GameState.DoMyBidding, player);
    }
}
