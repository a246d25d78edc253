/*
 * Lets the player name one of the offered opponents and then discard a card from that hand. The
 * ids on offer are fixed when the expected action is created, and the legality check holds the
 * answer against them. The handler leaves the look and the discard to AddLookAtHandAndDiscard,
 * which queues both.
 */
namespace Orvane.Logic;

/// <summary>The opponent from whose hand a card is discarded.</summary>
public sealed class SelectOpponentToDiscardCardOfYourChoiceEAD(int ownerId, IReadOnlyList<int> opponentsIDs)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<int> OpponentsIDs { get; private set; } = opponentsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentsIDs = f.List(nameof(OpponentsIDs), OpponentsIDs);
    }
}

public sealed class SelectOpponentToDiscardCardOfYourChoicePAD(int ownerId, int opponentID) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// With 2 and 3 on offer, 3 passes while 4 and -1 give InvalidPlayerID. With nobody on offer,
    /// -1 is the one answer that passes.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectOpponentToDiscardCardOfYourChoicePAD(SelectOpponentToDiscardCardOfYourChoicePAD pad) =>
        IsOffered(pad.OpponentID, Expected<SelectOpponentToDiscardCardOfYourChoiceEAD>(pad).OpponentsIDs)
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_SelectOpponentToDiscardCardOfYourChoicePAD(SelectOpponentToDiscardCardOfYourChoicePAD pad)
    {
        // Where the id leads to no player, or to one with an empty hand, nothing is queued and the
        // action still ends with Ok.
        AddLookAtHandAndDiscard(new Target(Target.TargetType.Concrete, pad.OpponentID), howMany: 1, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>-1 names nobody, which is only right when there is nobody to name.</summary>
    private static bool IsOffered(int opponentID, IReadOnlyList<int> opponents) =>
        opponents.Count == 0 ? opponentID == -1 : opponents.Contains(opponentID);
}
