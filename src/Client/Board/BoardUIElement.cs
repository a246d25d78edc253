namespace Client;

/// <summary>Keeps something flat over a point of the board, larger when the camera is near.</summary>
public sealed class BoardUIElement
{
    public Vector3 offsetInWorldSpace { get; set; }
    public bool scaleContent { get; set; } = true;

    /// <summary>The distance at which the content has its own size.</summary>
    public float scaleFactor { get; set; } = 20;

    public void UpdatePosition(Vector3 worldPoint, Camera camera, Place element, Place scaledContent)
    {
        var screen = camera.ToScreen(worldPoint + offsetInWorldSpace);
        element.Position = new Vector3(screen.X, screen.Y, 0);
        if (scaleContent)
            scaledContent.LocalScale = new Vector3(scaleFactor / Math.Max(0.1f, Vector3.Distance(worldPoint, camera.Place.Position)));
    }
}
