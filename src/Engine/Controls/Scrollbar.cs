namespace Engine;

/// <summary>Shows which part of something is seen, and moves it. A vertical one is 1 at the top.</summary>
public class Scrollbar : TrackControl
{
    private const float SmallestHandle = 24;

    [Configured] private float _value, _size = 1;

    public event Action<float>? Changed;

    [Configured] public Axis Axis { get; set; }

    public float Value
    {
        get => _value;
        set => Set(value, _size);
    }

    /// <summary>The seen part of the whole.</summary>
    public float Size
    {
        get => _size;
        set => Set(_value, value);
    }

    private protected override Axis Direction => Axis;

    /// <summary>The part of the track that the handle covers; never too little to be taken.</summary>
    private float Covered =>
        Track is { } track && Layout.Along(track.Size, Axis) is > 0 and var length
            ? Math.Clamp(Math.Max(_size, SmallestHandle / length), 0, 1)
            : _size;

    protected override void RectangleChanged() => Show();

    /// <summary>Sets both before anyone is told.</summary>
    internal void Set(float value, float size)
    {
        (value, size) = (Math.Clamp(value, 0, 1), Math.Clamp(size, 0, 1));
        if (value == _value && size == _size)
            return;
        var isMoved = value != _value;
        _value = value;
        _size = size;
        Show();
        if (isMoved)
            Guard.Run(Changed, value, this);
    }

    private protected override void MoveTo(float share)
    {
        if (Covered < 1)
            Value = (share - Covered / 2) / (1 - Covered);
    }

    private protected override void Show()
    {
        var start = _value * (1 - Covered);
        Span(HandleRect, start, start + Covered);
    }
}
