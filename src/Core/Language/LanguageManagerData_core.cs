/*
 * Turns a text from the content folder into Language values and keeps them until Resources.Text
 * hands over a different string object.
 */
namespace Core;

/// <summary>The languages that the game offers: those whose texts are written. A list in the content folder, a name a line.</summary>
internal static class LanguageManagerData_core
{
    private const string SupportedLanguagesPath = "Configuration Data/SupportedLanguages";

    private static string? _text;
    private static List<Language> _languages = [];

    public static IReadOnlyList<Language> GetSupportedLanguages()
    {
        var text = Resources.Text(SupportedLanguagesPath) ?? "";
        // Compares the object, not the letters, so an unchanged text is neither parsed nor
        // reported again.
        if (ReferenceEquals(text, _text))
            return _languages;
        _text = text;
        // A fresh list leaves one handed out earlier untouched.
        _languages = [];
        if (text == "")
            EngineLog.Write(LogKind.Error, "Coś poszło nie tak podczas wcyztywania LanguageData.");
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // TryParse also takes a member's number; the round trip gives its name, which differs
            // from the line, so it is refused.
            if (Enum.TryParse<Language>(line, out var language) && language.ToString() == line)
                _languages.Add(language);
            else
                EngineLog.Write(LogKind.Error, $"Błąd podczas wczytywania nazwy języka w LanguageManagerData. {line}");
        }

        return _languages;
    }
}
