namespace Client;

/// <summary>The languages that the game offers. A new one is stored when it is confirmed, and the scene comes up again in it.</summary>
public sealed class SelectLanguageWindow : MainMenuWindowTemplate_core
{
    private readonly Dictionary<Language, CustomInteractabilityToggle_core> _toggles = [];

    public override SelectableComponent? DefaultSelectableComponent => _toggles.GetValueOrDefault(Chosen)?.Focus();

    private Language Chosen => _toggles.FirstOrDefault(toggle => toggle.Value.IsOn).Key;

    public static SelectLanguageWindow Build(SceneObject parent) =>
        Ui.MenuWindow<SelectLanguageWindow>(parent, "LKey_Language", (window, page) =>
    {
        Forms.Narrow(page, sheet =>
        {
            var group = sheet.Add<ToggleGroup>();
            sheet.Get<LinearGroup>()!.Spacing = 4;
            foreach (var language in LanguageManager.GetSupportedLangugages())
            {
                var toggle = window._toggles[language] = Ui.Toggle(sheet, LanguageManager.GetLanguageNativeName(language), group: group);
                Ui.Space(toggle.Object);
                Ui.Text(toggle.Object, LanguageManager.GetEnglishLanguageName(language), TextStyle.Caption);
            }
        });
        Ui.MainButton(page, window, "LKey_Confirm", "check-mark");
    });

    public override void OnConfirmButtonClicked()
    {
        var isInGame = mainMenuNavigator?.GetContext() == MenuContext.Gameplay;
        if (Chosen == GlobalPrefs_core.Instance.Language || Chosen == Language.NoLanguage)
            Store(then: null);
        else if (!isInGame)
            Store(SceneLoader_core.Instance.ReloadMainMenu);
        else if (GameModel.Instance?.TutorialData is not { } tutorial)
            Store(() => GameplayHelper.Instance?.Controller?.RebuildScreen());
        else
            PopUpWindowWithMessage.ShowStartAgainGameConfirmPopUp(confirmed =>
            {
                if (confirmed)
                    Store(() => TutorialController.StartTutorial(tutorial.Arc, tutorial.Chapter));
            });
    }

    protected override void BecameActive()
    {
        _toggles.GetValueOrDefault(GlobalPrefs_core.Instance.Language)?.SetQuietly(true);
        backButton!.Object.SetActive(previousWindow is not null);
        base.BecameActive();
    }

    private void Store(Action? then)
    {
        GlobalPrefs_core.Instance.Language = Chosen;
        OnlineManager_core.Instance?.NotificationsSystem.FollowLanguage();
        BackToPreviousWindow();
        then?.Invoke();
    }
}
