/*
 * Creates the pictures and numbers from which plates and shields are put together, so that they
 * share one layout. Nothing made here catches the pointer.
 */
namespace Client;

/// <summary>What the plates of the fighters are built of.</summary>
internal static class PlateParts
{
    /// <summary>
    /// The sprite may be null where the caller chooses it later, as the shield does in SetSide.
    /// </summary>
    public static Image Picture(SceneObject parent, string name, Sprite? sprite, Color color, Vector2 size, Vector2 place) =>
        SceneObject.New<Image>(name, parent, image =>
        {
            image.Rect!.SizeDelta = size;
            image.Rect.AnchoredPosition = place;
            image.Sprite = sprite;
            image.Color = color;
            image.CatchesPointer = false;
        });

    /// <summary>Two digits at most, centred on their place.</summary>
    public static ImageNumber Number(SceneObject parent, string name, float size, Vector2 place) =>
        SceneObject.New<ImageNumber>(name, parent, number =>
        {
            // All measures follow from the digit size: 48 gives a field of 144 by 57.6 and a
            // spacing of -11.52. The negative spacing pushes the digits together, since their
            // images are wider than the strokes need.
            number.Rect!.SizeDelta = new(size * 3, size * 1.2f);
            number.Rect.AnchoredPosition = place;
            number.Object.Add<LinearGroup>(g =>
            {
                g.Axis = Axis.X;
                g.Align = Align.MiddleCentre;
                g.Spacing = -0.24f * size;
            });
            number.NumberImages = [Digit(number.Object), Digit(number.Object)];
            number.DefaultTextSize = size;
        });

    private static Image Digit(SceneObject row) => SceneObject.New<Image>("Digit", row, digit => digit.CatchesPointer = false);
}
