/*
 * Shows a number or a short text by giving each character a sprite, whose name the derived class
 * supplies. SetNumber and SetText each clear what the other has stored, so Refresh can rebuild the
 * current text from whichever is set. Everything passes through UpdateText, which skips a text
 * that is already drawn unless a redraw is required.
 */
namespace Core;

/// <summary>A number, or a short text, with a picture for each character. What stands in brackets may have a color of its own.</summary>
public abstract class ImageNumber_Core : Component
{
    private int _number = -1;
    private string? _numberText;
    private string _cachedText = "";
    /// <summary>
    /// True at first, so that even an empty text is drawn once and hides the pictures.
    /// </summary>
    private bool _requireUpdate = true;

    /// <summary>One for each character that can be shown.</summary>
    [Configured] public IReadOnlyList<Image?> NumberImages { get; set; } = [];

    /// <summary>The width of a picture follows from its proportions.</summary>
    [Configured] public bool AutoWidth { get; set; } = true;

    /// <summary>The height on the screen of a picture that is as high as the font size.</summary>
    [Configured] public float DefaultTextSize { get; set; } = 18;

    [Configured] public float DefaultFontSize { get; set; } = 42;

    internal Color DefaultColor { get; private set; } = Color.White;
    internal Color ColorInBrackets { get; private set; } = Color.White;

    /// <summary>Nothing is redrawn for -1: an empty text hides the digits.</summary>
    public void SetNumber(int value)
    {
        if (value == _number)
            return;
        (_number, _numberText) = (value, null);
        if (value != -1)
            UpdateText($"{value}");
    }

    public int GetNumber() => _number;

    public void SetText(string? text)
    {
        (_number, _numberText) = (-1, text);
        UpdateText(text);
    }

    public void SetColors(Color color) => SetColors(color, color);

    /// <summary>
    /// The text stays the same here, so the redraw has to be demanded or UpdateText would skip it.
    /// </summary>
    public void SetColors(Color color, Color inBrackets)
    {
        (DefaultColor, ColorInBrackets, _requireUpdate) = (color, inBrackets, true);
        Refresh();
    }

    public void SetDefaultTextSize(float size) => DefaultTextSize = size;

    protected abstract string GetNumberSpriteName(int digit);

    protected abstract string GetCharSpriteName(char character);

    protected virtual string GetAtlasName() => SpritesManager_core.UIAtlasName;

    protected virtual float GetFontSize() => DefaultFontSize;

    protected override void BecameActive() => Refresh();

    private void Refresh() => UpdateText(!string.IsNullOrEmpty(_numberText) ? _numberText : _number == -1 ? "" : $"{_number}");

    private void UpdateText(string? text)
    {
        text ??= "";
        if (text == _cachedText && !_requireUpdate)
            return;
        // A text with more characters than there are pictures is not drawn, not even in part.
        if (text.Length <= NumberImages.Count)
            Draw(text);
        (_cachedText, _requireUpdate) = (text, false);
    }

    private void Draw(string text)
    {
        var color = DefaultColor;
        for (var i = 0; i < NumberImages.Count; i++)
        {
            // The color changes before the opening bracket is drawn and back only after the
            // closing one, so both brackets have the inner color: in 12(+3) it covers (+3). Both
            // checks stand outside the test for a picture, so a missing one does not upset the
            // colors.
            if (i < text.Length && text[i] == '(')
                color = ColorInBrackets;
            if (NumberImages[i] is { } image)
            {
                image.Object.SetActive(i < text.Length);
                if (i < text.Length)
                    Draw(image, text[i], color);
            }

            if (i < text.Length && text[i] == ')')
                color = DefaultColor;
        }
    }

    private void Draw(Image image, char character, Color color)
    {
        var name = char.IsAsciiDigit(character) ? GetNumberSpriteName(character - '0') : GetCharSpriteName(character);
        // An empty name leaves the picture the sprite it has.
        if (name.Length > 0)
            image.Sprite = SpritesManager_core.GetSprite(name, GetAtlasName());
        if (image.Sprite is { } sprite)
        {
            // With the default sizes a sprite of 28 by 42 becomes 42 / 42 * 18 = 18 high and, with
            // AutoWidth, 28 / 42 * 18 = 12 wide.
            var height = sprite.Size.Y / GetFontSize() * DefaultTextSize;
            image.Rect!.SetSize(new Vector2(AutoWidth ? sprite.Size.X / sprite.Size.Y * height : image.Rect.Size.X, height));
        }

        image.Color = color;
    }
}
