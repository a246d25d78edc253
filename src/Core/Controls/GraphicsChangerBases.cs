namespace Core;

/// <summary>Draws the look of the control on its object, for its state and for whether it is in use.</summary>
public abstract class CustomInteractabilityGraphicsChangerBase_core : Component
{
    protected ICustomInteractable CustomInteractableComponent => field ??= Object.Get<ICustomInteractable>()!;

    public abstract void DoStateTransition(CustomInteractabiltySelectionState state, bool instant);

    /// <summary>Unless a changer knows better, it draws the present state anew.</summary>
    public virtual void RefreshCustomInteractabilityGraphics(bool customInteractable) =>
        DoStateTransition(CustomInteractableComponent.CustomSelectionState, instant: true);
}

/// <summary>Draws the look of the toggle on its object for its value.</summary>
public abstract class ToggleIsOnGraphicsChangerBase_core : Component
{
    public abstract void ChangeGraphics(bool isOn);
}
