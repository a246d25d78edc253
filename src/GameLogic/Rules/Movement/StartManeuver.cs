namespace Orvane.Logic;

/// <summary>A maneuver: draw a card, then move your fighters.</summary>
public sealed class StartManeuverEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class StartManeuverPAD(int ownerId) : PerformedActionData_core(ownerId);
