namespace Engine;

/// <summary>Starts the engine in a window or without one, steps its frames, and clears all of it again.</summary>
public static class EngineHost
{
    /// <summary>Exceptions in game code since the start; none of them breaks a frame.</summary>
    public static int Errors => 0;

    public static IReadOnlyList<string> ErrorLines => [];

    /// <summary>For everything random that the screen shows.</summary>
    public static int Seed { get; set; }

    public static bool IsHeadless => true;

    /// <summary>The step that the frame is at.</summary>
    public static Phase Phase => Phase.Removal;

    /// <summary>Opens the window, loads the scene and returns when the game has ended.</summary>
    public static void RunWindow(WindowOptions options, string firstScene) { }

    public static void StartHeadless(int width = 1920, int height = 1080, float step = 1 / 60f) { }

    /// <summary>Runs whole frames of the fixed length.</summary>
    public static void Step(int frames = 1) { }

    /// <summary>Steps until the condition holds; false when it never did in the given time.</summary>
    public static bool StepUntil(Func<bool> condition, float seconds = 10) => false;

    /// <summary>Ends everything and forgets all static state of the engine.</summary>
    public static void Reset() { }

    /// <summary>Adds a part of the engine to the phases named, behind those that are there.</summary>
    internal static void Add(IFramePhase part, params ReadOnlySpan<Phase> phases) { }

    internal static void Add(IObjectLife listener) { }

    /// <summary>Names what must be cleared when the engine is reset.</summary>
    internal static void OnReset(Action clear) { }

    /// <summary>Every call into game code stands in a try block whose catch comes here.</summary>
    /// <param name="fault">What was thrown.</param>
    /// <param name="culprit">The component, object or name to put into the log line.</param>
    internal static void Report(Exception fault, object? culprit) { }
}
