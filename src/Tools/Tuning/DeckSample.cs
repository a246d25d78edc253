namespace Tools;

/// <summary>
/// A game with shaken decks: who met whom with which numbers, and who won. A line of a text file each, so that runs add up.
/// </summary>
/// <param name="Kind">The kind of both players.</param>
/// <param name="First">The hero who moved first, with his numbers in the order of <see cref="DeckNumber.AllOf"/>.</param>
public sealed record DeckSample(string Kind, HeroNumbers First, HeroNumbers Second, bool FirstWon)
{
    public HeroNumbers Winner => FirstWon ? First : Second;
    public HeroNumbers Loser => FirstWon ? Second : First;

    /// <exception cref="ArgumentsException">The line is none of these.</exception>
    public static DeckSample Read(string line) => line.Split(' ') is [var kind, var first, var second, "1" or "0"]
        ? new DeckSample(kind, HeroNumbers.Read(first), HeroNumbers.Read(second), line[^1] == '1')
        : throw new ArgumentsException($"This is no game of a tuning run: {line}");

    public bool IsPlayedWith(TrialDecks decks) =>
        First == HeroNumbers.Of(decks, First.Hero) && Second == HeroNumbers.Of(decks, Second.Hero);

    public override string ToString() => $"{Kind} {First} {Second} {(FirstWon ? 1 : 0)}";
}

/// <summary>A hero and the numbers of his deck, a digit each.</summary>
public sealed record HeroNumbers(PlayerCharacterType Hero, string Digits)
{
    public static HeroNumbers Of(TrialDecks decks, PlayerCharacterType hero) =>
        new(hero, string.Concat(decks.NumbersOf(hero).Select(number => decks[number])));

    public static HeroNumbers Read(string word) => word.Split(':') is [var hero, var digits]
        ? new HeroNumbers(TypedNames.ReadHero(hero), digits)
        : throw new ArgumentsException($"This is no hero with his numbers: {word}");

    public override string ToString() => $"{TypedNames.NameOf(Hero)}:{Digits}";
}
