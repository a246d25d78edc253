namespace Tools.Play;

/// <summary>
/// The rates of the rules, in real games between random players. They count the processor's time of this process, so that other
/// programs on the machine disturb them little.
/// </summary>
internal sealed class RulesBench(GameMaker maker)
{
    /// <summary>The first round of each measurement warms the code up and isn't told.</summary>
    private const int Rounds = 3;
    private const int DoneSteps = 300;
    private static readonly TimeSpan Round = TimeSpan.FromSeconds(2);

    private readonly IReadOnlyList<GameSetting> _settings =
        [.. Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
        .Select((hero, i) =>
            new GameSetting([hero, (PlayerCharacterType)(((int)hero + (i % 5)) % 12 + 1)], (MapType)(i % 7 + 1), Seed: i + 1, ["random"]))];

    private int _next;

    public void Run()
    {
        Tell("actions through the rules, random players", PlayGame);
        var games = _settings.Select(PlayToMiddle).ToList();
        Tell($"copies of a game with {DoneSteps} done steps", () => Repeat(games, game => game.GetCopy()));
        Tell("saved games written", () => Repeat(games, game => StateWriter.Write(game, StateTypes.All)));
        Tell("hashes of a whole state", () => Repeat(games, StateText.HashOf));
    }

    /// <param name="work">Does a while's work and answers how much it was.</param>
    private static void Tell(string what, Func<int> work)
    {
        var best = 0.0;
        for (var round = 0; round < Rounds; round++)
        {
            var start = Now();
            long done = 0;
            while (Now() - start < Round)
                done += work();
            var rate = done / (Now() - start).TotalSeconds;
            best = round == 0 ? 0 : Math.Max(best, rate);
        }

        Console.WriteLine($"{what}: {best:N0} /s");
    }

    private static TimeSpan Now() => Environment.CpuUsage.TotalTime;

    private static int Repeat<T>(IReadOnlyList<GameModel> games, Func<GameModel, T> work)
    {
        foreach (var game in games)
        {
            for (var i = 0; i < 10; i++)
                work(game);
        }

        return games.Count * 10;
    }

    private int PlayGame()
    {
        var setting = _settings[_next % _settings.Count] with { Seed = ++_next };
        var run = new GameRun(maker.Start(setting), setting.GetDeciders());
        run.PlayToEnd();
        return run.Answers.Count;
    }

    private GameModel PlayToMiddle(GameSetting setting)
    {
        var run = new GameRun(maker.Start(setting), setting.GetDeciders());
        while (run.Game.Timeline.DoneActions.Count < DoneSteps && run.Result is null)
            run.Step();
        return run.Game;
    }
}
