namespace Orvane.Logic;

/// <summary>The menu of a movement: choose a fighter, take a step, boost, use a door, end. It is never answered itself.</summary>
public sealed class ContinueMovementEAD(int ownerId) : ExpectedActionData_core(ownerId, isVirtual: IsExpectedVirtual_core.True);
