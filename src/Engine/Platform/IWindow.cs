namespace Engine.Platform;

/// <summary>The window that the game is shown in.</summary>
public interface IWindow
{
    int Width { get; }
    int Height { get; }
    string Clipboard { get; set; }

    /// <summary>Brings the devices' present state into <paramref name="into"/>.</summary>
    void Read(InputState into);
}

/// <summary>Stands in where there is no window.</summary>
public sealed class NoWindow(int width, int height) : IWindow
{
    public int Width { get; set; } = width;
    public int Height { get; set; } = height;
    public string Clipboard { get; set; } = "";

    public void Read(InputState into) { }
}
