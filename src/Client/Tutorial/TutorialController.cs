namespace Client;

/// <summary>
/// The tutorial on the game screen. It keeps what steps have set for the views, on stacks, so that going back restores it.
/// </summary>
public sealed class TutorialController : TutorialController_core
{
    public const int LocalPlayerId = 0;

    private readonly Stack<(ConfirmButtonType Type, ButtonInteractableResult Result)> _confirmButton = new();
    private readonly Stack<int> _currentIndicatorIndex = new();
    private readonly Stack<FightData> _fightStack = new();
    private bool _isGoingBack;

    /// <summary>Where the mouse has pressed the back button of a dialog.</summary>
    private Vector2? _wentBackAt;

    private double _wentBackTime;

    public GameplayController gameplayController { get; private set; } = null!;
    public ViewControllersManager viewControllersManager { get; private set; } = null!;
    public GameModel Game => gameplayController.gameModel;
    public FightHelper FightHelper => gameplayController.gameplayHelper.FightHelper;
    public PlayerCardsPanel Hand => viewControllersManager.PlayerCardsPanel;
    public BoardController Board => viewControllersManager.BoardController;
    public FightPhaseWindowController FightWindow => viewControllersManager.FightPhaseWindowController;
    public FightTooltipController FightStrip => viewControllersManager.UpperTooltipsController.FightTooltipController;
    public AnimationsController Animations => viewControllersManager.AnimationsController;

    /// <summary>A step keeps its own text in the hint.</summary>
    public bool KeepTooltipOverwritten { get; set; }

    /// <summary>Is added to the move value on the player's panel.</summary>
    public int VirtualBoostValue { get; set; }

    public ConfirmButtonType ConfirmButtonType => _confirmButton.TryPeek(out var top) ? top.Type : ConfirmButtonType.Check;

    public ButtonInteractableResult ConfirmButtonInteractableResult =>
        _confirmButton.TryPeek(out var top) ? top.Result : ButtonInteractableResult.FALSE;

    public static TutorialController Build(SceneObject parent, IReadOnlyList<ScriptableTutorialChapter_core> chapters) =>
        SceneObject.New<TutorialController>("Tutorial", parent, tutorial => tutorial.tutorialChapters = chapters);

    /// <summary>None for a chapter that can't exist.</summary>
    public static NewGameData? GetTutorialNewGameData(int arc, int chapterId) => arc != 0 || chapterId < 1 ? null : new()
    {
        MapType = MapType.Sarpedon,
        PlayersData =
        [
            new NewPlayerData("King Arthur", PlayerCharacterType.KingArthurPlayer, PlayerType.Human),
            new NewPlayerData("Alice", PlayerCharacterType.AlicePlayer, PlayerType.AIEasy),
        ],
        TutorialData = new TutorialData_core { TutorialMode = TutorialMode.Enabled, Arc = 0, Chapter = (short)chapterId },
    };

    public static void StartTutorial(int arc, int chapter)
    {
        if (GetTutorialNewGameData(arc, chapter) is { } setUp)
            SceneLoader_core.Instance.LoadNewGame(setUp, OnlineManager_core.Instance);
    }

    public void InitializeTutorial(GameplayController controller, ViewControllersManager views, GameModel model)
    {
        gameplayController = controller;
        viewControllersManager = views;
        InitializeTutorial(model);
    }

    public void SetNewConfirmButtonState(ConfirmButtonType type, ButtonInteractableResult result) => _confirmButton.Push((type, result));

    public void UndoNewConfirmButtonState() => _confirmButton.TryPop(out _);

    public void SetCurrentIndicatorIndex(int index) => _currentIndicatorIndex.Push(index);

    public void RemoveCurrentIndicatorIndex() => _currentIndicatorIndex.TryPop(out _);

    /// <summary>The action of the turn that is lit; -1 for none.</summary>
    public int GetCurrentIndicatorIndex() => _currentIndicatorIndex.TryPeek(out var index) ? index : -1;

    public void SetCurrentFight(FightData fight) => _fightStack.Push(fight);

    public void RemoveCurrentFight() => _fightStack.TryPop(out _);

    public FightData? GetCurrentFight() => _fightStack.TryPeek(out var fight) ? fight : null;

    public bool IsThereAnyActionToUndo() => Game.Timeline.DoneActions.Any(step => step.WasDoneManually);

    public bool NextButtonShouldBeVisible() => Game.GetFirstExpected() is TutorialDialogEAD;

    /// <summary>Does nothing while steps are being shown: their animations would end in a game that has gone back.</summary>
    public override void UndoInGameplay()
    {
        if (!IsTutorialEnabled || !IsThereAnyActionToUndo() || !(_isGoingBack || gameplayController.IsWaitingForPlayer))
            return;
        _isGoingBack = true;
        gameplayController.UndoMove(-1);
        _isGoingBack = false;
    }

    /// <summary>For the back button of a dialog, which lies elsewhere on the next one.</summary>
    public void GoBackByClick()
    {
        _wentBackAt = OrvaneInputManager.Instance.CurrentControllType == ControllType.MOUSE_OR_TOUCH ? Input.Mouse : null;
        _wentBackTime = Time.Now;
        UndoInGameplay();
    }

    /// <summary>
    /// Who soon clicks again at the same place means the back button, though it has gone from there. Later he has read, and reads on.
    /// </summary>
    /// <returns>Whether the click was such a one.</returns>
    public bool GoesBackAgain()
    {
        const float HandAtRest = 12, SoonAfter = 2;
        if (_wentBackAt is not { } place || Vector2.Distance(place, Input.Mouse) > HandAtRest || Time.Now - _wentBackTime > SoonAfter)
        {
            _wentBackAt = null;
            return false;
        }

        _wentBackTime = Time.Now;
        UndoInGameplay();
        return true;
    }

    public void ForgetBackClick() => _wentBackAt = null;

    public void CompleteChapter(int arc, int chapter)
    {
        if (!IsTutorialEnabled || TutorialProgress.GetChapterProgress(arc, chapter) == TutorialChapterProgress.Complete)
            return;
        TutorialProgress.SetChapterAsComplete(arc, chapter);
        viewControllersManager.NotificationsPanel.RequestShowNotification(new()
        {
            Title = LanguageManager.GetLocalized("LKey_Chapter Completed"),
            Message = LocalizationHelper.GetTutorialCompleteMessage(arc, chapter),
            MainImage = SpritesManager.GetTutorialChapterSprite(arc, chapter),
        });
    }

    protected override ActionStatus_core PerformAutomaticActionOnGameplayController(PerformedActionData_core pad,
        PerformType_Core performType) =>
        gameplayController.PerformAction(pad, performType);

    protected override void RefreshViews()
    {
        Board.Refresh(false);
        gameplayController.RefreshVisibleViews();
        Hand.RefreshForPlayer(LocalPlayerId, true);
    }
}
