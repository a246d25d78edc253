/*
 * Stands in a sequence without animating, so its three events are all it gives. Play raises them
 * together, at once or after a delay that Kill can still call off.
 */
namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>Moves nothing: the head of a sequence, to which the first animations are tied.</summary>
public sealed class EmptyASE_core : IAnimationSequenceElement_core
{
    private RoutineDelay_core? _delayObject;

    /// <summary>
    /// Attached before anyone else can subscribe, so this action is the first to hear of the start.
    /// </summary>
    public EmptyASE_core(Action<IAnimationSequenceElement_core>? actionOnStart = null) => OnASEStart += actionOnStart;

    public event Action<IAnimationSequenceElement_core>? OnASEStart, OnASEFinished, OnASEOverlapAllowed;

    public bool IsAnimating => false;
    public bool IsOverlapAllowedEventDefined => true;
    public AnimationScaleType AnimationScaleType => AnimationScaleType.DefaultScale;

    public void Play(float delay)
    {
        // Without a delay the events are raised before Play returns, so handlers must be attached
        // beforehand.
        if (delay <= 0)
        {
            TellAll();
            return;
        }

        // Follows the animation speed: a delay of 2 at a time scale of 2 takes 1 second.
        _delayObject = new(delay, AnimationScaleType);
        _delayObject.Start(TellAll);
    }

    public void Kill() => _delayObject?.Kill();

    /// <summary>
    /// Unlike TellAll it raises no start, and it allows the overlap before it tells the end.
    /// </summary>
    public void Finish()
    {
        OnASEOverlapAllowed?.Invoke(this);
        OnASEFinished?.Invoke(this);
    }

    private void TellAll()
    {
        OnASEStart?.Invoke(this);
        OnASEFinished?.Invoke(this);
        OnASEOverlapAllowed?.Invoke(this);
    }
}
