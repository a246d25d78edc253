namespace Client;

/// <summary>The backs of the hero's cards, under his sheet.</summary>
public sealed class HeroCardbacksViewElement : HeroViewElement
{
    public static HeroCardbacksViewElement Build(SceneObject stage)
    {
        var cards = Ui.Picture(stage, "Cards", null).At(1606, 870, 225, 172);
        cards.KeepAspect = true;
        return cards.Object.Add<HeroCardbacksViewElement>();
    }

    public override void SetupHeroViewElement(HeroViewSetupData data) =>
        Object.Get<Image>()!.Sprite = SpritesManager.GetChooseHeroCarbacks(data.HeroSelectionType, data.PlayerCharacterType);
}
