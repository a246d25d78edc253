namespace Client;

// While a tutorial drives the game, its steps take the place of automatic answers, and each step that waits has a state of its own.
public sealed partial class GameplayController
{
    /// <summary>The step that the current state asks about.</summary>
    private int _askedStep = -1;

    /// <summary>None in a game that was not set up as a tutorial.</summary>
    public TutorialController? TutorialController { get; private set; }

    /// <summary>None once the tutorial has handed the game over.</summary>
    public TutorialController? RunningTutorial => gameModel.IsTutorialMode ? TutorialController : null;

    private void InitializeTutorial()
    {
        if (!gameModel.IsTutorialMode)
            return;
        TutorialController = TutorialController.Build(Object, TutorialChapters.All);
        TutorialController.InitializeTutorial(this, Views, gameModel);
    }

    /// <summary>Performs and shows steps up to the next one that waits, or to the end of the tutorial.</summary>
    private Routine PlayTutorialSteps()
    {
        while (RunningTutorial is { } tutorial && tutorial.CurrentStepId != _askedStep)
        {
            LeaveTutorialState();
            // What the last step has changed must be on the screen before the next one animates it.
            if (_refreshVisibleViewsRequested)
                RefreshViewsNow();
            var version = ModelVersion;
            if (tutorial.PerformAutomaticAction(forcePerform: false) != ActionStatus_core.Ok)
                _askedStep = tutorial.CurrentStepId;
            else if (ModelVersion != version)
                yield return Wait.Inner(ShowPerformed(gameModel.Timeline.GetLastPerformedAction()!));
        }
    }

    /// <summary>A state goes before the screen changes, so that it takes away only what it has put there itself.</summary>
    private void LeaveTutorialState()
    {
        _askedStep = -1;
        if (currentState is null)
            return;
        currentState.Exit();
        currentState = null;
        Views.UpperTooltipsController.Hide();
        RefreshMainButtons();
    }

    /// <summary>Takes back the steps that followed by themselves, and the one of the player that led to them.</summary>
    private void UndoTutorialSteps(TutorialController tutorial)
    {
        LeaveTutorialState();
        while (gameModel.Timeline.GetLastDoneTimelineElement() is { } last && UndoMoveInGameModel(-1))
        {
            Views.BoardController.Refresh(false);
            tutorial.OnTutorialUndo(last);
            if (last.WasDoneManually)
                break;
        }

        RefreshVisibleViews();
    }

    private void OnGamepadBackInTutorial()
    {
        if (currentState!.ShouldBackButtonBeInteractable() == ButtonInteractableResult.TRUE)
            OnBackButtonClicked();
        else if (gameModel.GetFirstExpected() is not TutorialClickButtonEAD click)
            Views.GamepadSelectableController.SelectDefaultSelectable();
        else if (click.ButtonToClick == TutorialGameplayButton.FightClose)
            Views.FightPhaseWindowController.Open();
    }
}
