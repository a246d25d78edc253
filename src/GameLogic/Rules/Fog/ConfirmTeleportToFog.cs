namespace Orvane.Logic;

/// <summary>The player is content with where the hero has jumped.</summary>
public sealed class ConfirmTeleportToFogEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmTeleportToFogPAD(int ownerId) : PerformedActionData_core(ownerId);
