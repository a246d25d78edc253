/*
 * Animates a pair of bars and their shared opacity through one value, _opening. Build makes them
 * hidden; AnimateShow brings them in and goes on to AnimateLock, AnimateUnlock opens them a
 * little, and AnimateHide moves them out and switches the object off. Each of these runs through
 * Move, which starts from the present opening and keeps its tween in _step, so that
 * StopAllAlinations can finish it.
 */
namespace Spare;

/// <summary>Two bars that close in on an effect of a card from both sides.</summary>
public sealed class CardBracketsAnimator : Component
{
    private const float FadeInOutOffset = 50, LockOffset = 2, UnlockOffset = 11, BarWidth = 5;
    private const float ShowAnimationTime = 0.2f, HideAnimationTime = 0.15f, LockAnimationTime = 0.15f, UnlockAnimationTime = 0.15f;
    private const float ColorChangeAnimationTime = 0.15f;

    private Image _leftBracketHighlight = null!, _rightBracketHighlight = null!;
    private OpacityGroup _group = null!;
    /// <summary>
    /// Distance by which the bars stand open: 50 when hidden, 11 unlocked, 2 locked.
    /// </summary>
    private float _opening = FadeInOutOffset;
    private Tween? _step;

    internal static CardBracketsAnimator Build(SceneObject textArea) =>
        SceneObject.New<CardBracketsAnimator>("Brackets", textArea, brackets =>
    {
        brackets._group = brackets.Hidden().Object.Add<OpacityGroup>(group => group.Alpha = 0);
        brackets._leftBracketHighlight =
            Ui.Picture(brackets.Object, "Left", "", Color.White).Pin(left: 0, top: 0, bottom: 0, width: BarWidth);
        brackets._rightBracketHighlight =
            Ui.Picture(brackets.Object, "Right", "", Color.White).Pin(right: 0, top: 0, bottom: 0, width: BarWidth);
    });

    /// <summary>Comes in from both sides, and closes.</summary>
    public void AnimateShow(Action? done)
    {
        StopAllAlinations();
        Object.SetActive(true);
        // Reset after the stop, because the steps completed there write both values.
        _opening = FadeInOutOffset;
        _group.Alpha = 0;
        // The caller's action waits for the lock too, 0.2 + 0.15 seconds at a time scale of 1.
        Move(UnlockOffset, 1, ShowAnimationTime, () => AnimateLock(done));
    }

    public void AnimateLock(Action? done) => Move(LockOffset, 1, LockAnimationTime, done);

    public void AnimateUnlock(Action? done) => Move(UnlockOffset, 1, UnlockAnimationTime, done);

    public void AnimateHide(Action? done)
    {
        // Hiding during a show first completes it, so the show's action runs before the bars start
        // to leave.
        StopAllAlinations();
        Move(FadeInOutOffset, 0, HideAnimationTime, () =>
        {
            // Comes before the action, which may show the bars again; the other order would switch
            // them off at once.
            Object.SetActive(false);
            done?.Invoke();
        });
    }

    public void SetColor(Color color, bool animated)
    {
        foreach (var bar in (ReadOnlySpan<Image>)[_leftBracketHighlight, _rightBracketHighlight])
        {
            // A tint still running would overwrite the new color.
            Tweens.KillAll(bar);
            if (animated)
                Tweens.Tint(bar, color, ColorChangeAnimationTime * AnimationsController.AnimationTimeScale);
            else
                bar.Color = color;
        }
    }

    /// <summary>What is under way ends at once, with its completion.</summary>
    public void StopAllAlinations()
    {
        // A loop, because a completion may start the next step: completing the show starts the
        // lock, which must end as well.
        while (_step is { IsPlaying: true } step)
            step.Complete();
        Tweens.KillAll(Place);
    }

    private void Move(float opening, float alpha, float seconds, Action? done)
    {
        // Taken once, as the tween overwrites both on every step.
        var (fromOpening, fromAlpha) = (_opening, _group.Alpha);
        _step = Tweens.To(() => 0, way =>
        {
            _opening = float.Lerp(fromOpening, opening, way);
            _group.Alpha = float.Lerp(fromAlpha, alpha, way);
            // An opening of 11 puts the left bar at -16 and the right one at 16.
            _leftBracketHighlight.Rect!.AnchoredPosition = new Vector2(-_opening - BarWidth, 0);
            _rightBracketHighlight.Rect!.AnchoredPosition = new Vector2(_opening + BarWidth, 0);
        }, 1, seconds * AnimationsController.AnimationTimeScale, this).Ease(Ease.Linear).OnComplete(() => done?.Invoke());
    }
}
