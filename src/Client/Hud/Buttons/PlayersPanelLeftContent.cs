namespace Client;

/// <summary>The back button.</summary>
public sealed class PlayersPanelLeftContent : Component
{
    public event Action? OnBackButtonClicked;

    public CustomInteractabilityButton_core BackButton { get; private set; } = null!;

    public static PlayersPanelLeftContent Build(SceneObject canvas) =>
        LowerCorner.Build(canvas, "Left Buttons", HudUi.BottomLeft).Add<PlayersPanelLeftContent>(content =>
        {
            content.BackButton = Ui.Button(content.Object, "LKey_Back", icon: "anticlockwise-rotation",
                clicked: () => content.OnBackButtonClicked?.Invoke(), style: TextStyle.GameButton).Pin(left: 186, bottom: 140, height: 48);
            content.BackButton.CustomInteractable = false;
            HudUi.Glyph(content.BackButton.Object, ActionType.Back, HudUi.TopRight, 0, 2);
        });

    public void SetBackButtonInteractable(bool interactable) => BackButton.CustomInteractable = interactable;
}
