namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>One animation that can stand in a sequence, or a whole sequence in another one.</summary>
public interface IAnimationSequenceElement_core
{
    /// <summary>It begins to move.</summary>
    event Action<IAnimationSequenceElement_core>? OnASEStart;

    /// <summary>It has run to its end.</summary>
    event Action<IAnimationSequenceElement_core>? OnASEFinished;

    /// <summary>From here on the next one may begin, although this one still runs.</summary>
    event Action<IAnimationSequenceElement_core>? OnASEOverlapAllowed;

    bool IsAnimating { get; }

    /// <summary>It tells by itself when an overlap is allowed.</summary>
    bool IsOverlapAllowedEventDefined { get; }

    AnimationScaleType AnimationScaleType { get; }

    void Play(float delay);

    /// <summary>Stops it with everything that it still had to do. Nobody is told.</summary>
    void Kill();

    /// <summary>Tells the end at once.</summary>
    void Finish();
}

/// <summary>Whether delays and durations follow the speed of animations that the player has chosen.</summary>
public enum AnimationScaleType
{
    DefaultScale = 0,
    IgnoreScale = 1,
}

public enum EventType
{
    Invalid = 0,
    OnStart = 1,
    OnFinished = 2,
    OnOverlapAllowed = 3,
}
