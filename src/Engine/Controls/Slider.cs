/*
 * Keeps a number between two ends and shows it as a share of the track. A press or drag reaches
 * MoveTo as a share, which becomes a value; that value, like one set from code, goes through Set,
 * which rounds, clamps, stores and shows it before listeners hear of it.
 */
namespace Engine;

/// <summary>A value between two ends.</summary>
public class Slider : TrackControl
{
    [Configured] private float _min, _max = 1, _value;
    [Configured] private bool _whole;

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
            // Assigning the value to itself clamps it to the new range, and reports it if that
            // changed it.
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

    private protected override Rectangle? Track => base.Track ?? FillRect?.Object.Parent?.Rect ?? Rect;

    public void SetQuietly(float value) => Set(value, quietly: true);

    private protected override void MoveTo(float share) => Value = _min + (_max - _min) * Math.Clamp(share, 0, 1);

    private protected override void Show()
    {
        // From 10 to 30, a value of 15 gives 0.25; an empty range gives 0 instead of a division by
        // zero.
        var share = _max > _min ? (_value - _min) / (_max - _min) : 0;
        Span(FillRect, 0, share);
        Span(HandleRect, share, share);
    }

    private void Set(float value, bool quietly)
    {
        // Rounding comes first, so the ends win: with a Max of 2.5, a whole 2.6 becomes 3, then
        // 2.5. The inner Max matters because Math.Clamp throws when its bounds are reversed.
        value = Math.Clamp(_whole ? MathF.Round(value) : value, _min, Math.Max(_min, _max));
        if (value == _value)
            return;
        _value = value;
        Show();
        if (!quietly)
            Guard.Run(Changed, value, this);
    }
}
