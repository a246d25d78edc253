namespace Spare;

/// <summary>Lets a second camera draw what an orthographic one sees into a half-sized texture, which every material may use.</summary>
public sealed class OverlayCamera_core : Component
{
    public Camera? thisCamera, cameraToFollow;
    public string globalCutoffTextureName = "_GlobalOverlayTex";

    protected override void BecameActive()
    {
        if (thisCamera is null)
            return;
        thisCamera.Target?.Release();
        thisCamera.Target = null;
        if (App.BatchMode)
            return;
        thisCamera.Target = Texture.Painted(thisCamera.PixelWidth / 2, thisCamera.PixelHeight / 2);
        MaterialValues.Global.Set(globalCutoffTextureName, thisCamera.Target);
    }

    protected override void AfterUpdates()
    {
        if (thisCamera is null || cameraToFollow is not { Orthographic: true })
            return;
        thisCamera.OrthographicSize = cameraToFollow.OrthographicSize;
        thisCamera.Aspect = cameraToFollow.Aspect;
    }
}
