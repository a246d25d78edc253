namespace Spare;

/// <summary>Places within the part of the screen that nothing covers or cuts into.</summary>
public static class ScreenPlaces
{
    extension(SafeAreaHelper helper)
    {
        public Vector3 GetCanvasScale() => helper.mainCanvasManager?.Place.LocalScale ?? Vector3.One;

        /// <summary>The world position of a point of the safe area: (0, 0) is its lower-left corner, (1, 1) its upper-right one.</summary>
        public Vector2 GetAdjustedScreenPosition(Vector2 normalizedScreenPosition) => helper.safeAreaTransform is { } area
            ? area.ToWorld(new Vector3(area.Size * normalizedScreenPosition, 0)).AsVector2()
            : default;

        public Vector2 GetNormalizedScreenPosition(Rectangle element) =>
            helper.safeAreaTransform is { } area ? area.ToLocal(element.Position).AsVector2() / area.Size : default;
    }

    extension(BoundsManager bounds)
    {
        public Vector3 GetWorldPostionForTransform(Place transform, Canvas canvas) => new(
            bounds.SafeArea.X / transform.WorldScale.X * canvas.ReferenceResolution.X / 1920,
            bounds.SafeArea.Y / transform.WorldScale.Y * canvas.ReferenceResolution.Y / 1080, 0);
    }

    extension(MainCanvasManager)
    {
        public static bool IsBigPCScreen() => PlatformVerifier.IsStandalonePlatform && Screen.Width > 1800;
    }
}
