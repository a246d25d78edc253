namespace Client;

/// <summary>The rows of a list that is read again and again.</summary>
public static class ReusedRows
{
    /// <summary>
    /// Each thing keeps its row, and with it the focus, wherever it stands now. A click that comes at once after a change was meant for
    /// what lay there before, and does nothing.
    /// </summary>
    public static void Follow<TRow, T>(this List<TRow> rows, IEnumerable<T> things, Func<TRow, T, bool> isOf, Func<TRow> build)
        where TRow : Component
    {
        TRow[] before = [.. rows];
        List<TRow> left = [.. rows];
        rows.Clear();
        foreach (var thing in things)
        {
            var its = left.Find(row => isOf(row, thing)) ?? build();
            left.Remove(its);
            rows.Add(its);
        }

        if (rows.SequenceEqual(before))
            return;
        left.ForEach(row => Objects.Destroy(row.Object.Hidden()));
        var column = rows.Concat(before).First().Object.Parent!;
        var top = column.Children.Count - rows.Count;
        foreach (var (place, row) in rows.Index())
            row.Object.SiblingIndex = top + place;
        Renew(column.GetInParents<ScrollView>(inactive: true)!);
    }

    /// <summary>The row that has the focus on its page, or will have it again when that is free.</summary>
    public static TRow? FocusedRow<TRow>(this Component lists) where TRow : Component =>
        PageOf(lists).LastSelectableComponent?.Object.GetInParents<TRow>(inactive: true);

    /// <summary>A thing whose row has gone may stand in another list now. Then the focus goes there.</summary>
    public static void PassFocus(this Component lists, Component? row, SelectableComponent? other)
    {
        if (row is not null && !Objects.Exists(row) && other is not null)
            PageOf(lists).SetLastSelectableComponent(other);
    }

    private static MainMenuWindowTemplate_core PageOf(Component lists) =>
        lists.Object.GetInParents<MainMenuWindowTemplate_core>(inactive: true)!;

    private static void Renew(ScrollView list)
    {
        var controls = new List<Control>();
        list.Object.GetAllInChildren(controls);
        controls.ForEach(control => control.Renew());
        if (OrvaneInputManager.Instance is { ShouldShowSelection: true, CurrentSelectedComponent: { } focus }
            && focus.Object.IsWithin(list.Object)
            && list.Viewport!.ContainsWorld(focus.Rect!.WorldCentre.AsVector2())) // who has scrolled on reads on
            ScrollIntoView.Show(focus.Rect);
    }
}
