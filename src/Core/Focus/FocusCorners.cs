namespace Core;

/// <summary>Calls the white corners to its control while that holds the focus.</summary>
[Cloneable]
public sealed class FocusCorners : SelectableComponentGraphics
{
    /// <summary>What the corners go around, when that is more than the control.</summary>
    [Configured] public Rectangle? Around { get; set; }

    public override void Show(bool isFirstShow) => FocusFrame.Prepare();

    // The frame follows the focus by itself.
    public override void Hide() { }

    protected override void Created() => FocusFrame.Prepare();
}
