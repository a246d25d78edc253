#pragma warning disable CS0067
namespace Client;

/// <summary>The banner of the turn.</summary>
public sealed class YourTurnWindow : Component
{
    public event Action? OnWindowClose;
    public void Open(int playerId) => OnWindowClose?.Invoke();
    public void OpenInStartPosition(int playerId) { }
    public void ResetCurrentPlayerId() { }
}
