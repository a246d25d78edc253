/*
 * Makes each reference point on first request as a child of the card's object with no size, and
 * hands out the same one afterwards. Since a point is held by its anchors alone, it keeps its
 * corner when the card changes size.
 */
namespace Spare;

/// <summary>The corners and the middle of a card, for what flies to it or stands beside it.</summary>
public sealed class CardReferencePointsDispenser : Component
{
    private readonly Dictionary<CardReferencePointType, Rectangle> _cardReferencePoints = [];

    public enum CardReferencePointType { Invalid, TopLeft, TopRight, BottomLeft, BottomRight, Center }

    public Rectangle? GetReferencePointTransform(CardReferencePointType type)
    {
        // Invalid is never stored, so the lookup gives null for it.
        if (type == CardReferencePointType.Invalid || _cardReferencePoints.ContainsKey(type))
            return _cardReferencePoints.GetValueOrDefault(type);
        var point = SceneObject.New($"{type}", Object).Rect!;
        point.SizeDelta = Vector2.Zero;
        // Anchors count from the bottom left, so UnitY (0, 1) is the top left corner.
        point.AnchorMin = point.AnchorMax = type switch
        {
            CardReferencePointType.TopLeft => Vector2.UnitY,
            CardReferencePointType.TopRight => Vector2.One,
            CardReferencePointType.BottomLeft => Vector2.Zero,
            CardReferencePointType.BottomRight => Vector2.UnitX,
            _ => new Vector2(0.5f),
        };
        return _cardReferencePoints[type] = point;
    }
}
