namespace Client;

/// <summary>The player's settings. Every change is stored and takes effect at once.</summary>
public sealed class SettingsWindow : MainMenuWindowTemplate_core
{
    /// <summary>What is stored is a length of time: the slowest fights have the largest number.</summary>
    private const float MaxCombatSpeed = 3;

    private const float RowGap = 6;

    /// <summary>In the order of <see cref="QualitySetting_core"/>.</summary>
    private static readonly string[] Qualities =
        ["LKey_Quality Automatic", "LKey_Quality Low", "LKey_Quality Medium", "LKey_Quality High"];

    private readonly List<Action> _updates = [];
    private (int Width, int Height) _shownSize;
    private SceneObject _extrasHead = null!, _betaRow = null!, _serverRow = null!;

    private static GlobalPrefs_core Settings => GlobalPrefs_core.Instance;

    public static SettingsWindow Build(SceneObject parent) => Ui.MenuWindow<SettingsWindow>(parent, "LKey_PauseSettings", (window, page) =>
    {
        Forms.Host(page, PlayerCharacterType.SherlockHolmesPlayer);
        Forms.Wide(page, window.BuildSoundAndDisplay, window.BuildGameAndExtras, height: 838);
    });

    /// <summary>The board does not scroll at the window's edge until the player asks for it.</summary>
    public static void RefreshDefaultSettings() => Settings.MapBorderScrolling = Settings.GetMapBorderScrolling(byDefault: false);

    protected override void BecameActive()
    {
        _serverRow.SetActive(mainMenuNavigator?.GetContext() != MenuContext.Gameplay);
        _betaRow.SetActive(DLCManagerSkirmora.Instance.HasBetaContent);
        _extrasHead.SetActive(_serverRow.ActiveSelf || _betaRow.ActiveSelf);
        UpdateControls();
        base.BecameActive();
    }

    /// <summary>The player may change the size of the window by hand.</summary>
    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (_shownSize != (Screen.Width, Screen.Height))
            UpdateControls();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        AnalyticsHelper_core.Instance.RefreshSettingsKeys();
    }

    private void BuildSoundAndDisplay(SceneObject column)
    {
        column.Get<LinearGroup>()!.Spacing = RowGap;
        Ui.SectionHead(column, "LKey_Settings Sound");
        Slider(column, "musical-notes", "LKey_Music", () => Settings.MusicVolume, volume => Settings.MusicVolume = volume);
        Slider(column, "speaker", "LKey_Effects", () => Settings.SoundFxVolume, volume => Settings.SoundFxVolume = volume)
            .Object.Add<PlaySoundOnRelease>();
        Ui.Space(column, 16);
        Ui.SectionHead(column, "LKey_Settings Display");
        Value(column, "globe", "LKey_Language", () => LanguageManager.GetLanguageNativeName(Settings.Language),
            () => SwitchToWindow(mainMenuNavigator!.selectLanguageWindow));
        Value(column, "sun", "LKey_Resolution", () => $"{Screen.Width}x{Screen.Height}",
            () => SwitchToWindow(mainMenuNavigator!.resolutionSettingsWindow))
            .SetActive(!PlatformVerifier.IsMobilePlatform);
        Choice(column, "magnifying-glass", "LKey_Picture Quality", Qualities, () => (int)QualitySettings_core.ChosenSetting, ChooseQuality);
        Toggle(column, "hourglass", "LKey_60 FPS", () => Settings.Force60FPS, on => Settings.Force60FPS = on);
        Toggle(column, "semi-closed-eye", "LKey_Colorblind Mode", () => Settings.ColorblindModeOn, on => Settings.ColorblindModeOn = on);
    }

    private void BuildGameAndExtras(SceneObject column)
    {
        column.Get<LinearGroup>()!.Spacing = RowGap;
        Ui.SectionHead(column, "LKey_Settings Game");
        Slider(column, "crossed-swords", "LKey_Combat Speed", () => 1 - GlobalPrefsExtensions.CombatSpeed / MaxCombatSpeed,
            speed => GlobalPrefsExtensions.CombatSpeed = (1 - speed) * MaxCombatSpeed);
        Toggle(column, "fast-forward-button", "LKey_Skip Animations", () => Settings.SkipOppnentsAnimations,
            on => Settings.SkipOppnentsAnimations = on);
        Toggle(column, "eye-target", "LKey_Follow Camera", () => Settings.FollowOpponentsCameraMovement,
            on => Settings.FollowOpponentsCameraMovement = on);
        Toggle(column, "treasure-map", "LKey_Border Scrolling", () => Settings.MapBorderScrolling, on => Settings.MapBorderScrolling = on);
        Ui.Space(column, 16);
        _extrasHead = Ui.SectionHead(column, "LKey_Settings Extras").Object.Parent!;
        _betaRow = Toggle(column, "padlock-open", "LKey_Beta Content", () => Settings.BetaModeEnabled, on => Settings.BetaModeEnabled = on);
        _serverRow = Value(column, "compass", "LKey_Server", ServerQuestion.GetShortName, () => ServerQuestion.Ask(UpdateControls));
    }

    private static void ChooseQuality(int quality)
    {
        if (quality == (int)QualitySetting_core.INVALID)
            QualitySettings_core.ResetQualitySetting();
        else
            QualitySettings_core.SetQualitySetting((QualitySetting_core)quality);
    }

    private void UpdateControls()
    {
        _shownSize = (Screen.Width, Screen.Height);
        _updates.ForEach(update => update());
    }

    private Slider Slider(SceneObject column, string icon, string text, Func<float> read, Action<float> write)
    {
        var slider = Ui.FormRow(column, icon, text, row => Ui.Slider(row, "Slider"));
        slider.Changed += write;
        _updates.Add(() => slider.SetQuietly(read()));
        return slider;
    }

    private SceneObject Toggle(SceneObject column, string icon, string text, Func<bool> read, Action<bool> write)
    {
        var toggle = Ui.FormToggle(column, icon, text, changed: write);
        _updates.Add(() => toggle.SetQuietly(read()));
        return toggle.Object;
    }

    private void Choice(SceneObject column, string icon, string text, string[] options, Func<int> read, Action<int> write)
    {
        var dropdown = Ui.FormRow(column, icon, text,
            row => Ui.Dropdown(row, "Choice", [.. options.Select(option => LanguageManager.GetLocalized(option))]).Size(256, 52));
        dropdown.Changed += write;
        _updates.Add(() => dropdown.SetQuietly(read()));
    }

    private SceneObject Value(SceneObject column, string icon, string text, Func<string> read, Action clicked)
    {
        var button = Forms.ValueRow(column, icon, text, clicked);
        _updates.Add(() => button.Caption().SayAsItIs(read()));
        return button.Object.Parent!;
    }

    /// <summary>Lets the player hear the volume that he has set.</summary>
    private sealed class PlaySoundOnRelease : Component, IPointerUp
    {
        public void OnPointerUp(PointerArgs e) => FxSingleton_core.Instance.PlayFx(SoundType_core.Click);
    }
}
