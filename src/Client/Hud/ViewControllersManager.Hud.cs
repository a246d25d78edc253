namespace Client;

// The frame of the game screen.
public sealed partial class ViewControllersManager
{
    public UpperMenuPanel UpperMenuPanel { get; private set; } = null!;
    public PlayersPanelController PlayersPanelController { get; private set; } = null!;
    public HeroesPanelController HeroesPanelController => PlayersPanelController.HeroesPanelController;
    public ActionIndicatorsController ActionIndicatorsController { get; private set; } = null!;
    public UpperTooltipsController UpperTooltipsController { get; private set; } = null!;
    public FighterTooltipController FighterTooltipController { get; private set; } = null!;
    public YourTurnWindow YourTurnWindow { get; private set; } = null!;
    public HeroSpecialAbilityWindow HeroSpecialAbilityWindow { get; private set; } = null!;
    public KingsArthurSpecialAbilityAnimationController KingsArthurSpecialAbilityAnimationController { get; private set; } = null!;
    public GamepadSelectableController GamepadSelectableController { get; private set; } = null!;
    public MenuWindowsGameplayNavigator MenuWindowsGameplayNavigator { get; private set; } = null!;

    partial void BuildHudViews()
    {
        UpperMenuPanel = SceneObject.New<UpperMenuPanel>("Upper Menu");
        PlayersPanelController = SceneObject.New<PlayersPanelController>("Players Panel");
        ActionIndicatorsController = SceneObject.New<ActionIndicatorsController>("Actions");
        UpperTooltipsController = SceneObject.New<UpperTooltipsController>("Hint");
        FighterTooltipController = SceneObject.New<FighterTooltipController>("Fighter Tooltips");
        YourTurnWindow = SceneObject.New<YourTurnWindow>("Your Turn");
        HeroSpecialAbilityWindow = SceneObject.New<HeroSpecialAbilityWindow>("Special Ability");
        KingsArthurSpecialAbilityAnimationController = SceneObject.New<KingsArthurSpecialAbilityAnimationController>("King Arthur");
        GamepadSelectableController = SceneObject.New<GamepadSelectableController>("Gamepad");
        MenuWindowsGameplayNavigator = SceneObject.New<MenuWindowsGameplayNavigator>("Menu Windows");
    }
}
