namespace Client;

/// <summary>One slot of a row of cards. The row decides where the slot stands; the slot decides where its card is.</summary>
public partial class CardContainer : PlayerCardsScrollCardContainer_core,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    private const float SlideAnimationDuration = 0.25f, SlideAnimationDelay = 0.05f, DragThreshold = 10, LiftMargin = 12, InkEdge = 12;
    private const float YAnchoredSlidedOutCardPosOnMobile = 100;

    private Image _hitArea = null!;

    /// <summary>A dark edge that parts the small cards of a row that only shows. It belongs to the card, not to its place.</summary>
    private Image? _inkEdge;
    private Rectangle? _lift;
    private double _liftedAt;

    public event Action<CardContainer>? OnCardAnimationFinished, OnSlideInStarted, OnSlideOutStarted, OnSlideAnimationFinished;
    public event Action<CardContainer>? OnCardContainerPointerEnter, OnCardContainerPointerExit, OnCardContainerDragged;
    public event Action<CardContainer>? OnCardContainerLMBClicked, OnCardContainerRMBClicked, OnCardContainerTap;

    public CardView CardView { get; private set; } = null!;
    public Rectangle CardTransform => CardView.Rect!;

    /// <summary>None in a row that only shows.</summary>
    public SelectableCard? Selectable { get; private set; }

    public bool IsSlideOut
    {
        get;
        private set => CardView.CardViewSelection.IsBeingRead = field = value;
    }

    /// <summary>It stays lifted: the pointer hasn't only passed over it.</summary>
    public bool IsRead => IsSlideOut && !PressJudge.IsTooSoonFor(_liftedAt);

    public bool IsSlideAnimating { get; private set; }
    public bool SlideInOutAvailable { get; private set; } = true;
    public bool AllowSidewaysDrag { get; private set; }
    public bool IsPointerInside { get; private set; }
    public bool IsPointerDown { get; private set; }

    /// <summary>Where the pointer was at the last press, in the window.</summary>
    public Vector2 PressPosition { get; private set; }

    /// <summary>The card lies in the slot, or is lifted over it, or is on its way back.</summary>
    public bool IsInRow => IsSlideOut || CardView.Object.Parent == RoatetedContent.Object;

    /// <summary>The slot or its card makes a move that the game waits for.</summary>
    public override bool IsAnimatingTransformData => _isTravelling || base.IsAnimatingTransformData;

    public bool IsAnimating => IsSlideAnimating || IsAnimatingTransformData;

    /// <param name="lift">Where the card stands while the pointer rests on it; none for a card that takes no pointer.</param>
    internal static T Build<T>(SceneObject row, Rectangle? lift) where T : CardContainer, new() => SceneObject.New<T>("Slot", row, slot =>
    {
        slot.Rect!.SizeDelta = CardView.DefaultCardSize;
        slot._lift = lift;
        slot._hitArea = SceneObject.New<Image>("Rotated Content", slot.Object, area =>
        {
            area.Rect!.SizeDelta = CardView.DefaultCardSize;
            area.Color = Color.Clear;
        });
        slot.RoatetedContent = slot._hitArea.Rect!;
        slot.SetOccupied(true);
        slot.CardView = CardView.Build(slot.RoatetedContent.Object);
        if (lift is null)
        {
            slot._inkEdge = Ui.Picture(slot.CardView.Object, "Edge", "", Theme.Ink).Stretch(-InkEdge);
            slot._inkEdge.Object.ToFirst();
        }

        slot.Selectable = lift is null ? null : slot.Object.Add<SelectableCard>();
        slot.CardView.OnCardClicked += (click, _) => slot.OnPointerClick(click);
    });

    /// <summary>Lifts the card out of the row, upright and at its full size.</summary>
    public virtual void SlideOut()
    {
        if (!SlideInOutAvailable || _lift is null || _isTravelling || IsSlideOut || !IsInRow || CameraIsHandled)
            return;
        var x = _lift.ToLocal(Object.Parent!.Place.ToWorld(new Vector3(Destination, 0))).X;
        var limit = MathF.Max(0, (_lift.Size.X - CardView.DefaultCardWidth) / 2 - LiftMargin);
        var rise = PlatformVerifier.IsMobilePlatform ? YAnchoredSlidedOutCardPosOnMobile : 0;
        var lifted = new CardPose(new Vector2(Math.Clamp(x, -limit, limit), _lift.Local.Centre.Y + rise), 1);
        Slide(new CardLeg(_lift, lifted, SlideAnimationDuration)
        {
            Ease = Ease.OutQuint,
            Growth = Ease.OutBack,
            Delay = SlideAnimationDelay
        });
        IsSlideOut = true;
        _liftedAt = Time.Watched;
        OnSlideOutStarted?.Invoke(this);
    }

    public virtual void SlideIn()
    {
        if (!SlideInOutAvailable || !IsSlideOut)
            return;
        IsSlideOut = false;
        Slide(new CardLeg(RoatetedContent, CardPose.Home, SlideAnimationDuration) { Ease = Ease.OutCubic });
        OnSlideInStarted?.Invoke(this);
    }

    public void SetSlideInOutAvailable(bool available)
    {
        if (!available)
            SlideIn();
        SlideInOutAvailable = available;
    }

    /// <summary>A lifted card stays where it is.</summary>
    public void SetSlideInOutUnavailable() => SlideInOutAvailable = false;

    public void SetSidewaysDragAllowed(bool allowed) => AllowSidewaysDrag = allowed;

    /// <summary>The slot is in its place at once; a card that is landing is home, any other travelling card stops where it is.</summary>
    public override void StopAnimatingTransformData()
    {
        base.StopAnimatingTransformData();
        if (IsDuringBackToHandAnimation)
            PutCardHome();
        else if (_isTravelling)
            CancelAllAnimations();
    }

    public void OnPointerEnter(PointerArgs e)
    {
        IsPointerInside = true;
        OnCardContainerPointerEnter?.Invoke(this);
    }

    public void OnPointerExit(PointerArgs e)
    {
        IsPointerInside = false;
        OnCardContainerPointerExit?.Invoke(this);
    }

    public void OnPointerDown(PointerArgs e)
    {
        PressPosition = e.Position;
        IsPointerDown = e.Button == MouseButton.Left;
    }

    // Whoever let go on the card without having lifted it has clicked it, however unsteady his hand was.
    public void OnPointerUp(PointerArgs e)
    {
        var isClick = IsPointerDown && IsPointerInside && e.Dragging && Input.Up(MouseButton.Left);
        IsPointerDown = false;
        if (isClick)
            OnPointerClick(e);
    }

    // A quick hand leaves the slot within one frame, so the drag doesn't ask where the pointer is.
    public void OnDrag(PointerArgs e)
    {
        if (!IsPointerDown || !(IsSteep(e.Position - PressPosition) || IsAboveRow(e.Position)))
            return;
        IsPointerDown = false;
        OnCardContainerDragged?.Invoke(this);
    }

    public void OnPointerClick(PointerArgs e)
    {
        var clicked = PlatformVerifier.IsMobilePlatform ? OnCardContainerTap
            : e.Button == MouseButton.Left ? OnCardContainerLMBClicked
            : e.Button == MouseButton.Right ? OnCardContainerRMBClicked
            : null;
        clicked?.Invoke(this);
    }

    protected override void BecameInactive()
    {
        IsPointerInside = IsPointerDown = false;
        if (IsSlideOut)
            PutCardHome();
    }

    protected override void InvokeOnCardAnimationFinished() => OnCardAnimationFinished?.Invoke(this);

    private bool IsSteep(Vector2 way)
    {
        way = Vector2.Abs(way);
        return way.Y > way.X ? way.Y > DragThreshold : AllowSidewaysDrag && way.X > way.Y && way.X > DragThreshold;
    }

    /// <summary>A card is drawn out of the row at any angle.</summary>
    private bool IsAboveRow(Vector2 point)
    {
        var row = Object.Parent!.Rect!;
        return row.ToLocal(new Vector3(point, 0)).Y > row.Local.Top;
    }

    private static bool CameraIsHandled => CameraControllerBase_core.CurrentCameraState != CameraControllerBase_core.CameraState.None;

    /// <summary>A slot takes the pointer for its card, also while that is on its way home.</summary>
    private void SetOccupied(bool occupied) => _hitArea.CatchesPointer = occupied && _lift is not null;

    private void ShowInkEdge(float share) => _inkEdge?.Color = Theme.Ink.WithAlpha(share);

    private void Slide(CardLeg leg)
    {
        IsSlideAnimating = true;
        Move(leg, () =>
        {
            IsSlideAnimating = false;
            OnSlideAnimationFinished?.Invoke(this);
            InvokeOnCardAnimationFinished();
        });
    }
}
