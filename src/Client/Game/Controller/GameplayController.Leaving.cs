namespace Client;

// The ways out of the scene: the pause menu, the main menu, and a new start after a fault.
public sealed partial class GameplayController
{
    private const string UnsavedGameKey = "LKey_Unsaved Game";

    private static bool _sceneReloadedDueToAIError;

    private bool _hasAskedForScene;

    /// <summary>What this scene holds must not be saved: the last save is better, or the player has given up.</summary>
    private bool _isGivenUp;

    /// <summary>The duel after the tutorial can't be continued.</summary>
    private bool IsNeverSaved => gameModel is { WasGameSetupAsTutorial: true, IsTutorialMode: false } && !Duties.IsOver(gameModel);

    /// <summary>The player has begun something online that he hasn't confirmed.</summary>
    private bool HasOpenChoice => MoveInfoManager.HeldSteps.Any(step => step.IsOpenChoice);

    /// <summary>The player has confirmed something that the server may not have.</summary>
    private bool IsServerSilent => _onlineSystemsProvider?.RoomSystem.GameplaySystem.WaitForOwnMoves().IsCompleted == false;

    /// <summary>Whoever stays away for five minutes has lost it.</summary>
    private bool IsLiveGame => _room?.GetTimeLimit() == LiveGame.Limit;

    private string GameIsKeptKey => IsLiveGame ? "LKey_Live Game Is Kept" : "LKey_Online Game Is Kept";

    /// <summary>The scene is on its way out, and the game stands still.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>The scene is being built anew because of a fault: it neither saves nor replays at its start.</summary>
    public static bool ReloadedWithError { get; private set; }

    /// <summary>For a game that is shown from its middle: the next scene neither saves nor replays at its start.</summary>
    public static void StartNextSceneWithoutReplay() => ReloadedWithError = true;

    /// <summary>Forgets what one scene tells the next.</summary>
    public static void Reset() => ReloadedWithError = _sceneReloadedDueToAIError = false;

    /// <param name="endScoringSeen">The player comes from the final screen.</param>
    public void ExitToMenuOrLobby(bool endScoringSeen = false)
    {
        if (_hasAskedForScene)
            return;
        var isWhole = TryCompleteGame();
        LeaveOnlineRoom(endScoringSeen);
        LoadMenu(isWhole, (int)(IsOnlineGame ? WindowToLoad.Lobby : WindowToLoad.MainMenu));
    }

    /// <summary>The player gives up a game on this device: it is over, counts as lost, and leaves nothing to continue.</summary>
    public void Surrender()
    {
        if (_hasAskedForScene)
            return;
        _isGivenUp = true;
        gameplayHelper.AchievementsHelper.CountSurrender();
        SavedGamesManager_core.Instance.DeleteCurrentOpenedGame();
        LoadMenu(makeAutoSave: false, (int)WindowToLoad.MainMenu);
    }

    /// <summary>What becomes of the game when the player ends the program now; nothing is to be said of most games.</summary>
    /// <param name="isLoss">He loses something by it that he would keep if he stayed.</param>
    public string GetNoteOnLeaving(out bool isLoss)
    {
        var loss = Duties.IsOver(gameModel) ? null
            : IsNeverSaved ? PopUpWindowWithMessage.StartAgainGameConfirm
            : HasOpenChoice ? "LKey_Unsent Action"
            : IsServerSilent ? "LKey_Unanswered Action"
            : !IsOnlineGame && !TryKeepGame() ? UnsavedGameKey
            : null;
        isLoss = loss is not null;
        var kept = !IsOnlineGame || Duties.IsOver(gameModel) ? null : GameIsKeptKey;
        return string.Join('\n', new[] { loss, kept }.OfType<string>().Select(LanguageManager.GetLocalized));
    }

    public void RequestSceneReload(string reason) => ReloadSceneIfNeeded(withError: true, reason);

    /// <summary>For another language. An online game comes from the server, and the steps that are held back are done again.</summary>
    public void RebuildScreen()
    {
        const string Reason = "the screen is built anew";
        var wasReplaying = ProceedingReplay;
        if (IsOnlineGame)
        {
            ReloadOnlineGame(Reason);
        }
        else if (!TryCompleteGame())
        {
            ReloadSceneIfNeeded(withError: false, Reason);
        }
        else if (TryEndScene())
        {
            if (!wasReplaying)
                StartNextSceneWithoutReplay();
            // Not from the last save, which lacks the steps that can still be taken back.
            SceneLoader_core.Instance.ReloadGameplayScene(gameModel);
        }
    }

    /// <summary>
    /// For who leaves: a game that is taken back for a replay must not be saved like that, and a server gets what the player has confirmed.
    /// </summary>
    /// <returns>False when it can't be saved.</returns>
    public bool TryCompleteGame()
    {
        MoveInfoManager.SendConfirmed();
        _isGivenUp |= Replay?.TryPerformRest() == false;
        return !_isGivenUp;
    }

    private void ReloadSceneIfNeeded(bool withError, string reason, bool mayReplay = true)
    {
        if (TryReturnToRoomsTester(withError, reason) || !TryEndScene())
            return;
        _isGivenUp = true;
        KeepUnsentSteps(MoveInfoManager.HeldSteps);
        ReloadedWithError = withError || !mayReplay;
        DebugLogger_core.LogInfo("ReloadGameplayScene, reason: " + reason);
        SceneLoader_core.Instance.ReloadGameplayScene(IsOnlineGame, true, _onlineSystemsProvider);
    }

    /// <summary>While the rooms tester runs, a game neither plays on nor reloads: its first outcome goes back to the tester.</summary>
    /// <returns>False in ordinary play.</returns>
    private bool TryReturnToRoomsTester(bool errorOccurred, string description)
    {
        if (!RoomTesterState_core.IsAutomaticTestModeOn)
            return false;
        if (TryEndScene())
            LoadTestRoomScene(errorOccurred, description);
        return true;
    }

    private static void LoadTestRoomScene(bool errorOccurred, string description)
    {
        var tester = RoomTesterState_core.Instance!;
        tester.ErrorOccured = errorOccurred;
        tester.BackFromGameplay = true;
        tester.AddMessage(description);
        SceneLoader_core.Instance.LoadRoomTesterScene(errorOccurred, description);
    }

    private void LoadMenu(bool makeAutoSave, int window)
    {
        if (TryEndScene())
            SceneLoader_core.Instance.LoadMainMenu(makeAutoSave, window);
    }

    /// <returns>False when another scene is asked for already.</returns>
    private bool TryEndScene()
    {
        if (_hasAskedForScene)
            return false;
        _hasAskedForScene = true;
        StopCoroutinesOnExit();
        DetachOnlineRelatedListenersIfNeeded();
        return true;
    }

    private void StopCoroutinesOnExit()
    {
        IsLeaving = _isDeciding = true;
        AiHelper.CancelCalculation();
        Views.KillAllCoroutines();
        StopAll();
    }

    private void OnReloadGameRequested()
    {
        if (_sceneReloadedDueToAIError)
        {
            ForgetComputation();
            decideCurrentState();
            return;
        }

        _sceneReloadedDueToAIError = true;
        RequestSceneReload("bląd w AI. AI nie potrafiło kilkukrotnie odpowiedzieć prawidłowo na ruch");
    }

    private void ListenToPauseMenu()
    {
        if (PauseMenuWindow.Instance is not { } menu)
            return;
        menu.OnReplayClicked += PlayReplay;
        menu.OnLobbyClicked += () =>
        {
            AnalyticsHelper_core.Instance.SetCrashReportLog("Exit to lobby");
            AskBeforeLeaving(() => ExitToMenuOrLobby(), PauseMenuControler.ComeBack);
        };
        menu.OnMainMenuClicked += () => AskBeforeLeaving(() => ExitToMenuOrLobby(), PauseMenuControler.ComeBack);
    }

    /// <summary>Leaves at once where nothing is lost by it.</summary>
    public void AskBeforeLeaving(Action leave, Action? stay = null)
    {
        if (IsNeverSaved)
            PopUpWindowWithMessage.ShowLoseGameConfirmPopUp(Leave);
        else if (IsLiveGame && !Duties.IsOver(gameModel))
            PopUpWindowWithMessage_core.ShowAreYouSureWantToExitLiveGamePopup(GiveUp);
        else if (HasOpenChoice)
            AskBeforeLoss("LKey_Unsent Action", Leave); // what he has confirmed is sent
        else if (!IsOnlineGame && !Duties.IsOver(gameModel) && !TryKeepGame())
            AskBeforeLoss(UnsavedGameKey, LeaveUnsaved);
        else
            leave();

        void GiveUp(bool confirmed)
        {
            if (confirmed)
                GiveUpSeat();
            Leave(confirmed);
        }

        void LeaveUnsaved(bool confirmed)
        {
            _isGivenUp |= confirmed;
            Leave(confirmed);
        }

        void Leave(bool confirmed)
        {
            if (confirmed)
                leave();
            else
                stay?.Invoke();
        }
    }

    private static void AskBeforeLoss(string loss, Action<bool> answered) =>
        PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(answered, LanguageManager.GetLocalized(loss), isLoss: true);

    private void OnEscape()
    {
        if (Views.ReturnDraggedCard() || PopUpWindow.TakeEscape() || IsLeaving)
            return;
        var cover = OrvaneInputManager.Instance.Cover;
        if (cover is CardDetailsView)
            Views.PlayerCardsPanel.ClearCurrentlyFocusedCard();
        else if ((cover ?? Views.CurrentActiveViewController) is ViewController { State: ViewState.OPENED } window && CanEscapeFrom(window))
            window.RequestClosing();
        else if (cover is null or FinalScreenWindow or Defeat2vs2Window)
            PauseMenuControler.Show(); // the others go by themselves
    }

    // A question stays until it is answered, and nothing would bring the last two back.
    private bool CanEscapeFrom(ViewController window) =>
        window != WhichViewControllerShouldBeActiveNow()
        && window is not (FightPhaseWindowController or MaximizeOtherWindow or OverviewAndSelectCardsWindow or FinalScreenWindow
            or Defeat2vs2Window);
}
