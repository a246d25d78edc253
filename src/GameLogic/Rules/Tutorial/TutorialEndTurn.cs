namespace Orvane.Logic;

/// <summary>The turn passes on; what the next player does is up to the script.</summary>
public sealed class TutorialEndTurnEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class TutorialEndTurnPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TutorialEndTurnPAD(TutorialEndTurnPAD pad)
    {
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(TurnOwnerPlayerId, pad.OwnerPlayerId));
        moveTurnOwnerPlayerIdToNextPlayerOnPlayersList();
        return ActionStatus_core.Ok;
    }
}
