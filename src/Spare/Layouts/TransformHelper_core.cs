namespace Spare;

/// <summary>Makes one rectangle like another, and an image on a canvas as tall as a sprite before an orthographic camera.</summary>
public static class TransformHelper_core
{
    public static void CopyRectTransformValues(this Rectangle rect, Rectangle? source)
    {
        if (Objects.Exists(source))
            rect.CopyFrom(source);
    }

    public static void AdjustScaleOfImageToMatchSpriteRenderer(Image image, SpriteView sprite, Camera camera, Canvas canvas) =>
        image.Place.LocalScale = new Vector3(sprite.Place.LocalScale.Y * Pixels(image.Sprite, camera) / canvas.Factor / image.Rect!.Size.Y);

    public static void AdjustScaleOfSpriteRendererToMatchImage(SpriteView sprite, Image image, Camera camera, Canvas canvas) =>
        sprite.Place.LocalScale =
            new Vector3(image.Rect!.Size.Y * image.Place.LocalScale.Y * canvas.Factor / Pixels(sprite.Sprite, camera));

    private static float Pixels(Sprite? sprite, Camera camera) =>
        (sprite is null ? 1 : sprite.Size.Y / sprite.PixelsPerUnit) * camera.PixelHeight / (2 * camera.OrthographicSize);
}
