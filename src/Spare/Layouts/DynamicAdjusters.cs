/*
 * Fits layout elements and grid cells to a reference size. The first component compares the size
 * of the canvas or window with the last one it used in each frame, and writes to its layout
 * element after a change. The second does its work in Follow, which its base class calls, and
 * limits the wanted cell size to the canvas.
 */
namespace Spare;

/// <summary>Sets the sizes of its layout element as shares of the canvas or of a window.</summary>
public sealed class LayoutElementDynamicPercentageAdjuster_core : Component
{
    /// <summary>A size without a share stays as it is.</summary>
    public Share? minWidth, minHeight, preferredWidth, preferredHeight;
    public float maximumWidth = float.MaxValue, maximumHeight = float.MaxValue;
    public ReferenceSizeFrom referenceSizeFrom;
    public Rectangle? windowRectTransform;

    /// <summary>
    /// The reference size that was last written to the element. It is stored after the element has
    /// been found, so a missing element or reference is tried again in the next frame. Shares that
    /// are changed later take effect when the reference size changes.
    /// </summary>
    private Vector2? _applied;

    public enum ReferenceSizeFrom { Screen = 0, Window = 1 }

    private MainCanvasManager? MainCanvasManager => field ??= Object.GetInParents<MainCanvasManager>();

    protected override void Created()
    {
        if (referenceSizeFrom == ReferenceSizeFrom.Window && windowRectTransform is null)
            EngineLog.Write(LogKind.Error, "You are trying to refer window but its value is missing.");
        // Sets the sizes at creation already, if the reference is known by then.
        EveryFrame();
    }

    protected override void EveryFrame()
    {
        var reference = referenceSizeFrom == ReferenceSizeFrom.Window ? windowRectTransform?.Size : MainCanvasManager?.ReferenceResolution;
        if (reference == _applied || reference is not { } size || Object.Get<LayoutElement>() is not { } element)
            return;
        _applied = size;
        element.MinWidth = minWidth?.Of(size.X, maximumWidth) ?? element.MinWidth;
        element.MinHeight = minHeight?.Of(size.Y, maximumHeight) ?? element.MinHeight;
        element.PreferredWidth = preferredWidth?.Of(size.X, maximumWidth) ?? element.PreferredWidth;
        element.PreferredHeight = preferredHeight?.Of(size.Y, maximumHeight) ?? element.PreferredHeight;
    }

    /// <summary>The addend comes after the cap.</summary>
    public readonly record struct Share(float Fraction, float Addend = 0)
    {
        /// <summary>
        /// Half of 1920 with a cap of 800 and an addend of 20 gives 820, more than the cap.
        /// </summary>
        public float Of(float whole, float most) => Math.Min(Fraction * whole, most) + Addend;
    }
}

/// <summary>Keeps the cells of its grid from being larger than the canvas.</summary>
public sealed class GridLayoutCellSizeDynamicAdjuster_core : ReferenceSizeFollower
{
    public float cellSizeX, cellSizeY;
    public bool cellXDynamicAdjusting, cellYDynamicAdjusting;

    protected override void Follow(bool resolutionChanged)
    {
        if (MainCanvasManager?.ReferenceResolution is { } canvas && Object.Get<GridGroup>() is { } grid)
        {
            // The wanted size stays in its field, so a cell of 500 shrinks to 400 on a canvas that
            // wide and grows back on a wider one. A direction without its flag keeps the size the
            // grid has.
            grid.CellSize = new Vector2(cellXDynamicAdjusting ? Math.Min(canvas.X, cellSizeX) : grid.CellSize.X,
                cellYDynamicAdjusting ? Math.Min(canvas.Y, cellSizeY) : grid.CellSize.Y);
        }
    }
}
