namespace Client;

/// <summary>What the windows of choices have in common: how they come and go, their panel and their title.</summary>
internal static class WindowFrame
{
    private const float AboveCentre = 60;

    public static bool IsPopUpVisible => false;

    /// <summary>A closed window that fades in and grows a little when it opens.</summary>
    /// <param name="parent">The canvas.</param>
    /// <param name="size">That of the body, which stands in the middle of the screen.</param>
    /// <param name="shaded">Whether what lies below it is dark and cannot be clicked.</param>
    /// <param name="fill">Gets the window and its body.</param>
    public static T Build<T>(SceneObject parent, Vector2 size, bool shaded, Action<T, SceneObject> fill) where T : ViewController, new() =>
        SceneObject.New<T>(typeof(T).Name, parent, window =>
        {
            var o = window.Object;
            o.Rect!.Stretch();
            if (shaded)
                Ui.Picture(o, "Shade", "", Theme.Ink.WithAlpha(0.55f)).CatchesPointer = true;
            var place = SceneObject.New("Place", o, p => FightLook.Pin(p.Rect, FightLook.Middle, 0, AboveCentre, 0, 0));
            var body = SceneObject.New("Body", o, b => FightLook.Pin(b.Rect, FightLook.Middle, 0, AboveCentre, size.X, size.Y));
            window.view = o.Add<BaseMinimizedView>(view =>
            {
                view.overlayAnimatedLayout = o.Add<AnimatedLayout>();
                view.mainWindowAnimatedLayout = body.Add<AnimatedLayout>();
                view.openedWindowTargetAnimatedLayout = place.Add<AnimatedLayout>();
                view.closedWindowTargetAnimatedLayout = view.openedWindowTargetAnimatedLayout;
                view.minimisedWindowTargetAnimatedLayout = view.openedWindowTargetAnimatedLayout;
                view.ClosedScale = 0.96f;
                view.MinimisedScale = 0.96f;
            });
            fill(window, body);
            o.SetActive(false);
        });

    /// <summary>Makes an object a panel with a ribbon on its upper edge.</summary>
    /// <returns>The title.</returns>
    public static Label TitledPanel(SceneObject o)
    {
        Ui.Picture(o, "Ground", "plate", Theme.Night).CatchesPointer = true;
        Ui.Picture(o, "Panel", "panel", Color.White).Stretch(-Theme.ShadowMargin);
        var ribbon = SceneObject.New("Ribbon", o, r => FightLook.Pin(r.Rect, FightLook.Top, 0, 26, 400, 60));
        Ui.Picture(ribbon, "Tail", "ribbon-tail", Theme.Rust).Place(new(0, 0.5f), new(-14, -12), new(70)).Mirror = Mirror.X;
        Ui.Picture(ribbon, "Tail", "ribbon-tail", Theme.Rust).Place(new(1, 0.5f), new(14, -12), new(70));
        Ui.Picture(ribbon, "Band", "ribbon", Theme.Rust).Stretch(-Theme.ShadowMargin);
        var title = FightLook.PaintedText(ribbon, "Title", 28, "Capitals");
        title.Rect!.Stretch(16, 4, 16, 4);
        return title;
    }
}
