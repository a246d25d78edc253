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
}
