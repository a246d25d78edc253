namespace Client;

/// <summary>The languages that the game offers. A new one is stored when it is confirmed, and the scene comes up again in it.</summary>
public sealed class SelectLanguageWindow : MainMenuWindowTemplate_core
{
    private readonly List<LanguageToggle_core> _toggles = [];

    public override SelectableComponent? DefaultSelectableComponent => _toggles.Find(entry => entry.IsOn)?.toggle!.Focus();

    private Language Chosen => _toggles.Find(entry => entry.IsOn)?.Language ?? Language.NoLanguage;

    public static SelectLanguageWindow Build(SceneObject parent) =>
        Ui.MenuWindow<SelectLanguageWindow>(parent, "LKey_Language", (window, page) =>
    {
        Forms.Narrow(page, sheet =>
        {
            var group = sheet.Add<ToggleGroup>();
            sheet.Get<LinearGroup>()!.Spacing = 4;
            foreach (var language in LanguageManager.GetSupportedLangugages())
                window._toggles.Add(BuildToggle(sheet, group, language));
        });
        Ui.MainButton(page, window, "LKey_Confirm", "check-mark");
    });

    public override void OnConfirmButtonClicked()
    {
        ChooseFramed();
        var isInGame = mainMenuNavigator?.GetContext() == MenuContext.Gameplay;
        if (Chosen == GlobalPrefs_core.Instance.Language || Chosen == Language.NoLanguage)
            Store(then: null);
        else if (!isInGame)
            Store(SceneLoader_core.Instance.ReloadMainMenu);
        else if (GameModel.Instance?.TutorialData is null)
            StoreInGame();
        else
            PopUpWindowWithMessage.ShowStartAgainGameConfirmPopUp(confirmed =>
            {
                if (confirmed)
                    Store(PauseMenuControler.StartSameGameAgain);
            });
    }

    protected override void BecameActive()
    {
        _toggles.Find(entry => entry.Language == GlobalPrefs_core.Instance.Language)?.toggle!.SetQuietly(true);
        backButton!.Object.SetActive(_previousWindow is not null);
        base.BecameActive();
    }

    private static LanguageToggle_core BuildToggle(SceneObject sheet, ToggleGroup group, Language language)
    {
        var toggle = Ui.Toggle(sheet, LanguageManager.GetLanguageNativeName(language), group: group);
        Ui.Space(toggle.Object);
        return toggle.Object.Add<LanguageToggle_core>(entry =>
        {
            entry.toggle = toggle;
            entry.englishNameLabel = Ui.Text(toggle.Object, "", TextStyle.Caption);
            entry.SetLanguage(language);
        });
    }

    private void StoreInGame()
    {
        if (GameplayHelper.Instance?.Controller is { } controller)
            Store(controller.RebuildScreen);
        else
            Store(then: null);
    }

    private void Store(Action? then)
    {
        GlobalPrefs_core.Instance.Language = Chosen;
        OnlineManager_core.Instance?.NotificationsSystem.FollowLanguage();
        BackToPreviousWindow();
        then?.Invoke();
    }
}
