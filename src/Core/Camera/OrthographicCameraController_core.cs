/*
 * Moves and zooms a flat camera, by tween or at once. The goals, expectedCameraPosition and
 * expectedZoom, change as soon as a request comes, and the camera follows. A move and a zoom can
 * run together, but a new one of either kind kills its predecessor. Created has to run first, as
 * it sets the projection and the first goals.
 */
namespace Core;

/// <summary>A camera straight above a board in the x-y plane. Its zoom is half the height that it sees.</summary>
public partial class OrthographicCameraController_core : CameraControllerBase_core
{
    private const float moveAnimationDuration = 0.65f, cameraSizeAnimationDuration = 1, cameraFastSizeAnimationDuration = 0.2f;
    private const float DesktopSize = 8, HandheldSize = 9;

    public Rectangle? clearView, safeAreaRect;
    public Ease cameraMoveAnimationCurve = Ease.Linear, cameraZoomAnimationCurve = Ease.Linear;
    public Vector2 boardSize, mapBorderSize;
    public bool isSmallScreen;

    /// <summary>
    /// Steps in a direction add to this goal and not to the place reached, so they add up while a
    /// move is still under way.
    /// </summary>
    private Vector2 expectedCameraPosition;
    private float expectedZoom;
    private Tween? _move, _zoom;

    public enum ZoomAnimation { None, Normal, Fast }

    public override bool IsAnimating => _move is { IsActive: true } || _zoom is { IsActive: true };
    public float MinSize => isSmallScreen ? 5 : 8;
    public float MaxSize => isSmallScreen ? 9.5f : 14;

    private Vector2 Position => Place.Position.AsVector2();

    /// <summary>
    /// The goal and not the size now seen: during a zoom from 8 to 14 the answer is 14 from the
    /// start.
    /// </summary>
    public override float GetCameraZoom() => expectedZoom;

    public float GetCameraMoveAnimationTime() => moveAnimationDuration;

    public void SetCameraZoom(float cameraSize, ZoomAnimation animation)
    {
        expectedZoom = Math.Clamp(cameraSize, MinSize, MaxSize);
        // Needed for the immediate change too, or the old tween would go on writing its own sizes.
        _zoom?.Kill();
        if (animation == ZoomAnimation.None)
        {
            invokeOnCameraZoomChanged();
            setCameraZoom(expectedZoom);
            return;
        }

        // Starts from the size now seen, so a zoom that interrupts another goes on without a jump.
        _zoom = Tweens.To(() => MainCamera.OrthographicSize, setCameraZoom, expectedZoom,
            animation == ZoomAnimation.Fast ? cameraFastSizeAnimationDuration : cameraSizeAnimationDuration, this)
                .Ease(cameraZoomAnimationCurve);
    }

    public void MoveCameraToPosition(Vector3 globalWorldPosition, bool animating) =>
        MoveTo(globalWorldPosition.AsVector2(), animating ? moveAnimationDuration : 0, cameraMoveAnimationCurve);

    /// <summary>
    /// Time.Delta makes the speed independent of the frame rate. The goal is snapped to the board
    /// here, because MoveCameraToPosition doesn't do so.
    /// </summary>
    public void MoveCameraInDirection(Vector2 normalizedDirection, bool animating, float magnitude) => MoveCameraToPosition(
        new Vector3(Snap(expectedCameraPosition + normalizedDirection * Time.Delta * moveInDirectionSpeed * magnitude), 0), animating);

    /// <summary>Brings all places into the free part of the screen, zooming out as far as that needs.</summary>
    public void MoveClearViewToTransformList(IReadOnlyList<Place>? transforms, float sizeFactor)
    {
        if (transforms is not [var first, ..])
            return;
        var points = transforms.Select(place => place.Position.AsVector2()).ToList();
        // One place has no extent to fit, and without both rectangles the free part is unknown, so
        // the first place becomes the target.
        if (points.Count == 1 || clearView is not { Local: var view } || safeAreaRect is not { Size: var screen })
        {
            MoveCameraToPosition(first.Position, animating: true);
            return;
        }

        var (min, max) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        // The width is converted to a height by the shape of the view, and the larger extent
        // counts. Places 18 by 6 apart, a view of 900 by 810 and a screen 1080 high give 16.2 / 2
        // / 0.75 = 10.8 at a factor of 1.
        var needed = Math.Max((max.X - min.X) * view.Height / view.Width, max.Y - min.Y) / 2 / (view.Height / screen.Y) * sizeFactor;
        var size = Math.Clamp(needed, MinSize, MaxSize);
        // If even the largest size can't hold them, two places give a point a third of the way
        // from the first to the second, more places their average.
        var centre = needed <= MaxSize ? (min + max) / 2
            : points is [var near, var far] ? (2 * near + far) / 3
            : points.Aggregate(Vector2.Add) / points.Count;
        centre -= new Vector2(size / 2.5f) + (view.Corner - screen / 2) / screen - new Vector2(0, 2);
        // Only ever zooms out here; a camera that already sees enough keeps its zoom.
        if (expectedZoom < size)
            SetCameraZoom(size, ZoomAnimation.Normal);
        MoveCameraToPosition(new Vector3(centre, 0), animating: true);
    }

    protected override void Created()
    {
        // The base sets MainCamera, which the next lines use.
        base.Created();
        MainCamera.Orthographic = true;
        expectedCameraPosition = Position;
        SetCameraZoom(PlatformVerifier.IsStandalonePlatform ? DesktopSize : HandheldSize, ZoomAnimation.None);
    }

    /// <summary>Keeps the camera over the board; the farther out, the wider the border that it keeps.</summary>
    private Vector2 Snap(Vector2 position)
    {
        // At zoom 8 between 8 and 14, with a border factor of 1, the border is 0.9 * 8 = 7.2, so a
        // board 30 wide leaves a reach of 7.8 to either side.
        var border = float.Lerp(0.9f, 1, (expectedZoom - MinSize) / (MaxSize - MinSize)) * expectedZoom * mapBorderSize;
        // Never below zero: a board smaller than the view holds the camera at its centre, and the
        // clamp keeps its limits in order.
        var reach = Vector2.Max(boardSize / 2 - border, Vector2.Zero);
        return Vector2.Clamp(position, -reach, reach);
    }

    private void MoveTo(Vector2 target, float seconds, Ease ease)
    {
        // The start is fixed now, and the tween only runs a share from 0 to 1: from (0, 0) to (10,
        // 4), a share of 0.5 gives (5, 2).
        var from = Position;
        expectedCameraPosition = target;
        _move?.Kill();
        if (seconds > 0)
            _move = Tweens.To(() => 0, share => setCameraPosition(Vector2.Lerp(from, target, share)), 1, seconds, this).Ease(ease)
                .OnComplete(EndMove);
        else
            setCameraPosition(target);
    }

    private void setCameraPosition(Vector2 position)
    {
        // Z stays as it is, so the camera keeps its distance from the board.
        Place.Position = new Vector3(position, Place.Position.Z);
        invokeOnCameraDimensionsChangedEvent();
    }

    private void setCameraZoom(float size)
    {
        MainCamera.OrthographicSize = size;
        invokeOnCameraDimensionsChangedEvent();
    }
}
