namespace Orvane.Logic;

/// <summary>Lets the player move either the Invisible Man or a fog token.</summary>
public sealed class MakeChoiceMoveFogOrInvisibleManTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class MakeChoiceMoveFogOrInvisibleManTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
