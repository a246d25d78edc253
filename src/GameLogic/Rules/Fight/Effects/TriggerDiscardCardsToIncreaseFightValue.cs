/*
 * Works out which cards the player may discard for fight value and queues
 * DiscardCardsToIncreaseFightValueEAD with them and the value per card. Nothing is discarded here.
 * If no card qualifies, the action ends with Ok and the player isn't asked.
 */
namespace Orvane.Logic;

/// <summary>Lets the player discard cards to raise the value of his side.</summary>
public sealed class TriggerDiscardCardsToIncreaseFightValueEAD(int ownerId, int valuePerCard) : ExpectedActionData_core(ownerId)
{
    public int ValuePerCard { get; private set; } = valuePerCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ValuePerCard = f.Value(nameof(ValuePerCard), ValuePerCard);
    }
}

public sealed class TriggerDiscardCardsToIncreaseFightValuePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TriggerDiscardCardsToIncreaseFightValuePAD(TriggerDiscardCardsToIncreaseFightValuePAD pad)
    {
        if (GetPlayerWithId(pad.OwnerPlayerId) is not { } player)
            return ActionStatus_core.InvalidPlayerID;
        var cards = player.cardInHand;
        // This player may offer only cards that require Jekyll: of five cards with two such, two
        // are offered. The filter builds a new list, so the hand itself stays whole.
        if (player.PlayerCharacterType == PlayerCharacterType.JekyllHydePlayer)
            cards = [.. cards.Where(IsJekyllsCard)];
        if (cards.Count > 0)
        {
            Timeline.AddEAD(new DiscardCardsToIncreaseFightValueEAD(
                player.Id, cards, Answered<TriggerDiscardCardsToIncreaseFightValueEAD>().ValuePerCard));
        }

        return ActionStatus_core.Ok;

        // A card without the component, or with another personality, doesn't match. Each card in
        // the hand must be known to CardManager.
        bool IsJekyllsCard(CardID card) => CardManager.GetCardWithIdOrNULL(card)!.GetFirstComponentOfType<JekyllAndHydeCardComponent>()
            is { RequiredPersonality: JekyllAndHydePersonality.Jekyll };
    }
}
