namespace Engine;

/// <summary>
/// Animations that are started with a few values and then found again by their object, type or name.
/// Stopping never calls back and leaves everything where it is.
/// </summary>
public static class ValueTween
{
    private const string ValueType = "value", MoveType = "move", ScaleType = "scale", RotateType = "rotate";

    /// <summary>Hands every value on the way from one to the other to the update.</summary>
    public static void Value<T>(SceneObject owner, T from, T to, float time, Action<T> update, Action? done = null, float delay = 0,
        Ease? ease = null, string? name = null) =>
        Start(owner, ValueType, () => from, to, update, time, done, delay, ease, name);

    public static void Move(SceneObject o, Vector3 to, bool local, float time, Action? done = null, float delay = 0, Ease? ease = null,
        string? name = null)
    {
        var place = o.Place;
        if (local)
            Replace(o, MoveType, () => place.LocalPosition, to, v => place.LocalPosition = v, time, done, delay, ease, name);
        else
            Replace(o, MoveType, () => place.Position, to, v => place.Position = v, time, done, delay, ease, name);
    }

    public static void Scale(SceneObject o, Vector3 to, float time, Action? done = null, float delay = 0, Ease? ease = null,
        string? name = null)
    {
        var place = o.Place;
        Replace(o, ScaleType, () => place.LocalScale, to, v => place.LocalScale = v, time, done, delay, ease, name);
    }

    /// <summary>Turns to local angles by the numbers: from 0 to 350 is nearly a whole turn forward.</summary>
    public static void Rotate(SceneObject o, Vector3 angles, float time, Action? done = null, float delay = 0, Ease? ease = null,
        string? name = null)
    {
        var place = o.Place;
        Replace(o, RotateType, () => place.LocalAngles, angles, v => place.LocalAngles = v, time, done, delay, ease, name);
    }

    /// <summary>Turns by whole turns about the local axes, once or for ever.</summary>
    public static void RotateBy(SceneObject o, Vector3 turns, float time, Ease ease, bool endless)
    {
        var place = o.Place;
        var start = place.LocalAngles;
        StopType(o, RotateType);
        var tween = Start(o, RotateType, () => Vector3.Zero, turns * 360, v => place.LocalAngles = start + v, time, null, 0, ease, null);
        if (tween is not null)
            tween.Endless = endless;
    }

    public static void Stop(SceneObject o) => StopWhere(o, null, null);

    /// <summary>Types are "value", "move", "scale", "rotate" and "resize"; no animation has the last one.</summary>
    public static void StopType(SceneObject o, string type) => StopWhere(o, type, null);

    public static void StopName(SceneObject o, string name) => StopWhere(o, null, name);

    public static void Pause(SceneObject o)
    {
        for (var i = 0; i < Tweener.Slots; i++)
            Find(i, o)?.Pause();
    }

    public static void Resume(SceneObject o)
    {
        for (var i = 0; i < Tweener.Slots; i++)
            Find(i, o)?.Play();
    }

    /// <summary>Does any run on the object, or one of that name?</summary>
    public static bool Any(SceneObject o, string? name = null)
    {
        for (var i = 0; i < Tweener.Slots; i++)
            if (Find(i, o) is { } tween && (name is null || tween.Name == name))
                return true;
        return false;
    }

    private static void StopWhere(SceneObject o, string? type, string? name)
    {
        for (var i = 0; i < Tweener.Slots; i++)
            if (Find(i, o) is { } tween && (type is null || tween.Type == type) && (name is null || tween.Name == name))
                tween.Kill();
    }

    private static Tween? Find(int slot, SceneObject o) =>
        Tweener.At(slot) is Tween { Type: not null } tween && tween.Owner == o ? tween : null;

    private static void Replace(SceneObject o, string type, Func<Vector3> from, Vector3 to, Action<Vector3> update, float time,
        Action? done, float delay, Ease? ease, string? name)
    {
        StopType(o, type);
        Start(o, type, from, to, update, time, done, delay, ease, name);
    }

    private static PropertyTween<T>? Start<T>(SceneObject o, string type, Func<T> from, T to, Action<T> update, float time, Action? done,
        float delay, Ease? ease, string? name)
    {
        if (!Objects.Exists(o))
            return null;
        var tween = new PropertyTween<T>(from, update, to, time, o) { Type = type, Name = name };
        tween.Delay(delay).Ease(ease ?? Ease.OutExpo);
        if (done is not null)
            tween.OnComplete(done);
        return tween;
    }
}
