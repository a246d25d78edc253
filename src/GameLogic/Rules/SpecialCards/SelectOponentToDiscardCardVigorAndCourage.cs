/*
 * Makes the chosen opponent discard a random card and lets the player gain rage from it. The
 * discard and the rage step go into one list in that order, because the rage is worked out from
 * the card discarded last. The expectation leaves open whether it can be undone; canActionBeUndo
 * decides that for each answer.
 */
namespace Orvane.Logic;

/// <summary>Vigor and Courage: the opponent who discards.</summary>
public sealed class SelectOponentToDiscardCardVigorAndCourageEAD(IReadOnlyList<int> opponents, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<int> Opponents { get; private set; } = opponents;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponents = f.List(nameof(Opponents), Opponents);
    }
}

public sealed class SelectOponentToDiscardCardVigorAndCouragePAD(int opponent, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int Opponent { get; private set; } = opponent;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponent = f.Value(nameof(Opponent), Opponent);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectOponentToDiscardCardVigorAndCouragePAD(
        SelectOponentToDiscardCardVigorAndCouragePAD pad) =>
        IsOffered(pad.Opponent, Expected<SelectOponentToDiscardCardVigorAndCourageEAD>(pad).Opponents)
            ? ActionStatus_core.Ok
            : ActionStatus.FighterNotInList;

    internal ActionStatus_core performAction_SelectOponentToDiscardCardVigorAndCouragePAD(SelectOponentToDiscardCardVigorAndCouragePAD pad)
    {
        // An answer that names no player ends the card here without effect.
        if (GetPlayerWithId(pad.Opponent) is not { } opponent)
            return ActionStatus_core.Ok;
        var rage = new AddRageByLastCardOnDiscardEAD(pad.OwnerPlayerId, pad.Opponent);
        // The hand size is recorded now, while the discard is still to come: a hand of three is
        // stored as 3, so that the discard shows up as a change.
        rage.AddComponent(new AreCardsCountChangedCondition(pad.Opponent, CardHolderType.Hand, opponent.cardInHand.Count));
        Timeline.AddListOfEAD([new DiscardRandomCardEAD(pad.Opponent, CardHolderType.Hand), rage]);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Undo is refused if the opponent holds a card to lose. With an empty hand, or with nobody
    /// chosen, the comparison is false and undo stays possible.
    /// </summary>
    internal ActionStatus_core canActionBeUndo_SelectOponentToDiscardCardVigorAndCouragePAD(
        SelectOponentToDiscardCardVigorAndCouragePAD pad) =>
        GetPlayerWithId(pad.Opponent)?.cardInHand.Count > 0 ? ActionStatus_core.ActionCannotBeUndo : ActionStatus_core.Ok;
}
