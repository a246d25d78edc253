/*
 * Lets the player choose one of the offered fog spaces and puts the hero there. The legality check
 * looks at the space as it is now and then at the offered list. Performing notes the space the
 * hero leaves, places the hero and asks for a confirmation; undo places the hero back on the noted
 * space.
 */
namespace Orvane.Logic;

/// <summary>The fog space to which the hero jumps.</summary>
public sealed class TeleportToFogEAD(IReadOnlyList<int> fieldsID, ToWhatFieldsMoveFighter typeOfTeleport, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> FieldsID { get; private set; } = fieldsID;
    public ToWhatFieldsMoveFighter TypeOfTeleport { get; private set; } = typeOfTeleport;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FieldsID = f.List(nameof(FieldsID), FieldsID);
        TypeOfTeleport = f.Value(nameof(TypeOfTeleport), TypeOfTeleport);
    }
}

public sealed class TeleportToFogPAD(int targetField, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>
    /// Filled in when the action is performed, not by whoever creates it, and described with the
    /// state because undo needs it.
    /// </summary>
    public int StartingField { get; set; }
    public int TargetField { get; private set; } = targetField;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        StartingField = f.Value(nameof(StartingField), StartingField);
        TargetField = f.Value(nameof(TargetField), TargetField);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_TeleportToFogPAD(TeleportToFogPAD pad)
    {
        // The hero's own space counts as free. An id without a board space skips this check and is
        // left to the list below.
        if (Board.GetFieldByFieldID(pad.TargetField) is { } field && !CanTeleportTo(field, Players[pad.OwnerPlayerId].Heroes[0]))
            return ActionStatus.FieldIsOccupied;
        return Expected<TeleportToFogEAD>(pad).FieldsID.Contains(pad.TargetField) ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_TeleportToFogPAD(TeleportToFogPAD pad)
    {
        var hero = Players[pad.OwnerPlayerId].Heroes[0];
        // Must be read before PlaceFighter, which changes where the hero stands.
        pad.StartingField = hero.PlacesOnBoard[0];
        PlaceFighter(hero, [pad.TargetField]);
        Timeline.AddEAD(new ConfirmTeleportToFogEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_TeleportToFogPAD(TeleportToFogPAD pad)
    {
        PlaceFighter(Players[pad.OwnerPlayerId].Heroes[0], [pad.StartingField]);
        return ActionStatus_core.Ok;
    }
}
