namespace Client;

/// <summary>The windows that can be opened from the main menu as well as over a game.</summary>
public static class CommonWindows
{
    public static void Build(SceneObject parent, MainMenuNavigator navigator)
    {
        navigator.settingsWindow = SettingsWindow.Build(parent);
        navigator.resolutionSettingsWindow = ResolutionSettingsWindow.Build(parent);
        navigator.selectLanguageWindow = SelectLanguageWindow.Build(parent);
        navigator.feedbackWindow = FeedbackWindow.Build(parent);
        navigator.helpWindow = navigator.rulebookWindow = RulebookWindow.Build(parent);
    }
}
