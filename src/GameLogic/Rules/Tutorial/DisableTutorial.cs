namespace Orvane.Logic;

/// <summary>The end of the script: the turn owner has one action left, and the game goes on like any other.</summary>
public sealed class DisableTutorialEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class DisableTutorialPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    // Only the first arc says where its game stands. Another one is refused before anything has changed.
    internal ActionStatus_core isActionLegal_DisableTutorialPAD(DisableTutorialPAD pad) =>
        TutorialData is { Arc: 0 } ? ActionStatus_core.Ok : ActionStatus.InvalidTargetValue;

    internal ActionStatus_core performAction_DisableTutorialPAD(DisableTutorialPAD pad)
    {
        TutorialData!.TutorialMode = TutorialMode.Disabled;
        Timeline.AddListOfEAD(
        [
            new StartActionEAD(TurnOwnerPlayerId),
            new EndActionEAD(TurnOwnerPlayerId),
            new EndYourTurnEAD(TurnOwnerPlayerId),
            new ConfirmEndTurnEAD(TurnOwnerPlayerId),
        ]);
        return ActionStatus_core.Ok;
    }
}
