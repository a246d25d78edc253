namespace Orvane.Logic;

/// <summary>Remnant of Valor: the sidekick strikes everybody beside it; striking the own hero earns an action.</summary>
public sealed class RemnantOfValorCardEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);
public sealed class RemnantOfValorCardPAD(int ownerId) : PerformedActionData_core(ownerId);
