/*
 * Draws a whole shield and two halves, and poses them from a single time value. StartAnimation
 * lets that time run through Pose, and Setup stops it and returns to time 0. Pose keeps no state
 * between calls, so each call must set everything that moves, shows or fades.
 */
namespace Client;

/// <summary>A shield that trembles, cracks and falls apart.</summary>
public sealed class BrokenShieldAnimator : Component
{
    private const float AnimationDelay = 0.2f, Break1Time = 0.2f, Break2Time = 0.4f, DelayBeforeRotation = 0.2f, RotationTime = 0.4f;
    private const float FinalRotation = 6, FadeOutAlpha = 0.45f;

    private OpacityGroup _group = null!;
    private Rectangle _left = null!, _right = null!;
    private SceneObject _whole = null!;

    public static BrokenShieldAnimator Build(SceneObject parent, float size) =>
        SceneObject.New<BrokenShieldAnimator>("Broken Shield", parent, view =>
        {
            view.Pin(width: size, height: size);
            view._group = view.Object.Add<OpacityGroup>();
            view._left = FightLook.Part(view.Object, "Left", "shield-left").Pin(bottom: 0, width: size, height: size).Rect!;
            view._right = FightLook.Part(view.Object, "Right", "shield-right").Pin(bottom: 0, width: size, height: size).Rect!;
            view._whole = FightLook.Part(view.Object, "Whole", "shield").Object;
        });

    /// <summary>Makes it whole again.</summary>
    public void Setup()
    {
        // A glide still running would overwrite the whole pose.
        StopAllAnimations();
        Pose(0);
        Object.SetActive(true);
    }

    public void StartAnimation()
    {
        if (Object.ActiveInHierarchy)
        {
            // 0.4 + 0.2 + 0.4 = 1 second, after a delay of 0.2. The time runs evenly because Pose
            // eases the fall itself.
            const float Length = Break2Time + DelayBeforeRotation + RotationTime;
            FightLook.Glide(this, 0, Length, Length, Pose).Ease(Ease.Linear).Delay(AnimationDelay);
        }
    }

    public void StopAllAnimations() => Tweens.KillAll(this);

    private void Pose(float time)
    {
        // Trembles only between 0 and 0.4, and stands exactly in place before and after.
        Rect!.AnchoredPosition = time is > 0 and < Break2Time ? new Vector2(5 * MathF.Sin(time * 95), 3 * MathF.Sin(time * 70)) : default;
        // The fall begins at 0.6 and ends at 1; at 0.8 it is halfway in time, (0.8 - 0.4 - 0.2) /
        // 0.4 = 0.5.
        var fall = Ease.OutBounce.At((time - Break2Time - DelayBeforeRotation) / RotationTime);
        _whole.SetActive(time < Break1Time);
        // The right half comes loose at 0.2, just as the whole picture disappears, and the left
        // one at 0.4.
        Lean(_right, 1, time >= Break1Time);
        Lean(_left, -1, time >= Break2Time);
        _group.Alpha = float.Lerp(1, FadeOutAlpha, fall);

        // A loose half jumps aside by 1 and leans by 1, then reaches 7 and 6 at the end of the
        // fall.
        void Lean(Rectangle half, float way, bool isBroken)
        {
            half.AnchoredPosition = new Vector2(isBroken ? way * (1 + 6 * fall) : 0, 0);
            half.LocalAngles = new Vector3(0, 0, isBroken ? -way * float.Lerp(1, FinalRotation, fall) : 0);
        }
    }
}
