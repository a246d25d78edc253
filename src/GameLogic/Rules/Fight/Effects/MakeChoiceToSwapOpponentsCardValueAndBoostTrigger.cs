namespace Orvane.Logic;

/// <summary>Lets the player swap value and boost of the opponent's card.</summary>
public sealed class MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class MakeChoiceToSwapOpponentsCardValueAndBoostTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
