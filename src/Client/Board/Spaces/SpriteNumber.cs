namespace Client;

/// <summary>A short number in the world, drawn with digit pictures side by side.</summary>
public sealed class SpriteNumber : Component
{
    public const int None = -1;
    private const float Overlap = 0.06f;

    private readonly List<SpriteView> numberSprites = [];
    private int number = None;
    private string? numberText;

    /// <summary>Makes the places for digits, from left to right.</summary>
    public void AddPlaces(int count, int layer)
    {
        for (var i = 0; i < count; i++)
        {
            SceneObject.New("Digit", Object, o =>
            {
                numberSprites.Add(o.Add<SpriteView>(v =>
                {
                    v.Order = layer;
                    v.FacesCamera = true;
                    v.Shines = true;
                }));
                o.SetActive(false);
            });
        }
    }

    public Color Color
    {
        get => numberSprites.Count > 0 ? numberSprites[0].Color : Color.White;
        set
        {
            foreach (var sprite in numberSprites)
                sprite.Color = value;
        }
    }

    /// <summary>No number leaves the old digits where they are; <see cref="Clear"/> takes them away.</summary>
    public void SetNumber(int value)
    {
        if (value == number)
            return;
        (number, numberText) = (value, null);
        if (number != None)
            Show($"{number}");
    }

    public void SetText(string text)
    {
        (number, numberText) = (None, text);
        Show(text);
    }

    public void Clear() => SetText("");

    protected override void BecameActive() => Show(numberText is { Length: > 0 } text ? text : number != None ? $"{number}" : "");

    private void Show(string text)
    {
        if (text.Length > numberSprites.Count)
            return;
        for (var i = 0; i < numberSprites.Count; i++)
        {
            if (i < text.Length && char.IsAsciiDigit(text[i]))
            {
                numberSprites[i].Sprite = Resources.Sprite("Digits", $"digit_din_{text[i]}");
                numberSprites[i].Object.SetActive(true);
            }
            else if (i >= text.Length)
            {
                numberSprites[i].Object.SetActive(false);
            }
        }

        Centre(text.Length);
    }

    private void Centre(int length)
    {
        var width = 0f;
        for (var i = 0; i < length; i++)
            width += WidthOf(i);
        var left = -width / 2;
        for (var i = 0; i < length; i++)
        {
            numberSprites[i].Place.LocalPosition = new Vector3(left + WidthOf(i) / 2, 0, 0);
            left += WidthOf(i);
        }

        float WidthOf(int place) => numberSprites[place].Bounds.Width - Overlap;
    }
}
