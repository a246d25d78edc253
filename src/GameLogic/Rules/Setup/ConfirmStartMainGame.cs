/*
 * Opens the main game: the turn goes to firstTurnOwnerPlayerId and the actions of a new turn are
 * queued.
 */
namespace Orvane.Logic;

/// <summary>Everybody is set up; the first turn begins.</summary>
public sealed class ConfirmStartMainGameEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmStartMainGamePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ConfirmStartMainGamePAD(ConfirmStartMainGamePAD pad)
    {
        // Must come before the assignment, as the record takes the old owner from
        // TurnOwnerPlayerId.
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(TurnOwnerPlayerId, firstTurnOwnerPlayerId));
        TurnOwnerPlayerId = firstTurnOwnerPlayerId;
        Timeline.AddListOfEAD(ListOfActionsForNewTurn());
        return ActionStatus_core.Ok;
    }
}
