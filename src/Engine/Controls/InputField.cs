using System.Text;

namespace Engine;

/// <summary>What may be entered and how it is shown.</summary>
public enum ContentType { Standard, Password, Email, Name, Digits }

/// <summary>A text that the player can edit, with selection and clipboard. As long as it is in focus, what is typed goes into it.</summary>
public partial class InputField : Control, IPointerClick, IPotentialDrag, IDrag, ISubmit, IUpdateSelected
{
    private readonly TextEdit _edit = new();
    private readonly SeenText _seen = new();
    private readonly InputCaret _caret = new();

    /// <summary>What an input method is composing at the caret, as far as it may stand here. It is seen, but not yet in the text.</summary>
    private string _composed = "";
    private double _nextStep;
    private bool _isSelecting;

    /// <summary>The text changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Return was struck. The field stays in focus, unless a listener takes it elsewhere.</summary>
    public event Action<string>? Submitted;

    /// <summary>The field has lost the focus.</summary>
    public event Action<string>? Ended;

    /// <summary>A pasted text was too long, and its end is missing.</summary>
    public event Action? PasteCut;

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
    /// A longer message: it is folded into its label and ends where that is full. Return begins a new line.
    /// </summary>
    [Configured] public bool Wraps { get; set; }

    [Configured] public Color CaretColor { get; set; } = Color.White;
    [Configured] public Color SelectionColor { get; set; } = new(0.55f, 0.75f, 1, 0.4f);

    /// <summary>It is in focus, and takes what is typed.</summary>
    public bool IsEditing => EventSystem.Field == this;

    /// <summary>None on a desktop; tests set one.</summary>
    public ScreenKeyboard? ScreenKeyboard { get; set; }

    /// <summary>False while a Return may be meant for something else.</summary>
    protected virtual bool TakesReturn => true;

    private bool IsSecret => ContentType == ContentType.Password;

    /// <summary>Nobody can see what an input method makes of a hidden text.</summary>
    private TextSource Source => IsSecret ? TextSource.Keys : TextSource.All;

    public void SetQuietly(string text) => Set(text, quietly: true);

    /// <summary>
    /// Takes the focus. A single line is chosen as a whole, so that typing replaces it. A longer message goes on where it was left.
    /// </summary>
    public void Edit()
    {
        if (!IsEditing && Resume() && !Wraps)
            _edit.SelectAll();
    }

    /// <summary>Takes the focus, and goes on where the text was left. False when it is out of use, or lies behind something.</summary>
    public bool Resume()
    {
        if (!IsEditing && IsOn && IsInteractable())
            EventSystem.Select(Object);
        return IsEditing;
    }

    /// <summary>Chooses the whole text, so that typing replaces it.</summary>
    public void SelectAll() => _edit.SelectAll();

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (e.Button != MouseButton.Left || !Resume())
            return;
        var place = PlaceAt(e.Position);
        if (e.ClickCount == 2)
            _edit.SelectWord(place.At);
        else if (e.ClickCount > 2)
            _edit.SelectAll();
        else
            _edit.MoveTo(place, select: EditingKeys.Held.HasFlag(HeldKeys.Shift));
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

    public override void OnSelect(SelectArgs e)
    {
        base.OnSelect(e);
        _repeat = default;
        Input.TakeText(Source); // the place follows with the caret
    }

    public override void OnDeselect(SelectArgs e)
    {
        base.OnDeselect(e);
        if (IsEditing)
            return;
        // A message may come before the frame's events are told. What was struck until then was meant for this field, too.
        if (Input.TakeTyped() is not "" and var typed)
            Compose(typed);
        StopTyping();
        RefreshLabel();
        Guard.Run(Ended, _edit.Text, this);
    }

    public virtual void OnUpdateSelected(SelectArgs e)
    {
        if (!IsEditing)
            return;
        var (text, caret, selected) = (_edit.Text, _edit.Place, _edit.SelectionEnd - _edit.SelectionStart);
        if (_isSelecting)
            SelectTowards(Input.Mouse);
        if (Input.TakeTyped() is not "" and var typed)
        {
            Type(typed);
            _composed = "";
            RefreshLabel(); // the keys of this frame come after it, and go by its lines
        }

        var isSubmitted = ReadKeys();
        if (_edit.Text.Length > text.Length && IsOverfull(_edit.Text))
        {
            _edit.Set(text);
            _edit.MoveTo(caret);
        }
        var hasJustCome = _caret.Place is null;
        if (Compose(Input.Composed) || hasJustCome || text != _edit.Text || caret != _edit.Place
            || selected != _edit.SelectionEnd - _edit.SelectionStart)
            RefreshLabel();
        if (text != _edit.Text)
            Guard.Run(Changed, _edit.Text, this);
        if (isSubmitted)
            Guard.Run(Submitted, _edit.Text, this);
        if (!IsEditing)
            return;
        ShowCaret();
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
        if (EventSystem.Selected == Object)
            StopTyping();
    }

    private void ShowCaret()
    {
        var at = _edit.Caret - _seen.First;
        _caret.Show(Label, at + _composed.Length, _edit.Place.IsBehindLine && _composed == "", _edit.SelectionStart - _seen.First,
            _edit.SelectionEnd - _seen.First, CaretColor, SelectionColor);
        _caret.Underline(Label, at, at + _composed.Length, CaretColor);
    }

    /// <summary>What is still composed when the focus goes elsewhere was meant for this field.</summary>
    private void StopTyping()
    {
        _isSelecting = false;
        var text = _edit.Text;
        TakeComposed(_composed);
        _edit.MoveTo(_edit.Place); // nothing is chosen any more
        _caret.Hide();
        Input.TakeText(TextSource.None);
        if (text != _edit.Text)
            Guard.Run(Changed, _edit.Text, this);
    }

    /// <summary>What is composed counts as typed, whatever the input method still makes of it.</summary>
    private void TakeComposed(string text)
    {
        _composed = "";
        if (text == "")
            return;
        Type(text);
        Input.DropComposed();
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
        RefreshLabel();
        if (!quietly)
            Guard.Run(Changed, _edit.Text, this);
    }

    private bool IsOverfull(string text) => Wraps && Label?.Rect is { } room && Label.MeasureHeight(text, room.Size.X) > room.Size.Y;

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

    private CaretPlace PlaceAt(Vector2 screen)
    {
        if (!Objects.Exists(Label))
            return new CaretPlace(_edit.Text.Length);
        var local = Label.Place.ToLocal(new(screen, 0));
        return Wraps ? PlaceIn(Label.Laid, new(local.X, local.Y)) : new(_seen.First + Label.Laid.CaretAt(new(local.X, local.Y)));
    }

    /// <summary>Follows the held mouse; beyond the ends of a single line its text moves on step by step.</summary>
    private void SelectTowards(Vector2 screen)
    {
        var place = PlaceAt(screen);
        if (!Wraps && Label?.Rect is { } rect && Time.Real >= _nextStep)
        {
            var x = rect.ToLocal(new(screen, 0)).X;
            place = new(place.At + (x < rect.Local.X ? -1 : x > rect.Local.Right ? 1 : 0));
            _nextStep = Time.Real + 0.03;
        }
        _edit.MoveTo(place, select: true);
    }
}
