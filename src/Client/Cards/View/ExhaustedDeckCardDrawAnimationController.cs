namespace Client.Cards;

/// <summary>Tells that a player had to draw from an empty deck: the back of his cards, a word that shrinks, and two stripes that part.</summary>
public sealed class ExhaustedDeckCardDrawAnimationController : Component
{
    private const float startingFontSize = 64, targetFontSize = 24, fadeIn = 0.4f, stage = 0.8f, slide = 0.6f;
    private const float stripeHeight = 15, stripeStart = 50, stripeEnd = 200;

    private Image cardReverseImage = null!;
    private Label exhaustedText = null!;
    private AnimatedLayout mainGroup = null!, stripesGroup = null!, textLayout = null!, upperStrip = null!, lowerStrip = null!;

    internal void Build(Image back, Label text, AnimatedLayout main, AnimatedLayout stripes, AnimatedLayout upper, AnimatedLayout lower)
    {
        (cardReverseImage, exhaustedText, mainGroup, stripesGroup, upperStrip, lowerStrip) = (back, text, main, stripes, upper, lower);
        textLayout = text.Object.Add<AnimatedLayout>();
        mainGroup.GroupAlpha = 0;
    }

    public void PlayAnimateExhaustedCardDraw(PlayerCharacterType deckOwnerCharacter, Action? onFinished)
    {
        cardReverseImage.Sprite = SpritesManager.GetHeroCardBack(deckOwnerCharacter) ?? cardReverseImage.Sprite;
        exhaustedText.Size = startingFontSize;
        (textLayout.Alpha, mainGroup.GroupAlpha, stripesGroup.GroupAlpha) = (0, 0, 0);
        (upperStrip.Position, lowerStrip.Position) = (new Vector2(0, 4 * stripeHeight), new Vector2(0, -4 * stripeHeight));
        mainGroup.Animate(fadeIn, () => mainGroup.GroupAlpha = 1, () =>
        {
            textLayout.Animate(stage, () => textLayout.Alpha = 1, ease: Ease.InCubic);
            mainGroup.AnimateCustom(stage, t => exhaustedText.Size = startingFontSize + (targetFontSize - startingFontSize) * t, () => PartStripes(onFinished));
        });
    }

    private void PartStripes(Action? onFinished)
    {
        stripesGroup.Animate(stage, () => stripesGroup.GroupAlpha = 1);
        MoveStripes(0, stage, () => MoveStripes(stripeStart, slide, () =>
        {
            MoveStripes(stripeEnd, slide, null);
            mainGroup.Animate(stage, () => mainGroup.GroupAlpha = 0, onFinished, ease: Ease.OutCubic);
        }));
    }

    private void MoveStripes(float apart, float seconds, Action? done) => upperStrip.Animate(
        seconds, () => (upperStrip.Position, lowerStrip.Position) = (new Vector2(-apart, stripeHeight), new Vector2(apart, -stripeHeight)), done,
        ease: Ease.InCubic);
}
