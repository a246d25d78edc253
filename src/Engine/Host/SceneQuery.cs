using System.Text;

namespace Engine;

/// <summary>Reads the scene as a player sees it, for tests and scripts.</summary>
public static class SceneQuery
{
    private const float Seen = 0.01f;

    /// <summary>Finds an object by names with / between them; the first may stand anywhere. What is active comes first.</summary>
    public static SceneObject? Find(string path)
    {
        var all = All();
        return all.FirstOrDefault(o => o.ActiveInHierarchy && Is(o, path)) ?? all.FirstOrDefault(o => Is(o, path));

        static bool Is(SceneObject o, string path)
        {
            for (var end = path.Length; ;)
            {
                var start = path.LastIndexOf('/', end - 1) + 1;
                if (!path.AsSpan(start, end - start).SequenceEqual(o.Name))
                    return false;
                if (start == 0)
                    return true;
                if (o.Parent is null)
                    return false;
                o = o.Parent;
                end = start - 1;
            }
        }
    }

    /// <summary>The object whose label shows exactly this text.</summary>
    public static SceneObject? WithText(string text) => All().FirstOrDefault(o => o.Get<Label>()?.Text == text && IsVisible(o));

    /// <summary>Active, not faded out, and inside the masks above and the window.</summary>
    public static bool IsVisible(SceneObject o)
    {
        if (!Objects.Exists(o) || !o.ActiveInHierarchy)
            return false;
        if (o.Rect is null)
            return Objects.MainCamera is { } camera && camera.ToScreen(o.Place.Position) is { Z: > 0 } p
                && IsInWindow(new Vector2(p.X, p.Y));

        var alpha = 1f;
        if (o.Get<Graphic>() is { } graphic)
            alpha = graphic.IsOn ? graphic.Color.A * graphic.Tint.A : 0;
        for (var above = o; above is not null; above = above.Parent)
        {
            if (above.Get<OpacityGroup>() is { IsOn: true } group)
                alpha *= group.Alpha;
            if (above.Get<Canvas>() is { Enabled: false })
                return false;
        }

        return alpha > Seen && !VisibleBox(o).IsEmpty;
    }

    /// <summary>A click in its middle reaches it or something below it, and its control takes clicks.</summary>
    public static bool CanClick(SceneObject o) =>
        IsPartVisible(o) && Covering(o, PointOf(o)) is null && (o.GetInParents<Control>()?.IsInteractable() ?? true);

    /// <summary>The tree as text: names, components, what labels say; inactive objects in brackets.</summary>
    public static string Tree(SceneObject? root = null)
    {
        var text = new StringBuilder();
        if (root is not null)
            Write(root, 0);
        else
            foreach (var o in SceneObject.Roots)
                Write(o, 0);
        return text.ToString();

        void Write(SceneObject o, int depth)
        {
            text.Append(' ', depth * 2).Append(o.ActiveSelf ? o.Name : $"[{o.Name}]");
            foreach (var component in o.Components)
                text.Append(' ').Append(component.Enabled ? component.GetType().Name : $"[{component.GetType().Name}]");
            if (o.Get<Label>() is { } label)
                text.Append(" \"").Append(label.Text.Replace("\n", "\\n")).Append('"');
            text.Append('\n');
            foreach (var child in o.Children)
                Write(child, depth + 1);
        }
    }

    /// <summary>What can be read on the screen, a line for each label.</summary>
    public static string TextsOnScreen() =>
        string.Join('\n', All().Where(o => o.Get<Label>() is { Text.Length: > 0 } && IsVisible(o)).Select(o => o.Get<Label>()!.Text));

    public static string PathOf(SceneObject o) => o.Parent is null ? o.Name : $"{PathOf(o.Parent)}/{o.Name}";

    /// <summary>The middle of what is seen of the object, in window pixels.</summary>
    public static Vector2 PointOf(SceneObject o)
    {
        if (o.Rect is not null)
            return VisibleBox(o).Centre;
        var point = Objects.MainCamera?.ToScreen(o.Place.Position) ?? default;
        return new Vector2(point.X, point.Y);
    }

    /// <summary>What a click at a point of the window would reach.</summary>
    public static SceneObject? At(Vector2 point)
    {
        var hits = new List<UiHit>();
        Canvas.Hits(point, hits);
        return !IsInWindow(point) ? null : hits.Count > 0 ? hits[0].Object : World.Pick(point, out var hit) ? hit.Collider.Object : null;
    }

    /// <summary>Why a click at a point does not reach the object; none when it does.</summary>
    internal static string? Covering(SceneObject o, Vector2 point)
    {
        var hits = new List<UiHit>();
        Canvas.Hits(point, hits);
        if (hits.Count > 0)
            return hits[0].Object.IsWithin(o) ? null : $"{PathOf(hits[0].Object)} lies on top";
        if (World.Pick(point, out var hit))
            return hit.Collider.Object.IsWithin(o) ? null : $"{PathOf(hit.Collider.Object)} lies in front";
        return IsVisible(o) ? "nothing there catches the pointer" : "it is not visible";
    }

    // A control catches the pointer with a clear rectangle, and is seen by its children.
    private static bool IsPartVisible(SceneObject o) => IsVisible(o) || o.Children.Any(IsPartVisible);

    private static Box VisibleBox(SceneObject o)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        o.Rect!.Corners(corners);
        Vector3 low = corners[0], high = corners[0];
        foreach (var corner in corners)
            (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        var box = Box.Between(low.X, low.Y, high.X, high.Y).Intersect(new Box(0, 0, Screen.Width, Screen.Height));
        if (o.Get<Graphic>() is { Maskable: false })
            return box;
        for (var above = o; above is not null; above = above.Parent)
        {
            if (above.Get<RectMask>() is { IsOn: true } mask)
                box = box.Intersect(mask.Opening);
            if (above.Get<Canvas>() is { OwnOrder: true, IsOn: true })
                break; // drawn outside the masks above it
        }

        return box;
    }

    private static bool IsInWindow(Vector2 p) => p.X >= 0 && p.Y >= 0 && p.X <= Screen.Width && p.Y <= Screen.Height;

    private static List<SceneObject> All()
    {
        var all = new List<SceneObject>();
        foreach (var root in SceneObject.Roots)
            Add(root);
        return all;

        void Add(SceneObject o)
        {
            all.Add(o);
            foreach (var child in o.Children)
                Add(child);
        }
    }
}
