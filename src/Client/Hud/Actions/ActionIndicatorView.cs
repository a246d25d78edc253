/*
 * Shows one action as a circle whose ground, sign, ring and pointer follow from a state and a card
 * type. Show is the entry for a whole action and also sets the tooltip; the SetAs methods are
 * shorthands, and all of them end in SetIndicatorState, which does nothing if state and card type
 * are unchanged. While the circle is current, AfterUpdates places the pointer each frame from the
 * bounce and from the shift that AnimatePointerShift starts.
 */
namespace Client;

/// <summary>
/// One action of the turn as a circle: empty while it is left, then with the sign of what was done. A pointer marks the present one.
/// </summary>
public class ActionIndicatorView : Component
{
    public const float Size = 58;
    private const float AnimDuration = 0.2f, PointerHeight = 32, Bounce = 7, ShiftTime = 1;

    private static readonly Color ManeuverColor = Color.Hex("656674");

    private Image _background = null!, _ring = null!, _icon = null!;
    private GlobalBubbleTooltipTrigger _tooltip = null!;
    private Rectangle _actionPointer = null!;
    /// <summary>
    /// _time is the place in the two-second bounce, _shift the pointer's sideways distance from its
    /// own circle.
    /// </summary>
    private float _time, _shift;

    public ActionIndicatorType CurrentActionType { get; private set; }
    public CardType CurrentActionCardType { get; private set; }

    /// <summary>It is being chosen, or carried out.</summary>
    public bool IsCurrent =>
        CurrentActionType is ActionIndicatorType.Active or ActionIndicatorType.CardInProgress or ActionIndicatorType.ManeuverInProgress;

    /// <summary>All that is seen of it.</summary>
    protected OpacityGroup Face { get; private set; } = null!;

    public static T Build<T>(SceneObject parent) where T : ActionIndicatorView, new() => SceneObject.New<T>("Action", parent, view =>
    {
        // Everything visible hangs under Face, so a derived circle can fade or slide it while the
        // row goes on placing the outer object.
        view.Face = HudUi.Group(view.Object, "Face");
        var o = view.Face.Object;
        view._background = Ui.Picture(o, "Ground", "disc-large", Color.Black);
        view._background.CatchesPointer = true;
        view._tooltip = GlobalBubbleTooltipTrigger.AddTo(view._background.Object, Pivot.Up);
        view._ring = Ui.Picture(o, "Ring", "ring-large", Theme.FrameGrey);
        // The icon starts transparent, since an empty circle has no sign.
        view._icon = Ui.Icon(o, "ic_confirm_maneuver", 36, Color.White.WithAlpha(0));
        var pointer = Ui.Picture(o, "Pointer", "arrow", Theme.Chosen).Pin(y: PointerHeight, width: 28, height: 28);
        pointer.Object.Add<Outline>(outline => outline.Color = Theme.Ink);
        view._actionPointer = pointer.Rect!;
    });

    /// <summary>Pointing at the circle tells what was done; a card that is still a secret is not named.</summary>
    /// <param name="action">What it stands for now.</param>
    /// <param name="game">The game.</param>
    /// <param name="animated">False while nobody has seen what it stood for before.</param>
    internal void Show(TurnAction action, GameModel game, bool animated)
    {
        SetIndicatorState(action.State, action.Card, animated);
        // A played card that was not seen falls through to the last branch and gets an empty
        // tooltip.
        if (action.Played is { } card && CardSecrets.WasSeen(card))
            _tooltip.Setup(LocalizationHelper.GetLocalizedCardName(game.CardManager.GetCardWithIdOrNULL(card), game), localized: true);
        else if (action.State is ActionIndicatorType.ManeuverDone or ActionIndicatorType.ManeuverInProgress)
            _tooltip.Setup("LKey_Maneuver Button", localized: false);
        else
            _tooltip.Setup([]);
    }

    public void SetAsActive() => SetIndicatorState(ActionIndicatorType.Active, CardType.Invalid);

    public void SetAsInactive() => SetIndicatorState(ActionIndicatorType.Inactive, CardType.Invalid);

    public void SetAsManeuverInProgress() => SetIndicatorState(ActionIndicatorType.ManeuverInProgress, CardType.Invalid);

    public void SetAsManeuverDone() => SetIndicatorState(ActionIndicatorType.ManeuverDone, CardType.Invalid);

    public void SetAsCardInProgress(CardType cardType) => SetIndicatorState(ActionIndicatorType.CardInProgress, cardType);

    public void SetAsCardDone(CardType cardType) => SetIndicatorState(ActionIndicatorType.CardDone, cardType);

    public void SetAsWasted() => SetIndicatorState(ActionIndicatorType.Wasted, CardType.Invalid);

    public void SetIndicatorState(ActionIndicatorType state, CardType cardType, bool animated = true)
    {
        // Without this check each refresh would restart the tints. CurrentActionType begins as
        // Invalid, so the first real state gets through even if it is Inactive.
        if (state == ActionIndicatorType.Invalid || (state == CurrentActionType && cardType == CurrentActionCardType))
            return;
        CurrentActionType = state;
        CurrentActionCardType = cardType;
        var (color, sign) = state switch
        {
            ActionIndicatorType.CardInProgress or ActionIndicatorType.CardDone =>
                (Colors.GetCardTypeColor(cardType), cardType == CardType.Scheme ? "ic_confirm_scheme" : "ic_confirm_attack"),
            ActionIndicatorType.ManeuverInProgress or ActionIndicatorType.ManeuverDone => (ManeuverColor, "ic_confirm_maneuver"),
            ActionIndicatorType.Wasted => (Color.Black, "action_circle_wasted"),
            _ => (Color.Black, null),
        };
        // Without a new sign the old sprite stays in place and fades out, instead of vanishing at
        // once.
        if (sign is not null)
            _icon.Sprite = SpritesManager_core.GetSpriteFromUIAtlas(sign);
        // Ends earlier tints, so that two of them do not pull at the same colour.
        Tweens.KillAll(_background);
        Tweens.KillAll(_icon);
        Change(_background, color);
        Change(_icon, (cardType == CardType.Scheme ? Theme.Ink : Color.White).WithAlpha(sign is null ? 0 : 1));
        // A card or maneuver in progress looks like a finished one except for this ring and the
        // pointer.
        _ring.Color = IsCurrent ? Theme.Chosen : Theme.FrameGrey;
        _actionPointer.Object.SetActive(IsCurrent);

        void Change(Image part, Color to)
        {
            var change = Tweens.Tint(part, to, AnimDuration);
            // The tint is jumped to its end, so a row that has just appeared does not play through
            // old changes.
            if (!animated)
                change.Complete();
        }
    }

    /// <summary>The pointer slides over from another circle.</summary>
    public void AnimatePointerShift(ActionIndicatorView from)
    {
        // Divided by the scale because the pointer moves in the circle's own space. At a scale of
        // 0.8 the neighbour on the left is 52.8 away, and -52.8 / 0.8 gives -66.
        _shift = (from.Rect!.AnchoredPosition.X - Rect!.AnchoredPosition.X) / Place.LocalScale.X;
        // The shift tween is tied to this view, not to an image, so the tints go on undisturbed.
        Tweens.KillAll(this);
        Tweens.To(() => _shift, shift => _shift = shift, 0, ShiftTime, this).Ease(Ease.InOutCubic);
    }

    // After the tweens, so that a pointer that sets out is never seen at its goal first.
    protected override void AfterUpdates()
    {
        if (!IsCurrent)
            return;
        // Only a choice still open makes the pointer bounce; during a card or maneuver it rests at
        // 32.
        _time = CurrentActionType == ActionIndicatorType.Active ? (_time + Time.Delta) % 2 : 0;
        // The inner term rises from 0 to 1 in the first second and falls back in the next, which
        // moves the pointer between 32 and 39.
        _actionPointer.AnchoredPosition = new Vector2(_shift, PointerHeight + Bounce * Ease.InOutSine.At(1 - Math.Abs(1 - _time)));
    }
}
