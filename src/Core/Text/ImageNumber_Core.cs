namespace Core;

/// <summary>A number, or a short text, with a picture for each character. What stands in brackets may have a color of its own.</summary>
public abstract class ImageNumber_Core : Component
{
    private int number = -1;
    private string? numberText;
    private string cachedText = "";
    private bool requireUpdate = true;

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
        if (value == number)
            return;
        (number, numberText) = (value, null);
        if (value != -1)
            updateText($"{value}");
    }

    public int GetNumber() => number;

    public void SetText(string? text)
    {
        (number, numberText) = (-1, text);
        updateText(text);
    }

    public void SetColors(Color color) => SetColors(color, color);

    public void SetColors(Color color, Color inBrackets)
    {
        (DefaultColor, ColorInBrackets, requireUpdate) = (color, inBrackets, true);
        refresh();
    }

    public void SetDefaultTextSize(float size) => DefaultTextSize = size;

    protected abstract string getNumberSpriteName(int digit);

    protected abstract string getCharSpriteName(char character);

    protected virtual string getAtlasName() => SpritesManager_core.UIAtlasName;

    protected virtual float getFontSize() => DefaultFontSize;

    protected override void BecameActive() => refresh();

    private void refresh() => updateText(!string.IsNullOrEmpty(numberText) ? numberText : number == -1 ? "" : $"{number}");

    private void updateText(string? text)
    {
        text ??= "";
        if (text == cachedText && !requireUpdate)
            return;
        if (text.Length <= NumberImages.Count)
            draw(text);
        (cachedText, requireUpdate) = (text, false);
    }

    private void draw(string text)
    {
        var color = DefaultColor;
        for (var i = 0; i < NumberImages.Count; i++)
        {
            if (i < text.Length && text[i] == '(')
                color = ColorInBrackets;
            if (NumberImages[i] is { } image)
            {
                image.Object.SetActive(i < text.Length);
                if (i < text.Length)
                    draw(image, text[i], color);
            }

            if (i < text.Length && text[i] == ')')
                color = DefaultColor;
        }
    }

    private void draw(Image image, char character, Color color)
    {
        var name = char.IsAsciiDigit(character) ? getNumberSpriteName(character - '0') : getCharSpriteName(character);
        if (name.Length > 0)
            image.Sprite = SpritesManager_core.GetSprite(name, getAtlasName());
        if (image.Sprite is { } sprite)
        {
            var height = sprite.Size.Y / getFontSize() * DefaultTextSize;
            image.Rect!.SetSize(new Vector2(AutoWidth ? sprite.Size.X / sprite.Size.Y * height : image.Rect.Size.X, height));
        }

        image.Color = color;
    }
}
