namespace Client;

/// <summary>Drives one game on the screen: the one road into the model, and the choice of the state that handles each moment.</summary>
public sealed partial class GameplayController : Component, ICameraLocker_core
{
    private const float HurriedSpeed = 5;

    private bool _refreshVisibleViewsRequested, _replaysAtStart;

    public GameModel gameModel { get; private set; } = null!;
    public ViewControllersManager viewControllersManager { get; private set; } = null!;
    public GameplayHelper gameplayHelper { get; private set; } = null!;
    public AIHelper AiHelper { get; private set; } = null!;
    public MoveInfoManager MoveInfoManager { get; private set; } = new();

    /// <summary>None before the first decision.</summary>
    public GameplayControllerState? currentState { get; private set; }

    public bool ShouldCameraBeLocked => currentState?.ShouldCameraBeLocked ?? false;

    /// <summary>The screen shows what somebody else does, or waits for it.</summary>
    public bool IsWatchingOthers => currentState is AIOrNotLocalState;

    /// <summary>A menu or a pop-up covers a local game: replay, computer and what follows by itself wait with their next step.</summary>
    public bool IsPaused => !IsOnlineGame && OrvaneInputManager.Instance.IsMenuOpen;

    /// <summary>Skipped animations still run, but in a rush: every view ends up as it would have.</summary>
    private bool SkipsAnimations => IsWatchingOthers && GlobalPrefs_core.Instance.SkipOppnentsAnimations && !IsOnlineGame && !IsPaused
        && !Views.AnimationsController.MustBeSeen;

    private ViewControllersManager Views => viewControllersManager;
    private PlayersPanelRightButtonsContent Buttons => Views.PlayersPanelController.PlayersPanelButtonContent;
    private int LocalPlayerId => gameplayHelper.GetLocalPlayerID();

    /// <param name="game">A new game, or one that goes on.</param>
    /// <param name="views">The screen.</param>
    /// <param name="replays">A game that goes on first shows what happened since the player's last turn.</param>
    public static GameplayController Build(GameModel game, ViewControllersManager views, bool replays = true) =>
        SceneObject.New<GameplayController>("Gameplay Controller", null, controller =>
        {
            controller._replaysAtStart = replays;
            controller.gameModel = game;
            controller.viewControllersManager = views;
            controller.Object.Add<NakamaLogsSender_core>();
            controller.AiHelper = SceneObject.New<AIHelper>("Computer Opponent", controller.Object);
        });

    /// <summary>However often it is asked for, the views are refreshed once, at the end of the frame.</summary>
    public void RefreshVisibleViews() => _refreshVisibleViewsRequested = true;

    protected override void FirstFrame()
    {
        Calm.WaitsForPlayer = () => IsWaitingForPlayer;
        Start(StartGame());
    }

    protected override void EveryFrame()
    {
        Time.Speed = SkipsAnimations ? HurriedSpeed : 1;
        currentState?.OnUpdate();
        if (IsAtRest)
            Views.PlayerCardsPanel.EarlyChoice = null;
        if (Input.Down(Key.Escape) && !OrvaneInputManager.Instance.IsLocked)
            OnEscape();
        TellOfSaves();
    }

    protected override void AfterUpdates()
    {
        if (_refreshVisibleViewsRequested)
            RefreshViewsNow();
        FollowLocksOfButtons();
        FollowQuestion();
    }

    protected override void Destroyed()
    {
        Time.Speed = 1;
        PressJudge.Ask(); // a dialogue of the tutorial may have taken any press
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            OrvaneInputManager.Instance.OnButtonDown -= OnControllerButtonDown;
        currentState?.Abandon();
        DetachOnlineRelatedListenersIfNeeded();
        if (GameplayHelper.Instance == gameplayHelper)
            GameplayHelper.Reset();
    }

    /// <summary>However the program ends, the game goes on where it was left.</summary>
    protected override void AppQuitting()
    {
        if (currentState is not null && TryCompleteGame())
            GameDataManager_core.MakeAutoSaveSync();
        WaitForServer();
    }

    private Routine StartGame()
    {
        _onlineSystemsProvider = IsOnlineGame ? OnlineManager_core.Instance : null;
        PrepareModel();
        gameplayHelper = GameplayHelper.CreateGameplayHelperInstance(new GameplayHelper(gameModel, Views, this));
        CacheExpectedForLocalPlayer();
        if (IsOut)
            _stepsKnownAtEntry = CountSeenSteps();
        gameplayHelper.AchievementsHelper.CountMissedSteps();
        InitializeTutorial();
        Views.Setup(gameModel);
        if (gameModel.IsTutorialMode)
            TutorialGuides.Build(Views);
        ListenToViews();
        RefreshVisibleViews();
        RefreshMainButtons();
        AnalyticsHelperExtensions.SetStartOrLoadGameKeys(gameModel, $"{GetTimeLimitInCurrentRoom()}");
        AttachOnlineRelatedListenersIfNeeded();
        if (IsLeaving)
            yield break;
        var loader = SceneLoader_core.Instance;
        yield return Wait.While(() => loader.IsSceneLoading || (IsOnlineGame && loader.IsLoadingScreenVisible));

        if (MenuScene.AsksAtFirstStart && !gameModel.IsTutorialMode)
            ControlsNote.Build(Views);
        UndoGameModelToValidStateForAIIfNeeded();
        var wasReloaded = ReloadedWithError;
        ReloadedWithError = false;
        if (!wasReloaded && !gameModel.IsTutorialMode)
        {
            _sceneReloadedDueToAIError = false;
            MakeAutoSave();
            if (_replaysAtStart && gameModel.GetFirstExpected() is not (StartGameEAD or EndGameEAD))
                PlayReplay();
            if (!ProceedingReplay && TryReturnToRoomsTester(errorOccurred: false, "OK - No replay to play"))
                yield break;
        }

        TellOfLostSteps();
        // A question in an opponent's turn doesn't fill the hand by itself.
        if (!gameModel.IsTutorialMode)
            Views.PlayerCardsPanel.RefreshForPlayer(LocalPlayerId, true);
        decideCurrentState();
        yield return Wait.Inner(ServeDecisions());
    }

    private void PrepareModel()
    {
        if (gameModel.IsGameInitlialized)
        {
            gameModel.InitializeAfterLoadFromSave();
            Views.BoardController.LoadBoard(gameModel.Board);
        }
        else
        {
            gameModel.CreateGame(Views.BoardController.GetBoardModel());
            gameModel.StartGame();
        }
    }

    // The views end with the scene, as the controller does: only the input hub outlives them.
    private void ListenToViews()
    {
        Views.CameraController.InjectCameraLocker(this);
        AiHelper.OnUndoGameModelToLegalAIStateRequested += OnUndoGameModelToLegalAIStateRequested;
        AiHelper.OnReloadGameplaySceneRequested += OnReloadGameRequested;
        AiHelper.OnAIPlayerTurnCalculationReady += OnMoveComputedAhead;
        Buttons.OnConfirmButtonClicked += OnConfirmClicked;
        Buttons.OnSkipButtonClicked += OnSkipButtonClicked;
        Views.PlayersPanelController.PlayersPanelLeftContent.OnBackButtonClicked += OnBackButtonClicked;
        Views.GetViewControllerThatShouldBeActiveNow += WhichViewControllerShouldBeActiveNow;
        Views.InfoAboutHeroWindow.OnClosed += OnInfoAboutHeroClosed;
        Views.AnimationsController.RequestRefreshTooltipMessageBasedOnGameModelState += refreshTooltipBasedOnGameModelState;
        Views.AnimationsController.IsProceedingReplay += () => ProceedingReplay;
        Views.AnimationsController.OnAnimationStuck += OnAnimationStuck;
        ListenToPauseMenu();
        ListenToLastQuestion();
        OrvaneInputManager.Instance.OnButtonDown += OnControllerButtonDown;
    }

    private void OnAnimationStuck()
    {
        RefreshViewsNow();
        Views.PlayerCardsPanel.RefreshForPlayer(LocalPlayerId, true);
    }

    private void RefreshViewsNow()
    {
        _refreshVisibleViewsRequested = false;
        Views.BoardController.Refresh(true);
        RefreshGameModelInfoInControllers();
        Views.UpperMenuPanel.Refresh();
        Views.PlayersPanelController.Refresh();
        Views.FighterUICanvasController.Refresh();
        Views.PlayerCardsPanel.RefreshIfTurnOwnerChanged();
        Views.CurrentActiveViewController?.Refresh(true);
        Views.PlayerCardsPanel.CardsScroll?.RefreshCardsDescriptionAddons();
        Views.PlayerCardsPanel.CardsScroll?.RefreshCardsAttackTypesStatus(gameModel.CardManager);
    }

    private void RefreshGameModelInfoInControllers()
    {
        Views.BoardController.RefreshHasCharacterOnSpaces();
        Views.BoardController.RefreshHasFogOnSpaces();
    }
}
