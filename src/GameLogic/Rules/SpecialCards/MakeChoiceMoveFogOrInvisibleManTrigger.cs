namespace Orvane.Logic;

/// <summary>Lets the player move either the Invisible Man or a fog token.</summary>
public sealed class MakeChoiceMoveFogOrInvisibleManTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class MakeChoiceMoveFogOrInvisibleManTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_MakeChoiceMoveFogOrInvisibleManTriggerPAD(MakeChoiceMoveFogOrInvisibleManTriggerPAD pad)
    {
        var choice = new MakeChoiceMoveFogOrInvisibleManEAD(pad.OwnerPlayerId);
        copyComponentIfNeeded<CardSource>(Answered<MakeChoiceMoveFogOrInvisibleManTriggerEAD>(), choice);
        Timeline.AddEAD(choice);
        return ActionStatus_core.Ok;
    }
}
