namespace Orvane.Logic;

/// <summary>Works out which cards may boost a fight besides the card played.</summary>
public sealed class SelectCardAsFightExtraBoostTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectCardAsFightExtraBoostTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
