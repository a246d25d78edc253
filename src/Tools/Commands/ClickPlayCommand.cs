/*
 * Plays whole games through the client and turns their results into a report and an exit code. Run
 * builds a numbered list of games from the arguments. With --share the process is a worker, which
 * plays its part of the list and prints JSON lines; otherwise Run plays a single game itself or
 * starts workers and gathers their lines. Play starts the client, lets ClickingPlayer play and
 * resets the engine, so that the games of one process follow one another. The list must come out
 * the same for the same arguments, since workers and --only name a game by its number alone.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Engine;
using Workbench;

namespace Tools;

/// <summary>Lets the clicking player play games. There is one engine in a process, so each core gets a process of its own.</summary>
internal static class ClickPlayCommand
{
    public const string Usage = "[--games N] [--seed N] [--heroes A,B] [--against A,B] [--maps A,B] [--teams] "
        + "[--device mouse|gamepad|system|system-gamepad] [--hurried] [--resume] [--nearly-won] [--out FOLDER] "
        + "[--flashes FOLDER] [--size WxH] [--only N] [--share N/N]";

    /// <summary>Few long frames: what breaks does so at any rate.</summary>
    public const float Step = 1 / 20f;

    /// <summary>What flashes is seen only at the rate at which people play.</summary>
    private const float FilmedStep = 1 / 60f;

    /// <summary>
    /// With fewer games than this, unreached states and unheard sounds are not reported, as a short
    /// run can't be expected to meet them.
    /// </summary>
    private const int EnoughToReachAll = 12;

    /// <summary>
    /// Opened by the first game that uses the system's devices and kept for later games in this
    /// process. HurriedHand needs it too, so StartClient has to run before one is made.
    /// </summary>
    private static VirtualScreen? _screen;

    /// <summary>
    /// Returns the exit code. A worker returns Ok even when its games had faults, because the
    /// faults travel in its lines and the parent judges them in Sum.
    /// </summary>
    public static int Run(Arguments args)
    {
        var games = GetGames(args);
        // A share is "start/step": with 10 games, "1/4" plays games 1, 5 and 9. Standard output is
        // the channel to the parent here, one JSON object to a line.
        if (args.Text("--share")?.Split('/') is [var mine, var all])
        {
            for (var number = int.Parse(mine); number < games.Count; number += int.Parse(all))
                Console.WriteLine(JsonSerializer.Serialize(new Line(number, Play(games[number], args))));
            return ExitCode.Ok;
        }

        // The default of -1 means that no single game was asked for. With 12 games the numbers 0
        // to 11 are accepted.
        var only = args.Number("--only", -1);
        if (only >= games.Count)
            throw new ArgumentsException($"There are only {games.Count} games, counted from 0.");
        // Tell is called from several threads at once when workers run, hence the concurrent
        // dictionary. The key is the game's number, so the order in which results arrive doesn't
        // matter.
        var results = new ConcurrentDictionary<int, ClickResult>();
        if (only >= 0 || games.Count == 1)
            Tell(new Line(Math.Max(0, only), Play(games[Math.Max(0, only)], args)));
        else
            PlayInProcesses(args, games.Count, Tell);
        return Sum(results.Values, only >= 0 ? 1 : games.Count);

        void Tell(Line line)
        {
            results[line.Number] = line.Result;
            if (line.Result.Fault is not { } fault)
                return;
            // The number leads back to the same seats, map and seed as long as the other arguments
            // are repeated, so they are printed whole. When --only was given it is already among
            // them.
            var again = $"click-play {string.Join(' ', args.All)}{(only < 0 ? $" --only {line.Number}" : "")}";
            Console.WriteLine($"{games[line.Number].Words}: {fault}\n  repeat with: {again}");
        }
    }

    /// <summary>In a window only where pictures are wanted, or the system's own devices.</summary>
    public static WindowOptions StartClient(ClickGame game, (int Width, int Height) size, bool isFilmed = false)
    {
        // The three ways to start differ in input and output: a window driven through the virtual
        // screen's device, a plain window for pictures or film, or no window. The engine is
        // started before the scenes are composed, and the options are returned because HurriedHand
        // needs them.
        var (width, height) = size;
        var window = new WindowOptions
        {
            Title = "Skirmora",
            Width = width,
            Height = height,
            Step = isFilmed ? FilmedStep : Step,
            DrawsOnlyPictures = true,
        };
        if (game.UsesSystemDevices)
        {
            // Opening can fail and give null, which ends the command with the text in
            // VirtualScreen.Missing.
            _screen ??= VirtualScreen.Open(width, height) ?? throw new ArgumentsException(VirtualScreen.Missing);
            window = window with { Devices = new SystemHand(_screen.Device).Follow };
            EngineHost.StartWindow(window);
        }
        else if (isFilmed || game.Pictures is not null)
        {
            EngineHost.StartWindow(window);
        }
        else
        {
            EngineHost.StartHeadless(width, height, Step);
        }

        WorkbenchScenes.Compose();
        return window;
    }

    private static List<ClickGame> GetGames(Arguments args)
    {
        // The full hero list is the default for both sides and also the last reserve when seats
        // are filled.
        var all = EnumsLogic.GetAllPlayerCharacterTypes();
        var heroes = args.Text("--heroes")?.Split(',').Select(TypedNames.ReadHero).ToList() ?? all;
        var others = args.Text("--against")?.Split(',').Select(TypedNames.ReadHero).ToList() ?? all;
        var maps = args.Text("--maps")?.Split(',').Select(TypedNames.ReadMap).ToList() ?? [.. TypedNames.Maps];
        var (each, seed, seats) = (args.Number("--games", 1), args.Number("--seed", 1), args.Has("--teams") ? 4 : 2);
        var boards = new BoardReader(ContentFolder.Find());
        // A board needs a starting field for each seat: four with --teams, otherwise two. Maps
        // that are too small are dropped silently, and it is an error only when none remains.
        maps.RemoveAll(map => boards.Load(map).GetBoardModel().GetStartingFields().Count < seats);
        var device = args.Text("--device") ?? "mouse";
        if (device is not ("mouse" or "gamepad" or "system" or "system-gamepad"))
            throw new ArgumentsException("--device takes mouse, gamepad, system or system-gamepad.");
        if (args.Has("--hurried") && !device.StartsWith("system"))
            throw new ArgumentsException("--hurried needs --device system or system-gamepad.");
        if (maps.Count == 0)
            throw new ArgumentsException("None of these maps has room for four.");
        // --games counts per hero, not in total: 3 heroes with --games 2 make 6 games. Heroes and
        // maps go round by number, and the seed rises with it, so with --seed 1 game 4 has the
        // second hero and seed 5.
        return [.. Enumerable.Range(0, heroes.Count * each).Select(number =>
            new ClickGame(GetSeats(number), maps[number % maps.Count], seed + number, device.EndsWith("gamepad"), args.Has("--resume"),
                args.Has("--nearly-won"), args.Text("--out"), device.StartsWith("system")))];

        // As in the menus, no hero sits twice at a table where it can be helped.
        List<PlayerCharacterType> GetSeats(int number)
        {
            var hero = heroes[number % heroes.Count];
            // Adding the number of finished rounds shifts the opponents, so a hero meets someone
            // else in the next round. With heroes and opponents A, B, C and seed 1, game 0 starts
            // at 1 and sets A against B; game 3 starts at 3 + 1 + 1 = 5, which is C, and sets A
            // against C.
            var first = number + number / heroes.Count + seed;
            var inTurn = Enumerable.Range(first, others.Count).Select(at => others[at % others.Count]).ToList();
            // Opponents other than the hero come first, then the whole turn again, then all
            // heroes. So "--heroes A --against A" still fills the table, with A against himself.
            return [hero, .. inTurn.Where(other => other != hero).Concat(inTurn).Concat(all).Take(seats - 1)];
        }
    }

    private static ClickResult Play(ClickGame game, Arguments args)
    {
        var filmFolder = args.Text("--flashes");
        // This comes before the hand is made below, since it opens _screen. GetGames has already
        // refused --hurried without a system device, so _screen is set by then.
        var window = StartClient(game, args.Size("--size", 1280, 720), filmFolder is not null);
        if (filmFolder is not null)
            _ = new FlashSearch(Path.Combine(filmFolder, $"{game.Seed}"), DescribeMoment);
        var result = ClickingPlayer.Play(game, args.Has("--hurried") ? new HurriedHand(_screen!.Device, window) : null);
        // Without the reset the next game of this share would start on an engine that is still
        // running.
        EngineHost.Reset();
        return result;
    }

    /// <summary>
    /// Names the moment for FlashSearch: the controller's state and the last action performed, or
    /// the current scene while no game is in such a state.
    /// </summary>
    private static string DescribeMoment() =>
        Client.GameplayHelper.Instance?.Controller is { currentState: { } state, gameModel.Timeline: var timeline }
            ? $"{state.GetType().Name} after {timeline.GetLastPerformedAction()?.GetType().Name}"
            : Scenes.Current;

    private static void PlayInProcesses(Arguments args, int games, Action<Line> tell)
    {
        // No more workers than games or processors. Ten games on four processors give shares 0/4
        // to 3/4, and share 2/4 plays games 2 and 6.
        var shares = Math.Min(games, Environment.ProcessorCount);
        Parallel.For(0, shares, new ParallelOptions { MaxDegreeOfParallelism = shares }, share =>
        {
            // Workers get the same arguments and so build the same list. Lines that don't begin
            // with a brace are other output and are skipped. Parallel.For returns after the last
            // worker has ended, so the results are complete when Run sums them.
            foreach (var line in ThisProgram.Run(["click-play", .. args.All, "--share", $"{share}/{shares}"]))
                if (line.StartsWith('{'))
                    tell(JsonSerializer.Deserialize<Line>(line)!);
        });
    }

    /// <summary>
    /// The second argument is how many games should have been played, not how many reported. With
    /// 12 expected, 10 reported and one of those faulty, 12 - 9 = 3 have failed. Unreached states
    /// and unheard sounds are printed but don't change the exit code.
    /// </summary>
    private static int Sum(ICollection<ClickResult> results, int games)
    {
        var unreached = ClickingPlayer.States.Concat(results.SelectMany(result => result.OtherRows))
            .Except(results.SelectMany(result => result.Reached)).ToList();
        if (games >= EnoughToReachAll && unreached.Count > 0)
            Console.WriteLine($"not reached: {string.Join(", ", unreached)}");
        // Sounds are matched by file name without extension, so a renamed sound file counts as a
        // different sound.
        var unheard = ContentFolder.Find().GetFiles("Sounds").Select(file => Path.GetFileNameWithoutExtension(file))
            .Except(results.SelectMany(result => result.Heard)).ToList();
        if (games >= EnoughToReachAll && unheard.Count > 0)
            Console.WriteLine($"not heard: {string.Join(", ", unheard)}");
        TellOfHurriedPresses(results);
        TellOfSigns(results);
        // A process that crashed tells nothing of its games.
        var failed = games - results.Count(result =>
            result.Fault is null && result.Unmeant.Count == 0 && result.Signs.All(click => click.IsTrue));
        Console.WriteLine($"games {games}, failed {failed}, clicks {results.Sum(result => result.Clicks)}");
        return failed == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    private static void TellOfHurriedPresses(ICollection<ClickResult> results)
    {
        // Adds up the counts of the games by kind of press. Without hurried presses there is
        // nothing to tell.
        var presses = results.SelectMany(result => result.HurriedPresses).GroupBy(press => press.Key, press => press.Value).ToList();
        if (presses.Count == 0)
            return;
        foreach (var fault in results.SelectMany(result => result.Unmeant))
            Console.WriteLine($"not meant: {fault}");
        Console.WriteLine($"hurried presses: {string.Join(", ", presses.Select(press => $"{press.Key} {press.Sum()}"))}; "
            + $"answers that were not meant: {results.Sum(result => result.Unmeant.Count)}");
    }

    /// <summary>By kind of question, how often the sign "This can't be undone." was wrong.</summary>
    private static void TellOfSigns(ICollection<ClickResult> results)
    {
        // "In vain" counts signs shown though not due, "missing" those due but not shown. Kinds
        // without a wrong sign print nothing of their own and count only in the closing total.
        var clicks = results.SelectMany(result => result.Signs).ToList();
        foreach (var kind in clicks.GroupBy(click => $"{click.Button}, {click.Question}").OrderBy(kind => kind.Key))
        {
            if (kind.FirstOrDefault(click => !click.IsTrue) is { } wrong)
                Console.WriteLine($"{kind.Key}: shown in vain {kind.Count(click => click is { IsShown: true, IsDue: false })}, "
                    + $"missing {kind.Count(click => click is { IsShown: false, IsDue: true })} of {kind.Count()}, as in {wrong.Place}");
        }

        Console.WriteLine($"signs {clicks.Count}, wrong {clicks.Count(click => !click.IsTrue)}");
    }

    /// <summary>
    /// What a worker sends to its parent as one line of JSON. Both ends serialize this same record,
    /// so they stay in step when it changes.
    /// </summary>
    private sealed record Line(int Number, ClickResult Result);
}
