/*
 * Adds to an effect the icon of the basket item it needs, and ties its look to what Little Red
 * holds in the current game. Setup derives the item from the kind of the effect; the refresh
 * methods then compare it with the basket, one for the light of the icon and one for the cancelled
 * state. A linked element receives each state set here, as long as its own item is held or it
 * needs none.
 */
namespace Client;

/// <summary>An effect on one of Little Red's cards: it may need a thing in her basket, and shines while she holds it.</summary>
public sealed class CardDescriptionElementWithIcon : CardDescriptionElement
{
    /// <summary>The icon and its room, measured in sizes of the text.</summary>
    private const float IconSize = 1.25f, IconRoom = 1.6f;

    private LittleRedBasketItem _basketItem = LittleRedBasketItem.Invalid;
    private CardDescriptionElementWithIcon? _linkedDescription;

    public bool NeedsItem => _basketItem != LittleRedBasketItem.Invalid;

    /// <summary>
    /// Built on first use, as a child of this element.
    /// </summary>
    private BasketItemIcon Icon => field ??= BasketItemIcon.Build(Object);

    public override void Setup(string text, CardID card, DescriptionElementType kind, CardType cardType)
    {
        // Must come before base.Setup, which calls SetState and would pass the new state on to the
        // element linked for the former card.
        _linkedDescription = null;
        base.Setup(text, card, kind, cardType);
        _basketItem = ToItem(kind);
        Icon.Object.SetActive(NeedsItem);
        Icon.Sprite = SpritesManager.GetLittleRedSpecialStatusIconSprite(_basketItem);
        RefreshHighlight();
    }

    public override void SetState(CardDescriptionGraphicsState state, bool animate)
    {
        base.SetState(state, animate);
        if (_linkedDescription is { } linked && linked.HasGoodBasketItem())
            linked.SetState(state, animate);
    }

    /// <summary>The state of the other element follows that of this one.</summary>
    public void SetLinkedDescription(CardDescriptionElementWithIcon? other) => _linkedDescription = other;

    public void RefreshHighlight()
    {
        if (NeedsItem)
            SetHighlight(IsHeld(_basketItem));
    }

    /// <summary>In a fight an effect whose thing is missing doesn't count.</summary>
    public void RefreshTextColor() =>
        SetCancelled(NeedsItem && GameModel.Instance?.CurrentFightInfo is not null && !IsHeld(_basketItem));

    /// <summary>
    /// Without a game the answer is true, so states still reach a linked element then, whereas
    /// IsHeld says false and leaves the icon dark.
    /// </summary>
    public bool HasGoodBasketItem() => !NeedsItem || GameModel.Instance is null || IsHeld(_basketItem);

    public void SetHighlight(bool on) => Icon.IsLit = on;

    internal override void SetTextSize(float size)
    {
        base.SetTextSize(size);
        Icon.Rect!.SizeDelta = new Vector2(size * IconSize);
        // At size 20 the icon is 25 wide and the text begins at 32. NeedsItem is read here, so
        // Setup has to come first.
        TextRect.OffsetMin = TextRect.OffsetMin with { X = NeedsItem ? size * IconRoom : 0 };
    }

    /// <summary>
    /// The basket may have changed while the element was inactive.
    /// </summary>
    protected override void BecameActive() => RefreshHighlight();

    /// <summary>
    /// The items are flags, and all bits of the item must be in the basket: one that holds knife
    /// and pelt passes for either of them.
    /// </summary>
    private static bool IsHeld(LittleRedBasketItem item) =>
        GameModel.Instance is { } model
            && (model.GetLittleRedBasketItem(model.GetPlayerOfType(PlayerCharacterType.LittleRedPlayer)) & item) == item;

    /// <summary>
    /// The first match wins: a kind with the flags for both knife and wild gives Knife.
    /// </summary>
    private static LittleRedBasketItem ToItem(DescriptionElementType kind) => kind switch
    {
        _ when kind.HasFlag(DescriptionElementType.LittleRedKnife) => LittleRedBasketItem.Knife,
        _ when kind.HasFlag(DescriptionElementType.LittleRedPelt) => LittleRedBasketItem.Pelt,
        _ when kind.HasFlag(DescriptionElementType.LittleRedWolfsbane) => LittleRedBasketItem.Wolfsbane,
        _ when kind.HasFlag(DescriptionElementType.LittleRedWild) => LittleRedBasketItem.Wild,
        _ => LittleRedBasketItem.Invalid,
    };
}
