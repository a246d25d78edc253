/*
 * Adds fades, turns, resizes, recolouring and number counting to AnimationHelper_core. Most
 * routines only hand Step a way to read a start value and a way to write an interpolated one; Step
 * does the waiting, the timing through EvaluateTime and the final callback. The two fades go to
 * AnimationHelper_core.Fade instead, and one AnimateRotation overload returns a Tween rather than
 * a Routine.
 */
namespace Spare;

public enum EaseType { Linear = 0, EaseIn = 1, EaseOut = 2, EaseInOut = 3 }

/// <summary>Further small animations. With a missing target they do nothing and call nobody back.</summary>
public static class MoreAnimations
{
    extension(AnimationHelper_core)
    {
        public static float EvaluateTime(float time, EaseType evaluationType = EaseType.Linear)
        {
            // Out-of-range time is logged and clamped rather than refused, so 1.2 counts as 1.
            if (time is < 0 or > 1)
            {
                EngineLog.Write(LogKind.Warning,
                    $"EvaluateTime przyjmuje time tylko w zakresie [0,1]! Otrzymana wartość to: {time}");
                time = Math.Clamp(time, 0, 1);
            }

            // The curves agree at 0 and 1 and differ between: at 0.25 EaseIn gives 0.0625, EaseOut
            // 0.4375 and EaseInOut 0.15625.
            return evaluationType switch
            {
                EaseType.EaseIn => time * time,
                EaseType.EaseOut => time * (2 - time),
                EaseType.EaseInOut => time * time * (3 - 2 * time),
                _ => time,
            };
        }

        public static void FadeAnimatedLayout(AnimatedLayout? layout, float animationDuration, bool visible, Action? onFinish = null,
            bool animating = true)
        {
            if (Objects.Exists(layout))
                AnimationHelper_core.Fade(layout, () => layout.Alpha = visible ? 1 : 0, visible, onFinish, animationDuration, 0, animating);
        }

        // The bool has the opposite sense to the other overload's visible, so it is negated on the
        // way to Fade. The alpha may also stop between 0 and 1.
        public static void FadeAnimatedLayout(AnimatedLayout? layout, float animationDuration, bool deactivateOnFinish, float targetAlpha,
            Action? onFinish = null, float delay = 0)
        {
            if (Objects.Exists(layout))
                AnimationHelper_core.Fade(layout, () => layout.Alpha = targetAlpha, !deactivateOnFinish, onFinish, animationDuration, delay,
                    animating: true);
        }

        // Replaces only the Z angle and keeps X and Y as they are at the call. Returns null when
        // the element is missing.
        public static Tween? AnimateRotation(Rectangle? element, float rotation, float duration, float delay = 0, Ease? easeType = null,
            Action? afterAnimationAction = null) =>
            Objects.Exists(element)
                ? Tweens.LocalRotation(element, element.LocalAngles with { Z = rotation }, duration).Delay(delay)
                    .Ease(easeType ?? Ease.InOutQuad).OnComplete(() => afterAnimationAction?.Invoke())
                : null;

        // A start angle above 180 is read as negative, so from 350 to 0 the element turns 10
        // degrees from -10, not 350 back. The goal is taken as given.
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

        // X and Y of the offset are the goal for OffsetMin, Z and W the goal for OffsetMax.
        public static Routine ChangeStretchOffset(Rectangle? element, Vector4 offset, float duration, float delay = 0,
            Action? afterAnimationAction = null) =>
            Step(element, rect => (Min: rect.OffsetMin, Max: rect.OffsetMax), (rect, start, t) =>
            {
                rect.OffsetMin = Vector2.Lerp(start.Min, new Vector2(offset.X, offset.Y), t);
                rect.OffsetMax = Vector2.Lerp(start.Max, new Vector2(offset.Z, offset.W), t);
            }, duration, delay, EaseType.Linear, afterAnimationAction);

        public static Routine ChangeAlpha(SpriteView? sprite, float alpha, float duration, float delay = 0,
            Action? afterAnimationAction = null) =>
            Step(sprite, view => view.Color.A,
                (view, start, t) => ImageProcessing.ChangeSpriteRendererAlpha(view, float.Lerp(start, alpha, t)),
                duration, delay, EaseType.Linear, afterAnimationAction);

        // Counts from startValue, whatever the number shows now. MathF.Round takes halves to the
        // even neighbour, so 0 to 10 at a quarter of the way shows 2.
        public static Routine ChangeImageNumberValue(int startValue, int endValue, ImageNumber_Core? imageNumber, float duration,
            EaseType easeType = EaseType.Linear) =>
            Step(imageNumber, _ => startValue, (number, start, t) => number.SetNumber((int)MathF.Round(start + (endValue - start) * t)),
                duration, 0, easeType, null);

        public static Routine DisableParticlesAfterAnimation(Particles? particles)
        {
            if (!Objects.Exists(particles))
                yield break;
            // A particle emitted at the very end of Duration still has its Lifetime to run: 2 and
            // 1 seconds make a wait of 3.
            yield return Wait.Seconds(particles.Duration + particles.Lifetime);
            particles.Object.SetActive(false);
        }
    }

    private static Routine Step<TTarget, TValue>(TTarget? target, Func<TTarget, TValue> read, Action<TTarget, TValue, float> write,
        float duration, float delay, EaseType ease, Action? done) where TTarget : class
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Checked after the delay, so an element that went away while waiting ends the routine
        // without calling done.
        if (!Objects.Exists(target))
            yield break;
        // Read once, after the delay, so changes made during the wait count as the start.
        var start = read(target);
        var timer = 0f;
        // The body runs at least once, so a duration of 0 writes the goal in the first frame
        // instead of dividing by zero.
        do
        {
            // Capping at duration makes the last step land exactly on 1 and keeps EvaluateTime
            // from warning.
            timer = Math.Min(timer + Time.Delta, duration);
            write(target, start, AnimationHelper_core.EvaluateTime(duration > 0 ? timer / duration : 1, ease));
            yield return Wait.NextFrame;
        }
        while (timer < duration);

        // Runs one frame after the goal was written.
        done?.Invoke();
    }
}
