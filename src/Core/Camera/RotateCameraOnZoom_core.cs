namespace Core;

/// <summary>How far the camera looks down from a height: flatter near the board, steeper when it is far away.</summary>
public static class RotateCameraOnZoom_core
{
    private const float RotationOnMinZoom = 50, RotationOnMaxZoom = 60;
    private const float MinZoom = PerspectiveCameraController_core.MinHeight, MaxZoom = PerspectiveCameraController_core.MaxHeight;

    /// <summary>Degrees.</summary>
    public static float GetRotationForGivenHeight(float height)
    {
        var share = Math.Clamp((height - MinZoom) / (MaxZoom - MinZoom), 0, 1);
        return float.Lerp(RotationOnMinZoom, RotationOnMaxZoom, share * share * (3 - 2 * share));
    }

    public static Vector3 GetEulerAnglesForHeight(float height) => new(GetRotationForGivenHeight(height), 0, 0);
}
