namespace Client;

/// <summary>A window that asks the player something, and that he can put aside to look at the board. Confirm answers it.</summary>
public abstract class AskingWindow : ViewController
{
    /// <summary>Whoever listens puts the window aside; without a listener it minimises itself.</summary>
    public event Action? OnViewBattlefieldButtonClicked;

    protected Button ViewBattlefieldButton { get; private set; } = null!;

    /// <summary>However it comes back, the gamepad's ring leaves the board for it.</summary>
    public override void Open(bool animating = true)
    {
        GameplayHelper.Instance?.Views?.GamepadSelectableController.SelectWindow();
        base.Open(animating);
    }

    public override void Refresh(bool animating = true) { }

    protected void BuildViewBattlefieldButton(SceneObject body) => ViewBattlefieldButton =
        Ui.Button(body, "LKey_View board", icon: "treasure-map", clicked: PutAside, style: TextStyle.GameButton)
            .Pin(bottom: Ui.ViewBoardBottom, height: 48).MinWidth(240).Glyph(ActionType.RightStickPressed);

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.RightStickPressed && State == ViewState.OPENED && !IsChangingState)
            ViewBattlefieldButton.Submit();
    }

    private void PutAside()
    {
        if (OnViewBattlefieldButtonClicked is { } listeners)
            listeners();
        else
            RequestMinimising();
    }
}
