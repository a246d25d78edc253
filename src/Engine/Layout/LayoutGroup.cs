namespace Engine;

/// <summary>Arranges the active children of its object. Where it is disabled, they stand where they are put.</summary>
public abstract class LayoutGroup : Component, ILayoutSource
{
    private Padding _padding;
    private Align _align;

    public Padding Padding { get => _padding; set => Write(ref _padding, value); }

    /// <summary>Where the children stand when they leave room.</summary>
    public Align Align { get => _align; set => Write(ref _align, value); }

    int ILayoutSource.LayoutPriority => 0;

    internal override bool NeedsRectangle => true;

    // Groups measure one another, so each needs a list of its own for a moment.
    private static readonly Stack<List<Rectangle>> Lists = new();

    public abstract LayoutSizes Measure(Axis axis, float otherAxisSize);

    /// <summary>Sets the children's places and, as far as asked, sizes along an axis.</summary>
    internal abstract void Arrange(Axis axis);

    internal override void SwitchedOn()
    {
        Rect!.Flat.Group = this;
        Layout.MarkDirty(Rect);
    }

    internal override void SwitchedOff()
    {
        if (Rect is { } rect && rect.Flat.Group == this)
            rect.Flat.Group = null;
        Layout.MarkDirty(Rect);
        for (var i = 0; i < Object.Children.Count; i++)
            Layout.MarkDirty(Object.Children[i].Rect); // on their own from now on
    }

    private protected void CopyBaseTo(LayoutGroup copy)
    {
        copy._padding = _padding;
        copy._align = _align;
    }

    private protected void Write<T>(ref T field, T value) where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsOn)
            Layout.MarkDirty(Rect);
    }

    /// <summary>The children that count; the list goes back with <see cref="GiveBack"/>.</summary>
    private protected List<Rectangle> TakeChildren()
    {
        var list = Lists.Count > 0 ? Lists.Pop() : [];
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { ActiveSelf: true, Rect: { } rect } && !Layout.IsIgnored(rect))
                list.Add(rect);
        }

        return list;
    }

    private protected static void GiveBack(List<Rectangle> list)
    {
        list.Clear();
        Lists.Push(list);
    }

    /// <summary>0, one half or 1: how much of the room that is left lies before the children, from the left or from the top.</summary>
    private protected float Share(Axis axis) => (axis == Axis.X ? (int)_align % 3 : (int)_align / 3) / 2f;

    private protected float PaddingBefore(Axis axis) => axis == Axis.X ? _padding.Left : _padding.Top;

    /// <param name="child">The child to place.</param>
    /// <param name="axis">The axis to place it along.</param>
    /// <param name="from">Distance from the left or upper edge.</param>
    /// <param name="size">Its size there.</param>
    /// <param name="setSize">Whether the group decides the size.</param>
    private protected static void Put(Rectangle child, Axis axis, float from, float size, bool setSize)
    {
        var corner = new Vector2(0, 1);
        var anchored = child.AnchoredPosition;
        var pivot = child.Pivot;
        if (child.AnchorMin != corner || child.AnchorMax != corner)
        {
            var present = child.Size;
            child.AnchorMin = child.AnchorMax = corner;
            child.SizeDelta = present;
        }

        if (axis == Axis.X)
            anchored.X = from + size * pivot.X;
        else
            anchored.Y = -from - size * (1 - pivot.Y);
        child.AnchoredPosition = anchored;
        if (setSize)
            child.SetSize(axis, size);
        if (axis == Axis.X)
            child.GivenSize.X = size;
        else
            child.GivenSize.Y = size;
    }
}
