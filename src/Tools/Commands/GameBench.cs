using System.Diagnostics;
using Client;
using Engine;
using Workbench;

namespace Tools;

/// <summary>Measures the whole client in its window: the two waits before a game, memory over many games, and the frames of one.</summary>
internal static class GameBench
{
    private const float Patience = 60;

    private static readonly WindowOptions Window = new() { Width = 1920, Height = 1080 };
    private static readonly ClickGame Duel = new([PlayerCharacterType.SinbadPlayer, PlayerCharacterType.MedusaPlayer], MapType.Sarpedon, 3);

    /// <summary>From the start of this process to the main menu, and from the start button to the first question.</summary>
    /// <remarks>The first run after a build is a player's very first start; later ones compile ahead.</remarks>
    public static int Start(Arguments args)
    {
        CompileAhead.Begin(AppContext.BaseDirectory);
        using var process = Process.GetCurrentProcess();
        Open(args, Window with { StepsByTheClock = true });
        EngineHost.Seed = Duel.Seed;
        Scenes.LoadAsync(Composition.FirstScene);
        var isThrough = EngineHost.StepUntil(() => MenuWay.CanClick("New Game"), Patience);
        var toMenu = DateTime.Now - process.StartTime;
        Console.WriteLine($"main menu: {Environment.CpuUsage.TotalTime.TotalSeconds:0.00} s of all processors");

        MenuWay.SetUp(Duel);
        var worked = Environment.CpuUsage.TotalTime;
        var clock = Stopwatch.StartNew();
        MenuWay.Click("Start Game");
        isThrough &= EngineHost.StepUntil(() => !SceneLoader_core.Instance.IsLoadingScreenVisible, Patience);
        var toGame = clock.Elapsed;
        isThrough &= EngineHost.StepUntil(IsAsking, Patience);
        var toQuestion = clock.Elapsed;
        Console.WriteLine($"first question: {(Environment.CpuUsage.TotalTime - worked).TotalSeconds:0.00} s of all processors");
        return End(isThrough ? null : "No question was asked.",
            $"main menu {toMenu.TotalSeconds:0.00} s, game begins {toGame.TotalSeconds:0.00} s, "
            + $"first question {toQuestion.TotalSeconds:0.00} s");
    }

    /// <summary>Whole games through the menus, with other heroes on another board each.</summary>
    public static int Memory(Arguments args)
    {
        Open(args, Window with { Step = ClickPlayCommand.Step, DrawsOnlyPictures = true, DrawsOneIn = 25 });
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes();
        var games = args.Number("--games", 10);
        string? fault = null;
        for (var i = 0; i < games && fault is null; i++)
        {
            var map = TypedNames.Maps[i % TypedNames.Maps.Count];
            fault = ClickingPlayer.Play(new ClickGame([heroes[i % heroes.Count], heroes[(i + 5) % heroes.Count]], map, 3 * i + 1)).Fault;
            Console.WriteLine($"game {i + 1}: {Environment.WorkingSet >> 20} MB, "
                + $"the collector's {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} MB among them");
        }

        using var process = Process.GetCurrentProcess();
        return End(fault, $"games {games}, memory {Environment.WorkingSet >> 20} MB, peak {process.PeakWorkingSet64 >> 20} MB");
    }

    /// <summary>
    /// Every frame of a game against the hard computer, as fast as the machine draws. Or each is drawn both ways, and not a pixel may
    /// differ.
    /// </summary>
    public static int Frames(Arguments args)
    {
        Open(args, Window with { Step = ClickPlayCommand.Step });
        if (args.Has("--compare"))
            Screen.Redraw = Redraw.Compared;
        var setUp = GameScenes.ReadSetUp(Duel.Words);
        setUp.PlayersData = [setUp.PlayersData[0], new NewPlayerData("Computer", Duel.Heroes[1], PlayerType.AIHard)];
        GameplayScene.NewGame(setUp);
        Scenes.LoadAsync(GameplayScene.Name);
        EngineHost.StepUntil(IsAsking, Patience);
        var watch = SceneObject.New<FrameWatch>("Frame Watch");
        var fault = ClickingPlayer.PlayOn(Duel).Fault;
        Console.WriteLine($"while it thinks: {Describe(watch.Thinking)}");
        Console.WriteLine($"other: {Describe(watch.Other)}");
        if (Screen.WrongPixels > 0)
            fault ??= $"{Screen.WrongPixels} pixels came out wrong.";
        return End(fault, $"frames {watch.Thinking.Count + watch.Other.Count}");
    }

    private static void Open(Arguments args, WindowOptions options)
    {
        SceneWindow.StartWindow(args, options);
        if (!args.Has("--quality"))
            App.Quality = Quality.Medium;
        EngineLog.PrintFaults();
        Composition.Compose();
    }

    private static bool IsAsking() => Objects.First<GameplayController>() is { IsWaitingForPlayer: true };

    private static int End(string? fault, string result)
    {
        EngineHost.Reset();
        Console.WriteLine(fault ?? result);
        return fault is null ? ExitCode.Ok : ExitCode.Failed;
    }

    private static string Describe(List<double> times)
    {
        if (times.Count == 0)
            return "no frames";
        times.Sort();
        return $"{times.Count} frames, {1000 / times.Average():0} frames/s, half within {times[times.Count / 2]:0.0} ms, "
            + $"99 of 100 within {times[times.Count * 99 / 100]:0.0} ms, "
            + $"longest {string.Join(' ', times.TakeLast(5).Select(time => $"{time:0}"))} ms";
    }

    /// <summary>Notes the milliseconds of each frame, by what the computer was doing in it.</summary>
    private sealed class FrameWatch : Component
    {
        private readonly Stopwatch _clock = Stopwatch.StartNew();
        private readonly AIHelper? _computer = Objects.First<AIHelper>();
        private bool _wasThinking;

        public List<double> Thinking { get; } = [];
        public List<double> Other { get; } = [];

        protected override void EveryFrame()
        {
            var isThinking = _computer is { AiThreadRunning: true };
            (isThinking || _wasThinking ? Thinking : Other).Add(_clock.Elapsed.TotalMilliseconds);
            _wasThinking = isThinking;
            _clock.Restart();
        }
    }
}
