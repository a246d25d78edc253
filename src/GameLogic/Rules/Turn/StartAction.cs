namespace Orvane.Logic;

/// <summary>The menu of one action: maneuver, attack or scheme. The rules put the choices beside it; it is never answered itself.</summary>
public sealed class StartActionEAD(int ownerId) : ExpectedActionData_core(ownerId, isVirtual: IsExpectedVirtual_core.True);
