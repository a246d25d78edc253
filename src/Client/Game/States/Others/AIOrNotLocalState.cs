namespace Client;

/// <summary>
/// The local player has nothing to decide: asks the computer for its move or waits for another device, and plays queued moves action by
/// action.
/// </summary>
public sealed class AIOrNotLocalState : GameplayControllerState
{
    /// <summary>After so many seconds a step that needs no decision isn't coming by itself: its player holds it back, or is away.</summary>
    private const float PromptStep = 2;

    private RoutineHandle _wordOnDelay;
    private bool _showsFight;

    /// <summary>A queued move is being played.</summary>
    public bool AIOrNotLocalPlayerProceedingItsTurn => IsBusy;

    /// <summary>The computer was asked and has not answered yet.</summary>
    public bool AIMoveRequested { get; private set; }

    private bool CanRequestAiMoves => !parent.IsOnlineGame || gameplayHelper.MultiplayerHelper.IsMasterClient;

    /// <summary>Who waits for another device watches the fight as long as it lasts.</summary>
    public override ViewController? WhichViewControllerShouldBeActiveNow() => _showsFight && IsDuringFight ? FightWindow : null;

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
        stopCoroutineOnParent(_wordOnDelay);
        // Another device has become the master client, and may have moved already.
        if (!CanRequestAiMoves || parent.MoveInfoManager.PeekFirstMoveInfoType() == MoveInfoType_core.NotLocal)
            DropRequest();
        if (parent.MoveInfoManager.AnyMovesToDoLeft())
        {
            // Each animation has a watchdog of its own.
            HoldDecision(longest: null);
            startCoroutineOnParent(PerformQueuedMoves());
            return;
        }

        if (!parent.MoveInfoManager.SendCachedLocalPlayerMoveInfoIfNeeded())
            return;
        // A move may end in a drawn card, and another device may take long with the next one.
        if (parent.IsOnlineGame)
            parent.RefreshVisibleViews();
        if (!gameplayHelper.CanAnyAIMakeAnyMovesNow(out var player))
        {
            refreshNotLocalPlayerState();
        }
        else if (!AIMoveRequested && CanRequestAiMoves && !parent.IsComputingAhead)
        {
            AIMoveRequested = true;
            parent.AiHelper.RequestMoveInfoForPlayer(player);
        }

        if (parent.IsOnlineGame && !AIMoveRequested && FightWindow.CombatSummaryView.IsVisible)
            LetHimWaitAtResult();
        parent.refreshTooltipBasedOnGameModelState(true);
        if (FindOwnerOfSmallStep() is { } owner)
            _wordOnDelay = startCoroutineOnParent(TellWhoIsAwaited(owner));
    }

    protected override void onExit()
    {
        DropRequest();
        parent.RefreshVisibleViews();
    }

    private void DropRequest()
    {
        if (AIMoveRequested)
            parent.AiHelper.CancelCalculation();
        AIMoveRequested = false;
    }

    /// <summary>The person whose device will take the next step, where the hint tells only the step.</summary>
    private int? FindOwnerOfSmallStep() =>
        parent.IsOnlineGame && !AIMoveRequested && Duties.GetAutomaticAnswer(gameModel) is not null
        && new Duties([.. gameModel.Players.Select(player => player.Id)]).WaitsFor(gameModel) is { } owner && owner != localPlayerId
        && gameModel.GetPlayerType(owner) == PlayerType.Human
            ? owner
            : null;

    private Routine TellWhoIsAwaited(int playerId)
    {
        if (IsNewQuestion)
            yield return Wait.Seconds(PromptStep);
        parent.TellWhoIsAwaited(playerId);
    }

    /// <summary>Shows a player who waits for another device how the fight stands.</summary>
    private void refreshNotLocalPlayerState()
    {
        if (!parent.IsOnlineGame || !IsNewQuestion)
            return;
        _showsFight = false;
        MarkOnlyFighters();
        switch (gameplayHelper.FightHelper.GetCurrentFightStateType())
        {
            case FightStateType.Invalid:
                DebugLogger_core.LogInfo("gra poza walka");
                PutFightAway();
                break;
            case FightStateType.DefenderSelectsCard:
                DebugLogger_core.LogInfo("gra w trakcie walki");
                refreshAsBeforeDefenderSelectsCardState();
                break;
            case FightStateType.DuringFight or FightStateType.FightResolved or FightStateType.FightFinished:
                DebugLogger_core.LogInfo("gra w trakcie walki");
                refreshAsShowFightSummary();
                break;
        }
    }

    private void refreshAsBeforeDefenderSelectsCardState()
    {
        EngineLog.Write(LogKind.Note, nameof(refreshAsBeforeDefenderSelectsCardState));
        if (gameModel.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender })
            return;
        CenterCameraOnFighters(true);
        if (attacker.FighterID.PlayerID == localPlayerId)
        {
            Hide(FightWindow);
            HeroesPanel.Show(true);
            refreshSelectedCardFromAttack();
            return;
        }

        gameplayHelper.FightHelper.FillLabels(FightWindow, localPlayerId, attacker.SelectedCardID,
            defender.SelectedCardID != CardID.Invalid);
        gameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.GetLabelOf(attacker), attacker, beforeReveal: true);
        FightWindow.RefreshCombatValues(false);
        FightWindow.SetAsHidden();
        FightWindow.CombatSummaryView.Hide(false);
        ShowFightUnlessPutAside();
    }

    private void refreshAsShowFightSummary()
    {
        EngineLog.Write(LogKind.Note, nameof(refreshAsShowFightSummary));
        refreshFightViewsAfterCardsRevealed();
        if (gameModel.GetFirstExpected() is FinishFightEAD)
            ShowResult();
        refreshCardEffectsHoverAvailability();
        CenterCameraOnFighters(true);
        ShowFightUnlessPutAside();
    }

    private void ShowResult()
    {
        viewControllersManager.AnimationsController.SetColorsForAllEffectsAsUsedEffects();
        FightWindow.CombatSummaryView.ShowWinnerOf(gameModel.CurrentFightInfo!, animateAll: false);
    }

    /// <summary>
    /// Who has the button that ends the fight may leave and come back meanwhile; without him it ends by itself. Before that somebody may
    /// owe a choice, and then the hint names him.
    /// </summary>
    private void LetHimWaitAtResult()
    {
        var reader = gameModel.GetFirstExpected() is FinishFightEAD ? gameplayHelper.MultiplayerHelper.FindAwaited() : null;
        FightWindow.CombatSummaryView.ShowWaiting(reader is { } player ? gameplayHelper.HintHelper.GetWaitMessage(player) : "");
    }

    private void ShowFightUnlessPutAside()
    {
        HintBar.FightTooltipController.RefreshFightPhase(null);
        _showsFight = true;
        if (Bar.State == ViewState.CLOSED)
            showFightWindow();
    }

    private void showFightWindow()
    {
        Show(FightWindow);
        HeroesPanel.Hide(true);
    }

    // After a computation without a result the computer is asked again; it counts its failures itself.
    private void onAiMoveCalculationReady(object sender, int playerId, MoveInfo_core? moveInfo)
    {
        if (!AIMoveRequested)
            return;
        AIMoveRequested = false;
        if (moveInfo is not null && CanRequestAiMoves && !parent.MoveInfoManager.AnyMovesToDoLeft()
            && parent.MoveInfoManager.SendAIMoves(moveInfo))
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
            while (parent.IsPaused)
                yield return Wait.NextFrame;
            if (parent.PerformAction(pad, PerformType_Core.Manually, canSendMoveInfo: false) != ActionStatus_core.Ok)
            {
                var expected = gameModel.GenerateExpectedActionsList(pad.OwnerPlayerId).Select(action => action.GetType().Name + " ");
                DebugLogger_core.LogWarning($"Nie wykonano ruchu, oczekiwany {string.Concat(expected)}, otrzymany {pad.GetType().Name}");
                // The server has taken the move, so this screen has lost its game.
                if (parent.IsOnlineGame)
                    parent.RequestSceneReload("a move does not fit the game on the screen");
                yield break;
            }

            // What the local player is asked next is told when he can answer it. An animation with words of its own comes after this.
            if (parent.ExpectedActionsForLocalPlayer.Count == 0)
                parent.refreshTooltipBasedOnGameModelState(true);
            yield return Wait.Inner(parent.ShowPerformed(pad));
            MarkOnlyFighters();
        }
    }
}
