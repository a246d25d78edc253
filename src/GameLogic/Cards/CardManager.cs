namespace Orvane.Logic;

/// <summary>Every card of a game, and who has seen which. The cards never change, so copies of a game share them.</summary>
public sealed class CardManager : IDescribed
{
    /// <summary>By player, then by place in the deck, then by copy.</summary>
    private Card[] _cards;

    /// <summary>For each of them a bit for every player who has seen it. Replaced, never edited.</summary>
    private byte[] _seenBy;

    /// <summary>By player and place in the deck: where the copies start in <see cref="_cards"/>.</summary>
    private int[][] _firstCopies;

    /// <param name="cards">By player id, index at deck and index of copy, as in <see cref="CardID"/>.</param>
    public CardManager(Card[][][] cards)
    {
        _cards = [.. cards.SelectMany(deck => deck).SelectMany(copies => copies)];
        _seenBy = new byte[_cards.Length];
        _firstCopies = FindFirstCopies(_cards);
    }

    /// <summary>The player's cards in the order of the deck, each with its copies.</summary>
    public List<CardID> CadrsAsList(int playerID) => [.. _cards.Where(card => card.ID.PlayerID == playerID).Select(card => card.ID)];

    public Card? GetCardWithIdOrNULL(CardID card) => card == CardID.Invalid ? null : _cards[IndexOf(card)];

    /// <summary>In the order of the deck, not of the hand.</summary>
    public List<Card> GetAllCardsFromHand(Player player) => InDeckOrder(player.cardInHand);

    /// <summary>In the order of the deck, not of the pile.</summary>
    public List<Card> GetAllCardsFromDrawpile(Player player) => InDeckOrder(player.Deck.CardsOnDrawPile);

    /// <summary>The hand cards that are of one of the given types now, in the order of the deck.</summary>
    public List<Card> GetAllCardsFromHandOfType(CardType type, Player player, GameModel? gameModel)
    {
        var cards = GetAllCardsFromHand(player);
        cards.RemoveAll(card => !card.IsTypeOf(type, gameModel));
        return cards;
    }

    /// <summary>The cards on the player's discard pile that carry a component, in the order of the deck.</summary>
    public List<Card> GetDiscardedCardsWithComponent<T>(Player? player) where T : Component_core
    {
        var cards = InDeckOrder(player?.Deck.CardsOnDiscard ?? []);
        cards.RemoveAll(card => !card.HasComponentOfType<T>());
        return cards;
    }

    public bool WasSeenBy(CardID card, int playerID) => card != CardID.Invalid && (_seenBy[IndexOf(card)] & 1 << playerID) != 0;

    /// <summary>Whether every player has seen the card, its owner included.</summary>
    public bool WasSeenByEveryone(CardID card) => card != CardID.Invalid && _seenBy[IndexOf(card)] == (1 << _firstCopies.Length) - 1;

    public void SeenCard(CardID card, int playerID)
    {
        if (!WasSeenBy(card, playerID))
            TurnSeenBy(card, playerID);
    }

    public void UnSeenCard(CardID card, int playerID)
    {
        if (WasSeenBy(card, playerID))
            TurnSeenBy(card, playerID);
    }

    public CardManager GetCopy() => (CardManager)MemberwiseClone();

    public void Describe(StateFields f)
    {
        _cards = f.Array("Cards", _cards);
        _seenBy = f.Array("SeenBy", _seenBy);
        _firstCopies ??= FindFirstCopies(_cards);
    }

    private static int[][] FindFirstCopies(Card[] cards) =>
    [
        .. cards.Select((card, index) => (card.ID, index)).Where(entry => entry.ID.IndexOfCopy == 0)
            .GroupBy(entry => entry.ID.PlayerID, entry => entry.index, (_, indexes) => indexes.ToArray()),
    ];

    private int IndexOf(CardID card) => _firstCopies[card.PlayerID][card.IndexAtDeck] + card.IndexOfCopy;

    private List<Card> InDeckOrder(IReadOnlyList<CardID> ids)
    {
        Span<int> indexes = stackalloc int[ids.Count];
        for (var i = 0; i < indexes.Length; i++)
            indexes[i] = IndexOf(ids[i]);
        indexes.Sort();
        var cards = new List<Card>(indexes.Length);
        foreach (var index in indexes)
            cards.Add(_cards[index]);
        return cards;
    }

    private void TurnSeenBy(CardID card, int playerID)
    {
        if (card == CardID.Invalid)
            return;
        _seenBy = [.. _seenBy];
        _seenBy[IndexOf(card)] ^= (byte)(1 << playerID);
    }
}
