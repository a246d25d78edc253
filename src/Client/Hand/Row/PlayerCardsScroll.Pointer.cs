namespace Client;

// What the pointer does to a row: it lifts one card at a time, clicks it, and drags it.
public partial class PlayerCardsScroll
{
    private const float DraggedScale = 0.8f, DragStiffness = 28, DragLean = 0.12f, MostDragLean = 14, DragOffsetMobile = 0.1f;

    /// <summary>Pixels that a mouse at rest may tremble.</summary>
    private const float Tremble = 4;

    private CardContainer? _selectedCard, _focusedCard;
    private (Rectangle Parent, CardPose Pose) _playedPlace;

    /// <summary>A slot that has come under the resting pointer. Its card is lifted only when the pointer moves.</summary>
    private CardContainer? _underRestingPointer;
    private Vector2 _restingPoint;

    /// <summary>From the pointer to the middle of the dragged card, in the card's own units.</summary>
    private Vector2 _draggedCardOffset;

    /// <summary>The slot is still <see cref="DraggedCard"/>. Without a listener its card goes back.</summary>
    public event Action<CardContainer>? OnDraggedCardReleased;
    public event Action<CardContainer>? OnCardLMBClicked, OnCardRMBClicked, OnCardTapped;

    public CardContainer? DraggedCard { get; private set; }

    /// <summary>The card that is being played: the fan closes over its place.</summary>
    public void SetSelectedCard(CardContainer? slot) => _selectedCard = slot;

    /// <summary>The card whose details are read.</summary>
    public void SetFocusedCard(CardContainer? slot) => _focusedCard = slot;

    public void ReturnDraggedCardBackToHand()
    {
        var slot = DraggedCard;
        DraggedCard = null;
        if (slot is not null && slot == _selectedCard)
            slot.Drift(_playedPlace.Parent, _playedPlace.Pose);
        else
            slot?.ReturnToHand(true, null, force: true);
    }

    /// <summary>Drags the card that is being played. Unless somebody takes it back to the row, it returns to where it lay.</summary>
    public void DragSelectedCard()
    {
        if (DraggedCard is not null || _selectedCard is not { IsAnimatingTransformData: false } slot)
            return;
        _playedPlace = (slot.CardView.Object.Parent!.Rect!, CardPose.Of(slot.CardTransform));
        Grab(slot, slot.CardTransform.ToLocal(new Vector3(Input.Mouse, 0)));
    }

    /// <summary>Something else is to be seen now. A card comes up again when the pointer goes to it.</summary>
    public void LayAllBack()
    {
        foreach (var slot in _cardsViews)
        {
            if (slot.IsPointerInside)
                AwaitPointer(slot);
            slot.SlideIn();
        }
    }

    protected override void EveryFrame()
    {
        if (_underRestingPointer is { } waiting && Vector2.Distance(Input.Mouse, _restingPoint) > Tremble)
            HoverIn(waiting);
        if (DraggedCard is not { } slot)
            return;
        if (Input.Up(MouseButton.Right) || Hub.Cover is PopUpWindow)
            ReturnDraggedCardBackToHand();
        else if (Input.Held(MouseButton.Left))
            FollowPointer(slot);
        else if (OnDraggedCardReleased is not null && Input.Up(MouseButton.Left))
        {
            OnDraggedCardReleased(slot);
            DraggedCard = null;
        }
        else
            ReturnDraggedCardBackToHand();
    }

    protected override void BecameInactive()
    {
        Spread = 1;
        _underRestingPointer = null;
        StopListening();
        ReturnDraggedCardBackToHand();
    }

    private void ListenTo(CardContainer slot)
    {
        slot.OnCardContainerPointerEnter += OnSlotEntered;
        slot.OnCardContainerPointerExit += HoverOut;
        slot.OnCardContainerDragged += BeginDrag;
        slot.OnCardContainerLMBClicked += clicked => OnCardLMBClicked?.Invoke(clicked);
        slot.OnCardContainerRMBClicked += clicked => OnCardRMBClicked?.Invoke(clicked);
        slot.OnCardContainerTap += tapped => OnCardTapped?.Invoke(tapped);
    }

    private void Forget(CardContainer slot)
    {
        PassFocusOn(slot);
        if (DraggedCard == slot)
            DraggedCard = null;
        if (_selectedCard == slot)
            _selectedCard = null;
        if (_focusedCard == slot)
            _focusedCard = null;
        if (_underRestingPointer == slot)
            _underRestingPointer = null;
    }

    private bool IsFree(CardContainer slot) => DraggedCard is null && slot != _selectedCard && slot != _focusedCard;

    private void OnSlotEntered(CardContainer slot)
    {
        var hasFocus = Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH && slot.Selectable is { Selected: true };
        if (hasFocus || Input.MouseDelta != default)
            HoverIn(slot);
        else
            AwaitPointer(slot);
    }

    private void AwaitPointer(CardContainer slot)
    {
        _underRestingPointer = slot;
        _restingPoint = Input.Mouse;
    }

    private void HoverIn(CardContainer slot)
    {
        _underRestingPointer = null;
        if (!IsFree(slot))
            return;
        LayOthersBack(slot);
        slot.SlideOut();
    }

    private void LayOthersBack(CardContainer slot)
    {
        foreach (var other in _cardsViews)
            if (other != slot)
                other.SlideIn();
    }

    private void HoverOut(CardContainer slot)
    {
        if (_underRestingPointer == slot)
            _underRestingPointer = null;
        if (IsFree(slot))
            slot.SlideIn();
    }

    private void BeginDrag(CardContainer slot)
    {
        if (!IsFree(slot) || !slot.SlideInOutAvailable)
            return;
        // A quick hand may have come over a neighbour by now.
        LayOthersBack(slot);
        Grab(slot, slot.RoatetedContent.ToLocal(new Vector3(slot.PressPosition, 0)));
    }

    /// <param name="slot">Its card goes with the pointer from now on.</param>
    /// <param name="held">The point of the card that stays under the pointer.</param>
    private void Grab(CardContainer slot, Vector3 held)
    {
        var half = CardView.DefaultCardSize / 2;
        _draggedCardOffset = PlatformVerifier.IsMobilePlatform
            ? new Vector2(0, CardView.DefaultCardHeight * DragOffsetMobile)
            : Vector2.Clamp(-held.AsVector2(), -half, half);
        DraggedCard = slot;
        slot.BeginDrag();
    }

    // The card trails the pointer a little, and leans by how far it is behind.
    private void FollowPointer(CardContainer slot)
    {
        var now = CardPose.Of(slot.CardTransform);
        var goal = _slideOutCardContainer!.ToLocal(GoalOfDrag(now.Scale)).AsVector2();
        var lean = Math.Clamp((now.Position.X - goal.X) * DragLean, -MostDragLean, MostDragLean);
        var pull = 1 - MathF.Exp(-DragStiffness * Time.Delta);
        new CardPose(Vector2.Lerp(now.Position, goal, pull), float.Lerp(now.Scale, DraggedScale, pull), float.Lerp(now.Angle, lean, pull))
            .PutOn(slot.CardTransform);
    }

    /// <summary>Where the pointer wants the middle of the dragged card, in the world.</summary>
    private protected Vector3 GoalOfDrag(float scale = DraggedScale)
    {
        var lift = _slideOutCardContainer!;
        return lift.ToWorld(lift.ToLocal(new Vector3(Input.Mouse, 0)) + new Vector3(_draggedCardOffset * scale, 0));
    }
}
