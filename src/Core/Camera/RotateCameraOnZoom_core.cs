namespace Core;

/// <summary>How far the camera looks down from a height: flatter near the board, steeper when it is far away.</summary>
public static class RotateCameraOnZoom_core
{
    private const float rotationOnMinZoom = 50, rotationOnMaxZoom = 60;
    private const float minZoom = PerspectiveCameraController_core.minHeight, maxZoom = PerspectiveCameraController_core.maxHeight;

    /// <summary>Degrees.</summary>
    public static float GetRotationForGivenHeight(float height)
    {
        var share = Math.Clamp((height - minZoom) / (maxZoom - minZoom), 0, 1);
        return float.Lerp(rotationOnMinZoom, rotationOnMaxZoom, share * share * (3 - 2 * share));
    }

    public static Vector3 GetEulerAnglesForHeight(float height) => new(GetRotationForGivenHeight(height), 0, 0);
}
