namespace Engine;

/// <summary>The window's size and how it stands on the screen.</summary>
public static class Screen
{
    public static int Width { get; internal set; }
    public static int Height { get; internal set; }

    /// <summary>Dots an inch; 0 when unknown.</summary>
    public static float Dpi { get; set; }
}
