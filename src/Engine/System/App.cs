namespace Engine;

public enum DeviceKind { Desktop, Phone, Tablet, Console }

/// <summary>How much drawing the machine can take.</summary>
public enum Quality { Low, Medium, High }

/// <summary>The program as a whole: its frame rate, its folders, its end.</summary>
public static class App
{
    private static readonly List<Component> All = [];

    /// <summary>Frames a second that the window never exceeds.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <summary>1 for every picture of a 60 Hz screen, 2 for every second one.</summary>
    public static int Sync
    {
        get => TargetRate <= 30 ? 2 : 1;
        set => TargetRate = value >= 2 ? 30 : 60;
    }

    public static Quality Quality { get; set; } = Quality.High;

    public static string Version { get; set; } = "0";
    public static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version?.ToString(3) ?? "0";
    public static string DeviceModel { get; set; } = $"{Environment.MachineName}";
    public static DeviceKind Device { get; set; } = DeviceKind.Desktop;

    /// <summary>Runs without a player in front of it.</summary>
    public static bool BatchMode { get; internal set; }
    public static bool RunInBackground { get; set; } = true;

    /// <summary>Writable, without folders in it: saved games, downloads, reports.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>Where <see cref="Resources"/> finds its files.</summary>
    public static string ContentFolder { get; set; } = "";

    public static event Action? LowMemory;
    public static event Action? Quitting;

    /// <summary>The frame that runs is the last one.</summary>
    internal static bool IsEnding { get; private set; }

    /// <summary>Ends the game after this frame.</summary>
    public static void Quit() => IsEnding = true;

    /// <summary>Opens a page in the system's browser; false for anything but http and https.</summary>
    public static bool OpenAddress(string url) => false;

    /// <summary>Tells the game that memory is short. Nothing on a desktop does; tests may.</summary>
    public static void TellLowMemory() => Tell(LowMemory);

    internal static void SetPaused(bool paused)
    {
        All.Clear();
        Objects.FindAll(All);
        foreach (var component in All)
            component.RunAppPaused(paused);
    }

    /// <summary>The last calls into the game before the program ends.</summary>
    internal static void TellQuitting()
    {
        All.Clear();
        Objects.FindAll(All);
        foreach (var component in All)
            component.RunAppQuitting();
        Tell(Quitting);
    }

    internal static void Reset()
    {
        TargetRate = 60;
        Quality = Quality.High;
        Version = "0";
        Device = DeviceKind.Desktop;
        DataFolder = ContentFolder = "";
        RunInBackground = true;
        BatchMode = IsEnding = false;
        LowMemory = Quitting = null;
        All.Clear();
    }

    private static void Tell(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(); }
            catch (Exception e) { EngineHost.Report(e, handler.Target); }
        }
    }
}
