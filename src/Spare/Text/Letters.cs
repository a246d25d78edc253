using System.Text.RegularExpressions;

namespace Spare;

/// <summary>Looks at single letters of texts and keys.</summary>
public static partial class Letters
{
    extension(StringValider)
    {
        public static bool IsAlphanumeric(string text) => text != "" && text.All(char.IsAsciiLetterOrDigit);
    }

    extension(GlobalConsts_core)
    {
        /// <summary>Some fonts have no capital I with a dot.</summary>
        public static string ReplaceLocalCharacters(string text) => text.Replace('İ', 'I');
    }

    extension(LanguageManager)
    {
        public static string RemoveAnyPrefix(string? text) => text is null ? ""
            : text.StartsWith(LanguageManager.BetaPrefix, StringComparison.Ordinal) ? text[LanguageManager.BetaPrefix.Length..]
            : text;

        /// <summary>"StartGame" becomes "Start", "Game".</summary>
        public static string[] SplitCamelCase(string source) => BeforeCapitals().Split(source);
    }

    [GeneratedRegex("(?<!^)(?=[A-Z])")]
    private static partial Regex BeforeCapitals();
}
