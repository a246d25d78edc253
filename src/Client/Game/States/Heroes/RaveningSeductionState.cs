/*
 * Marks the fighters on offer and answers as soon as one of them is clicked, without the confirm
 * button.
 */
namespace Client;

/// <summary>Dracula picks the fighter whom he will lure towards his sisters.</summary>
public sealed class RaveningSeductionState : GameplayControllerState
{
    /// <summary>
    /// Empty while another question is expected, so that a click then matches nobody.
    /// </summary>
    private IReadOnlyList<FighterID> Targets =>
        Expects<SelectTargetForRaveningSeductionEAD>(out var offer) ? offer.AvailableTargetsIDs : [];

    protected override void OnEnter() => ListenToSpaces(space =>
    {
        if (Targets.Contains(FighterOn(space)))
            Answer(new SelectTargetForRaveningSeductionPAD(CurrentPlayerId, FighterOn(space)));
    });

    protected override void RefreshState()
    {
        ResetBoard();
        Board.MarkFightersAsAvailableToSelect(Targets);
    }
}
