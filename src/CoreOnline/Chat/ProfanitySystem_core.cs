/*
 * Checks each run of letters against a word list that ignores case, and stars out the matches.
 * Both ReplaceProfanity overloads go through Check, where the mode decides whether Replace runs.
 * The work is done before either returns; only the finished callback is posted for later.
 */
using System.Text.RegularExpressions;

namespace CoreOnline;

/// <summary>Puts stars in place of the listed words. Only whole words count, so harmless ones that contain a bad one stay.</summary>
public sealed partial class ProfanitySystem_core(IEnumerable<string> badWords, Action<Action> post) : IProfanitySystem_core
{
    private readonly HashSet<string> _badWords = new(badWords, StringComparer.OrdinalIgnoreCase);

    public string Replace(string text) =>
        Words().Replace(text, word => _badWords.Contains(word.Value) ? new string('*', word.Length) : word.Value);

    public Task<ProfanityCheckResult_core> ReplaceProfanity(ProfanityCheckMode_core mode, string text) =>
        Task.FromResult(Check(mode, text));

    public void ReplaceProfanity(
        ProfanityCheckMode_core mode, List<IProfanityElement_core> elements, Action<List<IProfanityElement_core>, bool>? finished)
    {
        var wasReplaced = false;
        foreach (var element in elements)
        {
            var check = Check(mode, element.GetDisplayName());
            element.SetDisplayName(check.Result);
            wasReplaced |= check.WasReplaced;
        }

        post(() => finished?.Invoke(elements, wasReplaced));
    }

    /// <summary>
    /// Letters and combining marks make a word; anything else ends it, so "ab1cd" is looked up as
    /// "ab" and "cd".
    /// </summary>
    [GeneratedRegex(@"[\p{L}\p{M}]+")]
    private static partial Regex Words();

    private ProfanityCheckResult_core Check(ProfanityCheckMode_core mode, string text)
    {
        var result = mode is ProfanityCheckMode_core.BaseFilterOnly or ProfanityCheckMode_core.AllFilters ? Replace(text) : text;
        // Comparing the texts keeps the flag false for modes that skip the list.
        return new ProfanityCheckResult_core(result, result != text);
    }
}
