namespace Engine;

/// <summary>The pointer's picture. The pointer itself is never moved by the game.</summary>
public static class Cursor
{
    private static bool _visible = true;

    public static bool Visible
    {
        get => _visible;
        set
        {
            if (_visible == value)
                return;
            _visible = value;
            EngineHost.Window.ShowCursor(value);
        }
    }

    /// <summary>Kept for those who ask; it changes nothing.</summary>
    public static bool Locked { get; set; }

    internal static void Reset() => _visible = !(Locked = false);
}
