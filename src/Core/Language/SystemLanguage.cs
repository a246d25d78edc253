namespace Core;

/// <summary>The language of a player who has not chosen one yet.</summary>
internal static class SystemLanguage
{
    /// <summary>The first of the system's languages that the game offers, else English.</summary>
    public static Language Find()
    {
        for (var i = 0; i < App.Locales.Count; i++)
        {
            if (Of(App.Locales[i]) is var language && LanguageManager.IsLanguageSupported(language))
                return language;
        }

        return Language.English;
    }

    private static Language Of(string locale) => locale.Split('-') switch
    {
        ["en", ..] => Language.English,
        ["pl", ..] => Language.Polish,
        ["fr", ..] => Language.French,
        ["de", ..] => Language.German,
        ["nl", ..] => Language.Dutch,
        ["ru", ..] => Language.Russian,
        ["pt", ..] => Language.Portuguese,
        ["it", ..] => Language.Italian,
        ["es", ..] => Language.Spanish,
        ["fi", ..] => Language.Finnish,
        ["ja", ..] => Language.Japanese,
        ["ko", ..] => Language.Korean,
        ["zh", "TW" or "HK" or "MO" or "Hant", ..] => Language.ChineseTraditional,
        ["zh", ..] => Language.ChineseSimplified,
        _ => Language.NoLanguage,
    };
}
