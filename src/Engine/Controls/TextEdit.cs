using System.Globalization;

namespace Engine;

/// <summary>One line of text under the caret: what keys and mouse do to it, without any look.</summary>
internal sealed class TextEdit
{
    private int _caret, _anchor;

    public string Text { get; private set; } = "";

    /// <summary>Most characters that fit; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Where the next character goes.</summary>
    public int Caret => _caret;

    public int SelectionStart => Math.Min(_caret, _anchor);
    public int SelectionEnd => Math.Max(_caret, _anchor);
    public bool IsFull => Limit > 0 && Text.Length >= Limit;
    public bool HasSelection => _caret != _anchor;
    public string Selected => Text[SelectionStart..SelectionEnd];

    /// <summary>Takes another text and puts the caret at its end.</summary>
    public void Set(string text)
    {
        Text = Cut(text, Limit);
        MoveTo(Text.Length);
    }

    public void SelectAll()
    {
        _anchor = 0;
        _caret = Text.Length;
    }

    public void SelectWord(int at)
    {
        MoveTo(WordStart(Math.Min(at + 1, Text.Length)));
        MoveTo(WordEnd(_caret), select: true);
    }

    /// <param name="to">The new place of the caret.</param>
    /// <param name="select">Keeps the other end of the selection where it is.</param>
    public void MoveTo(int to, bool select = false)
    {
        _caret = Math.Clamp(to, 0, Text.Length);
        if (_caret > 0 && _caret < Text.Length && char.IsSurrogatePair(Text, _caret - 1))
            _caret--;
        if (!select)
            _anchor = _caret;
    }

    public void MoveLeft(bool word, bool select) =>
        MoveTo(!select && HasSelection ? SelectionStart : word ? WordStart(_caret) : Previous(_caret), select);

    public void MoveRight(bool word, bool select) =>
        MoveTo(!select && HasSelection ? SelectionEnd : word ? WordEnd(_caret) : Next(_caret), select);

    /// <summary>Puts text in place of the selection, as much as the limit allows.</summary>
    public void Insert(string text)
    {
        var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        if (Limit > 0)
            text = Cut(text, Math.Max(0, Limit - rest.Length), always: true);
        var start = SelectionStart;
        Text = rest.Insert(start, text);
        MoveTo(start + text.Length);
    }

    public void Backspace(bool word)
    {
        if (!HasSelection)
            MoveTo(word ? WordStart(_caret) : Previous(_caret), select: true);
        Insert("");
    }

    public void Delete(bool word)
    {
        if (!HasSelection)
            MoveTo(word ? WordEnd(_caret) : Next(_caret), select: true);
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

    /// <summary>Both halves of a surrogate pair are what the pair is.</summary>
    private bool IsInWord(int at) => char.IsLetterOrDigit(Text, at > 0 && char.IsLowSurrogate(Text[at]) ? at - 1 : at);
}
