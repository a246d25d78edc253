namespace GameLogic.Tests.WrittenGames;

/// <summary>The real decks, but with the numbers that a written game tells, so that they can be balanced without touching it.</summary>
internal sealed class WrittenDecks(ContentFolder content, IReadOnlyDictionary<string, (int Value, int Boost)> numbers) : IDeckLoader
{
    // A written game may deal the same card twice.
    private const int Copies = 2;

    public Card[][][] LoadCardsForPlayersInGame(IReadOnlyList<PlayerCharacterType> heroes) => [.. heroes.Select((hero, player) =>
        StandardDeckLoader.CreateCards([.. DeckFilesLoader.GetCharacterDeck(content, hero).Cards.Select(card =>
            numbers.TryGetValue(card.CardEnglishName, out var told)
                ? card with { CardAtkDefValue = told.Value, BoostValue = told.Boost, NumberOfCopies = Copies }
                : card)], player))];

    public List<Fighter> LoadFightersForPlayer(PlayerCharacterType hero, int playerId) => HeroTable.CreateFighters(hero, playerId);
}
