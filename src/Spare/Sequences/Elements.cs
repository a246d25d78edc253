/*
 * Adapts tweens, routines, layouts and skeleton animations to the sequence by supplying Begin,
 * Stop and IsAnimating to PlayedASE_core. Play calls Begin with the start delay already divided by
 * the speed, and the animation has to wait that long itself, since the base's own timer only
 * raises OnASEStart. An animation that reaches its end reports through TellFinished, which raises
 * OnASEFinished. Kill goes through Stop and then drops the base's timers.
 */
namespace Orvane.ControllersAndViews.AnimationSequence;

// The kinds of elements: each brings one way of animating into a sequence.

/// <summary>A tween that is wound back for each play, or one that is made anew each time.</summary>
public class TweenASE_core : PlayedASE_core
{
    /// <summary>
    /// Null marks the reusing kind, whose one tween came through the other constructor.
    /// </summary>
    private readonly Func<Tween>? _tweenerDelegate;
    private Tween? _tweener;

    /// <summary>
    /// The tween is paused at once, so it stands still until Play, and it is not released on
    /// completion, because later plays rewind the same one.
    /// </summary>
    public TweenASE_core(Tween tweener, float overlapDelay, AnimationScaleType scaleType) : base(overlapDelay, scaleType) =>
        this._tweener = SetUp(tweener, false);

    /// <summary>
    /// No tween exists before the first Begin, so until then IsAnimating is false and Stop does
    /// nothing.
    /// </summary>
    public TweenASE_core(Func<Tween> tweenerDelegate, float overlapDelay, AnimationScaleType scaleType) : base(overlapDelay, scaleType) =>
        this._tweenerDelegate = tweenerDelegate;

    public override bool IsAnimating => _tweener is { IsPlaying: true };

    protected override void Begin(float delay)
    {
        if (_tweenerDelegate is not null)
            _tweener = SetUp(_tweenerDelegate(), true);
        _tweener!.Speed = Speed;
        // Multiplying undoes the division in Play. With a delay of 2 at speed 2, Begin receives 1
        // and sets 2, which the tween, running twice as fast, passes in 1 second, just when
        // OnASEStart is due.
        _tweener.Delay(delay * Speed); // counted in the tween's own time
        _tweener.Rewind();
        _tweener.Play();
    }

    protected override void Stop() => _tweener?.Pause();

    private Tween SetUp(Tween tween, bool autoRelease)
    {
        tween.Pause();
        return tween.OnComplete(TellFinished).AutoRelease(autoRelease);
    }
}

/// <summary>The same for a whole sequence of tweens.</summary>
public sealed class TweenSequenceASE_core : TweenASE_core
{
    public TweenSequenceASE_core(Sequence sequence, float overlapDelay, AnimationScaleType scaleType)
        : base(sequence, overlapDelay, scaleType) { }

    /// <summary>
    /// Func is covariant in its result, so a maker of sequences passes as a maker of tweens.
    /// </summary>
    public TweenSequenceASE_core(Func<Sequence> sequenceDelegate, float overlapDelay, AnimationScaleType scaleType)
        : base(sequenceDelegate, overlapDelay, scaleType) { }
}

/// <summary>A routine, made anew for each play. It keeps its own pace.</summary>
public sealed class RoutineASE_core(Func<Routine> enumeratorDelegate, float overlapDelay, AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    private RoutineHandle _mainRoutine;

    public override bool IsAnimating => _mainRoutine.IsRunning;

    /// <summary>
    /// Keeps Play from dividing the delay: 2 seconds stay 2 at any speed, both for Run and for the
    /// timer of OnASEStart.
    /// </summary>
    protected override AnimationScaleType StartDelayScale => AnimationScaleType.IgnoreScale;

    protected override void Begin(float delay)
    {
        // The handle is about to be overwritten; without this a second play would leave the
        // earlier routine running out of reach.
        Stop();
        _mainRoutine = Scheduler.Run(Run(delay));
    }

    protected override void Stop() => Scheduler.Stop(_mainRoutine);

    private Routine Run(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return Wait.Inner(enumeratorDelegate());
        // Reached only after the inner routine has ended, so a routine stopped midway reports no
        // finish.
        TellFinished();
    }
}

/// <summary>Brings the properties of a layout to the targets that an action sets.</summary>
public class LayoutASE_core(AnimatedLayout layout, Action animAction, float duration, float overlapDelay, AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    protected readonly AnimatedLayout _layout = layout;

    /// <summary>
    /// The layout may be gone before the sequence is, so its existence is checked before it is
    /// asked.
    /// </summary>
    public override bool IsAnimating => Objects.Exists(_layout) && _layout.IsAnimating;

    /// <summary>
    /// Worked out anew for each play: a duration of 3 at speed 2 gives 1.5 seconds.
    /// </summary>
    protected float AnimationDuration => duration / Speed;

    protected override void Begin(float delay) => _layout.Animate(AnimationDuration, animAction, TellFinished, delay);

    protected override void Stop() => _layout.Cancel();
}

/// <summary>Hands an action its progress, 0 to 1, in every frame.</summary>
public sealed class CustomLayoutASE_core(AnimatedLayout layout, Action<float> customAnimAction, float duration, float overlapDelay,
    AnimationScaleType scaleType)
    : LayoutASE_core(layout, () => { }, duration, overlapDelay, scaleType)
{
    // Replaces the base's Begin, the one user of its action, which is why the constructor can pass
    // an empty one.
    protected override void Begin(float delay) => _layout.AnimateCustom(AnimationDuration, customAnimAction, TellFinished, delay);
}

/// <summary>Plays a named animation of a figure once.</summary>
public sealed class SkeletonASE_core(SkeletonPlayer animationState, string animationName, int trackId, float overlapDelay,
    AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    /// <summary>
    /// When false, Stop leaves the track as it is and drops only the pending start and the
    /// callback.
    /// </summary>
    public bool SetEmptyAnimationOnKill = true;

    private RoutineHandle _startDelay;

    /// <summary>
    /// Goes by the name on the track, so it is false while the start delay runs, unless the same
    /// animation is already there.
    /// </summary>
    public override bool IsAnimating => animationState.Current(trackId)?.Name == animationName;

    protected override AnimationScaleType StartDelayScale => AnimationScaleType.IgnoreScale;

    protected override void Begin(float delay)
    {
        if (delay > 0)
            _startDelay = Scheduler.CallLater(delay, Show);
        else
            Show();
    }

    protected override void Stop()
    {
        Scheduler.Stop(_startDelay);
        // Unhooked before the track is emptied, so that emptying it cannot be taken for a finish.
        animationState.Completed -= WhenCompleted;
        if (SetEmptyAnimationOnKill)
            animationState.SetEmpty(trackId, 0);
    }

    private void Show()
    {
        // Removing a handler that is not there does nothing, so this pair leaves exactly one, even
        // when a replay comes before the last play has completed.
        animationState.Completed -= WhenCompleted;
        animationState.Completed += WhenCompleted;
        animationState.TimeScale = Speed;
        animationState.Set(trackId, animationName, false);
    }

    private void WhenCompleted(SkeletonEntry entry)
    {
        animationState.Completed -= WhenCompleted;
        TellFinished();
    }
}
