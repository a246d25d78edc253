/*
 * Fills the upper part of a card's face with its hero's artwork: Build lays out picture and shade
 * once, and SetupCardView swaps sprite and tint for each card.
 */
namespace Client;

/// <summary>The engraving.</summary>
public sealed class CardIllustrationView : CardViewElement
{
    private const float Height = 340, ShadeHeight = 54;

    private Image _cardIllustrationImage = null!;

    internal static CardIllustrationView Build(SceneObject face)
    {
        var picture = Ui.Picture(face, "Picture", "", Color.White).OnCard(CardParts.Edge, CardParts.Edge, CardParts.InnerWidth, Height);
        CardParts.Part(picture.Object, "Shade", "shade").OnCard(0, Height - ShadeHeight, CardParts.InnerWidth, ShadeHeight);
        return picture.Object.Add<CardIllustrationView>(view => view._cardIllustrationImage = picture);
    }

    public override void SetupCardView(Card card)
    {
        _cardIllustrationImage.Sprite = SpritesManager.GetCardIllustration(GetHero(card.ID).ToDeckID(), card.ID.IndexAtDeck);
        // Without a sprite the picture is a plain field in Theme.Ink; White is the tint for a
        // sprite that was found.
        _cardIllustrationImage.Color = _cardIllustrationImage.Sprite is null ? Theme.Ink : Color.White;
    }
}
