namespace Core;

/// <summary>A text field that tells how an edit ended, when a pasted text was cut, and what nobody can see of a password.</summary>
public abstract class ReportingInputField : InputField
{
    /// <summary>Enough to read a short notice.</summary>
    private const float NoticeSeconds = 5;

    private RoutineHandle _notice;
    private bool _touchScreenKeyboardWasPresent, _touchScreenKeyboardCanceled, _touchScreenKeyboardDone;

    protected enum Ending { Submitted, Cancelled, TouchedOutside }

    /// <summary>Nobody sees what an input method has made of a password. Without one it is what its keys say, in any script.</summary>
    public bool TellsOfOtherScripts { get; set; } = Input.ComposesPasswords;

    /// <summary>Not the second Return that was meant for a message, which fades still, or that has opened the field's own pop-up.</summary>
    protected override bool TakesReturn => OrvaneInputManager.Instance.Cover is not PopUpWindow message || message == PopUp && !IsInOpening;

    private PopUpWindow? PopUp => Object.GetInParents<PopUpWindow>();

    /// <summary>Who knows a pop-up writes at once, and in a password he wouldn't see what is missing.</summary>
    private bool IsInOpening => PopUp is { IsOpening: true };

    public override bool IsInteractable() => base.IsInteractable() || Interactable && IsInOpening;

    public override void OnSelect(SelectArgs e)
    {
        _touchScreenKeyboardWasPresent = _touchScreenKeyboardCanceled = _touchScreenKeyboardDone = false;
        base.OnSelect(e);
        OrvaneInputManager.Instance.NoteEdit();
        Object.Child($"{Object.Name} Input Caret")?.ToLast();
        // Whoever writes here goes on from here, with arrows as with a gamepad.
        if (Object.Get<SelectableComponent>() is { } focus && focus != OrvaneInputManager.Instance.CurrentSelectedComponent)
            focus.Enter(NavigationDirection.INVALID);
    }

    public override void OnDeselect(SelectArgs e)
    {
        base.OnDeselect(e);
        OrvaneInputManager.Instance.NoteEndOfEdit();
    }

    public override void OnUpdateSelected(SelectArgs e)
    {
        if (TellsOfOtherScripts && IsEditing && ContentType == ContentType.Password && EndsInOtherScript(Input.Typed))
            Say("LKey_Not Latin");
        base.OnUpdateSelected(e);
        if (IsInOpening && Text == " ")
            Text = ""; // a second Space is no part of a text either, and nobody sees it in a password
    }

    protected abstract void Report(Ending ending);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Submitted += _ =>
        {
            OrvaneInputManager.Instance.NoteSubmit();
            Report(Ending.Submitted);
        };
        Ended += _ =>
        {
            if (HowItEnded() is { } ending)
                Report(ending);
        };
        PasteCut += () => Say("LKey_Paste Cut");
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (!IsEditing || ScreenKeyboard is not { } keyboard)
            return;
        _touchScreenKeyboardWasPresent |= keyboard.Status == ScreenKeyboardStatus.Shown;
        _touchScreenKeyboardCanceled |= keyboard.Status == ScreenKeyboardStatus.Cancelled;
        _touchScreenKeyboardDone |= keyboard.Status == ScreenKeyboardStatus.Done;
    }

    private static bool EndsInOtherScript(string typed) =>
        typed.LastOrDefault(char.IsLetter) is >= 'Ͱ' and not (>= 'Ḁ' and <= 'ỿ');

    private void Say(string key)
    {
        Stop(_notice);
        _notice = TextTooltip.Say(this, LanguageManager.GetLocalized(key), NoticeSeconds);
    }

    private Ending? HowItEnded()
    {
        var cancelled = _touchScreenKeyboardCanceled || ScreenKeyboard?.Status == ScreenKeyboardStatus.Cancelled;
        var done = _touchScreenKeyboardDone || ScreenKeyboard?.Status == ScreenKeyboardStatus.Done;
        if (_touchScreenKeyboardWasPresent && done && !cancelled)
            return Ending.Submitted;
        if (Input.Down("Cancel") || _touchScreenKeyboardWasPresent && cancelled)
            return Ending.Cancelled;
        return _touchScreenKeyboardWasPresent ? Ending.TouchedOutside : null;
    }
}
