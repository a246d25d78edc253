namespace Client;

// Confirm, back and skip. They keep no state: each refresh asks the current state anew.
public sealed partial class GameplayController
{
    private bool _buttonsTookInput;
    private ViewController? _buttonsBroughtUp;
    private (GameplayControllerState? State, int Steps) _question;

    private IReadOnlyList<GivenAnswer> Skip => GivenAnswer.ByOneClick(new SkipPAD_Core(gameModel.GetFirstExpectedOwnerId()));

    /// <summary>A replay is shown without a pause, and yet can be skipped.</summary>
    private bool TakesInput =>
        !IsAskingOnceMore && (IsAtRest || (currentState is ReplayState && ProceedingReplay && !IsLeaving));

    /// <summary>
    /// The window that the state needs, while it is put aside: confirm and back then only bring it up. Who waits for somebody else has back
    /// for it, as a lit button with an hourglass would ask him for something.
    /// </summary>
    private ViewController? HiddenWindow =>
        WhichViewControllerShouldBeActiveNow() is { State: not ViewState.OPENED } hidden ? hidden : null;

    public void RefreshMainButtons()
    {
        RefreshSkipButtonVisibility();
        RefreshBackAndConfirmButtonsInteractability();
        RefreshConfirmButtonIconType();
    }

    public void RefreshBackAndConfirmButtonsInteractability()
    {
        _buttonsTookInput = TakesInput;
        _buttonsBroughtUp = HiddenWindow;
        var confirm = _buttonsTookInput && currentState?.WhatIconTypeShouldConfirmButtonShow() != ConfirmButtonType.Wait;
        var back = _buttonsTookInput;
        string? warning = null;
        if (_buttonsTookInput && _buttonsBroughtUp is null && currentState is { } state)
        {
            confirm = state.ShouldConfirmButtonBeInteractable() == ButtonInteractableResult.TRUE;
            back = Decide(state.ShouldBackButtonBeInteractable(), !gameModel.IsTutorialMode && gameplayHelper.NextSteps.CanGoBack);
            if (confirm && !gameModel.IsTutorialMode)
                warning = FindWarning(state.ConfirmedSteps);
        }

        Buttons.SetConfirmButtonInteractable(confirm);
        Buttons.SetConfirmButtonWarning(warning);
        // It does the same as Confirm.
        Views.FightPhaseWindowController.CombatSummaryView.SetCloseButtonWarning(warning);
        Views.PlayersPanelController.PlayersPanelLeftContent.SetBackButtonInteractable(back);
    }

    public void RefreshConfirmButtonIconType() => Buttons.SetConfirmButtonIcon(
        _showsAutomaticSteps || currentState is null
            ? RunningTutorial?.ConfirmButtonType ?? ConfirmButtonType.Check
            : currentState.WhatIconTypeShouldConfirmButtonShow(),
        true);

    public void RefreshSkipButtonVisibility()
    {
        // There the steps show and hide it.
        if (gameModel.IsTutorialMode)
            return;
        var canSkip = CanSkipNow();
        Buttons.SetSkipButtonVisible(canSkip, true);
        // The sign fades away with its button.
        if (canSkip)
            Buttons.SetSkipButtonWarning(FindWarning(Skip));
    }

    private static bool Decide(ButtonInteractableResult answer, bool otherwise) =>
        answer == ButtonInteractableResult.NOT_IMPLEMENTED ? otherwise : answer == ButtonInteractableResult.TRUE;

    private bool CanSkipNow() => CanCurrentActionForLocalPlayerBeSkipped && TakesInput
        && currentState is { } state && state.ShouldSkipButtonBeVisible() != ButtonInteractableResult.FALSE;

    /// <summary>Animations begin and windows come and go without telling the controller.</summary>
    private void FollowLocksOfButtons()
    {
        if (currentState is not null && (_buttonsTookInput != TakesInput || _buttonsBroughtUp != HiddenWindow))
            RefreshMainButtons();
    }

    /// <summary>Tells since when the question on the screen can be read. A replay is one, too: whether to see it.</summary>
    private void FollowQuestion()
    {
        var isReplay = currentState is ReplayState;
        var question = (State: currentState, Steps: isReplay ? 0 : gameModel.Timeline.DoneActions.Count);
        if (!TakesInput || IsWatchingOthers || question == _question)
            return;
        // Without a further step, the player has only gone back.
        PressJudge.Ask(isKnown: question.Steps <= _question.Steps && !isReplay, currentState!.TakesAnyPress);
        Views.PlayerCardsPanel.Refusal.Hide();
        _question = question;
    }

    // While automatic steps are shown, the state's question is a thing of the past.
    private ViewController? WhichViewControllerShouldBeActiveNow() =>
        _showsAutomaticSteps ? null : currentState?.WhichViewControllerShouldBeActiveNow();

    private void OnConfirmClicked()
    {
        if (!TakesInput || !PressJudge.Answers(Buttons.ConfirmButton))
            return;
        if (HiddenWindow is { } hidden)
        {
            currentState!.OnViewControllerOpenRequested(hidden, out _);
            // The next press would answer what the window asks.
            Buttons.ConfirmButton.Renew();
        }
        else if (currentState!.ShouldConfirmButtonBeInteractable() == ButtonInteractableResult.TRUE)
            Confirm(currentState.ConfirmedSteps, currentState.OnConfirmButtonClicked);
        RefreshMainButtons();
    }

    private void OnBackButtonClicked()
    {
        if (!IsAtRest)
            return;
        if (HiddenWindow is { } hidden)
            currentState!.OnViewControllerOpenRequested(hidden, out _);
        else if (WhichViewControllerShouldBeActiveNow() is null
            && Views.CurrentActiveViewController is { State: ViewState.OPENED } open && CanEscapeFrom(open))
            currentState!.OnViewControllerCloseRequested(open);
        else if (RunningTutorial is { } tutorial)
            tutorial.OnDefaultUndoClick();
        else if (currentState!.ShouldBackButtonBeInteractable() != ButtonInteractableResult.FALSE)
            UndoMove(LocalPlayerId);
        RefreshMainButtons();
    }

    private void OnSkipButtonClicked()
    {
        if (CanSkipNow() && PressJudge.Answers(Buttons.SkipButton))
            Confirm(Skip, currentState!.OnSkipButtonClicked);
    }

    /// <summary>For the answer of a button: the player counts on it, and on all that he has chosen before.</summary>
    private void Confirm(Action answer)
    {
        MoveInfoManager.Confirm();
        answer();
    }

    private void OnInfoAboutHeroClosed(ViewController window) => decideCurrentState();
}
