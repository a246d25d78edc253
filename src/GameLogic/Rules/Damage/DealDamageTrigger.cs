/*
 * Turns a damage effect into hits on particular fighters. The handler works out the amount, then
 * GetFightersToHurt turns the target into a source and a list of fighters. Depending on the kind
 * of target, the player chooses from the list through SelectFighterToDealDamageEAD, or each
 * fighter on it gets a DealDamageEAD of his own. No hit points change here; the result rests on
 * the board and the fight as they stand at this moment.
 */
namespace Orvane.Logic;

/// <summary>Works out whom the damage of an effect hits.</summary>
public sealed class DealDamageTriggerEAD(Damage dmg, Target target, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public Damage Dmg { get; private set; } = dmg;
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Dmg = f.Value(nameof(Dmg), Dmg);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class DealDamageTriggerPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DealDamageTriggerPAD(DealDamageTriggerPAD pad)
    {
        var trigger = Answered<DealDamageTriggerEAD>();
        var playerID = GetEffectTargetPlayerID(trigger);
        // The amount becomes a plain number here, so the actions queued below keep it even if the
        // cards of the fight change before they are answered.
        var damage = GetDamageFromEAD(trigger.Dmg, playerID);
        var (source, fighters) = GetFightersToHurt(trigger.Target, playerID);
        switch (trigger.Target.Type)
        {
            // These two queue a choice even with an empty list, and for NoOne it is empty, since
            // GetFightersToHurt has no case for it.
            case Target.TargetType.NoOne or Target.TargetType.AdjacentToOwnerHero:
            // With nobody to pick, these kinds end up in the default branch, where the loop has
            // nothing to do.
            case Target.TargetType.AdjacentToOwnerSidekick or Target.TargetType.AnyOneOpposing when fighters.Count > 0:
            // Two neighbours or more call for a choice. A single one is hit without asking,
            // through the default branch.
            case Target.TargetType.AdjacentToOwnerFighter when fighters.Count > 1:
                Timeline.AddEAD(new SelectFighterToDealDamageEAD(fighters, damage, playerID));
                break;
            // These kinds strike without a choice, so fighters who can't be found or are no longer
            // alive are taken out first.
            case Target.TargetType.Concrete or Target.TargetType.BattleOpponent or Target.TargetType.AllOpposingInHeroesZone:
                fighters.RemoveAll(fighter => GetFighterOfId(fighter) is not { IsAlive: true });
                goto default;
            default:
                // Each goes in front of the one before: the last fighter is hurt first.
                foreach (var fighter in fighters)
                    Timeline.AddEAD(
                        new DealDamageEAD(damage, fighter, new(DamageSource.DamageSourceType.ConcreteFighter, source), playerID));
                break;
        }

        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// The card value is the printed one of the card selected by the other side of the fight.
    /// Without such a side or card it is 0, as for the remaining kinds, and a hit of 0 is still
    /// queued.
    /// </summary>
    private int GetDamageFromEAD(Damage damage, int playerID) => damage.ValueType switch
    {
        Damage.DmgValueTypes.Concrete => damage.Value,
        Damage.DmgValueTypes.CurrentBattleOpponentCardBaseValue =>
            CardManager.GetCardWithIdOrNULL(GetFightSideAgainst(playerID)?.SelectedCardID ?? CardID.Invalid)?.PrintedValue ?? 0,
        _ => 0,
    };

    /// <summary>Whom an effect of the player reaches, and the fighter who counts as its source.</summary>
    private (FighterID Source, List<FighterID> Fighters) GetFightersToHurt(Target target, int playerID)
    {
        var player = Players[playerID];
        switch (target.Type)
        {
            // The target's value names the player who is hit: the fight's PlayerID means the
            // attacker, and any other value means the defender. Outside a fight this kind reaches
            // nobody.
            case Target.TargetType.Concrete when CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender } fight:
                return target.Value == fight.PlayerID
                    ? (defender.FighterID, [attacker.FighterID])
                    : (attacker.FighterID, [defender.FighterID]);
            // The other way round from Concrete: playerID is the one who strikes, so the fight's
            // PlayerID hits the defender and anybody else hits the attacker.
            case Target.TargetType.BattleOpponent when CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender } fight:
                return playerID == fight.PlayerID ? (attacker.FighterID, [defender.FighterID]) : (defender.FighterID, [attacker.FighterID]);
            // Both kinds yield the same list and part in the handler, where
            // AllAdjacentToOwnerFigher hits everyone on it without a choice.
            case Target.TargetType.AdjacentToOwnerFighter or Target.TargetType.AllAdjacentToOwnerFigher:
                return Around(FindOwnFighter(player));
            // Needs a fight, so the exception that FindOwnFighter makes outside of fights has no
            // effect here.
            case Target.TargetType.AdjacentToOwnerFighterOpponents when CurrentFightInfo is not null:
                var (fighter, beside) = Around(FindOwnFighter(player));
                beside.RemoveAll(other => ArePlayersAllies(other.PlayerID, playerID));
                return (fighter, beside);
            // The first hero counts as the source, although the zones of all the player's heroes
            // are searched.
            case Target.TargetType.AllOpposingInHeroesZone:
                return (player.Heroes[0].fighterID, GetOpponentsInZonesOfHeroes(player));
            // Just the first sidekick found on the board counts; neighbours of the others aren't
            // reached. With none on the board the list is empty.
            case Target.TargetType.AdjacentToOwnerSidekick or Target.TargetType.AllAdjacentToOwnerSidekick:
                return Around(player.SideKicks.FirstOrDefault(sidekick => sidekick.IsOnBoard));
            case Target.TargetType.AdjacentToOwnerHero:
                return Around(player.Heroes.FirstOrDefault(hero => hero.IsOnBoard));
            // When no hero is on the board the guard fails, and the default branch returns nobody.
            case Target.TargetType.AllOpposingAdjacentToOwnerHero when player.Heroes.FirstOrDefault(hero => hero.IsOnBoard) is { } hero:
                return (hero.fighterID, GetOpponenFightersInFields(playerID, GetNeighboursOf(hero.PlacesOnBoard[0])));
            // A player without the fog component reaches nobody.
            case Target.TargetType.AllOpposingOnFog when player.HasComponentOfType<InvisibleManFogComponent>():
                return (player.Heroes[0].fighterID, GetOpponentsOnFog(player));
            // No fighter of the player's own is singled out here, so the source is Invalid.
            case Target.TargetType.AnyOneOpposing:
                return (FighterID.Invalid, GetAllOpponentsOnBoard(playerID));
            default:
                return (FighterID.Invalid, []);
        }

        (FighterID, List<FighterID>) Around(Fighter? anchor) => anchor switch
        {
            null => (FighterID.Invalid, []),
            { PlacesOnBoard: [var place, ..] } => (anchor.fighterID, GetAllFightersFromFields(GetNeighboursOf(place))),
            _ => (anchor.fighterID, []),
        };
    }

    /// <summary>The player's fighter in the fight. Jekyll and Hyde strike outside of fights too.</summary>
    private Fighter? FindOwnFighter(Player player) =>
        CurrentFightInfo is not null ? GetFighterInFight(player.Id)
        : player.HasComponentOfType<JekyllAndHydeAbilityPlayerComponent>() ? player.Heroes[0]
        : null;

    /// <summary>
    /// Joins the terrain of every field the heroes stand on into one set of flags. A hero on a
    /// field of types A and B and another on type C give A, B and C together, while a hero off the
    /// board adds nothing.
    /// </summary>
    private List<FighterID> GetOpponentsInZonesOfHeroes(Player player)
    {
        var zones = default(TerrainType);
        foreach (var hero in player.Heroes)
        {
            foreach (var place in hero.PlacesOnBoard)
                zones |= Board.Fields[place].GetTerrainType(Board);
        }

        return GetOpponenFightersInFields(player.Id, Board.GetFieldsOfType(zones));
    }
}
