/*
 * Assembles the players' panels and the main buttons, and turns clicks on a hero panel into
 * requests to open the hero window. Build spreads the parts over two canvases: border and hero
 * panels on the lower one, left content and buttons on the upper one. Refresh passes the state of
 * the game on to the border, the hero panels and the maneuver button.
 */
using Tab = Client.InfoAboutHeroWindowController.HeroInformationContentType;

namespace Client;

/// <summary>The frame of the game screen: the panels of the players, the main buttons, and a border in the local hero's style.</summary>
public sealed class PlayersPanelController : Component
{
    private ViewControllersManager _viewControllersManager = null!;
    private PlayersPanelBorderView _playersPanelBorderView = null!;

    public PlayersPanelRightButtonsContent PlayersPanelButtonContent { get; private set; } = null!;
    public PlayersPanelLeftContent PlayersPanelLeftContent { get; private set; } = null!;
    public HeroesPanelController HeroesPanelController { get; private set; } = null!;

    /// <param name="panels">The canvas below the hand.</param>
    /// <param name="buttons">The canvas above the windows that ask.</param>
    /// <param name="views">Where the panels find the hand and the hero window.</param>
    public static PlayersPanelController Build(SceneObject panels, SceneObject buttons, ViewControllersManager views) =>
        SceneObject.New<PlayersPanelController>("Players Panel", panels, panel =>
        {
            panel.Rect!.Stretch();
            panel._viewControllersManager = views;
            panel._playersPanelBorderView = PlayersPanelBorderView.Build(panel.Object);
            panel.PlayersPanelLeftContent = PlayersPanelLeftContent.Build(buttons);
            panel.PlayersPanelButtonContent = PlayersPanelRightButtonsContent.Build(buttons);
            // The hero panels take the action indicators of the button content, so that has to be
            // built before them.
            var heroes = panel.HeroesPanelController =
                HeroesPanelController.Build(panel.Object, panel.PlayersPanelButtonContent.Actions, views);
            heroes.OnHeroPanelClicked += hero => panel.ShowInfo(hero, Tab.Hero);
            heroes.OnHeroCardsContainerClicked += hero => panel.ShowInfo(hero, Tab.Hand);
            heroes.OnHeroDeckContainerClicked += hero => panel.ShowInfo(hero, Tab.Decklist);
        });

    public void Refresh()
    {
        // Without a running game there is nothing to show, and the panels stay as they are.
        if (GameplayHelper.Instance is not { } helper)
            return;
        var local = helper.GameModel.GetPlayerWithId(helper.GetLocalPlayerID());
        // If no local player is found, Invalid switches the border off.
        _playersPanelBorderView.Setup(local?.PlayerCharacterType ?? PlayerCharacterType.Invalid);
        HeroesPanelController.Refresh();
        PlayersPanelButtonContent.RefreshManeuverButtonForMrHyde(helper.GetJekyllAndHydePersonality(local));
    }

    private void ShowInfo(PlayerCharacterType hero, Tab tab)
    {
        // The hero tab stays shut in a tutorial, and also without a helper, since null == false
        // does not hold. The hand and the deck list open in either case.
        if (tab != Tab.Hero || GameplayHelper.Instance?.IsDuringTutorial() == false)
            _viewControllersManager.InfoAboutHeroWindow.RequestOpenInfoAboutHero(hero, tab, true);
    }
}
