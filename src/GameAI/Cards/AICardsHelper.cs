namespace Orvane.AI;

/// <summary>All cards of a game by their ids in the simulation, with the effects that were read from the decks.</summary>
public sealed class AICardsHelper
{
    private readonly AICard[] _cards;
    private readonly int[][] _firstCopies;

    /// <exception cref="NotSupportedException">A deck doesn't fit into the masks.</exception>
    public AICardsHelper(GameModel game)
    {
        _cards = new AICard[game.Players.Count * MostCards];
        _firstCopies = new int[game.Players.Count][];
        Decks = new AIDeck[game.Players.Count];
        Effects = new AICardEffectFactory(IdOf);
        BasketPlayer = game.GetPlayerOfType(PlayerCharacterType.LittleRedPlayer)?.Id ?? InvalidID;
        FogPlayer = game.GetFogPlayer()?.Id ?? InvalidID;
        foreach (var player in game.Players)
            AddDeck(game, player);
    }

    public AIDeck[] Decks { get; }
    public AICardEffectFactory Effects { get; }

    /// <summary>Whose discard pile is the basket.</summary>
    public int BasketPlayer { get; }

    /// <summary>Whose fog tokens the cards move.</summary>
    public int FogPlayer { get; }

    public AICard this[int card] => _cards[card];

    public int BoostOf(int card) => card < 0 ? 0 : _cards[card].boostValue;

    public int IdOf(CardID card) => card == CardID.Invalid ? InvalidID : _firstCopies[card.PlayerID][card.IndexAtDeck] + card.IndexOfCopy;

    public uint MaskOf(IEnumerable<CardID> cards) => cards.Aggregate(0u, (mask, card) => mask | BitOf(IdOf(card)));

    /// <summary>The first of the game's cards that is of the design; <see cref="CardID.Invalid"/> when there is none.</summary>
    public CardID FindCopy(int design, IEnumerable<CardID> cards) =>
        cards.FirstOrDefault(card => _cards[IdOf(card)].Design == design, CardID.Invalid);

    /// <summary>Takes a copy of the design out of a mask that holds one.</summary>
    public int TakeCopy(int design, ref uint cards)
    {
        var copy = Bits.First(cards & _cards[design].Copies);
        cards &= ~BitOf(copy);
        return FindCardOwner(design) * MostCards + copy;
    }

    /// <summary>Each design among the player's cards once.</summary>
    public DesignList Designs(int player, uint cards) => new(_cards, player * MostCards, cards);

    /// <summary>A bit for each value that is printed on one of the player's cards.</summary>
    public ulong ValuesOf(int player, uint cards)
    {
        ulong values = 0;
        foreach (var card in Designs(player, cards))
            values |= Bits.Of(card.atkDefValue);
        return values;
    }

    private void AddDeck(GameModel game, Player player)
    {
        List<Card> cards = [.. game.CardManager.CadrsAsList(player.Id).Select(game.CardManager.GetCardWithIdOrNULL).OfType<Card>()];
        if (cards.Count > MostCards || player.GetAllFighters().Count > MostFighters)
            throw new NotSupportedException($"The opponent plays with up to {MostCards} cards and {MostFighters} fighters a player.");
        var first = player.Id * MostCards;
        _firstCopies[player.Id] = [.. cards.Index().Where(card => card.Item.ID.IndexOfCopy == 0).Select(card => first + card.Index)];
        Decks[player.Id] = new AIDeck(game, player, cards);
        foreach (var (index, card) in cards.Index())
        {
            _cards[first + index] = card.ID.IndexOfCopy == 0
                ? new AICard(first + index, card, game.GetManeuverBoost(card.ID), Effects)
                : _cards[first + index - 1];
        }
    }
}

/// <summary>The designs in a mask of cards.</summary>
public struct DesignList(AICard[] all, int first, uint cards)
{
    private uint _left = cards;
    private int _current;

    public readonly AICard Current => all[_current];

    public readonly DesignList GetEnumerator() => this;

    public bool MoveNext()
    {
        if (_left == 0)
            return false;
        _current = first + Bits.First(_left);
        _left &= ~Current.Copies;
        return true;
    }
}
