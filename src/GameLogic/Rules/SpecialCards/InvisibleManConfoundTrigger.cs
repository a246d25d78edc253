namespace Orvane.Logic;

/// <summary>Confound: works out who has to choose.</summary>
public sealed class InvisibleManConfoundTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class InvisibleManConfoundTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
