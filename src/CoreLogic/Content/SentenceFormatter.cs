using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.Logic;

/// <summary>
/// Fills names and numbers into the sentences of one language. "{0:object}" asks for the name in that role, "{0}" for the bare name, and
/// "{1:card|cards}" for the word that fits the number. How a language quotes titles and joins sentences stands in its texts too.
/// </summary>
public sealed partial class SentenceFormatter(TextTable texts, string language) : IFormatProvider, ICustomFormatter
{
    /// <summary>The pattern for the names of accounts, perhaps with a second one for those that begin with a vowel.</summary>
    public const string PlayerKey = "LKey_Player Name";

    /// <summary>The patterns for a title inside a sentence, and for what stands between two sentences or two names.</summary>
    public const string TitleKey = "LKey_Quoted Title", SentencesKey = "LKey_Sentence And Sentence", NamesKey = "LKey_Name And Name";

    private const char Choice = '|', Capital = '^';
    private const string Vowels = "AEIOUÀÁÂÄÆÈÉÊËÌÍÎÏÒÓÔÖŒÙÚÛÜ";

    /// <summary>The role of sidekicks that a number stands before.</summary>
    public const string SeveralRole = "several";

    /// <summary>What somebody can be in a sentence.</summary>
    public static readonly IReadOnlyList<string> Roles = ["subject", "object", "of", "to", SeveralRole];

    /// <summary>The key of a name's form.</summary>
    public static string FormKey(string nameKey, string role) => $"{nameKey}:{role}";

    public static bool IsForm(string key) => Roles.Any(role => key.EndsWith($":{role}", StringComparison.Ordinal));

    /// <summary>What a pattern for two parts has between them: a blank, a comma, nothing.</summary>
    public static string FindGap(string pattern) => pattern.Replace("{0}", "").Replace("{1}", "");

    /// <exception cref="FormatException">The text has faulty braces.</exception>
    public string Fill(string text, params object[] values) =>
        string.Format(this, FirstName().Replace(text, found => found.Value + Capital), values);

    object? IFormatProvider.GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    string ICustomFormatter.Format(string? format, object? value, IFormatProvider? formatProvider)
    {
        format ??= "";
        return value switch
        {
            Named name when format == "" => name.HasForms ? texts.Find(name.Text, language) ?? name.Text : name.Text,
            Named name => Decline(name, format.TrimEnd(Capital), format.EndsWith(Capital)),
            Title title => (texts.Find(TitleKey, language) ?? "{0}").Replace("{0}", title.Text),
            int number when format.Contains(Choice) => ChooseWord(format.Split(Choice), number),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };
    }

    private static string Capitalize(string text) => text == "" ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    private string Decline(Named name, string role, bool isFirst)
    {
        var form = texts.FindExactly(FormKey(name.HasForms ? name.Text : PlayerKey, role), language);
        if (!name.HasForms)
        {
            var patterns = form.Split(Choice);
            form = name.Text != "" && Vowels.Contains(char.ToUpperInvariant(name.Text[0])) ? patterns[^1] : patterns[0];
        }
        else if (form == "")
        {
            form = texts.Find(name.Text, language) ?? name.Text;
        }

        if (isFirst)
            form = Capitalize(form);
        // An account keeps the letters that its owner chose.
        return name.HasForms ? form : form == "" ? name.Text : form.Replace("{0}", name.Text);
    }

    private string ChooseWord(string[] words, int number)
    {
        var (ones, tens) = (number % 10, number % 100);
        var isFew = ones is >= 2 and <= 4 && tens is < 12 or > 14;
        var word = language switch
        {
            "Polish" => number == 1 ? 0 : isFew ? 1 : 2,
            "Russian" => ones == 1 && tens != 11 ? 0 : isFew ? 1 : 2,
            "French" => number < 2 ? 0 : 1,
            _ => number == 1 ? 0 : 1,
        };
        return words[Math.Min(word, words.Length - 1)];
    }

    /// <summary>A name with a role at the start of a sentence, behind tags and opening marks.</summary>
    [GeneratedRegex(@"(?<=(?:^|\n|[.!?]\s+)(?:<[^<>]*>|[¿¡“„«""]\s?)*)\{\d+:[a-z]+(?=\})")]
    private static partial Regex FirstName();
}
