namespace Orvane.Logic;

/// <summary>Restless Spirits: works out the spaces in the sidekick's zone.</summary>
public sealed class RestlessSpiritsTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RestlessSpiritsTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
