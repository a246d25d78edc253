/*
 * Fits a rectangle into the uncut part of the screen, converting pixels to the units of the
 * canvas, and gives back part of the margins in landscape. It works anew when it becomes active,
 * when the canvas changes its resolution and when the orientation changes; the last two also tell
 * the listeners.
 */
namespace Core;

/// <summary>Keeps a rectangle on the part of the screen that nothing cuts into, and converts places within it.</summary>
public sealed class SafeAreaHelper : Component
{
    private const string TwoNotchModel = "AQUOS R2 compact";

    /// <summary>In shares of the screen: upright, and on its side.</summary>
    private static readonly Box[] NSA_iPhoneX = [new(0, 0.04187192f, 1, 0.9039409f), new(0.054187194f, 0.056f, 0.89162564f, 0.944f)];

    public MainCanvasManager? mainCanvasManager;
    public Rectangle? safeAreaTransform;

    /// <summary>The shares of the bottom margin and of one side margin that stay in landscape.</summary>
    public float verticalHomeButtonSizeFactor, horizontallHomeButtonSizeFactor = 0.35f;

    /// <summary>
    /// Null until the first frame, so that frame applies the area and tells the listeners in any
    /// case.
    /// </summary>
    private Orientation? _lastOrientation;

    public event Action<Rectangle?>? OnSizeChanged;

    public enum NotchType { Upper = 0, Lower = 1, Double = 2 }

    public enum SimDevice { None = 0, iPhoneX = 1 }

    /// <summary>For developers: the window is cut into as the screen of this device is.</summary>
    public static SimDevice Sim { get; set; }

    /// <summary>
    /// Double keeps both side margins whole in landscape; otherwise one of them shrinks.
    /// </summary>
    public NotchType GetNotchType() => App.DeviceModel.Contains(TwoNotchModel) ? NotchType.Double : NotchType.Upper;

    protected override void BecameActive()
    {
        // Paired with BecameInactive, so exchange the canvas manager only while this is inactive;
        // otherwise the old one keeps its handler.
        mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += ApplyAndTell;
        ApplySafeArea();
    }

    protected override void BecameInactive() => mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= ApplyAndTell;

    protected override void EveryFrame()
    {
        // Turning from one landscape to the other leaves the resolution as it was, so the canvas's
        // event would not report it.
        if (_lastOrientation == Screen.Orientation)
            return;
        _lastOrientation = Screen.Orientation;
        ApplyAndTell(mainCanvasManager);
    }

    private static Box GetSafearea()
    {
        if (Sim == SimDevice.None)
            return Screen.SafeArea;
        var share = NSA_iPhoneX[Screen.Height > Screen.Width ? 0 : 1];
        return new Box(share.X * Screen.Width, share.Y * Screen.Height, share.Width * Screen.Width, share.Height * Screen.Height);
    }

    private void ApplyAndTell(MainCanvasManager? canvas)
    {
        ApplySafeArea();
        OnSizeChanged?.Invoke(safeAreaTransform);
    }

    private void ApplySafeArea()
    {
        if (safeAreaTransform is not { } area || mainCanvasManager is null)
            return;
        var canvas = mainCanvasManager.ReferenceResolution;
        var toUnits = canvas / new Vector2(Screen.Width, Screen.Height);
        var safe = GetSafearea();
        var min = new Vector2(safe.X, safe.Y) * toUnits;
        var max = new Vector2(safe.Right, safe.Top) * toUnits;
        // With the default factor of 0 the bottom margin vanishes. Only the margins shrink from
        // here on; the opposite edges stay where they are.
        if (Screen.Orientation is Orientation.LandscapeLeft or Orientation.LandscapeRight)
            min.Y *= verticalHomeButtonSizeFactor;
        // The right margin is measured from the far edge, so it is taken out, scaled and put back:
        // 82 units become about 29 at 0.35. In the other landscape the left one shrinks instead.
        if (GetNotchType() != NotchType.Double && Screen.Orientation == Orientation.LandscapeLeft)
            max.X = canvas.X - (canvas.X - max.X) * horizontallHomeButtonSizeFactor;
        if (GetNotchType() != NotchType.Double && Screen.Orientation == Orientation.LandscapeRight)
            min.X *= horizontallHomeButtonSizeFactor;

        // With anchors and pivot in the lower left corner, the position is simply that corner and
        // the size delta the whole size.
        area.AnchorMin = area.AnchorMax = area.Pivot = Vector2.Zero;
        area.AnchoredPosition = min;
        area.SizeDelta = max - min;
    }
}
