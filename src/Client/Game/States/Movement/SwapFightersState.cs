/*
 * Marks the spaces of the two fighters named by the expected swap on each refresh, and turns the
 * confirm click into one swap action that is answered and shown; without such an expectation the
 * board is only reset.
 */
namespace Client;

/// <summary>Two fighters may change places: the player confirms, or skips.</summary>
public sealed class SwapFightersState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new SwapFightersPAD(CurrentPlayerId);

    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? Bar : null;

    public override void OnConfirmButtonClicked() => AnswerAndShow(ConfirmedAnswer);

    protected override void OnEnter() => ShowBoardInFight();

    protected override void RefreshState()
    {
        ResetBoard();
        if (Expects<SwapFightersEAD>(out var swap))
            Board.SetSpacesAsSelected(SpacesOf([swap.Fighter1, swap.Fighter2]));
    }
}
