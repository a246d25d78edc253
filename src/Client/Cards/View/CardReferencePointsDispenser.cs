/*
 * Gives a card five empty child objects that others can take as targets: Created makes them and
 * fills the dictionary, and the getter only looks them up.
 */
namespace Client;

/// <summary>The corners and the middle of a card, for what flies to it or stands beside it.</summary>
public sealed class CardReferencePointsDispenser : Component
{
    public enum CardReferencePointType { Invalid, TopLeft, TopRight, BottomLeft, BottomRight, Center }

    private readonly Dictionary<CardReferencePointType, Rectangle> cardReferencePoints = [];

    /// <summary>
    /// Null for Invalid, which gets no point, and for the other types until Created has run.
    /// </summary>
    public Rectangle? GetReferencePointTransform(CardReferencePointType type) => cardReferencePoints.GetValueOrDefault(type);

    protected override void Created()
    {
        Add(CardReferencePointType.TopLeft, 0, 1);
        Add(CardReferencePointType.TopRight, 1, 1);
        Add(CardReferencePointType.BottomLeft, 0, 0);
        Add(CardReferencePointType.BottomRight, 1, 0);
        Add(CardReferencePointType.Center, 0.5f, 0.5f);
    }

    private void Add(CardReferencePointType type, float x, float y) => SceneObject.New($"{type}", Object, o =>
    {
        var rect = o.Rect!;
        // Equal anchors and no size make a mere point that follows the card's rectangle.
        rect.AnchorMin = new Vector2(x, y);
        rect.AnchorMax = new Vector2(x, y);
        rect.SizeDelta = Vector2.Zero;
        cardReferencePoints[type] = rect;
    });
}
