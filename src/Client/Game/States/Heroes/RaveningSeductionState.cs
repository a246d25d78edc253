namespace Client;

/// <summary>Dracula picks the fighter whom he will lure towards his sisters.</summary>
public sealed class RaveningSeductionState : GameplayControllerState
{
    private IReadOnlyList<FighterID> Targets =>
        Expects<SelectTargetForRaveningSeductionEAD>(out var offer) ? offer.AvailableTargetsIDs : [];

    protected override void onEnter() => ListenToSpaces(space =>
    {
        if (Targets.Contains(FighterOn(space)))
            Answer(new SelectTargetForRaveningSeductionPAD(currentPlayerId, FighterOn(space)));
    });

    protected override void RefreshState()
    {
        ResetBoard();
        Board.MarkFightersAsAvailableToSelect(Targets);
    }
}
