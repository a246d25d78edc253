namespace Client;

/// <summary>Bubbles beside the figures.</summary>
public sealed class FighterTooltipController : Component
{
    public void ShowTooltip(FighterController? fighter, string? text) { }
    public void ClearAllTooltips() { }
}
