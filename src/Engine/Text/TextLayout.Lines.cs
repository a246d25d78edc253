/*
 * Breaks the stored letters into lines and, by breaking them on trial, finds the type size and
 * narrowing at which they fit. Measuring goes through Break, which fills a list and notes in
 * _brokenWord whether a word was torn. Arrange needs BestFit's size before FindNarrowing, which
 * starts from UsedSize, and then breaks into its own list.
 */
namespace Engine;

// Where lines end, and how large a text may be to fit.
public sealed partial class TextLayout
{
    /// <summary>
    /// The tolerance absorbs rounding: without it a text given just its NaturalWidth as room could
    /// still wrap.
    /// </summary>
    private const float Tolerance = 0.001f, NarrowingStep = 0.02f;
    /// <summary>
    /// All layouts share it, so read the result before the next Break overwrites it.
    /// </summary>
    private static readonly List<TextLine> Trial = []; // lines that are only measured

    private bool _brokenWord;

    /// <summary>Width without wrapping, in local units.</summary>
    internal float NaturalWidth(float size)
    {
        if (_face is null || size <= 0 || _count == 0)
            return 0;
        Break(Trial, size, float.PositiveInfinity);
        return Widest(Trial);
    }

    internal float HeightFor(float size, float width, float lineSpacing)
    {
        if (_face is null || size <= 0)
            return 0;
        Break(Trial, size, width);
        return HeightAt(Trial.Count, size, lineSpacing);
    }

    private static float WrapWidth(in TextFormat format) =>
        format.Horizontal == Wrap.Wrap ? Math.Max(0, format.Room.Width) : float.PositiveInfinity;

    private float HeightAt(int lines, float size, float lineSpacing) =>
        _face!.LineHeight * size * (1 + (Math.Max(1, lines) - 1) * lineSpacing);

    private static float Widest(List<TextLine> lines)
    {
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return widest;
    }

    /// <summary>
    /// Halves the range of whole sizes, relying on a text that fits at one size to fit at smaller
    /// ones. From 10 to 20 it tries 15, then 18 or 12. FitMin comes back untested when nothing
    /// larger fits.
    /// </summary>
    private float BestFit(in TextFormat format)
    {
        int fits = format.FitMin, low = format.FitMin + 1, high = Math.Max(format.FitMin, format.FitMax);
        if (_face is null || _count == 0)
            return high;
        while (low <= high)
        {
            var size = (low + high) / 2;
            if (Fits(size, format))
                (fits, low) = (size, size + 1);
            else
                high = size - 1;
        }

        return fits;
    }

    // A word that would have to be torn does not fit.
    private bool Fits(int size, in TextFormat format)
    {
        Break(Trial, size, WrapWidth(format));
        // Width counts even after wrapping, as a single character may be wider than the room.
        return !_brokenWord && HeightAt(Trial.Count, size, format.LineSpacing) <= format.Room.Height + Tolerance
            && Widest(Trial) <= format.Room.Width + Tolerance;
    }

    /// <summary>The widest letters in which the text fits; the natural ones where none help.</summary>
    private float FindNarrowing(in TextFormat format)
    {
        for (var share = 1f; format.Narrowest < 1 && share >= format.Narrowest - Tolerance; share -= NarrowingStep)
        {
            // Only widths shrink; the height is still that of the full UsedSize.
            Break(Trial, UsedSize * share, WrapWidth(format));
            if (!_brokenWord && Widest(Trial) <= format.Room.Width + Tolerance
                && (Trial.Count == 1 || HeightAt(Trial.Count, UsedSize, format.LineSpacing) <= format.Room.Height + Tolerance))
                return share;
        }

        return 1;
    }

    /// <summary>
    /// Counts in fractions of the type size. At size 10 and room 15, with letters 0.5 and gaps 0.25
    /// wide, "ab cd" would reach 1.75 at c, beyond 1.501: the first line takes three characters, is
    /// 10 wide without its gap, and c starts the next.
    /// </summary>
    private void Break(List<TextLine> lines, float size, float room)
    {
        lines.Clear();
        _brokenWord = false;
        room = room / size + Tolerance;
        int start = 0, free = -1; // free: where the next line would begin if this one ended at its last gap
        float pen = 0, ink = 0, inkAtFree = 0; // ink: end of the last character that is no gap
        float indent = 0, further = _letters[0].Indent; // of this line, and of the paragraph's next one
        for (var i = 0; i < _count; i++)
        {
            ref var letter = ref _letters[i];
            switch (letter.Kind)
            {
                case LetterKind.Hidden:
                    continue;
                case LetterKind.LineEnd:
                    EndLine(i + 1, ink);
                    continue;
                case LetterKind.Gap:
                    if (free != i)
                        inkAtFree = ink;
                    pen += letter.Advance;
                    free = i + 1;
                    continue;
            }

            if (letter.MayStartLine && ink > 0)
                (free, inkAtFree) = (i, ink);
            // A line without ink takes its character however wide; otherwise an empty line would
            // precede it.
            if (pen + letter.Advance > room && ink > 0)
            {
                if (free > start)
                {
                    // The loop's increment then resumes at free, measuring the carried characters
                    // again from the new line's indent.
                    i = free - 1;
                    EndLine(free, inkAtFree);
                    continue;
                }

                _brokenWord = true;
                EndLine(i, ink);
            }

            pen += letter.Advance;
            ink = pen;
        }

        // A final line end leaves an empty last line.
        if (start < _count || _letters[_count - 1].Kind == LetterKind.LineEnd)
            lines.Add(new TextLine(start, _count, ink * size) { Indent = indent * size });

        void EndLine(int next, float width)
        {
            lines.Add(new TextLine(start, next, width * size) { Indent = indent * size });
            // Wrapped lines keep the paragraph's indent; a line end resets it to 0 and loads the
            // next paragraph's.
            indent = further;
            if (_letters[next - 1].Kind == LetterKind.LineEnd)
                (indent, further) = (0, next < _count ? _letters[next].Indent : 0);
            (start, free, pen, ink) = (next, -1, indent, 0);
        }
    }
}
