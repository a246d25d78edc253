namespace Client;

/// <summary>The large buttons of the main menu. One whose window the scene does not have is out of use.</summary>
public sealed class MainMenuButtons : Component
{
    private const float Width = 420, SecondsBetweenLooks = 60;

    public MainMenuWindowTemplate_core? localGameWindow, expansionsWindow;

    private MainMenu _menu = null!;
    private CustomInteractabilityButton_core _continue = null!, _playTutorial = null!, _tutorial = null!, _collection = null!;
    private CustomInteractabilityButton_core _online = null!, _lobby = null!, _account = null!;
    private FoldableMenu _localGame = null!;
    private OnlineMultiplayerIssueBadge _issueBadge = null!;
    private SceneObject _updateRequiredBox = null!;

    private MainMenuNavigator_core Navigator => _menu.mainMenuNavigator!;

    private static bool IsSignedIn => OnlineManager_core.Instance?.AuthorizationSystem.IsConnectedAndSignedIn == true;

    private static bool HasFinishedTutorial => Enumerable.Range(1, TutorialChapters.All.Count)
        .All(chapter => TutorialProgress.GetChapterProgress(TutorialChapters.Arc, chapter) == TutorialChapterProgress.Complete);

    public static MainMenuButtons Build(SceneObject page, MainMenu menu) => SceneObject.New<MainMenuButtons>("Buttons", page, view =>
    {
        var column = Ui.Arrange(view.Object, Axis.Y, gap: 20).Box(64, 290, Width);
        view._menu = menu;
        view._continue = Green(column, "LKey_Continue", "hourglass", view.Continue);
        view._playTutorial = Green(column, "LKey_Play Tutorial", "scroll-quill", () => menu.Open(view.Navigator.tutorialWindow));
        view._localGame = Group(column, "LKey_Local Game", "crossed-swords", entries =>
        {
            Entry(entries, "LKey_New Game", "perspective-dice-six-faces-random", () => menu.Open(view.localGameWindow));
            view._tutorial = Entry(entries, "LKey_Tutorial", "scroll-quill", () => menu.Open(view.Navigator.tutorialWindow));
        });
        view._localGame.foldOnStart = false;
        view._localGame.updateUnfoldOnStart = true;
        view._online = (CustomInteractabilityButton_core)Group(column, "LKey_Online Game", "globe", entries =>
        {
            view._lobby = Entry(entries, "LKey_Lobby", "three-friends", () => view.OpenSignedIn(view.Navigator.lobbyWindow));
            view._account = Entry(entries, "LKey_Account", "person", () => view.OpenSignedIn(view.Navigator.accountSettingsWindow));
        }).button!;
        view._collection = Plain(column, "LKey_Collection", "crown", () => menu.Open(view.expansionsWindow));
        Plain(column, "LKey_Exit", "exit-door", menu.AskToExit);

        view._issueBadge = OnlineMultiplayerIssueBadge.Build(view._online.Object.Parent!).Pin(left: Width + 20, top: 6);
        view._updateRequiredBox = Ui.Sheet(page, sheet =>
        {
            Ui.SectionHead(sheet, "LKey_Update Required");
            Ui.Text(sheet, "LKey_UpdateRequiredDesc", TextStyle.Body);
        }, padding: 24).Named("Update Required").Box(1100, 90, 480);
    });

    protected override void Created()
    {
        var saves = SavedGamesManager_core.Instance;
        saves.LookAgain();
        var hasTutorial = Navigator.tutorialWindow is not null;
        _continue.Object.SetActive(saves.IsAnyLocalGameUnfinished);
        _playTutorial.Object.SetActive(hasTutorial && !saves.IsAnyLocalGameSaved && !HasFinishedTutorial);
        _tutorial.CustomInteractable = hasTutorial;
        _collection.CustomInteractable = expansionsWindow is not null;
        foreach (var pack in DLCManagerSkirmora.Instance.GetDLCDataList(out _, forceGetFromDefaultData: true))
            EngineLog.Write(LogKind.Note, $"{pack.Category} {(SkirmoraDLC)pack.Name} ");
    }

    protected override void BecameActive()
    {
        GameVersionManager.Instance.OnVersionDataCheckedWithServer += ShowOnlineState;
        ShowOnlineState();
        Start(AskUntilAvailable());
        while (SavedGamesManager_core.Instance.TakeTrouble() is { } trouble)
            MainThread.Post(() => PopUpWindowWithMessage_core.ShowSavedGameTrouble(trouble));
    }

    protected override void BecameInactive()
    {
        if (GameVersionManager.IsInstanceActive())
            GameVersionManager.Instance.OnVersionDataCheckedWithServer -= ShowOnlineState;
        _localGame.foldOnStart = true;
    }

    /// <summary>Else only the online windows ask, and while online play is locked nobody gets there.</summary>
    private static Routine AskUntilAvailable()
    {
        while (true)
        {
            if (!GameVersionManager.Instance.IsOnlinePlayAvailable)
                GameVersionManager.Instance.CheckVersionWithServer();
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    /// <summary>The game may have gone, or become unreadable, since the menu was opened.</summary>
    private void Continue()
    {
        var saves = SavedGamesManager_core.Instance;
        saves.LookAgain();
        var games = saves.UnfinishedLocalGames;
        _continue.Object.SetActive(games.Length > 0);
        if (games.Length > 1)
            SavedGameQuestion.Ask(games);
        else if (games is [var slot])
            SceneLoader_core.Instance.LoadSavedGame(slot, OnlineManager_core.Instance);
        else if (saves.TakeTrouble() is { } trouble)
            PopUpWindowWithMessage_core.ShowSavedGameTrouble(trouble);
        else
            PopUpWindowWithMessage_core.Tell("LKey_No Saved Game");
    }

    private static CustomInteractabilityButton_core Green(SceneObject parent, string key, string icon, Action clicked) =>
        FromTheLeft(Ui.Button(parent, key, ButtonKind.Main, icon, clicked, TextStyle.MainButton)).Size(height: 84);

    private static CustomInteractabilityButton_core Plain(SceneObject parent, string key, string icon, Action? clicked) =>
        FromTheLeft(Ui.Button(parent, key, icon: icon, clicked: clicked));

    private static CustomInteractabilityButton_core Entry(SceneObject parent, string key, string icon, Action clicked) =>
        FromTheLeft(Ui.Button(parent, key, icon: icon, clicked: clicked, style: TextStyle.SmallButton)).Size(height: 52);

    private static CustomInteractabilityButton_core FromTheLeft(CustomInteractabilityButton_core button)
    {
        var row = button.Object.Get<LinearGroup>()!;
        row.Align = Align.MiddleLeft;
        row.Spacing = 20;
        return button;
    }

    private static FoldableMenu Group(SceneObject column, string key, string icon, Action<SceneObject> entries)
    {
        var group = Ui.Foldable(column, o => Plain(o, key, icon, null), entries);
        FoldableMenuButton.Build(group);
        return group;
    }

    private void OpenSignedIn(MainMenuWindowTemplate_core? window)
    {
        if (!IsSignedIn && ChosenServer.Address is null)
        {
            ServerQuestion.Ask(() => OpenSignedIn(window), mayBeNone: false);
            return;
        }

        if (!IsSignedIn && Navigator.signInWindow is ISignInWindow signIn)
            signIn.TargetWindowAfterLogin = window;
        _menu.Open(IsSignedIn ? window : Navigator.signInWindow);
    }

    private void ShowOnlineState()
    {
        var state = GameVersionManager.Instance.OnlineMultiplayerState;
        var isAvailable = VersionData.IsOnlinePlayAvailableForState(state);
        _online.CustomInteractable = state != OnlineMultiplayerState.UpdateRequired;
        _lobby.CustomInteractable = isAvailable;
        _account.CustomInteractable = isAvailable;
        _updateRequiredBox.SetActive(state == OnlineMultiplayerState.UpdateRequired);
        _issueBadge.RefreshBadgeForCurrentOnlimeMultiplayerState();
    }
}
