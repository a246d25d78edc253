namespace Orvane.Logic;

/// <summary>Raises the value by the boost of the opponent's card.</summary>
public sealed class IncreaseCurrentCombatValueByOpponentBoostEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class IncreaseCurrentCombatValueByOpponentBoostPAD(int ownerId) : PerformedActionData_core(ownerId);
