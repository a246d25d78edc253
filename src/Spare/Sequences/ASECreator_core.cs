namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>Makes animations into elements of a sequence.</summary>
public static class ASECreator_core
{
    /// <summary>A tween that is wound back for each play.</summary>
    public static IAnimationSequenceElement_core Create(Tween tweener, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new TweenASE_core(tweener, overlapDelay, scaleType);

    /// <summary>A tween that is made anew for each play, from where its target stands then.</summary>
    public static IAnimationSequenceElement_core Create(Func<Tween> tweener, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new TweenASE_core(tweener, overlapDelay, scaleType);

    public static IAnimationSequenceElement_core Create(Sequence sequence, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new TweenSequenceASE_core(sequence, overlapDelay, scaleType);

    public static IAnimationSequenceElement_core Create(Func<Sequence> sequence, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new TweenSequenceASE_core(sequence, overlapDelay, scaleType);

    public static IAnimationSequenceElement_core Create(Func<Routine> routine, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new RoutineASE_core(routine, overlapDelay, scaleType);

    /// <param name="layout">The element that moves.</param>
    /// <param name="animation">Sets the properties to their targets.</param>
    /// <param name="duration">Seconds.</param>
    /// <param name="overlapDelay">Seconds after which the next animation may begin; 0: never before the end.</param>
    /// <param name="scaleType">Whose speed it follows.</param>
    public static IAnimationSequenceElement_core Create(AnimatedLayout layout, Action animation, float duration, float overlapDelay = 0,
        AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new LayoutASE_core(layout, animation, duration, overlapDelay, scaleType);

    /// <summary>The animation gets its progress, 0 to 1, in every frame.</summary>
    public static IAnimationSequenceElement_core Create(AnimatedLayout layout, Action<float> animation, float duration,
        float overlapDelay = 0, AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new CustomLayoutASE_core(layout, animation, duration, overlapDelay, scaleType);

    public static IAnimationSequenceElement_core Create(SkeletonPlayer animationState, string animationName, int track = 0,
        float overlapDelay = 0, AnimationScaleType scaleType = AnimationScaleType.DefaultScale) =>
        new SkeletonASE_core(animationState, animationName, track, overlapDelay, scaleType);
}
