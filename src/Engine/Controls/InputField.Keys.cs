namespace Engine;

// What the keys do that write nothing, and the clipboard.
public partial class InputField
{
    /// <summary>Some input methods hand over what they have composed only after such a key, which comes behind it all the same.</summary>
    private static readonly Key[] KeysThatLeaveWord =
        [Key.Return, Key.KeypadEnter, Key.Left, Key.Right, Key.Up, Key.Down, Key.Home, Key.End];

    private KeyRepeat _repeat;

    /// <summary>
    /// Has the field in focus a use for a key that goes down? What it has none for leads on, as from any other control: Tab, up and down in
    /// a single line, and all arrows where nothing is written. Escape only gives up what an input method composes.
    /// </summary>
    internal bool Uses(Key key) => key switch
    {
        >= Key.LeftShift and <= Key.RightCommand or >= Key.F1 and <= Key.F12 => false,
        Key.None or Key.Tab or Key.PageUp or Key.PageDown or Key.Insert or Key.PrintScreen => false,
        Key.Escape => Input.Composed != "",
        Key.Up or Key.Down when !Wraps && EditingKeys.Held == HeldKeys.None => false,
        Key.Up or Key.Down or Key.Left or Key.Right => _edit.Text != "",
        _ => true,
    };

    /// <summary>True when the text is finished.</summary>
    private bool ReadKeys()
    {
        if (Input.Composed != "" && Array.Exists(KeysThatLeaveWord, FieldKeys.Down))
            TakeComposed(Input.Composed);
        var isReturn = TakesReturn && (FieldKeys.Down(Key.Return) || FieldKeys.Down(Key.KeypadEnter));
        if (isReturn && Wraps)
            _edit.Insert("\n");
        var held = EditingKeys.Held;
        ReadArrows(held);
        if (_repeat.Strikes(Key.Backspace))
            _edit.DeleteTo(Find(Key.Backspace, ahead: false, held));
        if (_repeat.Strikes(Key.Delete))
            _edit.DeleteTo(Find(Key.Delete, ahead: true, held));
        if (EditingKeys.AreCommand(held))
            ReadCommands();
        else
            _repeat.End(Key.V); // it writes a letter, and must not paste when Control joins it
        return isReturn && !Wraps;
    }

    private void ReadArrows(HeldKeys held)
    {
        var select = held.HasFlag(HeldKeys.Shift);
        foreach (var (key, ahead) in (ReadOnlySpan<(Key, bool)>)[(Key.Left, false), (Key.Right, true), (Key.Up, false), (Key.Down, true),
            (Key.Home, false), (Key.End, true)])
        {
            if (!_repeat.Strikes(key))
                continue;
            var to = Find(key, ahead, held);
            // A plain arrow only leaves the selection.
            if (key is Key.Left or Key.Right && held == HeldKeys.None && _edit.HasSelection)
                to = new CaretPlace(ahead ? _edit.SelectionEnd : _edit.SelectionStart);
            _edit.MoveTo(to, select);
        }
    }

    /// <summary>Where a key leads to from the caret.</summary>
    private CaretPlace Find(Key key, bool ahead, HeldKeys held)
    {
        var reach = EditingKeys.ReachOf(key, held, App.IsMac);
        if (reach != Reach.Line || !Wraps || Label?.Laid is not { LineCount: > 0 } laid)
            return new CaretPlace(_edit.Find(ahead, reach));
        var (at, isBehindLine) = _edit.Place;
        var line = laid.LineOf(isBehindLine ? at - 1 : at);
        if (key is not (Key.Up or Key.Down))
            return ahead ? EndOf(laid, line) : new CaretPlace(laid.LineStart(line));
        var next = line + (ahead ? 1 : -1);
        if (next < 0 || next >= laid.LineCount)
            return new CaretPlace(ahead ? _edit.Text.Length : 0);
        var x = isBehindLine ? laid.CharBox(at - 1).Right : laid.CharBox(at).X;
        return PlaceIn(laid, new Vector2(x, laid.BaseLine(next)));
    }

    private CaretPlace PlaceIn(TextLayout laid, Vector2 local)
    {
        var (at, line) = (laid.CaretAt(local), laid.LineAt(local));
        return line + 1 < laid.LineCount && at == laid.LineStart(line + 1) ? EndOf(laid, line) : new CaretPlace(at);
    }

    /// <summary>Before the space or break that ends the line, or else behind its last character.</summary>
    private CaretPlace EndOf(TextLayout laid, int line)
    {
        if (line + 1 >= laid.LineCount)
            return new CaretPlace(_edit.Text.Length);
        var breaksWord = laid.BreaksWord(line);
        return new CaretPlace(laid.LineStart(line + 1) - (breaksWord ? 0 : 1), breaksWord);
    }

    private void ReadCommands()
    {
        if (FieldKeys.Down(Key.A))
            _edit.SelectAll();
        if (FieldKeys.Down(Key.C) || FieldKeys.Down(Key.X))
            Copy(cut: FieldKeys.Down(Key.X));
        if (_repeat.Strikes(Key.V))
            Paste(Clipboard.Text);
    }

    private void Copy(bool cut)
    {
        // A hidden text must not leave the field.
        if (IsSecret || !_edit.HasSelection)
            return;
        Clipboard.Text = _edit.Selected;
        if (cut)
            _edit.Insert("");
    }

    /// <summary>Words stay apart: a tab between them becomes a blank, and so does a line break where there is only one line.</summary>
    private void Paste(string text)
    {
        text = text.ReplaceLineEndings("\n").Replace('\t', ' ');
        text = Allowed(Wraps ? text : text.Trim('\n').Replace('\n', ' '));
        if (text == "")
            return;
        var fits = Wraps ? CutToRoom(text) : text;
        if (!_edit.Insert(fits) || fits.Length < text.Length)
            Guard.Run(PasteCut, this);
    }

    /// <summary>As much of the text as the field still has room for.</summary>
    private string CutToRoom(string text)
    {
        var (fits, tooMuch) = (0, text.Length + 1);
        while (tooMuch - fits > 1)
        {
            var half = (fits + tooMuch) / 2;
            if (IsOverfull(With(text[..half])))
                tooMuch = half;
            else
                fits = half;
        }

        return text[..(fits > 0 && char.IsHighSurrogate(text[fits - 1]) ? fits - 1 : fits)];

        string With(string part) =>
            _edit.Text.Remove(_edit.SelectionStart, _edit.SelectionEnd - _edit.SelectionStart).Insert(_edit.SelectionStart, part);
    }
}
