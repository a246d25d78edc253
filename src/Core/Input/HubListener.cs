namespace Core;

/// <summary>A component that hears buttons and changes of the device while it is active.</summary>
public abstract class HubListener : Component
{
    protected static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    /// <summary>Others hear no buttons while the chat is open.</summary>
    protected virtual bool HearsDuringChat => false;

    protected virtual void OnControllerButtonDown(ActionType buttonType) { }

    /// <summary>Also when the component becomes active.</summary>
    protected virtual void OnControlTypeChanged(ControllType type) { }

    protected override void BecameActive()
    {
        Hub.OnButtonDown += Hear;
        Hub.OnControllTypeChanged += OnControlTypeChanged;
        OnControlTypeChanged(Hub.CurrentControllType);
    }

    protected override void BecameInactive()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        Hub.OnButtonDown -= Hear;
        Hub.OnControllTypeChanged -= OnControlTypeChanged;
    }

    private void Hear(ActionType buttonType)
    {
        if (HearsDuringChat || !Hub.IsUnderChat)
            OnControllerButtonDown(buttonType);
    }
}
