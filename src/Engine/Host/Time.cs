namespace Engine;

/// <summary>The one clock.</summary>
public static class Time
{
    private const double LongestLook = 0.05;

    public static int Frame { get; private set; }

    /// <summary>Seconds since the last frame, 0.1 at most in a window, times <see cref="Speed"/>.</summary>
    public static float Delta { get; private set; }

    /// <summary>Moves a fifth of the way towards <see cref="Delta"/> each frame.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>As <see cref="Delta"/>, but not capped.</summary>
    public static float RealDelta { get; private set; }

    public static double Real { get; private set; }

    /// <summary>As <see cref="Real"/>, but a long frame counts as a short one: it shows the player no more.</summary>
    public static double Watched { get; private set; }

    /// <summary>Above 1 the game's time runs faster than the real one.</summary>
    public static float Speed { get; set; } = 1;

    internal static void Advance(float delta, float realDelta)
    {
        delta *= Speed;
        SmoothDelta = Frame == 0 ? delta : SmoothDelta + (delta - SmoothDelta) * 0.2f;
        Frame++;
        Delta = delta;
        Now += delta;
        RealDelta = realDelta;
        Real += realDelta;
        Watched += Math.Min(realDelta, LongestLook);
    }

    internal static void Reset()
    {
        Frame = 0;
        Speed = 1;
        Delta = SmoothDelta = RealDelta = 0;
        Now = Real = Watched = 0;
    }
}
