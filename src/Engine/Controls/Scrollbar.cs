namespace Engine;

/// <summary>Shows which part of something is seen, and moves it. A vertical one is 1 at the top.</summary>
public class Scrollbar : Control, IPotentialDrag, IDrag
{
    private const float SmallestHandle = 24;

    [Configured] private float _value, _size = 1;
    private float _grip;

    public event Action<float>? Changed;

    [Configured] public Axis Axis { get; set; }

    /// <summary>Moves in its parent, the track.</summary>
    [Configured] public Rectangle? HandleRect { get; set; }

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

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (e.Button != MouseButton.Left || !IsInteractable() || HandleRect is not { } handle || Track is not { } track)
            return;
        // A press beside the handle brings its middle there.
        _grip = handle.ContainsWorld(e.Position) ? Along(track.ToLocal(new(e.Position, 0))) - Along(track.ToLocal(handle.WorldCentre)) : 0;
        Follow(e);
    }

    public virtual void OnPotentialDrag(PointerArgs e) => e.UseThreshold = false;

    public virtual void OnDrag(PointerArgs e)
    {
        if (IsInteractable())
            Follow(e);
    }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        Show();
    }

    protected override void RectangleChanged() => Show();

    /// <summary>Sets both before anyone is told.</summary>
    internal void Set(float value, float size)
    {
        (value, size) = (Math.Clamp(value, 0, 1), Math.Clamp(size, 0, 1));
        if (value == _value && size == _size)
            return;
        var isMoved = value != _value;
        (_value, _size) = (value, size);
        Show();
        if (isMoved)
            Guard.Run(Changed, value, this);
    }

    private Rectangle? Track => HandleRect?.Object.Parent?.Rect;

    /// <summary>The part of the track that the handle covers; never too little to be taken.</summary>
    private float Covered => Track is { } track && Along(track.Size) is > 0 and var length ? Math.Clamp(Math.Max(_size, SmallestHandle / length), 0, 1) : _size;

    private float Along(Vector2 v) => Axis == Axis.X ? v.X : v.Y;

    private float Along(Vector3 v) => Axis == Axis.X ? v.X : v.Y;

    private void Follow(PointerArgs e)
    {
        if (Track is not { } track || Covered >= 1)
            return;
        var length = Along(track.Size);
        var centre = Along(track.ToLocal(new(e.Position, 0))) - _grip - Along(track.Local.Corner);
        Value = (centre / length - Covered / 2) / (1 - Covered);
    }

    private void Show()
    {
        if (HandleRect is not { } handle)
            return;
        var start = _value * (1 - Covered);
        var end = start + Covered;
        if (Axis == Axis.X)
            (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { X = start }, handle.AnchorMax with { X = end });
        else
            (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { Y = start }, handle.AnchorMax with { Y = end });
    }
}
