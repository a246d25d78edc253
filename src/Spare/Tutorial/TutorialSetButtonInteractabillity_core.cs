namespace Spare;

/// <summary>A guide that lets a button be pressed.</summary>
public sealed class TutorialSetButtonInteractabillity_core : ATutorialVisualElement_core
{
    public CustomInteractabilityButton_core button { get; set; } = null!;

    public override void Enable(bool animated) => button.CustomInteractable = true;

    public override void Disable(bool animated) => button.CustomInteractable = false;
}
