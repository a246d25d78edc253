/*
 * Passes the robbery from the robber to the robbed. The robber picks an opponent from the list in
 * the expectation, and the next expectation then belongs to that opponent, with the robber's id
 * kept beside it. The card adds this question only if there is somebody to offer.
 */
namespace Orvane.Logic;

/// <summary>Steal from the Rich: the opponent who is robbed.</summary>
public sealed class SelectOpponentForStealFromTheRichCardEAD(IReadOnlyList<int> opponents, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<int> Opponents { get; private set; } = opponents;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponents = f.List(nameof(Opponents), Opponents);
    }
}

public sealed class SelectOpponentForStealFromTheRichCardPAD(int opponent, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Opponent { get; private set; } = opponent;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponent = f.Value(nameof(Opponent), Opponent);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The answer is measured against the list stored in the expectation, not against a fresh
    /// search for opponents.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectOpponentForStealFromTheRichCardPAD(SelectOpponentForStealFromTheRichCardPAD pad) =>
        IsOffered(pad.Opponent, Expected<SelectOpponentForStealFromTheRichCardEAD>(pad).Opponents)
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_SelectOpponentForStealFromTheRichCardPAD(SelectOpponentForStealFromTheRichCardPAD pad)
    {
        // The roles change here: the opponent becomes the owner and makes the choice. Both ids are
        // plain ints, so swapping them would still compile but would ask the wrong player.
        Timeline.AddEAD(new MakeChoiceForStealFromTheRichCardEAD(robinOwnerID: pad.OwnerPlayerId, ownerId: pad.Opponent));
        return ActionStatus_core.Ok;
    }
}
