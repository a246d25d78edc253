namespace Client;

/// <summary>
/// Tells that a player had to draw from an empty deck: the back of his cards, a word that shrinks, and two stripes that part.
/// </summary>
public sealed class ExhaustedDeckCardDrawAnimationController : Component
{
    private const float startingFontSize = 64, targetFontSize = 24, FadeIn = 0.4f, Stage = 0.8f, Slide = 0.6f;
    private const float StripeHeight = 15, StripeStart = 50, StripeEnd = 200;

    private Image cardReverseImage = null!;
    private Label exhaustedText = null!;
    private AnimatedLayout mainGroup = null!, stripesGroup = null!, _textLayout = null!, _upperStrip = null!, _lowerStrip = null!;

    internal void Build(Image back, Label text, AnimatedLayout main, AnimatedLayout stripes, AnimatedLayout upper, AnimatedLayout lower)
    {
        cardReverseImage = back;
        exhaustedText = text;
        mainGroup = main;
        stripesGroup = stripes;
        _upperStrip = upper;
        _lowerStrip = lower;
        _textLayout = text.Object.Add<AnimatedLayout>();
        mainGroup.GroupAlpha = 0;
    }

    public void PlayAnimateExhaustedCardDraw(PlayerCharacterType deckOwnerCharacter, Action? onFinished)
    {
        cardReverseImage.Sprite = SpritesManager.GetHeroCardBack(deckOwnerCharacter) ?? cardReverseImage.Sprite;
        exhaustedText.Size = startingFontSize;
        _textLayout.Alpha = 0;
        mainGroup.GroupAlpha = 0;
        stripesGroup.GroupAlpha = 0;
        _upperStrip.Position = new Vector2(0, 4 * StripeHeight);
        _lowerStrip.Position = new Vector2(0, -4 * StripeHeight);
        mainGroup.Animate(FadeIn, () => mainGroup.GroupAlpha = 1, () =>
        {
            _textLayout.Animate(Stage, () => _textLayout.Alpha = 1, ease: Ease.InCubic);
            mainGroup.AnimateCustom(Stage, t => exhaustedText.Size = startingFontSize + (targetFontSize - startingFontSize) * t,
                () => PartStripes(onFinished));
        });
    }

    private void PartStripes(Action? onFinished)
    {
        stripesGroup.Animate(Stage, () => stripesGroup.GroupAlpha = 1);
        MoveStripes(0, Stage, () => MoveStripes(StripeStart, Slide, () =>
        {
            MoveStripes(StripeEnd, Slide, null);
            mainGroup.Animate(Stage, () => mainGroup.GroupAlpha = 0, onFinished, ease: Ease.OutCubic);
        }));
    }

    private void MoveStripes(float apart, float seconds, Action? done) => _upperStrip.Animate(
        seconds, () =>
        {
            _upperStrip.Position = new Vector2(-apart, StripeHeight);
            _lowerStrip.Position = new Vector2(apart, -StripeHeight);
        }, done,
        ease: Ease.InCubic);
}
