namespace Core;

/// <summary>A text field that tells how an edit ended, and that Tab leaves for its neighbour.</summary>
public abstract class ReportingInputField : InputField
{
    private int _frameOfArrival = -1;
    private bool _touchScreenKeyboardWasPresent, _touchScreenKeyboardCanceled, _touchScreenKeyboardDone;

    protected enum Ending { Submitted, Cancelled, TouchedOutside }

    public override void OnSelect(SelectArgs e)
    {
        _touchScreenKeyboardWasPresent = _touchScreenKeyboardCanceled = _touchScreenKeyboardDone = false;
        base.OnSelect(e);
        Object.Child($"{Object.Name} Input Caret")?.ToLast();
    }

    protected abstract void Report(Ending ending);

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Ended += _ =>
        {
            if (HowItEnded() is { } ending)
                Report(ending);
        };
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (!IsEditing)
            return;
        if (ScreenKeyboard is { } keyboard)
        {
            _touchScreenKeyboardWasPresent |= keyboard.Status == ScreenKeyboardStatus.Shown;
            _touchScreenKeyboardCanceled |= keyboard.Status == ScreenKeyboardStatus.Cancelled;
            _touchScreenKeyboardDone |= keyboard.Status == ScreenKeyboardStatus.Done;
        }

        // The field that is reached has its own step later in this frame.
        if (Input.Down(Key.Tab) && _frameOfArrival != Time.Frame)
            TabOn();
    }

    private void TabOn()
    {
        if (Object.GetInParents<FocusArea>()?.After(this) is not { } next)
            return;
        EventSystem.Select(next.Object);
        next.Object.Get<SelectableComponent>()?.Enter(NavigationDirection.DOWN);
        if (next is not InputField)
            OrvaneInputManager.Instance.ShowFocus(); // no caret tells where it is
        (next as ReportingInputField)?._frameOfArrival = Time.Frame;
        (next as InputField)?.Edit();
    }

    private Ending? HowItEnded()
    {
        var cancelled = _touchScreenKeyboardCanceled || ScreenKeyboard?.Status == ScreenKeyboardStatus.Cancelled;
        var done = _touchScreenKeyboardDone || ScreenKeyboard?.Status == ScreenKeyboardStatus.Done;
        if (Input.Down("Submit") || _touchScreenKeyboardWasPresent && done && !cancelled)
            return Ending.Submitted;
        if (Input.Down("Cancel") || _touchScreenKeyboardWasPresent && cancelled)
            return Ending.Cancelled;
        return _touchScreenKeyboardWasPresent ? Ending.TouchedOutside : null;
    }
}
