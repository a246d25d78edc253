namespace Spare;

/// <summary>Scales its object with a share of the canvas's height or width, and tells those that depend on it.</summary>
public sealed class ScaleRectTransformWithScreenSize_core : ReferenceSizeFollower
{
    public ScaleType scaleType = ScaleType.HEIGHT;
    public float screenPercentage = 0.5f, sizeOnScaleOne = 200;
    public List<RectTransformNotifier_core> toNotifyOnChange = [];

    public enum ScaleType { WIDTH = 0, HEIGHT = 1 }

    public void Refresh()
    {
        if (MainCanvasManager?.Rect?.Size is not { } canvas)
            return;
        Place.LocalScale = new Vector3((scaleType == ScaleType.HEIGHT ? canvas.Y : canvas.X) * screenPercentage / sizeOnScaleOne);
        toNotifyOnChange.FindAll(Objects.Exists).ForEach(dependent => dependent.Notify());
    }

    protected override void Follow(bool resolutionChanged) => Refresh();

    protected override void RectangleChanged() => Refresh();
}

/// <summary>Refreshes all such scalers below it when it becomes active, inactive ones too.</summary>
public sealed class ScaleRectTransformWithScreenSizeInvoker_core : Component
{
    protected override void BecameActive()
    {
        var scalers = new List<ScaleRectTransformWithScreenSize_core>();
        Object.GetAllInChildren(scalers, inactive: true);
        scalers.ForEach(scaler => scaler.Refresh());
    }
}
