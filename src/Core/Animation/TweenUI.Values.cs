/*
 * Moves sizes, colors, alphas, scales and volumes of scene components to a goal over time. Most
 * public methods only pick a Property and a goal and pass them to Change, which reads the start
 * value, starts the tween and waits for it. Pictures and texts of the world go through
 * ChangeSprite first, which keeps the latest goal of each picture. A new request stops the
 * animation that runs on the same object under the same property name, then starts from the value
 * reached. The goal is passed as a function because it is needed only after that stop. The
 * routines do their work while they are run, so a caller has to start them or wait on them.
 */
using System.Runtime.CompilerServices;

namespace Core;

public static partial class TweenUI
{
    /// <summary>What can be animated: its name among the animations of an object, and how it is read and written.</summary>
    private sealed record Property<TTarget, T>(string Name, Func<TTarget, T> Read, Action<TTarget, T> Write, Func<T, T, bool> AreEqual);

    /// <summary>
    /// The name decides what displaces what, since Change stops the animation that runs on the
    /// object under the same name. Properties that may run side by side on one object therefore
    /// need different names.
    /// </summary>
    private static readonly Property<Rectangle, Vector2> RectTransformSize =
        new("RectTransformSize", r => r.SizeDelta, (r, size) => r.SizeDelta = size, Approx.Equal);
    /// <summary>
    /// Never equal, because the comparison is between the two given volumes and not with the volume
    /// now heard. A fade from 1 to 1 on a source at 0.3 would otherwise be skipped and leave it at
    /// 0.3.
    /// </summary>
    private static readonly Property<AudioSource, float> AudioVolume =
        new("AudioVolume", a => a.Volume, (a, volume) => a.Volume = volume, (_, _) => false);
    /// <summary>
    /// Width and height travel as one vector, so one tween drives both and a new size replaces both
    /// goals together.
    /// </summary>
    private static readonly Property<LayoutElement, Vector2> PreferredSize = new("LayoutElementPrefferedSize",
        e => new(e.PreferredWidth, e.PreferredHeight), (e, size) =>
        {
            e.PreferredWidth = size.X;
            e.PreferredHeight = size.Y;
        }, Approx.Equal);
    /// <summary>
    /// Its name differs from that of the preferred size, so both can be animated on one element at
    /// the same time.
    /// </summary>
    private static readonly Property<LayoutElement, Vector2> MinSize = new("LayoutElementMinSize",
        e => new(e.MinWidth, e.MinHeight), (e, size) =>
        {
            e.MinWidth = size.X;
            e.MinHeight = size.Y;
        }, Approx.Equal);
    private static readonly Property<WorldPicture, Color> SpriteColor =
        new("SpriteColor", s => s.Color, (s, color) => s.Color = color, Approx.Equal);
    /// <summary>
    /// Color changes and fades of an image share this entry, so the later of the two stops the
    /// earlier.
    /// </summary>
    private static readonly Property<Image, Color> ImageColor =
        new("ImageColor", i => i.Color, (i, color) => i.Color = color, Approx.Equal);
    private static readonly Property<Image, Vector3> UIScale =
        new("UIScale", i => i.Place.LocalScale, (i, scale) => i.Place.LocalScale = scale, Approx.Equal);
    private static readonly Property<Label, Color> TextColor = new("TextColor", t => t.Color, (t, color) => t.Color = color, Approx.Equal);
    /// <summary>
    /// Compared exactly and not by Approx: a group at 0.9999 that is asked for 1 is still animated.
    /// </summary>
    private static readonly Property<OpacityGroup, float> GroupAlpha =
        new("CanvasGroupAlpha", g => g.Alpha, (g, alpha) => g.Alpha = alpha, (a, b) => a == b);

    /// <summary>The color that was last asked for: it holds for an older request too that has not begun yet.</summary>
    private static readonly ConditionalWeakTable<WorldPicture, StrongBox<Color>> spritesToChangeColor = [];

    /// <summary>
    /// The default delay is 0.2 seconds here, while the other methods start at once unless told
    /// otherwise. With a duration of 0.25 the whole change takes 0.45 seconds.
    /// </summary>
    public static Routine ChangeRectTransformSize(Rectangle? rectTransform, Vector2 size, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0.2f, Action? onFinished = null) =>
        Change(rectTransform, rectTransform?.Object, requester, RectTransformSize, () => size, animationDuration,
            easeType ?? Ease.InOutCubic, delay, onFinished);

    /// <summary>
    /// The copy of AudioVolume replaces only Read, so the fade begins at the given volume whatever
    /// the source plays at. The name stays the same, so a new fade still stops a running one.
    /// </summary>
    public static Routine FadeSoundVolume(AudioSource? audioSource, float from, float to, float duration, Component? requester,
        float delay = 0, Ease? easeType = null) =>
        Change(audioSource, audioSource?.Object, requester, AudioVolume with { Read = _ => from }, () => to, duration,
            easeType ?? Ease.Linear, delay, null);

    public static Routine ChangeLayoutElementPreferredSizeToSize(LayoutElement? layoutElement, Vector2 size, float animationDuration,
        Ease? easeType = null) =>
        Change(layoutElement, layoutElement?.Object, layoutElement, PreferredSize, () => size, animationDuration,
            easeType ?? Ease.InOutCubic, 0, null);

    /// <summary>
    /// No ease is chosen here; the null goes on to ValueTween.Value.
    /// </summary>
    public static Routine ChangeLayoutElementMinSizeToSize(LayoutElement? layoutElement, Vector2 size, float animationDuration) =>
        Change(layoutElement, layoutElement?.Object, layoutElement, MinSize, () => size, animationDuration, null, 0, null);

    public static Routine ChangeSpriteColorToColor(SpriteView? sprite, Color color, float animationDuration, Component? requester,
        float delay = 0, Action? onFinished = null) =>
        ChangeSprite(sprite, _ => color, animationDuration, requester, null, delay, onFinished);

    /// <summary>
    /// Red, green and blue are taken from the picture when the routine starts to run. If a color
    /// change is under way, they stay as far as it had come, for both use the same property name.
    /// </summary>
    public static Routine ChangeSpriteAlpha(SpriteView? sprite, float alpha, float animationDuration, Component? requester, float delay = 0,
        Action? onFinished = null) =>
        ChangeSprite(sprite, color => color.WithAlpha(alpha), animationDuration, requester, null, delay, onFinished);

    public static Routine ChangeTextMeshColorToColor(WorldText? textMesh, Color color, float animationDuration, Component? requester,
        float delay = 0) =>
        ChangeSprite(textMesh, _ => color, animationDuration, requester, null, delay, null);

    /// <summary>All pictures and texts in the world on an object and on what is active below it.</summary>
    public static Routine ChangeSpriteGroupColorToColor(SceneObject? parent, Color color, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0) =>
        ChangeSpriteGroup(parent, _ => color, animationDuration, requester, easeType, delay);

    /// <summary>
    /// The new alpha is worked out for each picture from its own color, so a red and a blue one
    /// fade together and keep their hues.
    /// </summary>
    public static Routine ChangeSpriteGroupAlpha(SceneObject? parent, float alpha, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0) =>
        ChangeSpriteGroup(parent, color => color.WithAlpha(alpha), animationDuration, requester, easeType, delay);

    public static Routine ChangeImageColorToColor(Image? image, Color color, float animationDuration, Ease? easeType = null,
        float delay = 0, Action? onFinished = null) =>
        Change(image, image?.Object, image, ImageColor, () => color, animationDuration, easeType ?? Ease.Linear, delay, onFinished);

    public static Routine ChangeImageScale(Image? image, Vector3 newScale, float animationDuration, Ease? easeType = null,
        float delay = 0) =>
        Change(image, image?.Object, image, UIScale, () => newScale, animationDuration, easeType ?? Ease.Linear, delay, null);

    public static Routine ChangeTextColorToColor(Label? text, Color color, float animationDuration, Ease? easeType = null) =>
        Change(text, text?.Object, text, TextColor, () => color, animationDuration, easeType ?? Ease.Linear, 0, null);

    /// <summary>
    /// The goal is worked out inside Change, after its check for existence, which is why a null
    /// image does no harm here. It also comes after a running color animation was stopped, so the
    /// fade keeps the color reached by then.
    /// </summary>
    public static Routine FadeImageToAlpha(Image? image, float alpha, float animationDuration, Ease? easeType = null, float delay = 0) =>
        Change(image, image?.Object, image, ImageColor, () => image!.Color.WithAlpha(alpha), animationDuration,
            easeType ?? Ease.Linear, delay, null);

    public static Routine FadeInImage(Image? image, float animationDuration, Ease? easeType = null) =>
        FadeImageToAlpha(image, 1, animationDuration, easeType);

    public static Routine FadeOutImage(Image? image, float animationDuration, Ease? easeType = null) =>
        FadeImageToAlpha(image, 0, animationDuration, easeType);

    public static Routine FadeTextToAlpha(Label? text, float alpha, float animationDuration, Component? requester, Ease? easeType = null) =>
        Change(text, text?.Object, text, TextColor, () => text!.Color.WithAlpha(alpha), animationDuration,
            easeType ?? Ease.Linear, 0, null);

    /// <summary>Changes only what is seen, not whether the group can be used.</summary>
    public static Routine FadeCanvasGroupToAlpha(OpacityGroup? canvasGroup, float alpha, float animationDuration, Component? requester,
        Ease? easeType = null, float delay = 0, Action? onFinished = null) =>
        Change(canvasGroup, canvasGroup?.Object, requester, GroupAlpha, () => alpha, animationDuration, easeType ?? Ease.Linear,
            delay, onFinished);

    public static Routine FadeInCanvasGroup(OpacityGroup? canvasGroup, float animationDuration, Component? requester,
        Ease? easeType = null) =>
        FadeCanvasGroupToAlpha(canvasGroup, 1, animationDuration, requester, easeType);

    public static Routine FadeOutCanvasGroup(OpacityGroup? canvasGroup, float animationDuration, Component? requester,
        Ease? easeType = null) =>
        FadeCanvasGroupToAlpha(canvasGroup, 0, animationDuration, requester, easeType);

    /// <summary>
    /// Stores the goal in a box that belongs to the picture, then lets Change read it late. If two
    /// requests come while an animation is being stopped, the one that waited for the end of the
    /// frame finds the newer color in the box and heads there too, not to its own outdated one.
    /// </summary>
    private static Routine ChangeSprite(WorldPicture? sprite, Func<Color, Color> change, float seconds, Component? requester, Ease? ease,
        float delay, Action? onFinished)
    {
        // Must come before the table is asked, which takes no null key, and before the present
        // color is read.
        if (!Objects.Exists(sprite) || !Objects.Exists(requester))
            yield break;
        // The table holds its pictures weakly, so remembered goals don't keep them in memory.
        var goal = spritesToChangeColor.GetOrCreateValue(sprite);
        goal.Value = change(sprite.Color);
        yield return Wait.Inner(Change(sprite, sprite.Object, requester, SpriteColor, () => goal.Value, seconds, ease, delay, onFinished));
    }

    /// <summary>
    /// Starts one routine for each picture, so that they run side by side and not one after
    /// another. They run on the requester, which therefore has to exist here already.
    /// </summary>
    private static Routine ChangeSpriteGroup(SceneObject? parent, Func<Color, Color> change, float seconds, Component? requester,
        Ease? ease, float delay)
    {
        if (!Objects.Exists(parent) || !Objects.Exists(requester))
            yield break;
        var pictures = new List<WorldPicture>();
        parent.GetAllInChildren(pictures);
        var last = default(RoutineHandle);
        foreach (var picture in pictures)
            last = requester.Start(ChangeSprite(picture, change, seconds, requester, ease ?? Ease.Linear, delay, null));
        yield return Wait.For(last);
    }

    /// <summary>
    /// The common path of all changes: check, stop the old animation, read both ends, then tween.
    /// Target and object are passed separately because the tween is registered on the object, while
    /// values are read from and written to the component.
    /// </summary>
    private static Routine Change<TTarget, T>(TTarget? target, SceneObject? o, Component? requester,
        Property<TTarget, T> property, Func<T> goal,
        float seconds, Ease? ease, float delay, Action? onFinished) where TTarget : class
    {
        // Ends without calling onFinished, so a caller can't count on that call once one of the
        // three is gone.
        if (!Objects.Exists(target) || !Objects.Exists(o) || !Objects.Exists(requester))
            yield break;
        if (ValueTween.Any(o, property.Name))
        {
            // The wait lets the frame end before the start value is read, and gives later requests
            // of this frame time to change the goal.
            ValueTween.StopName(o, property.Name);
            yield return Wait.EndOfFrame;
        }

        // Read only now, so an interrupted change goes on from where it stopped: a fade to 1
        // halted at 0.6 and then sent to 0 runs from 0.6 to 0, over the full duration.
        var (from, to) = (property.Read(target), goal());
        // With nothing to change, onFinished comes at once; neither delay nor duration is waited
        // for.
        if (property.AreEqual(from, to))
        {
            onFinished?.Invoke();
            yield break;
        }

        // The name given here is what Any and StopName look for at the next request.
        ValueTween.Value(o, from, to, seconds, value => property.Write(target, value), null, delay, ease, property.Name);
        yield return Wait.Inner(WaitAndFinish(delay + seconds, onFinished));
    }
}
