/*
 * Performs the steps of the parent's replay in a coroutine, showing each before the next is taken
 * from the same replay object. RefreshState starts that coroutine, and a confirm click stops it
 * and performs the remaining steps at once. Both ways end in Finish, which either hands over to
 * the next state or asks for a scene reload when a step was refused.
 */
namespace Client;

/// <summary>
/// Shows the steps of a replay one by one, under its banner. The confirm button skips the rest. After its end the state stays current while
/// steps that follow by themselves are shown.
/// </summary>
public sealed class ReplayState : GameplayControllerState
{
    private RoutineHandle _replayCoroutine;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        Parent.ProceedingReplay ? ConfirmButtonType.Replay
        : Parent.ExpectedActionsForLocalPlayer.Count == 0 ? ConfirmButtonType.Wait
        : ConfirmButtonType.Check;

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => ButtonInteractableResult.TRUE;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => ButtonInteractableResult.FALSE;

    public override void OnConfirmButtonClicked()
    {
        if (Parent.Replay is not { } replay)
            return;
        // The coroutine has to stop before the rest is performed, since both advance the same
        // replay. Skipped steps get no animation, so the board is refreshed from the end result
        // afterwards.
        StopCoroutineOnParent(_replayCoroutine);
        ViewControllersManager.AnimationsController.StopAllAnimations();
        HintBar.ForceHideAndRestart();
        var isWhole = replay.TryPerformRest();
        Board.Refresh(false);
        Board.SetDefaultRotationToAllFighters(false);
        PutFightAway();
        Finish(isWhole);
    }

    protected override void OnEnter() => AllowPuttingFightAside();

    protected override void RefreshState()
    {
        if (Parent.Replay is not { } replay)
            return;
        // No time limit is given, because the replay lasts as long as its steps do; Finish makes
        // the decision when they are over.
        HoldDecision(longest: null);
        HintBar.SetPositionForReplayAnimationWindow(null);
        HintBar.ReplayAnimationController.PlayReplayAnimation();
        RefreshHand();
        Parent.RefreshVisibleViews();
        _replayCoroutine = StartCoroutineOnParent(PerformeReplayMoves(replay));
    }

    private Routine PerformeReplayMoves(Replay replay)
    {
        yield return Wait.While(() => FightWindow.IsAnimating);
        while (!replay.IsOver)
        {
            yield return Wait.Inner(ViewControllersManager.AnimationsController.AnimateStateTransition());
            while (Parent.IsPaused)
                yield return Wait.NextFrame;
            if (!replay.TryPerformNext(out var pad))
            {
                // The break keeps the loop's normal ending, Finish(true), from running after a
                // refused step.
                Finish(false);
                yield break;
            }

            yield return Wait.Inner(ShowStep(pad));
        }

        Finish(true);
    }

    private Routine ShowStep(PerformedActionData_core pad)
    {
        EngineLog.Write(LogKind.Note, pad.GetType().Name);
        if (pad is RevealCardsUsedToFightPAD)
            HintBar.SetPositionForReplayAnimationWindow(FightWindow);
        // What the local player was asked then would read as an order now, and what a step has told is over when the next one begins.
        var isOwnStepNext = GameModel.GetFirstExpectedOwnerId() == LocalPlayerId;
        // The step has been performed already, so "next" means the one after it. If that belongs
        // to the local player, the hint is hidden and stays so; if to another player outside a
        // fight, it is hidden and then refreshed; during a fight it is only refreshed.
        if (isOwnStepNext || !IsDuringFight)
            HintBar.Hide();
        var shown = Parent.ShowPerformed(pad);
        if (!isOwnStepNext)
            Parent.refreshTooltipBasedOnGameModelState(true);
        // Waiting comes after the hint's refresh, so the new hint doesn't have to wait for the
        // step's animation to end.
        yield return Wait.Inner(shown);
        if (HintBar.FightTooltipController.IsOpen)
            HintBar.FightTooltipController.RefreshFightPhase(null);
        MarkOnlyFighters();

        // The local player's own steps have no animation that would take his cards away.
        if (Hand.CardsScroll?.GetAllCardIDs().Except(Hand.GetCardsList(LocalPlayerId, removeCardsUsedInCombat: true)).Any() == true)
            Hand.RefreshForPlayerAfterStopsAnimating(LocalPlayerId);
        if (pad is FinishFightPAD)
        {
            PutFightAway();
            HintBar.RefreshTooltipMode(null);
            HintBar.SetPositionForReplayAnimationWindow(null);
        }
    }

    /// <summary>
    /// A refused step leaves early: neither ReplayFinished nor DecideNextState is called, and the
    /// reload takes their place.
    /// </summary>
    private void Finish(bool isWhole)
    {
        HintBar.ReplayAnimationController.StopReplayAnimation();
        if (!isWhole)
        {
            DebugLogger_core.LogError("The rules refuse a step of the replay.");
            Parent.RequestSceneReload("replay failed");
            return;
        }

        RefreshHand();
        RefreshFightViewsAfterCardsRevealed();
        Parent.ReplayFinished();
        DecideNextState();
    }
}
