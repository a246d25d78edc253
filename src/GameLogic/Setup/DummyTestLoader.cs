/*
 * Makes the same 15-card deck and three fighters for any seat, with ids built from the seat number
 * and a running index. The hero passed in only sets the character type of the fighters and never
 * affects the cards.
 */
namespace Orvane.Logic;

/// <summary>Made-up decks and fighters, the same for every hero: for trying out rules without the printed cards.</summary>
public sealed class DummyTestLoader : IDeckLoader
{
    private const int CardsOfEachType = 5;

    /// <summary>
    /// The position in the list becomes the player id, so the heroes must come in seat order.
    /// </summary>
    public Card[][][] LoadCardsForPlayersInGame(IReadOnlyList<PlayerCharacterType> heroes) =>
        [.. heroes.Select((_, playerId) => NewDeck(playerId))];

    public List<Fighter> LoadFightersForPlayer(PlayerCharacterType hero, int playerId) =>
    [
        .. Enumerable.Range(0, 3).Select(index => new Fighter(
            hero.ToFighterCharacterType(), index == 0 ? FighterType.Hero : FighterType.Sidekick, AttackType.Melee, hitPoints: 10,
            printedMoveValue: 2, new FighterID(playerId, index))),
    ];

    private static Card[][] NewDeck(int playerId) =>
        [.. Enumerable.Range(0, 3 * CardsOfEachType).Select(index => new[] { NewCard(playerId, index) })];

    private static Card NewCard(int playerId, int index)
    {
        // Integer division splits the deck into blocks of five: indexes 0 to 4 attack, 5 to 9
        // defend, 10 to 14 are schemes.
        var type = (index / CardsOfEachType) switch { 0 => CardType.Attack, 1 => CardType.Defense, _ => CardType.Scheme };
        CardEffect[] effects = type == CardType.Scheme ? [DrawACard(playerId), DrawACard(playerId)] : [];
        return new Card(effects, new CardID(playerId, index, 0), type, FighterType.Any, printedValue: 5, printedBoostValue: 5,
            $"KARTA TESTOWA {index}", numberOfCopies: 1);
    }

    private static CardEffect DrawACard(int playerId) => new(TimingType.Scheme, new DrawCardEAD(playerId));
}
