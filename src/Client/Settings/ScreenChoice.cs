namespace Client;

/// <summary>
/// A size of the picture, in a window or over the whole screen. What the player has applied, or set by hand, holds at the next start; the
/// window also comes back from the full screen as it was. A screen without room for it is filled instead, and the choice stays what it was.
/// </summary>
public readonly record struct ScreenChoice(int Width, int Height, bool IsWindowed)
{
    private const string WidthKey = "screenWidth", HeightKey = "screenHeight";
    private const string WindowedKey = "screenWindowed", MaximisedKey = "screenMaximised";
    private const string NoResolutions = "Lista rozdzieloczości jest pusta.";
    private const int MinimalHeight = 720;
    private const float DefaultDpi = 120;

    /// <summary>By then a window that is being drawn larger has its size.</summary>
    private const float SecondsAtRest = 1;

    public static ScreenChoice Current => new(Screen.Width, Screen.Height, Screen.Mode is ScreenMode.Windowed or ScreenMode.Maximised);

    /// <summary>The window, also the one to which the player comes back from the full screen.</summary>
    public static ScreenChoice Window => Current is { IsWindowed: true } window ? window : Stored;

    /// <summary>There is only one: that of the screen.</summary>
    public static ScreenChoice FullScreen =>
        Current is { IsWindowed: false } full ? full : new((int)Screen.NativeSize.X, (int)Screen.NativeSize.Y, false);

    /// <summary>The window of the first start.</summary>
    public static ScreenChoice Usual =>
        new((int)(StartOptions.UsualWidth * Screen.Scale), (int)(StartOptions.UsualHeight * Screen.Scale), true);

    private static ScreenChoice Stored => new(
        Math.Max(WindowOptions.LeastWidth, Prefs.GetInt(WidthKey, StartOptions.UsualWidth)),
        Math.Max(WindowOptions.LeastHeight, Prefs.GetInt(HeightKey, StartOptions.UsualHeight)),
        true);

    public bool HasRoom => Width <= Screen.Room.X && Height <= Screen.Room.Y;

    private static ScreenMode StoredMode => Prefs.GetInt(MaximisedKey) == 1 ? ScreenMode.Maximised : ScreenMode.Windowed;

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
            .. resolutions.Where(size => size.Width >= WindowOptions.LeastWidth && size.Height >= least).DefaultIfEmpty(resolutions[^1])
                .Select(size => (size.Width, size.Height)).Distinct()
        ];
    }

    /// <summary>Brings back what the last start had, and remembers from now on what the player makes of it.</summary>
    public static void RestoreAndFollow()
    {
        if (Prefs.Has(WindowedKey))
            Restore();
        App.Quitting += Keep;
        Scheduler.Run(Follow());

        static Routine Follow()
        {
            while (true)
            {
                var (seen, mode) = (Current, Screen.Mode);
                yield return Wait.RealSeconds(SecondsAtRest);
                if ((seen, mode) == (Current, Screen.Mode))
                    Keep();
            }
        }
    }

    public void Apply()
    {
        Keep();
        var mode = !IsWindowed ? ScreenMode.Borderless
            : !Current.IsWindowed && this == Stored ? StoredMode // as he left it
            : ScreenMode.Windowed;
        Store(Width, Height, mode);
        Show(mode);
    }

    private static void Restore()
    {
        if (Prefs.GetInt(WindowedKey) == 0)
            FullScreen.Show(ScreenMode.Borderless);
        else
            Stored.Show(StoredMode);
    }

    private static void Keep()
    {
        // Without room for his window nobody knows whether the player wants one that fills the screen.
        if (Screen.Mode != ScreenMode.Maximised || Stored.HasRoom)
            Store(Screen.Width, Screen.Height, Screen.Mode);
    }

    private void Show(ScreenMode mode)
    {
        if (!IsWindowed || HasRoom)
            Screen.Set(Width, Height, mode);
        else
            Screen.Set(StartOptions.UsualWidth, StartOptions.UsualHeight, ScreenMode.Maximised);
    }

    /// <summary>The size of the window stays known while it fills the screen.</summary>
    private static void Store(int width, int height, ScreenMode mode)
    {
        if (mode == ScreenMode.Windowed)
        {
            Prefs.Set(WidthKey, width);
            Prefs.Set(HeightKey, height);
        }

        var isWindowed = mode is ScreenMode.Windowed or ScreenMode.Maximised;
        Prefs.Set(WindowedKey, isWindowed ? 1 : 0);
        if (isWindowed)
            Prefs.Set(MaximisedKey, mode == ScreenMode.Maximised ? 1 : 0);
    }
}
