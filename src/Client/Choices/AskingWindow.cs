namespace Client;

/// <summary>
/// A window that asks the player something, and that he can put aside to look at the board. The confirm button answers it.
/// </summary>
public abstract class AskingWindow : ViewController
{
    /// <summary>Every window has its button at the same place, and so has the bar that brings it back: the pointer need not move.</summary>
    public const float ButtonBottom = 212, ButtonWidth = 240;

    public event Action? OnViewBattlefieldButtonClicked;

    protected Button viewBattlefieldButton { get; private set; } = null!;

    public override void Refresh(bool animating = true) { }

    protected void BuildViewBattlefieldButton(SceneObject parent)
    {
        viewBattlefieldButton =
            Ui.Button(parent, "LKey_View Board", icon: "treasure-map",
            clicked: () => OnViewBattlefieldButtonClicked?.Invoke());
        FightLook.Pin(viewBattlefieldButton.Rect, FightLook.Bottom, 0, ButtonBottom, ButtonWidth, Theme.ControlHeight);
    }

    protected override void onControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.RightStickPressed && State == ViewState.OPENED && !WindowFrame.IsPopUpVisible)
            viewBattlefieldButton.Submit();
    }
}
