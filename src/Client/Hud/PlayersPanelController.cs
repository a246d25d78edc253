namespace Client;

/// <summary>The frame of the game screen.</summary>
public sealed class PlayersPanelController : Component
{
    public PlayersPanelRightButtonsContent PlayersPanelButtonContent { get; } = new();
    public PlayersPanelLeftContent PlayersPanelLeftContent { get; } = new();
    public HeroesPanelController HeroesPanelController { get; } = new();
    public void Refresh() { }
}
