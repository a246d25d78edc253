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

    private bool CanRequestAiMoves => !Parent.IsOnlineGame || GameplayHelper.MultiplayerHelper.IsMasterClient;

    /// <summary>Who waits for another device watches the fight as long as it lasts.</summary>
    public override ViewController? WhichViewControllerShouldBeActiveNow() => _showsFight && IsDuringFight ? FightWindow : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Wait;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => ButtonInteractableResult.FALSE;

    /// <summary>The computer has given up instead of answering; it may be asked again.</summary>
    public void ResetVariables() => AIMoveRequested = false;

    protected override void OnEnter()
    {
        Listen<MoveReady>(handler => Parent.AiHelper.OnAIPlayerTurnCalculationReady += handler,
            handler => Parent.AiHelper.OnAIPlayerTurnCalculationReady -= handler, OnAiMoveCalculationReady);
        AllowPuttingFightAside();
        if (FightWindow.State == ViewState.CLOSED)
            RefreshFightViewsAfterCardsRevealed();
        MarkOnlyFighters();
        Parent.RefreshVisibleViews();
    }

    protected override void RefreshState()
    {
        StopCoroutineOnParent(_wordOnDelay);
        // Another device has become the master client, and may have moved already.
        if (!CanRequestAiMoves || Parent.MoveInfoManager.PeekFirstMoveInfoType() == MoveInfoType_core.NotLocal)
            DropRequest();
        if (Parent.MoveInfoManager.AnyMovesToDoLeft())
        {
            // Each animation has a watchdog of its own.
            HoldDecision(longest: null);
            StartCoroutineOnParent(PerformQueuedMoves());
            return;
        }

        if (!Parent.MoveInfoManager.SendCachedLocalPlayerMoveInfoIfNeeded())
            return;
        // A move may end in a drawn card, and another device may take long with the next one.
        if (Parent.IsOnlineGame)
            Parent.RefreshVisibleViews();
        if (!GameplayHelper.CanAnyAIMakeAnyMovesNow(out var player))
        {
            RefreshNotLocalPlayerState();
        }
        else if (!AIMoveRequested && CanRequestAiMoves && !Parent.IsComputingAhead)
        {
            AIMoveRequested = true;
            Parent.AiHelper.RequestMoveInfoForPlayer(player);
        }

        if (Parent.IsOnlineGame && !AIMoveRequested && FightWindow.CombatSummaryView.IsVisible)
            LetHimWaitAtResult();
        Parent.refreshTooltipBasedOnGameModelState(true);
        if (FindOwnerOfSmallStep() is { } owner)
            _wordOnDelay = StartCoroutineOnParent(TellWhoIsAwaited(owner));
    }

    protected override void OnExit()
    {
        DropRequest();
        Parent.RefreshVisibleViews();
    }

    private void DropRequest()
    {
        if (AIMoveRequested)
            Parent.AiHelper.CancelCalculation();
        AIMoveRequested = false;
    }

    /// <summary>The person whose device will take the next step, where the hint tells only the step.</summary>
    private int? FindOwnerOfSmallStep() =>
        Parent.IsOnlineGame && !AIMoveRequested && Duties.GetAutomaticAnswer(GameModel) is not null
        && new Duties([.. GameModel.Players.Select(player => player.Id)]).WaitsFor(GameModel) is { } owner && owner != LocalPlayerId
        && GameModel.GetPlayerType(owner) == PlayerType.Human
            ? owner
            : null;

    private Routine TellWhoIsAwaited(int playerId)
    {
        if (IsNewQuestion)
            yield return Wait.Seconds(PromptStep);
        Parent.TellWhoIsAwaited(playerId);
    }

    /// <summary>Shows a player who waits for another device how the fight stands.</summary>
    private void RefreshNotLocalPlayerState()
    {
        if (!Parent.IsOnlineGame || !IsNewQuestion)
            return;
        _showsFight = false;
        MarkOnlyFighters();
        switch (GameplayHelper.FightHelper.GetCurrentFightStateType())
        {
            case FightStateType.Invalid:
                DebugLogger_core.LogInfo("gra poza walka");
                PutFightAway();
                break;
            case FightStateType.DefenderSelectsCard:
                DebugLogger_core.LogInfo("gra w trakcie walki");
                RefreshAsBeforeDefenderSelectsCardState();
                break;
            case FightStateType.DuringFight or FightStateType.FightResolved or FightStateType.FightFinished:
                DebugLogger_core.LogInfo("gra w trakcie walki");
                RefreshAsShowFightSummary();
                break;
        }
    }

    private void RefreshAsBeforeDefenderSelectsCardState()
    {
        EngineLog.Write(LogKind.Note, nameof(RefreshAsBeforeDefenderSelectsCardState));
        if (GameModel.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender })
            return;
        CenterCameraOnFighters(true);
        if (attacker.FighterID.PlayerID == LocalPlayerId)
        {
            Hide(FightWindow);
            HeroesPanel.Show(true);
            RefreshSelectedCardFromAttack();
            return;
        }

        GameplayHelper.FightHelper.FillLabels(FightWindow, LocalPlayerId, attacker.SelectedCardID,
            defender.SelectedCardID != CardID.Invalid);
        GameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.GetLabelOf(attacker), attacker, beforeReveal: true);
        FightWindow.RefreshCombatValues(false);
        FightWindow.SetAsHidden();
        FightWindow.CombatSummaryView.Hide(false);
        ShowFightUnlessPutAside();
    }

    private void RefreshAsShowFightSummary()
    {
        EngineLog.Write(LogKind.Note, nameof(RefreshAsShowFightSummary));
        RefreshFightViewsAfterCardsRevealed();
        if (GameModel.GetFirstExpected() is FinishFightEAD)
            ShowResult();
        RefreshCardEffectsHoverAvailability();
        CenterCameraOnFighters(true);
        ShowFightUnlessPutAside();
    }

    private void ShowResult()
    {
        ViewControllersManager.AnimationsController.SetColorsForAllEffectsAsUsedEffects();
        FightWindow.CombatSummaryView.ShowWinnerOf(GameModel.CurrentFightInfo!, animateAll: false);
    }

    /// <summary>
    /// Who has the button that ends the fight may leave and come back meanwhile; without him it ends by itself. Before that somebody may
    /// owe a choice, and then the hint names him.
    /// </summary>
    private void LetHimWaitAtResult()
    {
        var reader = GameModel.GetFirstExpected() is FinishFightEAD ? GameplayHelper.MultiplayerHelper.FindAwaited() : null;
        FightWindow.CombatSummaryView.ShowWaiting(reader is { } player ? GameplayHelper.HintHelper.GetWaitMessage(player) : "");
    }

    private void ShowFightUnlessPutAside()
    {
        HintBar.FightTooltipController.RefreshFightPhase(null);
        _showsFight = true;
        if (Bar.State == ViewState.CLOSED)
            ShowFightWindow();
    }

    private void ShowFightWindow()
    {
        Show(FightWindow);
        HeroesPanel.Hide(true);
    }

    // After a computation without a result the computer is asked again; it counts its failures itself.
    private void OnAiMoveCalculationReady(object sender, int playerId, MoveInfo_core? moveInfo)
    {
        if (!AIMoveRequested)
            return;
        AIMoveRequested = false;
        if (moveInfo is not null && CanRequestAiMoves && !Parent.MoveInfoManager.AnyMovesToDoLeft()
            && Parent.MoveInfoManager.SendAIMoves(moveInfo))
        {
            moveInfo.MoveInfoType = MoveInfoType_core.AI;
            Parent.MoveInfoManager.AddMoveToQueue(moveInfo);
        }

        DecideNextState();
    }

    private Routine PerformQueuedMoves()
    {
        while (Parent.MoveInfoManager.GetNextMoveToDo() is { } move)
            yield return Wait.Inner(PerformAIOrNotLocalPlayerMoveInfo(move));
        DecideNextState();
    }

    private Routine PerformAIOrNotLocalPlayerMoveInfo(MoveInfo_core moveInfo)
    {
        foreach (var pad in moveInfo.Actions)
        {
            while (Parent.IsPaused)
                yield return Wait.NextFrame;
            if (Parent.PerformAction(pad, PerformType_Core.Manually, canSendMoveInfo: false) != ActionStatus_core.Ok)
            {
                var expected = GameModel.GenerateExpectedActionsList(pad.OwnerPlayerId).Select(action => action.GetType().Name + " ");
                DebugLogger_core.LogWarning($"Nie wykonano ruchu, oczekiwany {string.Concat(expected)}, otrzymany {pad.GetType().Name}");
                // The server has taken the move, so this screen has lost its game.
                if (Parent.IsOnlineGame)
                    Parent.RequestSceneReload("a move does not fit the game on the screen");
                yield break;
            }

            // What the local player is asked next is told when he can answer it. An animation with words of its own comes after this.
            if (Parent.ExpectedActionsForLocalPlayer.Count == 0)
                Parent.refreshTooltipBasedOnGameModelState(true);
            yield return Wait.Inner(Parent.ShowPerformed(pad));
            MarkOnlyFighters();
        }
    }
}
