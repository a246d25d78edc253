using Tools.Play;

namespace Tools.Commands;

/// <summary>Plays games of every pair of heroes, the maps in turn, on all cores.</summary>
public static class MatrixCommand
{
    public static int Run(Arguments args)
    {
        var maker = new GameMaker(ContentFolder.Find());
        var trial = new GameTrial(args);
        var settings = GetSettings(args, maker);
        var reached = new ReachedCards();
        var (failed, steps) = (0, 0L);
        Parallel.ForEach(settings, setting =>
        {
            try
            {
                var game = trial.Run(setting, maker).Game;
                reached.Add(game);
                Interlocked.Add(ref steps, game.Timeline.DoneActions.Count);
            }
            catch (Exception fault)
            {
                // Whatever goes wrong in a game is a finding, and the other games go on.
                Interlocked.Increment(ref failed);
                var message = fault is GameFaultException ? fault.Message : fault.ToString();
                Console.WriteLine($"{message}\n    repeat with: {setting.Command}{trial.Options}");
            }
        });

        if (args.Has("--unreached"))
            reached.PrintMissing(Console.Out);
        Console.WriteLine($"games {settings.Count}, failed {failed}, steps {steps}");
        return failed == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    private static List<GameSetting> GetSettings(Arguments args, GameMaker maker)
    {
        var heroes = args.Text("--heroes")?.Split(',').Select(TypedNames.ReadHero).ToList() ?? EnumsLogic.GetAllPlayerCharacterTypes();
        var maps = args.Text("--maps")?.Split(',').Select(TypedNames.ReadMap).ToList() ?? [.. TypedNames.Maps];
        var players = (args.Text("--players") ?? "random").Split(',');
        var seed = args.Number("--seed", 1);
        var games = args.Number("--games", 1);
        var isTeamGame = args.Has("--teams");
        if (isTeamGame)
            maps.RemoveAll(map => maker.GetBoard(map).GetStartingFields().Count < 4);

        var settings = new List<GameSetting>();
        for (var first = 0; first < heroes.Count; first++)
        {
            for (var second = first; second < heroes.Count; second++)
            {
                for (var game = 0; game < games; game++)
                {
                    var number = settings.Count;
                    settings.Add(new GameSetting(GetSeats(first, second, number), maps[number % maps.Count], seed + number, players));
                }
            }
        }

        return settings;

        // The pair sits in different teams; the partners change from game to game.
        IReadOnlyList<PlayerCharacterType> GetSeats(int first, int second, int number) => isTeamGame
            ? [heroes[first], heroes[second], heroes[(first + number + 1) % heroes.Count], heroes[(second + 2 * number + 1) % heroes.Count]]
            : [heroes[first], heroes[second]];
    }
}
