namespace Client;

// Showing again what has happened since the local player's last turn began.
public sealed partial class GameplayController
{
    private int _stepsKnownAtEntry;

    /// <summary>The game is taken back, and not yet where it was. Nothing is saved or counted meanwhile.</summary>
    public bool ProceedingReplay => Replay is not null;

    public bool AIOrNotLocalPlayerProceedingItsTurn => currentState is AIOrNotLocalState { AIOrNotLocalPlayerProceedingItsTurn: true };

    internal Replay? Replay { get; private set; }

    /// <summary>Who is out has no more turns, so his replay begins where he has left the game.</summary>
    private bool IsOut => Duties.IsOut(gameModel, LocalPlayerId);

    /// <summary>Not while something else is being shown or the computer is at work, and not before anything has happened.</summary>
    public bool CanReplay => !ProceedingReplay && !gameModel.WasGameSetupAsTutorial && LocalPlayerId != -1
        && (currentState is null || IsWaitingForPlayer || IsWaitingForOtherDevice)
        && gameModel.Timeline.DoneActions.Count > _stepsKnownAtEntry
        && gameModel.Timeline.GetLastDoneTimelineElement() is { EAD: not StartGameEAD };

    public void PlayReplay()
    {
        if (!CanReplay)
            return;

        try
        {
            StartReplay();
        }
        catch (Exception fault)
        {
            // The game may be half taken back; the saved one is whole.
            DebugLogger_core.LogError($"Błąd przy odtwarzaniu powtórki {fault}");
            RequestSceneReload($"Błąd podczas odtwarzania powtórki: {fault.Message}");
        }
    }

    public void ReplayFinished()
    {
        if (TryReturnToRoomsTester(errorOccurred: false, "OK"))
            return;
        Replay = null;
        RefreshVisibleViews();
        decideCurrentState();
    }

    /// <summary>Without him, only an online game goes on.</summary>
    private int CountSeenSteps() =>
        IsOnlineGame ? GlobalPrefs_core.Instance.GetStepsSeenInRoom(gameModel.RoomId ?? "") : gameModel.Timeline.DoneActions.Count;

    private void RememberSeenSteps()
    {
        if (IsOnlineGame && IsOut && !ProceedingReplay && gameModel.RoomId is { } room)
            GlobalPrefs_core.Instance.SetStepsSeenInRoom(room, gameModel.Timeline.DoneActions.Count);
    }

    private void StartReplay()
    {
        currentState?.Exit();
        currentState = null;
        if (!Replay.TryRewind(this, LocalPlayerId, _stepsKnownAtEntry, out var replay))
        {
            DebugLogger_core.LogError("Błąd podczas cofania ruchów");
            RequestSceneReload("Błąd podczas cofania ruchów");
            return;
        }

        ModelVersion++;
        if (!replay.IsOver)
        {
            Replay = replay;
            Views.UpperTooltipsController.ForceHideAndRestart();
            Views.BoardController.Refresh(false);
            // The cards that lie open there are yet to be played.
            if (Views.FightPhaseWindowController is { State: not ViewState.CLOSED } fight)
            {
                fight.Close(animating: false);
                fight.ClearCheckboxes();
            }

            // Nor may a question that is on its way out go on showing the card that it was about.
            foreach (var question in Views.viewControllers.OfType<AskingWindow>().Where(window => window.Object.ActiveInHierarchy))
                question.Close(animating: false);
        }

        FollowModel();
        AnswerAhead();
        decideCurrentState();
    }
}
