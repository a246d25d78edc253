/*
 * Binds a toggle and two labels to one language, and passes the toggle's changes to a method that
 * subclasses override.
 */
namespace Core;

/// <summary>One language in the list to choose from.</summary>
public class LanguageToggle_core : Component
{
    public Toggle? toggle;
    public Label? languageNameLabel, englishNameLabel;

    public Language Language { get; private set; }
    public new bool IsOn { get => toggle?.IsOn ?? false; set => toggle?.IsOn = value; }

    public void SetLanguage(Language language)
    {
        Language = language;
        Object.SetActive(language != Language.NoLanguage);
        // NoLanguage hides the object and leaves the labels with their former texts.
        if (language == Language.NoLanguage)
            return;
        // The English name is split only at a single hyphen: "Chinese-Simplified" becomes "Chinese
        // (Simplified)".
        languageNameLabel?.Text = LanguageManager.GetLanguageNativeName(language);
        // "Chinese-Simplified" is the name of a column.
        englishNameLabel?.Text = LanguageManager.GetEnglishLanguageName(language).Split('-') is [var name, var script]
            ? $"{name} ({script})"
            : LanguageManager.GetEnglishLanguageName(language);
    }

    protected virtual void OnToggleValueChanged(bool isOn) { }

    /// <summary>
    /// An override must call this one, or OnToggleValueChanged is not subscribed.
    /// </summary>
    protected override void Created() => toggle?.Changed += OnToggleValueChanged;
}
