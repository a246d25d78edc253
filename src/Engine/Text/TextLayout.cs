namespace Engine;

/// <summary>Where the characters of a label stand, in the label's local units. Indices count the text as stored, tags included.</summary>
public sealed class TextLayout
{
    public static readonly TextLayout Empty = new();

    public float UsedSize => 0;
    public int LineCount => 0;
    public Vector2 Size => default;
    public int LineStart(int line) => 0;
    public int LineOf(int character) => 0;
    public Box CharBox(int character) => default;
    public Vector2 PenCentre(int character) => default;
    public float BaseLine(int line) => 0;
}
