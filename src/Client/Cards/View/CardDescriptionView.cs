namespace Client;

/// <summary>The rule text of a card, one element for each effect. Elements are kept from card to card.</summary>
public sealed class CardDescriptionView : CardViewElement
{
    private const float fixedDescriptionRectHeight = 159, fixedExtendedDescriptionRectHeight = 188;
    private const DescriptionElementType BasketItems = DescriptionElementType.LittleRedKnife | DescriptionElementType.LittleRedPelt
        | DescriptionElementType.LittleRedWolfsbane | DescriptionElementType.LittleRedWild;

    private readonly List<CardDescriptionElement> cardDescriptionElements = [];
    private Rectangle descriptionRect = null!;
    private CardText text = null!;

    public IReadOnlyList<CardDescriptionElement> CardDescriptionElements => cardDescriptionElements;

    internal void Build(Rectangle area, CardText cardText) => (descriptionRect, text) = (area, cardText);

    public override void SetupCardView(Card? card)
    {
        if (card is null)
            return;
        adjustSizeForDescriptionSize(checkCardSizingType(card.ID));
        var hero = GetHero(card.ID);
        var type = card.GetCardType(GameModel.Instance);
        var parts = CardDescriptionBuilder.GetCardDescriptions(hero.ToDeckID(), card.ID.IndexAtDeck,
            LanguageManager.GetLocalized).CardDescriptionElements;
        for (var i = 0; i < parts.Count; i++)
        {
            if (i == cardDescriptionElements.Count)
            {
                var withIcon = hero == PlayerCharacterType.LittleRedPlayer || (parts[i].Type & BasketItems) != 0;
                cardDescriptionElements.Add(CardTemplate.BuildDescriptionElement(text.Object, withIcon));
            }

            var element = cardDescriptionElements[i];
            element.Object.SetActive(true);
            element.Setup(CardTypeWords.ColorHeader(parts[i].Text, type), card.ID, parts[i].Type);
            element.CardDescriptionArrow.Deactivate();
        }

        for (var i = parts.Count; i < cardDescriptionElements.Count; i++)
            cardDescriptionElements[i].Object.SetActive(false);
        SetStateToAllDescriptions(CardDescriptionGraphicsState.Default, false);
        text.Arrange(cardDescriptionElements[..parts.Count]);
    }

    public void SetStateToAllDescriptions(CardDescriptionGraphicsState state, bool animate)
    {
        foreach (var element in cardDescriptionElements)
            element.SetState(state, animate);
    }

    public CardDescriptionElement? GetCardDescriptionElementType(DescriptionElementType type) =>
        cardDescriptionElements.Find(element => element.Object.ActiveSelf && element.Type == type);

    /// <summary>-1 when no element has all of the given marks.</summary>
    public int GetIndexOfElementOfTyoe(DescriptionElementType type) =>
        cardDescriptionElements.FindIndex(element => element.Object.ActiveSelf && (element.Type & type) == type);

    public void SetColor(Color color, bool animate)
    {
        foreach (var element in cardDescriptionElements)
            element.SetColor(color, animate);
    }

    public void FadeOutDescription(bool visible) =>
        SetStateToAllDescriptions(visible ? CardDescriptionGraphicsState.Default : CardDescriptionGraphicsState.Hidden, true);

    public void SetDescriptionArrowAsOption()
    {
        foreach (var element in cardDescriptionElements)
            element.SetContentPositionAsOption();
    }

    public void SetDescriptionArrowAsDefault()
    {
        foreach (var element in cardDescriptionElements)
            element.SetContentPositionAsDefault();
    }

    protected override void adjustSizeForDescriptionSize(CardSizing sizing) =>
        descriptionRect.SetSize(Axis.Y, sizing == CardSizing.Extended ? fixedExtendedDescriptionRectHeight : fixedDescriptionRectHeight);
}
