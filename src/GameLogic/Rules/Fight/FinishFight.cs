namespace Orvane.Logic;

/// <summary>Puts the cards of the fight away and closes it.</summary>
public sealed class FinishFightEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishFightPAD(int ownerId) : PerformedActionData_core(ownerId);
