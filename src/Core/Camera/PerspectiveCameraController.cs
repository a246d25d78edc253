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

    /// <summary>A window of the game has the player's attention.</summary>
    bool ShouldBeCameraMoveLocked => false;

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

/// <summary>Where in the window the two of a fight are shown, in pixels.</summary>
/// <param name="Centre">They stand in its middle, unless that would show the table beside them.</param>
/// <param name="Room">What nothing covers. They never leave it.</param>
/// <param name="Backdrop">What is to show the board.</param>
public readonly record struct FightStage(Box Centre, Box Room, Box Backdrop);

/// <summary>The camera of the game: it looks at what happens, and lets the player look around in between.</summary>
public sealed class PerspectiveCameraController : PerspectiveCameraController_core
{
    /// <summary>From here one looks at a single fighter.</summary>
    public const float DefaultLookAtHeight = 12;

    private const float HeightStep = 0.5f;

    /// <summary>How much of the backdrop of a fight may be bare table before the camera comes closer.</summary>
    private const float MostTable = 0.12f;

    /// <summary>How bad it is when they stand aside on their stage: a fifth of its width counts like a sixth of the picture bare.</summary>
    private const float AsideWeight = 4;

    /// <summary>Between the pair in the middle of its stage and as little table as possible.</summary>
    private const float TurnStep = 0.125f;

    /// <summary>Rather than so much of it, a message may cover the tip of a hat.</summary>
    private const float TooMuchTable = 0.2f, WorthAHat = 0.03f;

    /// <summary>Units of the table that may be seen beside the board before the camera goes aside.</summary>
    private const float SeenTable = 0.5f;

    private static readonly Vector3 TallestFighter = new(0, 3, 0);

    /// <summary>What the tallest heroes have above an ordinary head.</summary>
    private static readonly Vector3 Hat = new(0, 0.6f, 0);

    /// <summary>The plate with a fighter's health stands beside his foot, on one side or the other.</summary>
    private static readonly Vector3[] Plate = [new(-1.7f, 0, -1.8f), new(1.7f, 0, -1.8f)];

    /// <summary>A space and the head of whoever stands there.</summary>
    private static readonly Vector3[] Piece = [new(-1.6f, 0, 0), new(1.6f, 0, 0), new(0, 0, -1.6f), .. Head];

    private Vector2? _boardSize;
    private FramedPair? _pair;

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

    protected override bool IsEdgeTaken => base.IsEdgeTaken && Surroundings is not { IsMouseOnHand: true };

    protected override void FirstFrame() => FitLens(seconds: 0);

    /// <summary>Brings a point into the middle and goes to a height above it. The action follows after the time of a move.</summary>
    public void LookAt(Vector3 lookAtPos, float fromHeight, bool animating, Action? afterMoveAction = null)
    {
        Framings++;
        ZoomTo(fromHeight, CameraHeightAnimationDuration);
        LookAtPoint(lookAtPos, animating ? CameraHeightAnimationDuration : 0);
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

            var turned = TurnToBoard([.. transforms.SelectMany(_ => Piece, (place, edge) => place + edge)], goal, height, clear,
                Box.Between(0, clear.Y, Screen.Width, clear.Top));
            if (!IsAnyHeadHidden(transforms, Overhangs, turned, height))
                goal = turned;

            // At the greatest height the camera shows the whole board as at the start, not the table beside it.
            if (height >= MaxCameraSizeOrHeight && IsInside(transforms, WholeView, height, clear, 1))
                goal = WholeView;
            ZoomTo(height, CameraHeightAnimationDuration);
        }

        if (Vector3.Distance(goal, LookedAt) < parameters.MinimalDistance)
        {
            parameters.AfterAnimation?.Invoke();
            return;
        }

        LookAtPoint(goal, CameraHeightAnimationDuration);
        AddAfterMoveAnimationAction(parameters.AfterAnimation);
    }

    /// <summary>Shows those who stand on two places between the banners of their fight, with as little of the table as possible.</summary>
    public void FramePair(Vector3 one, Vector3 other, FightStage stage, float leastHeight, bool animating)
    {
        Framings++;
        FramePair([one, other], stage, leastHeight, animating ? CameraHeightAnimationDuration : 0);
    }

    public void ShowWholeBoard() => LookAt(WholeView, MaxCameraSizeOrHeight, animating: true);

    /// <summary>What to look at so that a point appears in the middle of the clear view.</summary>
    private Vector3 Aim(Vector3 point, float height, Box clear) => point * 2 - GetPositionOnPlane(clear.Centre, point, height);

    /// <summary>From above, the middle of a fighter covers the ground a little behind him.</summary>
    private Vector3 AimAtFighters(Vector3 point, float height, Box clear) =>
        Aim(point - new Vector3(0, 0, GetLookAtOffset(height) / height * TallestFighter.Y / 2), height, clear);

    /// <summary>A new lens shows the pair at another place, so it is framed anew.</summary>
    protected override void LensFitted(float seconds)
    {
        if (_pair is { } pair && IsHeadedFor(pair.Goal, pair.Height))
            FramePair(pair.Places, pair.Stage, pair.LeastHeight, seconds);
    }

    private void FramePair(Vector3[] places, FightStage stage, float leastHeight, float seconds)
    {
        var (goal, height) = WithFittedLens(() => FindViewOfPair(places, stage, leastHeight));
        _pair = new FramedPair(places, stage, leastHeight, goal, height);
        ZoomTo(height, seconds > 0 ? seconds : CameraHeightAnimationDuration);
        MoveTo(goal, seconds);
    }

    private (Vector3 Goal, float Height) FindViewOfPair(Vector3[] places, FightStage stage, float leastHeight)
    {
        var view = FindViewOfPair(places, Hat, stage, leastHeight, out var table);
        if (table <= TooMuchTable)
            return view;
        var withoutHats = FindViewOfPair(places, Vector3.Zero, stage, leastHeight, out var less);
        return table - less > WorthAHat ? withoutHats : view;
    }

    /// <param name="places">Of the two.</param>
    /// <param name="hat">What is to be seen above their heads.</param>
    /// <param name="stage">Where they are shown.</param>
    /// <param name="leastHeight">The camera comes closer only to hide the table.</param>
    /// <param name="least">The share of the backdrop that is bare table; 1 where the two don't fit.</param>
    private (Vector3 Goal, float Height) FindViewOfPair(Vector3[] places, Vector3 hat, FightStage stage, float leastHeight, out float least)
    {
        least = 1;
        Vector3[] plates = [.. places.SelectMany(_ => Plate, (place, edge) => place + edge)];
        Vector3[] points = [.. plates, .. places.SelectMany(_ => Head, (place, side) => place + side + hat)];
        // Where they would look small above the place of the result, they have that place until it comes.
        var area = TryCentre(points, leastHeight, stage.Centre, out _) ? stage.Centre : stage.Room;
        var height = leastHeight;
        while (!TryCentre(points, height, area, out _) && height < MaxCameraSizeOrHeight)
            height = Math.Min(height + HeightStep, MaxCameraSizeOrHeight);
        // Where they stand too far apart, a head may be covered sooner than a health.
        if (!TryCentre(points, height, area, out _))
        {
            TryCentre([.. plates, .. places], height, area, out var covered);
            return (covered, height);
        }

        (Vector3 Goal, float Height) best = default;
        var leastFault = float.MaxValue;
        // From near, a strip of table before or beside the board is a smaller part of the picture.
        for (least = float.MaxValue; least > MostTable && height >= MinCameraSizeOrHeight; height -= HeightStep)
        {
            if (!TryCentre(points, height, area, out var centred))
                break;
            var turned = TurnToBoard(points, centred, height, stage.Room, stage.Backdrop);
            for (var share = 0f; share <= 1; share += TurnStep)
            {
                var goal = Vector3.Lerp(centred, turned, share);
                var table = GetShareOfTable(goal, height, stage.Backdrop);
                var aside = (BoxAround(points, goal, height).Centre.X - area.Centre.X) / area.Width;
                var fault = Math.Max(table, MostTable) + AsideWeight * aside * aside;
                if (fault < leastFault)
                    (leastFault, least, best) = (fault, table, (goal, height));
            }
        }

        return best;
    }

    /// <summary>Goes from the table beside the board towards its middle, as far as the points stay in their room.</summary>
    private Vector3 TurnToBoard(Vector3[] points, Vector3 goal, float height, Box room, Box backdrop)
    {
        var half = BoardSize / 2 + new Vector2(SeenTable);
        var (left, right) = (Ground(backdrop.X, backdrop.Centre.Y).X, Ground(backdrop.Right, backdrop.Centre.Y).X);
        var (near, far) = (Ground(backdrop.Centre.X, backdrop.Y).Z, Ground(backdrop.Centre.X, backdrop.Top).Z);
        var way = Box.Between(left, near, right, far).WayInto(Box.Between(-half.X, -half.Y, half.X, half.Y));
        return Shift(points, goal + new Vector3(way.X, 0, way.Y), height, seen => seen.WayInto(room));

        Vector3 Ground(float x, float y) => GetPositionOnPlane(new Vector2(x, y), goal, height);
    }

    private float GetShareOfTable(Vector3 goal, float height, Box area)
    {
        const int Samples = 10;
        var (half, bare) = (BoardSize / 2, 0);
        for (var i = 0; i < Samples * Samples; i++)
        {
            var part = new Vector2(i % Samples + 0.5f, i / Samples + 0.5f) / Samples;
            var ground = GetPositionOnPlane(area.Corner + part * area.Size, goal, height);
            if (Math.Abs(ground.X) > half.X || Math.Abs(ground.Z) > half.Y)
                bare++;
        }

        return (float)bare / (Samples * Samples);
    }

    /// <summary>Finds what to look at so that points lie around the middle of an area, and tells whether they fit into it.</summary>
    private bool TryCentre(Vector3[] points, float height, Box area, out Vector3 goal)
    {
        goal = Shift(points, Aim(FindMiddle(points) with { Y = 0 }, height, area), height, seen => area.Centre - seen.Centre);
        var around = BoxAround(points, goal, height);
        return around.Width <= area.Width && around.Height <= area.Height;
    }

    /// <summary>Finds what to look at so that points move on the screen.</summary>
    /// <param name="points">In the world.</param>
    /// <param name="goal">What is looked at before.</param>
    /// <param name="height">The camera's.</param>
    /// <param name="findWay">The pixels that are missing, for the box around the points.</param>
    private Vector3 Shift(Vector3[] points, Vector3 goal, float height, Func<Box, Vector2> findWay)
    {
        // The perspective changes with every correction, but only a little.
        for (var i = 0; i < 3; i++)
        {
            var seen = BoxAround(points, goal, height);
            goal += GetPositionOnPlane(seen.Centre, goal, height) - GetPositionOnPlane(seen.Centre + findWay(seen), goal, height);
        }

        return goal;
    }

    private Box BoxAround(Vector3[] points, Vector3 lookedAt, float height)
    {
        var onScreen = Array.ConvertAll(points, point => GetScreenPosition(point, lookedAt, height));
        var (least, most) = (onScreen.Aggregate(Vector2.Min), onScreen.Aggregate(Vector2.Max));
        return Box.Between(least.X, least.Y, most.X, most.Y);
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

    /// <summary>The two of a fight, and the view in which they were brought.</summary>
    private sealed record FramedPair(Vector3[] Places, FightStage Stage, float LeastHeight, Vector3 Goal, float Height);
}
