/*
 * Collects rectangles and labels that have changed and works them off in rounds. MarkDirty queues
 * what must be arranged, MayHaveResized what must be checked for a new size, and TextChanged
 * labels; Now empties these queues. A round climbs from each marked rectangle to the topmost group
 * that depends on it, arranges that root along X and then along Y, and tells rectangles their new
 * sizes, which may mark more for the next round. The WaitsFor flags keep the queues free of
 * duplicates, so a flag has to be cleared when its entry is worked off.
 */
namespace Engine;

/// <summary>The pass that measures and places everything flat. Only what changed is visited.</summary>
public static class Layout
{
    /// <summary>
    /// Limits the rounds in Now and in ArrangeAll alike, so that listeners or texts which keep
    /// changing one another cannot hang the frame. What is still queued then stays for the next
    /// call.
    /// </summary>
    private const int MostRounds = 4;

    private static readonly List<Rectangle> Roots = [];
    /// <summary>
    /// Kept in pairs that are swapped, so that one list can fill while the other is walked.
    /// </summary>
    private static List<Rectangle> _resized = [], _resizedLater = [];
    private static List<Rectangle> _marked = [], _work = [];
    private static List<Label> _texts = [], _textWork = [];
    /// <summary>
    /// The number of the present step along each axis; a measurement stored under another number is
    /// out of date.
    /// </summary>
    private static int _passX, _passY;
    private static bool _telling, _isLayingTexts;

    /// <summary>True while sizes are being set, so that reactors can stay out.</summary>
    public static bool IsRunning { get; private set; }

    /// <summary>Carries out at once what the frame's layout phase would do.</summary>
    /// <param name="root">What the caller wants to read then. All the rest that has changed is arranged, too: it has to be anyway.</param>
    public static void Now(Rectangle? root = null)
    {
        // A listener may call this in the middle of the pass, whose lists are being walked just
        // then.
        if (IsRunning)
            return;
        // A text may change itself when it learns where its lines end, which may move everything once more.
        for (var round = 0; round < MostRounds; round++)
        {
            ArrangeAll();
            // A call from within a label's LayOut only arranges; the outer loop takes up newly
            // queued texts itself.
            if (_texts.Count == 0 || _isLayingTexts)
                return;
            LayTexts();
        }
    }

    public static void MarkDirty(Rectangle? r)
    {
        if (r is null || r.WaitsForLayout)
            return;
        r.WaitsForLayout = true;
        _marked.Add(r);
    }

    internal static void MayHaveResized(Rectangle r)
    {
        // Inactive objects are left out here; LayoutPart reports them when they are activated.
        if (r.WaitsForSize || r.Object is not { ActiveInHierarchy: true })
            return;
        r.WaitsForSize = true;
        (_telling ? _resizedLater : _resized).Add(r); // what a listener resizes is laid out in the next round
    }

    internal static void TextChanged(Label label)
    {
        if (label.WaitsForLayout)
            return;
        label.WaitsForLayout = true;
        _texts.Add(label);
    }

    internal static float Along(Vector2 v, Axis axis) => axis == Axis.X ? v.X : v.Y;

    internal static bool IsIgnored(Rectangle r)
    {
        foreach (var component in r.Object.ComponentArray)
        {
            if (component is LayoutElement { Ignore: true, IsOn: true })
                return true;
        }

        return false;
    }

    /// <summary>What the components of an object ask for. Worked out once in each step of the pass.</summary>
    internal static LayoutSizes Measure(Rectangle r, Axis axis)
    {
        if (axis == Axis.X)
        {
            // Groups ask for the same child several times in a step, while measuring and while
            // placing; only the first time are its components asked.
            if (r.MeasuredInX != _passX)
            {
                r.MeasuredX = AskAll(r, axis);
                r.MeasuredInX = _passX;
            }
            return r.MeasuredX;
        }

        if (r.MeasuredInY != _passY)
        {
            r.MeasuredY = AskAll(r, axis);
            r.MeasuredInY = _passY;
        }
        return r.MeasuredY;
    }

    /// <summary>The size of an object that no group above sets.</summary>
    internal static float OwnSize(Rectangle r, Axis axis)
    {
        // The fitter goes first, because it may change the size that is read next.
        r.Flat.Fitter?.Apply(axis);
        return Math.Max(0, Along(r.Size, axis));
    }

    internal static void Reset()
    {
        _resized.Clear();
        _resizedLater.Clear();
        _marked.Clear();
        _texts.Clear();
        IsRunning = false;
    }

    private static LayoutSizes AskAll(Rectangle r, Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        int minBy = int.MinValue, preferredBy = int.MinValue, flexibleBy = int.MinValue;
        // For Y this is the width, which the X step has settled by now.
        var across = axis == Axis.X ? r.Size.Y : r.Size.X;
        foreach (var component in r.Object.ComponentArray)
        {
            if (component is not ILayoutSource source || !component.IsOn)
                continue;
            var priority = source.LayoutPriority;
            var wish = source.Measure(axis, across);
            Take(wish.Min, priority, ref min, ref minBy);
            Take(wish.Preferred, priority, ref preferred, ref preferredBy);
            Take(wish.Flexible, priority, ref flexible, ref flexibleBy);
        }

        // The preferred size is never below the least one: min 50 and preferred 30 give 50 for
        // both.
        return new LayoutSizes(min, Math.Max(min, preferred), flexible);

        static void Take(float value, int priority, ref float best, ref int bestPriority)
        {
            // Each of the three values is decided by itself, and a negative one never counts. If a
            // group of priority 0 says 80 and an element of priority 1 says 50, 50 wins; if the
            // element says -1, the 80 stays.
            if (value < 0 || priority < bestPriority || priority == bestPriority && value <= best)
                return;
            (best, bestPriority) = (value, priority);
        }
    }

    private static void ArrangeAll()
    {
        IsRunning = true;
        try
        {
            for (var round = 0; round < MostRounds && (_marked.Count > 0 || _resized.Count > 0); round++)
            {
                ArrangeMarked();
                TellSizes();
            }
        }
        finally
        {
            // Also after an exception, or Now would return at once from then on.
            IsRunning = false;
        }
    }

    private static void ArrangeMarked()
    {
        (_marked, _work) = (_work, _marked);
        foreach (var r in _work)
        {
            // Cleared before anything is arranged, so that a change made meanwhile can mark it
            // again for the next round.
            r.WaitsForLayout = false;
            // Marked rectangles often share a root, which is arranged just once. Without a group
            // or fitter there is nothing to do.
            if (r.Object.ActiveInHierarchy && RootOf(r) is { } root && !Roots.Contains(root))
                Roots.Add(root);
        }

        _work.Clear();
        foreach (var root in Roots)
        {
            // A new number for each root and axis discards older measurements. X is finished for
            // the whole tree before Y begins, since heights can depend on widths, as the rows of a
            // grid do.
            _passX++;
            root.Flat.Fitter?.Apply(Axis.X);
            Arrange(root, Axis.X);
            _passY++;
            root.Flat.Fitter?.Apply(Axis.Y);
            Arrange(root, Axis.Y);
        }

        Roots.Clear();
    }

    // What a rectangle asks for may change all groups above it.
    private static Rectangle? RootOf(Rectangle r)
    {
        // With a group inside a group, a mark on the innermost child leads to the outer group. The
        // climb ends at a parent without a group, or at an ignored rectangle, whose wishes do not
        // matter above.
        while (r.Object.Parent?.Rect is { Flat.Group: not null } parent && !IsIgnored(r))
            r = parent;
        return r.Flat.Group is null && r.Flat.Fitter is null ? null : r;
    }

    private static void Arrange(Rectangle r, Axis axis)
    {
        r.Flat.Group?.Arrange(axis);
        // Both axes are done now; TellSizes compares with this to see whether the contents must be
        // arranged again.
        if (axis == Axis.Y)
            r.ArrangedSize = r.Size;
        if (r.Flat.Group is null)
            return;
        // Children come after their parent, because their groups divide the room it has just given
        // them.
        var children = r.Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { ActiveSelf: true, Rect: { } child } && (child.Flat.Group is not null || child.Flat.Fitter is not null)
                && !IsIgnored(child))
                Arrange(child, axis);
        }
    }

    private static void TellSizes()
    {
        for (var i = 0; i < _resized.Count; i++) // the list grows while sizes pass down
        {
            var r = _resized[i];
            r.WaitsForSize = false;
            var size = r.Size;
            // A size that was changed and changed back is not told. ToldSize starts as NaN, which
            // equals nothing, so the first size always gets through.
            if (!r.Object.ActiveInHierarchy || size == r.ToldSize)
                continue;
            r.ToldSize = size;
            if ((r.Flat.Group is not null || r.Flat.Fitter is not null) && size != r.ArrangedSize)
                MarkDirty(r);
            // A size other than the one the group gave was set from elsewhere, so the group has to
            // place its children anew.
            if (r.Object.Parent?.Rect is { Flat.Group: not null } parent && size != r.GivenSize && !IsIgnored(r))
                MarkDirty(parent);
            r.Flat.Graphic?.Resized();
            var children = r.Object.Children;
            for (var k = 0; k < children.Count; k++)
            {
                // Only a child with separate anchors takes its size from the parent; otherwise its
                // size is the size delta alone.
                if (children[k] is { ActiveSelf: true, Rect: { } child } && child.AnchorMin != child.AnchorMax)
                    MayHaveResized(child);
            }

            // From here on new entries go to _resizedLater; otherwise a listener that keeps
            // resizing could make this loop endless.
            _telling = true;
            foreach (var component in r.Object.ComponentArray)
            {
                if (component.IsOn)
                    component.TellRectangleChanged();
            }

            _telling = false;
        }

        _resized.Clear();
        (_resized, _resizedLater) = (_resizedLater, _resized);
    }

    private static void LayTexts()
    {
        _isLayingTexts = true;
        (_texts, _textWork) = (_textWork, _texts);
        try
        {
            foreach (var label in _textWork)
            {
                // Cleared before LayOut, so that a label which changes itself there can queue
                // again, in the list that is not being walked.
                label.WaitsForLayout = false;
                if (label.IsOn)
                    label.LayOut();
            }
        }
        finally
        {
            _textWork.Clear();
            _isLayingTexts = false;
        }
    }
}
