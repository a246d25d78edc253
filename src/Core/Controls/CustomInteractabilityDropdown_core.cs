namespace Core;

/// <summary>A drop-down that stays closed while it is out of use.</summary>
[Cloneable]
public class CustomInteractabilityDropdown_core : Dropdown, ICustomInteractable
{
    public CustomInteractabiltySelectionState CustomSelectionState => Element.CustomSelectionState;
    public bool CustomInteractable { get => Element.CustomInteractable; set => Element.CustomInteractable = value; }

    private CustomInteractabilityElement_core Element => field ??= CustomInteractabilityElement_core.Of(this);

    public override void Open()
    {
        if (CustomInteractable)
            base.Open();
    }

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        Element.DoStateTransition(state, instant);
    }
}
