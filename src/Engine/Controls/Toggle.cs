namespace Engine;

/// <summary>On or off, alone or as one of a group.</summary>
public class Toggle : Control, IPointerClick, ISubmit
{
    private const float MarkFade = 0.1f;

    [Configured] private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>Only for real changes, also those made by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>The choice itself; whether the component is at work is told by <see cref="Component.IsOn"/>.</summary>
    public new bool IsOn
    {
        get => _isOn;
        set => Set(value, quietly: false);
    }

    /// <summary>Shown while it is on.</summary>
    [Configured] public Graphic? Checkmark { get; set; }

    [Configured]
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Leave(this);
            _group = value;
            value?.Join(this);
        }
    }

    public void SetQuietly(bool on) => Set(on, quietly: true);

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (IsClick(e))
            Flip();
    }

    public virtual void OnSubmit(SelectArgs e) => Flip();

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        ShowMark(0);
    }

    private void Flip()
    {
        if (!base.IsOn || !IsInteractable())
            return;
        // The chosen toggle of a group cannot be switched off; it raises its event again, which keyboard navigation relies on.
        if (_isOn && Objects.Exists(_group) && !_group.AllowNone)
            Guard.Run(Changed, true, this);
        else
            IsOn = !_isOn;
    }

    private void Set(bool on, bool quietly)
    {
        if (_isOn == on)
            return;
        _isOn = on;
        ShowMark(MarkFade);
        if (on && Objects.Exists(_group))
            _group.SetOthersOff(this, quietly);
        // A listener of another toggle may have changed this one again: that was reported then.
        if (!quietly && _isOn == on)
            Guard.Run(Changed, on, this);
    }

    private void ShowMark(float seconds)
    {
        if (Objects.Exists(Checkmark))
            Checkmark.CrossFade(Color.White.WithAlpha(_isOn ? 1 : 0), base.IsOn ? seconds : 0);
    }
}
