using System.Text.RegularExpressions;

namespace Tools;

/// <summary>All decks with some of their numbers changed.</summary>
public sealed partial class TrialDecks
{
    private readonly Dictionary<PlayerCharacterType, ScriptableDeck> _decks;

    public TrialDecks(ContentFolder content) => _decks = EnumsLogic.GetAllPlayerCharacterTypes()
        .ToDictionary(hero => hero, hero => DeckFilesLoader.GetCharacterDeck(content, hero));

    private TrialDecks(Dictionary<PlayerCharacterType, ScriptableDeck> decks) => _decks = decks;

    public IEnumerable<DeckNumber> NumbersOf(PlayerCharacterType hero) => DeckNumber.AllOf(_decks[hero]);

    public int this[DeckNumber number] => number.Read(CardOf(number));

    public ScriptableCard CardOf(DeckNumber number) => _decks[number.Hero].Cards.First(card => card.CardId == number.CardId);

    public bool Allows(DeckNumber number, int points) => number.Allows(CardOf(number), this[number] + points);

    public StandardDeckLoader GetLoader() => new(hero => _decks[hero]);

    public int CountChanges(TrialDecks others) =>
        _decks.Keys.SelectMany(NumbersOf).Count(number => others[number] != this[number]);

    /// <summary>The same decks with one number changed by so many points.</summary>
    public TrialDecks With(DeckNumber number, int points)
    {
        var deck = _decks[number.Hero];
        return new(new Dictionary<PlayerCharacterType, ScriptableDeck>(_decks)
        {
            [number.Hero] = new ScriptableDeck
            {
                RelatedCharacterType = number.Hero,
                Cards = [.. deck.Cards.Select(card =>
                    card.CardId == number.CardId ? number.Write(card, number.Read(card) + points) : card)],
            },
        });
    }

    /// <summary>These decks with the numbers of one hero changed by chance, each by up to two points up or down.</summary>
    public TrialDecks Shake(PlayerCharacterType hero, Random chance) => NumbersOf(hero).Aggregate(this, (decks, number) =>
        chance.Next(-2, 3) is not 0 and var points && decks.Allows(number, points) ? decks.With(number, points) : decks);

    /// <summary>Writes the numbers into the deck files and leaves the rest of them as it is.</summary>
    public void Save(ContentFolder content)
    {
        foreach (var (hero, deck) in _decks)
        {
            var path = Path.Combine(content.Root, DeckFilesLoader.getDeckPath(hero));
            File.WriteAllText(path, PrintedNumbers().Replace(File.ReadAllText(path), line =>
            {
                var card = deck.Cards.First(card => line.Groups["id"].Value == $"{card.CardId}");
                return $"{line.Groups["head"]}{card.CardAtkDefValue}, \"boostValue\": {card.BoostValue},";
            }));
        }
    }

    [GeneratedRegex("""(?<head>"cardId": (?<id>\d+), "numberOfCopies": \d+, "cardAtkDefValue": )\d+, "boostValue": \d+,""")]
    private static partial Regex PrintedNumbers();
}
