namespace Engine;

/// <summary>A connected gamepad.</summary>
public sealed class Pad
{
    public int Id { get; internal set; }
    public string Name { get; internal set; } = "";
}
