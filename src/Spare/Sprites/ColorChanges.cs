/*
 * Adds color helpers to ImageProcessing as static members. The alpha changes for world pictures,
 * world texts and whole groups all end in ChangeSpriteRendererAlpha, which keeps red, green and
 * blue. The rest turns colors and shares into hexadecimal digits or back.
 */
namespace Spare;

/// <summary>Small operations on colors and on what shows them. A missing target is passed over.</summary>
public static class ColorChanges
{
    extension(ImageProcessing)
    {
        public static void ChangeImageAlpha(Image? image, float alpha) => ImageProcessing.ChangeAlpha(image, alpha);

        public static void ChangeTextAlpha(Label? text, float alpha) => ImageProcessing.ChangeAlpha(text, alpha);

        public static void ChangeImageColor(Image? image, Color color) => image?.Color = color;

        public static void ChangeSpriteRendererAlpha(WorldPicture? picture, float alpha) => picture?.Color = picture.Color.WithAlpha(alpha);

        public static void ChangeTextMeshAlpha(WorldText? text, float alpha) => ImageProcessing.ChangeSpriteRendererAlpha(text, alpha);

        public static void ChangeSpriteGroupAlpha(SceneObject? group, float alpha)
        {
            var pictures = new List<WorldPicture>();
            group?.GetAllInChildren(pictures);
            pictures.ForEach(picture => ImageProcessing.ChangeSpriteRendererAlpha(picture, alpha));
        }

        /// <summary>From six or eight digits without a hash sign; anything else gives white.</summary>
        public static Color Hex2RGB(string hex)
        {
            // A wrong length gives white silently, while a right length with a bad digit, such as
            // "12345G", also writes a warning.
            if (hex.Length is not (6 or 8))
                return Color.White;
            if (hex.All(char.IsAsciiHexDigit))
                return Color.Hex(hex);
            EngineLog.Write(LogKind.Warning, $"\"{hex}\" is no color.");
            return Color.White;
        }

        // The cast cuts fractions off, so 0.5 gives 127 and "7F". Components must lie between 0
        // and 1 to fill two digits each.
        public static string RGB2Hex(Color color) =>
            $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}{(int)(color.A * 255):X2}";

        // Rounds where RGB2Hex cuts off: 0.5 gives 127.5, then 128 and "80".
        public static string FloatPercentageToHexString(float share) => $"{(int)MathF.Round(Math.Clamp(share, 0, 1) * 255):X2}";
    }
}
