namespace Client;

/// <summary>An effect on one of Little Red's cards: it may need a thing in her basket, and shines while she holds it.</summary>
public sealed class CardDescriptionElementWithIcon : CardDescriptionElement
{
    private const float spinningTime = 15, rayFadeOffTime = 0.5f, HighlightFade = 0.4f;

    /// <summary>In sizes of the text.</summary>
    private const float IconSize = 1.25f, IconRoom = 1.6f;

    private Image icon = null!;
    private AnimatedLayout highlightAnimation = null!, highlightRayAnimation = null!;
    private Rectangle _textRect = null!;
    private LittleRedBasketItem basketItem = LittleRedBasketItem.Invalid;
    private CardDescriptionElementWithIcon? linkedDescription;

    internal void BuildIcon(Image basketIcon, AnimatedLayout glow, AnimatedLayout rays, Rectangle text)
    {
        icon = basketIcon;
        highlightAnimation = glow;
        highlightRayAnimation = rays;
        _textRect = text;
    }

    public override void Setup(string text, CardID card, DescriptionElementType kind)
    {
        base.Setup(text, card, kind);
        linkedDescription = null;
        basketItem = ToItem(kind);
        var needsItem = basketItem != LittleRedBasketItem.Invalid;
        icon.Object.Parent!.SetActive(needsItem);
        icon.Sprite = SpritesManager.GetLittleRedSpecialStatusIconSprite(basketItem);
        SetHighlight(needsItem && IsHeld(basketItem));
    }

    public override void SetState(CardDescriptionGraphicsState state, bool animate)
    {
        base.SetState(state, animate);
        if (linkedDescription is { } linked && linked.HasGoodBasketItem())
            linked.SetState(state, animate);
    }

    /// <summary>The state of the other element follows that of this one.</summary>
    public void SetLinkedDescription(CardDescriptionElementWithIcon? other) => linkedDescription = other;

    public void RefreshHighlight()
    {
        if (basketItem != LittleRedBasketItem.Invalid)
            SetHighlight(IsHeld(basketItem));
    }

    /// <summary>In a fight an effect whose thing is missing doesn't count.</summary>
    public void RefreshTextColor() =>
        SetCancelled(basketItem != LittleRedBasketItem.Invalid && GameModel.Instance?.CurrentFightInfo is not null && !IsHeld(basketItem));

    public bool HasGoodBasketItem() => basketItem == LittleRedBasketItem.Invalid || GameModel.Instance is null || IsHeld(basketItem);

    public void SetHighlight(bool on)
    {
        if (on == highlightRayAnimation.Object.ActiveSelf)
            return;
        highlightRayAnimation.Cancel();
        highlightRayAnimation.Object.SetActive(on);
        highlightAnimation.Cancel();
        highlightAnimation.Object.SetActive(true);
        highlightAnimation.Animate(HighlightFade, () => highlightAnimation.Alpha = on ? 1 : 0,
            on ? null : () => highlightAnimation.Object.SetActive(false));
        if (!on)
            return;
        Spin();
        Flash();
    }

    internal override void SetTextSize(float size)
    {
        base.SetTextSize(size);
        icon.Object.Parent!.Rect!.SizeDelta = new Vector2(size * IconSize);
        _textRect.OffsetMin = _textRect.OffsetMin with { X = basketItem == LittleRedBasketItem.Invalid ? 0 : size * IconRoom };
    }

    protected override void BecameActive() => RefreshHighlight();

    private void Spin() =>
        highlightAnimation.AnimateCustom(spinningTime, t => highlightAnimation.Place.LocalAngles = new Vector3(0, 0, -360 * t), Spin);

    // Rays that flash up, each time turned another way.
    private void Flash()
    {
        highlightRayAnimation.Place.LocalAngles = new Vector3(0, 0, Random.Shared.Next(360));
        highlightRayAnimation.Animate(rayFadeOffTime, () => highlightRayAnimation.Alpha = 1, () =>
            highlightRayAnimation.Animate(rayFadeOffTime, () => highlightRayAnimation.Alpha = 0, Flash));
    }

    private static bool IsHeld(LittleRedBasketItem item) =>
        GameModel.Instance is { } model
            && (model.GetLittleRedBasketItem(model.FindPlayerWithHero(PlayerCharacterType.LittleRedPlayer)) & item) == item;

    private static LittleRedBasketItem ToItem(DescriptionElementType kind) => kind switch
    {
        _ when kind.HasFlag(DescriptionElementType.LittleRedKnife) => LittleRedBasketItem.Knife,
        _ when kind.HasFlag(DescriptionElementType.LittleRedPelt) => LittleRedBasketItem.Pelt,
        _ when kind.HasFlag(DescriptionElementType.LittleRedWolfsbane) => LittleRedBasketItem.Wolfsbane,
        _ when kind.HasFlag(DescriptionElementType.LittleRedWild) => LittleRedBasketItem.Wild,
        _ => LittleRedBasketItem.Invalid,
    };
}
