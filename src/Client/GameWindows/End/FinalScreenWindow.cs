namespace Client;

/// <summary>The end of a game: the result, the heroes of the local side, and the ways on.</summary>
public sealed class FinalScreenWindow : ViewController
{
    private const float EntranceTime = 1.4f, DropHeight = 700;

    private ScoringScreenVariant _screen = null!;
    private Button _mainMenuButton = null!, _playAgainButton = null!;
    private Tween? _entrance;
    private bool _isGamepadPressed;
    private double _shownSince;

    public event Action? OnExitToMenuClicked;

    public enum GameResult { Invalid, Victory, Defeat }

    public static FinalScreenWindow Build(SceneObject canvas) => Ui.Window<FinalScreenWindow>(canvas, (window, body) =>
    {
        window.view!.ClosedScale = 1;
        window._screen = ScoringScreenVariant.Build(body, row =>
        {
            window._mainMenuButton =
                Ui.Button(row, "LKey_Exit to main menu", icon: "exit-door", clicked: () => window.OnExitToMenuClicked?.Invoke(),
                style: TextStyle.WindowTitle).Size(height: 64).MinWidth(320).Glyph(ActionType.Next);
            window._playAgainButton = Ui.Button(row, "LKey_Play Again Button", ButtonKind.Main, "crossed-swords", OnPlayAgainClicked,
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
            SoundType.Play(sound, ReturnMusic);
        _playAgainButton.Object.SetActive(!isOnlineGame && !tutorialGame);
        _mainMenuButton.Caption().Say(isOnlineGame ? "LKey_Lobby" : "LKey_Exit to main menu");
    }

    public override void Refresh(bool animating = true) { }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        _isGamepadPressed = true;
        if (buttonType == ActionType.Next)
            _mainMenuButton.SubmitIfMeant();
        else if (buttonType == ActionType.SpecialAction02 && _playAgainButton.Object.ActiveSelf)
            _playAgainButton.SubmitIfMeant();
    }

    // After the input has been handed out, so that the press that brings the buttons doesn't also hit one. Who still presses what was here
    // before has not seen the result.
    protected override void AfterUpdates()
    {
        if ((Input.AnyDown || _isGamepadPressed) && !Hub.IsCovered(Object) && !PressJudge.IsTooSoonFor(_shownSince))
            SkipEntrance();
        _isGamepadPressed = false;
    }

    protected override void Destroyed() => _entrance?.Kill();

    /// <summary>Who has left meanwhile hears that of the next scene.</summary>
    private static void ReturnMusic()
    {
        if (!SceneLoader_core.Instance.IsLoadingScreenVisible)
            SceneMusic.FadeIn();
    }

    private static void OnPlayAgainClicked() => PauseMenuControler.StartSameGameAgain();

    /// <summary>The buttons come last, and can't be hit before they are seen.</summary>
    private void StartFinalAnimations()
    {
        _shownSince = Time.Watched;
        _entrance?.Kill();
        _screen.Buttons.FadeActive(false, 0);
        ShowEntrance(0);
        _entrance = Tweens.To(() => 0, ShowEntrance, EntranceTime, EntranceTime).Ease(Ease.Linear).OnComplete(() =>
        {
            _entrance = null;
            ShowButtons(Theme.Move);
        });
    }

    /// <summary>The ribbon springs up under the sun, the heroes drop onto it, and the rays burst out.</summary>
    private void ShowEntrance(float time)
    {
        var herald = _screen.Herald;
        herald.Ribbon.Place.LocalScale = new Vector3(Ease.OutBack.At(time / 0.35f));
        herald.Stage.Alpha = Math.Clamp(time / 0.25f, 0, 1);
        foreach (var hero in _screen.Heroes)
        {
            var height = DropHeight * (1 - Ease.OutBack.At((time - 0.3f) / 0.5f));
            hero.Rect!.AnchoredPosition = hero.Rect.AnchoredPosition with { Y = Herald.FigureHeight + height };
        }

        herald.Rays.Place.LocalScale = new Vector3(Ease.OutBack.At((time - 0.75f) / 0.5f));
    }

    /// <summary>Who doesn't want to wait gets everything at once.</summary>
    private void SkipEntrance()
    {
        if (_entrance is null)
            return;
        _entrance.Kill();
        _entrance = null;
        ShowEntrance(EntranceTime);
        ShowButtons(Theme.Move);
    }

    private void ShowButtons(float seconds)
    {
        _screen.Buttons.FadeActive(true, seconds);
        SelectDefaultSelectable();
    }
}
