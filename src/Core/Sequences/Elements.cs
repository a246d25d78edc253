/*
 * Adapts tweens, routines, animated layouts and skeleton animations to one pattern, so that a
 * sequence can treat them alike. Begin starts the animation after a delay, Stop breaks it off, and
 * TellFinished is called when it has run to its end. Each class keeps the handle or subscription
 * that its Stop has to undo.
 */
namespace Orvane.ControllersAndViews.AnimationSequence;

// The kinds of elements: each brings one way of animating into a sequence.

internal sealed class TweenASE_core : PlayedASE_core
{
    private readonly Func<Tween>? tweenerDelegate;
    private Tween? tweener;

    /// <summary>
    /// The same tween serves each Begin, so it isn't released automatically on completion.
    /// </summary>
    public TweenASE_core(Tween tweener, float overlapDelay, AnimationScaleType scaleType) : base(overlapDelay, scaleType) =>
        this.tweener = SetUp(tweener, false);

    public TweenASE_core(Func<Tween> tweenerDelegate, float overlapDelay, AnimationScaleType scaleType) : base(overlapDelay, scaleType) =>
        this.tweenerDelegate = tweenerDelegate;

    public override bool IsAnimating => tweener is { IsPlaying: true };

    protected override void Begin(float delay)
    {
        // A delegate makes a fresh tween for each Begin, which may therefore be released once it
        // is done.
        if (tweenerDelegate is not null)
            tweener = SetUp(tweenerDelegate(), true);
        tweener!.Speed = Speed;
        // At speed 2 a delay of 1 second is set as 2, which the doubled speed uses up in 1 second.
        tweener.Delay(delay * Speed); // counted in the tween's own time
        tweener.Rewind();
        tweener.Play();
    }

    protected override void Stop() => tweener?.Pause();

    private Tween SetUp(Tween tween, bool autoRelease)
    {
        // A tween that is handed over already running must not move before Begin plays it.
        tween.Pause();
        return tween.OnComplete(TellFinished).AutoRelease(autoRelease);
    }
}

internal sealed class RoutineASE_core(Func<Routine> enumeratorDelegate, float overlapDelay, AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    private RoutineHandle mainRoutine;

    public override bool IsAnimating => mainRoutine.IsRunning;

    protected override void Begin(float delay)
    {
        // Ends the routine of an earlier Begin, which would otherwise run alongside and tell of
        // its own finish.
        Stop();
        mainRoutine = Scheduler.Run(Run(delay));
    }

    protected override void Stop() => Scheduler.Stop(mainRoutine);

    private Routine Run(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return Wait.Inner(enumeratorDelegate());
        // Reached only after the inner routine has ended, so a stopped element doesn't count as
        // finished.
        TellFinished();
    }
}

internal sealed class LayoutASE_core(AnimatedLayout layout, Action<float, float, Action> animate, float duration, float overlapDelay,
    AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    /// <summary>
    /// The layout may be destroyed while the element still refers to it, so its existence is
    /// checked first.
    /// </summary>
    public override bool IsAnimating => Objects.Exists(layout) && layout.IsAnimating;

    /// <summary>
    /// Speed shortens only the duration: 1 second at speed 2 takes 0.5, while the delay is passed
    /// on as it is.
    /// </summary>
    protected override void Begin(float delay) => animate(duration / Speed, delay, TellFinished);

    protected override void Stop() => layout.Cancel();
}

internal sealed class SkeletonASE_core(SkeletonPlayer animationState, string animationName, int trackId, float overlapDelay,
    AnimationScaleType scaleType)
    : PlayedASE_core(overlapDelay, scaleType)
{
    private RoutineHandle startDelay;

    /// <summary>
    /// Compares the track's current animation by name, so waiting out the start delay doesn't in
    /// itself count as animating.
    /// </summary>
    public override bool IsAnimating => animationState.Current(trackId)?.Name == animationName;

    protected override void Begin(float delay)
    {
        if (delay > 0)
            startDelay = Scheduler.CallLater(delay, Show);
        else
            Show();
    }

    protected override void Stop()
    {
        // Cancels a start that is still waiting, then unsubscribes before emptying the track, so
        // that a completion raised by the emptying can't count as a finish.
        Scheduler.Stop(startDelay);
        animationState.Completed -= WhenCompleted;
        animationState.SetEmpty(trackId, 0);
    }

    private void Show()
    {
        // Removing before adding leaves one subscription even if Show runs twice, and so one call
        // of TellFinished.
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
