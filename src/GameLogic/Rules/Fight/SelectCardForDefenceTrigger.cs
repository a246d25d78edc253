/*
 * Offers the defender the defence cards in hand that suit the attacked fighter, so the Defender
 * side must be set already.
 */
namespace Orvane.Logic;

/// <summary>Works out which cards the attacked fighter may defend with.</summary>
public sealed class SelectCardForDefenceTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectCardForDefenceTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectCardForDefenceTriggerPAD(SelectCardForDefenceTriggerPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // An empty hand skips the question altogether. A hand without a suitable card still leads
        // to it, with an empty list.
        if (player.cardInHand.Count == 0)
            return ActionStatus_core.Ok;
        var defender = GetFighterOfId(CurrentFightInfo!.Defender!.FighterID)!;
        var cards = new List<CardID>();
        foreach (var card in CardManager.GetAllCardsFromHandOfType(CardType.Defense, player, this))
        {
            // Types are bit flags: a card for heroes and sidekicks overlaps with either one.
            if ((card.FighterType & defender.Type) != 0)
                cards.Add(card.ID);
        }

        Timeline.AddEAD(new SelectCardForDefenceEAD(cards, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
