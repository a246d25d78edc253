namespace Engine;

/// <summary>The one clock.</summary>
public static class Time
{
    public static int Frame { get; internal set; }

    /// <summary>Seconds since the last frame, 0.1 at most in a window.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Moves a fifth of the way towards <see cref="Delta"/> each frame.</summary>
    public static float SmoothDelta { get; internal set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; internal set; }

    /// <summary>As <see cref="Delta"/>, but not capped.</summary>
    public static float RealDelta { get; internal set; }

    public static double Real { get; internal set; }
}
