namespace Engine;

/// <summary>The own time of an animation: first its delay, then its duration.</summary>
internal struct Clock(float duration, float delay = 0)
{
    /// <summary>Frame times are rounded; a sum of them may miss the wanted time by less than this.</summary>
    internal const double Tolerance = 1e-6;

    internal double Now;
    internal float Duration = Math.Max(0, duration);
    internal float Delay = Math.Max(0, delay);

    internal readonly double Length => (double)Delay + Duration;
    internal readonly bool HasBegun => Now >= Delay - Tolerance;
    internal readonly bool IsOver => Now >= Length - Tolerance;

    /// <summary>The part of the duration that has passed, 0 to 1.</summary>
    internal readonly float Share => IsOver ? 1 : (float)Math.Max(0, (Now - Delay) / Duration);

    internal void Advance(double time) => Now += time;

    internal void Restart(bool withDelay) => Now = withDelay ? 0 : Delay;

    internal void Finish() => Now = Length;
}
