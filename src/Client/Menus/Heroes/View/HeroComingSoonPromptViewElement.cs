namespace Client;

/// <summary>The ribbon across a hero whose pack can't be played yet.</summary>
public sealed class HeroComingSoonPromptViewElement : HeroViewElement
{
    public static HeroComingSoonPromptViewElement Build(SceneObject stage) =>
        Ui.Ribbon(stage, "LKey_Core_Soon", minWidth: 280).At(960, 700).Object.Add<HeroComingSoonPromptViewElement>();

    public override void SetupHeroViewElement(HeroViewSetupData data) =>
        Object.SetActive(!data.IsRandom && !HeroDataHelper.IsAvailable(data.PlayerCharacterType));
}
