/*
 * Answers the measuring in Layout with stored numbers and marks its rectangle when one of them
 * changes. The default priority of 1 beats the 0 of a group on the same object, but only for
 * values that are set, since Layout passes over negative ones. Ignore works differently:
 * Layout.IsIgnored looks for it, and the group above then leaves the object out.
 */
namespace Engine;

/// <summary>Sizes written by hand for the layout group above; -1 = unset.</summary>
public class LayoutElement : Component, ILayoutSource, ICopyState
{
    private bool _ignore;
    private float _minWidth = -1, _minHeight = -1, _preferredWidth = -1, _preferredHeight = -1, _flexibleWidth = -1, _flexibleHeight = -1;
    private int _priority = 1;

    /// <summary>The group above leaves this object alone.</summary>
    public bool Ignore
    {
        get => _ignore;
        set
        {
            if (_ignore == value)
                return;
            Write(ref _ignore, value);
            // The mark set by Write does not reach the parent once the object is ignored, because
            // the climb to the root stops there.
            Layout.MarkDirty(Object.Parent?.Rect); // its other children close the gap, or make room
        }
    }

    public float MinWidth { get => _minWidth; set => Write(ref _minWidth, value); }
    public float MinHeight { get => _minHeight; set => Write(ref _minHeight, value); }
    public float PreferredWidth { get => _preferredWidth; set => Write(ref _preferredWidth, value); }
    public float PreferredHeight { get => _preferredHeight; set => Write(ref _preferredHeight, value); }
    public float FlexibleWidth { get => _flexibleWidth; set => Write(ref _flexibleWidth, value); }
    public float FlexibleHeight { get => _flexibleHeight; set => Write(ref _flexibleHeight, value); }
    public int Priority { get => _priority; set => Write(ref _priority, value); }

    int ILayoutSource.LayoutPriority => _priority;

    internal override bool NeedsRectangle => true;

    LayoutSizes ILayoutSource.Measure(Axis axis, float otherAxisSize) => axis == Axis.X
        ? new LayoutSizes(_minWidth, _preferredWidth, _flexibleWidth)
        : new LayoutSizes(_minHeight, _preferredHeight, _flexibleHeight);

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (LayoutElement)copy;
        // Fields are written directly, so copying marks nothing for layout.
        c._ignore = _ignore;
        c._priority = _priority;
        c._minWidth = _minWidth;
        c._preferredWidth = _preferredWidth;
        c._flexibleWidth = _flexibleWidth;
        c._minHeight = _minHeight;
        c._preferredHeight = _preferredHeight;
        c._flexibleHeight = _flexibleHeight;
    }

    internal override void SwitchedOn()
    {
        Layout.MarkDirty(Rect);
        // An ignored object does not lead up to its parent, yet the parent has one child more or
        // less to place.
        if (_ignore)
            Layout.MarkDirty(Object.Parent?.Rect);
    }

    /// <summary>
    /// Needs the same marks: the wishes no longer count, and an ignored object belongs to the group
    /// again.
    /// </summary>
    internal override void SwitchedOff() => SwitchedOn();

    private void Write<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        // While it is off the value is only stored; SwitchedOn marks the rectangle later.
        if (IsOn)
            Layout.MarkDirty(Rect);
    }
}
