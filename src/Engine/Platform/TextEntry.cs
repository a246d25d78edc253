namespace Engine.Platform;

/// <summary>
/// Takes text from keys and input methods while somebody edits one. At other times a key is just a key, whatever the system has switched
/// on.
/// </summary>
internal sealed class TextEntry
{
    private TextSource _source, _told;
    private Box _caret;

    /// <param name="wasDown">Was the game told in the last frame that a key or button is down?</param>
    public TextEntry(Func<TypingOrder.Kind, int, bool> wasDown) => Sdl.StartTyping(wasDown);

    /// <param name="source">Where the text may come from; nowhere when nothing is edited any more.</param>
    /// <param name="caret">Where it goes, in pixels of the window.</param>
    /// <param name="windowHeight">The library counts from the top.</param>
    public void Take(TextSource source, Box caret, int windowHeight)
    {
        _source = source;
        if (source == TextSource.None)
            return; // the next field may begin in the same frame, and then an input method stays on
        Tell();
        if (_caret != caret)
            Sdl.SetCaret((int)caret.X, windowHeight - (int)caret.Top, (int)MathF.Ceiling(caret.Width), (int)MathF.Ceiling(caret.Height));
        _caret = caret;
    }

    public void Read(InputState into)
    {
        into.Typed = Sdl.TakeTyped();
        into.Composed = Sdl.Typing.Seen;
        // With a new focus the library has begun to take all.
        if (Sdl.TakeNewFocus() && _told != TextSource.All)
            Sdl.TakeText(_told);
        Tell();
    }

    private void Tell()
    {
        if (_told != _source)
            Sdl.TakeText(_told = _source);
    }
}
