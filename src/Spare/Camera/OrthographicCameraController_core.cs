/*
 * Holds the camera's position and zoom, and animates both. Each has an expected value, set at
 * once, and a shown value that a tween brings after it; input builds on the expected ones so that
 * steps add up during an animation. Moves go through MoveTo and zooms through SetCameraZoom, which
 * end the earlier tween first. Zoom is clamped to the limits of the screen's class, but a position
 * is kept over the board only where the caller uses Snap.
 */
namespace Spare;

/// <summary>A camera straight above a board in the x-y plane. Its zoom is half the height that it sees.</summary>
public partial class OrthographicCameraController_core : CameraControllerBase_core
{
    private const float MoveAnimationDuration = 0.65f, CameraSizeAnimationDuration = 1, CameraFastSizeAnimationDuration = 0.2f;
    private const float MinCameraSizeRegular = 8, MaxCameraSizeRegular = 14;
    private const float MinCameraSizeForSmallerDevices = 5, MaxCameraSizeForSmallerDevices = 9.5f;
    /// <summary>
    /// Both defaults lie within both ranges, 8 to 14 and 5 to 9.5, so the clamp in Created leaves
    /// them as they are.
    /// </summary>
    private const float DefaultCameraSizeOrHeightForDesktops = 8, DefaultCameraSizeOrHeightForMobiles = 9;

    public Rectangle? clearView, safeAreaRect;
    public Ease cameraMoveAnimationCurve = Ease.Linear, cameraZoomAnimationCurve = Ease.Linear;
    public Vector2 boardSize = new(62, 42);

    /// <summary>
    /// Where the last move leads, which during an animation is ahead of Position.
    /// </summary>
    private Vector2 _expectedCameraPosition;
    private float _expectedZoom;
    private Tween? _move, _zoom;

    public static float DefaultCameraSize =>
        PlatformVerifier.IsStandalonePlatform ? DefaultCameraSizeOrHeightForDesktops : DefaultCameraSizeOrHeightForMobiles;

    public override bool IsAnimating => _move is { IsActive: true } || _zoom is { IsActive: true };

    private Vector2 Position => Place.Position.AsVector2();

    public override float GetCameraZoom() => _expectedZoom;

    public override float GetCameraMoveAnimationTime() => MoveAnimationDuration;

    public override void SetCameraZoom(float cameraSize, ZoomAnimation animation)
    {
        _expectedZoom = Math.Clamp(cameraSize, MinCameraSizeOrHeight, MaxCameraSizeOrHeight);
        // Two running tweens would both write the size.
        _zoom?.Kill();
        if (animation == ZoomAnimation.None)
        {
            // Runs before the size is written: a handler gets the new zoom from GetCameraZoom,
            // while MainCamera still has the old one.
            InvokeOnCameraZoomChanged();
            ApplyZoom(_expectedZoom);
            return;
        }

        // Starts from the size shown, so a zoom that interrupts another does not jump.
        _zoom = Tweens.To(() => MainCamera.OrthographicSize, ApplyZoom, _expectedZoom,
            animation == ZoomAnimation.Fast ? CameraFastSizeAnimationDuration : CameraSizeAnimationDuration, this)
                .Ease(cameraZoomAnimationCurve);
    }

    /// <summary>
    /// The z of the target is ignored, and the target is not held to the board.
    /// </summary>
    public override void MoveCameraToPosition(Vector3 globalWorldPosition, bool animating) =>
        MoveTo(globalWorldPosition.AsVector2(), animating ? MoveAnimationDuration : 0, cameraMoveAnimationCurve);

    /// <summary>
    /// Adds to the expected position. Adding to the present one would lose most of each step, as
    /// every call restarts the animation.
    /// </summary>
    public void MoveCameraInDirection(Vector2 normalizedDirection, bool animating, float magnitude) => MoveCameraToPosition(
        new Vector3(Snap(_expectedCameraPosition + normalizedDirection * Time.Delta * MoveInDirectionSpeed * magnitude), 0), animating);

    /// <summary>Brings all places into the free part of the screen, zooming out as far as that needs.</summary>
    public void MoveClearViewToTransformList(IReadOnlyList<Place>? transforms, float sizeFactor)
    {
        if (transforms is not [var first, ..])
            return;
        var points = transforms.Select(place => place.Position.AsVector2()).ToList();
        // A single place, or a missing rectangle, means a plain move to the first place without
        // zooming.
        if (points.Count == 1 || clearView is not { Local: var view } || safeAreaRect is not { Size: var screen })
        {
            MoveCameraToPosition(first.Position, animating: true);
            return;
        }

        var (min, max) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        // Half the height needed, with the width converted by the view's proportions, then
        // enlarged by the share of the screen that the view fills. Places 20 wide and 6 high in a
        // view of 800 by 400 on a screen 1000 high: max(10, 6) / 2 / 0.4 = 12.5, times sizeFactor.
        var needed = Math.Max((max.X - min.X) * view.Height / view.Width, max.Y - min.Y) / 2 / (view.Height / screen.Y) * sizeFactor;
        var size = Math.Clamp(needed, MinCameraSizeOrHeight, MaxCameraSizeOrHeight);
        // When even the largest zoom cannot hold them all, two places give a point a third of the
        // way from the first, so x of 0 and 30 gives 10; more places give their average.
        var centre = needed <= MaxCameraSizeOrHeight ? (min + max) / 2
            : points is [var near, var far] ? (2 * near + far) / 3
            : points.Aggregate(Vector2.Add) / points.Count;
        // A size of 10 shifts the centre 4 left and down, and the last term lifts it by 2.
        centre -= new Vector2(size / 2.5f) + (view.Corner - screen / 2) / screen - new Vector2(0, 2);
        // Only zooms out; a view that is already wide enough stays.
        if (_expectedZoom < size)
            SetCameraZoom(size, ZoomAnimation.Normal);
        MoveCameraToPosition(new Vector3(centre, 0), animating: true);
    }

    protected override void InitMobileScreenParameters()
    {
        MinCameraSizeOrHeight = MinCameraSizeForSmallerDevices;
        MaxCameraSizeOrHeight = MaxCameraSizeForSmallerDevices;
    }

    protected override void InitRegularScreenParameters()
    {
        MinCameraSizeOrHeight = MinCameraSizeRegular;
        MaxCameraSizeOrHeight = MaxCameraSizeRegular;
    }

    protected override void Created()
    {
        base.Created();
        MainCamera.Orthographic = true;
        // Without this the first push would start from the origin instead of from where the camera
        // stands.
        _expectedCameraPosition = Position;
        SetCameraZoom(DefaultCameraSize, ZoomAnimation.None);
    }

    /// <summary>Keeps the camera over the board.</summary>
    private Vector2 Snap(Vector2 position) => Vector2.Clamp(position, -boardSize / 2, boardSize / 2);

    private void MoveTo(Vector2 target, float seconds, Ease ease)
    {
        var from = Position;
        _expectedCameraPosition = target;
        // The old tween would go on writing its own positions over the new ones.
        _move?.Kill();
        if (seconds > 0)
            _move = Tweens.To(() => 0, share => SetCameraPosition(Vector2.Lerp(from, target, share)), 1, seconds, this).Ease(ease)
                .OnComplete(EndMove);
        else
            SetCameraPosition(target);
    }

    private void SetCameraPosition(Vector2 position)
    {
        // Keeps the camera's own z, its distance from the board.
        Place.Position = new Vector3(position, Place.Position.Z);
        InvokeOnCameraDimensionsChangedEvent();
    }

    private void ApplyZoom(float size)
    {
        MainCamera.OrthographicSize = size;
        InvokeOnCameraDimensionsChangedEvent();
    }
}
