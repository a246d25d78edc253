namespace Orvane.Logic;

/// <summary>The player has seen every card that his opponent holds now.</summary>
public sealed class MarkOpponentHandAsSeenEAD(int ownerId, Target target)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class MarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_MarkOpponentHandAsSeenPAD(MarkOpponentHandAsSeenPAD pad)
    {
        if (GetTargetPlayer(Answered<MarkOpponentHandAsSeenEAD>().Target, pad.OwnerPlayerId) is { } opponent)
            MarkAsSeenByTeamAndAddRADToCurrentAction(opponent.cardInHand, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>At whose hand the player is looking; none where there was nobody to choose.</summary>
    public Player? GetPlayerWhoseHandIsShown(int playerId) =>
        Timeline.GetDoneTimelineElementOfExpectedType<MarkOpponentHandAsSeenEAD>(playerId) is [{ EAD: MarkOpponentHandAsSeenEAD seen }, ..]
            ? GetTargetPlayer(seen.Target, playerId)
            : null;

    /// <summary>Asked after the look: during a fight it can be taken back, outside of one it can't.</summary>
    internal ActionStatus_core canActionBeUndo_MarkOpponentHandAsSeenPAD(MarkOpponentHandAsSeenPAD pad) =>
        GetBattleOpponent(pad.OwnerPlayerId) is { } opponent && KnowsHandOf(opponent, pad.OwnerPlayerId)
            ? ActionStatus_core.Ok
            : ActionStatus_core.ActionCannotBeUndo;

    private bool KnowsHandOf(Player player, int playerID) => player.cardInHand.All(card => CardManager.WasSeenBy(card, playerID));
}
