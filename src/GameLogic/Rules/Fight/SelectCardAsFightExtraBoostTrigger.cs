namespace Orvane.Logic;

/// <summary>Works out which cards may boost a fight besides the card played.</summary>
public sealed class SelectCardAsFightExtraBoostTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectCardAsFightExtraBoostTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectCardAsFightExtraBoostTriggerPAD(SelectCardAsFightExtraBoostTriggerPAD pad)
    {
        var cards = GetCardsToBoostFight(pad.OwnerPlayerId);
        if (cards.Count == 0)
            return ActionStatus_core.Ok;

        var trigger = Answered<SelectCardAsFightExtraBoostTriggerEAD>();
        // King Arthur confirms even when he adds nothing.
        if (trigger.HasComponentOfType<SpecialAbilitySourceTag>())
            Timeline.AddEAD(WithAbilitySource(new ConfirmAttackCardBoostEAD(pad.OwnerPlayerId), trigger));
        Timeline.AddEAD(WithAbilitySource(new SelectCardAsFightExtraBoostEAD(cards, pad.OwnerPlayerId), trigger));
        return ActionStatus_core.Ok;
    }

    private IReadOnlyList<CardID> GetCardsToBoostFight(int playerID)
    {
        var cards = Players[playerID].cardInHand;
        // The card of the fight itself stays in the hand until the cards are turned over.
        if (GetFightSideOf(playerID) is { } side)
            cards.Remove(side.SelectedCardID, out cards);
        return cards;
    }
}
