using System.Globalization;

namespace Core;

/// <summary>
/// The tables of the folder Texts as one, with the texts of a newer table that was downloaded. Read when the first text is asked for.
/// </summary>
internal static class LocalizationTable
{
    private const string LanguageKey = "Language";

    private static TextTable? _table;
    private static string? _source;

    /// <summary>By their English names, in the order of the columns.</summary>
    public static IReadOnlyList<string> Languages => Table.Languages;

    public static string CurrentLanguage =>
        Prefs.GetText(LanguageKey) is { Length: > 0 } chosen ? chosen : LanguageManager.GetEnglishLanguageName(SystemLanguage.Find());

    public static bool IsLoaded => _table is not null;

    private static TextTable Table
    {
        get
        {
            if (_table is null || _source != App.ContentFolder)
            {
                _source = App.ContentFolder;
                _table = Load(new ContentFolder(_source));
                Font.HanForms = LanguageManager.GetHanForms(CurrentLanguage);
            }

            return _table;
        }
    }

    /// <summary>The text in that language, else in the first one; the key itself when the tables don't have it.</summary>
    public static string Find(string key, string language) => key == "" ? "" : Table.Find(key, language) ?? key;

    /// <summary>Puts names and numbers into a text of the current language.</summary>
    public static string Fill(string text, object[] values) => new SentenceFormatter(Table, CurrentLanguage).Fill(text, values);

    public static void Select(string language)
    {
        if (!Languages.Contains(language))
        {
            EngineLog.Write(LogKind.Warning, $"Language not found: {language}");
            language = Languages.FirstOrDefault("English");
        }

        Prefs.Set(LanguageKey, language);
        Font.HanForms = LanguageManager.GetHanForms(language);
    }

    public static void Refresh() => _table = null;

    private static TextTable Load(ContentFolder content)
    {
        var builtIn = new TextTable();
        foreach (var file in content.GetFiles("Texts", "*.csv"))
            Add(builtIn, file, content.ReadText);
        _ = int.TryParse(builtIn.Find(LocalizationDownloader.LocalizationVersionKey), CultureInfo.InvariantCulture, out var version);
        var downloaded = SaveDataHandler_core.LoadStringFromFile(LocalizationDownloader.DownloadedLocalizationFilePath());
        if (LocalizationDownloader.GetLocalizationVersion(downloaded) <= version)
            return builtIn;
        var newer = new TextTable();
        if (Add(newer, LocalizationDownloader.FileName, _ => downloaded))
            builtIn.Update(newer);
        return builtIn;
    }

    /// <summary>A fault in one table costs the texts of that table only.</summary>
    private static bool Add(TextTable table, string file, Func<string, string> read)
    {
        try
        {
            table.Add(file, read(file));
            return true;
        }
        catch (ContentException fault)
        {
            EngineLog.Write(LogKind.Error, fault.Message);
            return false;
        }
    }
}
