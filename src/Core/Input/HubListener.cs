namespace Core;

/// <summary>A component that hears changes of the device while it is active, and buttons while nothing lies over it.</summary>
public abstract class HubListener : Component
{
    protected static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    /// <summary>As long as it is on the screen, what lies beneath it hears no buttons, sticks or keys.</summary>
    protected internal virtual bool IsCover => false;

    /// <summary>The same for the focus, which may go back before the cover has faded.</summary>
    protected internal virtual bool KeepsFocus => IsCover;

    /// <summary>Takes the focus back from what lies beneath it. One without a control leaves it there, unheard.</summary>
    public virtual void TakeFocus() { }

    protected virtual void OnControllerButtonDown(ActionType buttonType) { }

    /// <summary>Also when the component becomes active.</summary>
    protected virtual void OnControlTypeChanged(ControllType type) { }

    protected override void BecameActive()
    {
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
