namespace Client;

/// <summary>The picture on a hero's tile. It is darker while he is taken, and bears a ribbon until his pack can be played.</summary>
public sealed class HeroTilePicture : Component
{
    private const float Taken = 0.45f, Soon = 0.6f;

    private Ribbon _soonLabel = null!;

    public Image Picture => Object.Get<Image>()!;

    public static HeroTilePicture Build(SceneObject tile) => Ui.Picture(tile, "Picture", null).Object.Add<HeroTilePicture>(portrait =>
        portrait._soonLabel = Ui.Ribbon(portrait.Object, "LKey_Core_Soon", TextStyle.SmallButton, 88, 32).Pin(top: 18));

    public void Show(PlayerCharacterType hero, bool isTaken = false)
    {
        var isAvailable = HeroDataHelper.IsAvailable(hero);
        Picture.Sprite = SpritesManager.GetChooseHeroSlotIllustration(HeroSelectionType.NotRandom, hero);
        Picture.Tint = MenuLook.Grey(isTaken ? Taken : isAvailable ? 1 : Soon);
        _soonLabel.Object.SetActive(!isAvailable);
    }
}
