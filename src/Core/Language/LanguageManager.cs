using Core;

namespace Orvane.Managers;

/// <summary>How the keys of a build's tables are written: only those of a beta have a prefix.</summary>
public enum LocalizationKeyType { NoType, Release, Beta }

/// <summary>
/// Every text on the screen by its key, in the language that the player chose. Write a key as it stands in the tables, with its prefix;
/// it is found without it, too. A key without a text shows as itself and is a fault in the log.
/// </summary>
public static class LanguageManager
{
    public const string BetaPrefix = "LKey_";
    private const string NintendoSuffix = "_Nintendo", XboxSuffix = "_Xbox", PcSuffix = "_PC";

    private static readonly string[] Suffixes = [PcSuffix, NintendoSuffix, XboxSuffix];

    /// <summary>The languages by number: the name of their column in the tables, and how their speakers call them.</summary>
    private static readonly (string English, string Native)[] Names =
    [
        ("", ""), ("English", "English"), ("Polish", "Polski"), ("French", "Français"), ("German", "Deutsch"), ("Dutch", "Nederlands"),
        ("Russian", "Русский"), ("Portuguese", "Português"), ("Italian", "Italiano"), ("Spanish", "Español"), ("Finnish", "Suomi"),
        ("Japanese", "日本語"), ("Korean", "한국어"), ("Chinese-Simplified", "简体中文"), ("Chinese-Traditional", "繁體中文"),
    ];

    public static LocalizationKeyType CurrentLocalizationType => LocalizationKeyType.Beta;

    public static string GetPrefixForType(LocalizationKeyType keyType) => keyType == LocalizationKeyType.Beta ? BetaPrefix : "";

    public static string GetLocalized(string? key) => Get(key, LocalizationTable.CurrentLanguage);

    /// <param name="key">With or without prefix.</param>
    /// <param name="languageIndex">The column of the language, from 0; -1 for the current one.</param>
    public static string GetLocalizedWithLangugeIndex(string? key, int languageIndex) =>
        Get(key,
            languageIndex < 0 ? LocalizationTable.CurrentLanguage : LocalizationTable.Languages.ElementAtOrDefault(languageIndex) ?? "");

    public static bool KeyExists(string? key) => Find(key, LocalizationTable.CurrentLanguage, out var row) != row;

    /// <summary>The key as it stands in the tables of this build.</summary>
    public static string GetModifiedKey(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        var prefix = GetPrefixForType(CurrentLocalizationType);
        if (!key.StartsWith(prefix, StringComparison.Ordinal))
            key = prefix + key;
        var suffix = GetPlatformSpecificSuffix();
        return suffix == "" ? RemoveAnySuffix(key) : key.EndsWith(suffix, StringComparison.Ordinal) ? key : key + suffix;
    }

    /// <summary>Some texts differ by the store that the game comes from.</summary>
    public static string GetPlatformSpecificSuffix() => GetPlatformSpecificSuffix(PlatformVerifier.CurrentPlatformType);

    public static string GetPlatformSpecificSuffix(PlatformVerifier.PlatformType platformType) => platformType switch
    {
        PlatformVerifier.PlatformType.WindowsStore or PlatformVerifier.PlatformType.Steam or PlatformVerifier.PlatformType.MacAppStore =>
            PcSuffix,
        PlatformVerifier.PlatformType.NintendoSwitch => NintendoSuffix,
        PlatformVerifier.PlatformType.Xbox => XboxSuffix,
        _ => "",
    };

    public static string RemoveAnySuffix(string? text)
    {
        text ??= "";
        foreach (var suffix in Suffixes)
            if (text.EndsWith(suffix, StringComparison.Ordinal))
                text = text[..^suffix.Length];
        return text;
    }

    public static string GetEnglishLanguageName(Language language) => NamesOf(language).English;

    public static string GetLanguageNativeName(Language language) => NamesOf(language).Native;

    /// <inheritdoc cref="Font.HanForms"/>
    public static string GetHanForms(string language) => GetLanguageFromEngilshName(language) switch
    {
        Language.Japanese => "jp",
        Language.ChineseTraditional => "tc",
        _ => "sc",
    };

    public static Language GetLanguageFromEngilshName(string name)
    {
        for (var i = 1; i < Names.Length; i++)
            if (Names[i].English == name)
                return (Language)i;
        return Language.NoLanguage;
    }

    /// <summary>The languages that the game offers, in the order in which it shows them.</summary>
    public static IReadOnlyList<Language> GetSupportedLangugages() => LanguageManagerData_core.GetSupportedLanguages();

    public static bool IsLanguageSupported(Language language) => LanguageManagerData_core.GetSupportedLanguages().Contains(language);

    /// <summary>Shows all texts in that language from now on.</summary>
    public static void SelectLanguage(Language language)
    {
        LocalizationTable.Select(GetEnglishLanguageName(language));
        var shown = new List<LocalizedLabel>();
        Objects.FindAll(shown);
        shown.ForEach(label => label.OnLocalize());
    }

    /// <summary>Reads the tables again at the next text: a newer one may have been downloaded.</summary>
    public static void RefreshTable()
    {
        DebugLogger_core.LogInfo("Refresh localization file");
        LocalizationTable.Refresh();
    }

    private static string Get(string? key, string language)
    {
        var text = Find(key, language, out var row);
        if (text == row && row != "")
            EngineLog.WarnOnce($"There is no text for the key \"{row}\".");
        return text;
    }

    private static string Find(string? key, string language, out string row)
    {
        row = GetModifiedKey(key);
        var text = LocalizationTable.Find(row, language);
        var suffix = GetPlatformSpecificSuffix();
        if (text != row || suffix == "" || row == "")
            return text;
        row = row[..^suffix.Length];
        return LocalizationTable.Find(row, language);
    }

    private static (string English, string Native) NamesOf(Language language)
    {
        if (language > Language.NoLanguage && (int)language < Names.Length)
            return Names[(int)language];
        EngineLog.Write(LogKind.Warning, $"Nieznany typ języka! {language}");
        return Names[0];
    }
}
