namespace Orvane.Logic;

/// <summary>The player has looked long enough.</summary>
public sealed class FinishMarkOpponentHandAsSeenEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishMarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>Nothing to do: the step only waits until the player has seen enough.</summary>
    internal ActionStatus_core performAction_FinishMarkOpponentHandAsSeenPAD(FinishMarkOpponentHandAsSeenPAD pad) => ActionStatus_core.Ok;
}
