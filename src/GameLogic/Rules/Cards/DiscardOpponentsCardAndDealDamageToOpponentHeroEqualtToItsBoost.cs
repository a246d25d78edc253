/*
 * Discards one given card from an opponent's hand and adds damage to that opponent's hero by its
 * boost. The answer names no card, so both the check and the performing take it from the expected
 * action. DiscardWithDamageOfItsBoost does the move and adds the damage.
 */
namespace Orvane.Logic;

/// <summary>Discards an opponent's card and hurts his hero by its boost.</summary>
public sealed class DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD(int ownerId, CardID cardToDiscard)
    : ExpectedActionData_core(ownerId)
{
    public CardID CardToDiscard { get; private set; } = cardToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardToDiscard = f.Value(nameof(CardToDiscard), CardToDiscard);
    }
}

public sealed class DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD(
        DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD pad)
    {
        var card = Expected<DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD>(pad).CardToDiscard;
        // When no player is found the index is null, and null >= 0 is false, so this is refused
        // like a card that has left the hand.
        var isInHand = GetPlayerWithId(card.PlayerID)?.GetCardIndex(CardHolderType.Hand, card) >= 0;
        return isInHand ? ActionStatus_core.Ok : ActionStatus_core.UnknownError;
    }

    internal ActionStatus_core performAction_DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD(
        DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD pad)
    {
        var card = Answered<DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD>().CardToDiscard;
        // The card's owner is hurt, while the answering player is passed as the effect's target.
        DiscardWithDamageOfItsBoost(card, Players[card.PlayerID], pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }
}
