namespace Orvane.Logic;

// How cards change places, and who gets to know them.
public sealed partial class GameModel
{
    /// <summary>Moves a card from one place of the player to the top of another; false, and no change, when it isn't there.</summary>
    private bool moveCardWithRAD(CardID card, int playerId, CardHolderType from, CardHolderType to)
    {
        var player = Players[playerId];
        var index = player.GetCardIndex(from, card);
        if (index < 0)
            return false;
        player.RemoveCardFromStack(from, card);
        player.AddCardToStack(to, card);
        Timeline.AddRADToCurrentAction(new CardMovedRAD(from, to, card, playerId, index));
        return true;
    }

    /// <summary>Answers the players who had not seen the card before.</summary>
    private List<int> markAsSeenByEveryone(CardID card)
    {
        var seenBy = new List<int>();
        foreach (var player in Players)
        {
            if (card == CardID.Invalid || CardManager.WasSeenBy(card, player.Id))
                continue;
            CardManager.SeenCard(card, player.Id);
            seenBy.Add(player.Id);
        }

        return seenBy;
    }

    /// <summary>
    /// A card leaves the hand face up. An opponent who had seen another copy of it in that hand can't tell any more which of the two
    /// he had seen, so he forgets that copy.
    /// </summary>
    private void checkPlayedCardHasSeenCounterpartAndReturnPlayersWhoSeenIt(int playerId, CardID playedCard)
    {
        var opponents = getOpponentPlayersIds(playerId);
        foreach (var card in CardManager.GetAllCardsFromHand(Players[playerId]).Select(card => card.ID))
        {
            if (card.IndexAtDeck != playedCard.IndexAtDeck || card.IndexOfCopy == playedCard.IndexOfCopy)
                continue;
            foreach (var opponent in opponents)
            {
                if (!CardManager.WasSeenBy(card, opponent))
                    continue;
                CardManager.UnSeenCard(card, opponent);
                Timeline.AddRADToCurrentAction(new ForgottenCardRAD(card, opponent));
                return;
            }
        }
    }
}
