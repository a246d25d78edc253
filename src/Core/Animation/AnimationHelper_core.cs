namespace Core;

/// <summary>Small animations that many views need. With a missing target they do nothing and call nobody back.</summary>
public static class AnimationHelper_core
{
    /// <summary>The delay that stands for the end of this frame.</summary>
    public const float EndOfFrame = -1;

    public enum EaseType { Linear = 0, EaseIn = 1, EaseOut = 2, EaseInOut = 3 }

    public static float EvaluateTime(float time, EaseType evaluationType = EaseType.Linear)
    {
        if (time is < 0 or > 1)
        {
            EngineLog.Write(LogKind.Warning, $"EvaluateTime przyjmuje time tylko w zakresie [0,1]! Otrzymana wartość to: {time}");
            time = Math.Clamp(time, 0, 1);
        }

        return evaluationType switch
        {
            EaseType.EaseIn => time * time,
            EaseType.EaseOut => time * (2 - time),
            EaseType.EaseInOut => time * time * (3 - 2 * time),
            _ => time,
        };
    }

    /// <summary>Fades an object with all below it; an invisible one is switched off.</summary>
    public static void FadeAnimatedLayoutGroup(AnimatedLayout? layout, float animationDuration, bool visible, Action? onFinish = null,
        float delay = 0, bool animating = true)
    {
        if (Objects.Exists(layout))
        {
            Fade(layout, () => layout.GroupAlpha = visible ? 1 : 0, visible, onFinish, animationDuration, delay,
                animating && layout.GroupAlpha != (visible ? 1 : 0));
        }
    }

    public static void FadeAnimatedLayout(AnimatedLayout? layout, float animationDuration, bool visible, Action? onFinish = null,
        bool animating = true)
    {
        if (Objects.Exists(layout))
            Fade(layout, () => layout.Alpha = visible ? 1 : 0, visible, onFinish, animationDuration, 0, animating);
    }

    public static void FadeAnimatedLayout(AnimatedLayout? layout, float animationDuration, bool deactivateOnFinish, float targetAlpha,
        Action? onFinish = null, float delay = 0)
    {
        if (Objects.Exists(layout))
            Fade(layout, () => layout.Alpha = targetAlpha, !deactivateOnFinish, onFinish, animationDuration, delay, animating: true);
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
        layout.Alpha = 0;
        layout.Animate(animDuration / 2, () =>
        {
            image.Sprite = newSprite;
            layout.Alpha = 1;
            layout.Animate(animDuration / 2, () => onFinish?.Invoke(), delay: 1);
        });
    }

    public static Tween? MoveAnchoredPosition(Rectangle? element, Vector2 targetAnchoredPosition, float duration, float delay = 0,
        Action? afterAnimationAction = null, Ease? easeType = null) =>
        Objects.Exists(element)
            ? Timed(Tweens.Anchored(element, targetAnchoredPosition, duration), delay, easeType ?? Ease.Linear, afterAnimationAction)
            : null;

    public static Tween? AnimateRotation(Rectangle? element, float rotation, float duration, float delay = 0, Ease? easeType = null,
        Action? afterAnimationAction = null) =>
        Objects.Exists(element)
            ? Timed(Tweens.LocalRotation(element, element.LocalAngles with { Z = rotation }, duration), delay, easeType ?? Ease.InOutQuad,
                afterAnimationAction)
            : null;

    public static Routine AnimateRotation(Rectangle? element, float rotation, float duration, float delay, EaseType easeType,
        Action? afterAnimationAction = null) =>
        Step(element, rect => rect.LocalAngles.Z > 180 ? rect.LocalAngles.Z - 360 : rect.LocalAngles.Z,
            (rect, start, t) => rect.LocalAngles = rect.LocalAngles with { Z = float.Lerp(start, rotation, t) },
            duration, delay, easeType, afterAnimationAction);

    public static Routine ChangeSizeWithCurrentAnchors(Rectangle? element, Vector2 size, float duration, float delay = 0,
        EaseType easeType = EaseType.Linear, Action? afterAnimationAction = null) =>
        Step(element, rect => rect.Size, (rect, start, t) => rect.SetSize(Vector2.Lerp(start, size, t)),
            duration, delay, easeType, afterAnimationAction);

    public static Routine ChangeSizeWithCurrentAnchors(Rectangle? element, Axis axis, float size, float duration, float delay = 0,
        Action? afterAnimationAction = null) =>
        Step(element, rect => axis == Axis.X ? rect.Size.X : rect.Size.Y,
            (rect, start, t) => rect.SetSize(axis, float.Lerp(start, size, t)),
            duration, delay, EaseType.Linear, afterAnimationAction);

    public static Routine ChangeStretchOffset(Rectangle? element, Vector4 offset, float duration, float delay = 0,
        Action? afterAnimationAction = null) =>
        Step(element, rect => (Min: rect.OffsetMin, Max: rect.OffsetMax), (rect, start, t) =>
        {
            rect.OffsetMin = Vector2.Lerp(start.Min, new Vector2(offset.X, offset.Y), t);
            rect.OffsetMax = Vector2.Lerp(start.Max, new Vector2(offset.Z, offset.W), t);
        }, duration, delay, EaseType.Linear, afterAnimationAction);

    public static Routine ChangeAlpha(SpriteView? sprite, float alpha, float duration, float delay = 0,
        Action? afterAnimationAction = null) =>
        Step(sprite, view => view.Color.A, (view, start, t) => ImageProcessing.ChangeSpriteRendererAlpha(view, float.Lerp(start, alpha, t)),
            duration, delay, EaseType.Linear, afterAnimationAction);

    public static Routine ChangeImageNumberValue(int startValue, int endValue, ImageNumber_Core? imageNumber, float duration,
        EaseType easeType = EaseType.Linear) =>
        Step(imageNumber, _ => startValue, (number, start, t) => number.SetNumber((int)MathF.Round(start + (endValue - start) * t)),
            duration, 0, easeType, null);

    public static Routine DisableParticlesAfterAnimation(Particles? particles)
    {
        if (!Objects.Exists(particles))
            yield break;
        yield return Wait.Seconds(particles.Duration + particles.Lifetime);
        particles.Object.SetActive(false);
    }

    public static Routine InvokeDelayed(float delay, Action? action)
    {
        yield return delay == EndOfFrame ? Wait.EndOfFrame : Wait.Seconds(delay);
        action?.Invoke();
    }

    private static void Fade(AnimatedLayout layout, Action set, bool stays, Action? onFinish, float seconds, float delay, bool animating)
    {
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
        if (animating)
        {
            layout.Animate(seconds, set, done, delay);
            return;
        }

        set();
        done?.Invoke();
    }

    private static Tween Timed(Tween tween, float delay, Ease ease, Action? done) =>
        tween.Delay(delay).Ease(ease).OnComplete(() => done?.Invoke());

    private static Routine Step<TTarget, TValue>(TTarget? target, Func<TTarget, TValue> read, Action<TTarget, TValue, float> write,
        float duration, float delay, EaseType ease, Action? done) where TTarget : class
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (!Objects.Exists(target))
            yield break;
        var start = read(target);
        for (var timer = 0f; timer < duration;)
        {
            timer = Math.Min(timer + Time.Delta, duration);
            write(target, start, EvaluateTime(timer / duration, ease));
            yield return Wait.NextFrame;
        }

        done?.Invoke();
    }
}
