namespace Client;

/// <summary>The second card that King Arthur adds to an attack: it lies face down over the first until both are shown.</summary>
public sealed class BoostingCard : Component
{
    private const float toCenterAnimationDuration = 0.6f, onCenterScale = 0.7f, RestScale = 0.42f, Tilt = 8;

    private FightCard _card = null!;
    private OpacityGroup _caption = null!;
    private Label _text = null!;
    private Vector2 _home;
    private float _tilt;

    private static float FlightTime => GlobalPrefsExtensions.IsFastMode ? toCenterAnimationDuration / 2 : toCenterAnimationDuration;

    /// <param name="cardPlace">The place of the card that is boosted.</param>
    /// <param name="inwards">1 where the middle of the screen lies to the right, else -1.</param>
    public static BoostingCard Build(SceneObject cardPlace, int inwards) =>
        SceneObject.New<BoostingCard>("Boosting Card", cardPlace, view =>
    {
        var o = view.Object;
        FightLook.Pin(o.Rect, FightLook.Middle, 0, 0, CardView.DefaultCardWidth, CardView.DefaultCardHeight);
        view._home = new Vector2(inwards * 184, -116);
        view._tilt = -inwards * Tilt;
        view._card = new FightCard(o);
        SceneObject.New("Caption", o, caption =>
        {
            FightLook.Pin(caption.Rect, FightLook.Bottom, 0, -64, 168, 42).LocalScale = new Vector3(1 / RestScale);
            view._caption = caption.Add<OpacityGroup>();
            Ui.Picture(caption, "Edge", "plate", Theme.Ink).Stretch(-2);
            Ui.Picture(caption, "Plate", "plate", Theme.Cream);
            Ui.Icon(caption, "feather", 26, Theme.Rust).Place(new(0, 0.5f), new(24, 0), new(26));
            view._text = FightLook.FittedText(caption, "Text", 19, "Capitals", Theme.Ink);
            view._text.Rect!.Stretch(42, 2, 8, 2);
        });
        o.SetActive(false);
    });

    public void Setup(CardID cardId, PlayerCharacterType hero)
    {
        _card.View.Setup(GameModel.Instance?.CardManager.GetCardWithIdOrNULL(cardId));
        _card.SetHero(hero);
        _text.Text = LanguageManager.GetLocalized("LKey_Boosted").ToUpperInvariant();
    }

    public void SetAsRevealed() => _card.SetCovered(false);

    public void SetAsHidden()
    {
        _card.SetCovered(true);
        ResetPosition();
    }

    public void ResetPosition()
    {
        Tweens.KillAll(Object);
        Rect!.AnchoredPosition = _home;
        Place.LocalAngles = new Vector3(0, 0, _tilt);
        Place.LocalScale = new Vector3(RestScale);
        _caption.Place.LocalAngles = new Vector3(0, 0, -_tilt);
        _caption.Alpha = 1;
    }

    internal Routine AnimateToCenter()
    {
        Tweens.LocalRotation(Place, default, FlightTime);
        Tweens.LocalRotation(_caption.Place, default, FlightTime);
        Tweens.Scale(Place, new Vector3(onCenterScale), FlightTime);
        return FlyTo(Screen.Height * 0.55f);
    }

    internal Routine PlayRevealAnimation() => _card.Uncover();

    internal Routine AnimateOverUpperSceenEdge()
    {
        Tweens.Fade(_caption, 0, FlightTime);
        return FlyTo(Screen.Height + Rect!.Size.Y * Place.WorldScale.Y * 0.6f);
    }

    private Routine FlyTo(float height)
    {
        Tweens.Position(Place, new Vector3(Screen.Width / 2f, height, 0), FlightTime).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(FlightTime);
    }
}
