namespace Engine;

/// <summary>One playing of an animation on a track of a figure.</summary>
public sealed class SkeletonEntry
{
    internal SkeletonEntry(string name, Timeline? timeline, bool loop, float delay)
    {
        Name = name;
        Timeline = timeline;
        End = timeline?.Length ?? 0;
        Loop = loop;
        Delay = delay;
    }

    /// <summary>It has come to its end, or to that of a loop.</summary>
    public event Action<SkeletonEntry>? Completed;

    public string Name { get; }

    /// <summary>Seconds into the animation.</summary>
    public float Time { get; set; }

    /// <summary>The length of the animation.</summary>
    public float End { get; }

    public bool Loop { get; set; }

    /// <summary>Below 0 it plays backwards.</summary>
    public float TimeScale { get; set; } = 1;

    internal Timeline? Timeline { get; }

    /// <summary>Seconds until it begins.</summary>
    internal float Delay { get; set; }

    internal bool IsOver { get; private set; }

    /// <summary>Moves on; true when the animation or a loop of it has ended.</summary>
    internal bool Advance(float delta)
    {
        if (Delay > 0)
        {
            Delay -= delta;
            if (Delay > Clock.Tolerance)
                return false;
            delta = -Delay;
            Delay = 0;
        }
        var before = Time;
        var time = before + delta * TimeScale;
        var ends = TimeScale < 0 ? time <= Clock.Tolerance && before > 0 : time >= End - Clock.Tolerance && (before < End || !IsOver);
        if (Loop && End > 0)
            Time = ends ? time - MathF.Floor(time / End) * End : time;
        else
            Time = Math.Clamp(time, 0, End);
        IsOver = !Loop && (IsOver || ends);
        return ends && TimeScale != 0;
    }

    internal void TellCompleted(object culprit) => Guard.Run(Completed, this, culprit);
}
