/*
 * Shows a hero's symbolic picture under the type band in place of the full face. SetupCardView
 * fills both from the card but does not make the face visible; that is left to ChangeCardState.
 */
namespace Client;

/// <summary>The reduced face of another player's card that was seen: value and type, large enough for a tiny card.</summary>
public sealed class SymbolicCardView : CardCover
{
    private const float FadeTime = 0.4f;

    private Image _symbolicImage = null!;
    private SymbolicCardBanner _banner = null!;

    internal static SymbolicCardView Build(SceneObject card) => Build<SymbolicCardView>("Symbolic Face", card, face =>
    {
        // The picture starts where the band ends and stops one Edge above the card's bottom, so a
        // change of the band's height resizes it too.
        const float top = CardParts.Edge + SymbolicCardBanner.Height, height = CardView.DefaultCardHeight - CardParts.Edge - top;
        CardParts.Part(face.Object, "Body", "body");
        face._symbolicImage = Ui.Cover(face.Object, "Picture", null).OnCard(CardParts.Edge, top, CardParts.InnerWidth, height);
        face._banner = SymbolicCardBanner.Build(face.Object);
    });

    public override void SetupCardView(Card card)
    {
        _symbolicImage.Sprite = SpritesManager.GetHeroSymbolicCard(GetHero(card.ID));
        _banner.SetupCardView(card);
    }

    /// <summary>
    /// Without animation the fade gets a time of 0.
    /// </summary>
    public void ChangeCardState(bool toSymbolic, bool animated, Action? done = null) => Show(toSymbolic, animated ? FadeTime : 0, done);
}
