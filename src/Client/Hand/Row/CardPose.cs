namespace Client;

/// <summary>How a card lies in its parent.</summary>
/// <param name="Position">Of the card's middle, from the parent's pivot.</param>
/// <param name="Angle">Degrees, against the clock.</param>
public readonly record struct CardPose(Vector2 Position, float Scale, float Angle = 0)
{
    /// <summary>In the middle of the parent, as large as it is.</summary>
    public static readonly CardPose Home = new(Vector2.Zero, 1);

    public static CardPose Of(Place place)
    {
        var angle = place.LocalAngles.Z % 360;
        return new(place.LocalPosition.AsVector2(), place.LocalScale.X, angle > 180 ? angle - 360 : angle);
    }

    public void PutOn(Place place)
    {
        place.LocalPosition = new Vector3(Position, 0);
        place.LocalScale = new Vector3(Scale);
        place.LocalAngles = new Vector3(0, 0, Angle);
    }
}

/// <summary>One stretch of a card's way.</summary>
public readonly record struct CardLeg(Rectangle Parent, CardPose Pose, float Seconds)
{
    /// <summary>How the position eases.</summary>
    public Ease Ease { get; init; } = Ease.InOutCubic;

    /// <summary>How the size eases; none for the way of the position.</summary>
    public Ease? Growth { get; init; }

    /// <summary>Seconds before the card starts.</summary>
    public float Delay { get; init; }
}
