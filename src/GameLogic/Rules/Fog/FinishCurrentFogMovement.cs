/*
 * Lets a player end the move of the fog token in hand. While CurrentFogData is set, the offer
 * joins the list beside a ContinueFogMovementEAD. Performing it makes the token's present space
 * its starting space, shifts the move from CurrentFogData to the end of MovedFogsData, and asks
 * for another token or for the end of the whole movement. Undoing takes that last entry back in
 * hand.
 */
namespace Orvane.Logic;

/// <summary>Ends the move of the chosen fog token, so that another one may move.</summary>
public sealed class FinishCurrentFogMovementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentFogMovementPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_FinishCurrentFogMovementEAD(List<ExpectedActionData_core> list)
    {
        if (CurrentFogMovementData is not { CurrentFogData: not null } movement
            || !list.ListHasAnyEADOfType<ContinueFogMovementEAD>() || list.ListHasAnyEADOfType<FinishCurrentFogMovementEAD>())
        {
            return false;
        }

        list.Add(new FinishCurrentFogMovementEAD(movement.PlayerID));
        return true;
    }

    internal ActionStatus_core performAction_FinishCurrentFogMovementPAD(FinishCurrentFogMovementPAD pad)
    {
        var movement = CurrentFogMovementData!;
        var move = movement.CurrentFogData!;
        var tokens = GetPlayerWithId(move.Fog.PlayerId)?.GetFirstComponentOfType<InvisibleManFogComponent>();
        if (tokens?.GetStartingFogById(move.Fog.FogId) is not { } start || tokens.GetCurrentFogById(move.Fog.FogId) is not { } fog)
            return ActionStatus_core.NullValue;

        // The token stays where it is when this is taken back: its steps are undone one by one after it.
        Timeline.AddRADToCurrentAction(new ChangedFogPositionRAD(start.FieldId, fog.FieldId, fog, tokens.LastModifiedFogFieldById));
        // The result above has to be built first, because it keeps the old value that is
        // overwritten here.
        tokens.LastModifiedFogFieldById = fog.FieldId;
        tokens.MoveStartingFog(fog.FogId, fog.FieldId);
        movement.MovedFogsData = movement.MovedFogsData.Add(move);
        movement.CurrentFogData = null;
        // CanAnotherFogMove is read once the finished move is stored and the hand is empty. With
        // CurrentFogData null, the new menu leads to SelectFogToMoveEAD and not to another step.
        Timeline.AddEAD(movement.CanAnotherFogMove
            ? new ContinueFogMovementEAD(pad.OwnerPlayerId)
            : new FinishCurrentMovementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_FinishCurrentFogMovementPAD(FinishCurrentFogMovementPAD pad)
    {
        var movement = CurrentFogMovementData!;
        // Performing appended the move, so the last entry is the one to take back.
        movement.CurrentFogData = movement.MovedFogsData[^1];
        movement.MovedFogsData = movement.MovedFogsData.RemoveAt(movement.MovedFogsData.Count - 1);
        return ActionStatus_core.Ok;
    }
}
