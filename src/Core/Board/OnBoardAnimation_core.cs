/*
 * Plays one randomly chosen animation of a skeleton and steers it through states. Setup has to
 * come first: it picks the animation and hooks its completion. After that the owner switches
 * states, and an effect switches itself off at its end and reports it.
 */
namespace Core;

/// <summary>A figure on the board that plays one of its animations, chosen by chance.</summary>
public sealed class OnBoardAnimation_core : Component, IBoardAnimation
{
    public bool disableGameObjectWhenNotAnimating = true;
    public WorldSkeleton? skeletonAnimation;
    public BoardAnimationType boardAnimationType;
    public AnimationType animationType = AnimationType.Looped;

    private readonly Random _random = new();
    private AnimationState _mainAnimationState;
    private string? _animation;

    public event Action<IBoardAnimation>? OnMainAnimationCompleted;

    public AnimationState GetMainAnimationActiveState() => _mainAnimationState;

    public AnimationType GetMainAnimationType() => animationType;

    public BoardAnimationType GetBoardAnimationType() => boardAnimationType;

    public void Setup()
    {
        // Without a skeleton or animation names _animation stays null, and later switches only
        // record the state.
        if ((skeletonAnimation ??= Object.Get<WorldSkeleton>())?.State is not { Names.Count: > 0 } player)
            return;
        _animation = player.Names.ElementAt(_random.Next(player.Names.Count));
        player.Set(0, _animation, animationType == AnimationType.Looped);
        player.Completed += _ => Complete();
        SwitchMainAnimationToState(AnimationState.Off);
    }

    public void SwitchMainAnimationToState(AnimationState state)
    {
        _mainAnimationState = state;
        if (skeletonAnimation is not { } figure || _animation is null)
            return;
        // A paused figure stays visible with its time scale at 0, so it resumes where it stood;
        // other states rewind it to the start.
        var isShown = state is AnimationState.On or AnimationState.Paused;
        // The same entry again: what happens all the time makes no garbage.
        if (!isShown)
            figure.State.Current(0)?.Time = 0;
        figure.State.TimeScale = state == AnimationState.On ? 1 : 0;
        figure.Enabled = isShown;
        figure.Object.SetActive(isShown || !disableGameObjectWhenNotAnimating);
    }

    public void PlayMainAnimationFromRandomMoment()
    {
        SwitchMainAnimationToState(AnimationState.On);
        // NextSingle is below 1: an entry ending at 4 seconds with a draw of 0.25 starts at 1.
        // Equal loops thus don't move in step.
        if (skeletonAnimation?.State.Current(0) is { } entry)
            entry.Time = entry.End * _random.NextSingle();
    }

    private void Complete()
    {
        if (animationType != AnimationType.Effect)
            return;
        // Off before the event, since a listener may switch this very figure on again, which a
        // later Off would undo.
        SwitchMainAnimationToState(AnimationState.Off);
        OnMainAnimationCompleted?.Invoke(this);
    }
}
