namespace Engine;

[Flags]
public enum FontStyle { Normal, Bold, Italic, BoldItalic }

/// <summary>A type face by name.</summary>
public sealed class Font(string name)
{
    public string Name { get; } = name;
}
