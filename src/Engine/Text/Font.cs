namespace Engine;

[Flags]
public enum FontStyle { Normal, Bold, Italic, BoldItalic }

/// <summary>A type face by name. The files behind it are read when the first text needs them.</summary>
public sealed class Font(string name)
{
    /// <summary>What texts are set in where nothing else is said.</summary>
    public static readonly Font Default = new("Text");

    internal const string UsualHanForms = "sc";

    private readonly FontFace?[] _faces = new FontFace?[4];
    private string _forms = "";

    /// <summary>
    /// Japanese ("jp"), simplified ("sc") and traditional Chinese ("tc") write many of their characters differently. This is how new
    /// texts do.
    /// </summary>
    public static string HanForms { get; set; } = UsualHanForms;

    public string Name { get; } = name;

    /// <summary>None for an unknown font: its texts draw nothing.</summary>
    internal FontFace? Face(FontStyle style)
    {
        if (_forms != HanForms)
        {
            Array.Clear(_faces);
            _forms = HanForms;
        }

        return _faces[(int)style] ??= FontLibrary.Face(Name, style);
    }

    /// <summary>The text without the characters that this font can't draw.</summary>
    public string KeepDrawn(string text)
    {
        var face = Face(FontStyle.Normal);
        return face is null || text.All(char.IsAscii)
            ? text
            : string.Concat(text.EnumerateRunes().Where(character => !face.Find(character.Value).IsMissing));
    }

    /// <summary>The characters that not every font in that folder can draw in these forms.</summary>
    public static List<int> FindMissing(string folder, IEnumerable<int> characters, string hanForms = UsualHanForms) =>
        FontLibrary.FindMissing(folder, characters, hanForms);

    public override string ToString() => Name;
}
