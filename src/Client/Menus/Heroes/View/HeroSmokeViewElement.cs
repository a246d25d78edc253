namespace Client;

/// <summary>A pool of light in the hero's color on the table.</summary>
public sealed class HeroSmokeViewElement : HeroViewElement
{
    public static HeroSmokeViewElement Build(SceneObject stage) =>
        Ui.Picture(stage, "Light", MenuLook.Part("pool")).At(960, 880, 900, 150).Object.Add<HeroSmokeViewElement>();

    public override void SetupHeroViewElement(HeroViewSetupData data) =>
        Object.Get<Image>()!.Color = MenuLook.ColorOf(data.PlayerCharacterType).WithAlpha(0.3f);
}
