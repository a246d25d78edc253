/*
 * Moves or scales the object's own rectangle when the screen counts as small or regular. Apply
 * receives that choice from the base class; the rectangle reactors pick a template there and copy
 * it through CopyRectTransformValues, which a subclass overrides to take less of it.
 */
namespace Spare;

/// <summary>Places the own rectangle like one of two others.</summary>
public class SwitchRectTransformValuesOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public Rectangle? regularRectTransform, smallRectTransform;

    /// <summary>Takes effect with the next refresh.</summary>
    public void SetNewRectTemplate(ScreenSizeType screenSizeType, Rectangle? template)
    {
        // Null keeps the template held so far, and Unknown changes neither.
        if (screenSizeType == ScreenSizeType.Small)
            smallRectTransform = template ?? smallRectTransform;
        else if (screenSizeType == ScreenSizeType.Regular)
            regularRectTransform = template ?? regularRectTransform;
    }

    protected virtual void CopyRectTransformValues(Rectangle template) => Rect?.CopyFrom(template);

    protected override void Apply(bool small)
    {
        // With only one template set nothing moves, not even on the screen it is for.
        if (Template(small, smallRectTransform, regularRectTransform) is { } template)
            CopyRectTransformValues(template);
    }
}

/// <summary>Takes the position only.</summary>
public sealed class SwitchRectPositionOnBreakpoint_core : SwitchRectTransformValuesOnBreakpoint_core
{
    protected override void CopyRectTransformValues(Rectangle template) => Place.LocalPosition = template.LocalPosition;
}

/// <summary>The own scale by the class of the screen.</summary>
public sealed class SwitchScaleOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public float regularScreenScale = 1, smallScreenScale = 1;

    /// <summary>
    /// One number serves all three axes.
    /// </summary>
    protected override void Apply(bool small) => Place.LocalScale = new Vector3(small ? smallScreenScale : regularScreenScale);
}
