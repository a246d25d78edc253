/*
 * Draws a whole number from digit sprites in a fixed row of images made once by Build. SetNumber
 * switches on as many images as the text has characters, then sizes and centres them. Height is
 * read only when the text changes, so it has to be set before the number.
 */
namespace Client.Board;

/// <summary>A number on a plate, drawn with digit pictures and centred on its place.</summary>
public sealed class PlateNumber : Component
{
    private const float Spacing = 0.6f, OfTwo = 0.82f;

    private readonly List<Image> digits = [];

    /// <summary>Of a digit.</summary>
    public float Height { get; set; } = 40;

    public string Text { get; private set; } = "";

    public static PlateNumber Build(SceneObject parent, string name, float height, int places = 2)
    {
        // Assigned inside the callback below, which has to have run by the time the method
        // returns.
        PlateNumber number = null!;
        SceneObject.New(name, parent, o =>
        {
            number = o.Add<PlateNumber>(n => n.Height = height);
            for (var i = 0; i < places; i++)
            {
                SceneObject.New("Digit", o, digit =>
                {
                    number.digits.Add(digit.Add<Image>(image => image.CatchesPointer = false));
                    digit.SetActive(false);
                });
            }
        });
        return number;
    }

    public void SetNumber(int value)
    {
        var text = $"{value}";
        // A text longer than the row is ignored and the old number stays: with two places, 100
        // changes nothing. A minus sign takes up a place too.
        if (text == Text || text.Length > digits.Count)
            return;
        Text = text;
        var height = text.Length > 1 ? Height * OfTwo : Height;
        for (var i = 0; i < digits.Count; i++)
        {
            digits[i].Object.SetActive(i < text.Length);
            if (i >= text.Length)
                continue;
            var sprite = Resources.Sprite("Digits", $"digit_{text[i]}");
            digits[i].Sprite = sprite;
            digits[i].Rect!.SizeDelta = new Vector2(height * (sprite is null ? 0.8f : sprite.Size.X / sprite.Size.Y), height);
            // Counted from the middle of the row. At height 40, two digits are 32.8 high and stand
            // at -9.84 and 9.84; a single digit stands at 0.
            digits[i].Rect!.AnchoredPosition = new Vector2((i - (text.Length - 1) / 2f) * height * Spacing, 0);
        }
    }
}
