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

    /// <summary>One line without control characters, in which no bracket can open a rich-text tag.</summary>
    public static string Of(string? text)
    {
        var plain = new StringBuilder();
        foreach (var rune in (text ?? "").EnumerateRunes())
        {
            if (Rune.IsWhiteSpace(rune))
                plain.Append(' ');
            else if (rune.Value is '<' or '>')
                plain.Append(rune.Value == '<' ? '‹' : '›');
            else if (Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Control or UnicodeCategory.Format))
                plain.Append(rune);
        }

        return plain.ToString().Trim();
    }
}
