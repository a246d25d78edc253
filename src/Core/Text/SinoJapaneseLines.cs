using System.Text;

namespace Core;

/// <summary>Japanese and Chinese texts have no spaces: long runs of their characters are broken where it reads well.</summary>
public static class SinoJapaneseLines
{
    private const int LongestRun = 14;
    private const string GoodEnds = "、。々」』を・）：", GoodStarts = "（「『+";

    /// <summary>Tags stay whole and count nothing.</summary>
    public static string Break(string text)
    {
        var places = new List<int>();
        var (inTag, run) = (false, 0);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' || text[i] == '>' && inTag)
                (inTag, run) = (text[i] == '<', 0);
            else if (text[i] is '\n' or ' ')
                run = 0;
            else if (!inTag && ++run == LongestRun)
            {
                places.Add(FindBreak(text, i));
                run = 0;
            }
        }

        var broken = new StringBuilder(text);
        for (var i = places.Count - 1; i >= 0; i--)
            broken.Insert(places[i], '\n');
        return broken.ToString();
    }

    private static int FindBreak(string text, int last)
    {
        var first = last - LongestRun + 1;
        for (var p = last - 1; p >= first; p--)
        {
            if (GoodEnds.Contains(text[p]))
                return p + 1;
            if (GoodStarts.Contains(text[p]) || char.IsDigit(text[p]))
                return p;
        }

        // A word in katakana is not cut in two while it fits.
        var middle = last - LongestRun / 2;
        if (!IsKatakana(text[middle]) || !IsKatakana(text[middle + 1]))
            return middle;
        var start = last;
        while (IsKatakana(text[start - 1]) && start - 1 > first && IsKatakana(text[start]))
            start--;
        return start - 1;
    }

    private static bool IsKatakana(char c) => c is >= '\u30A0' and <= '\u30FE';
}
