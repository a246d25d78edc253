/*
 * Closes the chosen fighter's part of a movement and decides what comes next. Performing moves its
 * data from CurrentFighterData to the end of MovedFightersData, then offers the menu again if
 * another fighter may and could move, or else the end of the movement. The undo takes the last
 * entry back, so entries must stay in the order of finishing.
 */
namespace Orvane.Logic;

/// <summary>Ends the move of the chosen fighter, so that another one may move.</summary>
public sealed class FinishCurrentFighterMoveEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentFighterMovePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_FinishCurrentFighterMoveEAD(List<ExpectedActionData_core> list)
    {
        if (CurrentMovementData is not { CurrentFighterData: not null } movement
            || !list.ListHasAnyEADOfType<ContinueMovementEAD>() || list.ListHasAnyEADOfType<FinishCurrentFighterMoveEAD>())
        {
            return false;
        }

        list.Add(new FinishCurrentFighterMoveEAD(movement.PlayerID));
        return true;
    }

    internal ActionStatus_core performAction_FinishCurrentFighterMovePAD(FinishCurrentFighterMovePAD pad)
    {
        var movement = CurrentMovementData!;
        var move = movement.CurrentFighterData!;
        if (GetFighterOfId(move.fighterID) is { } fighter)
            StartMoveHere(fighter);
        movement.MovedFightersData = movement.MovedFightersData.Add(move);
        movement.CurrentFighterData = null;
        // Without a ContinueMovementEAD in the list, the updaters for moving, boosting and doors
        // add nothing, so the player is led straight to ending the movement.
        Timeline.AddEAD(movement.CanAnotherFighterMove && HasSpaceLeft(movement)
            ? new ContinueMovementEAD(pad.OwnerPlayerId)
            : new FinishCurrentMovementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_FinishCurrentFighterMovePAD(FinishCurrentFighterMovePAD pad)
    {
        var movement = CurrentMovementData!;
        movement.CurrentFighterData = movement.MovedFightersData[^1];
        movement.MovedFightersData = movement.MovedFightersData.RemoveAt(movement.MovedFightersData.Count - 1);
        return ActionStatus_core.Ok;
    }

    /// <summary>Whether one of the fighters who have not moved yet could.</summary>
    private bool HasSpaceLeft(MovementData movement)
    {
        // The changed copy leaves the movement's own points untouched: a base of 3 with a boost of
        // 2 is tested as 5.
        var points = movement.HowManyMovePoints with { value = movement.HowManyMovePoints.value + movement.CurrentBoostValue };
        var canBoost = GetCardsToBoostManeuver().Count > 0;
        return movement.StillAvailableFighters.Any(fighter =>
            CanMoveAway(fighter, points, movement.PassThroughOpponent, movement.CanUseDoors, canBoost));
    }
}
