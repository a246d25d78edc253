/*
 * Fits a rectangle by turning fitType into a wanted width and height, where null means that the
 * axis is left alone. Resize writes the result as the size, and Scale writes its ratio to the
 * current size as the local scale. The base class calls Follow on becoming active and on a change
 * of the canvas's reference resolution, and a flag for each case decides whether Fit runs.
 */
namespace Spare;

/// <summary>Resizes or scales a rectangle to a flat size or to a share of the canvas.</summary>
public sealed class RectFitter_core : ReferenceSizeFollower
{
    public Rectangle? transformToFit;
    public Mode mode;
    public FitType fitType;
    public float flatWidth, flatHeight, percentageWidth01, percentageHeight01;
    public bool preserveAspect, fitOnStart = true, fitOnEnable = true, fitOnResolutionChanged = true;

    public enum Mode { Resize = 0, Scale = 1 }

    public enum FitType
    {
        Invalid = 0, FlatWidth = 1, FlatHeight = 2, FlatWidthAndHeight = 3, PercentageWidth = 4, PercentageHeight = 5,
        PercentageWidthAndHeight = 6, PercentageWidthWithFlatMin = 7, PercentageWidthWithFlatMax = 8, PercentageHeightWithFlatMin = 9,
        PercentageHeightWithFlatMax = 10,
    }

    public void SetMode(Mode newMode) => mode = newMode;

    public void Fit()
    {
        if (mode == Mode.Resize)
            Resize();
        else
            Scale();
    }

    public void Resize()
    {
        if (transformToFit is { } rect && Target(rect.Size) is var (width, height))
            rect.SetSize(new Vector2(width ?? rect.Size.X, height ?? rect.Size.Y));
    }

    public void Scale()
    {
        // Division binds tighter than ??, so a null width keeps the old X scale. A wanted width of
        // 300 on a size of 200 gives 1.5.
        if (transformToFit is { LocalScale: var scale } rect && Target(rect.Size) is var (width, height))
            rect.LocalScale = new Vector3(width / rect.Size.X ?? scale.X, height / rect.Size.Y ?? scale.Y, scale.Z);
    }

    protected override void Created()
    {
        if (MainCanvasManager is null)
            DebugLogger_core.LogError($"nie znaleziono kompponentu typu MainCanvasManager na parencie obiektu: {Object.Name}");
    }

    protected override void FirstFrame()
    {
        if (fitOnStart)
            Scale();
    }

    protected override void Follow(bool resolutionChanged)
    {
        if (resolutionChanged ? fitOnResolutionChanged : fitOnEnable)
            Fit();
    }

    private (float? Width, float? Height) Target(Vector2 size)
    {
        // Null without a canvas manager. The comparisons below are then false and pass the null
        // on, so percentage types leave their axis alone.
        var share = MainCanvasManager?.ReferenceResolution * new Vector2(percentageWidth01, percentageHeight01);
        // With half of a 1920 wide canvas and a flatWidth of 1000, the flat minimum gives 1000 and
        // the flat maximum 960.
        var width = fitType switch
        {
            FitType.FlatWidth or FitType.FlatWidthAndHeight => flatWidth,
            FitType.PercentageWidth or FitType.PercentageWidthAndHeight => share?.X,
            FitType.PercentageWidthWithFlatMin => share?.X < flatWidth ? flatWidth : share?.X,
            FitType.PercentageWidthWithFlatMax => share?.X > flatWidth ? flatWidth : share?.X,
            _ => null,
        };
        var height = fitType switch
        {
            FitType.FlatHeight or FitType.FlatWidthAndHeight => flatHeight,
            FitType.PercentageHeight or FitType.PercentageWidthAndHeight => share?.Y,
            FitType.PercentageHeightWithFlatMin => share?.Y < flatHeight ? flatHeight : share?.Y,
            FitType.PercentageHeightWithFlatMax => share?.Y > flatHeight ? flatHeight : share?.Y,
            _ => null,
        };
        // Derives an axis that is missing from the other one: 200 by 100 with a wanted width of
        // 300 gets a height of 150. When both are set, the aspect may change.
        return preserveAspect ? (width ?? height * size.X / size.Y, height ?? width * size.Y / size.X) : (width, height);
    }
}
