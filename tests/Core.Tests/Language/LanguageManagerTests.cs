/*
 * Checks how texts are found by key, language and platform, using two small tables that the
 * constructor puts into the content. A test chooses a language, through LanguageManager or through
 * the preferences, and then looks texts up. RefreshTable makes the manager read its tables again,
 * which matters after a file or a font setting was changed behind its back. English and Polish are
 * the only languages on offer, although the tables have columns for German and Japanese too.
 */
using Orvane.Managers;

namespace Core.Tests;

public sealed class LanguageManagerTests : ContentTest
{
    /// <summary>
    /// Rows may be shorter than the heading, and the missing cells count as untranslated. Doubled
    /// quotes inside a quoted cell stand for one quote. Some rows are odd on purpose: one has no
    /// English text, one has an unclosed brace, and one exists only with the ending _PC. Version 11
    /// is what a downloaded table is measured against.
    /// </summary>
    public LanguageManagerTests() => Content
        .Add("Configuration Data/SupportedLanguages.txt", "English\nPolish\n")
        .Add("Texts/A.csv",
            "Key,English,Polish,German,Japanese\nLKey_LocalizationVersion,11\nLKey_Cancel,Cancel,Anuluj,Abbrechen\n"
            + "LKey_Name,\"{0}, the \"\"Great\"\"\"\n")
        .Add("Texts/B.csv", "Key,English,Polish,German,Japanese\nLKey_Only Polish,,Tak\nLKey_Bad,\"{0\"\nLKey_Shop_PC,Shop\n");

    /// <summary>
    /// Keys work with and without the prefix LKey_. An unknown key comes back with its prefix, an
    /// empty one stays empty, and an unknown language name leads to the English texts.
    /// </summary>
    [Theory]
    [InlineData("English", "Cancel", "Cancel")]
    [InlineData("German", "LKey_Cancel", "Abbrechen")]
    [InlineData("German", "Name", "{0}, the \"Great\"")] // no German text: the first language has it
    [InlineData("Klingon", "Cancel", "Cancel")]
    [InlineData("Polish", "Missing", "LKey_Missing")]
    [InlineData("Polish", "", "")]
    [InlineData("Polish", "Cancel_Nintendo", "Anuluj")] // a text for another store
    public void Text_is_found_by_its_key_in_the_chosen_language(string language, string key, string expected)
    {
        AllowFault("NoLanguage", "Language not found", "LKey_Missing");
        LanguageManager.SelectLanguage(LanguageManager.GetLanguageFromEngilshName(language));
        Assert.Equal(expected, LanguageManager.GetLocalized(key));
        // Falling back to another language or dropping a store's ending still counts as existing;
        // only the empty and the unknown key do not.
        Assert.Equal(expected is not ("" or "LKey_Missing"), LanguageManager.KeyExists(key));
    }

    [Fact]
    public void Japanese_characters_have_their_own_forms_from_the_start_and_after_a_change()
    {
        LanguageManager.SelectLanguage(Language.Japanese);
        Assert.Equal("jp", Font.HanForms);
        // Spoils the setting by hand, so that the next check proves that reading the tables sets
        // the forms again, without a new call of SelectLanguage.
        Font.HanForms = "sc";
        LanguageManager.RefreshTable();
        LanguageManager.GetLocalized("Cancel");
        Assert.Equal("jp", Font.HanForms);
        LanguageManager.SelectLanguage(Language.English);
        Assert.Equal("sc", Font.HanForms);
    }

    [Fact]
    public void Stores_with_texts_of_their_own_fall_back_to_the_common_ones()
    {
        PlatformVerifier.CurrentPlatformType = PlatformVerifier.PlatformType.Steam;
        try
        {
            // The table has only LKey_Shop_PC, so the plain key reaches its text through the
            // platform's ending. Cancel has no such variant and is found under its common key.
            Assert.Equal("Shop", LanguageManager.GetLocalized("Shop"));
            Assert.Equal("Cancel", LanguageManager.GetLocalized("Cancel"));
            Assert.True(LanguageManager.KeyExists("Cancel"));
            Assert.False(LanguageManager.KeyExists("Missing"));
        }
        finally
        {
            // The platform is static and would otherwise leak into the tests that run later.
            PlatformVerifier.CurrentPlatformType = PlatformVerifier.PlatformType.GOG;
        }
    }

    [Fact]
    public void Only_languages_that_are_offered_can_be_chosen()
    {
        var prefs = GlobalPrefs_core.Instance;
        Assert.False(prefs.IsAnyLanguageSet);
        prefs.Language = Language.Polish;
        // German has texts but is not in the list of supported languages, so the setter ignores it
        // and Polish stays.
        prefs.Language = Language.German;
        Assert.Equal(Language.Polish, prefs.Language);
        Assert.True(prefs.IsAnyLanguageSet);
        Assert.Equal("Anuluj", LanguageManager.GetLocalized("Cancel"));
    }

    [Fact]
    public void Very_first_start_asks_for_settings_and_later_ones_do_not()
    {
        var asked = 0;
        OpenMenu();
        GlobalPrefs_core.Instance.Language = Language.Polish;
        OpenMenu();
        Assert.Equal(1, asked);
        Assert.Equal("Anuluj", LanguageManager.GetLocalized("Cancel"));

        void OpenMenu()
        {
            // The callback is set while the object is being built, so it is in place before the
            // frame in which the detector runs.
            SceneObject.New("Menu", null, o => o.Add<LanguageSettingsDetector_core>(d => d.ShowResolutionSettings = () => asked++));
            EngineHost.Step();
        }
    }

    [Fact]
    public void Faulty_braces_show_the_text_as_it_stands()
    {
        ExpectFault("faulty braces");
        Assert.Equal("Alexander, the \"Great\"", LocalizationHelper_core.GetLocalizedStringWithFormatParams("Name", "Alexander"));
        // An unclosed brace can't be formatted, so the fault is reported and the raw text is
        // returned instead of an exception.
        Assert.Equal("{0", LocalizationHelper_core.GetLocalizedStringWithFormatParams("Bad", "x"));
    }

    /// <summary>
    /// The installed table has version 11. Version 12 wins, while the same version, no version and
    /// a web page in place of a table change nothing. One row with more cells than the heading
    /// spoils the whole table, even a newer one.
    /// </summary>
    [Theory]
    [InlineData("Key,English\nLKey_LocalizationVersion,12\nLKey_Cancel,Stop\n", "Stop")]
    [InlineData("Key,English\nLKey_LocalizationVersion,11\nLKey_Cancel,Stop\n", "Cancel")]
    [InlineData("Key,English\nLKey_Cancel,Stop\n", "Cancel")]
    [InlineData("<html>Page not found</html>", "Cancel")]
    [InlineData("Key,English\nLKey_LocalizationVersion,12\nLKey_Cancel,Stop,too,many\n", "Cancel")]
    public void A_downloaded_table_changes_its_own_texts_when_it_is_newer_and_whole(string downloaded, string expected)
    {
        AllowFault("the row has more texts");
        SaveDataHandler_core.SaveStringToFile(downloaded, SaveDataHandler_core.GetPathForFile("Localization.csv"));
        LanguageManager.RefreshTable();
        // Index 1 is Polish, as languages count from 0 after the key column. The download has
        // English only, so both Polish texts must survive it.
        string Polish(string key) => LanguageManager.GetLocalizedWithLangugeIndex(key, 1);
        Assert.Equal([expected, "Anuluj", "Tak"], [LanguageManager.GetLocalized("Cancel"), Polish("Cancel"), Polish("Only Polish")]);
    }
}
