/*
 * Plays two parts, told apart by --server. With it the process is one client that takes its seat
 * and clicks through the game; without it the process is the starter, which hands its own command
 * line to PlayRun and reports how that went. Both build the game from the same arguments first, so
 * they agree on heroes and map.
 */
using Workbench;

namespace Tools;

/// <summary>Lets whole clients play one online game by clicking. A client is static, so each is this program once more.</summary>
internal static class OnlinePlayCommand
{
    public const string Usage = "[--heroes A,B] [--map MAP] [--seed N] [--teams] [--persons 2,3,4] [--faults] [--leave] "
        + "[--device mouse|system] [--out FOLDER] [--size WxH] [--seat N] [--server ADDRESS]";

    public static int Run(Arguments args)
    {
        var game = GetGame(args);
        var persons = args.Number("--persons", 2);
        // The seats are 2, or 4 with --teams, so "--persons 3" without --teams is refused here.
        if (persons < 2 || persons > game.Heroes.Count)
            throw new ArgumentsException("--persons takes 2, and with --teams also 3 or 4.");
        if (args.Text("--server") is { } server)
        {
            var seat = new OnlineSeat(args.Number("--seat", 0), persons, server, IsPatient: !args.Has("--faults") && !args.Has("--leave"),
                args.Has("--leave"));
            // The seed is shifted only now, after heroes and map were chosen by it: with seed 5,
            // seats 0 and 1 play with 5 and 6.
            ClickingClient.Play(game with { Seed = game.Seed + seat.Number }, seat, args.Size("--size", 1280, 720), Console.Out);
            return ExitCode.Ok;
        }

        try
        {
            Console.WriteLine(game.Words);
            var run = new PlayRun(["online-play", .. args.All], persons, game.Seed, args.Has("--faults"), args.Has("--leave"));
            Console.WriteLine(run.Run().GetAwaiter().GetResult());
            return ExitCode.Ok;
        }
        catch (RunFailedException failure)
        {
            Console.WriteLine($"FAILED: {failure.Message}");
            return ExitCode.Failed;
        }
    }

    /// <summary>The persons have the first seats. What is not named goes by the seed.</summary>
    private static ClickGame GetGame(Arguments args)
    {
        // The seed serves as an index below, where a negative one would give a negative remainder.
        var (seed, seats) = (Math.Abs(args.Number("--seed", 1)), args.Has("--teams") ? 4 : 2);
        var named = args.Text("--heroes")?.Split(',').Select(TypedNames.ReadHero).ToList() ?? [];
        if (named.Count > seats || named.Distinct().Count() < named.Count)
            throw new ArgumentsException($"--heroes takes up to {seats} different heroes.");
        var all = EnumsLogic.GetAllPlayerCharacterTypes();
        // Goes once round all heroes, starting further on for each seed: with two seats, seed 1
        // starts at index 2 and seed 2 at index 4.
        var inTurn = Enumerable.Range(seed * seats, all.Count).Select(at => all[at % all.Count]);
        var maps = RoomGames.GetMapsFor(seats);
        var map = args.Text("--map") is { } name ? TypedNames.ReadMap(name) : maps[seed % maps.Count];
        if (!maps.Contains(map))
            throw new ArgumentsException($"{map} has no room for four.");
        var device = args.Text("--device") ?? "mouse";
        if (device is not ("mouse" or "system"))
            throw new ArgumentsException("--device takes mouse or system.");
        // Union keeps the named heroes in front and drops repetitions. If C is named and the turn
        // is A, B, C, two seats get C and A.
        return new ClickGame([.. named.Union(inTurn).Take(seats)], map, seed, Pictures: args.Text("--out"),
            UsesSystemDevices: device == "system");
    }
}
