using System.Text;

namespace Engine;

/// <summary>What may be entered and how it is shown.</summary>
public enum ContentType { Standard, Password, Email, Name, Digits }

/// <summary>A text that the player can edit, with selection and clipboard.</summary>
public class InputField : Control, IPointerClick, IPotentialDrag, IDrag, ISubmit, IUpdateSelected
{
    private readonly TextEdit _edit = new();
    private readonly SeenText _seen = new();
    private readonly InputCaret _caret = new();
    private KeyRepeat _repeat;
    private string _before = "";

    /// <summary>What an input method is composing at the caret, as far as it may stand here. It is seen, but not yet in the text.</summary>
    private string _composed = "";
    private double _nextStep;
    private bool _isSelecting;

    /// <summary>The text changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The edit is over. In this frame the key that ended it still counts as going down.</summary>
    public event Action<string>? Ended;

    [Configured]
    public string Text
    {
        get => _edit.Text;
        set => Set(value, quietly: false);
    }

    /// <summary>Shows the text.</summary>
    [Configured] public Label? Label { get; set; }

    /// <summary>Shown while the text is empty.</summary>
    [Configured] public Graphic? Placeholder { get; set; }

    /// <summary>Call <see cref="RefreshLabel"/> after a change.</summary>
    [Configured] public ContentType ContentType { get; set; }

    /// <summary>What its font can't draw is not typed, so that nobody sends what others can't read.</summary>
    [Configured] public bool OnlyDrawn { get; set; }

    /// <summary>Most characters; 0 for any number.</summary>
    [Configured]
    public int Limit
    {
        get => _edit.Limit;
        set => _edit.Limit = value;
    }

    /// <summary>
    /// A longer message: it is folded into its label and ends where that is full. Return begins a new line, and Escape keeps the text.
    /// </summary>
    [Configured] public bool Wraps { get; set; }

    [Configured] public Color CaretColor { get; set; } = Color.White;
    [Configured] public Color SelectionColor { get; set; } = new(0.55f, 0.75f, 1, 0.4f);

    public bool IsEditing { get; private set; }

    /// <summary>None on a desktop; tests set one.</summary>
    public ScreenKeyboard? ScreenKeyboard { get; set; }

    private bool IsSecret => ContentType == ContentType.Password;

    /// <summary>Nobody can see what an input method makes of a hidden text.</summary>
    private TextSource Source => IsSecret ? TextSource.Keys : TextSource.All;

    public void SetQuietly(string text) => Set(text, quietly: true);

    /// <summary>Selects the field and starts an edit with the whole text chosen, so that typing replaces it.</summary>
    public void Edit()
    {
        if (IsEditing || !Begin())
            return;
        _edit.SelectAll();
        _caret.Wake();
    }

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (e.Button != MouseButton.Left || !IsEditing && !Begin())
            return;
        var at = CharacterAt(e.Position);
        if (e.ClickCount == 2)
            _edit.SelectWord(at);
        else if (e.ClickCount > 2)
            _edit.SelectAll();
        else
            _edit.MoveTo(at, select: IsShift);
        _isSelecting = e.ClickCount == 1;
        RefreshLabel();
    }

    public override void OnPointerUp(PointerArgs e)
    {
        base.OnPointerUp(e);
        _isSelecting = false;
    }

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (e.Button == MouseButton.Left)
            Edit();
    }

    public virtual void OnPotentialDrag(PointerArgs e) => e.UseThreshold = false;

    /// <summary>Keeps a scroll view around the field still while text is selected.</summary>
    public virtual void OnDrag(PointerArgs e) { }

    public virtual void OnSubmit(SelectArgs e) => Edit();

    public override void OnDeselect(SelectArgs e)
    {
        base.OnDeselect(e);
        End();
    }

    public virtual void OnUpdateSelected(SelectArgs e)
    {
        if (!IsEditing)
            return;
        var (text, caret, selected) = (_edit.Text, _edit.Caret, _edit.SelectionEnd - _edit.SelectionStart);
        if (_isSelecting)
            SelectTowards(Input.Mouse);
        Type(Input.Typed);
        var isOver = ReadKeys();
        if (_edit.Text.Length > text.Length && IsOverfull(_edit.Text))
        {
            _edit.Set(text);
            _edit.MoveTo(caret);
        }
        if (Compose(Input.Composed) || text != _edit.Text || caret != _edit.Caret
            || selected != _edit.SelectionEnd - _edit.SelectionStart)
            RefreshLabel();
        if (text != _edit.Text)
            Guard.Run(Changed, _edit.Text, this);
        if (isOver)
            End();
        if (!IsEditing)
            return;
        var at = _edit.Caret - _seen.First;
        _caret.Show(Label, at + _composed.Length, _edit.SelectionStart - _seen.First, _edit.SelectionEnd - _seen.First, CaretColor,
            SelectionColor);
        _caret.Underline(Label, at, at + _composed.Length, CaretColor);
        Input.TakeText(Source, _caret.Place ?? default);
    }

    /// <summary>Shows the text, or as many dots, so that the caret is seen.</summary>
    public void RefreshLabel()
    {
        var text = _edit.Text.Insert(_edit.Caret, _composed);
        if (Objects.Exists(Placeholder))
            Placeholder.Enabled = text.Length == 0;
        _caret.Wake();
        if (!Objects.Exists(Label))
            return;
        if (IsSecret)
            text = new string('•', text.Length);
        Label.Text = Wraps ? text : _seen.Cut(text, IsEditing ? _edit.Caret + _composed.Length : 0, Label);
    }

    protected override void RectangleChanged() => RefreshLabel();

    internal override void SwitchedOn()
    {
        if (Objects.Exists(Label))
        {
            Label.Rich = false;
            Label.Horizontal = Wraps ? Wrap.Wrap : Wrap.Overflow;
        }
        _caret.Make(Object);
        base.SwitchedOn();
        RefreshLabel();
    }

    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        if (IsEditing)
            StopTyping();
    }

    private static bool IsShift => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);

    private static bool IsControl =>
        (Input.Held(Key.LeftControl) || Input.Held(Key.RightControl) || Input.Held(Key.LeftCommand) || Input.Held(Key.RightCommand))
        && !Input.Held(Key.RightAlt) && !Input.Held(Key.LeftAlt);

    private bool Begin()
    {
        if (!IsOn || !IsInteractable())
            return false;
        EventSystem.Select(Object);
        if (EventSystem.Selected != Object)
            return false;
        IsEditing = true;
        _before = _edit.Text;
        Input.TakeText(Source); // the place follows with the caret
        return true;
    }

    private void End()
    {
        if (!IsEditing)
            return;
        StopTyping();
        _edit.MoveTo(0);
        RefreshLabel();
        Guard.Run(Ended, _edit.Text, this);
    }

    /// <summary>What is still composed when something else ends the edit was meant for this field.</summary>
    private void StopTyping()
    {
        IsEditing = _isSelecting = false;
        var composed = _composed;
        _composed = "";
        Type(composed);
        if (composed != "")
            Input.DropComposed();
        _caret.Hide();
        Input.TakeText(TextSource.None);
    }

    /// <summary>Takes over what an input method shows. True when it has changed.</summary>
    private bool Compose(string text)
    {
        text = Allowed(text);
        if (text != "" && _edit.HasSelection)
            _edit.Insert("");
        if (text != "" && (_edit.IsFull || IsOverfull(_edit.Text.Insert(_edit.Caret, text))))
            text = "";
        if (text == _composed)
            return false;
        _composed = text;
        return true;
    }

    private void Set(string? text, bool quietly)
    {
        text ??= "";
        if (text == _edit.Text)
            return;
        _edit.Set(text);
        if (!IsEditing)
            _edit.MoveTo(0);
        RefreshLabel();
        if (!quietly)
            Guard.Run(Changed, _edit.Text, this);
    }

    /// <summary>True when a key ends the edit.</summary>
    private bool ReadKeys()
    {
        if (Input.Down(Key.Escape))
        {
            if (!Wraps)
                _edit.Set(_before);
            return true;
        }
        if (Input.Down(Key.Return) || Input.Down(Key.KeypadEnter))
        {
            if (Wraps)
                _edit.Insert("\n");
            return !Wraps;
        }
        var (word, select) = (IsControl, IsShift);
        if (_repeat.Strikes(Key.Left))
            _edit.MoveLeft(word, select);
        if (_repeat.Strikes(Key.Right))
            _edit.MoveRight(word, select);
        if (Input.Down(Key.Home) || Input.Down(Key.Up))
            _edit.MoveTo(Input.Down(Key.Up) ? LineAway(-1) : 0, select);
        if (Input.Down(Key.End) || Input.Down(Key.Down))
            _edit.MoveTo(Input.Down(Key.Down) ? LineAway(1) : _edit.Text.Length, select);
        if (_repeat.Strikes(Key.Backspace))
            _edit.Backspace(word);
        if (_repeat.Strikes(Key.Delete))
            _edit.Delete(word);
        if (!word)
            return false;
        if (Input.Down(Key.A))
            _edit.SelectAll();
        if (Input.Down(Key.C) || Input.Down(Key.X))
            Copy(cut: Input.Down(Key.X));
        if (_repeat.Strikes(Key.V))
            Paste(Clipboard.Text);
        return false;
    }

    private bool IsOverfull(string text) => Wraps && Label?.Rect is { } room && Label.MeasureHeight(text, room.Size.X) > room.Size.Y;

    /// <summary>The place above or below the caret; an end of the text where there is no such line.</summary>
    private int LineAway(int step)
    {
        if (!Wraps || Label?.Laid is not { } laid || laid.LineOf(_edit.Caret) + step is var line && (line < 0 || line >= laid.LineCount))
            return step < 0 ? 0 : _edit.Text.Length;
        return laid.CaretAt(new Vector2(laid.CharBox(_edit.Caret).X, laid.BaseLine(line)));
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
        Type(Wraps ? CutToRoom(text) : text.Trim('\n').Replace('\n', ' '));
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

    private void Type(string typed)
    {
        if (Allowed(typed) is not "" and var text)
            _edit.Insert(text);
    }

    /// <summary>What of the text may stand in the field.</summary>
    private string Allowed(string text)
    {
        if (text == "")
            return "";
        text = string.Concat(text.EnumerateRunes().Where(Accepts));
        return OnlyDrawn && Objects.Exists(Label) ? Label.Font.KeepDrawn(text) : text;
    }

    private bool Accepts(Rune character) => character.Value == '\n' ? Wraps : !Rune.IsControl(character) && ContentType switch
    {
        ContentType.Email => !Rune.IsWhiteSpace(character),
        ContentType.Name => Rune.IsLetter(character) || character.Value is ' ' or '\'' or '-',
        ContentType.Digits => character.IsAscii && Rune.IsDigit(character),
        _ => true,
    };

    private int CharacterAt(Vector2 screen)
    {
        if (!Objects.Exists(Label))
            return _edit.Text.Length;
        var local = Label.Place.ToLocal(new(screen, 0));
        return _seen.First + Label.Laid.CaretAt(new(local.X, local.Y));
    }

    /// <summary>Follows the held mouse; beyond the ends of a single line its text moves on step by step.</summary>
    private void SelectTowards(Vector2 screen)
    {
        var at = CharacterAt(screen);
        if (!Wraps && Label?.Rect is { } rect && Time.Real >= _nextStep)
        {
            var x = rect.ToLocal(new(screen, 0)).X;
            at += x < rect.Local.X ? -1 : x > rect.Local.Right ? 1 : 0;
            _nextStep = Time.Real + 0.03;
        }
        _edit.MoveTo(at, select: true);
    }
}
