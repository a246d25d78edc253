namespace Client;

/// <summary>A player of a game of four is out: he gives the game up, or watches his partner play on.</summary>
public sealed class ConfirmSurrenderOrSpectateState : GameplayControllerState
{
    private Defeat2vs2Window DefeatWindow => Window<Defeat2vs2Window>();

    public override ViewController WhichViewControllerShouldBeActiveNow() => DefeatWindow;

    public override void OnAnswered()
    {
        base.OnAnswered();
        Hide(DefeatWindow);
    }

    protected override void OnEnter()
    {
        Listen<Action>(handler => DefeatWindow.OnContinueClicked += handler, handler => DefeatWindow.OnContinueClicked -= handler,
            OnContinueSpectateClicked);
        Listen<Action>(handler => DefeatWindow.OnSurrenderClicked += handler, handler => DefeatWindow.OnSurrenderClicked -= handler,
            OnSurrenderClicked);
        Show(DefeatWindow);
        DefeatWindow.SetupDefeat2vs2Screen(GameModel.GetPlayerCharacterTypeByPlayerID(CurrentPlayerId));
    }

    protected override void OnExit() => Hide(DefeatWindow);

    // His partner may still win the game, and nothing brings it back.
    private void OnSurrenderClicked() => PopUpWindowWithMessage.ShowLoseGameConfirmPopUp(confirmed =>
    {
        if (confirmed)
            Parent.Surrender();
    });

    private void OnContinueSpectateClicked()
    {
        if (TakesInput)
            Answer(new ConfirmSurrenderOrSpectatePAD(CurrentPlayerId));
    }
}
