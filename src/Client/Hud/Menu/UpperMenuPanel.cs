namespace Client;

/// <summary>Pause button and hero icons.</summary>
public sealed class UpperMenuPanel : Component
{
    public void Refresh() { }
}
