using Engine;

namespace Tools.Checks;

/// <summary>Every font can draw every text, also in capitals.</summary>
public sealed class GlyphCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        var texts = report.Texts;
        var firstUse = new Dictionary<int, (string Key, string Language)>();
        foreach (var key in texts.Keys)
        {
            foreach (var language in texts.Languages)
            {
                var text = texts.FindExactly(key, language);
                foreach (var character in (text + text.ToUpperInvariant()).EnumerateRunes())
                    firstUse.TryAdd(character.Value, (key, language));
            }
        }

        foreach (var character in Font.FindMissing(Path.Combine(report.Content.Root, "fonts"), firstUse.Keys))
        {
            var (key, language) = firstUse[character];
            report.Fault(report.FileOfText(key), key,
                $"the text in {language} has a character that a font lacks: {char.ConvertFromUtf32(character)}");
        }
    }
}
