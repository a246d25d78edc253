/*
 * Changes one color of a number at a time, although SetColors takes both, by passing the other
 * back as it is. For texts with icons it can turn every icon's color back to white.
 */
namespace Spare;

/// <summary>Colors of numbers and icons that are set one at a time.</summary>
public static class NumberColors
{
    extension(ImageNumber_Core number)
    {
        public void Clear() => number.SetText(null);

        public void SetDefaultColor(Color color) => number.SetColors(color, number.ColorInBrackets);

        public void SetColorInBrackets(Color color) => number.SetColors(number.DefaultColor, color);

        // Both colors get the same alpha, so the part in brackets fades along with the rest.
        public void SetAlpha(float alpha) =>
            number.SetColors(number.DefaultColor.WithAlpha(alpha), number.ColorInBrackets.WithAlpha(alpha));
    }

    extension(TextWithIcon_Core text)
    {
        public string GetText() => text.Text;

        public void ResetAllColors()
        {
            // The count is read once; three icons are reset in the order 2, 1, 0.
            for (var icon = text.GetIconTransforms().Count - 1; icon >= 0; icon--)
                text.SetIconColor(icon, Color.White);
        }
    }
}
