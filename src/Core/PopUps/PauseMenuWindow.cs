namespace Core;

/// <summary>The menu over a running game. It only reports what was chosen, and closes.</summary>
public sealed class PauseMenuWindow : PopUpWindow
{
    private static PauseMenuWindow? _instance;

    public Button mainMenuButton = null!, startAgainButton = null!, lobbyButton = null!, replayButton = null!, achievementsButton = null!;
    public Button rulebookButton = null!, feedbackButton = null!, settingsButton = null!, rankingButton = null!, exitButton = null!;
    public List<Canvas> canvasesToHideWhenPauseIsActive = [];
    public SelectableComponent? defaultSelectableComponent;

    public event Action? OnCancelClicked, OnMainMenuClicked, OnStartAgainClicked, OnLobbyClicked, OnReplayClicked, OnAchievementsClicked;
    public event Action? OnRulebookClicked, OnFeedbackClicked, OnSettingsClicked, OnRankingClicked, OnExitClicked, OnMenuClosed, OnShowed;

    public static PauseMenuWindow? Instance => SingleInstance.Find(_instance);

    public static PauseMenuWindow Build(SceneObject? parent = null) => Ui.PopUp<PauseMenuWindow>(parent, "LKey_PauseTitle", (menu, body) =>
    {
        menu.CancelButton = Ui.Button(body, "LKey_PauseResume", ButtonKind.Main, "play");
        menu.replayButton = Choice("LKey_PauseReplay", "fast-forward-button", () => menu.OnReplayClicked);
        menu.rulebookButton = Choice("LKey_PauseRulebook", "open-book", () => menu.OnRulebookClicked);
        menu.settingsButton = Choice("LKey_PauseSettings", "gears", () => menu.OnSettingsClicked).Glyph(ActionType.NavigationRight);
        menu.feedbackButton = Choice("LKey_Feedback", "envelope", () => menu.OnFeedbackClicked);
        menu.achievementsButton = Choice("LKey_PauseAchievements", "trophy", () => menu.OnAchievementsClicked).Hidden();
        menu.rankingButton = Choice("LKey_PauseRanking", "podium", () => menu.OnRankingClicked).Hidden();
        menu.startAgainButton = Choice("LKey_PauseStartAgain", "anticlockwise-rotation", () => menu.OnStartAgainClicked);
        menu.mainMenuButton = Choice("LKey_Exit to main menu", "campfire", () => menu.OnMainMenuClicked);
        menu.lobbyButton = Choice("LKey_Lobby", "three-friends", () => menu.OnLobbyClicked);
        menu.exitButton = Choice("LKey_Exit", "exit-door", () => menu.OnExitClicked, ButtonKind.Danger);

        Button Choice(string key, string icon, Func<Action?> listeners, ButtonKind kind = ButtonKind.Menu) =>
            Ui.Button(body, key, kind, icon, () =>
            {
                listeners()?.Invoke();
                menu.Close();
            });
    }, width: 520, gap: 14);

    public void Show(bool isOnlineGame, bool isReplayAvailable = true, bool isStartAgainAvailable = true)
    {
        CancelButton?.Object.SetActive(true);
        replayButton.Object.SetActive(isReplayAvailable);
        lobbyButton.Object.SetActive(isOnlineGame);
        mainMenuButton.Object.SetActive(!isOnlineGame);
        startAgainButton.Object.SetActive(!isOnlineGame);
        canvasesToHideWhenPauseIsActive.ForEach(canvas => canvas.Enabled = false);
        ShowWindow();
        OnShowed?.Invoke();
    }

    public override void Close()
    {
        canvasesToHideWhenPauseIsActive.ForEach(canvas => canvas.Enabled = true);
        OnMenuClosed?.Invoke();
        base.Close();
    }

    public override void SelectDefaultSelectable()
    {
        if (defaultSelectableComponent?.Enter(NavigationDirection.DOWN) != true)
            base.SelectDefaultSelectable();
    }

    public override void OnCancelButtonClicked()
    {
        OnCancelClicked?.Invoke();
        base.OnCancelButtonClicked();
    }

    /// <summary>The key that has opened it closes it at once.</summary>
    protected override void OnEscape()
    {
        if (!IsClosing)
            OnCancelButtonClicked();
    }

    protected override void OnInstanceAwake() => SingleInstance.Claim(ref _instance, this);

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.NavigationRight)
            settingsButton.Submit();
        else if (buttonType is ActionType.Settings or ActionType.Back)
            CancelButton.Submit();
    }
}
