/*
 * Covers a card with the back of its hero's deck; Show of the base class does the fading, and
 * SetupCardView only picks the sprite.
 */
namespace Client;

/// <summary>The back of the card, laid over everything else.</summary>
public sealed class CardReverseView : CardCover
{
    private Image _reverseImage = null!;

    internal static CardReverseView Build(SceneObject card) =>
        Build<CardReverseView>("Back", card, back => back._reverseImage = Ui.Picture(back.Object, "Picture", "", Color.White));

    /// <summary>
    /// Without animation the time passed on is 0, whatever animationTime says.
    /// </summary>
    public void HideCard(bool hidden, bool animated, float animationTime) => Show(hidden, animated ? animationTime : 0);

    public void SimpleRevealCardAnimation(float time) => Show(false, time);

    public override void SetupCardView(Card card) =>
        _reverseImage.Sprite = SpritesManager.GetCardReverseIllustration(GetHero(card.ID).ToDeckID());
}
