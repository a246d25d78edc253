namespace Engine;

/// <summary>When only decoration moves, half as many frames are enough, and the machine stays cool.</summary>
public static class Calm
{
    private const int LeastRate = 30;
    private const float SecondsUntilCalm = 4; // by then all that the last click has set off is over

    private static double _lastDeed;

    /// <summary>Set by a scene that can tell whether it waits for the player, and gone with it.</summary>
    public static Func<bool>? WaitsForPlayer { get; set; }

    public static bool IsOn { get; private set; }

    /// <summary>Frames a second that the window aims at now.</summary>
    public static int Rate => IsOn ? App.TargetRate / 2 : App.TargetRate;

    /// <summary>The player does something, or something moves that he follows.</summary>
    public static void Interrupt() => _lastDeed = Time.Real;

    internal static void Advance(bool hasInput)
    {
        if (hasInput)
            Interrupt();
        IsOn = App.TargetRate >= 2 * LeastRate && Time.Real - _lastDeed > SecondsUntilCalm && WaitsForPlayer?.Invoke() == true;
    }

    internal static void Reset()
    {
        WaitsForPlayer = null;
        IsOn = false;
        _lastDeed = 0;
    }
}
