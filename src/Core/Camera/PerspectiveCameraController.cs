namespace Core;

/// <summary>What the board camera asks of the game around it.</summary>
public interface IBoardCameraSurroundings
{
    /// <summary>Width and depth of the board; (-1, -1) without one.</summary>
    Vector2 GetMapColiderSize();

    /// <summary>Where fighters may stand.</summary>
    IReadOnlyList<Vector3> GetSpaces() => [];

    /// <summary>Panels that hang from the upper edge of the window into the clear view, in pixels.</summary>
    IReadOnlyList<Box> GetOverhangs() => [];

    /// <summary>A window, the pause menu or the chat has the player's attention.</summary>
    bool ShouldBeCameraMoveLocked => false;

    /// <summary>What is typed belongs to the chat.</summary>
    bool IsChatVisable => false;

    /// <summary>The mouse is on the player's cards, which fill the lower edge of the window.</summary>
    bool IsMouseOnHand => false;
}

/// <summary>How a group of places is brought into view.</summary>
/// <param name="LookAtOffset">Units that the camera looks beyond the middle of the places; negative: in front of it.</param>
/// <param name="ZoomOffset">Units that it stays above the least height.</param>
/// <param name="MinimalDistance">A shorter way is not worth a move.</param>
/// <param name="AfterAnimation">Called when the move is over, at once when there is none.</param>
public readonly record struct ClearViewParameters(float LookAtOffset = 0, float ZoomOffset = 0, float MinimalDistance = 0,
    Action? AfterAnimation = null);

/// <summary>The camera of the game: it looks at what happens, and lets the player look around in between.</summary>
public sealed class PerspectiveCameraController : PerspectiveCameraController_core
{
    /// <summary>From here one looks at a single fighter.</summary>
    public const float DefaultLookAtHeight = 12;

    private const float HeightStep = 0.5f;

    /// <summary>How much of the window's height the table may take before the board in a fight.</summary>
    private const float MostTable = 0.2f;

    private static readonly Vector3 TallestFighter = new(0, 3, 0);

    /// <summary>How far the plate with a fighter's health hangs down before him.</summary>
    private static readonly Vector3 PlateTip = new(0, 0, -1.8f);

    private Vector2? _boardSize;

    public IBoardCameraSurroundings? Surroundings { get; set; }

    /// <summary>The part of the screen that no panel covers; without it the whole screen.</summary>
    public Rectangle? ClearView { get; set; }

    /// <summary>How often the game, not the player, has sent the camera somewhere.</summary>
    public int Framings { get; private set; }

    /// <summary>Asked until there is a board.</summary>
    protected override Vector2 BoardSize
    {
        get
        {
            if (_boardSize is null && Surroundings?.GetMapColiderSize() is { X: >= 0 } size)
                _boardSize = size;
            return _boardSize ?? base.BoardSize;
        }
    }

    protected override Box ClearBox
    {
        get
        {
            if (!Objects.Exists(ClearView))
                return base.ClearBox;
            Span<Vector3> corners = stackalloc Vector3[4];
            ClearView.Corners(corners);
            return Box.Between(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
        }
    }

    protected override IReadOnlyList<Box> Overhangs => Surroundings?.GetOverhangs() ?? [];

    protected override IReadOnlyList<Vector3> Spaces => Surroundings?.GetSpaces() ?? [];

    protected override bool KeepsBoardInView => ClearView is not null;

    protected override bool IsCameraLocked => Surroundings is { ShouldBeCameraMoveLocked: true } || base.IsCameraLocked;

    protected override bool IsKeyboardLocked => Surroundings is { IsChatVisable: true };

    protected override bool IsEdgeTaken => base.IsEdgeTaken && Surroundings is not { IsMouseOnHand: true };

    protected override void FirstFrame() => FitLens(seconds: 0);

    /// <summary>Brings a point into the middle and goes to a height above it. The action follows after the time of a move.</summary>
    public void LookAt(Vector3 lookAtPos, float fromHeight, bool animating, Action? afterMoveAction = null)
    {
        Framings++;
        ZoomTo(fromHeight, cameraHeightAnimationDuration);
        LookAtPoint(lookAtPos, animating ? cameraHeightAnimationDuration : 0);
        if (afterMoveAction is not null)
            Start(CallLater(afterMoveAction));
    }

    /// <summary>
    /// Brings places into the clear part of the screen, with whoever stands there. A single place is only looked at, from the present
    /// height.
    /// </summary>
    /// <param name="transforms">The places.</param>
    /// <param name="parameters">What the caller wants to be different.</param>
    /// <param name="sizeFactor">How much larger than the places the part of the board is that is shown.</param>
    public void MoveClearViewToTransformList(IReadOnlyList<Vector3> transforms, ClearViewParameters parameters = default,
        float sizeFactor = 1)
    {
        if (transforms.Count == 0)
        {
            parameters.AfterAnimation?.Invoke();
            return;
        }

        Framings++;
        var clear = ClearBox;
        var goal = Aim(transforms[0], GetCameraZoom(), clear);
        if (transforms.Count > 1)
        {
            var middle = FindMiddle(transforms) + new Vector3(0, 0, parameters.LookAtOffset);
            var height = MinCameraSizeOrHeight + parameters.ZoomOffset;
            goal = AimAtFighters(middle, height, clear);
            while (height < MaxCameraSizeOrHeight
                && (!IsInside(transforms, goal, height, clear, sizeFactor) || IsAnyHeadHidden(transforms, Overhangs, goal, height)))
            {
                height = Math.Min(height + HeightStep, MaxCameraSizeOrHeight);
                goal = AimAtFighters(middle, height, clear);
            }

            // At the greatest height the camera shows the whole board as at the start, not the table beside it.
            if (height >= MaxCameraSizeOrHeight && IsInside(transforms, WholeView, height, clear, 1))
                goal = WholeView;
            ZoomTo(height, cameraHeightAnimationDuration);
        }

        if (Vector3.Distance(goal, LookedAt) < parameters.MinimalDistance)
        {
            parameters.AfterAnimation?.Invoke();
            return;
        }

        LookAtPoint(goal, cameraHeightAnimationDuration);
        AddAfterMoveAnimationAction(parameters.AfterAnimation);
    }

    /// <summary>
    /// Shows those who stand on two places in the middle of a part of the window, from as near as they fit into it with their plates.
    /// The rest of the window may show the table, but the camera comes closer before that fills its lower half.
    /// </summary>
    public void FramePair(Vector3 one, Vector3 other, Box area, float leastHeight, bool animating)
    {
        Framings++;
        Vector3[] points = [one + PlateTip, other + PlateTip, one + TallestFighter, other + TallestFighter];
        var height = leastHeight;
        TryCentre(points, height, area, out var goal);
        if (GetScreenPosition(new(goal.X, 0, -BoardSize.Y / 2), goal, height).Y > Screen.Height * MostTable)
            height = MinCameraSizeOrHeight;
        while (!TryCentre(points, height, area, out goal) && height < MaxCameraSizeOrHeight)
            height = Math.Min(height + HeightStep, MaxCameraSizeOrHeight);
        // Where they stand too far apart, a head may be covered sooner than a health.
        if (!TryCentre(points, height, area, out _))
            TryCentre([one + PlateTip, other + PlateTip, one, other], height, area, out goal);
        ZoomTo(height, cameraHeightAnimationDuration);
        MoveTo(goal, animating ? cameraHeightAnimationDuration : 0);
    }

    public void ShowWholeBoard() => LookAt(WholeView, MaxCameraSizeOrHeight, animating: true);

    /// <summary>What to look at so that a point appears in the middle of the clear view.</summary>
    private Vector3 Aim(Vector3 point, float height, Box clear) => point * 2 - GetPositionOnPlane(clear.Centre, point, height);

    /// <summary>From above, the middle of a fighter covers the ground a little behind him.</summary>
    private Vector3 AimAtFighters(Vector3 point, float height, Box clear) =>
        Aim(point - new Vector3(0, 0, GetLookAtOffset(height) / height * TallestFighter.Y / 2), height, clear);

    /// <summary>Finds what to look at so that points lie around the middle of an area, and tells whether they fit into it.</summary>
    private bool TryCentre(Vector3[] points, float height, Box area, out Vector3 goal)
    {
        goal = Aim(FindMiddle(points) with { Y = 0 }, height, area);
        // The perspective changes with every correction, but only a little.
        for (var i = 0; i < 3; i++)
            goal += GetPositionOnPlane(Around(goal).Centre, goal, height) - GetPositionOnPlane(area.Centre, goal, height);
        var seen = Around(goal);
        return seen.Width <= area.Width && seen.Height <= area.Height;

        Box Around(Vector3 lookedAt)
        {
            var onScreen = Array.ConvertAll(points, point => GetScreenPosition(point, lookedAt, height));
            var (least, most) = (onScreen.Aggregate(Vector2.Min), onScreen.Aggregate(Vector2.Max));
            return Box.Between(least.X, least.Y, most.X, most.Y);
        }
    }

    private bool IsInside(IReadOnlyList<Vector3> places, Vector3 lookedAt, float height, Box clear, float sizeFactor)
    {
        foreach (var place in places)
        {
            foreach (var point in (ReadOnlySpan<Vector3>)[place, place + TallestFighter])
            {
                var away = Vector2.Abs(GetScreenPosition(point, lookedAt, height) - clear.Centre) * sizeFactor;
                if (away.X > clear.Width / 2 || away.Y > clear.Height / 2)
                    return false;
            }
        }

        return true;
    }

    private static Vector3 FindMiddle(IReadOnlyList<Vector3> places)
    {
        var (least, most) = (places[0], places[0]);
        foreach (var place in places)
            (least, most) = (Vector3.Min(least, place), Vector3.Max(most, place));
        return (least + most) / 2;
    }

    private Routine CallLater(Action action)
    {
        yield return Wait.Seconds(GetCameraMoveAnimationTime());
        action();
    }
}
