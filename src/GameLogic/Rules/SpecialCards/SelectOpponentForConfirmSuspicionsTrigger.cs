namespace Orvane.Logic;

/// <summary>Confirm Suspicion: works out which opponents can be chosen.</summary>
public sealed class SelectOpponentForConfirmSuspicionsTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectOpponentForConfirmSuspicionsTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
