using Tools.Commands;

namespace Tools.Play;

/// <summary>The kinds of players that a game without a window can have.</summary>
public static class DeciderKinds
{
    private static readonly Dictionary<string, Func<int, IDecider>> Kinds = new()
    {
        ["random"] = seed => new RandomPlayer(seed),
    };

    /// <exception cref="ArgumentsException">There is no such kind.</exception>
    public static IDecider Make(string kind, int seed) => Kinds.TryGetValue(kind, out var make)
        ? make(seed)
        : throw new ArgumentsException($"There is no player \"{kind}\"; the kinds are {string.Join(", ", Kinds.Keys)}.");
}
