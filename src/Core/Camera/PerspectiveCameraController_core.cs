namespace Core;

/// <summary>
/// A tilted camera above the board, which lies on the ground at height 0. It is described by the point that it looks at and by its height;
/// both move on their own, so the point in the middle stays there while the player zooms.
/// </summary>
public abstract partial class PerspectiveCameraController_core : CameraControllerBase_core
{
    protected const float cameraHeightAnimationDuration = 0.8f, cameraHeightFastAnimationDuration = 0.2f,
        cameraFlatPositionAnimationDuration = 0.5f;

    /// <summary>
    /// A long lens, so that the round spaces look round everywhere. It opens in narrow windows, until the pieces at both ends of the board
    /// are whole.
    /// </summary>
    private const float LongestLens = 36, WidestPiece = 0.62f;

    private static readonly Vector2 LargestBoard = new(62, 42);

    private SmoothValue _x, _z, _height;
    private (Vector3 View, int Width, int Height) _shown;

    public override bool IsAnimating => _x.IsMoving || _z.IsMoving || _height.IsMoving;

    /// <summary>The point of the board in the middle of the screen.</summary>
    public Vector3 LookedAt => new(_x.Value, 0, _z.Value);

    /// <summary>What the camera may look at: width and depth around the middle of the world.</summary>
    protected virtual Vector2 BoardSize => LargestBoard;

    public override float GetCameraZoom() => _height.Value;

    /// <summary>Seconds that an animated move takes.</summary>
    public float GetCameraMoveAnimationTime() => cameraFlatPositionAnimationDuration;

    /// <summary>How far in front of a point the camera stands to look at it from a height. Negative: towards the player.</summary>
    public static float GetLookAtOffset(float height) =>
        -height / MathF.Tan(RotateCameraOnZoom_core.GetRotationForGivenHeight(height) * MathF.PI / 180);

    /// <summary>The point of the board under a point of the window.</summary>
    public Vector3 GetPointerPositionOnPlane(Vector2 screenPos) => GetPositionOnPlane(screenPos, LookedAt, _height.Value);

    /// <summary>The same for a camera that looks at another point from another height.</summary>
    public Vector3 GetPositionOnPlane(Vector2 screenPos, Vector3 lookedAt, float height)
    {
        var unit = MathF.Tan(MainCamera.FieldOfView * MathF.PI / 360) / (Screen.Height / 2f);
        float right = (screenPos.X - Screen.Width / 2f) * unit, up = (screenPos.Y - Screen.Height / 2f) * unit;
        var (sin, cos) = MathF.SinCos(RotateCameraOnZoom_core.GetRotationForGivenHeight(height) * MathF.PI / 180);
        var down = sin - up * cos;
        if (down <= 0)
            return Vector3.Zero;
        var length = height / down;
        return lookedAt + new Vector3(right * length, 0, GetLookAtOffset(height) + (cos + up * sin) * length);
    }

    /// <summary>Where a point of the world appears in the window while the camera looks at a point from a height.</summary>
    protected Vector2 GetScreenPosition(Vector3 point, Vector3 lookedAt, float height)
    {
        var (sin, cos) = MathF.SinCos(RotateCameraOnZoom_core.GetRotationForGivenHeight(height) * MathF.PI / 180);
        var way = point - lookedAt - new Vector3(0, height, GetLookAtOffset(height));
        var seen = new Vector2(way.X, way.Y * cos + way.Z * sin) / (way.Z * cos - way.Y * sin);
        return new Vector2(Screen.Width, Screen.Height) / 2
            + seen * (Screen.Height / 2f / MathF.Tan(MainCamera.FieldOfView * MathF.PI / 360));
    }

    protected override void Created()
    {
        base.Created();
        OpenLens();
        _height.Set(MaxCameraSizeOrHeight);
        _z.Set(FindMiddleOfView().Z);
        ShowView();
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        ReadInput();
        StepFlat();
        _height.Step(Time.Delta);
        // After the steps, so that what is held stays exactly under the pointer.
        FollowHand();
        ShowView();
        if (!IsAnimating)
            EndMove();
    }

    /// <param name="point">What to look at; the nearest point of the board is taken.</param>
    /// <param name="seconds">0: at once.</param>
    protected void LookAtPoint(Vector3 point, float seconds)
    {
        point = SnapToLevelFrame(point);
        if (seconds > 0)
        {
            _x.MoveTo(point.X, seconds);
            _z.MoveTo(point.Z, seconds);
            return;
        }

        _x.Set(point.X);
        _z.Set(point.Z);
        ShowView();
    }

    /// <summary>The point in the middle stays there.</summary>
    protected void ZoomTo(float height, float seconds) =>
        _height.MoveTo(Math.Clamp(height, MinCameraSizeOrHeight, MaxCameraSizeOrHeight), seconds);

    // The tangent of half the angle that the highest view needs.
    private void OpenLens() =>
        MainCamera.FieldOfView = MathF.Max(LongestLens, 360 / MathF.PI * MathF.Atan(WidestPiece * Screen.Height / Screen.Width));

    private void StepFlat()
    {
        _x.Step(Time.Delta);
        _z.Step(Time.Delta);
    }

    private Vector3 SnapToLevelFrame(Vector3 point)
    {
        var half = BoardSize / 2;
        return new(Math.Clamp(point.X, -half.X, half.X), 0, Math.Clamp(point.Z, -half.Y, half.Y));
    }

    /// <summary>
    /// Between the front edge of the nearest spaces and the head of a hero on the farthest ones: from there the whole game is seen.
    /// </summary>
    protected Vector3 FindMiddleOfView()
    {
        const float margin = 1.5f, hero = 3.8f;
        Vector3 head = new(0, hero, BoardSize.Y / 2 - margin), foot = new(0, 0, margin - BoardSize.Y / 2);
        var middle =
            (GetScreenPosition(head, default, MaxCameraSizeOrHeight) + GetScreenPosition(foot, default, MaxCameraSizeOrHeight)) / 2;
        return GetPositionOnPlane(middle, default, MaxCameraSizeOrHeight);
    }

    /// <summary>
    /// Puts the camera where it belongs. Listeners hear of it once a frame, and only when something has changed on the screen.
    /// </summary>
    private void ShowView()
    {
        var view = (new Vector3(_x.Value, _height.Value, _z.Value), Screen.Width, Screen.Height);
        if (view == _shown)
            return;
        OpenLens();
        var isZoomed = _shown.View.Y != _height.Value;
        _shown = view;
        Place.Position = LookedAt + new Vector3(0, _height.Value, GetLookAtOffset(_height.Value));
        Place.Angles = RotateCameraOnZoom_core.GetEulerAnglesForHeight(_height.Value);
        invokeOnCameraDimensionsChangedEvent();
        if (isZoomed)
            invokeOnCameraZoomChanged();
    }
}
