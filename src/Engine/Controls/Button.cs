namespace Engine;

/// <summary>Reports clicks and submits.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    /// <summary>Nobody sees a new button and clicks it in so few seconds. He meant what was there before.</summary>
    private const double TooSoon = 0.35;

    private double _newSince;
    private bool _isMeant = true;

    public event Action? Clicked;

    /// <summary>Somebody listens, so a press may do something.</summary>
    public bool IsHeard => Clicked is not null;

    /// <summary>It has just appeared, or has just begun to do something else.</summary>
    public bool IsNew => Time.Real - _newSince < TooSoon;

    /// <summary>From now on a click does something else: the button counts as new.</summary>
    public void Renew() => _newSince = Time.Real;

    public override void OnPointerEnter(PointerArgs e)
    {
        // Who comes here from elsewhere has seen it.
        if (Input.MouseDelta != default)
            _newSince = double.NegativeInfinity;
        base.OnPointerEnter(e);
    }

    public override void OnPointerDown(PointerArgs e)
    {
        _isMeant = !IsNew;
        base.OnPointerDown(e);
    }

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (e.Button == MouseButton.Left && _isMeant)
            Press();
    }

    public virtual void OnSubmit(SelectArgs e) => Press();

    internal override void SwitchedOn()
    {
        Renew();
        base.SwitchedOn();
    }

    private void Press()
    {
        if (IsOn && IsInteractable())
            Guard.Run(Clicked, this);
    }
}
