namespace Orvane.Logic;

/// <summary>Shuffles the decks and lines up what every player sets up.</summary>
public sealed class StartGameEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class StartGamePAD(int ownerId) : PerformedActionData_core(ownerId);
