using System.Collections.Concurrent;

namespace Orvane.Logic;

/// <summary>
/// Builds the cards from the deck files. Cards never change, so a loader makes those of each hero and seat once and hands the
/// same ones to every game; one loader serves any number of games at the same time.
/// </summary>
/// <param name="findDeck">Gives the deck of a hero: that of the files, or a changed one that is on trial.</param>
public sealed class StandardDeckLoader(Func<PlayerCharacterType, ScriptableDeck> findDeck) : IDeckLoader
{
    private const int MostCards = 99;

    private readonly ConcurrentDictionary<(PlayerCharacterType Hero, int PlayerId), Card[][]> _cards = new();

    public StandardDeckLoader(ContentFolder content) : this(hero => DeckFilesLoader.GetCharacterDeck(content, hero))
    {
    }

    /// <exception cref="ContentException">A deck is missing or breaks a rule that the game relies on.</exception>
    public Card[][][] LoadCardsForPlayersInGame(IReadOnlyList<PlayerCharacterType> heroes) =>
        [.. heroes.Select((hero, playerId) => hero == PlayerCharacterType.Invalid ? [] : _cards.GetOrAdd((hero, playerId), LoadCards))];

    public List<Fighter> LoadFightersForPlayer(PlayerCharacterType hero, int playerId) => HeroTable.CreateFighters(hero, playerId);

    private Card[][] LoadCards((PlayerCharacterType Hero, int PlayerId) seat)
    {
        var path = DeckFilesLoader.getDeckPath(seat.Hero);
        var deck = findDeck(seat.Hero);
        if (deck.Cards.FirstOrDefault(card => card.CardId is < 0 or > MostCards || card.NumberOfCopies is < 0 or > MostCards) is { } odd)
            throw new ContentException(path, $"cardId {odd.CardId}", $"its number and its copies must be 0 to {MostCards}");
        var cards = CreateCards(deck.Cards, seat.PlayerId);
        var gap = Array.FindIndex(cards, copies => copies.Length == 0);
        return gap < 0
            ? cards
            : throw new ContentException(path, $"cardId {gap}", "no card has this number: numbers run from 0 without a gap");
    }

    /// <summary>Definitions with the same number are copies of one card, counted on in their order.</summary>
    internal static Card[][] CreateCards(IReadOnlyList<ScriptableCard> definitions, int playerId)
    {
        var cards = new Card[definitions.Count == 0 ? 0 : definitions.Max(card => card.CardId) + 1][];
        Array.Fill(cards, []);
        foreach (var copies in definitions.GroupBy(card => card.CardId))
        {
            var total = copies.Sum(card => card.NumberOfCopies);
            cards[copies.Key] = [.. copies
                .SelectMany(card => Enumerable.Repeat(card, card.NumberOfCopies))
                .Select((card, copy) => CreateCard(card, playerId, copy, total))];
        }

        return cards;
    }

    private static Card CreateCard(ScriptableCard card, int playerId, int copy, int total) => new(
        CardEffectsInterpreter.GetCardEffectsFromScriptableCard(playerId, card, copy),
        new CardID(playerId, card.CardId, copy),
        CardTypeInterpreter.GetCardTypeComponentFromScriptableCard(card),
        card.FighterType,
        card.CardAtkDefValue,
        card.BoostValue,
        card.CardEnglishName,
        total,
        CardTagsInterpreter.GetTagComponentsFromScriptableCard(card));
}
