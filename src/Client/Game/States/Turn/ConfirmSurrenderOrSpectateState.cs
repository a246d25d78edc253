namespace Client;

/// <summary>A player of a game of four is out: he gives the game up, or watches his partner play on.</summary>
public sealed class ConfirmSurrenderOrSpectateState : GameplayControllerState
{
    private Defeat2vs2Window DefeatWindow => Window<Defeat2vs2Window>();

    public override ViewController WhichViewControllerShouldBeActiveNow() => DefeatWindow;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    public override void OnAnswered()
    {
        base.OnAnswered();
        Hide(DefeatWindow);
    }

    protected override void onEnter()
    {
        Listen<Action>(handler => DefeatWindow.OnContinueClicked += handler, handler => DefeatWindow.OnContinueClicked -= handler,
            onContinueSpectateClicked);
        Listen<Action>(handler => DefeatWindow.OnSurrenderClicked += handler, handler => DefeatWindow.OnSurrenderClicked -= handler,
            onSurrenderClicked);
        Show(DefeatWindow);
        DefeatWindow.SetupDefeat2vs2Screen(gameModel.GetPlayerCharacterTypeByPlayerID(currentPlayerId));
    }

    protected override void onExit() => Hide(DefeatWindow);

    // His partner may still win the game, and nothing brings it back.
    private void onSurrenderClicked() => PopUpWindowWithMessage.ShowLoseGameConfirmPopUp(confirmed =>
    {
        if (confirmed)
            parent.Surrender();
    });

    private void onContinueSpectateClicked()
    {
        if (TakesInput)
            Answer(new ConfirmSurrenderOrSpectatePAD(currentPlayerId));
    }
}
