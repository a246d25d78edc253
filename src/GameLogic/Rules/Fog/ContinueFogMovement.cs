namespace Orvane.Logic;

/// <summary>The menu of a movement of fog tokens. It is never answered itself.</summary>
public sealed class ContinueFogMovementEAD(int ownerId) : ExpectedActionData_core(ownerId, isVirtual: IsExpectedVirtual_core.True);
