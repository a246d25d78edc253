/*
 * Lays out the lower part of a card: the ground, the jagged edge, the name and one element for
 * each effect. SetupCardView sizes the area, gets the texts, has ProvideElements bring the pool to
 * the needed number and kind, fills the elements and hands the used ones to CardText for
 * arranging. The pool may hold more elements than the card has effects; the spare ones are
 * inactive and keep the data of an earlier card.
 */
namespace Client;

/// <summary>Name and rule text of a card, one element for each effect. Elements are kept from card to card.</summary>
public sealed class CardDescriptionView : CardViewElement
{
    private const float FixedDescriptionRectHeight = 159, FixedExtendedDescriptionRectHeight = 188;
    private const float SideMargin = 25, BottomMargin = 14, GroundMargin = 7, BitesHeight = 14;

    private readonly List<CardDescriptionElement> _cardDescriptionElements = [];
    private Rectangle _ground = null!;
    private CardText _text = null!;

    public IReadOnlyList<CardDescriptionElement> CardDescriptionElements => _cardDescriptionElements;

    /// <summary>The jagged edge over the text, which takes the color of the card's type.</summary>
    internal Image Bites { get; private set; } = null!;

    /// <summary>Also draws the card's rim: over the ground of the text, and under the tabs that reach across it.</summary>
    internal static CardDescriptionView Build(SceneObject face)
    {
        // The order of building is the order of drawing: ground, bites, rim, and last the text
        // with its tabs.
        var ground = Ui.Picture(face, "Text Ground", "", Theme.Night).Rect!;
        StandOnBottom(ground, CardParts.Edge, CardParts.Edge);
        // The bites begin at 1 - 14 = -13, so they stand above the ground and overlap it by 1,
        // which leaves no gap.
        var bites = CardParts.Part(ground.Object, "Bites", "bites").OnCard(0, 1 - BitesHeight, CardParts.InnerWidth, BitesHeight);
        CardParts.Part(face, "Rim", "rim");
        return SceneObject.New<CardDescriptionView>("Text Area", face, view =>
        {
            StandOnBottom(view.Rect!, SideMargin, BottomMargin);
            view._ground = ground;
            view.Bites = bites;
            view._text = CardText.Build(view.Object);
        });
    }

    public override void SetupCardView(Card card)
    {
        var height = checkCardSizingType(card.ID) == CardSizing.Extended ? FixedExtendedDescriptionRectHeight : FixedDescriptionRectHeight;
        Rect!.SetSize(Axis.Y, height);
        // The ground is 7 higher than the text: 166 for a fixed card, 195 for an extended one.
        _ground.SetSize(Axis.Y, height + GroundMargin);
        var hero = GetHero(card.ID);
        var type = card.GetCardType(GameModel.Instance);
        var parts = CardDescriptionBuilder.GetCardDescriptions(hero.ToDeckID(), card.ID.IndexAtDeck,
            LanguageManager.GetLocalized).CardDescriptionElements;
        ProvideElements(parts.Count, withIcon: hero == PlayerCharacterType.LittleRedPlayer);
        for (var i = 0; i < parts.Count; i++)
            _cardDescriptionElements[i].Setup(parts[i].Text, card.ID, parts[i].Type, type);
        _text.SetName(GetName(card.ID), Colors.GetCardTypeColor(type));
        // Arranged last, when the elements have their new texts; the spare ones are left out.
        _text.Arrange(_cardDescriptionElements[..parts.Count]);
    }

    /// <summary>How far below the card's upper edge the first effect begins that needs a thing in Little Red's basket.</summary>
    public float? FindBasketEffect()
    {
        // Spare elements may still need an item from an earlier card, so only active ones count.
        var effect = _cardDescriptionElements.OfType<CardDescriptionElementWithIcon>()
            .FirstOrDefault(element => element is { Object.ActiveSelf: true, NeedsItem: true });
        // The first three terms give the top of the text area. The effect's Y is negative below
        // that, so subtracting it adds the way down, and half a text size leads to the middle of
        // its first line. With a height of 159, Y at -40 and size 20 the result is the card's
        // height less 123.
        return effect is null
            ? null
            : CardView.DefaultCardHeight - BottomMargin - Rect!.Size.Y - effect.Rect!.AnchoredPosition.Y + _text.TextSize / 2;
    }

    public void SetColor(Color color, bool animate)
    {
        foreach (var element in _cardDescriptionElements)
            element.SetColor(color, animate);
    }

    /// <summary>The tabs tell that the effect is a choice.</summary>
    public void SetDescriptionArrowAsOption()
    {
        // Undo this with SetDescriptionArrowAsDefault: CurrentState doesn't know of the option
        // look, so setting the same state again wouldn't remove it.
        foreach (var element in _cardDescriptionElements)
            element.CardDescriptionArrow.SetAsOption(false);
    }

    public void SetDescriptionArrowAsDefault()
    {
        foreach (var element in _cardDescriptionElements)
            element.CardDescriptionArrow.SetAsDefault();
    }

    private static void StandOnBottom(Rectangle rect, float side, float bottom)
    {
        // With anchors and pivot in the lower left corner, a later change of height moves only the
        // upper edge.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new Vector2(side, bottom);
        rect.SizeDelta = new Vector2(CardView.DefaultCardWidth - 2 * side, FixedDescriptionRectHeight);
    }

    private void ProvideElements(int count, bool withIcon)
    {
        // The list holds elements of one kind only, so looking at the first is enough. When the
        // new card needs the other kind, all are removed and built anew; an empty list skips this.
        if (_cardDescriptionElements is [var first, ..] && first is CardDescriptionElementWithIcon != withIcon)
        {
            foreach (var element in _cardDescriptionElements)
            {
                element.Object.SetActive(false);
                Objects.Destroy(element.Object);
            }

            _cardDescriptionElements.Clear();
        }

        while (_cardDescriptionElements.Count < count)
            _cardDescriptionElements.Add(withIcon
                ? CardDescriptionElement.Build<CardDescriptionElementWithIcon>(Object)
                : CardDescriptionElement.Build<CardDescriptionElement>(Object));
        // Going from three effects to two keeps the third element in the list, switched off for
        // later use.
        for (var i = 0; i < _cardDescriptionElements.Count; i++)
            _cardDescriptionElements[i].Object.SetActive(i < count);
    }
}
