/*
 * Works out whom a card hurts and by how much, then deals the damage or lets the player choose.
 * Victims are described by a bit mask of board spaces, so friend and foe are told apart only where
 * the mask is combined with `EnemiesOf` or comes from `GetEnemyInZone`. `AskToDealDamage` opens a
 * choice among the spaces, while `DealDamageOn` strikes them all. The checks before an effect only
 * read the state.
 */
namespace Orvane.AI;

// Effects that hurt fighters.

internal sealed class DealDamage(Damage damage, Target.TargetType target) : AICardEffect
{
    /// <summary>
    /// The mask can contain empty spaces, such as those around a fighter, so it counts only where
    /// it meets an occupied one.
    /// </summary>
    public override bool CanHappen(AIGameState state, int player) => (SpacesFor(state, player) & state.Occupied) != 0;

    protected override void Performe(AIGameState state, int player)
    {
        // Any type but `Concrete` takes the printed value of the opponent's card, whatever was set
        // or raised on his side since: a card of 4 deals 4. Without a card it is 0.
        var amount = damage.ValueType == Damage.DmgValueTypes.Concrete ? damage.Value
            : state.SideAgainst(player).Card is >= 0 and var card ? state.Cards[card].atkDefValue
            : 0;
        var spaces = SpacesFor(state, player);
        // The first three targets always leave the choice to the player. `AdjacentToOwnerFighter`
        // does so only with two or more neighbours, as a single one can be hit directly; `&&`
        // binds tighter than `||`, so the count applies to this target alone.
        var isChoice = target is Target.TargetType.AdjacentToOwnerSidekick or Target.TargetType.AdjacentToOwnerHero
            or Target.TargetType.AnyOneOpposing
            || target == Target.TargetType.AdjacentToOwnerFighter && Bits.Count(spaces & state.Occupied) > 1;
        if (isChoice)
            state.AskToDealDamage(player, spaces, amount);
        else
            state.DealDamageOn(spaces, amount);
    }

    /// <summary>
    /// Plain adjacency includes the player's own fighters; only the opposing targets are cut down
    /// to enemies. `hero + 1` is taken as the sidekick, which relies on the numbering of fighters.
    /// A target without an arm gives an empty mask, and then `CanHappen` is false.
    /// </summary>
    private ulong SpacesFor(AIGameState state, int player)
    {
        var hero = HeroOf(player);
        // Outside a battle there is no side to take the fighter from, so the hero stands in.
        var fighter = state.Battle.IsOn ? state.SideOf(player).Fighter : hero;
        return target switch
        {
            Target.TargetType.BattleOpponent => Bits.Of(state.Fighter(state.SideAgainst(player).Fighter).currentFieldID),
            Target.TargetType.AdjacentToOwnerFighter or Target.TargetType.AllAdjacentToOwnerFigher => state.Beside(fighter),
            Target.TargetType.AdjacentToOwnerFighterOpponents => state.Beside(fighter) & state.EnemiesOf(player),
            Target.TargetType.AdjacentToOwnerSidekick or Target.TargetType.AllAdjacentToOwnerSidekick => state.Beside(hero + 1),
            Target.TargetType.AdjacentToOwnerHero => state.Beside(hero),
            Target.TargetType.AllOpposingAdjacentToOwnerHero => state.Beside(hero) & state.EnemiesOf(player),
            Target.TargetType.AllOpposingInHeroesZone => state.GetEnemyInZone(hero),
            Target.TargetType.AllOpposingOnFog => state.FogOf(player) & state.EnemiesOf(player),
            Target.TargetType.AnyOneOpposing => state.EnemiesOf(player),
            _ => 0ul,
        };
    }
}

/// <summary>Hurts one enemy in the hero's zone.</summary>
internal sealed class DealDamageToOneInZone(int damage) : AICardEffect
{
    public override bool HasTarget(AIGameState state, int player) => state.GetEnemyInZone(HeroOf(player)) != 0;

    protected override void Performe(AIGameState state, int player) =>
        state.AskToDealDamage(player, state.GetEnemyInZone(HeroOf(player)), damage);
}

/// <summary>Draws a card, whose boost hurts a neighbour of the hero.</summary>
internal sealed class StrangeCase : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        // A negative id means that no card was drawn, and nobody is hurt. Own fighters beside the
        // hero are among the spaces offered too.
        if (state.DrawCardNoDMG(player) is >= 0 and var card)
            state.AskToDealDamage(player, state.Beside(HeroOf(player)), state.Cards[card].boostValue);
    }
}

internal sealed class StepLightlyEffect : AICardEffect
{
    /// <summary>
    /// Stricter than the effect itself, which offers all neighbours: an enemy must be among them to
    /// make the card worth playing.
    /// </summary>
    public override bool IsWorthACard(AIGameState state, int player) => (state.Beside(HeroOf(player)) & state.EnemiesOf(player)) != 0;

    protected override void Performe(AIGameState state, int player) => state.AskToDealDamage(player, state.Beside(HeroOf(player)),
        AICondition.IsOnFog(state, player) ? LogicConst.StepLightlyDamageFromFog : LogicConst.StepLightlyDamage);
}

/// <summary>The sidekick strikes everybody beside it; striking the own hero earns an action.</summary>
internal sealed class RemnantOfValor : AICardEffect
{
    public override bool IsWorthACard(AIGameState state, int player) => (state.Beside(HeroOf(player) + 1) & state.Occupied) != 0;

    protected override void Performe(AIGameState state, int player)
    {
        var hero = HeroOf(player);
        // Looked up before the strike, which may remove a fighter from the board and change the
        // answer.
        if (state.AreNeighbours(hero + 1, hero))
            state.Turn.movesLeft++;
        state.DealDamageOn(state.Beside(hero + 1), LogicConst.RemnantOfValorDamage);
    }
}

internal sealed class RestlessSpirits : AICardEffect
{
    public override bool HasTarget(AIGameState state, int player) => RestlessSpiritsDecision.FirstSpaces(state, player) != 0;

    protected override void Performe(AIGameState state, int player)
    {
        if (HasTarget(state, player))
            state.Phases.AddAsCurrent(GameState.RestlessSpirits, player);
    }
}

internal sealed class DefeatOpponent : AICardEffect
{
    /// <summary>
    /// 127 points, the most an `sbyte` holds, go through the ordinary damage path, so its
    /// consequences apply here as well. This relies on no fighter having more health than that.
    /// </summary>
    protected override void Performe(AIGameState state, int player) => state.DealDamage(state.SideAgainst(player).Fighter, sbyte.MaxValue);
}
