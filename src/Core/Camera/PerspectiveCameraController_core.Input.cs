namespace Core;

/// <summary>The player's hand on the camera: dragging, pinching, wheel, keys, stick and the edges of the window.</summary>
public abstract partial class PerspectiveCameraController_core
{
    /// <summary>Units a second.</summary>
    private const float StickSpeed = 20, EdgeSpeed = 20, KeySpeed = 7.5f;

    /// <summary>Seconds in which keys and edges bring the camera to its speed, and to rest again.</summary>
    private const float PushDuration = 0.25f;

    private const float MouseScrollSpeed = 1.5f, ZoomAnalogSensitivityFactor = 20, PinchScrollSpeed = 1, MinMouseScroll = 0.01f;
    private const float EdgeShare = 0.01f;

    /// <summary>Seconds of the speed at release that a glide is long, and the limits of its way.</summary>
    private const float GlideSeconds = 1 / 6f, MinInertiaDragDistance = 1.5f, MaxInertiaDragDistance = 5;

    private const float SoftStopSeconds = 0.04f;

    /// <summary>Seconds over which the speed of the hand is taken: long enough to smooth the mouse, short enough to feel a stop.</summary>
    private const float HandMemory = 0.07f;

    /// <summary>The point of the board that the player holds.</summary>
    private Vector3 _prevPointerPosInWorldSpace;
    private Vector2 _prevMousePosOnScreen;
    private Vector3 _handSpeed;
    private bool _isPaused;

    /// <summary>Moves across the board; x to the right, y away from the player.</summary>
    protected void MoveCameraInDirection(Vector2 direction, bool animating, float distance)
    {
        EndMove();
        if (CurrentCameraState == CameraState.InertiaDrag)
            CurrentCameraState = CameraState.None;
        var goal = new Vector3(_x.Goal + direction.X * distance, 0, _z.Goal + direction.Y * distance);
        LookAtPoint(goal, animating ? PushDuration : 0);
    }

    protected override void AppPaused(bool paused)
    {
        base.AppPaused(paused);
        _isPaused = paused;
    }

    private void ReadInput()
    {
        if (IsCameraLocked || !OrvaneInputManager.IsInputManagerInstanceActive)
        {
            CurrentCameraState = CameraState.None;
            return;
        }

        var input = OrvaneInputManager.Instance;
        if (input.CurrentControllType == ControllType.CONTROLLER)
        {
            CurrentCameraState = CameraState.None;
            FollowStick(input.RightStick);
        }
        else
        {
            // Keys and mouse work at the same time: a key does not end a drag.
            FollowKeys();
            if (input.CurrentControllType == ControllType.MOUSE_OR_TOUCH)
                FollowEdges();
            StartGesture();
        }

        UpdateZooming(input);
    }

    private void FollowStick(Vector2 stick)
    {
        if (stick == default || IsKeyboardLocked)
            return;
        MoveCameraInDirection(Vector2.Normalize(stick), false,
            StickSpeed * Time.SmoothDelta * stick.Length() * Math.Max(stick.Length(), 1));
        InvokeOnCameraDragged();
    }

    private void FollowKeys()
    {
        if (IsKeyboardLocked || CurrentCameraState == CameraState.Draging)
            return;
        // In a window the arrows lead from answer to answer.
        var takesArrows = OrvaneInputManager.Instance.CurrentSelectedComponent is not { Object.ActiveInHierarchy: true, IsLedByKeys: true };
        var direction = new Vector2(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), Held(Key.W, Key.Up) - Held(Key.S, Key.Down));
        if (direction == default)
            return;
        MoveCameraInDirection(Vector2.Normalize(direction), true, KeySpeed * Time.Delta);
        InvokeOnCameraDragged();

        int Held(Key letter, Key arrow) => Input.Held(letter) || takesArrows && Input.Held(arrow) ? 1 : 0;
    }

    private void FollowEdges()
    {
        if (!ScrollsAtScreenEdges || _isPaused || CurrentCameraState == CameraState.Draging)
            return;
        var (mouse, size) = (Input.Mouse, new Vector2(Screen.Width, Screen.Height));
        var isInside = mouse.X > size.X * EdgeShare && mouse.X < size.X * (1 - EdgeShare) && mouse.Y > size.Y * EdgeShare
            && mouse.Y < size.Y * (1 - EdgeShare);
        if (!isInside && !IsEdgeTaken)
            MoveCameraInDirection(Vector2.Normalize(mouse - size / 2), true, EdgeSpeed * Time.Delta);
    }

    private void StartGesture()
    {
        if (Input.Touches.Count >= 2)
        {
            CurrentCameraState = CameraState.PinchZoom;
            WasDragged = false;
        }
        else if (CurrentCameraState == CameraState.PinchZoom)
        {
            CurrentCameraState = CameraState.None;
        }
        else if (IsBoardGrabbed())
        {
            if (CurrentCameraState == CameraState.InertiaDrag)
                LookAtPoint(LookedAt, 0);
            CurrentCameraState = CameraState.Draging;
            WasDragged = false;
            _prevMousePosOnScreen = Input.Mouse;
            _prevPointerPosInWorldSpace = GetPointerPositionOnPlane(Input.Mouse);
            _handSpeed = default;
        }
    }

    private void UpdateZooming(OrvaneInputManager input)
    {
        var wheel = Input.Wheel.Y;
        var triggers = IsKeyboardLocked ? 0 : input.TriggersAsAxis * ZoomAnalogSensitivityFactor * Time.SmoothDelta;
        var zoom = triggers != 0 ? triggers : wheel;
        if (MathF.Abs(zoom) <= MinMouseScroll
            || (input.CurrentControllType == ControllType.CONTROLLER ? IsKeyboardLocked : IsMouserOverUI))
            return;
        if (CurrentCameraState == CameraState.InertiaDrag)
        {
            CurrentCameraState = CameraState.None;
            _x.Brake(CameraHeightFastAnimationDuration);
            _z.Brake(CameraHeightFastAnimationDuration);
        }

        SetCameraZoom(_height.Goal - zoom * MouseScrollSpeed, ZoomAnimation.Fast);
    }

    private void FollowHand()
    {
        switch (CurrentCameraState)
        {
            case CameraState.Draging:
                FollowDrag();
                break;
            case CameraState.PinchZoom:
                FollowPinch();
                break;
            case CameraState.InertiaDrag when !_x.IsMoving && !_z.IsMoving:
                CurrentCameraState = CameraState.None;
                break;
        }
    }

    private void FollowDrag()
    {
        var isHeld = Input.Held(MouseButton.Left) || Input.Held(MouseButton.Middle);
        if (!WasDragged && Input.Mouse == _prevMousePosOnScreen)
        {
            // A click does not stop a move that is under way.
            _prevPointerPosInWorldSpace = GetPointerPositionOnPlane(Input.Mouse);
        }
        else if (isHeld || Input.MouseDelta != default)
        {
            var before = LookedAt;
            Hold(_prevPointerPosInWorldSpace, Input.Mouse);
            _handSpeed = Vector3.Lerp((LookedAt - before) / Time.Delta, _handSpeed, MathF.Exp(-Time.Delta / HandMemory));
            if (Vector2.Distance(_prevMousePosOnScreen, Input.Mouse) >= DragThreshold)
            {
                WasDragged = true;
                InvokeOnCameraDragged();
            }
        }

        if (isHeld)
            return;
        LetGo();
        if (Input.MouseDelta == default)
            StepFlat(); // no drag in this frame, so the glide moves the board
    }

    /// <summary>The board runs on with the speed of the hand, slower and slower; a slow one only comes to rest softly.</summary>
    private void LetGo()
    {
        CurrentCameraState = CameraState.None;
        if (!WasDragged)
            return;
        WasDragged = false;
        var way = _handSpeed * GlideSeconds;
        if (way.Length() > MinInertiaDragDistance)
            CurrentCameraState = CameraState.InertiaDrag;
        else
            way = _handSpeed * SoftStopSeconds;
        if (way.Length() > MaxInertiaDragDistance)
            way *= MaxInertiaDragDistance / way.Length();
        way = SnapToLevelFrame(LookedAt + way) - LookedAt;
        _x.Glide(_handSpeed.X, way.X);
        _z.Glide(_handSpeed.Z, way.Z);
    }

    /// <summary>Fingers that move apart bring the board nearer; the point between them stays there.</summary>
    private void FollowPinch()
    {
        var (first, second) = (Input.Touches[0], Input.Touches[1]);
        Vector3 a = GetPointerPositionOnPlane(first.Position), b = GetPointerPositionOnPlane(second.Position);
        Vector3 wasA = GetPointerPositionOnPlane(first.Position - first.Delta),
            wasB = GetPointerPositionOnPlane(second.Position - second.Delta);
        var middle = (first.Position - first.Delta + second.Position - second.Delta) / 2;
        var held = GetPointerPositionOnPlane(middle);
        var height = _height.Value + (Vector3.Distance(wasA, wasB) - Vector3.Distance(a, b)) * PinchScrollSpeed;
        _height.Set(Math.Clamp(height, MinCameraSizeOrHeight, MaxCameraSizeOrHeight));
        Hold(held, (first.Position + second.Position) / 2);
    }

    /// <summary>Brings a point of the board under a point of the window, as far as the board reaches.</summary>
    private void Hold(Vector3 point, Vector2 screenPos)
    {
        EndMove();
        var goal = SnapToLevelFrame(LookedAt + point - GetPointerPositionOnPlane(screenPos));
        _x.Set(goal.X);
        _z.Set(goal.Z);
    }
}
