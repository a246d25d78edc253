/*
 * Lures one fighter: it is moved first and then hurt according to who stands beside it. The
 * trigger supplies the candidates, the answer names one of them, and performing it adds both steps
 * as one list for the same fighter.
 */
namespace Orvane.Logic;

/// <summary>Ravening Seduction: the fighter that is lured.</summary>
public sealed class SelectTargetForRaveningSeductionEAD(int ownerId, IReadOnlyList<FighterID> availableTargetsIDs)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> AvailableTargetsIDs { get; private set; } = availableTargetsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableTargetsIDs = f.List(nameof(AvailableTargetsIDs), AvailableTargetsIDs);
    }
}

public sealed class SelectTargetForRaveningSeductionPAD(int ownerId, FighterID selectedTargetID) : PerformedActionData_core(ownerId)
{
    public FighterID SelectedTargetID { get; private set; } = selectedTargetID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedTargetID = f.Value(nameof(SelectedTargetID), SelectedTargetID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The stored list is the only limit. Neither distance nor side is tested here, so a narrower
    /// choice has to be made where the list is built.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectTargetForRaveningSeductionPAD(SelectTargetForRaveningSeductionPAD pad) =>
        Expected<SelectTargetForRaveningSeductionEAD>(pad).AvailableTargetsIDs.Contains(pad.SelectedTargetID)
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_SelectTargetForRaveningSeductionPAD(SelectTargetForRaveningSeductionPAD pad)
    {
        // The move has to come first, as the damage depends on the neighbours the fighter has
        // where it ends up. The owner of the move is the card's player, so he steers the fighter
        // even if it belongs to somebody else. No card can boost the move, and doors may be used.
        Timeline.AddListOfEAD(
        [
            new StartMovementTriggerEAD(howManyCardsCanBeUsedToBoost: 0, FighterTypeToMove.Concrete,
                new HowManyMovePoints(HowManyMovePoints.MovePointType.Concrete, LogicConst.RaveningSeductionMoveRange),
                [pad.SelectedTargetID], passThroughOccupation: false,
                new HowManyFighters(1), canUseDoors: true, pad.OwnerPlayerId),
            new DealDamageToFighterBasedOnAdjacentFightersEAD(pad.OwnerPlayerId, pad.SelectedTargetID, AdjacentFighterType.OwnSidekicks),
        ]);
        return ActionStatus_core.Ok;
    }
}
