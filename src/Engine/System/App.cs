using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

public enum DeviceKind { Desktop, Phone, Tablet, Console }

/// <summary>How much drawing the machine can take.</summary>
public enum Quality { Low, Medium, High }

/// <summary>The program as a whole: its frame rate, its folders, its end.</summary>
public static class App
{
    private static readonly string OwnModel = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";
    private static readonly List<Component> All = [];
    private static string _dataFolder = "";

    /// <summary>Made for a program without a window, and removed with it.</summary>
    private static string _passingFolder = "";
    private static bool _hasTold;
    private static Quality? _quality, _measured;

    /// <summary>Frames a second that the window never exceeds.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <summary>1 for every picture of a 60 Hz screen, 2 for every second one.</summary>
    public static int Sync
    {
        get => TargetRate <= 30 ? 2 : 1;
        set => TargetRate = value >= 2 ? 30 : 60;
    }

    /// <summary>Until somebody chooses it, what the machine suggests.</summary>
    public static Quality Quality
    {
        get => _quality ?? SuggestedQuality;
        set => _quality = value;
    }

    public static bool IsQualityChosen => _quality is not null;

    /// <summary>High with a graphics card, medium without one.</summary>
    public static Quality ExpectedQuality => HasGraphicsCard ? Quality.High : Quality.Medium;

    /// <summary>The expected one, until the game has measured what the machine can take.</summary>
    public static Quality SuggestedQuality
    {
        get => _measured ?? ExpectedQuality;
        set => _measured = value;
    }

    /// <summary>Forgets what was chosen.</summary>
    public static void FollowMachine() => _quality = null;

    /// <summary>False where the processor does all drawing.</summary>
    public static bool HasGraphicsCard { get; internal set; } = true;

    public static string Version { get; set; } = "0";
    public static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version?.ToString(3) ?? "0";
    public static string SystemName { get; } = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>Some keys have other meanings there. Tests may say so anywhere.</summary>
    public static bool IsMac { get; internal set; } = OperatingSystem.IsMacOS();

    /// <summary>Goes into reports. It names the system, never the machine, which often bears its owner's name.</summary>
    public static string DeviceModel { get; set; } = OwnModel;
    public static DeviceKind Device { get; set; } = DeviceKind.Desktop;

    /// <summary>The languages of the system, such as "de" or "zh-TW", the favorite first. None for scripts and tests.</summary>
    public static IReadOnlyList<string> Locales { get; set; } = [];

    /// <summary>Runs without a player in front of it.</summary>
    public static bool BatchMode { get; internal set; }
    public static bool RunInBackground { get; set; } = true;

    /// <summary>
    /// Writable, without folders in it: saved games, downloads, reports. Without a window it is a new one, gone with the next reset.
    /// </summary>
    public static string DataFolder
    {
        get
        {
            if (_dataFolder == "")
                _dataFolder = _passingFolder = Directory.CreateTempSubdirectory("engine-").FullName;
            return _dataFolder;
        }
        set => _dataFolder = value;
    }

    /// <summary>Where <see cref="Resources"/> finds its files.</summary>
    public static string ContentFolder
    {
        get => ContentFiles.Root;
        set => ContentFiles.Root = value;
    }

    public static event Action? LowMemory;
    public static event Action? Quitting;

    /// <summary>The frame that runs is the last one.</summary>
    internal static bool IsEnding { get; private set; }

    /// <summary>
    /// Asked when somebody closes the game. False holds the window open: whoever says so asks the player, and ends the game with
    /// <see cref="Quit"/>. When the system shuts down, only macOS lets it ask.
    /// </summary>
    public static Func<bool>? MayClose { get; set; }

    /// <summary>Ends the game after this frame, whatever is lost by it.</summary>
    public static void Quit() => IsEnding = true;

    /// <summary>What the window's close button does.</summary>
    public static void Close()
    {
        var mayClose = true;
        try { mayClose = MayClose?.Invoke() ?? true; }
        catch (Exception e) { EngineHost.Report(e, "question before the end"); }
        if (mayClose)
            Quit();
    }

    /// <summary>Opens a page in the system's browser; false for anything but http and https.</summary>
    public static bool OpenAddress(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return false;
        if (EngineHost.IsHeadless)
            return true;
        try
        {
            using var browser = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            EngineLog.Write(LogKind.Warning, $"No browser could be opened: {e.Message}");
            return false;
        }
    }

    /// <summary>Tells the game that memory is short. Nothing on a desktop does; tests may.</summary>
    public static void TellLowMemory() => Guard.Run(LowMemory, "memory listener");

    /// <summary>
    /// A folder of the player's own for this program. Where it can't be made, every save fails, and whoever saves tells the player.
    /// </summary>
    public static string PlayersFolder(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        var folder = Path.Combine(home == "" ? Path.GetTempPath() : home, program);
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"Nothing can be saved: {e.Message}");
        }

        return folder;
    }

    internal static void SetPaused(bool paused)
    {
        if (paused)
            Prefs.Flush();
        All.Clear();
        Objects.FindAll(All);
        foreach (var component in All)
            component.RunAppPaused(paused);
    }

    /// <summary>The last calls into the game before the program ends; only once.</summary>
    internal static void TellQuitting()
    {
        if (_hasTold)
            return;
        _hasTold = true;
        All.Clear();
        Objects.FindAll(All);
        foreach (var component in All)
            component.RunAppQuitting();
        Guard.Run(Quitting, "listener to the end");
        Prefs.Flush();
        DataFiles.Wait();
    }

    internal static void Reset()
    {
        TargetRate = 60;
        _quality = _measured = null;
        Version = "0";
        Device = DeviceKind.Desktop;
        DeviceModel = OwnModel;
        IsMac = OperatingSystem.IsMacOS();
        Locales = [];
        DataFiles.Wait();
        if (_passingFolder != "")
            Directory.Delete(_passingFolder, true);
        _dataFolder = _passingFolder = ContentFolder = "";
        RunInBackground = true;
        BatchMode = IsEnding = _hasTold = false;
        LowMemory = Quitting = null;
        MayClose = null;
        All.Clear();
    }
}
