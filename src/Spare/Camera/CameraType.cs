namespace Spare;

public enum CameraType { Invalid = 0, Orthographic = 1, Perspective = 2 }

/// <summary>Tells the two kinds of board cameras apart.</summary>
public static class CameraTypes
{
    extension(CameraControllerBase_core controller)
    {
        public CameraType CameraType =>
            controller is OrthographicCameraController_core ? CameraType.Orthographic : CameraType.Perspective;
    }
}
