namespace Tools;

/// <summary>The games that a command over all pairs of heroes plays.</summary>
/// <param name="Heroes">Each meets each, himself too.</param>
/// <param name="Maps">Taken in turn.</param>
/// <param name="Players">Two kinds change seats from game to game.</param>
public sealed record Pairings(
    IReadOnlyList<PlayerCharacterType> Heroes, IReadOnlyList<MapType> Maps, IReadOnlyList<string> Players, int Seed, bool IsTeamGame)
{
    public int PairCount => Heroes.Count * (Heroes.Count + 1) / 2;

    /// <exception cref="ArgumentsException">A name is unknown, or no board is left to play on.</exception>
    public static Pairings Read(Arguments args, GameMaker maker)
    {
        var heroes = args.Text("--heroes")?.Split(',').Select(TypedNames.ReadHero).ToList() ?? EnumsLogic.GetAllPlayerCharacterTypes();
        var maps = args.Text("--maps")?.Split(',').Select(TypedNames.ReadMap).ToList() ?? [.. TypedNames.Maps];
        var players = (args.Text("--players") ?? "random").Split(',');
        Array.ForEach(players, kind => DeciderKinds.Find(kind));
        var isTeamGame = args.Has("--teams");
        if (isTeamGame)
            maps.RemoveAll(map => maker.GetBoard(map).GetStartingFields().Count < 4);
        return maps.Count > 0
            ? new Pairings(heroes, maps, players, args.Number("--seed", 1), isTeamGame)
            : throw new ArgumentsException("None of these boards has room for four.");
    }

    /// <summary>So many games of each pair, pair after pair.</summary>
    public List<GameSetting> GetSettings(int gamesOfEachPair)
    {
        var settings = new List<GameSetting>();
        for (var first = 0; first < Heroes.Count; first++)
        {
            for (var second = first; second < Heroes.Count; second++)
            {
                for (var game = 0; game < gamesOfEachPair; game++)
                {
                    var number = settings.Count;
                    var players = Players.Count == 2 && game % 2 == 1 ? [Players[1], Players[0]] : Players;
                    var seed = GameSetting.SeedOf(Seed + number);
                    settings.Add(new GameSetting(GetSeats(first, second, number), Maps[number % Maps.Count], seed, players));
                }
            }
        }

        return settings;
    }

    /// <summary>The pair sits in different teams; the partners change from game to game.</summary>
    private IReadOnlyList<PlayerCharacterType> GetSeats(int first, int second, int number) => IsTeamGame
        ? [Heroes[first], Heroes[second], Heroes[(first + number + 1) % Heroes.Count], Heroes[(second + 2 * number + 1) % Heroes.Count]]
        : [Heroes[first], Heroes[second]];
}
