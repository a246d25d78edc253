namespace Orvane.Logic;

// What happened last, and what follows by itself.
public sealed partial class GameModel
{
    /// <summary>A copy of the newest done step.</summary>
    public TimelineElement_core? GetLastDoneAction() => Timeline.GetLastDoneTimelineElement()?.GetCopy();

    /// <summary>The done step that was for the player and stands <paramref name="offset"/> such steps back from the newest.</summary>
    public TimelineElement_core? GetLastDoneTimelineElement(int playerID, int offset)
    {
        if (offset < 0)
            return null;
        var done = Timeline.DoneActions;
        for (var i = done.Count - 1; i >= 0; i--)
        {
            if (GetEffectTargetPlayerID(done[i].EAD) == playerID && offset-- == 0)
                return done[i];
        }

        return null;
    }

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

    /// <summary>Attaches an unlocked achievement or a changed statistic to an action; other components are not taken.</summary>
    public static void AddStatOrAchievementComponentToPAD(PerformedActionData_core? pad, Component_core? component)
    {
        if (component is AchievementUnlockedComponent or StatisticsChangeComponent)
            pad?.AddComponent(component);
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
    protected override ActionStatus_core performAutomaticAction()
    {
        var status = base.performAutomaticAction();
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
