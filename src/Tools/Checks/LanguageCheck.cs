/*
 * Holds the texts of each language against the text that Find returns for the same key. Check
 * first reads which languages are offered, since only those must be complete, and then goes
 * through every key and language. Compare gives the first difference as a piece of the fault's
 * sentence, or null. It relies on Find, which returns the matches of a pattern in sorted order, so
 * that two languages can be compared whatever their word order.
 */
using System.Text.RegularExpressions;
using Core;
using Orvane.Managers;

namespace Tools;

/// <summary>Every language that is offered has every text, with the parts, tags and numbers of the first language.</summary>
public sealed partial class LanguageCheck : IContentCheck
{
    private const string OfferedFile = "Configuration Data/SupportedLanguages.txt";

    public void Check(ContentReport report)
    {
        // If the file can't be read the list is empty: no text then counts as missing, but those
        // that exist are still compared.
        var offered = report.Read(OfferedFile, file =>
            report.Content.ReadText(file).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)) ?? [];
        foreach (var name in offered.Where(name => !Enum.TryParse<Language>(name, out _)))
            report.Fault(OfferedFile, name, "nobody knows this language");
        // A name that is no language becomes an empty entry here, as the loop above has already
        // reported it.
        var complete = offered.Select(name =>
            Enum.TryParse<Language>(name, out var language) ? LanguageManager.GetEnglishLanguageName(language) : "").ToList();

        foreach (var key in report.Texts.Keys)
        {
            var first = report.Texts.Find(key) ?? "";
            foreach (var language in report.Texts.Languages)
            {
                var text = report.Texts.FindExactly(key, language);
                // An empty text is a fault only in an offered language, and not for a key that
                // SentenceFormatter takes for a form of a name. In other cases it is passed over
                // without a comparison.
                if (text == "" && complete.Contains(language) && !SentenceFormatter.IsForm(key))
                    report.Fault(report.FileOfText(key), key, $"the text in {language} is missing");
                else if (text != "" && Compare(key, text, first) is { } difference)
                    report.Fault(report.FileOfText(key), key, $"the text in {language} {difference} than \"{first}\"");
                if (language == "French" && LooseMark().IsMatch(text))
                    report.Fault(report.FileOfText(key), key, "the text in French has a plain space beside a mark, where a line may end");
            }
        }
    }

    /// <summary>
    /// The answer must fit between "the text in French" and "than", as Check builds its message
    /// around it.
    /// </summary>
    private static string? Compare(string key, string text, string first)
    {
        // Repeats don't count: a language may use {0} twice where the first text has it once, but
        // it may not drop {1}.
        if (!Find(Part(), text).Distinct().SequenceEqual(Find(Part(), first).Distinct()))
            return "fills in other parts";
        // This goes one way only. A language may write {0} where the first text has {0:object},
        // but {1:object} is a fault if the first text never asks for a form of part 1.
        if (Find(Name(), text).Except(Find(Name(), first)).Any())
            return "names somebody in other places";
        // Here repeats do count, so a second <b> is a difference, while a changed order is not.
        if (!Find(Tag(), text).SequenceEqual(Find(Tag(), first)))
            return "has other tags or icons";
        return IsRule(key) && !HasNumbersOf(first, text) ? "has other numbers" : null;
    }

    /// <summary>A 1 more is no fault: where English says "a card", some languages count it.</summary>
    private static bool HasNumbersOf(string first, string text)
    {
        // A list and not a set, because Remove below takes out one occurrence for each number of
        // the first text. With "2" and "3" in the first text, "1 2 3" leaves a 1 and passes, "2 2
        // 3" leaves a 2 and fails, and "2" fails because no 3 can be removed.
        var numbers = Find(Number(), text).ToList();
        return Find(Number(), first).All(numbers.Remove) && numbers.All(number => number == "1");
    }

    /// <summary>What cards and abilities do.</summary>
    private static bool IsRule(string key) =>
        key.Contains("Effect") || key.StartsWith("LKey_Special_") || key.StartsWith("LKey_Draw") && key.Any(char.IsDigit);

    /// <summary>Sorted, because each language has its own order of words.</summary>
    private static IEnumerable<string> Find(Regex pattern, string text) => pattern.Matches(text).Select(match => match.Value).Order();

    /// <summary>"{0}", whatever form it asks for.</summary>
    [GeneratedRegex(@"(?<=\{)\d+(?=[:}])")]
    private static partial Regex Part();

    /// <summary>The number in "{0:object}".</summary>
    [GeneratedRegex(@"(?<=\{)\d+(?=:[^{}|]*\})")]
    private static partial Regex Name();

    /// <summary>French sets these marks apart, with a no-break space.</summary>
    [GeneratedRegex(" [:;?!»]|« ")]
    private static partial Regex LooseMark();

    /// <summary>
    /// Takes in the whole tag with its attributes, so the same tag with another value counts as
    /// different.
    /// </summary>
    [GeneratedRegex("<[^<>]+>")]
    private static partial Regex Tag();

    /// <summary>
    /// Finds the digits within parts and tags too, not only those between words.
    /// </summary>
    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
