namespace Spare;

/// <summary>Lets a material follow the camera when that is dragged or zoomed.</summary>
public abstract class ChangeMaterialBasedOnCamera_core : Component
{
    public CameraControllerBase_core? cameraControllerBase;
    protected MaterialValues? material;

    protected abstract void onCameraDragged(CameraControllerBase_core camera);

    protected abstract void onCameraZoomChanged(CameraControllerBase_core camera);

    protected void setMaterialProperty(string propName, float val)
    {
        if (propName.Length > 0)
            material?.Set(propName, val);
    }

    protected override void BecameActive()
    {
        cameraControllerBase?.OnCameraDragged += onCameraDragged;
        cameraControllerBase?.OnCameraZoomChanged += onCameraZoomChanged;
    }

    protected override void BecameInactive()
    {
        cameraControllerBase?.OnCameraDragged -= onCameraDragged;
        cameraControllerBase?.OnCameraZoomChanged -= onCameraZoomChanged;
    }
}
