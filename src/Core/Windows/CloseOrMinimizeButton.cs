namespace Core;

/// <summary>The button that closes a window, or only puts it aside while the game needs it.</summary>
public class CloseOrMinimizeButton : Component
{
    public Button? button;
    public SceneObject? closeIcon, minimizeIcon;

    public enum CloseOrMinimizeButtonState { Close = 0, Minimize = 1 }

    public Button? Button => button ??= Object.Get<Button>();
    public CloseOrMinimizeButtonState buttonState { get; private set; }

    public void SetAsClose() => Show(CloseOrMinimizeButtonState.Close);

    public void SetAsMinimize() => Show(CloseOrMinimizeButtonState.Minimize);

    private void Show(CloseOrMinimizeButtonState state)
    {
        buttonState = state;
        closeIcon?.SetActive(state == CloseOrMinimizeButtonState.Close);
        minimizeIcon?.SetActive(state == CloseOrMinimizeButtonState.Minimize);
    }
}
