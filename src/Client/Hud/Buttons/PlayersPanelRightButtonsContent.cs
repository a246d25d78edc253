#pragma warning disable CS0067
namespace Client;

/// <summary>Maneuver, confirm and skip.</summary>
public sealed class PlayersPanelRightButtonsContent : Component
{
    public event Action? OnManeuverButtonClicked;
    public event Action? OnConfirmButtonClicked;
    public event Action? OnSkipButtonClicked;
    public ConfirmButtonAnimationController AnimationController { get; } = new();
    public void SetManeuverButtonInteractable(bool interactable) { }
    public void SetManeuverButtonVisible(bool visible) { }
    public void SetManeuverButtonWarningVisible(bool visible) { }
    public void SetConfirmButtonInteractable(bool interactable) { }
    public void SetConfirmButtonWarningVisible(bool visible) { }
    public void SetConfirmButtonIcon(ConfirmButtonType type, bool animated) { }
    public void SetRageValueOnConfirm(int rage) { }
    public void SetSkipButtonVisible(bool visible, bool animated) { }
    public void SetSkipButtonWarningVisible(bool visible) { }
}
