namespace Client;

/// <summary>The pieces of the sidekicks, beside the hero's.</summary>
public sealed class HeroSidekickViewElement : HeroViewElement
{
    public static HeroSidekickViewElement Build(SceneObject stage) =>
        Ui.Picture(stage, "Sidekicks", null).Object.Add<HeroSidekickViewElement>();

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        var (picture, count) = (Object.Get<Image>()!, data.SidekicksCount);
        picture.Enabled = count > 0;
        picture.Sprite = count > 0 ? MenuLook.Sidekicks(data.PlayerCharacterType) : null;
        // A group is smaller, so that it stays clear of the tiles.
        var scale = count > 1 ? 0.72f : 0.9f;
        picture.At(count > 1 ? 658 : 640, 850 - 210 * scale, 600 * scale, 560 * scale);
    }
}
