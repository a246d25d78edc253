namespace Client;

// Playing a card: the hand asks the state that listens, and keeps the accepted card at the left or in the middle.
public sealed partial class PlayerCardsPanel
{
    public const float BoostManeuverHorizontalCenter = 0.52f;

    private const float BoostManeuverVerticalCenterDefault = 0.61f;
    private const float PlayedLeft = 16, PlayedTop = 260, PlayedBottom = 204, PlayLine = 260, UnderHint = 140, Beside = 12;

    private Rectangle _playedCardRectTransform = null!;
    private OpacityGroup _playedGroup = null!;
    private CardWarningTooltip _cardWarningTooltip = null!;
    private CardPosition _playedPosition;

    /// <summary>Lies under the card in the middle, which takes no pointer itself.</summary>
    private Rectangle _grip = null!;

    public enum CardPosition { INVALID, CENTER, LEFT }

    /// <param name="setAsPlayed">The accepted card becomes <see cref="PlayedCard"/>.</param>
    /// <returns>The card is accepted.</returns>
    public delegate bool RequestPlayCardHandler(CardContainer slot, out bool setAsPlayed);

    public event RequestPlayCardHandler? RequestPlayCard;
    public event Action<CardContainer>? OnCardSuccessfullyPlayedByClick, OnCardSuccessfullyPlayedByReleasing;

    /// <summary>The played card was dragged onto the hand. It can be dragged only while somebody listens.</summary>
    public event Action? OnPlayedCardDraggedBack;

    public CardContainer? PlayedCard { get; private set; }
    public CardRefusal Refusal { get; private set; } = null!;

    /// <summary>The card that was clicked last while the game showed something and asked nothing. The next question may take it.</summary>
    public CardID? EarlyChoice { get; set; }

    /// <summary>False: no click or drag plays a card.</summary>
    public bool AreCardsPlayable { get; set; } = true;

    /// <summary>Low enough for the card's badge to stay under the hint.</summary>
    public float BoostManeuverVerticalCenter => KeepUnderHint(BoostManeuverVerticalCenterDefault, scale: 1);

    /// <summary>The width of the card that lies at the left, for the camera to keep clear of; 0 without one.</summary>
    public float PlayedCardWidth =>
        PlayedCard is not null && _playedPosition == CardPosition.LEFT ? CardView.DefaultCardWidth * LeftPose.Scale : 0;

    public ChooseValueForCardEffectWindow ChooseValueForCardEffectWindow { get; private set; } = null!;
    public PredictionAnimationController PredictionAnimationController { get; private set; } = null!;

    private CardPose LeftPose
    {
        get
        {
            var scale = GetTargetCardScale(null, AnimationCardScale.PlayedCard);
            return new(new Vector2(PlayedLeft + (CardView.DefaultCardWidth * scale - Rect!.Size.X) / 2, (PlayedBottom - PlayedTop) / 2),
                scale);
        }
    }

    private CardPose PlayedPose =>
        _playedPosition == CardPosition.CENTER ? new(At(BoostManeuverHorizontalCenter, BoostManeuverVerticalCenter), 1) : LeftPose;

    /// <summary>What is let go now comes to the hand. Beyond the window there is neither hand nor board.</summary>
    public bool IsPointerOnHand => Rect!.ContainsWorld(Input.Mouse) && !IsPointerAbovePlayLine;

    private bool IsPointerInPlayArea => Rect!.ContainsWorld(Input.Mouse) && IsPointerAbovePlayLine;
    private bool IsPointerAbovePlayLine => Place.ToLocal(new Vector3(Input.Mouse, 0)).Y + Rect!.Size.Y / 2 > PlayLine;

    /// <summary>Makes a card the played one; a card that the hand lacks is added.</summary>
    public CardContainer? SetCardPlayedState(CardID card, CardPosition position)
    {
        var inHand = CardsScroll?.GetCardContainer(card);
        if ((inHand ?? CardsScroll?.AddCard(card)) is not { } slot)
            return null;
        var isOnItsWay = slot == PlayedCard && position == _playedPosition;
        MakePlayed(slot);
        if (position == CardPosition.INVALID)
            return slot;
        _playedPosition = position;
        if (inHand is null)
            slot.TravelTo(_playedCardRectTransform, PlayedPose, 0, null);
        else if (!isOnItsWay)
            slot.Drift(_playedCardRectTransform, PlayedPose);
        if (position == CardPosition.LEFT)
            CheckWarning();
        return slot;
    }

    public void SetCardPositionToLeft(CardContainer? slot, bool animated)
    {
        if (slot is null)
            return;
        _playedPosition = CardPosition.LEFT;
        slot.TravelTo(_playedCardRectTransform, LeftPose, animated ? CardContainer.MoveDuration : 0, CheckWarning);
    }

    /// <summary>Lets the played card follow the pointer from where it lies.</summary>
    public void DragPlayedCard()
    {
        if (OnPlayedCardDraggedBack is not null)
            CardsScroll?.DragSelectedCard();
    }

    /// <summary>As if the card were clicked now, if it is still offered.</summary>
    public void PlayEarlyChoice()
    {
        if (EarlyChoice is { } card && CardsScroll?.GetCardContainer(card) is { CardView.CardViewSelection.IsOffered: true } slot)
            PlayByClick(slot);
    }

    public void ReturnCurrentSelectedCardBackToHand(bool animated, Action? done = null)
    {
        if (PlayedCard is not { } slot)
        {
            done?.Invoke();
            return;
        }

        ForgetPlayedCard();
        slot.Object.SetActive(true);
        slot.CardView.HideCheckboxContent(false);
        CardsScroll?.Settle(null);
        slot.ReturnToHand(animated, done, force: true);
    }

    public void SetAndShowWarningTooltipForSelectedCard(string text)
    {
        if (PlayedCard is null)
            return;
        FitWarning();
        CardTooltipsController.SetMessageAndShowTooltip(_cardWarningTooltip, text);
    }

    /// <summary>Tells on the played card why it would do less than it says, if it would.</summary>
    public void CheckWarning()
    {
        if (PlayedCard is { } played && GameplayHelper.Instance?.HintHelper is { } hints
            && hints.GetWarningTooltipForCardIfExist(played.CardView.CardID, out var warning))
            SetAndShowWarningTooltipForSelectedCard(warning);
    }

    public void HideWariningTooltipForSelectedCard() => CardTooltipsController.HideAndClearTooltip(_cardWarningTooltip);

    public void RefreshPositionOfChooseValueWindow() => PutBesidePlayedCard(ChooseValueForCardEffectWindow.Rect!);

    public void RefreshPositionOfPredictionAnimationModule() => PutBesidePlayedCard(PredictionAnimationController.Rect!);

    public void ClearPredictionResultView() => PredictionAnimationController.HideModule();

    /// <summary>The played card fades while a window lies where it does.</summary>
    /// <param name="staysInReach">The hand lies above the window's shade, since cards are chosen from it.</param>
    internal void GiveWayToWindow(bool open, bool staysInReach)
    {
        Tweens.KillAll(_playedGroup);
        Tweens.Fade(_playedGroup, open ? 0 : 1, Theme.Move);
        _playedGroup.BlocksPointer = !open;
        _restLayer.Order = open && staysInReach ? OverviewAndSelectCardsWindow.Order + 1 : CanvasOrder.Hand;
    }

    private void BuildPlayedPlace(SceneObject layer)
    {
        _playedGroup = SceneObject.New<OpacityGroup>("Played", layer, group => group.Rect!.Stretch());
        _playedCardRectTransform = _playedGroup.Rect!;
        _grip = SceneObject.New<Image>("Grip", _playedGroup.Object, grip =>
        {
            grip.Color = Color.Clear;
            grip.Object.Add<EventTrigger>().Add(EventKind.Drag, _ => DragPlayedCard());
        }).Rect!;
        _cardWarningTooltip = CardWarningTooltip.Build(_playedGroup.Object);
        ChooseValueForCardEffectWindow = ChooseValueForCardEffectWindow.Build(_playedGroup.Object);
        ChooseValueForCardEffectWindow.Object.SetActive(false);
        PredictionAnimationController = PredictionAnimationController.Build(_playedGroup.Object);
        Refusal = CardRefusal.Build(Layer("Refusal", layer, CanvasOrder.Bubbles).Object);
    }

    private void ListenTo(PlayerCardsScroll row)
    {
        row.OnCardLMBClicked += PlayByClick;
        row.OnCardRMBClicked += Inspect;
        row.OnCardPlayedFromHand += slot =>
        {
            if (PlayedCard is null)
                PlayByClick(slot);
        };
        row.OnCardTapped += Inspect;
        row.OnDraggedCardReleased += PlayByRelease;
        row.OnCardSlideOutStarted += Refusal.HideUnlessAbout;
    }

    private void PlayByClick(CardContainer slot)
    {
        if (slot == _focusedForDetailsCard)
            OnFocusedCardClicked();
        else if (slot != CardsScroll?.DraggedCard && AreCardsPlayable && PressJudge.IsOfThisQuestion && Request(slot))
        {
            OnCardSuccessfullyPlayedByClick?.Invoke(slot);
            ClearCurrentlyFocusedCard();
        }
    }

    private void PlayByRelease(CardContainer slot)
    {
        var wasPlayed = slot == PlayedCard;
        if (wasPlayed && IsPointerOnHand)
            OnPlayedCardDraggedBack?.Invoke();
        if (wasPlayed && slot != PlayedCard)
            return;
        if (!wasPlayed && IsPointerInPlayArea && AreCardsPlayable && Request(slot))
            OnCardSuccessfullyPlayedByReleasing?.Invoke(slot);
        else
            CardsScroll?.ReturnDraggedCardBackToHand();
    }

    private bool Request(CardContainer slot)
    {
        var (setAsPlayed, wasPlayed) = (false, slot == PlayedCard);
        if (RequestPlayCard?.Invoke(slot, out setAsPlayed) != true)
        {
            // What can't be played at this moment may be just what is asked for in the next.
            if (GameplayHelper.Instance?.Controller is { IsAtRest: false, IsWatchingOthers: false, ProceedingReplay: false })
                EarlyChoice = slot.CardView.CardID;
            else if (!wasPlayed && !slot.CardView.CardViewSelection.IsOffered)
                Refusal.Explain(slot);
            return false;
        }

        Refusal.Hide();
        slot.CardView.SetHoovered(false);
        if (setAsPlayed)
            MakePlayed(slot);
        return true;
    }

    private void MakePlayed(CardContainer slot)
    {
        if (slot != PlayedCard)
            ReturnCurrentSelectedCardBackToHand(true);
        PlayedCard = slot;
        slot.Object.SetActive(true);
        slot.CardView.CardViewSelection.SetAvailableState(CardViewSelection.CardViewState.NONE);
        CardsScroll?.SetSelectedCard(slot);
        CardsScroll?.Settle(slot);
    }

    private void ForgetPlayedCard()
    {
        PlayedCard?.CardView.CardViewSelection.SetAvailableState(MarkOf(PlayedCard.CardView.CardID));
        PlayedCard = null;
        _playedPosition = CardPosition.INVALID;
        CardsScroll?.SetSelectedCard(null);
        HideWariningTooltipForSelectedCard();
    }

    /// <summary>The warning lies on the card's picture: beside the card it would cover spaces that can be chosen.</summary>
    private void FitWarning()
    {
        const float Height = 0.07f, Margin = 8;
        var pose = PlayedPose;
        var card = CardView.DefaultCardSize * pose.Scale;
        var rect = _cardWarningTooltip.Rect!;
        _cardWarningTooltip.Object.ToLast();
        rect.AnchoredPosition = pose.Position + new Vector2(0, Height * card.Y);
        rect.SetSize(Axis.X, Math.Min(CardWarningTooltip.Size.X, card.X - 2 * Margin));
    }

    private void PutBesidePlayedCard(Rectangle view)
    {
        var pose = PlayedPose;
        view.AnchorMin = view.AnchorMax = new Vector2(0.5f);
        view.Pivot = Vector2.UnitY;
        view.AnchoredPosition = pose.Position + CardView.DefaultCardSize * pose.Scale / 2 + new Vector2(Beside, 0);
    }

    private void FitPlayedCard()
    {
        if (PlayedCard is not { } played || _playedPosition == CardPosition.INVALID)
            return;
        if (played.CardView.Object.Parent == _playedCardRectTransform.Object && !played.IsAnimatingTransformData)
            played.Drift(_playedCardRectTransform, PlayedPose);
        FitWarning();
        RefreshPositionOfChooseValueWindow();
        RefreshPositionOfPredictionAnimationModule();
    }

    private void FitGrip()
    {
        _grip.Object.SetActive(OnPlayedCardDraggedBack is not null && PlayedCard is not null && _playedPosition == CardPosition.CENTER);
        (_grip.AnchoredPosition, _grip.SizeDelta) = (PlayedPose.Position, CardView.DefaultCardSize * PlayedPose.Scale);
    }

    /// <summary>A dragged card lights up where letting go would play it.</summary>
    private void ShowWhereDragWouldPlay()
    {
        if (CardsScroll?.DraggedCard?.CardView is { } card)
            card.SetHoovered(IsPointerInPlayArea && card.CardViewSelection.IsOffered);
    }
}
