namespace Orvane.Logic;

// Taking back more than a player may: for replays, tests and tools.
public sealed partial class GameModel
{
    public override ActionStatus_core CanUndoLastDoneAction(int playerId, bool includeControllerActions)
    {
        var status = base.CanUndoLastDoneAction(playerId, includeControllerActions);
        if (status != ActionStatus_core.Ok)
            return status;
        // What a human answered in place of a computer player is final.
        var expected = Timeline.GetLastDoneTimelineElementFromDoneActions(playerId, includeControllerActions)!.EAD;
        return expected.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>() && GetPlayerType(expected.OwnerPlayerId).IsAI()
            ? ActionStatus_core.ActionCannotBeUndo
            : ActionStatus_core.Ok;
    }

    /// <summary>Takes back the newest step, whoever did it and whether or not its rules allow it.</summary>
    public ActionStatus_core FullUndo()
    {
        if (Timeline.GetLastDoneTimelineElement() is not { } step)
            return ActionStatus_core.UnknownError;
        var status = Undo(step, forceUndo: true);
        if (status != ActionStatus_core.Ok)
            DebugLogger_core.LogError("Błąd w savie, nie można zrobić undo (jakaś zmienna nie została zapisana/wczytana)");
        return status;
    }

    public void UndoWhileFuncTrue(Func<bool> condition)
    {
        while (condition() && FullUndo() == ActionStatus_core.Ok)
        {
        }
    }

    /// <summary>Goes back to where the last turn was about to start.</summary>
    public void FullUndoToLastStartTurn() => UndoWhileFuncTrue(() => GetFirstExpected() is not (null or StartYourTurnEAD));

    /// <summary>Goes back to where a human player was about to end his turn or his set-up.</summary>
    public void FullUndoToLastHumanEndTurn() => UndoWhileFuncTrue(() =>
        GetFirstExpected() is { } expected
        && (expected is not (EndYourTurnEAD or ConfirmAllStartChoicesEAD) || GetPlayerType(expected.OwnerPlayerId) != PlayerType.Human));

    /// <summary>
    /// Goes back to the beginning of the player's last turn that another player's turn followed. Answers what was taken back,
    /// newest first: performed from the last to the first, it brings the game back to where it was.
    /// </summary>
    /// <param name="knownSteps">So many steps are left as they are, from the start of the game on.</param>
    public List<PerformedActionData_core> UndoToPlayersLastTurn(int playerID, out bool isError, int knownSteps = 0)
    {
        isError = false;
        var takenBack = new List<PerformedActionData_core>();
        var otherTurnSeen = false;
        while (Timeline.DoneActions.Count > knownSteps && Timeline.GetLastDoneTimelineElement() is { EAD: not StartGameEAD } last)
        {
            if (last.EAD is StartYourTurnEAD start)
            {
                if (start.OwnerPlayerId == playerID && otherTurnSeen)
                    break;
                otherTurnSeen |= start.OwnerPlayerId != playerID;
            }

            isError = FullUndo() != ActionStatus_core.Ok;
            if (isError)
                break;
            // Copies of the game share the step, and performing an answer may write into it.
            takenBack.Add(last.PAD!.GetCopy());
        }

        return takenBack;
    }
}
