namespace Client;

/// <summary>A window with the list of heroes, the marked one on the stage, and his skins. A skin that is picked is remembered.</summary>
public abstract class HeroStageWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? heroDecklistWindow;

    private FullHeroInfoView _view = null!;
    private SkinSelectionWindow _skins = null!;

    public override SelectableComponent? DefaultSelectableComponent => List.MarkedFocus ?? base.DefaultSelectableComponent;

    protected HeroSelectionList List { get; private set; } = null!;

    /// <summary>None while the random one is marked.</summary>
    protected PlayerCharacterType Hero { get; private set; }
    protected SkinType Skin { get; private set; }

    protected void BuildStage(SceneObject page, float listTop)
    {
        _view = FullHeroInfoView.Build(page, ShowCards);
        List = HeroSelectionList.Build(page, listTop);
        List.OnHeroChoosen += data => Show(data.PlayerCharacterType);
        _skins = RegularSizeSkinSelectionWindow.Build(page);
        _skins.OnSelectedSkinChanged += PickSkin;
        Ui.HeadButtons(page, this);
    }

    protected void ShowCards() => SwitchToWindow(heroDecklistWindow, new HeroToShow(Hero));

    /// <param name="hero">None for the random one.</param>
    /// <param name="skin">Without one, the skin that the player picked for him last.</param>
    protected virtual void Show(PlayerCharacterType hero, SkinType skin = SkinType.Invalid)
    {
        Hero = hero;
        Skin = HeroDataHelper.GetPlayableSkin(hero, skin);
        viewSpecificRuleLocalizationKey = MenuLook.RuleKey(hero);
        List.SetSelected(new(hero));
        ShowSkins();
        _view.SetupHeroViewElement(new(hero, Skin));
    }

    private void ShowSkins()
    {
        _skins.SetupOptionsForHero(Hero);
        _skins.SetSlotSelected(Skin);
    }

    private void PickSkin(SkinType skin)
    {
        GlobalPrefs_core.Instance.SetPreferredSkinType(skin, Hero);
        Skin = skin;
        ShowSkins();
        _view.ChangeSkin(skin);
    }
}
