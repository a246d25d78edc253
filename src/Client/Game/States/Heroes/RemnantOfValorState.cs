namespace Client;

/// <summary>Shows whom Wiglaf's scheme will hurt: the player confirms, or skips.</summary>
public sealed class RemnantOfValorState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new RemnantOfValorCardPAD(CurrentPlayerId);

    protected override void RefreshState()
    {
        ResetBoard();
        var spaces = SpacesOf(GameModel.GetFightersThatWiilBeDealtDamageFromRemnantOfValor(CurrentPlayerId));
        Board.SetSpacesAsSelected(spaces);
        Board.SetSpacesAsEndangered(spaces);
    }
}
