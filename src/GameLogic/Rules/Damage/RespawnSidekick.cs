/*
 * Puts a sidekick on a space its player chose from the offered ones. The legality check compares
 * the chosen space with the board and with the offer; performing records the move, places the
 * fighter, restores its health if needed and then asks for a confirmation.
 */
namespace Orvane.Logic;

/// <summary>The space on which a defeated sidekick returns.</summary>
public sealed class RespawnSidekickEAD(FighterID fighterID, IReadOnlyList<int> places, int ownerId) : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public IReadOnlyList<int> Places { get; private set; } = places;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        Places = f.List(nameof(Places), Places);
    }
}

public sealed class RespawnSidekickPAD(int place, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Place { get; private set; } = place;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Place = f.Value(nameof(Place), Place);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_RespawnSidekickPAD(RespawnSidekickPAD pad)
    {
        // Checked against the board as it is now, apart from the list made earlier. An unknown
        // space doesn't match here and is refused below as not on the list.
        if (Board.GetFieldByFieldID(pad.Place) is { IsOccupied: true })
            return ActionStatus.FieldIsOccupied;
        return Expected<RespawnSidekickEAD>(pad).Places.Contains(pad.Place) ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_RespawnSidekickPAD(RespawnSidekickPAD pad)
    {
        var sidekick = GetFighterOfId(Answered<RespawnSidekickEAD>().FighterID)!;
        // Has to come before PlaceFighter, because the record takes the old spaces from the
        // sidekick.
        Timeline.AddRADToCurrentAction(
            new ChangedFighterPositionRAD(sidekick.PositionAtTheBeginningOfMove, sidekick.PlacesOnBoard, [pad.Place], sidekick.fighterID));
        PlaceFighter(sidekick, [pad.Place]);
        // A sidekick that is off the board but still alive keeps the health it has.
        if (!sidekick.IsAlive)
            SetHealthWithRAD(sidekick, sidekick.MaxHitPoints);
        Timeline.AddEAD(new ConfirmSidekickPlacementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
