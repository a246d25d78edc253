namespace Core;

/// <summary>The class of screen for which windows lay themselves out; unknown until the end of a canvas's first frame.</summary>
public enum ScreenSizeType { Unknown = 0, Small = 1, Regular = 2 }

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
