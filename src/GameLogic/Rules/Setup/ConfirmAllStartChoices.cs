/*
 * Ends one player's set-up by passing the turn to the next player on the list and recording the
 * change.
 */
namespace Orvane.Logic;

/// <summary>A player is done with his set-up.</summary>
public sealed class ConfirmAllStartChoicesEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmAllStartChoicesPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ConfirmAllStartChoicesPAD(ConfirmAllStartChoicesPAD pad)
    {
        var status = moveTurnOwnerPlayerIdToNextPlayerOnPlayersList();
        // Recorded after the move: TurnOwnerPlayerId is already the new owner, and the old one
        // comes from the action.
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(pad.OwnerPlayerId, TurnOwnerPlayerId));
        return status;
    }
}
