namespace Engine;

[Flags]
public enum FontStyle { Normal, Bold, Italic, BoldItalic }

/// <summary>A type face by name. The files behind it are read when the first text needs them.</summary>
public sealed class Font(string name)
{
    /// <summary>What texts are set in where nothing else is said.</summary>
    public static readonly Font Default = new("Text");

    private readonly FontFace?[] _faces = new FontFace?[4];

    public string Name { get; } = name;

    /// <summary>None for an unknown font: its texts draw nothing.</summary>
    internal FontFace? Face(FontStyle style) => _faces[(int)style] ??= FontLibrary.Face(Name, style);

    /// <summary>The characters that not every font in that folder can draw.</summary>
    public static List<int> FindMissing(string folder, IEnumerable<int> characters) => FontLibrary.FindMissing(folder, characters);

    public override string ToString() => Name;
}
