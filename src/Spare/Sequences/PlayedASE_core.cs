namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>What all elements that move something share: their events and delays.</summary>
public abstract class PlayedASE_core(float overlapDelay, AnimationScaleType scaleType) : IAnimationSequenceElement_core
{
    private readonly RoutineDelay_core _overlapDelay = new(overlapDelay, scaleType);
    private RoutineDelay_core? _onStartDelay;

    public event Action<IAnimationSequenceElement_core>? OnASEStart, OnASEFinished, OnASEOverlapAllowed;

    public abstract bool IsAnimating { get; }
    public bool IsOverlapAllowedEventDefined => _overlapDelay.IsValid;
    public AnimationScaleType AnimationScaleType => scaleType;

    /// <summary>How much faster than usual it runs.</summary>
    protected float Speed => RoutineDelay_core.SpeedOf(scaleType);

    /// <summary>Whether the wait before its start is shortened with the speed, too.</summary>
    protected virtual AnimationScaleType StartDelayScale => scaleType;

    public void Play(float delay)
    {
        Begin(delay / RoutineDelay_core.SpeedOf(StartDelayScale));
        _overlapDelay.Start(() => OnASEOverlapAllowed?.Invoke(this));
        if (delay == 0)
        {
            OnASEStart?.Invoke(this);
            return;
        }

        _onStartDelay = new(delay, StartDelayScale);
        _onStartDelay.Start(() => OnASEStart?.Invoke(this));
    }

    public void Kill()
    {
        Stop();
        _onStartDelay?.Kill();
        _overlapDelay.Kill();
    }

    public void Finish()
    {
        if (IsOverlapAllowedEventDefined)
            OnASEOverlapAllowed?.Invoke(this);
        TellFinished();
    }

    /// <param name="delay">Seconds until it moves.</param>
    protected abstract void Begin(float delay);

    protected abstract void Stop();

    protected void TellFinished() => OnASEFinished?.Invoke(this);
}
