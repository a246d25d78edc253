using Engine.Platform;

namespace Engine;

/// <summary>Starts the engine in a window or without one, steps its frames, and clears all of it again.</summary>
public static class EngineHost
{
    private const int MostErrorLines = 200;

    private static readonly List<IFramePhase>[] Parts =
        [.. Enumerable.Range(0, (int)Phase.Removal + 1).Select(_ => new List<IFramePhase>())];
    private static readonly List<Action> Resets = [];
    private static readonly List<string> Lines = [];
    private static readonly Action Draw = static () => RunParts(Phase.Drawing);

    static EngineHost() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Sound.Close();

    /// <summary>Exceptions in game code since the start; none of them breaks a frame.</summary>
    public static int Errors { get; private set; }

    public static IReadOnlyList<string> ErrorLines => Lines;

    /// <summary>For everything random that the screen shows.</summary>
    public static int Seed { get; set; }

    public static bool IsHeadless { get; private set; } = true;

    /// <summary>A run with a seed, and every run without a window, draws the same again.</summary>
    public static Random NewChance() => Seed == 0 && !IsHeadless ? new Random() : new Random(Seed);

    /// <summary>The step that the frame is at.</summary>
    public static Phase Phase { get; private set; } = Phase.Removal;

    internal static IWindow Window { get; private set; } = new NoWindow(1920, 1080);

    internal static ISoundOut Sound { get; private set; } = new NoSoundOut();

    /// <summary>The length of a frame wherever the clock does not decide.</summary>
    internal static float FixedStep { get; private set; } = 1 / 60f;

    /// <summary>Opens the window, loads the scene and returns when the game has ended.</summary>
    public static void RunWindow(WindowOptions options, string firstScene)
    {
        if (options.Title != "")
            App.DataFolder = App.PlayersFolder(options.Title);
        Prefs.Open(App.DataFolder);
        var window = new GameWindow(options);
        App.Locales = Sdl.ReadLocales();
        Start(window, false);
        MainThread.Post(() => Scenes.LoadAsync(firstScene)); // the first frame comes before the window is seen
        window.Play();
        App.TellQuitting();
        Prefs.Close();
        window.Close();
        Window = new NoWindow(options.Width, options.Height);
    }

    /// <summary>Opens the window for a script, which steps the frames itself, each of the fixed length.</summary>
    public static void StartWindow(WindowOptions options)
    {
        Reset();
        FixedStep = options.Step;
        Start(new GameWindow(options), false);
    }

    /// <summary>Starts without a window. Everything but drawing, devices and the clock is as in one.</summary>
    public static void StartHeadless(int width = 1920, int height = 1080, float step = 1 / 60f)
    {
        Reset();
        FixedStep = step;
        Start(new NoWindow(width, height), true);
    }

    /// <summary>Runs whole frames of the fixed length.</summary>
    public static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Window.RunFrame();
    }

    /// <summary>Steps until the condition holds; false when it never did in the given time.</summary>
    public static bool StepUntil(Func<bool> condition, float seconds = 10)
    {
        for (var end = Time.Now + seconds; !condition(); Step())
            if (Time.Now >= end)
                return false;
        return true;
    }

    /// <summary>Ends everything and forgets all static state of the engine.</summary>
    public static void Reset()
    {
        SceneObject.DestroyAll();
        Scheduler.Reset();
        Sound.Close();
        Sound = new NoSoundOut();
        Window.Close();
        Window = new NoWindow(1920, 1080);
        foreach (var clear in Resets)
            clear();
        Resets.Clear();
        foreach (var parts in Parts)
            parts.Clear();
        Life.Reset();
        Steps.Reset();
        Building.Reset();
        Scenes.Reset();
        Templates.Reset();
        Input.Reset();
        Actions.Reset();
        MainThread.Reset();
        EngineLog.Reset();
        Time.Reset();
        Prefs.Close();
        Web.Reset();
        Resources.Reset();
        App.Reset();
        Calm.Reset();
        Screen.Reset();
        Cursor.Reset();
        Sounds.Reset();
        Overlay.Reset();
        FixedStep = 1 / 60f;
        Lines.Clear();
        Errors = 0;
        Seed = 0;
        Phase = Phase.Removal;
    }

    /// <summary>Adds a part of the engine to the phases named, behind those that are there.</summary>
    internal static void Add(IFramePhase part, params ReadOnlySpan<Phase> phases)
    {
        foreach (var phase in phases)
            Parts[(int)phase].Add(part);
    }

    internal static void Add(IObjectLife listener) => Life.Add(listener);

    /// <summary>Names what must be cleared when the engine is reset.</summary>
    internal static void OnReset(Action clear) => Resets.Add(clear);

    /// <summary>Every call into game code stands in a try block whose catch comes here.</summary>
    /// <param name="fault">What was thrown.</param>
    /// <param name="culprit">The component, object or name to put into the log line.</param>
    internal static void Report(Exception fault, object? culprit)
    {
        var who = culprit switch
        {
            null => "the game",
            Component c => $"{c.GetType().Name} on {c.Object.Name}",
            SceneObject o => o.Name,
            string name => name,
            _ => culprit.GetType().Name,
        };
        var line = $"{who}: {fault.GetType().Name}: {fault.Message}";
        Errors++;
        if (Lines.Count < MostErrorLines)
            Lines.Add(line);
        EngineLog.Write(LogKind.Error, line, fault.StackTrace);
    }

    /// <summary>One whole frame.</summary>
    /// <param name="delta">Its length for the game.</param>
    /// <param name="realDelta">Its length by the clock.</param>
    /// <param name="draws">False while nobody can see the window.</param>
    internal static void RunFrame(float delta, float realDelta, bool draws = true)
    {
        var outside = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(MainThread.Context);
        try
        {
            Phase = Phase.TimeAndInput;
            Time.Advance(delta, realDelta);
            Screen.Advance(Window);
            Input.Advance(Window);
            Actions.Advance();
            MainThread.RunPosted();
            RunParts(Phase.TimeAndInput);

            Phase = Phase.SceneLoads;
            Scenes.RunDueLoad();
            RunParts(Phase.SceneLoads);

            Phase = Phase.FirstFrames;
            Steps.RunFirstFrames();

            RunParts(Phase.Events);

            Phase = Phase.EveryFrame;
            Steps.RunFirstFrames(); // what a click has opened is complete before it is drawn
            Steps.RunEveryFrame();

            Phase = Phase.Routines;
            Scheduler.RunDue();

            RunParts(Phase.Tweens);

            Phase = Phase.AfterUpdates;
            Steps.RunAfterUpdates();
            Overlay.EndFrame();
            RunParts(Phase.AfterUpdates);

            RunParts(Phase.Layout);

            if (!IsHeadless && draws)
            {
                RunParts(Phase.Drawing);
                Screen.TakeCaptures(Window, Draw);
            }

            Phase = Phase.EndOfFrame;
            Scheduler.RunEndOfFrame();

            Phase = Phase.Removal;
            Scheduler.Tidy();
            Scenes.LetGoOfOldPictures();
            TexturesInUse.BringOneThatWaits();
            Prefs.FlushWhenQuiet();
            RunParts(Phase.Removal);
            if (App.IsEnding)
                App.TellQuitting();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outside);
        }
    }

    private static void Start(IWindow window, bool headless)
    {
        Window = window;
        IsHeadless = headless;
        Sound = headless ? new NoSoundOut() : SoundOut.Begin();
        Screen.Advance(window);
        MainThread.Start();
        EngineParts.AddAll();
    }

    private static void RunParts(Phase phase)
    {
        Phase = phase;
        foreach (var part in Parts[(int)phase])
        {
            try { part.Run(phase); }
            catch (Exception e) { Report(e, part); }
        }
    }
}
