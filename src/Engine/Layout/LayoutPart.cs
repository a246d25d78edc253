/*
 * Runs the layout in its phase; in any other phase it is run for, it compares the window's size
 * with the last one and tells Canvas of a change. Its life callbacks turn objects that come, go or
 * move into marks for Layout.
 */
namespace Engine;

/// <summary>Carries the layout pass into the frame, and marks what appears, goes or moves to another parent.</summary>
internal sealed class LayoutPart : IFramePhase, IObjectLife
{
    private Vector2 _window = new(Screen.Width, Screen.Height);

    public void Run(Phase phase)
    {
        if (phase == Phase.Layout)
        {
            Layout.Now();
            return;
        }

        var window = new Vector2(Screen.Width, Screen.Height);
        if (window == _window)
            return;
        _window = window;
        Canvas.WindowResized();
    }

    public void Activated(SceneObject o)
    {
        if (o.Rect is not { } rect)
            return;
        // NaN equals no size, so the size is told again even if it is the same as before.
        rect.ToldSize = new Vector2(float.NaN);
        Layout.MayHaveResized(rect);
        rect.LayoutParent = o.Parent?.Rect;
        Layout.MarkDirty(rect.LayoutParent);
        rect.Flat.IsHidden = o.Get<Canvas>() is { Enabled: false };
    }

    public void Deactivated(SceneObject o) => Layout.MarkDirty(o.Rect?.LayoutParent);

    public void Destroyed(SceneObject o) { }

    public void Reparented(SceneObject o)
    {
        Canvas.TreeChanged();
        if (o.Rect is not { } rect)
            return;
        // The former parent is still stored here and must be marked before it is overwritten, so
        // that it closes the gap.
        Layout.MarkDirty(rect.LayoutParent);
        rect.LayoutParent = o.Parent?.Rect;
        Layout.MarkDirty(rect.LayoutParent);
        Layout.MarkDirty(rect);
        Layout.MayHaveResized(rect);
    }
}
