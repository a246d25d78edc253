namespace Core;

/// <summary>A component that hears changes of the device while it is active, and buttons while nothing lies over it.</summary>
public abstract class HubListener : Component
{
    protected static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    /// <summary>As long as it is on the screen, what lies beneath it hears no buttons, sticks or keys.</summary>
    protected internal virtual bool IsCover => false;

    /// <summary>The same for the focus, which may go back before the cover has faded.</summary>
    protected internal virtual bool KeepsFocus => IsCover;

    /// <summary>The frame in which it has come.</summary>
    internal int CameIn { get; private set; }

    /// <summary>What held the focus last within it.</summary>
    internal SelectableComponent? LastFocus { get; set; }

    /// <summary>Gives the focus to its first control, if it has one.</summary>
    public virtual void TakeFocus() { }

    /// <summary>Asked while it is the uppermost that keeps the focus. It may close to let it go.</summary>
    protected internal virtual bool LetsFocusGoTo(SceneObject o, bool isBeneath) => !isBeneath;

    protected virtual void OnControllerButtonDown(ActionType buttonType) { }

    /// <summary>Also when the component becomes active.</summary>
    protected virtual void OnControlTypeChanged(ControllType type) { }

    protected override void BecameActive()
    {
        CameIn = Time.Frame;
        Hub.Add(this);
        Hub.OnButtonDown += Hear;
        Hub.OnControllTypeChanged += OnControlTypeChanged;
        OnControlTypeChanged(Hub.CurrentControllType);
    }

    protected override void BecameInactive()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        Hub.Remove(this);
        Hub.OnButtonDown -= Hear;
        Hub.OnControllTypeChanged -= OnControlTypeChanged;
    }

    // An open drop-down list has the buttons of its window.
    private void Hear(ActionType buttonType)
    {
        if (Hub.CurrentSelectedComponent is not SelectableDropdownListElement && !Hub.IsCovered(Object)
            && Hub.CurrentSelectedComponent?.Uses(buttonType) != true)
            OnControllerButtonDown(buttonType);
    }
}
