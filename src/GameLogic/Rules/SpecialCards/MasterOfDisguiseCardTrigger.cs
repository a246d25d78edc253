namespace Orvane.Logic;

/// <summary>Master of Disguise: works out whose hero can be impersonated.</summary>
public sealed class MasterOfDisguiseCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class MasterOfDisguiseCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
