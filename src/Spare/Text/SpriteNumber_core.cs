/*
 * Spreads the digits of a number over a fixed list of sprite views and hides those left over.
 * SetNumber and Clear store the value, and Refresh draws it, also whenever the object becomes
 * active.
 */
namespace Spare;

/// <summary>A number in the world as a centred row of sprites, which a subclass names.</summary>
public class SpriteNumber_core : Component
{
    /// <summary>
    /// Marks an empty row, so -1 itself cannot be shown as a number.
    /// </summary>
    private const int None = -1;

    public float characterWidth = 0.5f, spacing = 0.1f;
    public List<SpriteView> digits = [];

    private int _number = None;

    public void SetNumber(int value)
    {
        _number = value;
        if (value != None)
            Refresh();
    }

    public void Clear()
    {
        _number = None;
        Refresh();
    }

    protected virtual Sprite? GetDigitForSprite(int digit) => null;

    protected override void BecameActive() => Refresh();

    private void Refresh()
    {
        // The sign is dropped: -25 shows as 25.
        var text = _number == None ? "" : $"{Math.Abs(_number)}";
        // A number with more digits than views leaves the row as it was.
        if (text.Length > digits.Count)
            return;
        foreach (var (i, digit) in digits.Index())
        {
            digit.Object.SetActive(i < text.Length);
            // Centres the row on zero: three digits with a step of 0.6 stand at -0.6, 0 and 0.6.
            digit.Place.LocalPosition = new Vector3((i - (text.Length - 1) / 2f) * (characterWidth + spacing), 0, 0);
            if (i < text.Length)
                digit.Sprite = GetDigitForSprite(text[i] - '0');
        }
    }
}
