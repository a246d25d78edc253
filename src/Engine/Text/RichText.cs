namespace Engine;

/// <summary>
/// Reads the tags of rich texts: bold, italic and color, nested, in either case. Everything else in angle brackets is text.
/// </summary>
internal struct RichText
{
    private int _bold, _italic;
    private readonly List<Color> _colors;

    public RichText(List<Color> colors, FontStyle style)
    {
        _colors = colors;
        _colors.Clear();
        _bold = style.HasFlag(FontStyle.Bold) ? 1 : 0;
        _italic = style.HasFlag(FontStyle.Italic) ? 1 : 0;
    }

    public readonly FontStyle Style => (_bold > 0 ? FontStyle.Bold : 0) | (_italic > 0 ? FontStyle.Italic : 0);

    public readonly Color? Color => _colors.Count > 0 ? _colors[^1] : null;

    /// <summary>The length of the tag that begins here, 0 when none does. What it says holds from now on.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        if (text.Length < 3 || text[0] != '<')
            return 0;
        if (Is(text, "<b>", ref _bold, 1) || Is(text, "<i>", ref _italic, 1))
            return 3;
        if (Is(text, "</b>", ref _bold, -1) || Is(text, "</i>", ref _italic, -1))
            return 4;
        if (text.StartsWith("</color>", StringComparison.OrdinalIgnoreCase))
        {
            if (_colors.Count > 0)
                _colors.RemoveAt(_colors.Count - 1);
            return 8;
        }

        if (!text.StartsWith("<color=#", StringComparison.OrdinalIgnoreCase))
            return 0;
        var end = text.IndexOf('>');
        if (end is not (14 or 16) || !Engine.Color.TryHex(text[8..end], out var color))
            return 0;
        _colors.Add(color);
        return end + 1;
    }

    private static bool Is(ReadOnlySpan<char> text, string tag, ref int depth, int change)
    {
        if (!text.StartsWith(tag, StringComparison.OrdinalIgnoreCase))
            return false;
        depth = Math.Max(0, depth + change);
        return true;
    }
}
