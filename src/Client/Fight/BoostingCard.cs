/*
 * Moves a covered card from its tilted place by the boosted card to the middle of the screen,
 * uncovers it and sends it out over the upper edge. Setup and SetAsHidden prepare it; the three
 * routines then play one step each, in that order. Build leaves the object switched off, and no
 * method here switches it on.
 */
namespace Client;

/// <summary>The second card that King Arthur adds to an attack: it lies face down over the first until both are shown.</summary>
public sealed class BoostingCard : Component
{
    private const float ToCenterAnimationDuration = 0.6f, OnCenterScale = 0.7f, RestScale = 0.42f, Tilt = 8;

    private FightCard _card = null!;
    private OpacityGroup _caption = null!;
    private Vector2 _home;
    private float _tilt;

    private static float FlightTime => GlobalPrefsExtensions.IsFastMode ? ToCenterAnimationDuration / 2 : ToCenterAnimationDuration;

    /// <param name="cardPlace">The place of the card that is boosted.</param>
    /// <param name="inwards">1 where the middle of the screen lies to the right, else -1.</param>
    public static BoostingCard Build(SceneObject cardPlace, int inwards) =>
        SceneObject.New<BoostingCard>("Boosting Card", cardPlace, view =>
    {
        var o = view.Object;
        o.Pin(width: CardView.DefaultCardWidth, height: CardView.DefaultCardHeight);
        // With inwards 1 the card rests 184 to the right, tilted by -8; with -1 both are mirrored.
        view._home = new Vector2(inwards * 184, -116);
        view._tilt = -inwards * Tilt;
        view._card = new FightCard(o);
        // The caption shrinks with the card, so its own scale of 1 / 0.42 brings it back to normal
        // size at rest.
        Ui.Row(o, "Caption", caption =>
            {
                view._caption = caption.Add<OpacityGroup>();
                Ui.Plate(caption);
                Ui.Icon(caption, "feather", 26, Theme.Rust);
                Ui.Text(caption, "LKey_Boosted", TextStyle.GameButton.OnPaper with { Size = 19 });
            }, 8, Align.MiddleCentre).Pin(bottom: -64, width: 168, height: 42).Place.LocalScale = new Vector3(1 / RestScale);
        o.SetActive(false);
    });

    public void Setup(CardID cardId, PlayerCharacterType hero)
    {
        _card.View.Setup(GameModel.Instance?.CardManager.GetCardWithIdOrNULL(cardId));
        _card.SetHero(hero);
    }

    public void SetAsHidden()
    {
        _card.SetCovered(true);
        ResetPosition();
    }

    public void ResetPosition()
    {
        // Running tweens would go on overwriting the pose set below.
        Tweens.KillAll(Object);
        Rect!.AnchoredPosition = _home;
        Place.LocalAngles = new Vector3(0, 0, _tilt);
        Place.LocalScale = new Vector3(RestScale);
        // Turned against the card, so that the caption stays level.
        _caption.Place.LocalAngles = new Vector3(0, 0, -_tilt);
        _caption.Alpha = 1;
    }

    /// <summary>
    /// The turning and scaling start at the call, but the flight starts only when the returned
    /// routine is run, so run it at once.
    /// </summary>
    internal Routine AnimateToCenter()
    {
        Tweens.LocalRotation(Place, default, FlightTime);
        Tweens.LocalRotation(_caption.Place, default, FlightTime);
        Tweens.Scale(Place, new Vector3(OnCenterScale), FlightTime);
        return FlyTo(Screen.Height * 0.55f);
    }

    internal Routine PlayRevealAnimation() => _card.Uncover();

    internal Routine AnimateOverUpperSceenEdge()
    {
        Tweens.Fade(_caption, 0, FlightTime);
        // Half the card's height on the screen would just clear the edge; 0.6 leaves a margin.
        return FlyTo(Screen.Height + Rect!.Size.Y * Place.WorldScale.Y * 0.6f);
    }

    private Routine FlyTo(float height)
    {
        Tweens.Position(Place, new Vector3(Screen.Width / 2f, height, 0), FlightTime).Ease(Ease.InOutCubic);
        // The tween runs on its own, so the routine waits just as long to end with it.
        yield return Wait.Seconds(FlightTime);
    }
}
