/*
 * Makes a player discard one of the listed cards and adds damage to his hero equal to the card's
 * boost. The check compares the answer with the list in the expected action, and performing hands
 * the card to DiscardWithDamageOfItsBoost. That helper also serves the discard of an opponent's
 * card, so it takes the player hurt and the effect's target separately.
 */
namespace Orvane.Logic;

/// <summary>The card to discard, which hurts its owner's hero by its boost.</summary>
public sealed class DiscardCardAndTakeDamageEqualToItsBoostEAD(int ownerId, IReadOnlyList<CardID> cardsToSelectFrom)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> CardsToSelectFrom { get; private set; } = cardsToSelectFrom;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelectFrom = f.List(nameof(CardsToSelectFrom), CardsToSelectFrom);
    }
}

public sealed class DiscardCardAndTakeDamageEqualToItsBoostPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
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
    internal ActionStatus_core isActionLegal_DiscardCardAndTakeDamageEqualToItsBoostPAD(DiscardCardAndTakeDamageEqualToItsBoostPAD pad) =>
        Expected<DiscardCardAndTakeDamageEqualToItsBoostEAD>(pad).CardsToSelectFrom.Contains(pad.SelectedCardID)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_DiscardCardAndTakeDamageEqualToItsBoostPAD(DiscardCardAndTakeDamageEqualToItsBoostPAD pad)
    {
        // The answering player is both the one hurt and the effect's target.
        DiscardWithDamageOfItsBoost(pad.SelectedCardID, Players[pad.OwnerPlayerId], pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>A card leaves its owner's hand and hurts a player's hero, if he still stands, by its printed boost.</summary>
    private void DiscardWithDamageOfItsBoost(CardID card, Player hurt, int effectTargetPlayerID)
    {
        // The move comes first and decides the rest: a card that isn't in the hand does no damage.
        // Without a living first hero there is no damage either, but the card stays discarded.
        if (MoveCardWithRAD(card, card.PlayerID, CardHolderType.Hand, CardHolderType.DiscardPile)
            && hurt.Heroes is [{ IsAlive: true } hero, ..])
            Timeline.AddEAD(DamageByTheGame(GetBoostOf(card), hero, effectTargetPlayerID));
    }
}
