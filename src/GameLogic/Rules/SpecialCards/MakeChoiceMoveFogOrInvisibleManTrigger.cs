/*
 * Opens the choice between the Invisible Man and a fog token by queueing it for the same player.
 */
namespace Orvane.Logic;

/// <summary>Lets the player move either the Invisible Man or a fog token.</summary>
public sealed class MakeChoiceMoveFogOrInvisibleManTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class MakeChoiceMoveFogOrInvisibleManTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_MakeChoiceMoveFogOrInvisibleManTriggerPAD(MakeChoiceMoveFogOrInvisibleManTriggerPAD pad)
    {
        // Hands the card source of the answered trigger on to the choice, which would otherwise be
        // created without it here.
        Timeline.AddEAD(WithCardSource(
            new MakeChoiceMoveFogOrInvisibleManEAD(pad.OwnerPlayerId), Answered<MakeChoiceMoveFogOrInvisibleManTriggerEAD>()));
        return ActionStatus_core.Ok;
    }
}
