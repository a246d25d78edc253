namespace Engine;

/// <summary>A sound that can be played. Long ones are read bit by bit while they are heard.</summary>
public sealed class Clip
{
    internal Clip(string name, float length, string file = "")
    {
        Name = name;
        Length = length;
        File = file;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal string File { get; }
}
