namespace Orvane.Logic;

// Who has seen which card. Every change is written down, so undo brings back exactly what was known before.
public sealed partial class GameModel
{
    /// <summary>The player and his partner see the cards.</summary>
    private void MarkAsSeenByTeamAndAddRADToCurrentAction(IEnumerable<CardID> cards, int teamID)
    {
        foreach (var card in cards)
            MarkAsSeenByTeamAndAddRADToCurrentAction(card, teamID);
    }

    /// <inheritdoc cref="MarkAsSeenByTeamAndAddRADToCurrentAction(IEnumerable{CardID}, int)"/>
    private void MarkAsSeenByTeamAndAddRADToCurrentAction(CardID card, int teamID)
    {
        foreach (var player in Players)
        {
            if (ArePlayersAllies(player.Id, teamID))
                MarkAsSeenAndAddRADToCurrentAction(card, player.Id);
        }
    }

    private void MarkAsSeenAndAddRADToCurrentAction(CardID card, int playerID)
    {
        if (CardManager.WasSeenBy(card, playerID))
            return;
        CardManager.SeenCard(card, playerID);
        Timeline.AddRADToCurrentAction(new MarkAsSeenRAD(card, [playerID]));
    }

    /// <summary>Every player sees the card. Answers those who hadn't yet; the caller writes them down.</summary>
    private List<int> MarkAsSeenByEveryone(CardID card)
    {
        var newlySeenBy = new List<int>();
        foreach (var player in Players)
        {
            if (card == CardID.Invalid || CardManager.WasSeenBy(card, player.Id))
                continue;
            CardManager.SeenCard(card, player.Id);
            newlySeenBy.Add(player.Id);
        }

        return newlySeenBy;
    }

    /// <summary>Every player sees the card, written down in one record.</summary>
    private void MarkAsSeenByEveryoneAndAddRADToCurrentAction(CardID card)
    {
        if (MarkAsSeenByEveryone(card) is { Count: > 0 } newlySeenBy)
            Timeline.AddRADToCurrentAction(new MarkAsSeenRAD(card, newlySeenBy));
    }

    /// <summary>
    /// A card left the hand face up. When an opponent had seen another copy of it there, he can't tell any more which of them
    /// is gone, and forgets the one that stayed.
    /// </summary>
    private void CheckPlayedCardHasSeenCounterpartAndReturnPlayersWhoSeenIt(int playerID, CardID playedCard)
    {
        if (GetPlayerWithId(playerID) is not { } player)
            return;
        foreach (var card in CardManager.GetAllCardsFromHand(player))
        {
            if (card.ID.IndexAtDeck != playedCard.IndexAtDeck || card.ID.IndexOfCopy == playedCard.IndexOfCopy)
                continue;
            foreach (var opponent in Players)
            {
                if (ArePlayersAllies(opponent.Id, playerID) || !CardManager.WasSeenBy(card.ID, opponent.Id))
                    continue;
                CardManager.UnSeenCard(card.ID, opponent.Id);
                Timeline.AddRADToCurrentAction(new ForgottenCardRAD(card.ID, opponent.Id));
                return;
            }
        }
    }
}
