namespace Core;

/// <summary>
/// A tilted camera above the board, which lies on the ground at height 0. It is described by the point that it looks at and by its height;
/// both move on their own, so the point in the middle stays there while the player zooms.
/// </summary>
public abstract partial class PerspectiveCameraController_core : CameraControllerBase_core
{
    protected const float CameraHeightAnimationDuration = 0.8f, CameraHeightFastAnimationDuration = 0.2f,
        CameraFlatPositionAnimationDuration = 0.5f;

    /// <summary>A small screen lets the player come nearer.</summary>
    internal const float MinHeight = 12, MaxHeight = 28, MinHeightMobile = 9, MaxHeightMobile = 28;

    /// <summary>A long lens, so that the round spaces look round everywhere. It opens as far as the whole view needs.</summary>
    private const float LongestLens = 36, WidestLens = 90, LensStep = 0.25f, LensSeconds = 0.5f;

    /// <summary>How far the whole view may be pushed aside, and how near to the board's edge a close view may look.</summary>
    private const float SlackOfWholeView = 2, EdgeOfCloseView = 6;

    /// <summary>The head of a hero on the farthest space, the front of the nearest ones, the near corners and heads above these.</summary>
    private static readonly Vector3[] WholeBoard =
    [
        new(0, 3.8f, 9), new(0, 0, -10.5f), new(-16.2f, 0, -8.9f), new(16.2f, 0, -8.9f), new(-15.8f, 3.6f, -7), new(15.8f, 3.6f, -7),
    ];

    /// <summary>The ways aside and away by which the whole view may make room for a panel, the shortest first.</summary>
    private static readonly Vector3[] Sidesteps =
    [
        .. from x in Enumerable.Range(-10, 21)
           from z in Enumerable.Range(0, 9)
           orderby x * x + z * z
           select new Vector3(x, 0, z) / 4,
    ];

    /// <summary>From the foot of a hero to both sides of his head.</summary>
    protected static readonly Vector3[] Head = [new(-0.8f, 3.6f, 0), new(0.8f, 3.6f, 0)];

    private static readonly Vector2 LargestBoard = new(62, 42);

    private SmoothValue _x, _z, _height, _lens;
    private Box _fittedTo;
    private (Vector4 View, int Width, int Height) _shown;

    public override bool IsAnimating => _x.IsMoving || _z.IsMoving || _height.IsMoving;

    /// <summary>The point of the board in the middle of the screen.</summary>
    public Vector3 LookedAt => new(_x.Value, 0, _z.Value);

    /// <summary>What the camera looks at, from its greatest height, to show the whole board in the clear part of the screen.</summary>
    public Vector3 WholeView { get; private set; }

    /// <summary>The part of the window, in pixels, that no panel covers.</summary>
    protected virtual Box ClearBox => new(0, 0, Screen.Width, Screen.Height);

    /// <summary>Panels that hang from the upper edge of the window into the clear part, in pixels.</summary>
    protected virtual IReadOnlyList<Box> Overhangs => [];

    /// <summary>Where fighters may stand.</summary>
    protected virtual IReadOnlyList<Vector3> Spaces => [];

    /// <summary>Whether a high camera is kept over the middle of the board, so that the board never leaves the screen.</summary>
    protected virtual bool KeepsBoardInView => false;

    /// <summary>What the camera may look at: width and depth around the middle of the world.</summary>
    protected virtual Vector2 BoardSize => LargestBoard;

    public override float GetCameraZoom() => _height.Value;

    public override float GetCameraMoveAnimationTime() => CameraFlatPositionAnimationDuration;

    public override void SetCameraZoom(float cameraSize, ZoomAnimation animation)
    {
        if (animation != ZoomAnimation.None)
        {
            ZoomTo(cameraSize, animation == ZoomAnimation.Fast ? CameraHeightFastAnimationDuration : CameraHeightAnimationDuration);
            return;
        }

        _height.Set(Math.Clamp(cameraSize, MinCameraSizeOrHeight, MaxCameraSizeOrHeight));
        ZoomTo(_height.Goal, 0);
        ShowView();
    }

    public override void MoveCameraToPosition(Vector3 globalWorldPosition, bool animating) =>
        LookAtPoint(new Vector3(globalWorldPosition.X, 0, globalWorldPosition.Z - GetLookAtOffset(_height.Goal)),
            animating ? CameraFlatPositionAnimationDuration : 0);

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

    protected override void InitMobileScreenParameters()
    {
        MinCameraSizeOrHeight = MinHeightMobile;
        MaxCameraSizeOrHeight = MaxHeightMobile;
    }

    protected override void InitRegularScreenParameters()
    {
        MinCameraSizeOrHeight = MinHeight;
        MaxCameraSizeOrHeight = MaxHeight;
    }

    /// <summary>Whether one of the panels would hide the head of a hero on one of the places.</summary>
    protected bool IsAnyHeadHidden(IReadOnlyList<Vector3> places, IReadOnlyList<Box> panels, Vector3 lookedAt, float height) =>
        panels.Count > 0 && places.SelectMany(_ => Head, (place, side) => GetScreenPosition(place + side, lookedAt, height))
            .Any(seen => panels.Any(panel => panel.Contains(seen)));

    protected override void Created()
    {
        base.Created();
        _height.Set(MaxCameraSizeOrHeight);
        FitLens(seconds: 0);
        ShowView();
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        FitLens(_shown.Width == Screen.Width && _shown.Height == Screen.Height ? LensSeconds : 0);
        _lens.Step(Time.Delta);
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
    protected void LookAtPoint(Vector3 point, float seconds) => MoveTo(SnapToLevelFrame(point), seconds);

    /// <summary>Looks at any point, also beside the board.</summary>
    protected void MoveTo(Vector3 point, float seconds)
    {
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
    protected void ZoomTo(float height, float seconds)
    {
        _height.MoveTo(Math.Clamp(height, MinCameraSizeOrHeight, MaxCameraSizeOrHeight), seconds);
        var goal = new Vector3(_x.Goal, 0, _z.Goal);
        if (SnapToLevelFrame(goal) != goal)
            LookAtPoint(goal, seconds);
    }

    /// <summary>
    /// Finds the whole view anew when the clear part of the screen has changed. A camera that showed it goes on showing it.
    /// </summary>
    protected void FitLens(float seconds)
    {
        var clear = ClearBox;
        if (clear == _fittedTo)
            return;
        _fittedTo = clear;
        var showsWhole = _height.Goal == MaxCameraSizeOrHeight && Vector3.Distance(new(_x.Goal, 0, _z.Goal), WholeView) < SlackOfWholeView;
        MainCamera.FieldOfView = LongestLens;
        while (!(CenterWholeView(clear) && StepClearOfOverhangs(clear)) && MainCamera.FieldOfView < WidestLens)
            MainCamera.FieldOfView += LensStep;
        if (seconds > 0)
            _lens.MoveTo(MainCamera.FieldOfView, seconds);
        else
            _lens.Set(MainCamera.FieldOfView);
        MainCamera.FieldOfView = _lens.Value;
        if (showsWhole)
            LookAtPoint(WholeView, seconds);
        else
            LensFitted(seconds);
    }

    /// <summary>The lens changes while the camera does not show the whole board.</summary>
    protected virtual void LensFitted(float seconds) { }

    /// <summary>Aims with the lens that the camera will have when it arrives.</summary>
    protected T WithFittedLens<T>(Func<T> aim)
    {
        MainCamera.FieldOfView = _lens.Goal;
        var aimed = aim();
        MainCamera.FieldOfView = _lens.Value;
        return aimed;
    }

    /// <summary>Whether nothing has sent the camera elsewhere since it was told to look at a point from a height.</summary>
    protected bool IsHeadedFor(Vector3 point, float height) => (_x.Goal, _z.Goal, _height.Goal) == (point.X, point.Z, height);

    /// <summary>Puts the board in the middle of the box, with the present lens; false when it is too large for it.</summary>
    private bool CenterWholeView(Box clear)
    {
        var (least, most) = (Vector2.Zero, Vector2.Zero);
        WholeView = default;
        // Each step changes the perspective a little, so it takes a few.
        for (var step = 0; step < 6; step++)
        {
            (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var point in WholeBoard)
            {
                var seen = GetScreenPosition(point, WholeView, MaxCameraSizeOrHeight);
                (least, most) = (Vector2.Min(least, seen), Vector2.Max(most, seen));
            }

            WholeView += GetPositionOnPlane((least + most) / 2, WholeView, MaxCameraSizeOrHeight)
                - GetPositionOnPlane(clear.Centre, WholeView, MaxCameraSizeOrHeight);
        }

        return most.X - least.X <= clear.Width && most.Y - least.Y <= clear.Height;
    }

    /// <summary>Moves the whole view as little as it takes to keep every head in sight; false when the box has no room for that.</summary>
    private bool StepClearOfOverhangs(Box clear)
    {
        var (spaces, panels) = (Spaces, Overhangs);
        foreach (var step in Sidesteps)
        {
            var view = WholeView + step;
            var fits = step == default
                || Array.TrueForAll(WholeBoard, point => clear.Contains(GetScreenPosition(point, view, MaxCameraSizeOrHeight)));
            if (fits && !IsAnyHeadHidden(spaces, panels, view, MaxCameraSizeOrHeight))
            {
                WholeView = view;
                return true;
            }
        }

        return false;
    }

    private void StepFlat()
    {
        _x.Step(Time.Delta);
        _z.Step(Time.Delta);
    }

    private Vector3 SnapToLevelFrame(Vector3 point)
    {
        var half = new Vector3(BoardSize.X, 0, BoardSize.Y) / 2;
        if (!KeepsBoardInView)
            return Vector3.Clamp(point, -half, half);
        var nearness = (MaxCameraSizeOrHeight - _height.Goal) / (MaxCameraSizeOrHeight - MinCameraSizeOrHeight);
        Vector3 slack = new(SlackOfWholeView, 0, SlackOfWholeView), close = half - new Vector3(EdgeOfCloseView, 0, 0);
        return Vector3.Clamp(point, Vector3.Lerp(WholeView - slack, -close, nearness), Vector3.Lerp(WholeView + slack, close, nearness));
    }

    /// <summary>
    /// Puts the camera where it belongs. Listeners hear of it once a frame, and only when something has changed on the screen.
    /// </summary>
    private void ShowView()
    {
        var view = (new Vector4(_x.Value, _height.Value, _z.Value, _lens.Value), Screen.Width, Screen.Height);
        if (view == _shown)
            return;
        MainCamera.FieldOfView = _lens.Value;
        var isZoomed = _shown.View.Y != _height.Value;
        _shown = view;
        Place.Position = LookedAt + new Vector3(0, _height.Value, GetLookAtOffset(_height.Value));
        Place.Angles = RotateCameraOnZoom_core.GetEulerAnglesForHeight(_height.Value);
        InvokeOnCameraDimensionsChangedEvent();
        if (isZoomed)
            InvokeOnCameraZoomChanged();
    }
}
