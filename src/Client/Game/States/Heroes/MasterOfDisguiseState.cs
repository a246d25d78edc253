/*
 * Leads the card through three questions in turn: the base class asks for the opponent, a click on
 * the marked hero answers the swap, and the confirm button answers the finish. What the game
 * expects at the moment decides which of them is open, so the state keeps no field of its own and
 * also follows an undo.
 */
namespace Client;

/// <summary>
/// Sherlock Holmes names an opponent, clicks that hero to change places with him, and confirms; another click takes it back.
/// </summary>
public sealed class MasterOfDisguiseState : OpponentChoiceState
{
    protected override IReadOnlyList<int>? Opponents =>
        Expects<SelectPlayerForMasterOfDisguiseCardEAD>(out var offer) ? offer.AvailableOpponentsIDs : null;

    /// <summary>
    /// Between the two other questions Opponents is null and the base gives null, so there is
    /// nothing to confirm until the hero has been clicked.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer => Expects<FinishMasterOfDisguiseCardEAD>(out var finish)
        ? new FinishMasterOfDisguiseCardPAD(CurrentPlayerId, finish.OpponentID)
        : base.ConfirmedAnswer;

    private FighterID? OtherHero => GameModel.GetHeroOfPlayerID(GameModel.GetFirstExpected() switch
    {
        MasterOfDisguiseCardEAD swap => swap.OpponentID,
        FinishMasterOfDisguiseCardEAD finish => finish.OpponentID,
        _ => LogicConsts_core.InvalidId,
    })?.fighterID;

    protected override PerformedActionData_core Choose(int opponent) =>
        new SelectPlayerForMasterOfDisguiseCardPAD(CurrentPlayerId, opponent);

    protected override void OnEnter()
    {
        base.OnEnter();
        ListenToSpaces(OnSpaceClicked);
    }

    protected override void RefreshState()
    {
        DebugLogger_core.LogInfo(Opponents is not null ? "SelectPlayerMOD"
            : Expects<MasterOfDisguiseCardEAD>() ? "MasterOfDisguiseMOD"
            : "FinishMOD");
        ResetBoard();
        if (OtherHero is { } hero)
        {
            Board.SetSpacesAsAvailableToMove([], []);
            Board.MarkFightersAsAvailableToSelect([hero]);
        }

        base.RefreshState();
    }

    protected override void RefreshNextStep() => Gamepad.FocusAtMap(false, true, false);

    private void OnSpaceClicked(int space)
    {
        // Compared by fighter and not by space, so the hero is still recognised after he has
        // changed places.
        if (FighterOn(space) != OtherHero)
            return;
        if (Expects<MasterOfDisguiseCardEAD>())
            Answer(new MasterOfDisguiseCardPAD(CurrentPlayerId, FighterOn(space)));
        else
            Parent.UndoMove(CurrentPlayerId);
    }
}
