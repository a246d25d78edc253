namespace Client;

/// <summary>The end of a game: the result, the heroes of the local side, and the ways on.</summary>
public sealed class FinalScreenWindow : ViewController
{
    private const float FloatTime = 2, HeroesTime = 2, ButtonsTime = 1;

    private ScoringScreenVariant _screen = null!;
    private Button mainMenuButton = null!, playAgainButton = null!;
    private Tween? _entrance;
    private bool _isGamepadPressed;

    public event Action? OnExitToMenuClicked;

    public enum GameResult { Invalid, Victory, Defeat }

    public static FinalScreenWindow Build(SceneObject canvas) => Ui.Window<FinalScreenWindow>(canvas, (window, body) =>
    {
        window.view!.ClosedScale = 1;
        window._screen = ScoringScreenVariant.Build(body, row =>
        {
            window.mainMenuButton =
                Ui.Button(row, "LKey_Exit to main menu", icon: "exit-door", clicked: () => window.OnExitToMenuClicked?.Invoke(),
                style: TextStyle.WindowTitle).Size(height: 64).MinWidth(320).Glyph(ActionType.Next);
            window.playAgainButton = Ui.Button(row, "LKey_Play Again Button", ButtonKind.Main, "crossed-swords", onPlayAgainClicked,
                TextStyle.WindowTitle).MinWidth(320).Glyph(ActionType.SpecialAction02);
        });
    }, shade: 0);

    public void SetupFinalScreen(IReadOnlyList<PlayerCharacterType>? playerCharacterTypes, GameResult gameResult, bool isOnlineGame,
        bool tutorialGame)
    {
        if (playerCharacterTypes is null)
            return;
        if (playerCharacterTypes.Count is not (1 or 2))
            DebugLogger_core.LogError("Invalid number of heroes in a team!");
        _screen.SetupScoringScreen(playerCharacterTypes, gameResult);
        StartFinalAnimations();
        var hero = playerCharacterTypes.ElementAtOrDefault(0);
        if ((gameResult == GameResult.Victory ? HeroVoices.Victory(hero) : SoundType.EndGameDefeat) is { } sound)
            SoundType.Play(sound);
        playAgainButton.Object.SetActive(!isOnlineGame && !tutorialGame);
        mainMenuButton.Caption().Say(isOnlineGame ? "LKey_Lobby" : "LKey_Exit to main menu");
    }

    public override void Refresh(bool animating = true) { }

    protected override void onControllerButtonDown(ActionType buttonType)
    {
        if (PopUpWindow.IsAnyPopupInstanceVisible())
            return;
        _isGamepadPressed = true;
        if (buttonType is ActionType.Next or ActionType.SpecialAction02)
            SkipEntrance();
        if (buttonType == ActionType.Next)
            mainMenuButton.Submit();
        else if (buttonType == ActionType.SpecialAction02 && playAgainButton.Object.ActiveSelf)
            playAgainButton.Submit();
    }

    // After the input has been handed out, so that the press that brings the buttons doesn't also hit one.
    protected override void AfterUpdates()
    {
        if (Input.AnyDown || _isGamepadPressed)
            SkipEntrance();
        _isGamepadPressed = false;
    }

    protected override void Destroyed() => _entrance?.Kill();

    private static void onPlayAgainClicked() => PauseMenuControler.StartSameGameAgain();

    /// <summary>
    /// The result sinks to its place, the heroes appear behind it, and last the buttons, which can't be hit before they are seen.
    /// </summary>
    private void StartFinalAnimations()
    {
        var (ribbon, stage, buttons) = (_screen.Herald.Ribbon.Rect!, _screen.Herald.Stage, _screen.Buttons);
        _entrance?.Kill();
        ribbon.AnchoredPosition = new Vector2(0, Herald.SunHeight);
        stage.Alpha = 0;
        buttons.FadeActive(false, 0);
        _entrance = new Sequence()
            .Append(Tweens.Anchored(ribbon, new Vector2(0, Herald.RibbonHeight), FloatTime).Ease(Ease.InQuad))
            .Append(Tweens.Fade(stage, 1, HeroesTime).Ease(Ease.Linear))
            .OnComplete(() =>
            {
                _entrance = null;
                ShowButtons(ButtonsTime);
            });
    }

    /// <summary>Who doesn't want to wait gets everything at once.</summary>
    private void SkipEntrance()
    {
        if (_entrance is null)
            return;
        _entrance.Kill();
        _entrance = null;
        Tweens.Anchored(_screen.Herald.Ribbon.Rect!, new Vector2(0, Herald.RibbonHeight), Theme.Move);
        Tweens.Fade(_screen.Herald.Stage, 1, Theme.Move);
        ShowButtons(Theme.Move);
    }

    private void ShowButtons(float seconds)
    {
        _screen.Buttons.FadeActive(true, seconds);
        SelectDefaultSelectable();
    }
}
