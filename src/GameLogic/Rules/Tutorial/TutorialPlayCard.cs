/*
 * Scripted play of one given card. The answer is checked against the player's hand and then
 * against the card of the expected step; performing it only moves the card to the discard pile and
 * starts no effect.
 */
namespace Orvane.Logic;

/// <summary>A card goes from the hand to the discard pile; its effects are up to the script.</summary>
public sealed class TutorialPlayCardEAD(int ownerId, CardID expectedCard) : ExpectedActionData_core(ownerId)
{
    public CardID expectedCard { get; private set; } = expectedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        expectedCard = f.Value(nameof(expectedCard), expectedCard);
    }
}

public sealed class TutorialPlayCardPAD(int ownerId, CardID playedCard) : PerformedActionData_core(ownerId)
{
    public CardID playedCard { get; private set; } = playedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        playedCard = f.Value(nameof(playedCard), playedCard);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_TutorialPlayCardPAD(TutorialPlayCardPAD pad)
    {
        // The hand is checked first, so a card that is neither held nor expected gives
        // NoCardInPile, while a held but unexpected one gives CardNotAtList.
        if (!Players[pad.OwnerPlayerId].cardInHand.Contains(pad.playedCard))
            return ActionStatus.NoCardInPile;
        return Expected<TutorialPlayCardEAD>(pad).expectedCard == pad.playedCard ? ActionStatus_core.Ok : ActionStatus.CardNotAtList;
    }

    internal ActionStatus_core performAction_TutorialPlayCardPAD(TutorialPlayCardPAD pad)
    {
        // The result of the move is not looked at; the legality check has already found the card
        // in the hand.
        MoveCardWithRAD(pad.playedCard, pad.OwnerPlayerId, CardHolderType.Hand, CardHolderType.DiscardPile);
        return ActionStatus_core.Ok;
    }
}
