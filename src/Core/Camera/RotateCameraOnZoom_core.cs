namespace Core;

/// <summary>How far the camera looks down from a height: flatter near the board, steeper when it is far away.</summary>
public static class RotateCameraOnZoom_core
{
    private const float Flat = 50, Steep = 60;

    /// <summary>Degrees.</summary>
    public static float GetRotationForGivenHeight(float height)
    {
        var share = (height - CameraControllerBase_core.MinCameraSizeOrHeight)
            / (CameraControllerBase_core.MaxCameraSizeOrHeight - CameraControllerBase_core.MinCameraSizeOrHeight);
        share = Math.Clamp(share, 0, 1);
        return float.Lerp(Flat, Steep, share * share * (3 - 2 * share));
    }

    public static Vector3 GetEulerAnglesForHeight(float height) => new(GetRotationForGivenHeight(height), 0, 0);
}
