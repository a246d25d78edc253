namespace Spare;

/// <summary>Scales the card on its object to a wanted width or height.</summary>
public class CardContentScaler : Component
{
    public enum ValueType { WIDTH, HEIGHT }

    public ValueType valueType { get; set; }
    public float targetValue { get; set; } = CardView.DefaultCardWidth;

    /// <summary>The card gets smaller where it would come nearer to the upper edge of the screen; -1 for no limit.</summary>
    public float minTopBorder { get; set; } = -1;

    public virtual void Refresh() => Scale(float.MaxValue);

    protected override void BecameActive() => Refresh();

    protected void Scale(float most)
    {
        var scale = MathF.Min(most, targetValue / (valueType == ValueType.WIDTH ? CardView.DefaultCardWidth : CardView.DefaultCardHeight));
        if (minTopBorder >= 0)
        {
            var room = (Screen.Height - Place.Position.Y) / Object.Parent!.Place.WorldScale.Y - minTopBorder;
            scale = MathF.Min(scale, room / MathF.Max(1, CardView.DefaultCardHeight * (1 - Rect!.Pivot.Y)));
        }

        Rect!.SizeDelta = CardView.DefaultCardSize;
        Place.LocalScale = new Vector3(scale);
    }
}

/// <summary>Keeps the card on its object at a share of the screen.</summary>
public sealed class CardContentScreenPercentageScaler : CardContentScaler
{
    private MainCanvasManager? _canvas;

    /// <summary>Are told after each change of size, in this order.</summary>
    public List<INotify> notifiesList { get; } = [];
    public List<RectTransformNotifier_core> rectTransformNotifiers { get; } = [];

    public float targetScreenPercentage { get; set; }

    /// <summary>The card is never wider than this share of the screen without <see cref="maximumPercentageCutoff"/>.</summary>
    public float maximumPercentage { get; set; } = 0.3f;
    public float maximumPercentageCutoff { get; set; } = 170;

    public override void Refresh()
    {
        if (_canvas?.Rect?.Size is not { } screen)
            return;
        targetValue = targetScreenPercentage * (valueType == ValueType.WIDTH ? screen.X : screen.Y);
        Scale((screen.X - maximumPercentageCutoff) * maximumPercentage / CardView.DefaultCardWidth);
        notifiesList.ForEach(follower => follower.Notify());
        rectTransformNotifiers.ForEach(follower => follower.Notify());
    }

    protected override void Created()
    {
        _canvas = Object.GetInParents<MainCanvasManager>();
        _canvas?.OnMainCanvasReferenceResolutionChanged += Follow;
    }

    protected override void Destroyed() => _canvas?.OnMainCanvasReferenceResolutionChanged -= Follow;

    private void Follow(MainCanvasManager canvas) => Refresh();
}
