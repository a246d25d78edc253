/*
 * Builds the views that frame the game, joins them by events, and stops them together.
 * BuildHudViews goes canvas by canvas, and its order matters: later views receive earlier ones,
 * such as the gamepad controller and the menu navigator. SetupHudViews comes after it, once the
 * board has its fighters, and ties the tooltips and tokens to them. KillAllCoroutines needs the
 * views to be built, as it calls each of them.
 */
namespace Client;

// The frame of the game screen, its banners, and the windows that only tell.
public sealed partial class ViewControllersManager
{
    public UpperMenuPanel UpperMenuPanel { get; private set; } = null!;
    public PlayersPanelController PlayersPanelController { get; private set; } = null!;
    /// <summary>
    /// Read through PlayersPanelController, so it can't be used before BuildHudViews has built
    /// that.
    /// </summary>
    public HeroesPanelController HeroesPanelController => PlayersPanelController.HeroesPanelController;
    public ActionIndicatorsController ActionIndicatorsController => PlayersPanelController.PlayersPanelButtonContent.Actions;
    public UpperTooltipsController UpperTooltipsController { get; private set; } = null!;
    public FighterTooltipController FighterTooltipController { get; private set; } = null!;
    public YourTurnWindow YourTurnWindow { get; private set; } = null!;
    public HeroFallWindow HeroFallWindow { get; private set; } = null!;
    public HeroSpecialAbilityWindow HeroSpecialAbilityWindow { get; private set; } = null!;
    public KingsArthurSpecialAbilityAnimationController KingsArthurSpecialAbilityAnimationController { get; private set; } = null!;
    public InfoAboutHeroWindowController InfoAboutHeroWindow { get; private set; } = null!;
    public FinalScreenWindow FinalScreenWindow { get; private set; } = null!;
    public Defeat2vs2Window Defeat2vs2Window { get; private set; } = null!;
    public GamepadSelectableController GamepadSelectableController { get; private set; } = null!;
    public MenuWindowsGameplayNavigator MenuWindowsGameplayNavigator { get; private set; } = null!;
    public PopUpNotificationsPanel_core NotificationsPanel { get; private set; } = null!;

    /// <summary>Shows a card at the upper edge for some seconds.</summary>
    public void Notify(string title, string message) =>
        NotificationsPanel.RequestShowNotification(new() { Title = title, Message = message });

    public override void KillAllCoroutines()
    {
        base.KillAllCoroutines();
        Component[] views =
        [
            FighterCreator, PlayerCardsPanel, UpperMenuPanel, PlayersPanelController, ActionIndicatorsController, FightIntroPanel,
            FighterUICanvasController, FighterTooltipController, UpperTooltipsController, KingsArthurSpecialAbilityAnimationController,
            YourTurnWindow, HeroFallWindow, HeroSpecialAbilityWindow, GamepadSelectableController, FightVignette,
            CardEffectLabelsController, NotificationsPanel, MenuWindowsGameplayNavigator,
        ];
        foreach (var view in views)
            view.StopAll();
        // Animations and hero panels are stopped by calls of their own. For a SingleHeroPanel,
        // StopAll would not be enough: the flight waiting behind a shuffle must be forgotten too,
        // or its Refresh would keep skipping the row of cards.
        AnimationsController.StopAllAnimations();
        HeroesPanelController.KillAllCoroutines();
    }

    partial void BuildHudViews()
    {
        Ui.GameCanvas("Fighter Bubbles", CanvasOrder.FighterBubbles,
            area => FighterTooltipController = FighterTooltipController.Build(area));
        // The canvases are nested because PlayersPanelController puts its parts on both and needs
        // the two at once.
        Ui.GameCanvas("Panels", CanvasOrder.HeroPanels, panels => Ui.GameCanvas("Buttons", CanvasOrder.Buttons, buttons =>
        {
            PlayersPanelController = PlayersPanelController.Build(panels, buttons, this);
            UpperMenuPanel = UpperMenuPanel.Build(buttons, this);
            UpperTooltipsController = UpperTooltipsController.Build(buttons, this);
            GamepadSelectableController = GamepadSelectableController.Build(buttons, this);
        }));
        Ui.GameCanvas("Banners", CanvasOrder.Banners, area =>
        {
            YourTurnWindow = YourTurnWindow.Build(area);
            HeroFallWindow = HeroFallWindow.Build(area);
            HeroSpecialAbilityWindow = HeroSpecialAbilityWindow.Build(area);
            KingsArthurSpecialAbilityAnimationController = KingsArthurSpecialAbilityAnimationController.Build(area);
        });
        // The panel is looked up once, and the handlers below stay bound to this very object. The
        // canvases above must be filled by now, since the panel and both ability banners come from
        // them.
        var ownPanel = HeroesPanelController.CurrentHeroPanel;
        FighterUICanvasController.OnFighterHurt += ownPanel.ShowHurt;
        HeroSpecialAbilityWindow.Opened += ownPanel.ShowAbility;
        KingsArthurSpecialAbilityAnimationController.Banner.Opened += ownPanel.ShowAbility;
        Ui.GameCanvas("Game Windows", CanvasOrder.Details, area =>
        {
            // These windows also join viewControllers, unlike the banners above, which are kept
            // only in their properties.
            viewControllers.Add(InfoAboutHeroWindow = InfoAboutHeroWindowController.Build(area, GamepadSelectableController));
            viewControllers.Add(Defeat2vs2Window = Defeat2vs2Window.Build(area));
            viewControllers.Add(FinalScreenWindow = FinalScreenWindow.Build(area));
        });
        Ui.GameCanvas("Bubbles", CanvasOrder.Bubbles, area => GlobalBubbleTooltip.Build(area));
        Ui.GameCanvas("Menus", CanvasOrder.Menus, area => MenuWindowsGameplayNavigator = MenuWindowsGameplayNavigator.Build(area));
        NotificationsPanel = PopUpNotificationsPanelSkirmora.Build(top: 130);
        // The panel gets the counting method itself, so the count reflects the board and windows
        // at the time it asks.
        NotificationsPanel.SpareFighters(CountCovered);
        NotificationsPanel.OnPopupNotificationClicked += card =>
        {
            // A card without a rule does nothing here when clicked.
            if (card.RuleToShow != "")
                MenuWindowsGameplayNavigator.ShowRule(card.RuleToShow);
        };
        // The method is bound to the navigator at once, so the Menus canvas has to be built first;
        // the click handler above looks the navigator up only when it runs.
        OnOpenHelpWindowRequested += MenuWindowsGameplayNavigator.ShowRule;
        PauseMenuControler.Build(MenuWindowsGameplayNavigator, GamepadSelectableController);
    }

    /// <summary>Who fights, and with what, counts for more than any piece on the board. So does the open chat.</summary>
    private int CountCovered(Box area)
    {
        // One covered label or chat outweighs up to 99 pieces. An area over two fighters and the
        // left label gives 2 + 100 = 102, while one over five fighters gives 5 and counts as less
        // covered.
        const int WholeBoard = 100;
        var pieces = FighterUICanvasController.FighterInfos.Count(fighter => fighter.IsUnder(area));
        var fight = FightPhaseWindowController;
        Component[] read = [fight.LeftFightLabel, fight.RightFightLabel, ChatController.Window.windowCanvasGroup];
        // A part counts only while it is on and really overlaps the area, so a closed chat costs
        // nothing.
        return pieces + WholeBoard * read.Count(part => part.IsOn && !area.Intersect(part.Rect!.WorldBox()).IsEmpty);
    }

    partial void SetupHudViews(GameModel game)
    {
        // Both steps take their figures from BoardController, so its fighters must exist before
        // this runs. The tooltips get all its fighter controllers, the tokens only the hero
        // figures of JekyllHyde.
        FighterTooltipController.Setup(BoardController.FighterControllers, CameraController, this);
        foreach (var figure in BoardController.GetFighters(FighterCharacterType.JekyllHyde, FighterType.Hero))
            JekyllAndHydeToken.Build(figure.Object);
    }
}
