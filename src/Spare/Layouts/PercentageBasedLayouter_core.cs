/*
 * Places children in a column by giving each an anchor at a share of the parent's height and a
 * fixed offset from it. RefreshLayout first collects the children and then places them; the
 * placing works on the collected list, so children that are added or switched on later need a new
 * RefreshLayout. Nothing here refreshes the layout by itself when the children change.
 */
namespace Spare;

/// <summary>Stacks its children at shares of its height plus fixed distances, and can stretch a background behind them.</summary>
public sealed class PercentageBasedLayouter_core : Component
{
    public VerticalLayoutDirection verticalLayoutDirection;
    public float percentageDistanceBetweenElements, percentagePaddingTop, classicDistanceBetweenElements, classicPaddingTop;
    public bool classicDistanceMultipliesWithEachElement, updateBackgroundRect;
    public Rectangle? dynamicBackgroundRect;

    private List<Rectangle> _elementsRectTransforms = [];

    public enum VerticalLayoutDirection { TopToDown = 0, DownToTop = 1 }

    private bool GoesUp => verticalLayoutDirection == VerticalLayoutDirection.DownToTop;

    public void RefreshLayout()
    {
        LoadChildObjects();
        ProceedLayout();
    }

    // The two halves by key, for whoever tunes the numbers.
    protected override void EveryFrame()
    {
        if (Input.Down(Key.O))
            LoadChildObjects();
        if (Input.Down(Key.P))
            ProceedLayout();
    }

    private void LoadChildObjects() => _elementsRectTransforms =
    [
        .. Object.Children.Where(child => child.ActiveInHierarchy && child.Get<LayoutElement>() is not { Ignore: true })
            .Select(child => child.Rect!),
    ];

    private void ProceedLayout()
    {
        // Collected children may have been destroyed since. With fewer than two left nothing is
        // moved, not even a single child or the background.
        var elements = _elementsRectTransforms.FindAll(Objects.Exists);
        if (elements.Count < 2)
            return;
        foreach (var (i, element) in elements.Index())
        {
            // With a padding of 10 and a distance of 20 the offsets are 10, 30, 50 if the distance
            // multiplies, and otherwise 30 for all, the first included.
            var distance = classicPaddingTop + classicDistanceBetweenElements * (classicDistanceMultipliesWithEachElement ? i : 1);
            Anchor(element, percentagePaddingTop + percentageDistanceBetweenElements * i, element.Size.Y);
            // The last term cancels the pivot, so that the offset holds for the middle of the
            // element whatever its pivot is.
            element.AnchoredPosition = element.AnchoredPosition with
            {
                Y = (GoesUp ? distance : -distance) + (element.Pivot.Y - 0.5f) * element.Size.Y,
            };
        }

        if (!updateBackgroundRect || dynamicBackgroundRect is not { } background)
            return;
        var (first, last) = (elements[0], elements[^1]);
        background.Pivot = background.Pivot with { Y = GoesUp ? 0 : 1 };
        // From the outer edge of the first to that of the last, if their pivots are alike: 200
        // apart and 40 high each makes 240.
        Anchor(background, percentagePaddingTop, Math.Abs(last.LocalPosition.Y - first.LocalPosition.Y) + (first.Size.Y + last.Size.Y) / 2);
    }

    private void Anchor(Rectangle rect, float share, float height)
    {
        // Shares count from the side where the stack begins: 0.2 is an anchor of 0.8 when stacking
        // downwards. Both anchors meet in one point, which would change the height of a stretched
        // rectangle, so the height is set afterwards.
        rect.AnchorMin = rect.AnchorMin with { Y = GoesUp ? share : 1 - share };
        rect.AnchorMax = rect.AnchorMax with { Y = rect.AnchorMin.Y };
        rect.SetSize(Axis.Y, height);
    }
}
