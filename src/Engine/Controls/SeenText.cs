namespace Engine;

/// <summary>The part of a long line that fits its label. It moves no farther than the caret needs.</summary>
internal sealed class SeenText
{
    /// <summary>The first character that is seen.</summary>
    internal int First { get; private set; }

    internal string Cut(string text, int caret, Label label)
    {
        var room = label.Rect is { Size.X: > 0 } rect ? rect.Size.X : float.PositiveInfinity;
        if (label.MeasureWidth(text) <= room)
        {
            First = 0;
            return text;
        }
        First = Math.Min(First, caret);
        while (First < caret && label.MeasureWidth(text[First..caret]) > room)
            First++;
        // No gap at the end while there is text before.
        while (First > 0 && label.MeasureWidth(text[(First - 1)..]) <= room)
            First--;
        if (First > 0 && First < text.Length && char.IsLowSurrogate(text[First]))
            First--;
        return text[First..Last(text, room, label)];
    }

    private int Last(string text, float room, Label label)
    {
        int fits = First, beyond = text.Length + 1;
        while (beyond - fits > 1)
        {
            var middle = (fits + beyond) / 2;
            if (label.MeasureWidth(text[First..middle]) <= room)
                fits = middle;
            else
                beyond = middle;
        }
        return fits < text.Length && fits > First && char.IsLowSurrogate(text[fits]) ? fits - 1 : fits;
    }
}
