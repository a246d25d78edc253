namespace Client;

/// <summary>A rectangle on a page that reaches to the edges of the window, for what must not end with the page.</summary>
public sealed class BeyondPage : Component
{
    public static SceneObject Build(SceneObject page, Action<SceneObject> build) =>
        SceneObject.New<BeyondPage>("Whole Window", page, room => build(room.Pin(width: Page.Size.X, height: Page.Size.Y).Object)).Object;

    protected override void AfterUpdates()
    {
        var room = Object.GetInParents<Page>()!.Object.Parent!.Rect!.Size;
        if (room.X > 0 && room.Y > 0)
            Rect!.SizeDelta = room * Math.Max(Page.Size.X / room.X, Page.Size.Y / room.Y);
    }
}
