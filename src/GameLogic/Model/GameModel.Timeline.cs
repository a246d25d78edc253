namespace Orvane.Logic;

// What happened last, and what follows by itself.
public sealed partial class GameModel
{
    /// <summary>A copy of the newest done step.</summary>
    public TimelineElement_core? GetLastDoneAction() => Timeline.GetLastDoneTimelineElement()?.GetCopy();

    /// <summary>Whether the set-up is over and the first turn has begun.</summary>
    public bool IsGameSet()
    {
        foreach (var element in Timeline.DoneActions)
        {
            if (element.EAD is StartYourTurnEAD)
                return true;
        }

        return false;
    }

    /// <summary>The next player who still has somebody to play with.</summary>
    public override ActionStatus_core moveTurnOwnerPlayerIdToNextPlayerOnPlayersList()
    {
        var index = getTurnOwnerPlayerIndex();
        for (var i = 1; i <= Players.Count && index >= 0; i++)
        {
            var player = Players[(index + i) % Players.Count];
            if (isPlayerDefeated(player))
                continue;
            TurnOwnerPlayerId = player.Id;
            return ActionStatus_core.Ok;
        }

        return ActionStatus_core.TurnOwnerPlayerDoNotExist;
    }

    /// <summary>After steps that nobody sees, nobody has to confirm that play passes to another player.</summary>
    protected override ActionStatus_core PerformAutomaticAction()
    {
        var status = base.PerformAutomaticAction();
        if (status != ActionStatus_core.Ok
            || Timeline.GetLastPerformedAction() is not (ConditionNotFullfilledPAD_Core or StartMovementTriggerPAD))
            return status;
        foreach (var expected in PeekExpectedActionsList(GetFirstExpectedOwnerId()))
        {
            if (expected is ConfirmPassActionToOtherPlayerEAD)
                return PerformAction(new ConfirmPassActionToOtherPlayerPAD(expected.OwnerPlayerId), PerformType_Core.Automatically);
        }

        return status;
    }
}
