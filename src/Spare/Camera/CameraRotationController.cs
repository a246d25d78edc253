namespace Spare;

/// <summary>Turns its object while the mouse moves with its right button held.</summary>
public sealed class CameraRotationController : Component
{
    public float rotationSpeed = 10;

    private Vector2? _pointerStartPos;

    protected override void EveryFrame()
    {
        if (Input.Mouse - _pointerStartPos is { } way)
            Place.Angles += new Vector3(-way.Y, way.X, 0) * Time.Delta * rotationSpeed;
        _pointerStartPos = Input.Held(MouseButton.Right) ? Input.Mouse : null;
    }
}
