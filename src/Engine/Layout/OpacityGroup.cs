namespace Engine;

/// <summary>Opacity, usability and pointer blocking for everything below; three independent values.</summary>
public class OpacityGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    public bool BlocksPointer { get; set; } = true;
}
