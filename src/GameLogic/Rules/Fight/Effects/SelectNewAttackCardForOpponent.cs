/*
 * Replaces the attacker's card with one that the owner picked from a list. The perform step
 * records the old selection, moves the new card out of the hand, shows the rest of that hand to
 * the owner's team and then queues the new card's effects. These are split by phase: start effects
 * are added at once, the others behind the change to their phase.
 */
namespace Orvane.Logic;

/// <summary>The card with which the opponent has to attack instead.</summary>
public sealed class SelectNewAttackCardForOpponentEAD(int ownerId, IReadOnlyList<CardID> cards, IReadOnlyList<CardID> opponentCardsOnHand)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;
    public IReadOnlyList<CardID> OpponentCardsOnHand { get; private set; } = opponentCardsOnHand;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
        OpponentCardsOnHand = f.List(nameof(OpponentCardsOnHand), OpponentCardsOnHand);
    }
}

public sealed class SelectNewAttackCardForOpponentPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
{
    public CardID SelectedCardID { get; private set; } = selectedCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCardID = f.Value(nameof(SelectedCardID), SelectedCardID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectNewAttackCardForOpponentPAD(SelectNewAttackCardForOpponentPAD pad) =>
        Expected<SelectNewAttackCardForOpponentEAD>(pad).Cards.Contains(pad.SelectedCardID)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_SelectNewAttackCardForOpponentPAD(SelectNewAttackCardForOpponentPAD pad)
    {
        var attacker = CurrentFightInfo!.Attacker!;
        // Recorded before the assignment, because it has to hold the card that was selected until
        // now.
        Timeline.AddRADToCurrentAction(new SelectedCardChangedRAD(attacker.FighterID.PlayerID, attacker.SelectedCardID));
        attacker.SelectedCardID = pad.SelectedCardID;
        MoveCardFromHolderToHolderWithRad(pad.SelectedCardID, CardHolderType.Hand, CardHolderType.ReviledPile);
        // The selected card has already left the hand, so only the remaining cards are marked
        // here.
        foreach (var card in Players[pad.SelectedCardID.PlayerID].cardInHand)
            MarkAsSeenByTeamAndAddRADToCurrentAction(card, pad.OwnerPlayerId);
        QueueEffectsOfNewAttackCard(attacker, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Reads the card from the side, so SelectedCardID must be set before the call. If the side's
    /// effects are cancelled, only those with a CantBeCancelledTag are queued.
    /// </summary>
    private void QueueEffectsOfNewAttackCard(PlayerFightInfo attacker, int ownerId)
    {
        var card = CardManager.GetCardWithIdOrNULL(attacker.SelectedCardID);
        var atStart = new List<ExpectedActionData_core>();
        var during = new List<ExpectedActionData_core>();
        AddEffectToList(atStart, card, attacker.CardsEffectsCancelled, TimingType.FightStart);
        AddEffectToList(during, card, attacker.CardsEffectsCancelled, TimingType.FightDurning);
        // Has to come before the search below, as adding these shifts the positions in the list.
        Timeline.AddListOfEAD(atStart);
        if (during.Count == 0)
            return;

        // They belong behind the change to their phase. Where none is expected any more, they bring one along.
        var place = FindChangeToDuring() + 1;
        if (place == 0)
        {
            // The phase change goes first in the list, so the effects behind it run in their own
            // phase.
            during.Insert(0, new ChangeFightPhaseEAD(ownerId, TimingType.FightDurning));
            InsertConfirmPassActionToOtherPlayerEADIfNeeded(during);
            // Directly behind the start effects: with two of them, the phase change lands at index
            // 2 and the effects follow.
            place = atStart.Count;
        }

        // The growing index keeps the order of the list; a fixed one would reverse it.
        for (var i = 0; i < during.Count; i++)
            Timeline.InsertEAD(during[i], place + i);
    }

    /// <summary>
    /// Answers the index of the first expected change to this phase, or -1.
    /// </summary>
    private int FindChangeToDuring()
    {
        for (var i = 0; i < Timeline.ExpectedActions.Count; i++)
        {
            if (Timeline.ExpectedActions[i].EAD is ChangeFightPhaseEAD { ChangeTo: TimingType.FightDurning })
                return i;
        }

        return -1;
    }
}
