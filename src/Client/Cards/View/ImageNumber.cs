namespace Client;

/// <summary>The carved digits of values and health.</summary>
public sealed class ImageNumber : ImageNumber_Core
{
    public enum FontType { Normal, Din }

    [Configured] public FontType Type { get; set; }

    /// <summary>
    /// Without the ink contour, which would fill digits that are black themselves. Seen from the next change of color on.
    /// </summary>
    public bool Bare { get; set; }

    protected override string getNumberSpriteName(int digit) => $"digit_{(Type == FontType.Din ? "din_" : "")}{digit}";

    /// <summary>There are no pictures for signs.</summary>
    protected override string getCharSpriteName(char character) => "";

    protected override string getAtlasName() => Bare ? CardTemplate.AtlasName : SpritesManager.DigitsAtlasName;

    protected override float getFontSize() => Bare ? 94 : Type == FontType.Din ? 70 : 47;
}
