/*
 * Lets a player add the boost of one more card to their side of the fight, from the list that the
 * trigger action worked out. The answer is checked against that list, then becomes a combat value
 * changer. King Arthur's ability and an ordinary boost share this path but differ in the changer's
 * source, in when the card leaves the hand and in who queues the confirmation.
 */
namespace Orvane.Logic;

/// <summary>One more card whose boost counts for the fight.</summary>
public sealed class SelectCardAsFightExtraBoostEAD(IReadOnlyList<CardID> cardsToSelect, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<CardID> CardsToSelect { get; private set; } = cardsToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelect = f.List(nameof(CardsToSelect), CardsToSelect);
    }
}

public sealed class SelectCardAsFightExtraBoostPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The open fight is checked first, as there would be no side to boost without it.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectCardAsFightExtraBoostPAD(SelectCardAsFightExtraBoostPAD pad)
    {
        if (CurrentFightInfo is null)
            return ActionStatus.CurrentFightNULL;
        return Expected<SelectCardAsFightExtraBoostEAD>(pad).CardsToSelect.Contains(pad.CardID)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;
    }

    internal ActionStatus_core performAction_SelectCardAsFightExtraBoostPAD(SelectCardAsFightExtraBoostPAD pad)
    {
        // The tag was passed on from the trigger to the expected action, so the answer itself
        // needn't say where the boost comes from.
        var isAbility = Answered<SelectCardAsFightExtraBoostEAD>().GetFirstComponentOfType<SpecialAbilitySourceTag>()
            is { PlayerCharacterType: PlayerCharacterType.KingArthurPlayer };
        var source = isAbility ? CombatValueChangerSourceType.KingsArthurAbility : CombatValueChangerSourceType.Boost;
        // The changer keeps the card's ID, by which RevealCardsUsedToFight later finds King
        // Arthur's card and turns it over.
        var status = ChangeValueOf(pad.OwnerPlayerId, CombatValueChanger.CreateBoost(GetBoostOf(pad.CardID), source, pad.CardID));
        // King Arthur's card is turned over with the attack card, and his confirmation is already expected.
        if (isAbility)
            return status;
        MoveCardFromHolderToHolderWithRad(pad.CardID, CardHolderType.Hand, CardHolderType.DiscardPile);
        Timeline.AddEAD(new ConfirmAttackCardBoostEAD(pad.OwnerPlayerId));
        return status;
    }
}
