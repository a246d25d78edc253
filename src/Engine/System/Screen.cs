using Engine.Platform;

namespace Engine;

/// <summary>The window's size and how it stands on the screen.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1920;
    public static int Height { get; private set; } = 1080;

    /// <summary>Dots an inch; 0 when unknown.</summary>
    public static float Dpi { get; set; }

    /// <summary>The size changes between frames only.</summary>
    internal static void TakeSize(IWindow window) => (Width, Height) = (window.Width, window.Height);
}
