namespace Engine;

/// <summary>A sound that can be played.</summary>
public sealed class Clip
{
    internal Clip(string name, float length)
    {
        Name = name;
        Length = length;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }
}
