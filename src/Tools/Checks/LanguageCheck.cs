using System.Text.RegularExpressions;
using Core;
using Orvane.Managers;

namespace Tools.Checks;

/// <summary>Every language that is offered has every text, and translations fill in the same parts as the first language.</summary>
public sealed partial class LanguageCheck : IContentCheck
{
    private const string OfferedFile = "Configuration Data/SupportedLanguages.txt";

    public void Check(ContentReport report)
    {
        var offered = report.Read(OfferedFile, file =>
            report.Content.ReadText(file).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)) ?? [];
        foreach (var name in offered.Where(name => !Enum.TryParse<Language>(name, out _)))
            report.Fault(OfferedFile, name, "nobody knows this language");
        var complete = offered.Select(name =>
            Enum.TryParse<Language>(name, out var language) ? LanguageManager.GetEnglishLanguageName(language) : "").ToList();

        foreach (var key in report.Texts.Keys)
        {
            var first = report.Texts.Find(key) ?? "";
            foreach (var language in report.Texts.Languages)
            {
                var text = report.Texts.FindExactly(key, language);
                if (text == "" && complete.Contains(language))
                    report.Fault(report.FileOfText(key), key, $"the text in {language} is missing");
                else if (text != "" && GetParts(text) != GetParts(first))
                    report.Fault(report.FileOfText(key), key, $"the text in {language} fills in other parts than \"{first}\"");
            }
        }
    }

    /// <summary>The numbers in braces, each once, in order.</summary>
    private static string GetParts(string text) => string.Join(' ', Part().Matches(text).Select(match => match.Value).Distinct().Order());

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Part();
}
