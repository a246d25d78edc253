namespace Client;

/// <summary>One hero on the stage: his sky, his figure with sidekicks and cards, and the sheet with his numbers.</summary>
public sealed class FullHeroInfoView : HeroViewElement
{
    private WindowSky _sky = null!;
    private List<HeroViewElement> _elements = [];

    /// <param name="page">Takes the stage.</param>
    /// <param name="cardsClicked">Leads to the cards of the hero, if anything does.</param>
    public static FullHeroInfoView Build(SceneObject page, Action? cardsClicked = null) =>
        SceneObject.New<FullHeroInfoView>("Hero", page, view =>
        {
            var o = view.Stretch().Object;
            view._sky = o.Add<WindowSky>();
            view._elements =
            [
                HeroSmokeViewElement.Build(o), HeroSidekickViewElement.Build(o), HeroIllustrationViewElement.Build(o),
                HeroComingSoonPromptViewElement.Build(o), HeroSheet.Build(o), HeroCardbacksViewElement.Build(o, cardsClicked),
            ];
        });

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        _sky.Show(data.PlayerCharacterType);
        _elements.ForEach(element => element.SetupHeroViewElement(data));
    }

    public override void ChangeSkin(SkinType skin) => _elements.ForEach(element => element.ChangeSkin(skin));
}
