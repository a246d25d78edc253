namespace Orvane.Logic;

/// <summary>Works out which cards the attacked fighter may defend with.</summary>
public sealed class SelectCardForDefenceTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectCardForDefenceTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
