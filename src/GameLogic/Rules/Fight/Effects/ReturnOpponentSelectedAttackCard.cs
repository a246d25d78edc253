namespace Orvane.Logic;

/// <summary>Puts the attack card back into the attacker's hand.</summary>
public sealed class ReturnOpponentSelectedAttackCardEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class ReturnOpponentSelectedAttackCardPAD(int ownerId) : PerformedActionData_core(ownerId);
