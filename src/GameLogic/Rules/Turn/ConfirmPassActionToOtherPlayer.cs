namespace Orvane.Logic;

/// <summary>Online play: the device hands the game over to the player who acts next.</summary>
public sealed class ConfirmPassActionToOtherPlayerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class ConfirmPassActionToOtherPlayerPAD(int ownerId) : PerformedActionData_core(ownerId);
