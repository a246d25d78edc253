/*
 * Queues damage to a selected fighter, one point for each neighbouring field that holds a sidekick
 * of the acting player. The handler finds the fighter's place, counts the fields around it and
 * leaves the loss of health to DealDamageEAD. OwnSidekicks is the one kind it handles; any other
 * returns Unknown before anything is looked up.
 */
namespace Orvane.Logic;

/// <summary>Hurts a fighter once for each fighter of a kind beside it.</summary>
public sealed class DealDamageToFighterBasedOnAdjacentFightersEAD(
    int ownerId, FighterID selectedFighterID, AdjacentFighterType adjacentFightersType)
    : ExpectedActionData_core(ownerId)
{
    public AdjacentFighterType AdjacentFightersType { get; private set; } = adjacentFightersType;
    public FighterID SelectedFighterID { get; private set; } = selectedFighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AdjacentFightersType = f.Value(nameof(AdjacentFightersType), AdjacentFightersType);
        SelectedFighterID = f.Value(nameof(SelectedFighterID), SelectedFighterID);
    }
}

public sealed class DealDamageToFighterBasedOnAdjacentFightersPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DealDamageToFighterBasedOnAdjacentFightersPAD(
        DealDamageToFighterBasedOnAdjacentFightersPAD pad)
    {
        var trigger = Answered<DealDamageToFighterBasedOnAdjacentFightersEAD>();
        if (trigger.AdjacentFightersType != AdjacentFighterType.OwnSidekicks)
            return ActionStatus_core.Unknown;
        // A missing player, a missing fighter or a fighter with no place on the board means no
        // damage, and the action still ends with Ok.
        if (GetPlayerWithId(pad.OwnerPlayerId) is not { } player
            || GetFighterOfId(trigger.SelectedFighterID) is not { PlacesOnBoard: [var place, ..] })
            return ActionStatus_core.Ok;

        // Neighbours are counted from the first of the fighter's places. The acting player is
        // asked for the type of whoever stands on a field, so two fields with sidekicks and one
        // with a hero give 2.
        var damage = GetNeighboursOf(place).Count(field => player.GetFighterType(field.fighterId) == FighterType.Sidekick);
        // The source is left at its default, so this damage names no fighter who dealt it.
        if (damage > 0)
            Timeline.AddEAD(new DealDamageEAD(damage, trigger.SelectedFighterID, default, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
