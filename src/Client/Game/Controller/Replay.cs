namespace Client;

/// <summary>The steps that were taken back to be shown again. Performed to their end, they bring the game to where it was.</summary>
internal sealed class Replay(GameplayController controller, Queue<GivenAnswer> steps)
{
    public bool IsOver => !SkipPassedSteps();

    /// <summary>Takes the game back to the start of the player's last turn, or not so far if he has seen more.</summary>
    public static bool TryRewind(GameplayController controller, int playerId, int knownSteps, out Replay replay)
    {
        // Whether a step was a choice decides what the back button takes back later.
        // Nobody has answered the steps that an effect has passed over.
        var how = controller.gameModel.Timeline.DoneActions.Where(step => step.PAD is not null)
            .Select(step => step.WasDoneAutomatical ? PerformType_Core.Automatically : PerformType_Core.Manually).Reverse().ToList();
        var newestFirst = controller.gameModel.UndoToPlayersLastTurn(playerId, out var isError, knownSteps);
        replay = new Replay(controller, new Queue<GivenAnswer>(newestFirst.Zip(how, (pad, way) => new GivenAnswer(pad, way)).Reverse()));
        return !isError;
    }

    /// <returns>False when the rules refuse the step.</returns>
    public bool TryPerformNext(out PerformedActionData_core pad)
    {
        SkipPassedSteps();
        var step = steps.Dequeue();
        pad = step.Action;
        return controller.PerformAction(pad, step.How) == ActionStatus_core.Ok;
    }

    /// <inheritdoc cref="TryPerformNext"/>
    public bool TryPerformRest()
    {
        while (!IsOver)
        {
            if (!TryPerformNext(out _))
                return false;
        }

        return true;
    }

    /// <summary>The rules pass some steps by themselves, right after the one before: those are done already.</summary>
    private bool SkipPassedSteps()
    {
        var game = controller.gameModel;
        while (steps.TryPeek(out var step)
            && step.Action is ConditionNotFullfilledPAD_Core or CancelPAD_Core or ConfirmPassActionToOtherPlayerPAD
            && (step.Action.OwnerPlayerId != game.GetFirstExpectedOwnerId() || game.IsActionLegal(step.Action) != ActionStatus_core.Ok))
            steps.Dequeue();
        return steps.Count > 0;
    }
}
