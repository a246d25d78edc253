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

    /// <summary>Two digits, or one in the middle.</summary>
    internal static ImageNumber Build(SceneObject parent, float height) => SceneObject.New<ImageNumber>("Digits", parent, number =>
    {
        number.Rect!.SizeDelta = new Vector2(60, height + 4);
        number.Object.Add<LinearGroup>(row =>
        {
            row.Axis = Axis.X;
            row.Align = Align.MiddleCentre;
            row.Spacing = -12;
        });
        number.NumberImages = [AddDigit(), AddDigit()];
        number.DefaultTextSize = height;

        Image AddDigit() => SceneObject.New<Image>("Digit", number.Object, digit => digit.CatchesPointer = false);
    });

    protected override string GetNumberSpriteName(int digit) => $"digit_{(Type == FontType.Din ? "din_" : "")}{digit}";

    /// <summary>There are no pictures for signs.</summary>
    protected override string GetCharSpriteName(char character) => "";

    protected override string GetAtlasName() => Bare ? CardParts.AtlasName : SpritesManager.DigitsAtlasName;

    protected override float GetFontSize() => Type == FontType.Din && !Bare ? 70 : 94;
}
