using System.Collections.Concurrent;

namespace Tools;

/// <summary>Makes games with the real decks and boards. One maker serves any number of games at the same time.</summary>
public sealed class GameMaker(ContentFolder content)
{
    private readonly StandardDeckLoader _decks = new(content);
    private readonly ConcurrentDictionary<MapType, BoardSkirmora> _boards = new();

    /// <summary>Plays the games side by side, one on each core, so that none is slowed by the others.</summary>
    public static void ForEach(IEnumerable<GameSetting> settings, Action<GameSetting> play) => Parallel.ForEach(
        Partitioner.Create(settings, EnumerablePartitionerOptions.NoBuffering),
        new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
        play);

    /// <param name="decks">In place of those of the content.</param>
    public GameModel Start(GameSetting setting, IDeckLoader? decks = null)
    {
        var setUp = new NewGameData
        {
            MapType = setting.Map,
            Seed = setting.Seed,
            PlayersData =
            [
                .. setting.Heroes.Select((hero, seat) => new NewPlayerData($"{hero}", hero, DeciderKinds.Find(setting.KindOf(seat)).Seat))
            ],
        };
        var game = new GameModel(setUp, decks ?? _decks);
        game.CreateGame(GetBoard(setting.Map).GetCopy());
        game.StartGame();
        return game;
    }

    /// <summary>As it lies before anybody has entered it.</summary>
    public BoardSkirmora GetBoard(MapType map) => _boards.GetOrAdd(map, type => new BoardReader(content).Load(type).GetBoardModel());
}
