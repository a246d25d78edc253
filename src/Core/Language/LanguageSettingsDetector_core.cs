namespace Core;

/// <summary>In the main menu: shows all texts in the player's language, and asks for his settings at the very first start.</summary>
public sealed class LanguageSettingsDetector_core : Component
{
    [Configured] public Action? ShowResolutionSettings { get; set; }
    [Configured] public Action? ShowSelectLanguage { get; set; }

    protected override void FirstFrame()
    {
        var prefs = GlobalPrefs_core.Instance;
        LanguageManager.SelectLanguage(prefs.Language);
        if (!prefs.IsAnyLanguageSet)
            (PlatformVerifier.CanResolutionBeChangedOnCurrentPlatform ? ShowResolutionSettings : ShowSelectLanguage)?.Invoke();
    }
}
