namespace Client;

// Performing, skipping and taking back. Nothing here animates; only the player's own undo asks for a decision.
public sealed partial class GameplayController
{
    private const int TheGame = LogicConsts_core.ControllerActionPlayerID;
    private const int MaxUndoActionsForAI = 50;

    /// <summary>Grows with every action that is performed or taken back.</summary>
    public int ModelVersion { get; private set; }

    /// <param name="canSendMoveInfo">False for the actions of a move that the server has already.</param>
    public ActionStatus_core PerformAction(PerformedActionData_core pad, PerformType_Core performedType, bool canSendMoveInfo = true)
    {
        // The game has been saved for the last time, but banners and flights still report their end while the screen is covered.
        if (IsLeaving)
            return ActionStatus_core.UnknownError;
        // A refresh that is still due from the step before would show the new health ahead of its animation.
        if (_refreshVisibleViewsRequested && pad is DealDamagePAD or RecoverHealthPAD)
            RefreshViewsNow();
        var step = gameModel.Timeline.DoneActions.Count;
        var status = gameModel.PerformAction(pad, performedType);
        if (status == ActionStatus_core.Ok)
        {
            ModelVersion++;
            if (!ProceedingReplay)
                Record(pad);
            if (!ProceedingReplay && canSendMoveInfo)
                SendIfOnline(pad, step, performedType);
        }

        FollowModel();
        return status;
    }

    public ActionStatus_core SkipCurrentAction(PerformType_Core skipType, int playerId) =>
        PerformAction(new SkipPAD_Core(playerId), skipType);

    public bool CanCurrentActionForLocalPlayerBeSkipped =>
        ExpectedActionsForLocalPlayer.Any(action => action.CanBeSkipped == SkipStateType_core.CanBeSkipped);

    /// <summary>One step back, and no decision.</summary>
    /// <param name="playerId">Whose step it must be; -1 for anybody's.</param>
    public bool UndoMoveInGameModel(int playerId)
    {
        // What the server has is final, whatever the rules say.
        var isUndone = MoveInfoManager.IsHeldBack(gameModel.Timeline.DoneActions.Count - 1)
            && gameModel.UndoAction(playerId) == ActionStatus_core.Ok;
        if (isUndone)
            ModelVersion++;
        MoveInfoManager.RemoveUndonePADs(gameModel.Timeline.DoneActions.Count);
        FollowModel();
        return isUndone;
    }

    /// <summary>Takes back the player's last choice with all that followed from it by itself.</summary>
    /// <returns>Whether the state had something of its own to take back instead.</returns>
    public bool UndoMove(int playerId)
    {
        if (currentState?.Undo() == true)
            return true;
        if (RunningTutorial is { } tutorial)
        {
            UndoTutorialSteps(tutorial);
        }
        else if (gameplayHelper.NextSteps.CanGoBack)
        {
            var choice = gameModel.AllLastDoneTimelineElements[0].Id;
            while (gameModel.Timeline.GetLastDoneTimelineElement() is { } last && UndoMoveInGameModel(playerId) && last.Id != choice)
            {
            }

            Views.PlayerCardsPanel.ResetBoostValues(true);
            // From the result of a fight it goes back into the phase before.
            Views.UpperTooltipsController.FightTooltipController.RefreshFightPhase(null);
        }

        decideCurrentState();
        return false;
    }

    /// <summary>Whether the last choice in the game was this player's, and neither it nor anything after it is final.</summary>
    public bool canUndoLastAction(int playerId) => playerId == LocalPlayerId && gameplayHelper.NextSteps.IsLastChoiceOpen;

    private void FollowModel()
    {
        ForgetLastQuestion();
        CacheExpectedForLocalPlayer();
        RefreshGameModelInfoInControllers();
    }

    private void Record(PerformedActionData_core pad)
    {
        gameplayHelper.AchievementsHelper.AddStatsOrAchievementComponentsIfNeeded(pad);
        if (gameModel.CanActionBeUndo(gameModel.Timeline.GetLastDoneActionWithCertainPAD(pad)) == ActionStatus_core.Ok
            || !ShouldAutosaveBeMadeNow(pad))
            return;
        // Only together with a save: a game that goes on from its last one must not earn the same again.
        gameplayHelper.AchievementsHelper.CheckAndProceedAchievementsAndStatsUpdate();
        MakeAutoSave();
    }

    private void OnUndoGameModelToLegalAIStateRequested()
    {
        Object.Get<LogsSender_core>()!.SendLogToServer("Auto log", FeedbackType.AutoLog, sendLastSave: true);
        ForgetComputation();
        UndoGameModelToValidStateForAIIfNeeded();
        decideCurrentState();
    }

    /// <summary>The computer plans an action as a whole, so it is taken back to where its last one began.</summary>
    private void UndoGameModelToValidStateForAIIfNeeded()
    {
        if (gameModel.GameNetworkMode != GameNetworkMode.Local || gameModel.GetFirstExpected() is ConfirmEndGameEAD
            || GetCurrentStateType() != DecideCurrentStateActionType.AIOrNotLocalPlayerState)
            return;
        PerformedActionData_core? earliest = null;
        for (var undone = 0; undone <= MaxUndoActionsForAI; undone++)
        {
            var last = gameModel.Timeline.GetLastPerformedAction();
            if (!UndoLastAIActionIfNeeded())
                break;
            earliest = last;
            DebugLogger_core.LogInfo("Undoing AI move..");
        }

        // What the rules have passed by themselves right after a final step can't be answered by anybody.
        if (earliest is ConditionNotFullfilledPAD_Core or CancelPAD_Core)
            PerformAction(earliest, PerformType_Core.Automatically);
        RefreshVisibleViews();
    }

    /// <summary>Not what the person has answered in place of the computer: a fight that he has put away stays away.</summary>
    private bool UndoLastAIActionIfNeeded() =>
        gameModel.Timeline.GetLastDoneTimelineElement()?.EAD is { OwnerPlayerId: var owner } step
        && (owner == TheGame || gameModel.GetPlayerType(owner).IsAI())
        && !step.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>()
        && UndoMoveInGameModel(-1);
}
