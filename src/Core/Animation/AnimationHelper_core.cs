/*
 * Fades, recolours and moves view elements, swaps icons and delays actions. Fading and recolouring
 * meet in Change, which either hands the new state to AnimatedLayout.Animate or sets it at once;
 * Fade adds switching the object on before and off after. The icon swap calls Animate itself, and
 * moving uses Tweens.
 */
namespace Core;

/// <summary>Small animations that many views need. With a missing target they do nothing and call nobody back.</summary>
public static class AnimationHelper_core
{
    /// <summary>The delay that stands for the end of this frame.</summary>
    public const float EndOfFrame = -1;

    /// <summary>Fades an object with all below it; an invisible one is switched off.</summary>
    public static void FadeAnimatedLayoutGroup(AnimatedLayout? layout, float animationDuration, bool visible, Action? onFinish = null,
        float delay = 0, bool animating = true)
    {
        if (Objects.Exists(layout))
        {
            // A layout already at its target alpha is not animated: the object is still switched
            // on or off and onFinish still runs, but at once and without the delay.
            Fade(layout, () => layout.GroupAlpha = visible ? 1 : 0, visible, onFinish, animationDuration, delay,
                animating && layout.GroupAlpha != (visible ? 1 : 0));
        }
    }

    public static void ChangeAnimatedLayoutColour(AnimatedLayout? layout, float animationDuration, Color targetColor,
        Action? onFinish = null, bool animating = true)
    {
        if (Objects.Exists(layout))
            Change(layout, () => layout.Color = targetColor, onFinish, animationDuration, 0, animating);
    }

    /// <summary>The new icon fades in from nothing; the callback comes a second after the call.</summary>
    public static void ChangeImageIconWithFade(AnimatedLayout? layout, Image? image, Sprite? newSprite, float animDuration,
        Action? onFinish = null)
    {
        if (!Objects.Exists(layout) || !Objects.Exists(image) || newSprite is null)
            return;
        // Set outside Animate, so the old icon vanishes at once and the swap happens unseen.
        layout.Alpha = 0;
        layout.Animate(animDuration / 2, () =>
        {
            image.Sprite = newSprite;
            layout.Alpha = 1;
            // onFinish is passed as the change, not as the completion, so it waits for the delay
            // of one second but not for another half of animDuration.
            layout.Animate(animDuration / 2, () => onFinish?.Invoke(), delay: 1);
        });
    }

    /// <summary>
    /// Returns null for a missing element, so callers must check before chaining onto the tween.
    /// </summary>
    public static Tween? MoveAnchoredPosition(Rectangle? element, Vector2 targetAnchoredPosition, float duration, float delay = 0,
        Action? afterAnimationAction = null, Ease? easeType = null) =>
        Objects.Exists(element)
            ? Tweens.Anchored(element, targetAnchoredPosition, duration).Delay(delay).Ease(easeType ?? Ease.Linear)
                .OnComplete(() => afterAnimationAction?.Invoke())
            : null;

    public static Routine InvokeDelayed(float delay, Action? action)
    {
        // An iterator: nothing happens, not even the wait, until something runs the routine.
        yield return delay == EndOfFrame ? Wait.EndOfFrame : Wait.Seconds(delay);
        action?.Invoke();
    }

    internal static void Fade(AnimatedLayout layout, Action set, bool stays, Action? onFinish, float seconds, float delay, bool animating)
    {
        // Switched on before the fade so that it can be seen; when hiding, it is switched off only
        // after the fade, and before onFinish, which thus finds it inactive.
        if (stays)
            layout.Object.SetActive(true);
        Change(layout, set, () =>
        {
            if (!stays)
                layout.Object.SetActive(false);
            onFinish?.Invoke();
        }, seconds, delay, animating);
    }

    private static void Change(AnimatedLayout layout, Action set, Action? done, float seconds, float delay, bool animating)
    {
        // Without animation the delay is ignored, and both set and done have run when the call
        // returns.
        if (animating)
        {
            layout.Animate(seconds, set, done, delay);
            return;
        }

        set();
        done?.Invoke();
    }
}
