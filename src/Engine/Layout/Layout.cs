namespace Engine;

/// <summary>The pass that measures and places everything flat.</summary>
public static class Layout
{
    public static bool IsRunning => false;

    /// <summary>Carries out at once what the frame's layout phase would do.</summary>
    public static void Now(Rectangle? root = null) { }

    public static void MarkDirty(Rectangle r) { }
}
