/*
 * Three layers of a card that follow the same pattern: Build hands over the images once, and
 * SetupCardView then fills them for each card shown. Build must come first, as the fields are
 * empty until then. All three accept null for the card and then leave their picture as it is. The
 * back is also faded in and out by HideCard, independently of the card it was set up for.
 */
namespace Client;

/// <summary>The engraving.</summary>
public sealed class CardIllustrationView : CardViewElement
{
    private Image cardIllustrationImage = null!;

    internal void Build(Image image) => cardIllustrationImage = image;

    public override void SetupCardView(Card? card)
    {
        // Without a sprite for the card, the former picture and its color stay.
        if (card is not null && SpritesManager.GetCardIllustration(GetHero(card.ID).ToDeckID(), card.ID.IndexAtDeck) is { } sprite)
        {
            cardIllustrationImage.Sprite = sprite;
            cardIllustrationImage.Color = Color.White;
        }
    }
}

/// <summary>The back of the card, laid over everything else.</summary>
public sealed class CardReverseView : CardViewElement
{
    private Image reverseImage = null!;
    private AnimatedLayout _reverseLayout = null!;

    internal void Build(Image image, AnimatedLayout layout)
    {
        reverseImage = image;
        _reverseLayout = layout;
    }

    public override void SetupCardView(Card? card)
    {
        if (card is not null)
            reverseImage.Sprite = SpritesManager.GetCardReverseIllustration(GetHero(card.ID).ToDeckID());
    }

    /// <summary>
    /// The time counts only when animated. The face beneath isn't touched: the back just covers it.
    /// </summary>
    public void HideCard(bool hidden, bool animated, float animationTime)
    {
        if (!animated)
        {
            _reverseLayout.Alpha = hidden ? 1 : 0;
            Object.SetActive(hidden);
        }
        else if (hidden)
        {
            // Switched on before the fade, which starts from the alpha the layer has at that
            // moment.
            Object.SetActive(true);
            _reverseLayout.Animate(animationTime, () => _reverseLayout.Alpha = 1);
        }
        else
            SimpleRevealCardAnimation(animationTime);
    }

    /// <summary>
    /// The object stays active until the fade is over, or the back would vanish at once.
    /// </summary>
    public void SimpleRevealCardAnimation(float time) =>
        _reverseLayout.Animate(time, () => _reverseLayout.Alpha = 0, () => Object.SetActive(false));
}

/// <summary>On Little Red's cards: what this one puts into her basket.</summary>
public sealed class CardLittleRedRibbonView : CardViewElement
{
    private const float fixedRibbonRectHeight = 328, fixedExtendedRibbonRectHeight = 299;

    private Image specialStatusIcon = null!;
    private Rectangle ribbonRectTransform = null!;

    internal void Build(Image icon, Rectangle ribbon) => (specialStatusIcon, ribbonRectTransform) = (icon, ribbon);

    public override void SetupCardView(Card? card)
    {
        if (card is null)
            return;
        var littleRed = GetHero(card.ID) == PlayerCharacterType.LittleRedPlayer;
        // Set for each card, so the ribbon comes back when the view goes from another hero's card
        // to one of hers.
        Object.SetActive(littleRed);
        if (!littleRed)
            return;
        var symbols = card.GetComponentsOfType<LittleRedBasketSymbolCardComponent>();
        // Exactly one symbol shows its own item; with none, or with two or more, the icon is that
        // of Wild.
        var item = symbols.Count == 1 ? symbols[0].BasketItem : LittleRedBasketItem.Wild;
        if (SpritesManager.GetLittleRedSpecialStatusIconSprite(item) is { } sprite)
            specialStatusIcon.Sprite = sprite;
        adjustSizeForDescriptionSize(checkCardSizingType(card.ID));
    }

    /// <summary>
    /// The extended ribbon is 328 - 299 = 29 shorter, just as much as the extended text area is
    /// higher (188 - 159).
    /// </summary>
    protected override void adjustSizeForDescriptionSize(CardSizing sizing) =>
        ribbonRectTransform.SetSize(Axis.Y, sizing == CardSizing.Extended ? fixedExtendedRibbonRectHeight : fixedRibbonRectHeight);
}
