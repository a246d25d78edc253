namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>Begins a sequence with its first animation.</summary>
public static class AnimationSequenceCreator_core
{
    public static AnimationSequence_core? Create(IAnimationSequenceElement_core? anim) => anim.OrvaneNullCheck() ? new(anim) : null;
}
