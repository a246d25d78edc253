using Engine.Platform;

namespace Engine;

public enum ScreenMode { Exclusive, Borderless, Maximised, Windowed }

public enum Orientation { Landscape, LandscapeLeft, LandscapeRight, Portrait }

/// <summary>How much of the window is drawn in a frame.</summary>
public enum Redraw
{
    /// <summary>What differs from the last frame.</summary>
    Changes,
    Everything,

    /// <summary>One after the other, to count the pixels in which they differ.</summary>
    Compared,
}

/// <summary>A size that the screen can show, in pixels, and its pictures a second.</summary>
public readonly record struct Resolution(int Width, int Height, int Rate);

/// <summary>The window's size and how it stands on the screen.</summary>
public static class Screen
{
    private static readonly List<(string File, int Times, Operation Operation)> Wanted = [];
    private static (int Width, int Height, ScreenMode Mode, int Rate)? _change;
    private static uint[] _pixels = [];

    /// <summary>False on a machine that has none to open a window on.</summary>
    public static bool IsThere { get; } = !OperatingSystem.IsLinux()
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>Tells the player, in a box of the system, why there will be no window. Returns when he has closed it.</summary>
    public static void ShowError(string title, string text) => ErrorBox.Show(title, text);

    /// <summary>Changes between frames only, as the height does.</summary>
    public static int Width { get; private set; } = 1920;
    public static int Height { get; private set; } = 1080;

    /// <summary>Dots an inch; 0 when unknown.</summary>
    public static float Dpi { get; set; }

    /// <summary>How much larger the system wants everything on the window's screen: 1.5 at 150%.</summary>
    public static float Scale { get; set; } = 1;

    public static Orientation Orientation { get; set; }
    public static Box SafeArea => new(0, 0, Width, Height);
    public static ScreenMode Mode { get; private set; } = ScreenMode.Windowed;

    /// <summary>For measurements. Players always get the changes.</summary>
    public static Redraw Redraw { get; set; }

    /// <summary>Pixels that came out wrong so far when only changes were drawn, with <see cref="Redraw.Compared"/>.</summary>
    public static long WrongPixels { get; internal set; }

    /// <summary>
    /// While it is set, every frame is drawn, and it gets the pixels: red, green, blue and opacity in a number, the red lowest, and rows
    /// from the top. The next frame overwrites them. A game without a window has none.
    /// </summary>
    public static Action<uint[]>? EachPicture { get; set; }

    /// <summary>Where the upper left corner of the window's picture stands on the screen, in pixels from the screen's own.</summary>
    public static (int X, int Y) Corner => EngineHost.Window.Corner;

    /// <summary>The size of the whole screen.</summary>
    public static Vector2 NativeSize => EngineHost.Window.NativeSize;

    /// <summary>The largest picture of a window that stands on the screen as a whole, with its frame.</summary>
    public static Vector2 Room => EngineHost.Window.Room;

    /// <summary>In ascending order, never empty.</summary>
    public static IReadOnlyList<Resolution> Resolutions => EngineHost.Window.Resolutions;

    internal static bool IsChangeWanted => _change is not null;

    /// <summary>Changes size and mode in the next frame. What the system refuses leaves the old values.</summary>
    /// <param name="width">Of the picture, in pixels.</param>
    /// <param name="height">Of the picture, in pixels.</param>
    /// <param name="mode">How the window stands on the screen.</param>
    /// <param name="rate">Pictures a second; 0 leaves it to the system.</param>
    public static void Set(int width, int height, ScreenMode mode, int rate = 0) => _change = (width, height, mode, rate);

    /// <summary>
    /// Saves what this frame shows as a PNG file, in a number of times the window's size. Done when the file is there; without a window, at
    /// once.
    /// </summary>
    public static Operation Capture(string file, int times = 1)
    {
        var operation = new Operation();
        if (EngineHost.IsHeadless)
            operation.IsDone = true;
        else
            Wanted.Add((file, times, operation));
        return operation;
    }

    internal static void Advance(IWindow window)
    {
        if (_change is { } change)
        {
            _change = null;
            if (change is { Width: > 0, Height: > 0 } && window.Change(change.Width, change.Height, change.Mode, change.Rate))
                Mode = change.Mode;
        }

        if (Mode is ScreenMode.Windowed or ScreenMode.Maximised)
            Mode = window.IsMaximised ? ScreenMode.Maximised : ScreenMode.Windowed;
        Width = window.Width;
        Height = window.Height;
    }

    internal static bool IsPictureWanted => Wanted.Count > 0 || EachPicture is not null;

    /// <summary>
    /// Saves the pictures that were asked for, after drawing. For larger ones everything is laid out and drawn again as if the window were
    /// larger.
    /// </summary>
    internal static void TakeCaptures(IWindow window, Action draw)
    {
        foreach (var (file, times, operation) in Wanted)
        {
            if (times <= 1)
            {
                window.Capture(file, operation);
                continue;
            }

            LayOutFor(window.Width * times, window.Height * times);
            window.CaptureLarger(file, times, draw, operation);
            LayOutFor(window.Width, window.Height);
        }

        Wanted.Clear();
        if (EachPicture is not { } tell)
            return;
        window.CopyPicture(ref _pixels);
        tell(_pixels);
    }

    private static void LayOutFor(int width, int height)
    {
        Width = width;
        Height = height;
        Canvas.WindowResized();
        Layout.Now();
    }

    internal static void Reset()
    {
        Wanted.Clear();
        _change = null;
        Redraw = Redraw.Changes;
        WrongPixels = 0;
        EachPicture = null;
        _pixels = [];
        Dpi = 0;
        Scale = 1;
        Orientation = Orientation.Landscape;
        Mode = ScreenMode.Windowed;
    }
}
