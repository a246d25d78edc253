namespace Client;

// Every flight of a card between a row and the rest of the screen. Each completion runs exactly once; at once when nothing can fly.
public sealed partial class PlayerCardsPanel
{
    public const float DefaultHorizontalCenter = 0.5f, DefaultVerticalCenter = 0.64f;

    private const float CardHeightPercentageWhenPlayed = 0.5f, SchemeCardHeightPercentageWhenPlayed = 0.25f, MaxCardHeightWhenPlayed = 580;
    private const float Flight = CardContainer.MoveDuration, DiscardTime = 0.8f, DiscardDelay = 0.8f, ShowCardTime = 0.8f;
    private const float DiscardShrink = 0.8f, SmallestInFlight = 0.45f;

    private static readonly Vector2 LocalDrawCardPosition = new(0.5f, 0.5f), AllyDrawCardPosition = new(0.4f, 0.7f),
        EnemyDrawCardPosition = new(0.6f, 0.7f), DefaultCenter = new(DefaultHorizontalCenter, DefaultVerticalCenter);

    private Rectangle _sky = null!;
    private ExhaustedDeckCardDrawAnimationController _exhaustedDeckCardDrawAnimationController = null!;
    private float _discardRotation = 300;

    /// <summary>How large a card becomes on its flight.</summary>
    public enum AnimationCardScale { Invalid, HandScale, PlayedCard, PlayedAICard, PlayedScheme, HoveredScale }

    public void AnimateCardToCenterAnd(CardContainer? slot, AnimationCardScale kind, Action? done) =>
        AnimateCardToCenterAnd(slot, kind, Flight, done);

    /// <param name="x">A share of the screen's width.</param>
    /// <param name="y">A share of its height.</param>
    public void AnimateCardToCenterAnd(CardContainer? slot, AnimationCardScale kind, float time, Action? done,
        float x = DefaultHorizontalCenter, float y = DefaultVerticalCenter)
    {
        if (!TakeOff(slot, done))
            return;
        RowOf(slot).Settle(slot);
        slot.Fly(ToCenter(slot, kind, time, new Vector2(x, y)), slot.EndJourney);
    }

    public void AnimateCardToCenterAndLeft(CardContainer? slot, AnimationCardScale kind, Action? done = null)
    {
        if (!TakeOff(slot, done))
            return;
        _playedPosition = CardPosition.LEFT;
        slot.Fly(ToCenter(slot, kind, Flight, DefaultCenter), () => slot.Fly(new CardLeg(_playedCardRectTransform, LeftPose, Flight), () =>
        {
            CheckWarning();
            slot.EndJourney();
        }));
    }

    /// <param name="time">To the middle.</param>
    /// <param name="rest">How long it stays there to be read, in fast mode too; as long as it flew, unless given.</param>
    public void AnimateCardToCenterAndOverUpperEdge(CardContainer? slot, AnimationCardScale kind, float time, Action? done,
        float? rest = null)
    {
        if (Leave(slot, done))
            slot.Fly(ToCenter(slot, kind, time, DefaultCenter),
                () => slot.Rest(rest / CardContainer.Pace ?? time, () => FlyOverUpperEdge(slot, kind)));
    }

    /// <summary>A card leaves from where it is. The routine ends when the flight has begun.</summary>
    public Routine AnimateCardOverUpperEdgeOfScreen(CardContainer? slot, AnimationCardScale kind, float delay, Action? done)
    {
        if (Leave(slot, done))
            slot.Rest(delay, () => FlyOverUpperEdge(slot, kind));
        yield break;
    }

    /// <summary>A scheme that is done rises, shrinks and fades away.</summary>
    public void AnimateCardToUpperEdgeWithScaleDownAndOverUpperEdge(CardContainer? slot, AnimationCardScale kind, Action? done)
    {
        if (!Leave(slot, done))
            return;
        var scale = GetTargetCardScale(slot, kind);
        slot.Fly(new CardLeg(_sky, new CardPose(At(0.5f, 0.9f) - HalfHeight(scale), scale), Flight), () =>
        {
            slot.AnimateFadeOutTo(0, Flight);
            FlyOverUpperEdge(slot, kind);
        });
    }

    /// <summary>Shows a card in the middle, and throws it away.</summary>
    /// <param name="next">When the card leaves the middle.</param>
    public void AnimateCardToCenterAndDiscard(CardContainer? slot, PlayerCardsScroll? row, AnimationCardScale kind,
        Action? next, Action? done)
    {
        next = Once.Wrap(next);
        if (Leave(slot, next + done, row))
            slot.Fly(ToCenter(slot, kind, ShowCardTime, DefaultCenter),
                () => Throw(slot, AnimationCardScale.HandScale, DiscardDelay, next));
    }

    /// <summary>Throws a card away from where it is. The routine ends when the flight has begun.</summary>
    /// <param name="next">When the card starts to move.</param>
    public Routine AnimateCardToDiscard(CardContainer? slot, PlayerCardsScroll? row, AnimationCardScale kind, Action? next, Action? done,
        bool useDiscardDelay)
    {
        next = Once.Wrap(next);
        if (Leave(slot, next + done, row))
            Throw(slot, kind, useDiscardDelay ? DiscardDelay : 0, next);
        yield break;
    }

    public void AnimateDiscardCardFromDeck(CardID card, PlayerCardsScroll? row, AnimationCardScale kind, Action? done)
    {
        if (Summon(row, card, hidden: false, arriving: false, done) is not { } slot)
            return;
        // The card is there to be read, which it can't be at the size of another player's row.
        var shown = row!.Style.OnlyShows ? AnimationCardScale.PlayedAICard : kind;
        slot.Fly(ToCenter(slot, shown, Flight, DefaultCenter) with { Ease = Ease.OutCubic }, () => Throw(slot, kind, DiscardDelay, null));
    }

    /// <summary>A card comes from above, is shown, and goes into a row.</summary>
    /// <param name="done">For the last card when it has settled; for the others when they leave the middle.</param>
    public void AnimateGainCard(PlayerCardsScroll? row, CardID card, bool lastCard, bool hidden, Action? done, float delayBetweenCards = 0)
    {
        done = Once.Wrap(done);
        if (row?.GetCardContainer(card) is { } early)
        {
            // A fill was quicker than the flight.
            row.RemoveCardFromCardsViewsAndAddToAnimatingCards(early);
            row.RemoveCardFromAnimatingCardsList(early);
        }

        if (Summon(row, card, hidden, arriving: true, done) is not { } slot)
            return;
        var center = card.PlayerID == LocalPlayerId ? LocalDrawCardPosition
            : GameModel.ArePlayersAllies(card.PlayerID, LocalPlayerId) ? AllyDrawCardPosition
            : EnemyDrawCardPosition;
        var kind = hidden ? AnimationCardScale.HandScale : AnimationCardScale.PlayedCard;
        AnimateCardToCenterAndHand(slot, row!, center, kind, delayBetweenCards, lastCard ? null : done);
    }

    public void AnimateExhaustedCardDraw(PlayerCharacterType hero, Action? done) =>
        _exhaustedDeckCardDrawAnimationController.PlayAnimateExhaustedCardDraw(hero, done);

    /// <summary>A card of a window rises out of the screen.</summary>
    internal void AnimateCardUpAndAway(CardContainer slot, float rise, Action? done)
    {
        if (!Leave(slot, done))
            return;
        slot.CardView.Object.SetParent(_sky.Object, keepWorld: true);
        var pose = CardPose.Of(slot.CardTransform);
        slot.Fly(new CardLeg(_sky, pose with { Position = pose.Position + new Vector2(0, rise) }, Flight) { Ease = Ease.InBack },
            slot.EndJourney);
    }

    /// <summary>A card of the hand comes home from where its twin is seen. Until it is there, the hand takes no fill.</summary>
    internal void AnimateCardHome(CardContainer slot, Place twin)
    {
        slot.BeginJourney(null);
        slot.CardView.Object.SetParent(_sky.Object, keepWorld: false);
        slot.StartFrom(twin);
        slot.Land();
        _areCardsAnimating = true;
    }

    private void BuildFlights(SceneObject layer)
    {
        _sky = SceneObject.New("Flying", layer, sky => sky.Rect!.Stretch()).Rect!;
        _exhaustedDeckCardDrawAnimationController = ExhaustedDeckCardDrawAnimationController.Build(layer);
    }

    private static PlayerCardsScroll RowOf(CardContainer slot) => slot.Object.Parent!.Get<PlayerCardsScroll>()!;

    private static Vector2 HalfHeight(float scale) => new(0, CardView.DefaultCardHeight * scale / 2);

    /// <summary>A point of the screen, by shares of its width and height.</summary>
    private Vector2 At(float x, float y) => (new Vector2(x, y) - new Vector2(0.5f)) * Rect!.Size;

    private float GetTargetCardScale(CardContainer? slot, AnimationCardScale kind) => kind switch
    {
        AnimationCardScale.PlayedCard or AnimationCardScale.PlayedAICard => ScaleOfShare(CardHeightPercentageWhenPlayed),
        AnimationCardScale.PlayedScheme => ScaleOfShare(SchemeCardHeightPercentageWhenPlayed),
        AnimationCardScale.HandScale => MathF.Max(SmallestInFlight, slot?.Place.LocalScale.X ?? 0),
        _ => 1,
    };

    private float ScaleOfShare(float share) => MathF.Min(Rect!.Size.Y * share, MaxCardHeightWhenPlayed) / CardView.DefaultCardHeight;

    private CardLeg ToCenter(CardContainer slot, AnimationCardScale kind, float time, Vector2 share)
    {
        var scale = GetTargetCardScale(slot, kind);
        return new(_sky, new CardPose(At(share.X, KeepUnderHint(share.Y, scale)), scale), time) { Growth = Ease.OutBack };
    }

    /// <summary>The hint may tell why the card is shown.</summary>
    private float KeepUnderHint(float y, float scale) => MathF.Min(y, 1 - (UnderHint + HalfHeight(scale).Y) / Rect!.Size.Y);

    private bool TakeOff([NotNullWhen(true)] CardContainer? slot, Action? done)
    {
        if (slot is null || !IsOn)
        {
            done?.Invoke();
            return false;
        }

        if (PlayedCard is null || slot == PlayedCard)
            HideWariningTooltipForSelectedCard();
        slot.BeginJourney(done);
        return true;
    }

    /// <summary>Begins a flight from which the card doesn't come back.</summary>
    private bool Leave([NotNullWhen(true)] CardContainer? slot, Action? done, PlayerCardsScroll? row = null)
    {
        if (slot is null || !IsOn)
            return TakeOff(null, done);
        row ??= RowOf(slot);
        if (slot == PlayedCard)
            ForgetPlayedCard();
        if (slot == _focusedForDetailsCard)
            ClearFocus();
        row.RemoveCardFromCardsViewsAndAddToAnimatingCards(slot);
        slot.CardView.CardViewSelection.SetAvailableState(CardViewSelection.CardViewState.NONE);
        return TakeOff(slot, () => EndFlight(row, slot, done));
    }

    /// <summary>Begins the flight of a card that is in no row, above the upper edge of the screen.</summary>
    private CardContainer? Summon(PlayerCardsScroll? row, CardID id, bool hidden, bool arriving, Action? done)
    {
        if (row is null || !IsOn || GameModel.Instance?.CardManager.GetCardWithIdOrNULL(id) is not { } card)
        {
            done?.Invoke();
            return null;
        }

        if (arriving)
            row.Object.SetActive(true);
        var slot = row.GetFreeCardContainerForAnimation(id, arriving);
        if (hidden)
            slot.CardView.SetupHidden(card);
        else
            slot.CardView.Setup(card);
        slot.CardView.CardViewSelection.SetAvailableState(CardViewSelection.CardViewState.NONE);
        slot.BeginJourney(() => EndFlight(row, slot, done));
        var scale = GetTargetCardScale(slot, AnimationCardScale.HandScale);
        slot.Fly(new CardLeg(_sky, new CardPose(At(0.5f, 1) + 1.2f * HalfHeight(scale), scale), 0), () => { });
        return slot;
    }

    private void EndFlight(PlayerCardsScroll row, CardContainer slot, Action? done)
    {
        row.RemoveCardFromAnimatingCardsList(slot);
        if (row == CardsScroll && Slots.Contains(slot))
            slot.CardView.CardViewSelection.SetAvailableState(MarkOf(slot.CardView.CardID));
        done?.Invoke();
    }

    /// <param name="nextCard">When the card leaves the middle.</param>
    private void AnimateCardToCenterAndHand(CardContainer slot, PlayerCardsScroll row, Vector2 center, AnimationCardScale kind, float rest,
        Action? nextCard) => slot.Fly(ToCenter(slot, kind, Flight, center) with { Ease = Ease.OutCubic }, () => slot.Rest(rest, () =>
    {
        row.AddCardWithAnimation(slot);
        nextCard?.Invoke();
    }));

    private void FlyOverUpperEdge(CardContainer slot, AnimationCardScale kind)
    {
        var scale = GetTargetCardScale(slot, kind);
        slot.Fly(new CardLeg(_sky, new CardPose(At(0.5f, 1) + 1.5f * HalfHeight(scale), scale), Flight) { Ease = Ease.InCubic },
            slot.EndJourney);
    }

    private void Throw(CardContainer slot, AnimationCardScale kind, float delay, Action? next) => slot.Rest(delay, () =>
    {
        var scale = GetTargetCardScale(slot, kind) * DiscardShrink;
        _discardRotation = -_discardRotation;
        slot.AnimateFadeOutTo(0, DiscardTime);
        slot.Fly(new CardLeg(_sky, new CardPose(At(0.2f, 1) - HalfHeight(scale), scale, _discardRotation), DiscardTime), slot.EndJourney);
        next?.Invoke();
    });
}
