namespace Core;

/// <summary>A toggle that keeps its value while it is out of use, but still reports the click.</summary>
[Cloneable]
public class CustomInteractabilityToggle_core : Toggle, ICustomInteractable
{
    public event Action? OnToggleClicked;

    public CustomInteractabiltySelectionState CustomSelectionState => Element.CustomSelectionState;
    public bool CustomInteractable { get => Element.CustomInteractable; set => Element.CustomInteractable = value; }

    private CustomInteractabilityElement_core Element => field ??= CustomInteractabilityElement_core.Of(this);

    public override void OnPointerClick(PointerArgs e)
    {
        if (CustomInteractable)
            base.OnPointerClick(e);
        OnToggleClicked?.Invoke();
    }

    public override void OnSubmit(SelectArgs e)
    {
        if (CustomInteractable)
            base.OnSubmit(e);
    }

    protected override void Created() => Changed += isOn =>
    {
        foreach (var changer in Object.Components.OfType<ToggleIsOnGraphicsChangerBase_core>())
            changer.ChangeGraphics(isOn);
    };

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        Element.DoStateTransition(state, instant);
    }
}
