namespace Orvane.AI;

/// <summary>How much a hero cares about each thing in a position.</summary>
/// <param name="HeroHealth">For each percent of health that his hero loses.</param>
/// <param name="SidekickHealth">For each percent of health that a sidekick loses.</param>
/// <param name="Aggression">For the damage that he deals.</param>
/// <param name="Defence">For the damage that he takes.</param>
/// <param name="Closeness">For each space that a sidekick is nearer to the hero.</param>
/// <param name="Card">For each card in a hand of up to five.</param>
public sealed record HeuristicValues(
    float HeroHealth = 4, float SidekickHealth = 1, float Aggression = 2, float Defence = 1.1f, float Closeness = 10, float Card = 25)
{
    /// <summary>What the log calls this table.</summary>
    public string Name { get; private init; } = "HeuristicValueDefault";

    public static HeuristicValues Of(FighterCharacterType hero) => hero switch
    {
        FighterCharacterType.Alice => new(5, 2.7f, 2.4f, 1.25f) { Name = "HeuristicValueAlice" },
        FighterCharacterType.Sinbad => new(4.9f, 2.5f, 2.2f, 1.25f) { Name = "HeuristicValueSinbad" },
        FighterCharacterType.Beowulf => new(5, 2.2f, 2.5f, 1.3f, Card: 75) { Name = "HeuristicValueBeowolf" },
        FighterCharacterType.KingArthur => new(5, 2.3f, 2.5f, 1.3f) { Name = "HeuristicValueKingArthur" },
        FighterCharacterType.LittleRed => new(5, 2.2f, 2.5f, 1.25f, Card: 45) { Name = "HeuristicValueLittleRed" },
        FighterCharacterType.RobinHood => new(5, 1, 2.2f, 1.8f) { Name = "HeuristicValueRobin" },
        FighterCharacterType.Bigfoot => new(5.5f, 2.1f, 2.4f, 1.3f) { Name = "HeuristicValueBigfoot" },
        FighterCharacterType.SherlockHolmes => new(5, 2.2f, 2, 1.3f) { Name = "HeuristicValueSherlock" },
        FighterCharacterType.Medusa => new(5, 1, 2.1f, 2, Closeness: 75) { Name = "HeuristicValueMedusa" },
        _ => new(),
    };
}
