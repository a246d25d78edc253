namespace Core;

/// <summary>A button that still reports clicks while it looks out of use.</summary>
[Cloneable]
public class CustomInteractabilityButton_core : Button, ICustomInteractable
{
    public event Action<bool>? OnCustomInteractabilityChanged;

    public CustomInteractabiltySelectionState CustomSelectionState => Element.CustomSelectionState;

    public bool CustomInteractable
    {
        get => Element.CustomInteractable;
        set
        {
            if (CustomInteractable == value)
                return;
            Element.CustomInteractable = value;
            OnCustomInteractabilityChanged?.Invoke(value);
        }
    }

    private CustomInteractabilityElement_core Element => field ??= CustomInteractabilityElement_core.Of(this);

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        Element.DoStateTransition(state, instant);
    }
}
