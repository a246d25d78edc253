namespace Engine.Platform;

/// <summary>
/// Brings what is typed into frames. In one frame the new characters come first, then at most one key that edits or leaves the text; a
/// press of the mouse has a frame of its own. What was done later waits for the next frame.
/// </summary>
/// <param name="wasDown">The game was told in the last frame that this key or button is down.</param>
/// <param name="tellsUsedKeys">
/// The library tells of the keys that an input method has used, too, as on macOS, and only then what has come of them.
/// </param>
internal sealed class TypingOrder(Func<TypingOrder.Kind, int, bool> wasDown, bool tellsUsedKeys)
{
    private readonly List<Deed> _deeds = [];
    private Writer _next;

    /// <summary>Edits the text, unless the input method has used it.</summary>
    private Deed _doubtful;

    /// <summary>What was typed before the input method had finished it. Some send it all the same.</summary>
    private string _taken = "";

    internal enum Kind { None, Text, Key, Press }

    /// <summary>From whom text comes next.</summary>
    private enum Writer { Key, Command, InputMethod }

    /// <param name="Kind">What was done.</param>
    /// <param name="Number">The place of the key on the keyboard, or the mouse button.</param>
    /// <param name="Modifiers">The keys that were held with it, as the library counts them.</param>
    /// <param name="At">Where the pointer was.</param>
    /// <param name="Text">What was written; with a key, what was being composed when it was struck.</param>
    /// <param name="Signs">What the keys bear with which it was written.</param>
    internal readonly record struct Deed(
        Kind Kind, int Number = 0, int Modifiers = 0, (int X, int Y) At = default, string Text = "", string Signs = "");

    /// <summary>What an input method has composed so far. It may still change, and belongs to no text yet.</summary>
    public string Composed { get; private set; } = "";

    /// <summary>The same as far as it belongs into this frame: what is composed after a key waits for the next one.</summary>
    public string Seen { get; private set; } = "";

    public bool IsEmpty => _deeds.Count == 0;

    /// <summary>An input method shows what it composes; nothing when it has finished or given up.</summary>
    public void Compose(string text)
    {
        if (text != "")
            _taken = "";
        Composed = text;
    }

    /// <summary>Characters have arrived, from a key or from an input method.</summary>
    public void Write(string text)
    {
        var writer = _next;
        if (writer == Writer.Command)
        {
            _next = Writer.Key; // with Control held, a digit writes nothing
            return;
        }

        if (_taken.StartsWith(text, StringComparison.Ordinal))
        {
            _taken = _taken[text.Length..];
            return;
        }

        Composed = "";
        _deeds.Add(new Deed(Kind.Text, Text: text, Signs: writer == Writer.Key ? text : ""));
        if (text[^1] is >= 'ㄱ' and <= 'ㆎ' or >= '가' and <= '힣' && _doubtful != default)
            _deeds.Add(_doubtful with { Text = "" }); // only Korean leaves the key to the game that ends a word
        _doubtful = default;
    }

    /// <summary>An input method has taken a key, and will write with it.</summary>
    public void Use(string sign)
    {
        _next = Writer.InputMethod;
        _deeds.Add(new Deed(Kind.Text, Signs: sign));
    }

    /// <summary>A key has gone down, and may write something next.</summary>
    /// <param name="isCommand">It bears a character, but won't write it.</param>
    public void Strike(bool isCommand)
    {
        _next = isCommand ? Writer.Command : Writer.Key;
        _taken = "";
        _doubtful = default;
    }

    /// <summary>The key that was struck changes the text or leaves it, so it must wait for its turn.</summary>
    /// <param name="place">Of the key on the keyboard.</param>
    /// <param name="modifiers">What is held with it, as the library counts it.</param>
    public void Edit(int place, int modifiers)
    {
        var key = new Deed(Kind.Key, place, modifiers, Text: Composed);
        if (tellsUsedKeys && Composed != "")
            _doubtful = key;
        else
            _deeds.Add(key);
    }

    public void Press(int button, (int X, int Y) at, int modifiers) => _deeds.Add(new Deed(Kind.Press, button, modifiers, at));

    /// <summary>The player turns to something else: what is composed counts as typed.</summary>
    /// <returns>True when the input method must forget it.</returns>
    public bool Leave()
    {
        if (Composed != "")
            _deeds.Add(new Deed(Kind.Text, Text: Composed));
        return Drop();
    }

    /// <summary>Somebody has taken what is composed, or doesn't want it.</summary>
    /// <returns>True when the input method must forget it.</returns>
    public bool Drop()
    {
        if (Composed == "")
            return false;
        (_taken, Composed) = (Composed, "");
        return true;
    }

    /// <summary>Until its turn has come, a key or button isn't down.</summary>
    public bool IsWaiting(Kind kind, int number)
    {
        foreach (var deed in _deeds)
            if (deed.Kind == kind && deed.Number == number)
                return true;
        return false;
    }

    /// <summary>The characters of the next frame, and the key or button that goes down in it after them.</summary>
    /// <param name="fromKeys">Counts only what the keys bear.</param>
    public (string Typed, Deed Last) Take(bool fromKeys)
    {
        var (typed, last, taken) = ("", default(Deed), 0);
        for (; taken < _deeds.Count && last == default; taken++)
        {
            var next = _deeds[taken];
            if (next.Kind == Kind.Text)
                typed += fromKeys ? next.Signs : next.Text;
            // A key must be seen to go up before it goes down again.
            else if (next.Kind == Kind.Press && taken > 0 || wasDown(next.Kind, next.Number))
                break;
            else
                last = next;
        }

        _deeds.RemoveRange(0, taken);
        _next = Writer.Key;
        _doubtful = default;
        Seen = fromKeys ? "" : last != default ? last.Text : IsEmpty ? Composed : "";
        return (typed, last);
    }
}
