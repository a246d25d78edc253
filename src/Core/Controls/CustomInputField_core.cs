namespace Core;

/// <summary>A text field that reports clicks and how its edits end.</summary>
public class CustomInputField_core : ReportingInputField
{
    public event Action<CustomInputField_core>? OnInputFieldSubmit, OnInputFieldCanceled,
        OnTouchScreenKeyboardClosedByTouchOutiside, OnClick;

    /// <summary>What the states tint; without a list, every graphic of the field.</summary>
    public IReadOnlyList<Graphic>? graphics { get; set; }

    public override void OnPointerClick(PointerArgs e)
    {
        base.OnPointerClick(e);
        OnClick?.Invoke(this);
    }

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        this.TintContent(graphics ??= Object.AllGraphics(), state, instant);
    }

    protected override void Report(Ending ending) => (ending switch
    {
        Ending.Submitted => OnInputFieldSubmit,
        Ending.Cancelled => OnInputFieldCanceled,
        _ => OnTouchScreenKeyboardClosedByTouchOutiside,
    })?.Invoke(this);
}
