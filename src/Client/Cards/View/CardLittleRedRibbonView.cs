namespace Client;

/// <summary>
/// On Little Red's cards: what this one puts into her basket. It hangs out from under the pennant, which no neighbour in the hand covers.
/// </summary>
public sealed class CardLittleRedRibbonView : CardViewElement
{
    private Image _specialStatusIcon = null!;

    internal static CardLittleRedRibbonView Build(SceneObject face) => SceneObject.New<CardLittleRedRibbonView>("Ribbon", face, ribbon =>
    {
        ribbon.OnCard(14, 78, 58, 124);
        CardParts.Part(ribbon.Object, "Cloth", "ribbon");
        ribbon._specialStatusIcon = Ui.Picture(ribbon.Object, "Icon", "", Color.White).OnCard(8, 54, 42, 42);
        ribbon._specialStatusIcon.KeepAspect = true;
    });

    public override void SetupCardView(Card card)
    {
        Object.SetActive(GetHero(card.ID) == PlayerCharacterType.LittleRedPlayer);
        if (!Object.ActiveSelf)
            return;
        var symbols = card.GetComponentsOfType<LittleRedBasketSymbolCardComponent>();
        _specialStatusIcon.Sprite =
            SpritesManager.GetLittleRedSpecialStatusIconSprite(symbols.Count == 1 ? symbols[0].BasketItem : LittleRedBasketItem.Wild);
    }
}
