using Orvane.AI;

namespace Tools;

/// <summary>Everything that decides how a game between computer players goes.</summary>
/// <param name="Players">The kinds of the players, in turn: of two kinds each plays one team.</param>
public sealed record GameSetting(IReadOnlyList<PlayerCharacterType> Heroes, MapType Map, int Seed, IReadOnlyList<string> Players)
{
    /// <summary>The words that start this game again.</summary>
    public string Command =>
        $"play {string.Join(',', Heroes.Select(TypedNames.NameOf))} {Map} --seed {Seed} --players {string.Join(',', Players)}";

    /// <summary>
    /// The seed for a game of a series. Games whose seeds follow each other are not independent, since the rules add small numbers to
    /// the seed: often a player gets the very hand that one had in the game before.
    /// </summary>
    public static int SeedOf(int number) => new Chance(number).Next(int.MaxValue);

    public string KindOf(int player) => Players[player % Players.Count];

    public IReadOnlyList<IDecider> GetDeciders() =>
        [.. Heroes.Select((_, player) => DeciderKinds.Find(KindOf(player)).Make(unchecked(Seed * 31 + player)))];
}
