using Orvane.AI;

namespace Tools;

/// <summary>A kind of player for a game without a window.</summary>
/// <param name="Seat">What the game takes him for.</param>
/// <param name="Make">Makes one from a seed.</param>
public sealed record DeciderKind(PlayerType Seat, Func<int, IDecider> Make);

/// <summary>The kinds of players that a game without a window can have.</summary>
public static class DeciderKinds
{
    private static readonly Dictionary<string, DeciderKind> Kinds = new()
    {
        ["random"] = new(PlayerType.Human, seed => new RandomPlayer(seed)),
        ["quick"] = new(PlayerType.Human, seed => new QuickPlayer(seed)),
        ["playout"] = new(PlayerType.Human, seed => new PlayoutPlayer(seed)),
        ["easy"] = Computer(PlayerType.AIEasy),
        ["medium"] = Computer(PlayerType.AIMedium),
        ["hard"] = Computer(PlayerType.AIHard),
        ["test"] = Computer(PlayerType.AITest),
        ["maxmax"] = Computer(PlayerType.AITest, SearchKind.MaxMax),
        ["minmax"] = Computer(PlayerType.AITest, SearchKind.MinMax),
        ["ucb1"] = Computer(PlayerType.AITest, SearchKind.PlainMonteCarlo),
    };

    /// <exception cref="ArgumentsException">There is no such kind.</exception>
    public static DeciderKind Find(string kind) => Kinds.GetValueOrDefault(kind)
        ?? throw new ArgumentsException($"There is no player \"{kind}\"; the kinds are {string.Join(", ", Kinds.Keys)}.");

    private static DeciderKind Computer(PlayerType strength, SearchKind search = SearchKind.InformationSets) =>
        new(strength, _ => new ComputerPlayer { Values = AIStaticValues.For(strength) with { Search = search } });
}
