/*
 * Collects the printed values of the attack cards in the attacker's hand and draw pile and queues
 * the guess with them as the legal answers. It answers Unknown and queues nothing if there is no
 * attacker, his hand is empty or no attack card is found.
 */
namespace Orvane.Logic;

/// <summary>Lets the defender guess the printed value of the attack card.</summary>
public sealed class MakeOpponentAttackCardPrintedValuePredictionTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class MakeOpponentAttackCardPrintedValuePredictionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_MakeOpponentAttackCardPrintedValuePredictionTriggerPAD(
        MakeOpponentAttackCardPrintedValuePredictionTriggerPAD pad)
    {
        if (GetPlayerWithId(CurrentFightInfo?.Attacker?.FighterID.PlayerID ?? -1) is not { cardInHand.Count: > 0 } attacker)
            return ActionStatus_core.Unknown;
        // The set drops repeated values and sorts them: cards with 4, 2 and 4 offer 2 and 4.
        var values = new SortedSet<int>();
        foreach (var card in CardManager.GetAllCardsFromHand(attacker).Concat(CardManager.GetAllCardsFromDrawpile(attacker)))
        {
            if (card.IsTypeOf(CardType.Attack, this))
                values.Add(card.PrintedValue);
        }

        if (values.Count == 0)
            return ActionStatus_core.Unknown;
        Timeline.AddEAD(new MakeOpponentAttackCardPrintedValuePredictionEAD(pad.OwnerPlayerId, [.. values]));
        return ActionStatus_core.Ok;
    }
}
