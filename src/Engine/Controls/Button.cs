namespace Engine;

/// <summary>Reports clicks and submits.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    /// <summary>Nobody sees a new button and clicks it in so few seconds. He meant what was there before.</summary>
    private const double TooSoon = 0.35;

    private double _cameAt = double.NegativeInfinity;
    private bool _isMeant = true;

    public event Action? Clicked;

    /// <summary>Somebody listens, so a press may do something.</summary>
    public bool IsHeard => Clicked is not null;

    public override void OnPointerEnter(PointerArgs e)
    {
        var cameToPointer = Cursor.Visible && Input.MouseDelta == default;
        _cameAt = cameToPointer ? Time.Real : double.NegativeInfinity;
        base.OnPointerEnter(e);
    }

    public override void OnPointerDown(PointerArgs e)
    {
        _isMeant = Time.Real - _cameAt >= TooSoon;
        base.OnPointerDown(e);
    }

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (e.Button == MouseButton.Left && _isMeant)
            Press();
    }

    public virtual void OnSubmit(SelectArgs e) => Press();

    private void Press()
    {
        if (IsOn && IsInteractable())
            Guard.Run(Clicked, this);
    }
}
