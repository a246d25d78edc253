/*
 * Reads sizes, gaps and paddings from curves, with the number of children as the place on the
 * curve. Both components do so when they become active and when Refresh is called, so whoever
 * adds, removes or hides children later has to call Refresh himself. They count differently: the
 * first takes active children that have a layout element, the second can also take those without
 * one.
 */
namespace Spare;

/// <summary>Sizes the children of a group by how many they are. A size without a curve stays as it is.</summary>
public sealed class SetLayoutElementsValuesByChildCount_core : Component
{
    public LinearGroup? layoutGroup;
    public Curve? minWidthCurve, minHeightCurve, prefferedWidthCurve, prefferedHeightCurve;

    public void Refresh()
    {
        if (!layoutGroup.OrvaneNullCheck())
            return;
        // The list is completed before the loop, because its length is the input of the curves for
        // all elements alike.
        var elements = layoutGroup.Object.Children.Where(child => child.ActiveSelf).Select(child => child.Get<LayoutElement>())
            .OfType<LayoutElement>().ToList();
        foreach (var element in elements)
        {
            element.MinWidth = minWidthCurve?.At(elements.Count) ?? element.MinWidth;
            element.MinHeight = minHeightCurve?.At(elements.Count) ?? element.MinHeight;
            element.PreferredWidth = prefferedWidthCurve?.At(elements.Count) ?? element.PreferredWidth;
            element.PreferredHeight = prefferedHeightCurve?.At(elements.Count) ?? element.PreferredHeight;
        }
    }

    protected override void BecameActive() => Refresh();
}

/// <summary>Sets a group's gaps and paddings by how many children it has.</summary>
public sealed class SetLayoutGroupSpacingAndPaddingByChildCount_core : Component
{
    public LinearGroup? layoutGroup;
    public bool includeOnlyActiveLayoutElements = true;
    public Curve? spacingCurve;
    public PaddingCurves paddings = new();

    public void Refresh()
    {
        if (!layoutGroup.OrvaneNullCheck())
            return;
        // With the flag a child counts if it has a layout element that is not ignored; without it
        // being active is enough.
        var count = layoutGroup.Object.Children.Count(child =>
            child.ActiveSelf && (!includeOnlyActiveLayoutElements || child.Get<LayoutElement>() is { Ignore: false }));
        layoutGroup.Spacing = spacingCurve?.At(count) ?? layoutGroup.Spacing;
        paddings.ApplyTo(layoutGroup, count, count);
    }

    protected override void BecameActive() => Refresh();
}
