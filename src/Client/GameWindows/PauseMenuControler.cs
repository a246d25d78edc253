namespace Client;

/// <summary>
/// Answers the choices of the pause menu that need nothing of the running game: start again, the menus' windows, and exit.
/// </summary>
public sealed class PauseMenuControler : Component
{
    public static PauseMenuControler Build(MenuWindowsGameplayNavigator navigator, GamepadSelectableController gamepad)
    {
        var menu = PauseMenuWindow.Build();
        menu.OnStartAgainClicked += OnStartAgainClicked;
        menu.OnRulebookClicked += () => Open(WindowToLoad.Rulebook);
        menu.OnFeedbackClicked += () => Open(WindowToLoad.Feedback);
        menu.OnSettingsClicked += () => Open(WindowToLoad.Settings);
        menu.feedbackButton.Tooltip(FeedbackWindow.Tooltip);
        menu.OnExitClicked += () => ClosingQuestion.Ask(OrBack(App.Quit));
        menu.OnMenuClosed += () => menu.defaultSelectableComponent = null;
        menu.OnMenuClosed += gamepad.ComeBack;
        navigator.OnClosed += gamepad.ComeBack;
        return menu.Object.Add<PauseMenuControler>();

        void Open(WindowToLoad window)
        {
            navigator.Show(window);
            navigator.OnClosed += OnClosed;

            void OnClosed()
            {
                navigator.OnClosed -= OnClosed;
                ComeBack();
            }
        }
    }

    /// <summary>What the menu leads to leads back to it, with the focus where it was left.</summary>
    public static void ComeBack()
    {
        var menu = PauseMenuWindow.Instance;
        menu?.defaultSelectableComponent = menu.LastSelected;
        Show();
    }

    public static void Show() => PauseMenuWindow.Instance?.Show(
        GameModel.Instance?.GameData.GameNetworkMode == GameNetworkMode.Online, GameplayHelper.Instance?.Controller?.CanReplay == true);

    /// <summary>A new game with the same players, heroes and map; in the tutorial, the chapter in which the player is.</summary>
    public static void StartSameGameAgain()
    {
        if (GameModel.Instance?.TutorialData is { } tutorial)
            TutorialController.StartTutorial(tutorial.Arc, tutorial.Chapter);
        else if (GameModel.Instance?.GameData is NewGameData setUp)
            SceneLoader_core.Instance.LoadNewGame(setUp);
    }

    private static void OnStartAgainClicked() => PopUpWindowWithMessage.ShowStartAgainGameConfirmPopUp(OrBack(StartSameGameAgain));

    private static Action<bool> OrBack(Action confirmed) => isConfirmed => (isConfirmed ? confirmed : ComeBack)();
}
