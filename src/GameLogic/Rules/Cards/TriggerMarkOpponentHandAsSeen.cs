/*
 * Queues two expected actions for the acting player, the look at the hand of his opponent in the
 * fight and the step that finishes it.
 */
namespace Orvane.Logic;

/// <summary>Shows the player the hand of his opponent in the fight.</summary>
public sealed class TriggerMarkOpponentHandAsSeenEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class TriggerMarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TriggerMarkOpponentHandAsSeenPAD(TriggerMarkOpponentHandAsSeenPAD pad)
    {
        // The handler marks nothing itself; the marking waits until MarkOpponentHandAsSeenEAD is
        // answered.
        Timeline.AddListOfEAD(
        [
            new MarkOpponentHandAsSeenEAD(pad.OwnerPlayerId, new Target(Target.TargetType.BattleOpponent, -1)),
            new FinishMarkOpponentHandAsSeenEAD(pad.OwnerPlayerId),
        ]);
        return ActionStatus_core.Ok;
    }
}
