namespace Orvane.Logic;

public sealed partial class GameModel
{
    /// <summary>From here on the fighter's move counts as started where it stands now.</summary>
    private void StartMoveHere(Fighter fighter)
    {
        Timeline.AddRADToCurrentAction(new ChangedFighterPositionRAD(
            fighter.PositionAtTheBeginningOfMove, fighter.PlacesOnBoard, fighter.PlacesOnBoard, fighter.fighterID));
        fighter.PositionAtTheBeginningOfMove = fighter.PlacesOnBoard;
    }

    /// <summary>A movement that a hero's ability gives keeps the mark of that ability on all its steps.</summary>
    private static T WithAbilitySource<T>(T action, ExpectedActionData_core source) where T : ExpectedActionData_core
    {
        copyComponentIfNeeded<SpecialAbilitySourceTag>(source, action);
        return action;
    }
}
