namespace Engine;

/// <summary>Starts tweens with handles.</summary>
public static class Tweens
{
    public static Tween To(Func<float> get, Action<float> set, float end, float time, object? target = null) =>
        Start(get, set, end, time, target);

    /// <summary>Moves nothing, and calls back when the time is over. Like any tween it can be delayed, paused and killed.</summary>
    public static Tween Timer(float seconds, Action then, object? target = null) =>
        To(() => 0, _ => { }, 1, seconds, target).OnComplete(then);

    public static Tween Anchored(Rectangle r, Vector2 position, float time) =>
        Start(() => r.AnchoredPosition, v => r.AnchoredPosition = v, position, time, r);

    public static Tween Position(Place p, Vector3 position, float time) => Start(() => p.Position, v => p.Position = v, position, time, p);

    /// <summary>Takes the shortest way.</summary>
    public static Tween LocalRotation(Place p, Vector3 angles, float time) =>
        Start(() => p.LocalRotation, v => p.LocalRotation = v, Rotations.FromAngles(angles), time, p);

    public static Tween Scale(Place p, Vector3 scale, float time) => Start(() => p.LocalScale, v => p.LocalScale = v, scale, time, p);

    public static Tween Fade(OpacityGroup g, float alpha, float time) => Start(() => g.Alpha, v => g.Alpha = v, alpha, time, g);

    public static Tween Tint(Graphic g, Color color, float time) => Start(() => g.Color, v => g.Color = v, color, time, g);

    public static Tween Alpha(Graphic g, float alpha, float time) =>
        Start(() => g.Color.A, v => g.Color = g.Color.WithAlpha(v), alpha, time, g);

    /// <summary>Kills every tween that was started on a target, or on a component of it.</summary>
    public static void KillAll(object target)
    {
        for (var i = 0; i < Tweener.Slots; i++)
            if (Tweener.At(i) is Tween tween && (tween.Target == target || tween.Owner == target))
                tween.Kill();
    }

    private static PropertyTween<T> Start<T>(Func<T> get, Action<T> set, T end, float time, object? target) =>
        new(get, set, end, time, target);
}
