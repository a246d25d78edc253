/*
 * Gathers the characters that the texts need and asks Font which of them the fonts folder lacks.
 * Languages are grouped by their Han forms, because FindMissing takes one form per call. Each
 * group keeps its own map from character to first use, so a missing character is reported once per
 * group.
 */
using Engine;
using Orvane.Managers;

namespace Tools;

/// <summary>Every font can draw every text, also in capitals, with the characters as its language writes them.</summary>
public sealed class GlyphCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        foreach (var languages in report.Texts.Languages.GroupBy(LanguageManager.GetHanForms))
            Check(report, [.. languages], languages.Key);
    }

    private static void Check(ContentReport report, IReadOnlyList<string> languages, string hanForms)
    {
        var texts = report.Texts;
        // Keyed by whole code points, so that a surrogate pair is one character. TryAdd keeps the
        // first use, which the fault then names; native names of languages have no key and leave
        // it empty.
        var firstUse = new Dictionary<int, (string Key, string Language)>();
        // In every language one can choose another one.
        foreach (var language in LanguageManager.GetSupportedLangugages())
            foreach (var character in LanguageManager.GetLanguageNativeName(language).EnumerateRunes())
                firstUse.TryAdd(character.Value, ("", $"{language}"));
        foreach (var key in texts.Keys)
        {
            foreach (var language in languages)
            {
                // The capitals are added because a text with "é" may need "É", which might occur
                // in no text.
                var text = texts.FindExactly(key, language);
                foreach (var character in (text + text.ToUpperInvariant()).EnumerateRunes())
                    firstUse.TryAdd(character.Value, (key, language));
            }
        }

        foreach (var character in Font.FindMissing(Path.Combine(report.Content.Root, "fonts"), firstUse.Keys, hanForms))
        {
            var (key, language) = firstUse[character];
            report.Fault(report.FileOfText(key), key,
                $"the text in {language} has a character that a font lacks: {char.ConvertFromUtf32(character)}");
        }
    }
}
