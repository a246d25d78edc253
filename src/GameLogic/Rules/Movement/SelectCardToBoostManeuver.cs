/*
 * Lets a player pick a hand card to lengthen the running movement. The offer lists what
 * GetCardsToBoostManeuver finds, and the answer must name one of those cards. Performing changes
 * neither cards nor points yet: it adds a ConfirmCardToBoostManeuverEAD, whose answer does the
 * spending. HasSpaceLeft uses the same card list to judge whether fighters could still move.
 */
namespace Orvane.Logic;

/// <summary>A card from the hand whose boost lets fighters move farther.</summary>
public sealed class SelectCardToBoostManeuverEAD(IReadOnlyList<CardID> cardsToSelect, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> CardsToSelect { get; private set; } = cardsToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelect = f.List(nameof(CardsToSelect), CardsToSelect);
    }
}

public sealed class SelectCardToBoostManeuverPAD(CardID boostCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID BoostCard { get; private set; } = boostCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BoostCard = f.Value(nameof(BoostCard), BoostCard);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_SelectCardToBoostManeuverEAD(List<ExpectedActionData_core> list)
    {
        if (CurrentMovementData is not { } movement || !list.ListHasAnyEADOfType<ContinueMovementEAD>()
            || list.ListHasAnyEADOfType<SelectCardToBoostManeuverEAD>())
            return false;
        var cards = GetCardsToBoostManeuver();
        // An empty offer is not added, so the menu shows no boost that can't be taken.
        if (cards.Count == 0)
            return false;
        list.Add(new SelectCardToBoostManeuverEAD(cards, movement.PlayerID));
        return true;
    }

    internal ActionStatus_core isActionLegal_SelectCardToBoostManeuverPAD(SelectCardToBoostManeuverPAD pad) =>
        Expected<SelectCardToBoostManeuverEAD>(pad).CardsToSelect.Contains(pad.BoostCard)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_SelectCardToBoostManeuverPAD(SelectCardToBoostManeuverPAD pad)
    {
        Timeline.AddEAD(new ConfirmCardToBoostManeuverEAD(pad.OwnerPlayerId, pad.BoostCard));
        return ActionStatus_core.Ok;
    }

    /// <summary>The hand cards that can boost the present movement: none when no fighter is left who could use the boost.</summary>
    public List<CardID> GetCardsToBoostManeuver()
    {
        // With a limit of 1 card, the first boost used empties the list for the rest of the
        // movement.
        if (CurrentMovementData is not { } movement || movement.CardsUsedToBoost.Count >= movement.HowManyCardsCanBeUsedToBoost)
            return [];
        if (movement.CurrentFighterData is null && !movement.CanAnotherFighterMove)
            return [];
        // Cards with no printed boost are left out. For a card that can't be found, null > 0 is
        // false, so it is left out too.
        return [.. Players[movement.PlayerID].cardInHand.Where(card => CardManager.GetCardWithIdOrNULL(card)?.PrintedBoostValue > 0)];
    }
}
