/*
 * Brings back a fighter that carries an InvisibleTag: performing the trigger takes the tag off and
 * offers the unoccupied fields as a SelectNewPositionEAD. The answer to that offer does the
 * placing. Undo puts a tag back on.
 */
namespace Orvane.Logic;

/// <summary>Works out where a fighter that had vanished comes back.</summary>
public sealed class SelectNewPositionTriggerEAD(FighterID fighterID, FighterType fighterType, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public FighterType FighterType { get; private set; } = fighterType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        FighterType = f.Value(nameof(FighterType), FighterType);
    }
}

public sealed class SelectNewPositionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectNewPositionTriggerPAD(SelectNewPositionTriggerPAD pad)
    {
        var trigger = Answered<SelectNewPositionTriggerEAD>();
        // Both tests come before any change, so a missing fighter or tag ends the rule with the
        // state untouched.
        if (GetFighterOfId(trigger.FighterID) is not { } fighter || fighter.GetFirstComponentOfType<InvisibleTag>() is not { } tag)
            return ActionStatus_core.NotAllConditionWereFullfilled;
        fighter.RemoveComponent(tag);
        var free = Board.Fields.Where(field => !field.IsOccupied).Select(field => field.Id);
        // The choice goes to the player whose turn it is, whoever owns the trigger. The spread
        // runs the query now, so the offer lists the fields that are free at this moment.
        Timeline.AddEAD(new SelectNewPositionEAD(trigger.FighterID, trigger.FighterType, [.. free], TurnOwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectNewPositionTriggerPAD(SelectNewPositionTriggerPAD pad)
    {
        // A new tag will do, since the rule above looks for the type and not for a certain
        // instance.
        GetFighterOfId(Answered<SelectNewPositionTriggerEAD>().FighterID)?.AddComponent(new InvisibleTag());
        return ActionStatus_core.Ok;
    }
}
