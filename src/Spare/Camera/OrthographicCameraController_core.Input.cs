/*
 * Turns each frame's input into moves and zooms of the camera. EveryFrame sends mouse and touch to
 * FollowPointer, where CurrentCameraState carries a gesture from frame to frame: a drag becomes a
 * glide on release, and a pinch becomes a drag when one finger stays. Keys, stick and triggers
 * have no such state. All of it ends in MoveTo, MoveCameraInDirection or SetCameraZoom, and
 * pointer moves pass through Snap to stay over the board.
 */
namespace Spare;

// The player's hand on it: dragging with a glide, pinching, wheel, keys, stick and the edges of the window.
public partial class OrthographicCameraController_core
{
    private const float MoveInDirectionSpeed = 8, MoveSensitivityFactor = 60, ZoomSpeed = 0.012f, ZoomAnalogSensitivityFactor = 400;
    private const float SizePerNotch = 0.5f, EdgeShare = 0.01f;

    private Vector2 _startDragPosition, _lastMouse, _lastDragDelta;
    private float _inertiaTime;

    private static Vector2 ScreenCentre => new Vector2(Screen.Width, Screen.Height) / 2;

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (IsCameraLocked || !OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        var hub = OrvaneInputManager.Instance;
        if (hub.CurrentControllType == ControllType.MOUSE_OR_TOUCH)
        {
            FollowPointer();
            return;
        }

        // Ends a gesture left over from the pointer, so that it does not resume when the mouse
        // takes over again.
        CurrentCameraState = CameraState.None;
        if (IsKeyboardLocked)
            return;
        var keys = new Vector2(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), Held(Key.W, Key.Up) - Held(Key.S, Key.Down));
        Push(hub.CurrentControllType == ControllType.CONTROLLER ? hub.RightStick : keys);
        // An axis of 1 changes the zoom by 0.012 * 400 = 4.8 a second. Being continuous, it needs
        // no animation.
        if (hub.TriggersAsAxis != 0)
            SetCameraZoom(_expectedZoom - hub.TriggersAsAxis * Time.SmoothDelta * ZoomSpeed * ZoomAnalogSensitivityFactor,
                ZoomAnimation.None);
    }

    private static int Held(Key letter, Key arrow) => Input.Held(letter) || Input.Held(arrow) ? 1 : 0;

    /// <summary>From the camera to what a point of the screen shows at a zoom.</summary>
    private static Vector2 Offset(Vector2 screen, float size) => (screen - ScreenCentre) * size / ScreenCentre.Y;

    private void Push(Vector2 way)
    {
        // Normalizing a zero vector would give NaN and lose the camera's position.
        if (way == default)
            return;
        // The length is capped at 1, so two keys at once are no faster than one, while a
        // half-tilted stick moves at half speed.
        MoveCameraInDirection(Vector2.Normalize(way), animating: true,
            Math.Min(1, way.Length()) * Time.SmoothDelta * MoveSensitivityFactor);
        InvokeOnCameraDragged();
    }

    private void FollowPointer()
    {
        // A pinch must begin off the UI but may go on over it. It is tested before the drag, since
        // two fingers could also count as a grab.
        if (Input.Touches is [var one, var other, ..] && (CurrentCameraState == CameraState.PinchZoom || !IsMouserOverUI))
            Pinch(one, other);
        else if (IsBoardGrabbed() || CurrentCameraState == CameraState.PinchZoom && Input.Touches.Count == 1)
            StartDrag();
        else if (CurrentCameraState == CameraState.Draging)
            Drag();
        else if (CurrentCameraState == CameraState.InertiaDrag)
            Glide();
        else
            Rest();
        // Counts from the zoom aimed at, not the one shown, so quick notches add up: two from 10
        // aim at 9.
        if (Input.Wheel.Y != 0 && !IsMouserOverUI)
            ZoomAtMouse(_expectedZoom - SizePerNotch * Input.Wheel.Y);
    }

    private void Rest()
    {
        CurrentCameraState = CameraState.None;
        var fromCentre = Input.Mouse - ScreenCentre;
        var shares = Vector2.Abs(fromCentre / ScreenCentre);
        // On a window 1000 wide the centre is at 500 and the limit at 490 from it, which leaves 10
        // pixels on each side.
        if (ScrollsAtScreenEdges && Math.Max(shares.X, shares.Y) >= 1 - 2 * EdgeShare)
            MoveCameraInDirection(Vector2.Normalize(fromCentre), animating: true, 1);
    }

    private void StartDrag()
    {
        CurrentCameraState = CameraState.Draging;
        WasDragged = false;
        _startDragPosition = _lastMouse = Input.Mouse;
    }

    private void Drag()
    {
        if (!Input.Held(MouseButton.Left) && !Input.Held(MouseButton.Middle))
        {
            // Only a drag that passed the threshold glides; a mere click stops here.
            CurrentCameraState = WasDragged ? CameraState.InertiaDrag : CameraState.None;
            WasDragged = false;
            _inertiaTime = 0;
            return;
        }

        // The threshold decides what counts as a drag, but the board follows the pointer from the
        // first pixel.
        if (Vector2.Distance(Input.Mouse, _startDragPosition) >= DragThreshold)
        {
            WasDragged = true;
            InvokeOnCameraDragged();
        }

        // Step by step, so that the board comes back from its border at once.
        _lastDragDelta = Snap(Position + Offset(_lastMouse, _expectedZoom) - Offset(Input.Mouse, _expectedZoom)) - Position;
        _lastMouse = Input.Mouse;
        MoveTo(Position + _lastDragDelta, 0, Ease.Linear);
    }

    private void Glide()
    {
        // The first step repeats the last drag step in full. The factor then shrinks with the time
        // passed and is 0 after one second, which ends the glide.
        MoveTo(Snap(Position + _lastDragDelta), 0, Ease.Linear);
        _lastDragDelta *= 1 - Math.Min(1, _inertiaTime);
        _inertiaTime += Time.Delta;
        if (Approx.Equal(_lastDragDelta, Vector2.Zero))
            CurrentCameraState = CameraState.None;
    }

    private void Pinch(Touch one, Touch other)
    {
        CurrentCameraState = CameraState.PinchZoom;
        var (oneBefore, otherBefore) = (one.Position - one.Delta, other.Position - other.Delta);
        // The board point that lay between the fingers before this frame's movement; the last line
        // puts it back between them.
        var held = Position + Offset((oneBefore + otherBefore) / 2, _expectedZoom);
        var closer = Vector2.Distance(oneBefore, otherBefore) - Vector2.Distance(one.Position, other.Position);
        // Fingers 100 pixels closer together add 1.2, so more of the board is seen. This must come
        // before the move, which reads the new, clamped _expectedZoom.
        SetCameraZoom(_expectedZoom + closer * ZoomSpeed, ZoomAnimation.None);
        MoveTo(Snap(held - Offset((one.Position + other.Position) / 2, _expectedZoom)), 0, Ease.Linear);
    }

    private void ZoomAtMouse(float size)
    {
        // Uses the size now shown, since an earlier zoom may still be running.
        var held = Position + Offset(Input.Mouse, MainCamera.OrthographicSize);
        SetCameraZoom(size, ZoomAnimation.Fast);
        // Same duration and curve as the fast zoom, so the point stays under the mouse all the way
        // unless the border stops it.
        MoveTo(Snap(held - Offset(Input.Mouse, _expectedZoom)), CameraFastSizeAnimationDuration, cameraZoomAnimationCurve);
    }
}
