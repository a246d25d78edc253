/*
 * Checks which language is used before the player has chosen one: the first of the system's
 * locales that is on offer, or else English. The locales are set through App.Locales before the
 * preferences are asked.
 */
using Orvane.Managers;

namespace Core.Tests;

public sealed class SystemLanguageTests : ContentTest
{
    public SystemLanguageTests() => Content
        .Add("Configuration Data/SupportedLanguages.txt", "English\nGerman\nPortuguese\nChineseSimplified\nChineseTraditional\n")
        .Add("Texts/A.csv", "Key,English,German,Portuguese,Chinese-Simplified,Chinese-Traditional\nLKey_Back,Back,Zurück,Voltar,返回,上一頁\n");

    /// <summary>
    /// The region is ignored for German and Portuguese but decides for Chinese, where CN means
    /// simplified and HK traditional. The order of the locales counts: en-GB wins over de-DE
    /// although both are offered.
    /// </summary>
    [Theory]
    [InlineData("", Language.English, "Back")]
    [InlineData("de", Language.German, "Zurück")]
    [InlineData("pt-BR de-DE", Language.Portuguese, "Voltar")]
    [InlineData("en-GB de-DE", Language.English, "Back")]
    [InlineData("sv-SE fr-FR de-AT", Language.German, "Zurück")] // neither of the first two is offered here
    [InlineData("C", Language.English, "Back")]
    [InlineData("zh-CN", Language.ChineseSimplified, "返回")]
    [InlineData("zh-HK", Language.ChineseTraditional, "上一頁")]
    public void Until_the_player_chooses_the_language_is_the_first_offered_one_of_the_system(string locales, Language language, string back)
    {
        var prefs = GlobalPrefs_core.Instance;
        App.Locales = locales.Split(' ');
        // The last value stays false because finding a language in the system is not a choice of
        // the player.
        Assert.Equal((language, back, false), (prefs.Language, LanguageManager.GetLocalized("LKey_Back"), prefs.IsAnyLanguageSet));

        // From here on the choice outranks the locales, whatever they are.
        prefs.Language = Language.English;
        Assert.Equal((Language.English, "Back"), (prefs.Language, LanguageManager.GetLocalized("LKey_Back")));
    }
}
