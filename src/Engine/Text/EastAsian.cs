namespace Engine;

/// <summary>Where lines of Chinese and Japanese may end: between any two characters, but for marks that belong to a neighbour.</summary>
internal static class EastAsian
{
    private const string NeverFirst = "、。，．・：；？！）」』】〉》〕”’ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ%";
    private const string NeverLast = "（「『【〈《〔“‘";

    public static bool MayBreak(char before, char after) =>
        (IsOne(before) || IsOne(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before) && before != ' ';

    /// <summary>The dot between the parts of a foreign name, and the colon.</summary>
    public static bool EndsWord(char c) => c is '・' or '·' or '：';

    private static bool IsOne(char c) => c is >= '\u3001' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF' or >= '\uFF00' and <= '\uFFEF';
}
