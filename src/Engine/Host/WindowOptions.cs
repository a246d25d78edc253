namespace Engine;

/// <summary>How the window starts.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>Runs as fast as it can, for measuring.</summary>
    public bool Uncapped { get; init; }
}
