namespace Core;

/// <summary>Scrolls a list just far enough to show one of its entries.</summary>
public static class ScrollIntoView
{
    private const float Air = 16;

    public static void Show(Rectangle? entry, bool softly = false)
    {
        // A carousel moves freely and centres its entries itself.
        if (entry?.Object.Parent?.GetInParents<ScrollView>() is not { Content: { } content, Vertical: true } view)
            return;
        Layout.Now();
        var window = view.Viewport ?? view.Rect!;
        var (seen, wanted, scale) = (window.WorldBox(), entry.WorldBox(), window.WorldScale.Y);
        var spare = content.Size.Y - window.Size.Y;
        var up = Math.Max(0, (wanted.Top - seen.Top) / scale + Air) - Math.Max(0, (seen.Y - wanted.Y) / scale + Air);
        if (spare <= 0 || up == 0)
            return;
        var (now, goal) = (view.Normalized, Math.Clamp(view.Normalized.Y + up / spare, 0, 1));
        view.Stop();
        if (softly)
            view.GlideBy(new Vector2(0, (now.Y - goal) * spare));
        else
            view.Normalized = now with { Y = goal };
    }
}
