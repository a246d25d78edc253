namespace Client;

/// <summary>Shrinks each of its children to its own width, and is as high as they are together.</summary>
public sealed class RuleBookSwitchControllerDescription : RectTransformHelper
{
    public float heightMargin;

    /// <summary>Counts as the width of every child.</summary>
    public float? customWidth;

    protected override void BecameActive() => Refresh();

    protected override void InvokeOnDimensionsChanged()
    {
        base.InvokeOnDimensionsChanged();
        Refresh();
    }

    private void Refresh()
    {
        var height = heightMargin;
        foreach (var child in Object.Children.Where(child => child is { ActiveInHierarchy: true, Rect: not null }))
        {
            var width = customWidth ?? child.Rect!.Size.X;
            var scale = RectTransform.Size.X < width ? RectTransform.Size.X / width : 1;
            child.Place.LocalScale = new Vector3(scale);
            height += scale * child.Rect!.Size.Y;
        }

        this.Size(height: height);
    }
}
