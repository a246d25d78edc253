using System.Globalization;
using System.Text;

namespace OnlineProtocol;

/// <summary>Makes what one player wrote safe to show to another.</summary>
public static class PlainText
{
    public const int ShortestPassword = 6;
    public const int LongestPassword = 100;
    public const int LongestName = 32;
    public const int LongestRoomName = 64;
    public const int LongestChatText = 500;
    public const int LongestEmail = 254;

    /// <summary>Letters and a symbol that are drawn as nothing.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>
    /// One line without control characters, in which no bracket can open a rich-text tag; empty if nothing of it could be seen.
    /// </summary>
    public static string Of(string? text)
    {
        var plain = new StringBuilder();
        foreach (var rune in (text ?? "").EnumerateRunes())
        {
            if (Rune.IsWhiteSpace(rune) || Blanks.Contains($"{rune}", StringComparison.Ordinal))
                plain.Append(' ');
            else if (rune.Value is '<' or '>')
                plain.Append(rune.Value == '<' ? '‹' : '›');
            else if (Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Control or UnicodeCategory.Format))
                plain.Append(rune);
        }

        var line = plain.ToString().Trim();
        return line.EnumerateRunes().Any(IsSeen) ? line : "";
    }

    /// <summary>Marks show only on a letter.</summary>
    private static bool IsSeen(Rune rune) =>
        Rune.IsLetterOrDigit(rune) || Rune.IsPunctuation(rune) || Rune.IsSymbol(rune);
}
