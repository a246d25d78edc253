/*
 * Measures the rules through Rates.Tell: first whole random games, then copying, writing and
 * hashing games that were played halfway beforehand. The settings are shared by both parts, and
 * _next moves on through them so that each measured game is another one.
 */
namespace Tools;

/// <summary>The rates of the rules, in real games between random players.</summary>
internal sealed class RulesBench(GameMaker maker)
{
    private const int DoneSteps = 300;

    /// <summary>
    /// The opponent is 1 to 5 values further on, wrapping after 12, so no hero in 1 to 12 meets
    /// himself. Hero 3 at i = 2 meets (3 + 2) % 12 + 1 = 6 on map 3.
    /// </summary>
    private readonly IReadOnlyList<GameSetting> _settings =
        [.. Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
        .Select((hero, i) =>
            new GameSetting([hero, (PlayerCharacterType)(((int)hero + (i % 5)) % 12 + 1)], (MapType)(i % 7 + 1), Seed: i + 1, ["random"]))];

    private int _next;

    public void Run()
    {
        Rates.Tell("actions through the rules, random players", PlayGame);
        // Played before the measurements start, so that their cost stays out of the three rates
        // below.
        var games = _settings.Select(PlayToMiddle).ToList();
        Rates.Tell($"copies of a game with {DoneSteps} done steps", () => Repeat(games, game => game.GetCopy()));
        Rates.Tell("saved games written", () => Repeat(games, game => StateWriter.Write(game, StateTypes.All)));
        Rates.Tell("hashes of a whole state", () => Repeat(games, StateText.HashOf));
    }

    private static int Repeat<T>(IReadOnlyList<GameModel> games, Func<GameModel, T> work)
    {
        foreach (var game in games)
        {
            for (var i = 0; i < 10; i++)
                work(game);
        }

        return games.Count * 10;
    }

    private long PlayGame()
    {
        // The index is read before _next rises: the first game takes setting 0 with seed 1.
        var setting = _settings[_next % _settings.Count] with { Seed = ++_next };
        var run = new GameRun(maker.Start(setting), setting.GetDeciders());
        run.PlayToEnd();
        return run.Answers.Count;
    }

    private GameModel PlayToMiddle(GameSetting setting)
    {
        var run = new GameRun(maker.Start(setting), setting.GetDeciders());
        // A game that ends earlier is used as it ended, with fewer steps.
        while (run.Game.Timeline.DoneActions.Count < DoneSteps && run.Result is null)
            run.Step();
        return run.Game;
    }
}
