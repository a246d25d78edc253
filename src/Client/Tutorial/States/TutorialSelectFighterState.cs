namespace Client;

/// <summary>The player clicks a fighter. All of his are offered, and only the one that the step names is taken.</summary>
public sealed class TutorialSelectFighterState : TutorialState<TutorialSelectFighterEAD>
{
    private IEnumerable<FighterID> Offered => GameModel.Players[LocalPlayerId].GetAllFighters().Select(fighter => fighter.fighterID);

    protected override void OnEnter()
    {
        base.OnEnter();
        ListenToSpaces(space => TryAnswer(new TutorialSelectFighterPAD(LocalPlayerId, FighterOn(space))));
    }

    protected override void RefreshState()
    {
        Board.Refresh(true);
        Board.MarkFightersAsAvailableToSelect(Offered);
    }

    protected override void OnExit() => Board.SetAllSpacesAsNormal();
}
