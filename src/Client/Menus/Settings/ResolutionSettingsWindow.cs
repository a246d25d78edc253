namespace Client;

/// <summary>The size of the picture and whether it has a window. At the very first start it leads on to the choice of language.</summary>
public sealed class ResolutionSettingsWindow : MainMenuWindowTemplate_core
{
    private const int Fullscreen = 0, Borderless = 1, Windowed = 2;
    private const float OrdinaryDpi = 96;

    private static readonly string[] ModeKeys = ["LKey_Fullscreen", "LKey_Borderless", "LKey_Windowed"];

    private Dropdown _resolution = null!, _mode = null!;
    private Toggle _windowed = null!;
    private List<(int Width, int Height)> _sizes = [];
    private ScreenChoice _applied;

    private bool IsFirstStart => previousWindow is null && !GlobalPrefs_core.Instance.IsAnyLanguageSet;

    private ScreenChoice Selected => new(_sizes[_resolution.Value].Width, _sizes[_resolution.Value].Height, _windowed.IsOn);

    public static ResolutionSettingsWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ResolutionSettingsWindow>(parent, "LKey_Resolution", (window, page) =>
        {
            Forms.Narrow(page, sheet =>
            {
                window._resolution = Ui.FormRow(sheet, "sun", "LKey_Resolution", row => Ui.Dropdown(row, "Sizes"));
                window._mode = Ui.FormRow(sheet, "stack", "LKey_Screen Mode", row => Ui.Dropdown(row, "Modes"));
                window._windowed = Ui.FormToggle(sheet, "eye-target", "LKey_Windowed", changed: window.onModeToggleChanged);
            }).At(960, 490, 720); // high enough to cover the sun
            window._resolution.Changed += _ => window.updateButtonInteractability();
            window._mode.Changed += window.onModeDropdownValueChanged;
            Ui.MainButton(page, window, "LKey_Apply", "check-mark");
            window.Object.Add<LogsSender_core>();
        });

    public override void OnConfirmButtonClicked()
    {
        if (Selected != _applied)
        {
            (_applied = Selected).Apply();
            _mode.SetQuietly(_applied.IsWindowed ? Windowed : Borderless);
        }

        updateButtonInteractability();
        if (!IsFirstStart)
            return;
        // One language is no question.
        if (LanguageManager.GetSupportedLangugages() is [var only])
        {
            GlobalPrefs_core.Instance.Language = only;
            backToMainMenu();
        }
        else
        {
            mainMenuNavigator?.SwitchFromDefaultScreenToWindow(mainMenuNavigator.selectLanguageWindow);
        }
    }

    protected override void BecameActive()
    {
        _applied = ScreenChoice.Current;
        var current = (_applied.Width, _applied.Height);
        var legal = ScreenChoice.GetLegalResolutions(Screen.Resolutions, Screen.Scale * OrdinaryDpi, Object.Get<LogsSender_core>());
        _sizes = [.. legal.Append(current).Distinct().Order()];
        Fill(_resolution, [.. _sizes.Select(size => $"{size.Width}x{size.Height}")], _sizes.IndexOf(current));
        Fill(_mode, [.. ModeKeys.Select(key => LanguageManager.GetLocalized(key))],
            _applied.IsWindowed ? Windowed : Screen.Mode == ScreenMode.Exclusive ? Fullscreen : Borderless);
        _windowed.SetQuietly(_applied.IsWindowed);
        backButton!.Object.SetActive(!IsFirstStart);
        confirmButton!.Caption().Say(IsFirstStart ? "LKey_Next" : "LKey_Apply");
        updateButtonInteractability();
        base.BecameActive();
    }

    private static void Fill(Dropdown dropdown, string[] options, int selected)
    {
        dropdown.ClearOptions();
        dropdown.AddOptions(options);
        dropdown.SetQuietly(selected);
    }

    /// <summary>The box decides what is applied. List and box follow each other, so that they never disagree.</summary>
    private void onModeDropdownValueChanged(int mode)
    {
        _windowed.SetQuietly(mode == Windowed);
        updateButtonInteractability();
    }

    private void onModeToggleChanged(bool isWindowed)
    {
        _mode.SetQuietly(isWindowed ? Windowed : Borderless);
        updateButtonInteractability();
    }

    private void updateButtonInteractability() => confirmButton!.CustomInteractable = IsFirstStart || Selected != _applied;
}
