/*
 * Draws a number or text as a row of digit pictures centred on the component. AddPlaces has to
 * make the row first, because Show ignores a text longer than the row. SetNumber and SetText store
 * what is wanted and hand it to Show, which sets the pictures and then has Centre place them.
 * BecameActive draws the stored value again.
 */
namespace Client;

/// <summary>A short number in the world, drawn with digit pictures side by side.</summary>
public sealed class SpriteNumber : Component
{
    public const int None = -1;
    private const float Overlap = 0.06f;

    private readonly List<SpriteView> _numberSprites = [];
    private int _number = None;
    private string? _numberText;

    /// <summary>Makes the places for digits, from left to right.</summary>
    public void AddPlaces(int count, int layer)
    {
        for (var i = 0; i < count; i++)
        {
            SceneObject.New("Digit", Object, o =>
            {
                _numberSprites.Add(o.Add<SpriteView>(v =>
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
        get => _numberSprites.Count > 0 ? _numberSprites[0].Color : Color.White;
        set
        {
            foreach (var sprite in _numberSprites)
                sprite.Color = value;
        }
    }

    /// <summary>No number leaves the old digits where they are; <see cref="Clear"/> takes them away.</summary>
    public void SetNumber(int value)
    {
        // Drawing is skipped for an unchanged number. SetText resets the number to None, so after
        // a text the same number is drawn again.
        if (value == _number)
            return;
        (_number, _numberText) = (value, null);
        if (_number != None)
            Show($"{_number}");
    }

    public void SetText(string text)
    {
        (_number, _numberText) = (None, text);
        Show(text);
    }

    public void Clear() => SetText("");

    protected override void BecameActive() => Show(_numberText is { Length: > 0 } text ? text : _number != None ? $"{_number}" : "");

    private void Show(string text)
    {
        if (text.Length > _numberSprites.Count)
            return;
        for (var i = 0; i < _numberSprites.Count; i++)
        {
            if (i < text.Length && char.IsAsciiDigit(text[i]))
            {
                _numberSprites[i].Sprite = Resources.Sprite("Digits", $"digit_din_{text[i]}");
                _numberSprites[i].Object.SetActive(true);
            }
            else if (i >= text.Length)
            {
                _numberSprites[i].Object.SetActive(false);
            }
        }

        // This comes after the pictures are set, since the widths are read from them.
        Centre(text.Length);
    }

    /// <summary>
    /// Each digit counts as its width less the overlap. Two digits 0.5 wide count 0.44 each, so the
    /// row starts at -0.44 and their middles lie at -0.22 and 0.22.
    /// </summary>
    private void Centre(int length)
    {
        var width = 0f;
        for (var i = 0; i < length; i++)
            width += WidthOf(i);
        var left = -width / 2;
        for (var i = 0; i < length; i++)
        {
            _numberSprites[i].Place.LocalPosition = new Vector3(left + WidthOf(i) / 2, 0, 0);
            left += WidthOf(i);
        }

        float WidthOf(int place) => _numberSprites[place].Bounds.Width - Overlap;
    }
}
