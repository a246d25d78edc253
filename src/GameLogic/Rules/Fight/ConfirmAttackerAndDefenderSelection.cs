namespace Orvane.Logic;

/// <summary>Attacker and defender are settled; from here on the attack can't be taken back.</summary>
public sealed class ConfirmAttackerAndDefenderSelectionEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class ConfirmAttackerAndDefenderSelectionPAD(int ownerId) : PerformedActionData_core(ownerId);
