using Core;

namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>Calls back once, some seconds after its start. Without a time it never calls.</summary>
public sealed class RoutineDelay_core
{
    private RoutineHandle _overlapDelayRoutine;
    private float _overlapDelay;

    public RoutineDelay_core(float delay, AnimationScaleType animationScaleType = AnimationScaleType.IgnoreScale) =>
        SetDelay(delay / SpeedOf(animationScaleType));

    public bool IsValid => _overlapDelay > 0;

    /// <summary>How much faster than usual an animation runs.</summary>
    internal static float SpeedOf(AnimationScaleType type) =>
        type == AnimationScaleType.DefaultScale ? GlobalPrefs_core.Instance.AnimationTimeScale : 1;

    public void SetDelay(float delay)
    {
        if (delay < 0)
            DebugLogger_core.LogError("Podano niewłaściwą wartość dla delayu");
        _overlapDelay = delay;
    }

    public void Start(Action onFinished)
    {
        if (IsValid)
            _overlapDelayRoutine = Scheduler.CallLater(_overlapDelay, onFinished);
    }

    public void Kill() => Scheduler.Stop(_overlapDelayRoutine);
}
