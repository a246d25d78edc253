using System.Text;

namespace Engine.Platform;

/// <summary>
/// Brings what is typed into frames. In one frame the new characters come first, then at most one key that edits or leaves the text; a
/// press of the mouse has a frame of its own. What was done later waits for the next frame.
/// </summary>
/// <remarks>
/// An input method hands over what it has composed only after the key that finished it. So such a key waits for that text.
/// </remarks>
/// <param name="tellsUsedKeys">
/// The library tells of the keys that an input method has used, too, as on macOS. Only those for Korean leave a key to the game when it
/// ends the composing.
/// </param>
internal sealed class TypingOrder(bool tellsUsedKeys = false)
{
    // Seconds that a key waits while an input method goes on composing, and once it has stopped.
    private const double Patience = 0.5, ShortPatience = 0.05;

    private readonly List<Deed> _deeds = [];
    private Deed _shown;

    /// <summary>The next characters are what the last key bears, not what an input method has composed.</summary>
    private bool _expectsSign, _isCommand, _isLate;
    private double _struckAt;

    // Where the text belongs that an input method still owes, and what it has done since the key was struck there.
    private int _owed = -1;
    private double _owedSince;
    private bool _wasComposing, _isPaid, _goesOn, _isKorean;

    // What was taken from the input method before it was finished, and where it stands until the frame ends. Some send it all the same.
    private string _taken = "";
    private int _takenTo = -1;
    private bool _mustForget;

    internal enum Kind { None, Text, Key, Press }

    /// <param name="Kind">What was done.</param>
    /// <param name="Number">The place of the key on the keyboard, or the mouse button.</param>
    /// <param name="Modifiers">The keys that were held with it, as the library counts them.</param>
    /// <param name="At">Where the pointer was.</param>
    /// <param name="Text">What was written.</param>
    /// <param name="IsLate">An input method was asked about the key, and may still take it.</param>
    internal readonly record struct Deed(
        Kind Kind, int Number = 0, int Modifiers = 0, (int X, int Y) At = default, string Text = "", bool IsLate = false);

    /// <summary>What an input method has composed so far. It may still change, and belongs to no text yet.</summary>
    public string Composed { get; private set; } = "";

    /// <summary>The same as far as it belongs into this frame: what is composed after a key waits for the next one.</summary>
    public string Seen { get; private set; } = "";

    public bool IsEmpty => _deeds.Count == 0;

    /// <summary>An input method shows what it composes; nothing when it has finished or given up.</summary>
    public void Compose(string text)
    {
        _expectsSign = false;
        if (text != "" && _deeds.RemoveAll(deed => deed.IsLate) > 0)
            _owed = -1;
        if (text != "" && _taken != "")
        {
            if (_takenTo >= 0)
            {
                // It came too late to be taken as it is now.
                _deeds[_takenTo] = new Deed(Kind.Text, Text: _taken = text);
                return;
            }

            _taken = "";
        }

        if (text != "" && _isPaid && _owed >= 0)
            Owe(_owed + 1 < _deeds.Count ? _owed + 1 : -1, _owedSince, isComposing: false);
        _goesOn = text != "";
        Composed = text;
    }

    /// <summary>Characters have arrived, from a key or from an input method.</summary>
    public void Write(string text)
    {
        var isSign = _expectsSign && (Composed == "" || !Composed.StartsWith(text, StringComparison.Ordinal));
        _expectsSign = false;
        var deed = new Deed(Kind.Text, Text: text);
        if (isSign)
        {
            if (!_isCommand) // with Control held, a digit writes nothing
                _deeds.Add(deed with { IsLate = _isLate });
            return;
        }

        if (_taken.StartsWith(text, StringComparison.Ordinal))
        {
            _taken = _taken[text.Length..];
            _mustForget &= _taken != "";
            return;
        }

        Composed = "";
        _goesOn = false;
        if (_owed < 0)
        {
            _deeds.Add(deed);
            return;
        }

        _deeds.Insert(_owed++, deed);
        _isPaid = true;
        _isKorean = text[^1] is >= 'ㄱ' and <= 'ㆎ' or >= '가' and <= '힣';
    }

    /// <param name="place">Of the key on the keyboard.</param>
    /// <param name="modifiers">What is held with it, as the library counts it.</param>
    /// <param name="writes">It bears a character, which comes next.</param>
    /// <param name="edits">It changes the text or leaves it, so it must wait for its turn.</param>
    /// <param name="isLate">
    /// It took long to come. The library gives a key to the game when an input method doesn't answer soon, and that one still has it.
    /// </param>
    /// <param name="now">In seconds.</param>
    public void Strike(int place, int modifiers, bool writes, bool edits, bool isLate, double now)
    {
        (_isLate, _struckAt) = (isLate, now);
        if (_owed < 0 || _isPaid)
            Owe(_deeds.Count, now, Composed != "");
        (_expectsSign, _isCommand) = (writes, writes && edits);
        if (edits)
            _deeds.Add(new Deed(Kind.Key, place, modifiers));
    }

    public void Press(int button, (int X, int Y) at)
    {
        Leave();
        _deeds.Add(new Deed(Kind.Press, button, At: at));
    }

    /// <summary>The player turns to something else: what is composed counts as typed.</summary>
    public void Leave() => TakeComposed(_owed < 0 || _isPaid ? _deeds.Count : _owed);

    /// <summary>Somebody has taken what is composed, or doesn't want it.</summary>
    public void Drop()
    {
        if (Composed == "")
            return;
        (_taken, _mustForget) = (Composed, true);
        Composed = "";
    }

    /// <summary>Tells once that the input method must forget what it composes.</summary>
    public bool TakeForgotten()
    {
        var must = _mustForget;
        _mustForget = false;
        return must;
    }

    /// <summary>Until its turn has come, a key or button isn't down.</summary>
    public bool IsWaiting(Kind kind, int number) => _deeds.Exists(deed => deed.Kind == kind && deed.Number == number);

    /// <summary>The characters of the next frame, and the key or button that goes down in it after them.</summary>
    public (string Typed, Deed Last) Take(double now)
    {
        var (end, typed, taken) = (FindWaiting(now), new StringBuilder(), 0);
        var last = default(Deed);
        for (; taken < end && last == default; taken++)
        {
            var next = _deeds[taken];
            if (next.Kind == Kind.Text)
                typed.Append(next.Text);
            // A key must be seen to go up before it goes down again.
            else if (next.Kind == Kind.Press && taken > 0 || (next.Kind, next.Number) == (_shown.Kind, _shown.Number))
                break;
            else
                last = next;
        }

        _deeds.RemoveRange(0, taken);
        if (_owed >= 0)
            _owed -= taken;
        _takenTo = -1;
        Seen = last == default && (IsEmpty || _owed >= 0) ? Composed : "";
        _shown = last;
        return (typed.ToString(), last);
    }

    /// <summary>The first deed that waits for an input method; behind the last one when none does.</summary>
    private int FindWaiting(double now)
    {
        if (_owed >= 0 && _wasComposing && tellsUsedKeys && !_isKorean)
        {
            ForgetKeys(from: _owed);
        }
        else if (_owed >= 0 && _wasComposing && !_isPaid && _owed < _deeds.Count)
        {
            if (_goesOn)
                ForgetKeys(from: _owed); // they have served the input method
            else if (now - _owedSince < (Composed == "" ? ShortPatience : Patience))
                return _owed;
            else
                TakeComposed(_owed);
        }

        _owed = -1;
        var late = now - _struckAt < Patience ? _deeds.FindIndex(deed => deed.IsLate) : -1;
        return late < 0 ? _deeds.Count : late;
    }

    private void ForgetKeys(int from)
    {
        for (var i = _deeds.Count - 1; i >= from; i--)
            if (_deeds[i].Kind == Kind.Key)
                _deeds.RemoveAt(i);
    }

    private void TakeComposed(int at)
    {
        if (Composed == "")
            return;
        _deeds.Insert(at, new Deed(Kind.Text, Text: Composed));
        _takenTo = at;
        if (_owed >= at)
            _owed++;
        _isPaid = true;
        Drop();
    }

    private void Owe(int at, double since, bool isComposing)
    {
        (_owed, _owedSince, _wasComposing) = (at, since, isComposing);
        _isPaid = _goesOn = _isKorean = false;
    }
}
