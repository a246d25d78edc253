/*
 * Plays a notice over a card back when a hero draws from an empty deck. Build makes the parts once
 * and leaves them hidden; each play sets the hero's back and the text, then a tween runs a clock
 * from 0 to Over. Show derives the whole picture from that clock alone, so no stage keeps state of
 * its own.
 */
namespace Client;

/// <summary>
/// Tells that a player had to draw from an empty deck: the back of his cards, a word that is stamped on it, and two stripes.
/// </summary>
public sealed class ExhaustedDeckCardDrawAnimationController : Component
{
    private const float StampScale = 2.6f, FadeIn = 0.4f, Stage = 0.8f, Slide = 0.6f;
    private const float StripeHeight = 38, StripeStart = 50, StripeEnd = 200;

    /// <summary>Seconds from the start at which the stages begin.</summary>
    private const float Stamped = FadeIn + Stage, Framed = Stamped + Stage, Parted = Framed + Slide, Over = Parted + Stage;

    private Image _cardReverseImage = null!, _upperStripe = null!, _lowerStripe = null!;
    private Label _exhaustedText = null!;
    private OpacityGroup _mainGroup = null!;
    private Tween? _playing;

    public static ExhaustedDeckCardDrawAnimationController Build(SceneObject parent) =>
        SceneObject.New<ExhaustedDeckCardDrawAnimationController>("Exhausted Draw", parent, view =>
        {
            view.Rect!.SizeDelta = CardView.DefaultCardSize;
            view._mainGroup = view.Object.Add<OpacityGroup>();
            view._cardReverseImage = Ui.Picture(view.Object, "Back", "", Color.White);
            CardParts.Part(view.Object, "Veil", "veil", Theme.Night.WithAlpha(0.7f));
            view._exhaustedText = CardParts.Text(view.Object, "Text", 48, "Title", align: Align.MiddleCentre).Shrinking(24);
            view._exhaustedText.Rect!.Stretch(20, 220, 20, 220);
            view._upperStripe = Ui.Picture(view.Object, "Upper Stripe", "", Theme.Scheme);
            view._lowerStripe = Ui.Picture(view.Object, "Lower Stripe", "", Theme.Scheme);
            view.Object.SetActive(false);
        });

    public void PlayAnimateExhaustedCardDraw(PlayerCharacterType hero, Action? done)
    {
        // Ends an earlier run before the reset, since a completion coming later would hide the
        // object that is shown below.
        _playing?.Complete();
        _cardReverseImage.Sprite = SpritesManager.GetHeroCardBack(hero);
        _exhaustedText.Text = LanguageManager.GetLocalized("LKey_Exhausted");
        Show(0);
        Object.SetActive(true);
        // The clock runs linearly because each stage eases itself. Pace stretches the duration but
        // not the stage times: at 0.5 the 3.4 seconds pass in 1.7. Hiding comes before done, so
        // done may start the next play.
        _playing = Tweens.To(() => 0, Show, Over, Over * CardContainer.Pace, this).Ease(Ease.Linear).OnComplete(() =>
        {
            Object.SetActive(false);
            done?.Invoke();
        });
    }

    private void Show(float time)
    {
        // The stages start at 0.4, 1.2, 2.0 and 2.6. At 0.8 the stamp is half through its stage,
        // while frame gets a negative argument; the sums here need At to stay at 0 before a stage
        // and at 1 after it.
        var stamp = Ease.InCubic.At((time - FadeIn) / Stage);
        var frame = Ease.InCubic.At((time - Stamped) / Stage);
        var apart =
            StripeStart * Ease.InCubic.At((time - Framed) / Slide) + (StripeEnd - StripeStart) * Ease.InCubic.At((time - Parted) / Slide);
        // Closes in from 152 to 38 above the middle; the lower stripe takes the negated vector, so
        // the two slide apart in opposite directions.
        var stripe = new Vector2(-apart, StripeHeight * float.Lerp(4, 1, frame));
        _mainGroup.Alpha = Ease.OutQuad.At(time / FadeIn) - Ease.OutCubic.At((time - Parted) / Stage);
        _exhaustedText.Color = Theme.Cream.WithAlpha(stamp);
        _exhaustedText.Place.LocalScale = new Vector3(float.Lerp(StampScale, 1, stamp));
        _upperStripe.Color = _lowerStripe.Color = Theme.Scheme.WithAlpha(frame);
        _upperStripe.Place(new Vector2(0.5f), stripe, new Vector2(250, 4));
        _lowerStripe.Place(new Vector2(0.5f), -stripe, new Vector2(250, 4));
    }
}
