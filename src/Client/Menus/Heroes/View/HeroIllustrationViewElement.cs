namespace Client;

/// <summary>The hero's figure in its skin; for the random one the die over an empty base.</summary>
public sealed class HeroIllustrationViewElement : HeroViewElement
{
    private Image _die = null!;
    private MenuFigure _figure = null!;
    private PlayerCharacterType _hero;

    public static HeroIllustrationViewElement Build(SceneObject stage) => stage.Add<HeroIllustrationViewElement>(view =>
    {
        view._die = Ui.Picture(stage, "Die", MenuLook.Part("die")).At(960, 440, 170, 170);
        view._figure = MenuFigure.Build(stage, 960, 848, 1);
    });

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        _hero = data.PlayerCharacterType;
        _die.Enabled = data.IsRandom;
        ChangeSkin(data.SkinType);
    }

    public override void ChangeSkin(SkinType skin) => _figure.Show(_hero, skin);
}
