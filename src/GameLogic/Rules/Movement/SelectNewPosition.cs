/*
 * Puts a returning fighter on the space its player picked. The answer carries only the place;
 * which fighter comes back and which places are allowed are read from the SelectNewPositionEAD it
 * answers. Performing it records the change, places the fighter and then queues a
 * ConfirmNewPositionEAD.
 */
namespace Orvane.Logic;

/// <summary>The space on which a fighter comes back.</summary>
public sealed class SelectNewPositionEAD(FighterID fighterID, FighterType fighterType, IReadOnlyList<int> fieldsID, int ownerId)
    : PlaceOfferEAD(fighterID, fighterType, fieldsID, ownerId);

public sealed class SelectNewPositionPAD(int place, int ownerId) : PerformedActionData_core(ownerId)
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
    internal ActionStatus_core isActionLegal_SelectNewPositionPAD(SelectNewPositionPAD pad)
    {
        // An id without a field gives null here and passes on to the list test, which decides.
        if (Board.GetFieldByFieldID(pad.Place)?.IsOccupied == true)
            return ActionStatus.FieldIsOccupied;
        return Expected<SelectNewPositionEAD>(pad).FieldsID.Contains(pad.Place) ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_SelectNewPositionPAD(SelectNewPositionPAD pad)
    {
        var fighter = GetFighterOfId(Answered<SelectNewPositionEAD>().FighterID)!;
        // Recorded before the placing, so that it holds the start position from before the return;
        // the empty list says that the fighter held no places until now.
        Timeline.AddRADToCurrentAction(
            new ChangedFighterPositionRAD(fighter.PositionAtTheBeginningOfMove, [], [pad.Place], fighter.fighterID));
        PlaceFighter(fighter, [pad.Place]);
        StartTurnHere(fighter);
        Timeline.AddEAD(new ConfirmNewPositionEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
