namespace Core;

/// <summary>Scrolls a list so that one of its entries is seen.</summary>
public static class ScrollIntoView
{
    private const float Air = 16;

    /// <summary>Scrolls at once, and just far enough, to show the entry.</summary>
    public static void Show(Rectangle? entry)
    {
        if (ListOf(entry) is { } list && FindGoal(list, entry!, middle: false) is { } goal)
        {
            list.Stop();
            list.Normalized = list.Normalized with { Y = goal };
        }
    }

    /// <summary>An entry that takes the focus and sticks out of its list glides to the middle.</summary>
    public static void ScrollIfNeeded(SelectableComponent focus)
    {
        if (ListOf(focus.Rect) is { } list && list.Object.Get<SelectableScroll>()?.selectableToIgnore != focus
            && FindGoal(list, focus.Rect!, middle: true) is { } goal)
            list.GlideBy(new Vector2(0, (list.Normalized.Y - goal) * SpareHeight(list)));
    }

    // A carousel moves freely and centres its entries itself.
    private static ScrollView? ListOf(Rectangle? entry) =>
        entry?.Object.Parent?.GetInParents<ScrollView>() is { Content: not null, Vertical: true } list ? list : null;

    private static Rectangle WindowOf(ScrollView list) => list.Viewport ?? list.Rect!;

    private static float SpareHeight(ScrollView list) => list.Content!.Size.Y - WindowOf(list).Size.Y;

    /// <returns>None when the list needn't move.</returns>
    private static float? FindGoal(ScrollView list, Rectangle entry, bool middle)
    {
        Layout.Now();
        var (seen, wanted, scale) = (WindowOf(list).WorldBox(), entry.WorldBox(), WindowOf(list).WorldScale.Y);
        var up = Math.Max(0, (wanted.Top - seen.Top) / scale + Air) - Math.Max(0, (seen.Y - wanted.Y) / scale + Air);
        if (SpareHeight(list) <= 0 || up == 0)
            return null;
        if (middle)
            up = (wanted.Centre.Y - seen.Centre.Y) / scale;
        return Math.Clamp(list.Normalized.Y + up / SpareHeight(list), 0, 1);
    }
}
