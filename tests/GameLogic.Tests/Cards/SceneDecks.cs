namespace GameLogic.Tests.Cards;

/// <summary>
/// The real cards with numbers of their own, so that the decks can be balanced without touching a scene: the hero's cards print 3 with
/// boost 2, the first of whoever stands opposite as the table tells.
/// </summary>
internal sealed class SceneDecks : IDeckLoader
{
    private static readonly ContentFolder Content = ContentFolder.Find();
    private static readonly (int Value, int Boost)[] Opposing =
        [(0, 3), (4, 2), (2, 3), (3, 3), (3, 2), (0, 3), (6, 4), (3, 1), (2, 2), (5, 1), (4, 1)];

    public Card[][][] LoadCardsForPlayersInGame(IReadOnlyList<PlayerCharacterType> heroes) => [.. heroes.Select((hero, player) =>
    {
        var cards = DeckFilesLoader.GetCharacterDeck(Content, hero).Cards.Select(card =>
        {
            var (value, boost) = player == 0 || card.CardId >= Opposing.Length ? (3, 2) : Opposing[card.CardId];
            // Some scenes need a second copy.
            return card with { CardAtkDefValue = card.CardType == CardType.Scheme ? 0 : value, BoostValue = boost, NumberOfCopies = 2 };
        });
        return StandardDeckLoader.CreateCards([.. cards], player);
    })];

    public List<Fighter> LoadFightersForPlayer(PlayerCharacterType hero, int playerId) => HeroTable.CreateFighters(hero, playerId);
}
