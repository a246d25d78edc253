namespace Client;

/// <summary>Both actions are used: the player confirms the end of his turn, or takes his last steps back.</summary>
public sealed class ConfirmEndTurnState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmEndTurnPAD(CurrentPlayerId);

    public override void OnConfirmButtonClicked()
    {
        HintBar.Hide();
        base.OnConfirmButtonClicked();
    }

    protected override void OnEnter()
    {
        RefreshHand();
        Buttons.AnimationController.Play();
        Gamepad.ShowGamepadConfrimButtonPressedImage();
        Board.SetSpacesAsAvailableToSelect([]);
    }

    protected override void OnExit()
    {
        Buttons.AnimationController.Stop();
        Gamepad.HideGamepadConfrimButtonPressedImage();
    }
}
