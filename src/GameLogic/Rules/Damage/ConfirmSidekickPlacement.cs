namespace Orvane.Logic;

/// <summary>The player is content with where his sidekick stands.</summary>
public sealed class ConfirmSidekickPlacementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ConfirmSidekickPlacementPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>Whoever has just placed a sidekick may leave it at that although another one waits.</summary>
    internal bool updateExpectedActionsList_ConfirmSidekickPlacementEAD(List<ExpectedActionData_core> list)
    {
        if (!list.ListHasAnyEADOfType<RespawnSidekickEAD>() || list.ListHasAnyEADOfType<ConfirmSidekickPlacementEAD>()
            || Timeline.GetLastDoneTimelineElementFromDoneActions(TurnOwnerPlayerId, includeControllerActionPlayerID: false)?.PAD
                is not RespawnSidekickPAD)
            return false;
        list.Add(new ConfirmSidekickPlacementEAD(TurnOwnerPlayerId));
        return true;
    }
}
