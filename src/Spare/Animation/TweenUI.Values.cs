/*
 * Animates colours, alpha, sizes, scale and volume, nearly all by handing Change an animator type
 * and a function that yields the goal. Change puts that animator on the target's object,
 * displacing one of the same type, lets it play, then waits out the time and calls back. The
 * animator type therefore decides which requests compete with each other. The requester must exist
 * when a routine begins; for groups it also runs the routines of the single pictures.
 */
namespace Spare;

public static partial class TweenUI
{
    public static Routine ChangeRectTransformSize(Rectangle? rectTransform, Vector2 size, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0.2f, Action? onFinished = null)
    {
        if (!Objects.Exists(rectTransform) || !Objects.Exists(requester))
            yield break;
        // Change reads the size only after this wait, so a size set earlier in the same frame is
        // the one it starts from. It also checks again that both components exist.
        yield return Wait.EndOfFrame;
        yield return Wait.Inner(Change<TweenUISizeAnimator, Rectangle, Vector2>(rectTransform, requester, _ => size, animationDuration,
            easeType ?? Ease.InOutCubic, delay, onFinished));
    }

    /// <summary>
    /// Starts at the given volume, not the present one, so fading 0 to 1 plays even when the source
    /// is already at 1.
    /// </summary>
    public static Routine FadeSoundVolume(AudioSource? audioSource, float from, float to, float duration, Component? requester,
        float delay = 0, Ease? easeType = null) =>
        Change<TweenUISoundVolumeAnimator, AudioSource, float>(audioSource, requester, _ => to, duration, easeType ?? Ease.Linear, delay,
            from: from);

    public static Routine ChangeLayoutElementPreferredSizeToSize(LayoutElement? layoutElement, Vector2 size, float animationDuration,
        Ease? easeType = null) =>
        Change<TweenUILayoutElementPrefferedSizeAnimator, LayoutElement, Vector2>(layoutElement, layoutElement, _ => size,
            animationDuration, easeType ?? Ease.InOutCubic);

    public static Routine ChangeLayoutElementMinSizeToSize(LayoutElement? layoutElement, Vector2 size, float animationDuration) =>
        Change<TweenUILayoutElementMinSizeAnimator, LayoutElement, Vector2>(layoutElement, layoutElement, _ => size, animationDuration);

    public static Routine ChangeSpriteColorToColor(SpriteView? sprite, Color color, float animationDuration, Component? requester,
        float delay = 0, Action? onFinished = null) =>
        ChangeSprite(sprite, _ => color, animationDuration, requester, null, delay, onFinished);

    /// <summary>
    /// The goal is made from the present color, so only the alpha is replaced.
    /// </summary>
    public static Routine ChangeSpriteAlpha(SpriteView? sprite, float alpha, float animationDuration, Component? requester, float delay = 0,
        Action? onFinished = null) =>
        ChangeSprite(sprite, color => color.WithAlpha(alpha), animationDuration, requester, null, delay, onFinished);

    /// <summary>
    /// Texts go the same way as sprites, through the animator for WorldPicture.
    /// </summary>
    public static Routine ChangeTextMeshColorToColor(WorldText? textMesh, Color color, float animationDuration, Component? requester,
        float delay = 0) =>
        ChangeSprite(textMesh, _ => color, animationDuration, requester, null, delay, null);

    /// <summary>All pictures and texts in the world on an object and on what is active below it.</summary>
    public static Routine ChangeSpriteGroupColorToColor(SceneObject? parent, Color color, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0) =>
        ChangeSpriteGroup(parent, _ => color, animationDuration, requester, easeType, delay);

    /// <summary>
    /// Each picture gets its own goal from its own color, so differently tinted pictures keep their
    /// tints.
    /// </summary>
    public static Routine ChangeSpriteGroupAlpha(SceneObject? parent, float alpha, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0) =>
        ChangeSpriteGroup(parent, color => color.WithAlpha(alpha), animationDuration, requester, easeType, delay);

    public static Routine ChangeImageColorToColor(Image? image, Color color, float animationDuration, Ease? easeType = null,
        float delay = 0, Action? onFinished = null) =>
        Change<TweenUIColorAnimator, Image, Color>(image, image, _ => color, animationDuration, easeType ?? Ease.Linear, delay, onFinished);

    /// <summary>
    /// The animated target is the image's Place, while the image itself serves as requester. A null
    /// image gives a null Place, and Change then ends at once.
    /// </summary>
    public static Routine ChangeImageScale(Image? image, Vector3 newScale, float animationDuration, Ease? easeType = null,
        float delay = 0) =>
        Change<TweenUIScaleAnimator, Place, Vector3>(image?.Place, image, _ => newScale, animationDuration, easeType ?? Ease.Linear, delay);

    public static Routine ChangeTextColorToColor(Label? text, Color color, float animationDuration, Ease? easeType = null) =>
        Change<TweenUITextColorAnimator, Label, Color>(text, text, _ => color, animationDuration, easeType ?? Ease.Linear);

    /// <summary>
    /// Shares its animator type with ChangeImageColorToColor, so the two displace each other on one
    /// image. A fade that interrupts a change from red to blue keeps the mixture reached so far and
    /// moves only the alpha.
    /// </summary>
    public static Routine FadeImageToAlpha(Image? image, float alpha, float animationDuration, Ease? easeType = null, float delay = 0) =>
        Change<TweenUIColorAnimator, Image, Color>(image, image, color => color.WithAlpha(alpha), animationDuration,
            easeType ?? Ease.Linear, delay);

    public static Routine FadeInImage(Image? image, float animationDuration, Ease? easeType = null) =>
        FadeImageToAlpha(image, 1, animationDuration, easeType);

    public static Routine FadeOutImage(Image? image, float animationDuration, Ease? easeType = null) =>
        FadeImageToAlpha(image, 0, animationDuration, easeType);

    public static Routine FadeTextToAlpha(Label? text, float alpha, float animationDuration, Component? requester, Ease? easeType = null) =>
        Change<TweenUITextColorAnimator, Label, Color>(text, text, color => color.WithAlpha(alpha), animationDuration,
            easeType ?? Ease.Linear);

    /// <summary>Changes only what is seen, not whether the group can be used.</summary>
    public static Routine FadeCanvasGroupToAlpha(OpacityGroup? canvasGroup, float alpha, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Change<TweenUICanvasGroupAlphaAnimator, OpacityGroup, float>(canvasGroup, requester, _ => alpha, animationDuration,
            easeType ?? Ease.Linear, delay, onFinished);

    public static Routine FadeInCanvasGroup(OpacityGroup? canvasGroup, float animationDuration, Component? requester,
        Ease? easeType = null) =>
        FadeCanvasGroupToAlpha(canvasGroup, 1, animationDuration, requester, easeType);

    public static Routine FadeOutCanvasGroup(OpacityGroup? canvasGroup, float animationDuration, Component? requester,
        Ease? easeType = null) =>
        FadeCanvasGroupToAlpha(canvasGroup, 0, animationDuration, requester, easeType);

    private static Routine ChangeSprite(WorldPicture? sprite, Func<Color, Color> change, float seconds, Component? requester, Ease? ease,
        float delay, Action? onFinished) =>
        Change<TweenSpriteColorAnimator, WorldPicture, Color>(sprite, requester, change, seconds, ease, delay, onFinished);

    private static Routine ChangeSpriteGroup(SceneObject? parent, Func<Color, Color> change, float seconds, Component? requester,
        Ease? ease, float delay)
    {
        if (!Objects.Exists(parent) || !Objects.Exists(requester))
            yield break;
        var pictures = new List<WorldPicture>();
        parent.GetAllInChildren(pictures);
        // ConvertAll starts every routine before the first is awaited, so they run side by side:
        // five pictures at 0.3 seconds take about 0.3, not 1.5.
        var changes = pictures.ConvertAll(picture =>
            requester.Start(ChangeSprite(picture, change, seconds, requester, ease ?? Ease.Linear, delay, null)));
        // Waiting for them in turn ends when the slowest has ended.
        foreach (var running in changes)
            yield return Wait.For(running);
    }

    /// <summary>Starts from the present value, and has nothing to do when that is the goal; from a given start it always runs.</summary>
    private static Routine Change<TAnimator, TTarget, T>(TTarget? target, Component? requester, Func<T, T> goal, float seconds,
        Ease? ease = null, float delay = 0, Action? onFinished = null, T? from = null)
        where TAnimator : TweenUIAnimator<TTarget, T>, new()
        where TTarget : class, IOnObject
        where T : struct
    {
        // A missing target or requester ends the routine without calling onFinished.
        if (!Objects.Exists(target) || !Objects.Exists(requester))
            yield break;
        // Looked up before the new animator is added, because afterwards the object could hold two
        // of this type.
        var older = target.Object.Get<TAnimator>();
        older?.Stop();
        var animator = target.Object.Add<TAnimator>(added => added.target = target);
        // Worked out after the older animator has stopped, so the goal builds on the value it had
        // reached.
        var to = goal(animator.Value);
        if (older is not null)
            yield return Wait.EndOfFrame;

        // With nothing to change, the callback comes at once, without the delay: fading an opaque
        // image to 1 with a delay of 0.5 does not wait half a second. The animator just added must
        // be removed here, since no tween will do it.
        if (from is null && AreEqual(animator.Value, to))
        {
            animator.OnAnimationCompleted();
            onFinished?.Invoke();
            yield break;
        }

        // A newer request may have taken its place meanwhile: the last one decides.
        if (Objects.Exists(animator))
            animator.Play(from ?? animator.Value, to, seconds, delay, ease);
        // Waits even if the animator has been displaced, so onFinished still comes: a delay of 0.2
        // and 0.3 seconds of change make 0.5 before the closing frames.
        yield return Wait.Inner(WaitAndFinish(delay + seconds, onFinished));
    }

    /// <summary>
    /// Vectors and colors count as equal when nearly so, which absorbs rounding left by an earlier
    /// tween. Other types, such as the float of alpha or volume, must match exactly.
    /// </summary>
    private static bool AreEqual<T>(T one, T other) where T : struct => (one, other) switch
    {
        (Vector2 a, Vector2 b) => Approx.Equal(a, b),
        (Vector3 a, Vector3 b) => Approx.Equal(a, b),
        (Color a, Color b) => Approx.Equal(a, b),
        _ => one.Equals(other),
    };
}
