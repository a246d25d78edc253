namespace Client;

/// <summary>On Little Red's cards: what this one puts into her basket.</summary>
public sealed class CardLittleRedRibbonView : CardViewElement
{
    private Image specialStatusIcon = null!;

    internal static CardLittleRedRibbonView Build(SceneObject face) => SceneObject.New<CardLittleRedRibbonView>("Ribbon", face, ribbon =>
    {
        ribbon.OnCard(280, 4, 58, 124);
        CardParts.Part(ribbon.Object, "Cloth", "ribbon");
        ribbon.specialStatusIcon = Ui.Picture(ribbon.Object, "Icon", "", Color.White).OnCard(8, 26, 42, 42);
        ribbon.specialStatusIcon.KeepAspect = true;
    });

    public override void SetupCardView(Card card)
    {
        Object.SetActive(GetHero(card.ID) == PlayerCharacterType.LittleRedPlayer);
        if (!Object.ActiveSelf)
            return;
        var symbols = card.GetComponentsOfType<LittleRedBasketSymbolCardComponent>();
        specialStatusIcon.Sprite =
            SpritesManager.GetLittleRedSpecialStatusIconSprite(symbols.Count == 1 ? symbols[0].BasketItem : LittleRedBasketItem.Wild);
    }
}
