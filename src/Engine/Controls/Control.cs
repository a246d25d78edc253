namespace Engine;

/// <summary>The base of everything that can be pressed, chosen or edited: it keeps one state and shows it.</summary>
public class Control : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    [Configured] private bool _interactable = true;
    private bool _isInside, _isHeld, _isSelected;
    private SelectionState _shown;

    /// <summary>After the control has shown a state, for looks that need more than its tint.</summary>
    public event Action<SelectionState>? StateShown;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            if (!value && EventSystem.Selected == Object)
                EventSystem.Select(null);
            Refresh();
        }
    }

    /// <summary>The graphic that is tinted; the object's own if none is set.</summary>
    [Configured] public Graphic? TargetGraphic { get; set; }

    [Configured] public Transition Transition { get; set; } = Transition.Tint;

    [Configured] public ColorBlock Colors { get; set; } = new();

    public SelectionState State =>
        !IsInteractable() ? SelectionState.Disabled
        : _isHeld ? SelectionState.Pressed
        : _isSelected ? SelectionState.Selected
        : _isInside ? SelectionState.Highlighted
        : SelectionState.Normal;

    /// <summary>Since when it does what it does now.</summary>
    internal double ChangedAt { get; private set; }

    /// <summary>The player has gone to it since then, so he knows what it does.</summary>
    internal bool IsSeen { get; private set; }

    /// <summary>By its own flag and by all opacity groups above.</summary>
    public virtual bool IsInteractable()
    {
        if (!_interactable)
            return false;
        for (var o = Object; o is not null; o = o.Parent)
            if (o.Get<OpacityGroup>() is { Interactable: false, Enabled: true })
                return false;
        return true;
    }

    /// <summary>From now on a click does something else: the control counts as new, also for a press that is still held.</summary>
    public void Renew()
    {
        ChangedAt = Time.Watched;
        IsSeen = false;
    }

    /// <summary>The player has gone to it, with whatever device.</summary>
    public void Notice() => IsSeen = true;

    /// <summary>Forgets pointer and press.</summary>
    public void ClearState()
    {
        _isInside = _isHeld = false;
        Refresh(instant: true);
    }

    public virtual void OnPointerEnter(PointerArgs e)
    {
        // Who comes here from elsewhere has seen it. A hand that trembles where it appears has not.
        if (e == EventSystem.MousePointer && Rect?.ContainsWorld(Input.Before.Mouse) == false)
            Notice();
        _isInside = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerArgs e)
    {
        _isInside = false;
        Refresh();
    }

    public virtual void OnPointerDown(PointerArgs e)
    {
        if (e.Button != MouseButton.Left)
            return;
        _isHeld = true;
        Refresh();
    }

    public virtual void OnPointerUp(PointerArgs e)
    {
        if (e.Button != MouseButton.Left)
            return;
        _isHeld = false;
        Refresh();
    }

    public virtual void OnSelect(SelectArgs e)
    {
        _isSelected = true;
        Refresh();
    }

    /// <summary>Sent from code, it only ends the look of the chosen control: the selection itself stays.</summary>
    public virtual void OnDeselect(SelectArgs e)
    {
        _isSelected = false;
        Refresh();
    }

    /// <summary>A click with the left button. The judge knows whether the player's own was meant; one from code always is.</summary>
    protected bool IsClick(PointerArgs e) =>
        e.Button == MouseButton.Left && (e != EventSystem.MousePointer || PressJudge.IsMeantFor(this));

    /// <summary>Shows a state: when it changes, and at once whenever the control becomes active.</summary>
    protected virtual void DoTransition(SelectionState state, bool instant)
    {
        if (Transition == Transition.Tint && Objects.Exists(TargetGraphic))
            TargetGraphic.CrossFade(Colors.Of(state), instant ? 0 : Colors.FadeDuration);
    }

    internal override void SwitchedOn()
    {
        Renew();
        TargetGraphic ??= Object.Get<Graphic>();
        Refresh(instant: true);
    }

    internal override void SwitchedOff() => _isInside = _isHeld = _isSelected = false;

    /// <summary>Something above has changed what may be used here. What can't be used is not in focus.</summary>
    internal static void RefreshBelow(SceneObject top)
    {
        if (EventSystem.Selected is { } selected && selected.IsWithin(top) && selected.Get<Control>()?.IsInteractable() == false)
            EventSystem.Select(null);
        var controls = new List<Control>();
        top.GetAllInChildren(controls);
        foreach (var control in controls)
            control.Refresh();
    }

    private void Refresh(bool instant = false)
    {
        if (!IsRunning)
            return;
        var state = State;
        if (state == _shown && !instant)
            return;
        _shown = state;
        try
        {
            DoTransition(state, instant);
        }
        catch (Exception e)
        {
            EngineHost.Report(e, this);
        }
        Guard.Run(StateShown, state, this);
    }
}
