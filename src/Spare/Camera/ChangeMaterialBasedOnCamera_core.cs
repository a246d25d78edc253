/*
 * Passes a camera's drag and zoom events to a subclass, which can write the results to its
 * material through SetMaterialProperty. The events arrive only while the component is active.
 */
namespace Spare;

/// <summary>Lets a material follow the camera when that is dragged or zoomed.</summary>
public abstract class ChangeMaterialBasedOnCamera_core : Component
{
    public CameraControllerBase_core? cameraControllerBase;
    protected MaterialValues? _material;

    protected abstract void OnCameraDragged(CameraControllerBase_core camera);

    protected abstract void OnCameraZoomChanged(CameraControllerBase_core camera);

    protected void SetMaterialProperty(string propName, float val)
    {
        // An empty name or a missing material makes the call do nothing.
        if (propName.Length > 0)
            _material?.Set(propName, val);
    }

    protected override void BecameActive()
    {
        cameraControllerBase?.OnCameraDragged += OnCameraDragged;
        cameraControllerBase?.OnCameraZoomChanged += OnCameraZoomChanged;
    }

    protected override void BecameInactive()
    {
        // The field must still hold the camera subscribed to in BecameActive.
        cameraControllerBase?.OnCameraDragged -= OnCameraDragged;
        cameraControllerBase?.OnCameraZoomChanged -= OnCameraZoomChanged;
    }
}
