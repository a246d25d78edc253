namespace Core;

/// <summary>Small operations on colors and on what shows them. A missing target is passed over.</summary>
public static class ImageProcessing
{
    public static void ChangeAlpha(Graphic? graphic, float alpha) => graphic?.Color = graphic.Color.WithAlpha(alpha);
}
