namespace Tools.Play;

/// <summary>Everything that decides how a game between computer players goes.</summary>
/// <param name="Players">The kind of each player; the last one stands for all that follow.</param>
public sealed record GameSetting(IReadOnlyList<PlayerCharacterType> Heroes, MapType Map, int Seed, IReadOnlyList<string> Players)
{
    /// <summary>The words that start this game again.</summary>
    public string Command =>
        $"play {string.Join(',', Heroes.Select(TypedNames.NameOf))} {Map} --seed {Seed} --players {string.Join(',', Players)}";

    public IReadOnlyList<IDecider> GetDeciders() =>
        [.. Heroes.Select((_, player) => DeciderKinds.Make(Players[Math.Min(player, Players.Count - 1)], unchecked(Seed * 31 + player)))];
}
