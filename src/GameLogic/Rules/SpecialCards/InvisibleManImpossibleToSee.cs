namespace Orvane.Logic;

/// <summary>Impossible to See: the opponent's value can't be changed any more.</summary>
public sealed class InvisibleManImpossibleToSeeEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class InvisibleManImpossibleToSeePAD(int ownerId) : PerformedActionData_core(ownerId);
