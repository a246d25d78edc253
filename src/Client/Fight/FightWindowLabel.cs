/*
 * Shows one side of a fight as a hanging banner, with the fighter in its head and the played card
 * below. SetAsAttacker, SetAsDefender and SetAsDefenceless all go through SetSide, which stores
 * the side and card, fills the head, lays down a new card and sets its cover. The defender's
 * variants then choose between the card and the defence content that takes its place. Reveal,
 * withdrawal, swing and clash are animations on top of that state; the card's cover depends on
 * CardID, on the banner's side and on whether the rules have reached the reveal.
 */
namespace Client;

/// <summary>One side of a fight: a banner in the side's color with the fighter and the card that he fights with.</summary>
public sealed class FightWindowLabel : Component
{
    public const float Width = 420, Height = 666;

    private const float CardTop = 98, SwingAngle = 2;

    private Rectangle _cloth = null!;
    private Image _background = null!, _sign = null!;
    private Label _typeName = null!, _fighterName = null!;
    private Portrait _portrait = null!;
    private FightPhaseLabelDefenseContent _defenseContent = null!;
    private FightCard _card = null!;
    private CardEffectLabelsController? _effects;
    /// <summary>
    /// Handle of the latest reveal. SetAsRevealed stops it, and SetSide leaves it running when the
    /// same card is set again after the reveal phase has begun.
    /// </summary>
    private RoutineHandle _revealing;

    /// <summary>1 where the middle of the screen lies to the right, else -1.</summary>
    private int _inwards;

    public FightParticipantType FightParticipantType { get; private set; }
    public PlayerCharacterType PlayerCharacterType { get; private set; }
    public int PlayerId { get; private set; } = -1;

    /// <summary>The side's card; invalid while it has none. <see cref="CardView"/> then still holds an earlier one.</summary>
    public CardID CardID { get; private set; } = CardID.Invalid;
    public Rectangle CardContainer { get; private set; } = null!;
    public CardTooltipsController CardTooltipsController { get; private set; } = null!;
    public BoostingCard BoostingCard { get; private set; } = null!;
    public HeroSpecialAbilityIcon HeroSpecialAbilityIcon { get; private set; } = null!;
    public CancelCardEffectAnimationController CancelCardEffectAnimationController { get; private set; } = null!;
    public IgnoreCardValueAnimationController IgnoreCardValueAnimationController { get; private set; } = null!;

    public CardView CardView => _card.View;
    public bool HasCard => CardID != CardID.Invalid;
    public bool IsCardFaceUp => HasCard && !_card.IsCovered;
    public bool IsAnimatingReveal => _revealing.IsRunning;

    /// <summary>The effects that are printed on the side's card.</summary>
    public IEnumerable<CardDescriptionElement> Effects =>
        CardView.GetCardDescriptionView().CardDescriptionElements.Where(effect => HasCard && effect.Object.ActiveSelf);

    /// <summary>
    /// Without a GameplayHelper this is false, so no card is then held secret.
    /// </summary>
    private static bool IsBeforeReveal => GameplayHelper.Instance?.FightHelper.IsBeforeRevealCardsAction() ?? false;

    /// <summary>The right banner is always that of the other team.</summary>
    private bool HoldsSecret => _inwards < 0 && IsBeforeReveal;

    public static FightWindowLabel Build(SceneObject parent, bool isLeft, CardEffectLabelsController? effects) =>
        SceneObject.New<FightWindowLabel>(isLeft ? "Left Label" : "Right Label", parent, view =>
        {
            // Must be set before BuildCardPlace runs, because the boosting card is built with this
            // direction.
            view._inwards = isLeft ? 1 : -1;
            view._effects = effects;
            view.Pin(left: isLeft ? 0 : null, right: isLeft ? null : 0, top: 0, width: Width, height: Height);
            SceneObject.New("Cloth", view.Object, cloth =>
            {
                view._cloth = cloth.Pin(top: 0, width: Width, height: Height).Rect!;
                view._background = FightLook.Part(cloth, "Banner", "banner-attack");
                view._background.CatchesPointer = true;
                FightLook.Part(cloth, "Rod", "rod").Pin(top: -16, width: Width + 40, height: 32);
                view.BuildHead(cloth, isLeft);
                SceneObject.New("Card Place", cloth, view.BuildCardPlace);
            });
        });

    public void SetAsAttacker(Player? player, FighterType fighterType, CardID cardId, CardManager? cardManager)
    {
        // With no player SetSide returns false, and the display stays as it was although CardID
        // and the side have already changed.
        if (!SetSide(FightParticipantType.Attacker, player, fighterType, cardId, cardManager))
            return;
        _defenseContent.Object.SetActive(false);
        _card.Rect.Object.SetActive(true);
    }

    public void SetAsDefender(Player? player, FighterType fighterType, bool cardAlreadyChosen, CardID cardId, CardManager? cardManager)
    {
        // A card that is not chosen yet is passed on as Invalid, so HasCard is false and an id
        // given too early is not shown.
        if (!SetSide(FightParticipantType.Defender, player, fighterType, cardAlreadyChosen ? cardId : CardID.Invalid, cardManager))
            return;
        if (!cardAlreadyChosen)
        {
            SetCardAsNull();
            return;
        }

        // A choice can also be to play no card: then cardAlreadyChosen is true but the id is
        // Invalid, and the defence content appears in its "not played" state instead of the card.
        _card.Rect.Object.SetActive(HasCard);
        _defenseContent.Object.SetActive(!HasCard);
        _defenseContent.SetDefenseCardNotPlayedState();
    }

    /// <summary>A pulsing shield holds the place of the card that is still to be chosen.</summary>
    public void SetCardAsNull()
    {
        _card.Rect.Object.SetActive(false);
        _defenseContent.Object.SetActive(true);
        _defenseContent.StartDefenseAnimation();
    }

    public void SetAsDefenceless(Player? player, FighterType fighterType)
    {
        // Goes first, since it ends in SetCardAsNull, which starts the waiting animation; the
        // defenceless state is set on top of that.
        SetAsDefender(player, fighterType, false, CardID.Invalid, null);
        _defenseContent.SetAsDefenceless();
    }

    public void PlayDefencelessAnimation() => _defenseContent.PlayDefencelessAnimation();

    /// <summary>The other team's card stays covered until the rules have revealed it, whoever asks.</summary>
    public void SetAsRevealed(bool revealed)
    {
        // A reveal still under way is stopped first, or its remaining steps would go on changing
        // the card after the cover is set here.
        Stop(_revealing);
        // One reason is enough to cover the card. Before the reveal, SetAsRevealed(true) uncovers
        // a card on the left banner, but the right one stays covered because HoldsSecret is true.
        _card.SetCovered(!revealed || !HasCard || HoldsSecret);
        // Before the reveal the boosting card must stay active, because Reveal takes its active
        // state as the sign that the card is boosted.
        if (revealed && !IsBeforeReveal)
            BoostingCard.Object.SetActive(false);
    }

    public void SetAsHidden() => SetAsRevealed(false);

    /// <summary>Uncovers the card, and shows the card that boosts it; wait while <see cref="IsAnimatingReveal"/>.</summary>
    public void PlayRevealAnimation()
    {
        // Does nothing without a card, on an inactive banner or during a running reveal, so a
        // second call cannot start the steps twice.
        if (HasCard && Object.ActiveInHierarchy && !IsAnimatingReveal)
            _revealing = Start(Reveal());
    }

    /// <summary>The card leaves over the top of the screen.</summary>
    public Routine PlayWithdrawAnimation(float delay, Action? onFinished)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // An inactive card place skips the flight, but onFinished is still called, so a caller
        // that waits for it goes on.
        if (CardContainer.Object.ActiveInHierarchy)
            yield return Wait.Inner(AnimateCardUpOverScreenEdge());
        onFinished?.Invoke();
    }

    public void ResetCardTransformToReferenceValues()
    {
        // Running tweens are ended first, as their next step would overwrite the values set below.
        // This undoes the withdrawal, which leaves the card beyond the screen at half its size.
        Tweens.KillAll(_card.Rect);
        _card.Rect.AnchoredPosition = default;
        _card.Rect.LocalScale = Vector3.One;
    }

    /// <summary>The cloth swings on its rod and comes to rest.</summary>
    /// <param name="force">1 for a banner that has just arrived.</param>
    /// <param name="delay">Seconds until it begins.</param>
    public void Swing(float force, float delay = 0) => FightLook.Glide(_cloth, 0, 1, 1.1f, share => _cloth.LocalAngles =
        new Vector3(0, 0, _inwards * force * SwingAngle * 1.4f * MathF.Sin(share * 3 * MathF.PI) * (1 - share) * (1 - share)))
        .Ease(Ease.Linear).Delay(delay);

    /// <summary>The two cards meet: the winner's thrusts at the other one, and the loser's banner reels.</summary>
    public void PlayClash(bool wins)
    {
        const float Time = 0.5f;
        if (!wins)
        {
            // The delay of 0.25 seconds is the moment when the winner's thrust is at its peak, so
            // the loser reels on impact. The negative force starts the swing the other way.
            Swing(-2.2f, Time / 2);
            return;
        }

        FightLook.Glide(CardContainer, 0, 1, Time, share =>
        {
            // Thrust goes from 0 to 1 in the first half and back to 0 in the second. InBack dips
            // below 0 at first, so the card draws back before it strikes; at share 0.75 the thrust
            // is 1 - 0.875 = 0.125.
            var thrust = share < 0.5f ? Ease.InBack.At(2 * share) : 1 - Ease.OutCubic.At(2 * share - 1);
            // Only X is replaced, which keeps the height of the card place. At the peak the left
            // card stands at +110 and the right one at -110, both towards the middle.
            CardContainer.AnchoredPosition = CardContainer.AnchoredPosition with { X = _inwards * 110 * thrust };
            CardContainer.LocalAngles = new Vector3(0, 0, -_inwards * 5 * thrust);
        }).Ease(Ease.Linear);
    }

    private void BuildHead(SceneObject cloth, bool isLeft)
    {
        var align = isLeft ? Align.MiddleLeft : Align.MiddleRight;
        _portrait = FromOutside(FightLook.BuildPortrait(cloth, 92), 14, -2, 92, 92);
        _sign = FromOutside(Ui.Picture(cloth, "Sign", "", Theme.Cream), 115, 17, 26, 26);
        _typeName = FromOutside(Ui.Text(cloth, "", TextStyle.GameButton with { Size = 19, Align = align }), 146, 16, 190, 28);
        _fighterName = FromOutside(Ui.Text(cloth, "", TextStyle.Title with { Size = 34, Align = align }), 116, 43, 206, 48);
        HeroSpecialAbilityIcon = FromOutside(HeroSpecialAbilityIcon.Build(cloth, 60), Width - 80, 21, 60, 60);

        // Here x is the distance from the banner's outer edge, so one set of numbers serves both
        // sides. The portrait with x 14 and width 92 lies at 14 on the left banner and at 420 - 14
        // - 92 = 314 on the right one.
        T FromOutside<T>(T thing, float x, float y, float width, float height) where T : IOnObject =>
            thing.Box(isLeft ? x : Width - x - width, y, width, height);
    }

    private void BuildCardPlace(SceneObject place)
    {
        CardContainer = place.Pin(top: CardTop, width: CardView.DefaultCardWidth, height: CardView.DefaultCardHeight).Rect!;
        _defenseContent = FightPhaseLabelDefenseContent.Build(place);
        _card = new FightCard(place);
        // CardView reads from _card, so this can only follow the creation of the FightCard.
        CardView.EnableTooltip();
        CardTooltipsController = place.Add<CardTooltipsController>();
        place.Add<EventTrigger>().Add(EventKind.Drag, _ => GameplayHelper.Instance?.Views?.PlayerCardsPanel.DragPlayedCard());
        IgnoreCardValueAnimationController = IgnoreCardValueAnimationController.Build(place);
        CancelCardEffectAnimationController = CancelCardEffectAnimationController.Build(place);
        BoostingCard = BoostingCard.Build(place, _inwards);
    }

    private bool SetSide(FightParticipantType side, Player? player, FighterType type, CardID cardId, CardManager? cards)
    {
        // Compared before CardID is overwritten. Until the reveal each call counts as new, so even
        // an unchanged card is laid down and covered again.
        var isNew = cardId != CardID || IsBeforeReveal;
        CardID = cardId;
        FightParticipantType = side;
        if (player is null)
            return false;

        PlayerId = player.Id;
        PlayerCharacterType = player.PlayerCharacterType;
        _background.Sprite = FightLook.Sprite(side == FightParticipantType.Attacker ? "banner-attack" : "banner-defence");
        _sign.Sprite = FightLook.SignOf(side);
        _typeName.Say(FightLook.KeyOf(side));
        // For other fighter types the name and portrait of the previous call stay.
        if (type is FighterType.Hero or FighterType.Sidekick)
        {
            _fighterName.Text = LocalizationHelper.GetFighterName(PlayerCharacterType, type);
            // The fighter's index comes from the player's side in the running fight, or is 0 when
            // there is no such side.
            FightLook.ShowFighter(_portrait, PlayerCharacterType, type,
                GameModel.Instance?.GetFightSideOf(PlayerId)?.FighterID.FighterIndex ?? 0);
        }

        HeroSpecialAbilityIcon.Setup(player);
        _card.SetHero(PlayerCharacterType);
        // An id without a card in the manager, or no manager, gives null, and the view is set up
        // with that.
        if (isNew)
            LayDown(cards?.GetCardWithIdOrNULL(cardId));
        // The same card set again during its reveal, once the rules are past that phase, leaves
        // the animation alone; otherwise the cover is set afresh.
        if (isNew || !IsAnimatingReveal)
            SetAsRevealed(true);
        return true;
    }

    // The view keeps its parts from card to card, and with them the marks of the last fight.
    private void LayDown(Card? card)
    {
        IgnoreCardValueAnimationController.RefreshValueAlpha();
        CardView.Setup(card);
        // Each effect loses its cancelled mark, order and arrow, and is then registered for
        // hovering. The controller ignores elements that it already knows, so repeated calls do no
        // harm.
        foreach (var effect in CardView.GetCardDescriptionView().CardDescriptionElements)
        {
            effect.SetCancelled(false);
            effect.SetState(CardDescriptionGraphicsState.Default, false);
            effect.SetupOrder(CardEffectLabel.NoOrder);
            effect.CardDescriptionArrow.Deactivate();
            _effects?.RegisterCardDescription(effect);
        }
    }

    private Routine AnimateCardUpOverScreenEdge()
    {
        const float Duration = AnimationsConsts.CardWithdrawDuration;
        // The target lies half the card's scaled height above the screen: with a screen of 1080
        // and a card of 400 at scale 1, it is 1080 + 200 = 1280.
        var beyond = Screen.Height + CardContainer.Size.Y * CardContainer.WorldScale.Y / 2;
        Tweens.Scale(_card.Rect, new Vector3(0.5f), Duration).Ease(Ease.InOutCubic);
        Tweens.Position(_card.Rect, new Vector3(Screen.Width / 2f, beyond, 0), Duration).Ease(Ease.InOutCubic);
        // The two tweens run by themselves, so this wait is what makes the routine last as long as
        // they do.
        yield return Wait.Seconds(Duration);
    }

    private Routine Reveal()
    {
        // Kept from the start, since it decides both what happens before the card is uncovered and
        // what follows.
        var isBoosted = BoostingCard.Object.ActiveSelf;
        if (isBoosted)
        {
            // The view goes back to the printed number before the card is uncovered and the
            // boosting card is revealed.
            CardView.SetNewNormalNumber(CardView.PrintedCombatNumber, false);
            Object.ToLast();
            yield return Wait.Inner(BoostingCard.AnimateToCenter());
        }

        yield return Wait.Inner(_card.Uncover());
        if (!isBoosted)
            yield break;
        yield return Wait.Inner(BoostingCard.PlayRevealAnimation());
        yield return Wait.Seconds(AnimationsController.GetDelayAfterAnimation);
        yield return Wait.Inner(BoostingCard.AnimateOverUpperSceenEdge());
        // Back in place before it is hidden, so that the next boost does not start from beyond the
        // screen.
        BoostingCard.ResetPosition();
        BoostingCard.Object.SetActive(false);
    }
}
