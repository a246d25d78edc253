namespace Client;

/// <summary>
/// The player's own hero in his portrait: he breathes, blinks now and then, flinches when he is hurt, and makes a gesture when his ability
/// works. Without him the ground is left.
/// </summary>
internal sealed class LivingPortrait : Component
{
    private const float Dim = 0.45f, FadeTime = 0.4f, BlinkTime = 0.14f, LookTime = 17;
    private const string Breath = "idle", Look = "look", Flinch = "flinch", Gesture = "gesture";

    /// <summary>In a loop that is long enough to seem without order.</summary>
    private static readonly float[] Blinks = [2.4f, 6.9f, 7.2f, 11.8f, 15.1f];

    private static readonly Color Pain = Color.Hex("FF6A5A");

    private Skeleton _figure = null!;

    /// <param name="ground">The picture of a portrait, which keeps the ground.</param>
    public static LivingPortrait Build(Image ground) => SceneObject.New<LivingPortrait>("Living", ground.Object, portrait =>
    {
        portrait.Rect!.Stretch();
        portrait._figure = portrait.Object.Add<Skeleton>(figure => figure.CatchesPointer = false);
        portrait._figure.State.Completed += move =>
        {
            if (!move.Loop)
                portrait._figure.State.Clear(2);
        };
    });

    public void Setup(HeroPoses poses)
    {
        var player = _figure.State;
        player.ClearAll();
        player.Add(Look, new Timeline(LookTime).Track(time => Show(IsBlink(time) ? poses.Blinking : poses.Usual), Along(LookTime)));
        player.Add(Flinch, new Timeline(0.8f)
            .Track(time => Show(time < 0.7f ? poses.Hurt : poses.Usual), Along(0.8f))
            .Track(x => Rect!.AnchoredPosition = new Vector2(x, 0),
                new Curve((0, 0), (0.05f, -7), (0.14f, 6), (0.23f, -4), (0.32f, 2), (0.4f, 0)))
            .Track(pain => _figure.Color = Color.Lerp(Color.White, Pain, pain).WithAlpha(_figure.Color.A), new Curve((0, 1), (0.5f, 0))));
        player.Add(Gesture, new Timeline(1.3f)
            .Track(time => Show(time < 1.2f ? poses.Gesture : poses.Usual), Along(1.3f))
            .Track(size => Place.LocalScale = new Vector3(size), Curve.Smooth((0, 1), (0.14f, 1.07f), (0.4f, 1))));
        player.Set(0, Breath, true);
        player.Set(1, Look, true);

        void Show(Sprite picture) => _figure.Sprite = picture;

        static Curve Along(float length) => new((0, 0), (length, length));
    }

    public void PlayHurt() => Play(Flinch);

    public void PlayAbility() => Play(Gesture);

    /// <summary>A portrait without its hero would look like a missing picture, so he never fades away wholly.</summary>
    public void FadeTo(bool visible)
    {
        Tweens.KillAll(_figure);
        Tweens.Alpha(_figure, visible ? 1 : Dim, FadeTime).Ease(Ease.Linear);
    }

    private static bool IsBlink(float time)
    {
        foreach (var blink in Blinks)
            if (time >= blink && time < blink + BlinkTime)
                return true;
        return false;
    }

    /// <summary>One movement takes the place of the other, from its rest.</summary>
    private void Play(string move)
    {
        if (_figure.State.Current(0) is null)
            return;
        Rect!.AnchoredPosition = default;
        Place.LocalScale = Vector3.One;
        _figure.Color = Color.White.WithAlpha(_figure.Color.A);
        _figure.State.Set(2, move, false);
    }
}

/// <summary>The pictures of a living portrait.</summary>
internal sealed record HeroPoses(Sprite Ground, Sprite Usual, Sprite Blinking, Sprite Hurt, Sprite Gesture);
