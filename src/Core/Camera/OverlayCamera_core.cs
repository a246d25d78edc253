namespace Core;

/// <summary>A second camera that sees what an orthographic one sees. It knows the size of its half-sized picture, but draws none.</summary>
public sealed class OverlayCamera_core : Component
{
    public Camera? thisCamera, cameraToFollow;

    public (int Width, int Height) TargetSize { get; private set; }

    protected override void BecameActive() =>
        TargetSize = thisCamera is null || App.BatchMode ? default : (thisCamera.PixelWidth / 2, thisCamera.PixelHeight / 2);

    protected override void AfterUpdates()
    {
        if (cameraToFollow is { Orthographic: true })
            thisCamera?.OrthographicSize = cameraToFollow.OrthographicSize;
    }
}
