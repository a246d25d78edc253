namespace Client;

/// <summary>
/// The reduced face of an opponent's card that the player has already seen: the hero's picture, and banners with type and value.
/// </summary>
public sealed class SymbolicCardView : CardViewElement
{
    private const float FadeTime = 0.4f;

    private Image symbolicImage = null!;
    private AnimatedLayout mainLayout = null!;
    private SymbolicCardBanner[] banners = [];

    internal void Build(Image picture, AnimatedLayout main, params SymbolicCardBanner[] allBanners) =>
        (symbolicImage, mainLayout, banners) = (picture, main, allBanners);

    public override void SetupCardView(Card? card)
    {
        foreach (var banner in banners)
            banner.SetupCardView(card);
        if (card is not null && GameModel.Instance is not null)
        {
            symbolicImage.Sprite = SpritesManager.GetHeroSymbolicCard(GetHero(card.ID));
            symbolicImage.Color = Color.White;
        }
    }

    public void ChangeCardState(bool toSymbolic, bool animated, Action? afterAnimationAction)
    {
        if (!animated)
        {
            mainLayout.GroupAlpha = 1;
            afterAnimationAction?.Invoke();
            Object.SetActive(toSymbolic);
            return;
        }

        Object.SetActive(true);
        mainLayout.GroupAlpha = toSymbolic ? 0 : 1;
        mainLayout.Animate(FadeTime, () => mainLayout.GroupAlpha = toSymbolic ? 1 : 0, () =>
        {
            Object.SetActive(toSymbolic);
            afterAnimationAction?.Invoke();
        });
    }
}

/// <summary>Type and printed value on the reduced face.</summary>
public sealed class SymbolicCardBanner : Component
{
    private const float schemeScale = 1.7f;

    private Image typeIcon = null!, background = null!;
    private ImageNumber defaultCombatValue = null!;

    internal void Build(Image icon, ImageNumber value, Image ground) => (typeIcon, defaultCombatValue, background) = (icon, value, ground);

    public void SetupCardView(Card? card)
    {
        if (card is null)
            return;
        var type = card.GetCardType(GameModel.Instance);
        typeIcon.Sprite = SpritesManager.GetCardTypeIcon(type, false);
        var scheme = type == CardType.Scheme;
        typeIcon.Color = scheme ? Theme.Ink : Color.White;
        typeIcon.Rect!.LocalScale = new Vector3(scheme ? schemeScale : 1);
        typeIcon.Rect.AnchorMin = typeIcon.Rect.AnchorMax = new Vector2(scheme ? 0.5f : 0.73f, 0.5f);
        defaultCombatValue.Object.SetActive(!scheme);
        defaultCombatValue.SetNumber(card.PrintedValue);
        background.Color = Colors.GetCardTypeColor(type);
    }
}
