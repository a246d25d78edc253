namespace Orvane.Logic;

/// <summary>The player is content with where his sidekick stands.</summary>
public sealed class ConfirmSidekickPlacementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ConfirmSidekickPlacementPAD(int ownerId) : PerformedActionData_core(ownerId);
