namespace Client;

/// <summary>The back button.</summary>
public sealed class PlayersPanelLeftContent : Component
{
    public event Action? OnBackButtonClicked;

    public CustomInteractabilityButton_core BackButton { get; private set; } = null!;

    public static PlayersPanelLeftContent Build(SceneObject canvas) =>
        LowerCorner.Build(canvas, "Left Buttons", HudUi.BottomLeft).Add<PlayersPanelLeftContent>(content =>
        {
            // While it is out of use, the board must not shine through it.
            var place = Ui.Row(content.Object, "Back Place", row => Ui.Picture(row, "Ground", "button-face", Theme.Ink))
                .Pin(left: 186, bottom: 140, height: 48);
            content.BackButton = Ui.Button(place, "LKey_Back", icon: "anticlockwise-rotation",
                clicked: () => content.OnBackButtonClicked?.Invoke(), style: TextStyle.GameButton).Size(height: 48);
            content.BackButton.CustomInteractable = false;
            HudUi.Glyph(content.BackButton.Object, ActionType.Back, HudUi.TopRight, 0, 2);
        });

    public void SetBackButtonInteractable(bool interactable) => BackButton.CustomInteractable = interactable;
}
