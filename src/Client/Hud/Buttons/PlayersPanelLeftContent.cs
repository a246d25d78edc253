#pragma warning disable CS0067
namespace Client;

/// <summary>The back button.</summary>
public sealed class PlayersPanelLeftContent : Component
{
    public event Action? OnBackButtonClicked;
    public void SetBackButtonInteractable(bool interactable) { }
}
