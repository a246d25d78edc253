namespace Client;

/// <summary>A size of the picture, in a window or over the whole screen. The one that the player applied holds at the next start.</summary>
public readonly record struct ScreenChoice(int Width, int Height, bool IsWindowed)
{
    private const string WidthKey = "screenWidth", HeightKey = "screenHeight", WindowedKey = "screenWindowed";
    private const string NoResolutions = "Lista rozdzieloczości jest pusta.";
    private const int MinimalHeight = 720;
    private const float DefaultDpi = 120;

    public static ScreenChoice Current => new(Screen.Width, Screen.Height, Screen.Mode is ScreenMode.Windowed or ScreenMode.Maximised);

    /// <summary>Those in which texts can be read, each size once; when there is none, the largest.</summary>
    /// <param name="resolutions">From the smallest to the largest.</param>
    /// <param name="dpi">Of the screen.</param>
    /// <param name="sender">Reports a screen that names no size at all.</param>
    public static List<(int Width, int Height)> GetLegalResolutions(IReadOnlyList<Resolution> resolutions, float dpi,
        ILogsSender_core? sender = null)
    {
        if (resolutions.Count == 0)
        {
            sender?.SendLogToServer(NoResolutions, FeedbackType.AutoLog, sendLastSave: false);
            DebugLogger_core.LogError(NoResolutions);
            return [(1920, 1080)];
        }

        var least = MathF.Ceiling(Math.Max(dpi, DefaultDpi) * MinimalHeight / DefaultDpi);
        return
        [
            .. resolutions.Where(size => size.Height >= least).DefaultIfEmpty(resolutions[^1])
                .Select(size => (size.Width, size.Height)).Distinct()
        ];
    }

    /// <summary>Not on a screen that has become too small for it.</summary>
    public static void Restore()
    {
        var stored = new ScreenChoice(Prefs.GetInt(WidthKey), Prefs.GetInt(HeightKey), Prefs.GetInt(WindowedKey) == 1);
        if (stored.Width >= WindowOptions.LeastWidth && stored.Height >= WindowOptions.LeastHeight && stored != Current
            && stored.Width <= Screen.NativeSize.X && stored.Height <= Screen.NativeSize.Y)
            stored.Apply();
    }

    public void Apply()
    {
        Screen.Set(Width, Height, IsWindowed ? ScreenMode.Windowed : ScreenMode.Borderless);
        Prefs.Set(WidthKey, Width);
        Prefs.Set(HeightKey, Height);
        Prefs.Set(WindowedKey, IsWindowed ? 1 : 0);
    }
}
