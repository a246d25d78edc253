namespace Engine;

/// <summary>Brings pointer, drag, scroll and selection to the components under them.</summary>
public static class EventSystem
{
    public static bool Exists { get; set; }
    public static SceneObject? Selected => null;
    public static float DragThreshold => 10;

    public static void Select(SceneObject? o) { }

    /// <summary>Was anything flat under the pointer when this frame's events began?</summary>
    public static bool PointerOverUi(int finger = -1) => false;

    public static void Hits(Vector2 screen, List<UiHit> into) { }

    public static void Send<TArgs>(SceneObject target, EventKind kind, TArgs args) where TArgs : class { }
}
