/*
 * Repeats one pass of an arrow along the track of a fight message: fade in, slide, fade out,
 * pause. Build stores the message and prepares the arrow, and Move works out opacity and position
 * from the running time alone, so no progress is stored between calls.
 */
namespace Client;

/// <summary>An arrow that slides along below the phases of a fight, from the first to the last, again and again.</summary>
public sealed class TutorialSlideArrow : TutorialArrow
{
    private const float AnimationDuration = 2, AnimationDelay = 2, FadeTime = 0.2f, Scale = 0.7f;

    private FightMessage _message = null!;
    private OpacityGroup _group = null!;

    public static TutorialSlideArrow Build(SceneObject parent, FightMessage message) => Build<TutorialSlideArrow>(parent, view =>
    {
        view._message = message;
        view._group = view.Arrow.Object.Add<OpacityGroup>();
        view.Arrow.LocalScale = new Vector3(Scale);
        view.Arrow.Turn(90);
    });

    protected override void Move(float time)
    {
        const float Seen = AnimationDuration + 2 * FadeTime;
        var pass = time % (Seen + AnimationDelay);
        // A pass is seen for 2.4 and hidden for 2. At 0.1 and at 2.3 the opacity is 0.5; beyond
        // 2.4 the share turns negative and is clamped to 0.
        _group.Alpha = Math.Clamp(Math.Min(pass, Seen - pass) / FadeTime, 0, 1);
        // The slide covers 0.2 to 2.2 of the pass, so the arrow rests at either end while it
        // fades.
        var way = Ease.InOutQuad.At(Math.Clamp((pass - FadeTime) / AnimationDuration, 0, 1));
        _message.SetupPositionForTutorial();
        var track = _message.Rect!.WorldBox();
        Arrow.Position = new Vector3(float.Lerp(track.X + Length * Arrow.WorldScale.Y, track.Right, way), track.Centre.Y, 0);
    }
}
