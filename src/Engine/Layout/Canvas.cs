namespace Engine;

/// <summary>Shows the rectangles below it on the screen and scales them to the window.</summary>
public class Canvas : Component
{
    public int Order { get; set; }
    public bool OwnOrder { get; set; }
    public Vector2 ReferenceResolution { get; set; }
    public float Match { get; set; }

    /// <summary>Window pixels for one unit of this canvas.</summary>
    public float Factor => 1;

    public Box PixelBox => default;

    /// <summary>Adds every graphic that the pointer can reach at a point of the window, topmost first, over all canvases.</summary>
    public static void Hits(Vector2 screen, List<UiHit> into) { }
}

/// <summary>A graphic under a point of the window.</summary>
public readonly record struct UiHit(Graphic Graphic, Canvas Canvas)
{
    public SceneObject Object => Graphic.Object;
}
