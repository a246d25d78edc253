namespace Client;

/// <summary>A window with the list of heroes, the marked one on the stage, and his skins. A skin that is picked is remembered.</summary>
public abstract class HeroStageWindow : MainMenuWindowTemplate_core
{
    private FullHeroInfoView _view = null!;
    private SkinSelectionWindow _skins = null!;

    public override SelectableComponent? DefaultSelectableComponent => List.MarkedFocus ?? base.DefaultSelectableComponent;

    protected HeroSelectionList List { get; private set; } = null!;

    /// <summary>None while the random one is marked.</summary>
    protected PlayerCharacterType Hero { get; private set; }
    protected SkinType Skin { get; private set; }

    protected void BuildStage(SceneObject page, bool withRandom)
    {
        _view = FullHeroInfoView.Build(page);
        List = HeroSelectionList.Build(page, withRandom);
        List.OnHeroChoosen += hero => Show(hero);
        _skins = SkinSelectionWindow.Build(page);
        _skins.OnSelectedSkinChanged += skin =>
        {
            GlobalPrefs_core.Instance.SetPreferredSkinType(skin, Hero);
            Show(Hero, skin);
        };
        Ui.HeadButtons(page, this);
    }

    /// <param name="hero">None for the random one.</param>
    /// <param name="skin">Without one, the skin that the player picked for him last.</param>
    protected virtual void Show(PlayerCharacterType hero, SkinType skin = SkinType.Invalid)
    {
        Hero = hero;
        Skin = HeroDataHelper.GetPlayableSkin(hero, skin);
        viewSpecificRuleLocalizationKey = hero == PlayerCharacterType.Invalid ? "" : MenuLook.NameKey(hero);
        List.SetSelected(hero);
        _skins.Show(hero, Skin);
        _view.Show(hero, Skin);
    }
}
