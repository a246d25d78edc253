namespace Orvane.Logic;

/// <summary>Restless Spirits: draws a card when the spirits defeated somebody.</summary>
public sealed class RestlessSpiritsDrawCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RestlessSpiritsDrawCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
