namespace Client;

/// <summary>Shows the banner of the turn; the turn begins when it closes.</summary>
public sealed class StartYourTurnState : GameplayControllerState
{
    private YourTurnWindow Banner => viewControllersManager.YourTurnWindow;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    protected override void onEnter() =>
        Listen<Action>(handler => Banner.OnWindowClose += handler, handler => Banner.OnWindowClose -= handler, onYourTurnPopupClose);

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        RefreshHand();
        HoldDecision();
        Banner.ResetCurrentPlayerId();
        Banner.Open(localPlayerId);
    }

    private void onYourTurnPopupClose()
    {
        if (Expects<StartYourTurnEAD>())
            AnswerAutomatically(new StartYourTurnPAD(currentPlayerId));
    }
}
