/*
 * Lines the children up along _axis and places each one by itself across it. Measure adds up their
 * wishes along the axis and takes the largest across; Arrange divides the room the rectangle
 * really has. Both read the children through Wish, where one whose size is not controlled counts
 * with the size it has. The control switches decide whether sizes are set, the expand switches
 * whether children take up spare room.
 */
namespace Engine;

/// <summary>Children side by side, or one below the other.</summary>
public class LinearGroup : LayoutGroup, ICopyState
{
    private Axis _axis;
    private float _spacing;
    private bool _controlWidth, _controlHeight, _expandWidth, _expandHeight;

    public Axis Axis { get => _axis; set => Write(ref _axis, value); }
    public float Spacing { get => _spacing; set => Write(ref _spacing, value); }

    /// <summary>The group sets the children's widths; otherwise they keep them.</summary>
    public bool ControlWidth { get => _controlWidth; set => Write(ref _controlWidth, value); }
    public bool ControlHeight { get => _controlHeight; set => Write(ref _controlHeight, value); }

    /// <summary>The children share all of the width.</summary>
    public bool ExpandWidth { get => _expandWidth; set => Write(ref _expandWidth, value); }
    public bool ExpandHeight { get => _expandHeight; set => Write(ref _expandHeight, value); }

    private bool Controls(Axis axis) => axis == Axis.X ? _controlWidth : _controlHeight;
    private bool Expands(Axis axis) => axis == Axis.X ? _expandWidth : _expandHeight;

    public override LayoutSizes Measure(Axis axis, float otherAxisSize)
    {
        float min = 0, preferred = 0, flexible = 0;
        var children = TakeChildren();
        foreach (var child in children)
        {
            var wish = Wish(child, axis);
            // Children that wish for 50 and 80 make 130 along the axis, plus spacing, but 80
            // across it.
            if (axis == _axis)
                (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
            else
                (min, preferred, flexible) =
                    (Math.Max(min, wish.Min), Math.Max(preferred, wish.Preferred), Math.Max(flexible, wish.Flexible));
        }

        // There is one gap fewer than children, and none for an empty group. Flexible is a share
        // and not a length, so padding and gaps are not added to it.
        var rest = Padding.Along(axis) + (axis == _axis ? _spacing * Math.Max(0, children.Count - 1) : 0);
        GiveBack(children);
        return new LayoutSizes(Math.Max(0, min + rest), Math.Max(0, preferred + rest), flexible);
    }

    internal override void Arrange(Axis axis)
    {
        var children = TakeChildren();
        var room = Layout.Along(Rect!.Size, axis) - Padding.Along(axis);
        if (axis == _axis)
            ArrangeAlong(children, axis, room - _spacing * (children.Count - 1));
        else
            ArrangeAcross(children, axis, room);
        GiveBack(children);
    }

    private void ArrangeAlong(List<Rectangle> children, Axis axis, float room)
    {
        // Keeps the division by the number of children below from meeting zero.
        if (children.Count == 0)
            return;
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in children)
        {
            var wish = Wish(child, axis);
            (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
        }

        var control = Controls(axis);
        // Below the preferred sizes all give way by the same share, down to their least sizes.
        var towardsPreferred = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        // Only room beyond all preferred sizes is shared out by the flexible values.
        var left = Math.Max(0, room - preferred);
        // Children that keep their sizes stand in equal cells, as long as they fit there.
        var cell = !control && Expands(axis) && room >= preferred ? room / children.Count : 0;
        // In both cases the children use up the spare room, so nothing is left to align as a
        // block.
        var filled = cell > 0 || control && flexible > 0;
        // Otherwise the rest lies before the first child by its share: room 300, children 200 in
        // all and centred means starting 50 after the padding.
        var at =
            PaddingBefore(axis) + (filled ? 0 : (room - (control ? min + (preferred - min) * towardsPreferred : preferred)) * Share(axis));
        foreach (var child in children)
        {
            var wish = Wish(child, axis);
            if (!control)
            {
                // In a cell the child is aligned for itself: 60 wide in a cell of 100 and centred,
                // it starts 20 in. Its size is left alone.
                Put(child, axis, cell > 0 ? at + (cell - wish.Preferred) * Share(axis) : at, wish.Preferred, false);
                at += Math.Max(cell, cell > 0 ? 0 : wish.Preferred) + _spacing;
                continue;
            }

            // Two children with min 50 and preferred 100 in a room of 150 get halfway, 75 each.
            // With less room than 100 they stay at 50 and stick out.
            var size = wish.Min + (wish.Preferred - wish.Min) * towardsPreferred;
            // With 90 left and flexible values of 1 and 2, the children gain 30 and 60.
            if (flexible > 0)
                size += left * wish.Flexible / flexible;
            Put(child, axis, at, size, true);
            at += size + _spacing;
        }
    }

    private void ArrangeAcross(List<Rectangle> children, Axis axis, float room)
    {
        foreach (var child in children)
        {
            var wish = Wish(child, axis);
            // With room 200, min 50 and preferred 120, a controlled child becomes 120, or 200 if
            // it is flexible. It never gets less than its min, even where that sticks out. The
            // inner Max is there because Math.Clamp throws when the upper limit is below the lower
            // one.
            var size = !Controls(axis) ? wish.Preferred
                : wish.Flexible > 0 ? Math.Max(wish.Min, room)
                : Math.Clamp(room, wish.Min, Math.Max(wish.Min, wish.Preferred));
            Put(child, axis, PaddingBefore(axis) + (room - size) * Share(axis), size, Controls(axis));
        }
    }

    // A child that keeps its size asks for just that.
    private LayoutSizes Wish(Rectangle child, Axis axis)
    {
        if (!Controls(axis))
        {
            var own = Layout.OwnSize(child, axis);
            return new LayoutSizes(own, own, 0);
        }

        var wish = Layout.Measure(child, axis);
        // Expanding gives each child a share of at least 1, so those without a flexible value
        // divide the spare room evenly, while one with 2 still gets twice as much.
        return Expands(axis) ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (LinearGroup)copy;
        CopyBaseTo(c);
        // The fields are set directly, so no layout is marked for each value copied.
        c._axis = _axis;
        c._spacing = _spacing;
        c._controlWidth = _controlWidth;
        c._controlHeight = _controlHeight;
        c._expandWidth = _expandWidth;
        c._expandHeight = _expandHeight;
    }
}
