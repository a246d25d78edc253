using System.Text.RegularExpressions;

namespace Client;

/// <summary>Whose work is in the game, as the file of credits that is built into the program tells it.</summary>
public sealed partial class CreditsWindow : MainMenuWindowTemplate_core
{
    private const int WordsInKey = 4;

    public static CreditsWindow Build(SceneObject parent) => Ui.MenuWindow<CreditsWindow>(parent, "LKey_Credits", (_, page) =>
    {
        Forms.Narrow(page, sheet => Ui.Scroll(sheet, BuildText, gap: 4).Object.Add<ScrollRectAutoScroll>()).Size(height: 808);
        Ui.Row(page, "Links", row => LinkButtons.Build(row, 64, withHome: true), gap: 16).At(960, 1020);
    });

    /// <summary>Heads become heads, and each row of a table a name with its details below; the column of file names is left out.</summary>
    private static void BuildText(SceneObject column)
    {
        Ui.Picture(column, "Logo", Resources.Sprite("Menu", "logo")).InLine(480, 150).KeepAspect = true;
        using var file = new StreamReader(typeof(CreditsWindow).Assembly.GetManifestResourceStream("CREDITS.md")!);
        var lines =
            Link().Replace(file.ReadToEnd(), "$1").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        foreach (var (line, next) in lines.Zip([.. lines.Skip(1), ""]))
        {
            if (line.StartsWith("## ", StringComparison.Ordinal))
                Write(line[3..], TextStyle.SectionHead, spaceAbove: 32);
            else if (line[0] is not ('|' or '#'))
                Write(line, TextStyle.Fact, spaceAbove: 12);
            else if (line[0] == '|' && !IsRule(line) && !IsRule(next))
                WriteRow(line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        }

        static bool IsRule(string line) => line.StartsWith("|-", StringComparison.Ordinal);

        void WriteRow(string[] cells)
        {
            Write(cells[0], TextStyle.Body with { Font = "Label" }, spaceAbove: 12);
            Write(string.Join("\n", cells.Skip(1).Where(cell => cell[0] != '`')), TextStyle.Caption with { Font = "Text" }, spaceAbove: 0);
        }

        void Write(string text, TextStyle style, float spaceAbove)
        {
            Ui.Space(column, spaceAbove);
            Ui.Text(column, Phrase().Replace(text, phrase => Translated(phrase.Value)), style.Centred);
        }
    }

    /// <summary>A phrase's key is made of its first words. Names and the titles of licences have none, and stay as they are.</summary>
    private static string Translated(string phrase)
    {
        var key = $"Credits {string.Join(' ', Punctuation().Replace(phrase, "").Split(' ').Take(WordsInKey))}";
        return LanguageManager.KeyExists(key) ? LanguageManager.GetLocalized(key) : phrase;
    }

    [GeneratedRegex(@"[^;\s][^;\n]*")]
    private static partial Regex Phrase();

    [GeneratedRegex("[,.']")]
    private static partial Regex Punctuation();

    [GeneratedRegex(@"\[([^\]]*)\]\([^)]*\)")]
    private static partial Regex Link();
}
