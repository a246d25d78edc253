namespace Client;

/// <summary>The player clicks a fighter. All of his are offered, and only the one that the step names is taken.</summary>
public sealed class TutorialSelectFighterState : TutorialState<TutorialSelectFighterEAD>
{
    private IEnumerable<FighterID> Offered => gameModel.Players[localPlayerId].GetAllFighters().Select(fighter => fighter.fighterID);

    protected override void onEnter()
    {
        base.onEnter();
        ListenToSpaces(space => TryAnswer(new TutorialSelectFighterPAD(localPlayerId, FighterOn(space))));
    }

    protected override void RefreshState()
    {
        Board.Refresh(true);
        Board.MarkFightersAsAvailableToSelect(Offered);
    }

    protected override void onExit() => Board.SetAllSpacesAsNormal();
}
