namespace Client;

/// <summary>The local player has nothing to decide: asks the computer for its move, and plays queued moves action by action.</summary>
public sealed class AIOrNotLocalState : GameplayControllerState
{
    /// <summary>A queued move is being played.</summary>
    public bool AIOrNotLocalPlayerProceedingItsTurn => IsBusy;

    /// <summary>The computer was asked and has not answered yet.</summary>
    public bool AIMoveRequested { get; private set; }

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Wait;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => ButtonInteractableResult.FALSE;

    /// <summary>The computer has given up instead of answering; it may be asked again.</summary>
    public void ResetVariables() => AIMoveRequested = false;

    protected override void onEnter()
    {
        Listen<MoveReady>(handler => parent.AiHelper.OnAIPlayerTurnCalculationReady += handler,
            handler => parent.AiHelper.OnAIPlayerTurnCalculationReady -= handler, onAiMoveCalculationReady);
        AllowPuttingFightAside();
        if (FightWindow.State == ViewState.CLOSED)
            refreshFightViewsAfterCardsRevealed();
        MarkOnlyFighters();
        parent.RefreshVisibleViews();
    }

    protected override void RefreshState()
    {
        if (parent.MoveInfoManager.AnyMovesToDoLeft())
        {
            // Each animation has a watchdog of its own.
            HoldDecision(longest: null);
            startCoroutineOnParent(PerformQueuedMoves());
            return;
        }

        if (!AIMoveRequested && gameplayHelper.CanAnyAIMakeAnyMovesNow(out var player))
        {
            AIMoveRequested = true;
            parent.AiHelper.RequestMoveInfoForPlayer(player);
        }

        parent.refreshTooltipBasedOnGameModelState(true);
    }

    protected override void onExit()
    {
        parent.AiHelper.CancelCalculation();
        parent.RefreshVisibleViews();
    }

    // After a computation without a result the computer is asked again; it counts its failures itself.
    private void onAiMoveCalculationReady(object sender, int playerId, MoveInfo_core? moveInfo)
    {
        AIMoveRequested = false;
        if (moveInfo is not null)
        {
            moveInfo.MoveInfoType = MoveInfoType_core.AI;
            parent.MoveInfoManager.AddMoveToQueue(moveInfo);
        }

        decideNextState();
    }

    private Routine PerformQueuedMoves()
    {
        while (parent.MoveInfoManager.GetNextMoveToDo() is { } move)
            yield return Wait.Inner(performAIOrNotLocalPlayerMoveInfo(move));
        decideNextState();
    }

    private Routine performAIOrNotLocalPlayerMoveInfo(MoveInfo_core moveInfo)
    {
        foreach (var pad in moveInfo.Actions)
        {
            if (!performAction(pad))
            {
                var expected = gameModel.GenerateExpectedActionsList(pad.OwnerPlayerId).Select(action => action.GetType().Name + " ");
                DebugLogger_core.LogWarning($"Nie wykonano ruchu, oczekiwany {string.Concat(expected)}, otrzymany {pad.GetType().Name}");
                yield break;
            }

            var shown = parent.ShowPerformed(pad);
            // What the local player is asked next is told when he can answer it.
            if (parent.ExpectedActionsForLocalPlayer.Count == 0)
                parent.refreshTooltipBasedOnGameModelState(true);
            yield return shown;
            if (pad is MoveFighterPAD or SwapFightersPAD or MasterOfDisguiseCardPAD or TeleportToFogPAD)
                yield return Wait.Inner(MoveFigures());
            MarkOnlyFighters();
        }
    }
}
