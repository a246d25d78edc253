namespace Engine;

/// <summary>A value between two ends. A press on the track jumps there, a drag follows.</summary>
public class Slider : Control, IPotentialDrag, IDrag
{
    [Configured] private float _min, _max = 1, _value;
    [Configured] private bool _whole;
    private float _grip;

    public event Action<float>? Changed;

    public float Value
    {
        get => _value;
        set => Set(value, quietly: false);
    }

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Value = _value;
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Value = _value;
        }
    }

    public bool Whole
    {
        get => _whole;
        set
        {
            _whole = value;
            Value = _value;
        }
    }

    /// <summary>Grows from the left end of its parent to the value.</summary>
    [Configured] public Rectangle? FillRect { get; set; }

    /// <summary>Stands at the value; its parent is the track.</summary>
    [Configured] public Rectangle? HandleRect { get; set; }

    private float Share => _max > _min ? (_value - _min) / (_max - _min) : 0;

    public void SetQuietly(float value) => Set(value, quietly: true);

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (e.Button != MouseButton.Left || !IsInteractable())
            return;
        // Taken by the handle, the value stays until the pointer moves.
        _grip = HandleRect is { } handle && handle.ContainsWorld(e.Position) ? Track.ToLocal(new(e.Position, 0)).X - Track.ToLocal(handle.WorldCentre).X : 0;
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

    private Rectangle Track => HandleRect?.Object.Parent?.Rect ?? FillRect?.Object.Parent?.Rect ?? Rect!;

    private void Follow(PointerArgs e)
    {
        var room = Track.Local;
        if (room.Width > 0)
            Value = _min + (_max - _min) * Math.Clamp((Track.ToLocal(new(e.Position, 0)).X - _grip - room.X) / room.Width, 0, 1);
    }

    private void Set(float value, bool quietly)
    {
        value = Math.Clamp(_whole ? MathF.Round(value) : value, _min, Math.Max(_min, _max));
        if (value == _value)
            return;
        _value = value;
        Show();
        if (!quietly)
            Guard.Run(Changed, value, this);
    }

    private void Show()
    {
        if (FillRect is { } fill)
            (fill.AnchorMin, fill.AnchorMax) = (fill.AnchorMin with { X = 0 }, fill.AnchorMax with { X = Share });
        if (HandleRect is { } handle)
            (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { X = Share }, handle.AnchorMax with { X = Share });
    }
}
