/*
 * Builds an arrow out of pictures and keeps it moving while it is in view. The pictures are made
 * once; each time the object becomes active, the clock and the feathers start anew. From then on
 * each frame sets the position from the time gone by and brings each feather a step nearer to its
 * alpha. A subclass is built through the generic Build and may replace the movement alone.
 */
namespace Client;

/// <summary>An arrow that bobs over the place of its object, with three feathers that glow in turn.</summary>
public class TutorialArrow : Component
{
    /// <summary>From the tip to the last feather, with the way that it bobs.</summary>
    public const float Length = 112;
    public const float Width = 72;

    private const float AnimateUpDownDuration = 1, Bob = 15;
    private const float GlowAnimationPhaseDuration = 0.6f, HighTransparencyAlpha = 0.3f, LowTransparencyAlpha = 0.8f;

    private readonly List<Image> _glows = [];
    private double _shownAt;

    protected Rectangle Arrow { get; private set; } = null!;

    public static TutorialArrow Build(SceneObject parent) => Build<TutorialArrow>(parent, _ => { });

    protected static T Build<T>(SceneObject parent, Action<T> setUp) where T : TutorialArrow, new() =>
        SceneObject.New<T>("Arrow", parent, view =>
        {
            view.Pin(width: 0, height: 0);
            view.Arrow = SceneObject.New("Body", view.Object).Pin(width: 0, height: 0).Rect!;
            // The farthest feather is added first, at y 99, then 87 and 75, so the dimming by
            // index runs toward the arrow.
            for (var i = 3; i > 0; i--)
                view._glows.Add(Part("feather").Pin(width: 36, height: 20, y: 63 + 12 * i));
            Part("arrow").Pin(width: Width, height: Width, y: 42);
            setUp(view);

            Image Part(string name) => Ui.Picture(view.Arrow.Object, name, TutorialGuides.Sprite(name));
        });

    protected override void BecameActive()
    {
        _shownAt = Time.Now;
        _glows.ForEach(glow => glow.Color = glow.Color.WithAlpha(0));
        // Sets place and colors at once, or the arrow would first show where it last stood.
        EveryFrame();
    }

    protected override void EveryFrame()
    {
        var time = (float)(Time.Now - _shownAt);
        Move(time);
        // Index 0 is dimmed until 0.6 s, index 1 until 1.2 s, index 2 until 1.8 s, then 0 again.
        var dimmed = (int)(time / GlowAnimationPhaseDuration) % _glows.Count;
        // Limits the change per frame, so that the way between 0.3 and 0.8 takes one whole phase.
        var most = Time.Delta * (LowTransparencyAlpha - HighTransparencyAlpha) / GlowAnimationPhaseDuration;
        for (var i = 0; i < _glows.Count; i++)
        {
            var color = _glows[i].Color;
            var way = (i == dimmed ? HighTransparencyAlpha : LowTransparencyAlpha) - color.A;
            _glows[i].Color = color.WithAlpha(color.A + Math.Clamp(way, -most, most));
        }
    }

    /// <param name="time">Seconds since it came into view.</param>
    protected virtual void Move(float time) =>
        Arrow.AnchoredPosition = new Vector2(0, -Bob * (1 - MathF.Cos(time * MathF.PI / AnimateUpDownDuration)) / 2);
}
