namespace Spare;

/// <summary>Sits on an object while one of its properties is on the way to a value. There is one of a kind at most.</summary>
public abstract class TweenUIAnimator<TTarget, T> : Component where TTarget : class where T : struct
{
    public TTarget target = null!;

    /// <summary>The name of its tween among those of the object.</summary>
    public abstract string TweenAnimantionNameId { get; }

    public abstract T Value { get; set; }

    public void Play(T from, T to, float seconds, float delay, Ease? ease) =>
        ValueTween.Value(Object, from, to, seconds, value => Value = value, OnAnimationCompleted, delay, ease, TweenAnimantionNameId);

    /// <summary>The property stays where it is.</summary>
    public void Stop()
    {
        ValueTween.StopName(Object, TweenAnimantionNameId);
        OnAnimationCompleted();
    }

    public void OnAnimationCompleted() => Objects.Destroy(this);
}
