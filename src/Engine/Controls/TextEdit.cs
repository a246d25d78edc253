using System.Globalization;

namespace Engine;

/// <param name="At">The character before which the caret stands.</param>
/// <param name="IsBehindLine">
/// Where a line breaks within a word, one place in the text is two on the screen. The caret is seen behind the line, not before the next
/// one.
/// </param>
internal readonly record struct CaretPlace(int At, bool IsBehindLine = false);

/// <summary>A text with its caret and selection: what keys and mouse do to it, without any look.</summary>
internal sealed class TextEdit
{
    private int _caret, _anchor;
    private bool _isBehindLine;

    public string Text { get; private set; } = "";

    /// <summary>Most characters that fit; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Where the next character goes.</summary>
    public int Caret => _caret;

    public CaretPlace Place => new(_caret, _isBehindLine);

    public int SelectionStart => Math.Min(_caret, _anchor);
    public int SelectionEnd => Math.Max(_caret, _anchor);
    public bool IsFull => Limit > 0 && Text.Length >= Limit;
    public bool HasSelection => _caret != _anchor;
    public string Selected => Text[SelectionStart..SelectionEnd];

    /// <summary>Takes another text and puts the caret at its end.</summary>
    public void Set(string text)
    {
        Text = Cut(text, Limit);
        MoveTo(new(Text.Length));
    }

    public void SelectAll()
    {
        MoveTo(default);
        MoveTo(new(Text.Length), select: true);
    }

    public void SelectWord(int at)
    {
        MoveTo(new(WordStart(Math.Min(at + 1, Text.Length))));
        MoveTo(new(WordEnd(_caret)), select: true);
    }

    /// <param name="place">The new one of the caret.</param>
    /// <param name="select">Keeps the other end of the selection where it is.</param>
    public void MoveTo(CaretPlace place, bool select = false)
    {
        _caret = Math.Clamp(place.At, 0, Text.Length);
        if (_caret > 0 && _caret < Text.Length && char.IsSurrogatePair(Text, _caret - 1))
            _caret--;
        if (!select)
            _anchor = _caret;
        _isBehindLine = place.IsBehindLine;
    }

    /// <summary>Where a key leads from the caret. Lines are known only to who shows the text: here it is a single one.</summary>
    public int Find(bool ahead, Reach reach) => (reach, ahead) switch
    {
        (Reach.Character, true) => Next(_caret),
        (Reach.Character, false) => Previous(_caret),
        (Reach.Word, true) => WordEnd(_caret),
        (Reach.Word, false) => WordStart(_caret),
        (Reach.Paragraph, true) => ParagraphEnd(_caret),
        (Reach.Paragraph, false) => ParagraphStart(_caret),
        (_, true) => Text.Length,
        _ => 0,
    };

    /// <summary>Puts text in place of the selection, as much as the limit allows. False when that isn't all of it.</summary>
    public bool Insert(string text)
    {
        var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        var fits = Limit > 0 ? Cut(text, Math.Max(0, Limit - rest.Length), always: true) : text;
        var start = SelectionStart;
        Text = rest.Insert(start, fits);
        MoveTo(new(start + fits.Length));
        return fits.Length == text.Length;
    }

    /// <summary>Deletes what is selected, or else what lies between the caret and another place.</summary>
    public void DeleteTo(CaretPlace place)
    {
        if (!HasSelection)
            MoveTo(place, select: true);
        Insert("");
    }

    private static string Cut(string text, int length, bool always = false)
    {
        if (length >= text.Length || length == 0 && !always)
            return text;
        return text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }

    // Combining marks and surrogate pairs are several chars, but one step of the caret.
    private int Next(int at) => at >= Text.Length ? Text.Length : at + StringInfo.GetNextTextElementLength(Text, at);

    private int Previous(int at)
    {
        var before = 0;
        for (var next = 0; next < at; next = Next(next))
            before = next;
        return before;
    }

    private int WordStart(int at)
    {
        while (at > 0 && !IsInWord(at - 1))
            at--;
        while (at > 0 && IsInWord(at - 1))
            at--;
        return at;
    }

    private int WordEnd(int at)
    {
        while (at < Text.Length && !IsInWord(at))
            at++;
        while (at < Text.Length && IsInWord(at))
            at++;
        return at;
    }

    // From the end of one paragraph on to that of the next.
    private int ParagraphEnd(int at) => at < Text.Length && Text.IndexOf('\n', at + 1) is >= 0 and var end ? end : Text.Length;

    private int ParagraphStart(int at) => at < 2 ? 0 : Text.LastIndexOf('\n', at - 2) + 1;

    /// <summary>Both halves of a surrogate pair are what the pair is.</summary>
    private bool IsInWord(int at) => char.IsLetterOrDigit(Text, at > 0 && char.IsLowSurrogate(Text[at]) ? at - 1 : at);
}
