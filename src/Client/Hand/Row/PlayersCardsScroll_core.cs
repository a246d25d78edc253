namespace Client;

/// <summary>The geometry of a fan: cards overlap more as the row fills, and sink and tilt towards its ends.</summary>
public abstract class PlayersCardsScroll_core : Component
{
    public const float CardMovementAnimationDuration = 0.55f, CardMovementDelay = 0.0325f;

    private const float YPosScalingFactor = 0.005f, RotationStrengthScalingFactor = 0.01f;
    private const float TargetCardHeight = 0.2f, CardHeightBesides = 34, UsualShape = 0.75f;

    /// <summary>The place of one slot in the fan.</summary>
    public readonly record struct CardTransformData(float XAnchoredPos, float YLocalPos, float Rotation);

    public CardRowStyle Style { get; protected set; } = CardRowStyle.Hand;

    public float CardScale => (Style.Scale, LargestScale) switch
    {
        ({ } least, { } largest) => Math.Clamp((Rect!.Size.X / RoomFor - Style.Spacing) / CardView.DefaultCardWidth, least, largest),
        ({ } scale, null) => scale,
        _ => (CardHeightBesides + TargetCardHeight * UsualHeight) / CardView.DefaultCardHeight,
    };

    /// <summary>Of the slots' middles. Cards hang from the row's upper edge; those that may grow stand in its middle.</summary>
    public float YAnchoredPos => LargestScale is null ? (Rect!.Size.Y - CardView.DefaultCardHeight * CardScale) / 2 : 0;

    /// <summary>How far a few cards may grow to fill the row; none where they may not.</summary>
    public float? LargestScale { get; set; }

    /// <summary>The number of cards that have to fit.</summary>
    protected int RoomFor { get; set; } = 1;

    /// <summary>1 for the usual gaps, 0 for all cards on one spot.</summary>
    protected float Spread { get; set; } = 1;

    private float CardWidth => CardView.DefaultCardWidth * CardScale;

    /// <summary>Of the canvas. A tall window has no more room beside the cards than one of the usual shape.</summary>
    private float UsualHeight =>
        Math.Min(Screen.Height, Screen.Width * UsualShape) / (Object.GetInParents<Canvas>(inactive: true)?.Factor ?? 1);

    /// <summary>From left to right.</summary>
    public List<CardTransformData> GetCardsTransformData(int count) =>
        [.. Enumerable.Range(0, Math.Max(0, count)).Select(index => GetCardTransformData(index, count))];

    protected CardTransformData GetCardTransformData(int index, int count)
    {
        var step = CardWidth + GetSpacingValue(count);
        var free = Rect!.Size.X - CardWidth - (count - 1) * step;
        var x = (index - (count - 1) / 2f) * step * Spread;
        return new(x + Style.Side * free / 2, x * x * Style.Sink * YPosScalingFactor, x * RotationStrengthScalingFactor * Style.Tilt);
    }

    private float GetSpacingValue(int count) => count < 2
        ? Style.Spacing
        : Math.Clamp((Rect!.Size.X - CardWidth) / (count - 1) - CardWidth, Style.MinSpacing, Style.Spacing);
}
