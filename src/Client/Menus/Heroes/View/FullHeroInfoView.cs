namespace Client;

/// <summary>One hero on the stage: his sky, his figure with sidekicks and cards, and the sheet with his numbers.</summary>
public sealed class FullHeroInfoView : HeroViewElement
{
    private WindowSky _sky = null!;
    private List<HeroViewElement> _elements = [];

    public static FullHeroInfoView Build(SceneObject page) => SceneObject.New<FullHeroInfoView>("Hero", page, view =>
    {
        var o = view.Stretch().Object;
        view._sky = o.Add<WindowSky>();
        view._elements =
        [
            HeroSmokeViewElement.Build(o), HeroSidekickViewElement.Build(o), HeroIllustrationViewElement.Build(o),
            HeroComingSoonPromptViewElement.Build(o), HeroSheet.Build(o), HeroCardbacksViewElement.Build(o),
        ];
    });

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        _sky.Show(data.PlayerCharacterType);
        _elements.ForEach(element => element.SetupHeroViewElement(data));
    }

    public override void ChangeSkin(SkinType skin) => _elements.ForEach(element => element.ChangeSkin(skin));
}
