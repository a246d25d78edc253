/*
 * Strikes the fighters beside the player's first sidekick by adding one damage expectation for
 * each, with that sidekick as the source. The list comes from a public method that only reads the
 * board, so it can be asked for without playing the card. If the player's first hero is in that
 * list, an extra action is added as well.
 */
namespace Orvane.Logic;

/// <summary>Remnant of Valor: the sidekick strikes everybody beside it; striking the own hero earns an action.</summary>
public sealed class RemnantOfValorCardEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);
public sealed class RemnantOfValorCardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RemnantOfValorCardPAD(RemnantOfValorCardPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // Empty when there is no sidekick or the first one has no place on the board; nothing is
        // added then and the card still succeeds.
        var struck = GetFightersThatWiilBeDealtDamageFromRemnantOfValor(pad.OwnerPlayerId);
        if (player.Heroes is [var hero, ..] && struck.Contains(hero.fighterID))
            Timeline.AddEAD(new GainExtraActionEAD(1, pad.OwnerPlayerId));
        foreach (var fighter in struck)
            Timeline.AddEAD(DamageBySidekick(LogicConst.RemnantOfValorDamage, fighter, player));
        return ActionStatus_core.Ok;
    }

    /// <summary>Everybody beside the player's sidekick, friend and foe.</summary>
    public List<FighterID> GetFightersThatWiilBeDealtDamageFromRemnantOfValor(int playerID) =>
        GetPlayerWithId(playerID)?.SideKicks is [{ PlacesOnBoard: [var place, ..] }, ..]
            ? GetAllFightersFromFields(GetNeighboursOf(place))
            : [];

    /// <summary>
    /// Needs at least one sidekick, because the first is taken as the source without a check.
    /// </summary>
    private static DealDamageEAD DamageBySidekick(int damage, FighterID fighter, Player player) =>
        new(damage, fighter, new DamageSource(DamageSource.DamageSourceType.ConcreteFighter, player.SideKicks[0].fighterID), player.Id);
}
