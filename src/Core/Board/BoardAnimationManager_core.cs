/*
 * Divides the animations of a board between a list of those that play and a list of those that
 * wait. FirstFrame collects them, sets each up and listens for its end, and FollowQuality then
 * turns the whole board on or off. While it is on, loops all play and Refill draws effects by
 * chance until their share is reached; each reported end leads to another draw. Subclasses can
 * pause and resume groups by mask.
 */
namespace Core;

/// <summary>Which of the two shares of playing effects is in force.</summary>
public enum MaxAnimationType { Normal = 0, Alternative = 1 }

/// <summary>Keeps all loops of a board running, and a share of its effects, each time others. At low quality nothing moves.</summary>
public class BoardAnimationManager_core : Component
{
    public QualitySetting_core disableAnimationOnAndBelow = QualitySetting_core.LOW;
    public List<SceneObject> onBoardAnimationContainers = [];
    public float normalMaxOngoingAnimationPercentage = 0.5f, alternativeMaxOngoingAnimationPercentage = 0.3f;

    private readonly List<IBoardAnimation> _currentlyAnimatingViews = [], _disabledViews = [];
    private readonly Random _random = new();
    private int _loopedAnimationCount;
    private QualitySetting_core _quality;
    private bool _isOff;

    public bool setupCompleted { get; private set; }

    /// <summary>
    /// Read only in Refill, so a new value counts from the next draw on. Surplus effects are not
    /// stopped but run out.
    /// </summary>
    protected MaxAnimationType MaxOngoingAnimationType { get; set; }

    protected override void FirstFrame()
    {
        onBoardAnimationContainers.ForEach(container => container.GetAllInChildren(_disabledViews));
        foreach (var animation in _disabledViews)
        {
            animation.Setup();
            animation.OnMainAnimationCompleted += Replace;
        }

        // Called outright, since _quality still holds its default value and EveryFrame might see
        // no difference.
        FollowQuality();
        this.AtEndOfFrame(() => setupCompleted = true);
    }

    /// <summary>A machine that proves too slow may lower its quality at any time.</summary>
    protected override void EveryFrame()
    {
        if (QualitySettings_core.QualitySetting != _quality)
            FollowQuality();
    }

    private void FollowQuality()
    {
        _quality = QualitySettings_core.QualitySetting;
        // Strictly above: at the threshold itself the animations are off.
        if (_quality > disableAnimationOnAndBelow)
            EnableAnimations();
        else
            DisableAnimations();
    }

    protected void EnableAnimations()
    {
        // Cleared first, because Refill does nothing while it is set. The loops come next, because
        // Refill needs their count.
        _isOff = false;
        StartLoops();
        Refill();
    }

    protected void DisableAnimations()
    {
        // Keeps an end that is reported from now on from starting another effect.
        _isOff = true;
        _disabledViews.AddRange(_currentlyAnimatingViews);
        _currentlyAnimatingViews.Clear();
        _disabledViews.ForEach(animation => animation.SwitchMainAnimationToState(AnimationState.Off));
    }

    protected void StopAnimations(BoardAnimationType mask) => Move(_currentlyAnimatingViews, _disabledViews, mask, AnimationState.Paused);

    protected void StartAnimations(BoardAnimationType mask) => Move(_disabledViews, _currentlyAnimatingViews, mask, AnimationState.On);

    private static void Move(List<IBoardAnimation> from, List<IBoardAnimation> to, BoardAnimationType mask, AnimationState state)
    {
        // FindAll returns a new list, so Move may change the source during the loop. The mask must
        // hold all flags of a candidate: one with both groups (3) is not met by OnBoard (1).
        foreach (var animation in from.FindAll(candidate => mask.HasFlag(candidate.GetBoardAnimationType())))
            Move(animation, from, to).SwitchMainAnimationToState(state);
    }

    private static IBoardAnimation Move(IBoardAnimation animation, List<IBoardAnimation> from, List<IBoardAnimation> to)
    {
        // An animation that has already left the source is not added again, so it can't stand in a
        // list twice.
        if (from.Remove(animation))
            to.Add(animation);
        return animation;
    }

    private void StartLoops()
    {
        foreach (var loop in _disabledViews.FindAll(animation => animation.GetMainAnimationType() == AnimationType.Looped))
            Move(loop, _disabledViews, _currentlyAnimatingViews).PlayMainAnimationFromRandomMoment();
        _loopedAnimationCount = _currentlyAnimatingViews.Count(animation => animation.GetMainAnimationType() == AnimationType.Looped);
    }

    private void Replace(IBoardAnimation ended)
    {
        // Put back before the draw, so the effect that just ended may be chosen again.
        if (ended.GetMainAnimationType() == AnimationType.Effect)
            Move(ended, _currentlyAnimatingViews, _disabledViews);
        Refill();
    }

    private void Refill()
    {
        if (_isOff)
            return;
        var share = MaxOngoingAnimationType == MaxAnimationType.Normal
            ? normalMaxOngoingAnimationPercentage
            : alternativeMaxOngoingAnimationPercentage;
        // With 4 loops, 9 others and a share of 0.3, this is 4 + (int)2.7 = 6, so two effects play
        // beside the loops.
        var wanted = _loopedAnimationCount + (int)(share * (_currentlyAnimatingViews.Count + _disabledViews.Count - _loopedAnimationCount));
        // A draw of NoType starts nothing but uses up a pick, so the loop ends even if nothing
        // else is left.
        for (var picks = wanted - _currentlyAnimatingViews.Count; picks > 0 && _disabledViews.Count > 0; picks--)
        {
            var picked = _disabledViews[_random.Next(_disabledViews.Count)];
            if (picked.GetMainAnimationType() != AnimationType.NoType)
                Move(picked, _disabledViews, _currentlyAnimatingViews).SwitchMainAnimationToState(AnimationState.On);
        }
    }
}
