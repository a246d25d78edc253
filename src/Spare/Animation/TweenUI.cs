namespace Spare;

/// <summary>
/// Routines that bring one property of one element to a value. A call only makes the routine; the caller starts it on a component of his
/// own. A newer routine for the same property takes over from where the older one has brought it; the older one still calls back at its own
/// time.
/// </summary>
public static partial class TweenUI
{
    public static Routine MoveRectTransformToAnchoredPosition(Rectangle? rectTransform, Vector2 anchoredPosition, float animationDuration,
        Component? requester,
        Ease? easeType = null, float delay = 0, Action? onFinished = null)
    {
        if (!Objects.Exists(rectTransform) || !Objects.Exists(requester))
            yield break;
        var target = GetTransformLocalPositionFromAnchoredPosition(rectTransform, anchoredPosition);
        yield return Wait.Inner(MoveRectTransformToLocalPosition(rectTransform, target, animationDuration, easeType, delay));
        // Callers expect the routine to wait for the same time again after the move.
        yield return Wait.Inner(WaitAndFinish(animationDuration + delay, onFinished));
    }

    public static Routine MoveRectTransformToLocalPosition(Rectangle? rectTransform, Vector3 targetPosition, float animationDuration,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Move(rectTransform, "move", place => place.LocalPosition, targetPosition,
            o => ValueTween.Move(o, targetPosition, true, animationDuration, null, delay, easeType ?? Ease.InOutCubic),
            animationDuration + delay, onFinished);

    public static Routine MoveRectTransformToWorldPosition(Rectangle? rectTransform, Vector3 targetPosition, float animationDuration,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Move(rectTransform, "move", place => place.Position, targetPosition,
            o => ValueTween.Move(o, targetPosition, false, animationDuration, null, delay, easeType ?? Ease.InOutCubic),
            animationDuration + delay, onFinished);

    /// <summary>Turns by the numbers: from 0 to 350 is nearly a whole turn.</summary>
    public static Routine RotateTransform(Rectangle? rectTransform, Vector3 targetEulerRotation, float animationDuration,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Move(rectTransform, "rotate", place => place.LocalAngles, targetEulerRotation,
            o => ValueTween.Rotate(o, targetEulerRotation, animationDuration, null, delay, easeType ?? Ease.InOutCubic),
            animationDuration + delay, onFinished);

    public static Routine ScaleTo(Place? transform, Vector3 targetScale, float animationDuration,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Move(transform, "scale", place => place.LocalScale, targetScale,
            o => ValueTween.Scale(o, targetScale, animationDuration, null, delay, easeType ?? Ease.InOutCubic),
            animationDuration + delay, onFinished);

    /// <summary>The local position that puts a rectangle at an anchored position.</summary>
    public static Vector3 GetTransformLocalPositionFromAnchoredPosition(Rectangle? rectTransform, Vector2 anchoredPosition) =>
        Objects.Exists(rectTransform)
            ? new((rectTransform.LocalPosition.AsVector2() - rectTransform.AnchoredPosition + anchoredPosition), 0)
            : default;

    private static Routine Move(Place? target, string type, Func<Place, Vector3> read, Vector3 to, Action<SceneObject> start, float seconds,
        Action? onFinished)
    {
        if (!Objects.Exists(target))
            yield break;
        ValueTween.StopType(target.Object, type);
        yield return Wait.EndOfFrame;
        if (Approx.Equal(read(target), to))
        {
            onFinished?.Invoke();
            yield break;
        }

        start(target.Object);
        yield return Wait.Inner(WaitAndFinish(seconds, onFinished));
    }

    /// <summary>Two frames more than the animation takes, so that its last step has been seen.</summary>
    private static Routine WaitAndFinish(float seconds, Action? onFinished)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        onFinished?.Invoke();
    }
}
