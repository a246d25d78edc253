namespace Core;

/// <summary>May keep the player from moving the camera.</summary>
public interface ICameraLocker_core
{
    bool ShouldCameraBeLocked { get; }
}

/// <summary>
/// What every board camera has: its limits, its events, and the answer to whether the pointer is meant for the board at all.
/// </summary>
public abstract class CameraControllerBase_core : Component
{
    public enum CameraState
    {
        None = 0,
        Draging = 1,
        PinchZoom = 2,
        InertiaDrag = 3,
    }

    public enum ZoomAnimation { None = 0, Normal = 1, Fast = 2 }

    private const float DefaultDragPixels = 6, DragInches = 0.1f, FewestDragPixels = 3, MobileScreenThresholdInInches = 10;

    private static readonly List<UiHit> Hits = [];
    private static readonly HashSet<int> TouchesStartedOverGUI = [];

    private ICameraLocker_core? _cameraLocker;
    private Action? _afterMoveAnimationActions;

    /// <summary>The camera moved, turned or zoomed: itself, its place, its height.</summary>
    public event Action<CameraControllerBase_core, Vector3, float>? OnCameraDimensionChanged;

    /// <summary>The player moved it.</summary>
    public event Action<CameraControllerBase_core>? OnCameraDragged;
    public event Action<CameraControllerBase_core>? OnCameraZoomChanged;

    /// <summary>The player zooms between these two. The camera of the scene sets them when it is created.</summary>
    public static float MinCameraSizeOrHeight { get; protected set; }
    public static float MaxCameraSizeOrHeight { get; protected set; }

    /// <summary>In inches, whatever its pixels. A screen that tells no density is not small.</summary>
    public static bool IsPhysicalSmallScreen { get; private set; }

    /// <summary>What the player is doing with the camera now.</summary>
    public static CameraState CurrentCameraState { get; protected set; }

    /// <summary>The present press has moved far enough to be more than a click.</summary>
    public static bool WasDragged { get; protected set; }

    /// <summary>Is the mouse over a window, a button, a list? Signs that belong to the board lie in another layer.</summary>
    public static bool IsMouserOverUI
    {
        get
        {
            Hits.Clear();
            EventSystem.Hits(Input.Mouse, Hits);
            foreach (var hit in Hits)
                if (hit.Object.Layer == Canvas.ScreenLayer)
                    return true;
            return false;
        }
    }

    /// <summary>The camera on the same object.</summary>
    public Camera MainCamera { get; private set; } = null!;

    protected static bool IsMouseOverGameWindow =>
        Input.Mouse is { X: >= 0, Y: >= 0 } mouse && mouse.X <= Screen.Width && mouse.Y <= Screen.Height;

    protected static bool ScrollsAtScreenEdges => GlobalPrefs_core.Instance.MapBorderScrolling && Cursor.Visible && IsMouseOverGameWindow
        && !PlatformVerifier.IsCurrentPlatformAnyAndroidPlatform && !PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.iOS);

    /// <summary>The pixels that a press may move before it is a drag.</summary>
    protected float DragThreshold { get; private set; }

    /// <summary>The player may not move the camera now.</summary>
    protected virtual bool IsCameraLocked => _cameraLocker?.ShouldCameraBeLocked ?? false;

    /// <summary>Keys and sticks belong to what lies over the board. The mouse reaches what it sees.</summary>
    protected bool IsKeyboardLocked => OrvaneInputManager.Instance.IsCovered(Object);

    /// <summary>What the mouse is on at the edge of the window may be wanted more than a move of the board.</summary>
    protected virtual bool IsEdgeTaken => IsMouserOverUI;

    public abstract bool IsAnimating { get; }

    /// <summary>
    /// Is the mouse, or a finger, over the user interface? A finger that was put down there stays there until it is lifted.
    /// </summary>
    public static bool IsPointerOverGUI()
    {
        // Where the mouse was left says nothing about the gamepad's cursor.
        if (!EventSystem.Exists || OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER)
            return false;
        if (EventSystem.PointerOverUi())
            return true;
        foreach (var touch in Input.Touches)
            if (TouchesStartedOverGUI.Contains(touch.Finger) || EventSystem.PointerOverUi(touch.Finger))
                return true;
        return false;
    }

    public abstract float GetCameraZoom();

    public abstract void SetCameraZoom(float cameraSize, ZoomAnimation animation);

    /// <summary>Moves the camera itself across the board; its zoom stays.</summary>
    public abstract void MoveCameraToPosition(Vector3 globalWorldPosition, bool animating);

    /// <summary>Seconds that an animated move takes.</summary>
    public abstract float GetCameraMoveAnimationTime();

    public void InjectCameraLocker(ICameraLocker_core? locker) => _cameraLocker = locker;

    /// <summary>Called once, when the animated move that is under way has ended.</summary>
    public void AddAfterMoveAnimationAction(Action? action) => _afterMoveAnimationActions += action;

    protected abstract void InitMobileScreenParameters();

    protected abstract void InitRegularScreenParameters();

    protected virtual bool CanDragBoard() => !IsMouserOverUI;

    protected virtual bool MouseButtonIsDown(MouseButton button) => Input.Down(button) && !IsMouserOverUI;

    protected bool IsBoardGrabbed() => (MouseButtonIsDown(MouseButton.Left) || MouseButtonIsDown(MouseButton.Middle)) && CanDragBoard();

    protected override void Created()
    {
        MainCamera = Object.Get<Camera>() ?? Object.Add<Camera>();
        DragThreshold = Screen.Dpi > 0 ? Math.Max(Screen.Dpi * DragInches, FewestDragPixels) : DefaultDragPixels;
        IsPhysicalSmallScreen = new Vector2(Screen.Width, Screen.Height).Length() <= MobileScreenThresholdInInches * Screen.Dpi;
        if (IsPhysicalSmallScreen)
            InitMobileScreenParameters();
        else
            InitRegularScreenParameters();
    }

    protected override void EveryFrame()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began && EventSystem.PointerOverUi(touch.Finger))
                TouchesStartedOverGUI.Add(touch.Finger);
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                TouchesStartedOverGUI.Remove(touch.Finger);
        }
    }

    protected override void AppPaused(bool paused) => TouchesStartedOverGUI.Clear();

    /// <summary>The next game starts with a camera at rest.</summary>
    protected override void Destroyed()
    {
        TouchesStartedOverGUI.Clear();
        CurrentCameraState = CameraState.None;
        WasDragged = false;
    }

    protected void EndMove()
    {
        var actions = _afterMoveAnimationActions;
        _afterMoveAnimationActions = null;
        actions?.Invoke();
    }

    protected void InvokeOnCameraDimensionsChangedEvent() => OnCameraDimensionChanged?.Invoke(this, Place.Position, GetCameraZoom());

    protected void InvokeOnCameraDragged() => OnCameraDragged?.Invoke(this);

    protected void InvokeOnCameraZoomChanged() => OnCameraZoomChanged?.Invoke(this);
}
