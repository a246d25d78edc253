namespace Engine;

/// <summary>Fades the tint of a graphic. A graphic has one such fade at a time: the newest wins.</summary>
internal sealed class TintFade : Motion
{
    // Controls fade with every move of the pointer, so fades that are over are used again.
    private static readonly Stack<TintFade> Spare = new();
    private static readonly Dictionary<Graphic, TintFade> Fading = [];

    private Graphic _graphic = null!;
    private Color _from, _to;
    private float _time, _duration;

    internal static void Start(Graphic graphic, Color tint, float seconds)
    {
        if (!Objects.Exists(graphic))
            return;
        if (Fading.TryGetValue(graphic, out var fade))
            fade.Drop();
        if (seconds <= 0 || graphic.Tint == tint)
        {
            graphic.Tint = tint;
            return;
        }
        fade = Spare.TryPop(out var spare) ? spare : new TintFade();
        fade._graphic = graphic;
        fade._from = graphic.Tint;
        fade._to = tint;
        fade._time = 0;
        fade._duration = seconds;
        Fading[graphic] = fade;
        Tweener.Add(fade);
    }

    internal static void Reset() => Fading.Clear();

    internal override void Step(float delta)
    {
        _time += delta;
        var share = _time >= _duration - Clock.Tolerance ? 1 : _time / _duration;
        _graphic.Tint = share == 1 ? _to : Color.Lerp(_from, _to, share);
        if (share == 1)
            Drop();
    }

    internal override void Lose(SceneObject destroyed)
    {
        if (_graphic.Object == destroyed)
            Drop();
    }

    internal override void Drop()
    {
        base.Drop();
        Fading.Remove(_graphic);
        _graphic = null!;
        Spare.Push(this);
    }
}
