namespace Client;

/// <summary>The size of the picture and whether it has a window. At the very first start it leads on to the choice of language.</summary>
public sealed class ResolutionSettingsWindow : MainMenuWindowTemplate_core
{
    private const float OrdinaryDpi = 96;

    private SelectableDropdown _resolution = null!;
    private Toggle _windowed = null!;
    private List<(int Width, int Height)> _legal = [], _sizes = [];
    private ScreenChoice _current;

    private bool IsFirstStart => _previousWindow is null && !GlobalPrefs_core.Instance.IsAnyLanguageSet;

    private ScreenChoice Selected => new(_sizes[_resolution.Value].Width, _sizes[_resolution.Value].Height, _windowed.IsOn);

    public static ResolutionSettingsWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ResolutionSettingsWindow>(parent, "LKey_Resolution", (window, page) =>
        {
            Forms.Narrow(page, sheet =>
            {
                window._resolution = Ui.FormRow(sheet, "sun", "LKey_Resolution", row => Ui.Dropdown(row, "Sizes"));
                window._windowed = Ui.FormToggle(sheet, "stack", "LKey_Windowed", changed: _ => window.ShowSizes());
            }).At(960, 446, 720); // high enough to cover the sun
            window._resolution.Changed += _ => window.UpdateButtonInteractability();
            Ui.MainButton(page, window, "LKey_Apply", "check-mark");
            window.Object.Add<LogsSender_core>();
        });

    public override void OnConfirmButtonClicked()
    {
        if (Selected != _current)
            Selected.Apply();
        if (!IsFirstStart)
            return;
        // One language is no question.
        if (LanguageManager.GetSupportedLangugages() is [var only])
        {
            GlobalPrefs_core.Instance.Language = only;
            BackToMainMenu();
        }
        else
        {
            mainMenuNavigator?.SwitchFromDefaultScreenToWindow(mainMenuNavigator.selectLanguageWindow);
        }
    }

    protected override void BecameActive()
    {
        _legal = ScreenChoice.GetLegalResolutions(Screen.Resolutions, Screen.Scale * OrdinaryDpi, Object.Get<LogsSender_core>());
        ShowCurrent();
        backButton!.Object.SetActive(!IsFirstStart);
        confirmButton!.Caption().Say(IsFirstStart ? "LKey_Next" : "LKey_Apply");
        base.BecameActive();
    }

    /// <summary>Follows what was applied, as far as the system agrees, and what the player does to the window by hand.</summary>
    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (ScreenChoice.Current != _current)
            ShowCurrent();
    }

    private void ShowCurrent()
    {
        _current = ScreenChoice.Current;
        _windowed.SetQuietly(_current.IsWindowed);
        ShowSizes();
    }

    /// <summary>Only a window has a size of its own. Without one the picture is as large as the screen.</summary>
    private void ShowSizes()
    {
        var shown = _windowed.IsOn ? ScreenChoice.Window : ScreenChoice.FullScreen;
        var size = (shown.Width, shown.Height);
        _sizes = [size];
        if (_windowed.IsOn)
        {
            // Some screens have only their own size, and a window as large as that must get smaller again.
            if (ScreenChoice.Usual is { HasRoom: true } usual)
                _sizes.Add((usual.Width, usual.Height));
            _sizes = [.. _sizes.Concat(_legal).Distinct().Order()];
        }

        _resolution.Close();
        _resolution.ClearOptions();
        _resolution.AddOptions([.. _sizes.Select(each => $"{each.Width}x{each.Height}")]);
        _resolution.SetQuietly(_sizes.IndexOf(size));
        _resolution.CustomInteractable = _windowed.IsOn;
        UpdateButtonInteractability();
    }

    private void UpdateButtonInteractability() => confirmButton!.CustomInteractable = IsFirstStart || Selected != _current;
}
