namespace Spare;

/// <summary>Follows the class of the screen.</summary>
public interface IOnScreenBreakpointChanged
{
    void OnScreenBreakpointChanged(ScreenSizeType screenDeviceType);
}

/// <summary>Picks one of two values by the class of the screen.</summary>
public static class ScreenSizeChoice
{
    /// <summary>None while the class is unknown.</summary>
    public static T? Choose<T>(this ScreenSizeType type, T small, T regular) => type switch
    {
        ScreenSizeType.Small => small,
        ScreenSizeType.Regular => regular,
        _ => default,
    };
}
