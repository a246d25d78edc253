namespace Spare;

/// <summary>Leans its object as the camera leans. A sprite does that by itself when it faces the camera.</summary>
public sealed class RotateAccordingToCamera : Component
{
    private CameraControllerBase_core? _cameraController;

    /// <summary>It keeps to the first camera that it is given.</summary>
    public void InjectCameraController(CameraControllerBase_core camera) => _cameraController ??= camera;

    protected override void AfterUpdates()
    {
        if (Objects.Exists(_cameraController))
            Place.Angles = Place.Angles with { X = _cameraController.MainCamera.Place.Angles.X };
    }
}
