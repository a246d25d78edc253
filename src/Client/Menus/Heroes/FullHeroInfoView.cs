namespace Client;

/// <summary>One hero on the stage: his sky, his figure with sidekicks and cards, and the sheet with his numbers.</summary>
public sealed class FullHeroInfoView : Component
{
    private WindowSky _sky = null!;
    private MenuFigure _figure = null!;
    private HeroSheet _sheet = null!;
    private Image _light = null!, _sidekicks = null!, _cardbacks = null!, _die = null!;
    private Ribbon _comingSoon = null!;

    public static FullHeroInfoView Build(SceneObject page) => SceneObject.New<FullHeroInfoView>("Hero", page, view =>
    {
        var o = view.Stretch().Object;
        view._sky = o.Add<WindowSky>();
        view._light = Ui.Picture(o, "Light", MenuLook.Part("pool")).At(960, 880, 900, 150);
        view._sidekicks = Ui.Picture(o, "Sidekicks", null);
        view._die = Ui.Picture(o, "Die", MenuLook.Part("die")).At(960, 440, 170, 170);
        view._figure = MenuFigure.Build(o, 960, 848, 1);
        view._comingSoon = Ui.Ribbon(o, "LKey_Core_Soon", minWidth: 280).At(960, 700);
        view._sheet = HeroSheet.Build(o);
        view._cardbacks = Ui.Picture(o, "Cards", null).At(1606, 870, 225, 172);
        view._cardbacks.KeepAspect = true;
    });

    /// <summary>No hero stands for the random one.</summary>
    public void Show(PlayerCharacterType hero, SkinType skin)
    {
        var isRandom = hero == PlayerCharacterType.Invalid;
        var sidekicks = isRandom ? 0 : FightersDataProvider.Instance.GetScriptableFigtherHero(hero)?.SidekicksCount ?? 0;
        _sky.Show(hero);
        _figure.Show(hero, skin);
        _sheet.Show(hero);
        _die.Enabled = isRandom;
        _light.Color = MenuLook.ColorOf(hero).WithAlpha(0.3f);
        _comingSoon.Object.SetActive(!isRandom && !HeroDataHelper.IsAvailable(hero));
        _cardbacks.Sprite = SpritesManager.GetChooseHeroCarbacks(isRandom ? HeroSelectionType.Random : HeroSelectionType.NotRandom, hero);
        _sidekicks.Enabled = sidekicks > 0;
        _sidekicks.Sprite = sidekicks > 0 ? MenuLook.Sidekicks(hero) : null;
        // A group is smaller, so that it stays clear of the tiles.
        var scale = sidekicks > 1 ? 0.72f : 0.9f;
        _sidekicks.At(sidekicks > 1 ? 658 : 640, 850 - 210 * scale, 600 * scale, 560 * scale);
    }
}
