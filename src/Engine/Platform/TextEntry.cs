namespace Engine.Platform;

/// <summary>
/// Takes text from keys and input methods while somebody edits one. At other times a key is just a key, whatever the system has switched
/// on.
/// </summary>
internal sealed class TextEntry
{
    private Box? _caret;
    private bool _isOn;

    public TextEntry() => Sdl.StartTyping();

    /// <param name="caret">Where the text goes, in pixels of the window; none when nothing is edited any more.</param>
    /// <param name="windowHeight">The library counts from the top.</param>
    public void TypeAt(Box? caret, int windowHeight)
    {
        var isSame = _caret == caret;
        _caret = caret;
        if (caret is not { } box)
            return;
        Follow();
        if (!isSame)
            Sdl.SetCaret((int)box.X, windowHeight - (int)box.Top, (int)MathF.Ceiling(box.Width), (int)MathF.Ceiling(box.Height));
    }

    public void Read(InputState into)
    {
        into.Typed = Sdl.TakeTyped();
        into.Composed = Sdl.Typing.Seen;
        Follow();
    }

    /// <summary>From one field to the next it stays on, unless something was composed that must not come along.</summary>
    private void Follow()
    {
        var mustForget = Sdl.Typing.TakeForgotten();
        if (_isOn && (mustForget || _caret is null))
            Sdl.TakeText(_isOn = false);
        if (!_isOn && _caret is not null)
            Sdl.TakeText(_isOn = true);
    }
}
