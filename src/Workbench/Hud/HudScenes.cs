/*
 * Registers scenes that show the game screen and its windows in games found by a search. Most go
 * through StillGame.AtTurnOf, which finds a turn of the given seat, builds the views, sets the
 * main buttons and only then runs the callback passed from here. The callbacks open a window or
 * force a state on the views, and so may overrule what AtTurnOf has set. ShowHero and ShowEnd wrap
 * that path for the hero information and the final screen. "turn" instead hands its moment to a
 * GameplayController, and "your turn fallen" searches with a condition of its own.
 */
using GameResult = Client.FinalScreenWindow.GameResult;
using Tab = Client.InfoAboutHeroWindowController.HeroInformationContentType;

namespace Workbench;

/// <summary>
/// The frame of the game screen in games that stand still. "hud:Alice,Medusa,Sarpedon,1" shows any heroes at the start of a turn.
/// "turn" is a real game that waits for the person.
/// </summary>
public static class HudScenes
{
    /// <summary>
    /// Seats count from 0 in the order of the names: in Four, 0 is SherlockHolmes, 1 InvisibleMan,
    /// 2 JekyllHyde and 3 Beowulf.
    /// </summary>
    public const string Two = "Sinbad,Medusa,Sarpedon,1", Four = "SherlockHolmes,InvisibleMan,JekyllHyde,Beowulf,Marmoreal,1";

    public static void Register()
    {
        Scenes.RegisterFamily("hud", words => StillGame.AtTurnOf(words, 0));
        // The search stands inside the lambda, so it costs time when the scene is opened and not
        // at registration. It finds the same moment as "hud two", but here the game goes on.
        Scenes.Register("turn", () => StillGame.PlayOnFrom(StillGame.FindTurnOf(Two, 0)));
        Scenes.Register("hud two", () => StillGame.AtTurnOf(Two, 0));
        // For a seat other than 0, AtTurnOf hides the maneuver button and shows the Wait icon on
        // the confirm button.
        Scenes.Register("hud four", () => StillGame.AtTurnOf(Four, 1));
        Scenes.Register("hud partner", () => StillGame.AtTurnOf(Four, 2,
            views => views.UpperTooltipsController.ReplayAnimationController.PlayReplayAnimation()));
        Scenes.Register("hud busy", () => StillGame.AtTurnOf("JekyllHyde,KingArthur,Sarpedon,1", 0, ShowAll));
        Scenes.Register("hud portrait", () => StillGame.AtTurnOf("Alice,Medusa,Sherwood,1", 0, OfferMovesOfPortrait));
        Scenes.Register("hero hyde", () => ShowHero("JekyllHyde,Beowulf,Soho,3", PlayerCharacterType.JekyllHydePlayer, Tab.Hero));
        Scenes.Register("hud circles", () => StillGame.AtTurnOf(Two, 0, ShowEveryCircle));
        Scenes.Register("hero info", () => ShowHero(Two, PlayerCharacterType.MedusaPlayer, Tab.Hero));
        Scenes.Register("hero info full", () => ShowHero("RobinHood,Dracula,Soho,1", PlayerCharacterType.RobinHoodPlayer, Tab.Hero));
        Scenes.Register("hero deck", () => ShowHero("LittleRed,Medusa,Sarpedon,1", PlayerCharacterType.LittleRedPlayer, Tab.Decklist));
        Scenes.Register("hero discard", () => ShowHero("LittleRed,Medusa,Sarpedon,1", PlayerCharacterType.LittleRedPlayer, Tab.Discard));
        Scenes.Register("hero hand", () => ShowHero(Two, PlayerCharacterType.MedusaPlayer, Tab.Hand));
        Scenes.Register("your turn", () => StillGame.AtTurnOf(Two, 0, views => views.YourTurnWindow.Open(0)));
        Scenes.Register("your turn fallen", () =>
        {
            // FindTurnOf does not look at health, so the search is made here: player 0 must be due
            // to start an action although his heroes are defeated. As this goes round AtTurnOf,
            // the maneuver and confirm buttons are not set up.
            var moment = GameMoment.Find("Medusa,RobinHood,Alice,Beowulf,Sarpedon,1", (game, _) =>
                game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: 0 } && game.Players[0].AreHeroesDefeated());
            MomentStage.Build(moment, moment.Answers.Count, views => views.YourTurnWindow.Open(0));
        });
        // An achievement while the hero stands where its card would slide in.
        Scenes.Register("hud note", () => StillGame.AtTurnOf(Two, 0, views =>
        {
            views.BoardController.FighterControllers[0].RefreshSpaceId(views.BoardController.GetSpaceControllerWithId(3)!, false);
            views.Notify(LanguageManager.GetLocalized("LKey_Controls"), LanguageManager.GetLocalized("LKey_Controls Note"));
        }));
        // The hero is passed to the window, so it can show SherlockHolmes in a game of Sinbad and
        // Medusa.
        Scenes.Register("special ability",
            () => StillGame.AtTurnOf(Two, 0, views => views.HeroSpecialAbilityWindow.Open(PlayerCharacterType.SherlockHolmesPlayer, null)));
        // JekyllHyde has to be named first: the token is taken from the first fighter and must not
        // be null, or KeepTurning fails on its first call.
        Scenes.Register("hud token", () => StillGame.AtTurnOf("JekyllHyde,Medusa,Sarpedon,2", 0, views =>
            KeepTurning(views.BoardController.FighterControllers[0].GetJekyllAndHydeToken!)));
        Scenes.Register("hud holmes", () => StillGame.AtTurnOf(Four, 0, views =>
        {
            views.FightPhaseWindowController.Open(false);
            views.FightPhaseWindowController.SherlockSpecialAbilityAnimation.Show(SherlockSpecialAbilityAnimation.IconSource.LeftPanel,
                null);
        }));
        Scenes.Register("victory", () => ShowEnd(Two, GameResult.Victory, PlayerCharacterType.SinbadPlayer));
        // The skin follows the slash in the game's words only; ShowEnd is given no more than the
        // hero's type.
        Scenes.Register("victory golden", () =>
            ShowEnd("Medusa/EarlyAccessSpecial,Sinbad,Sarpedon,1", GameResult.Victory, PlayerCharacterType.MedusaPlayer));
        // The heroes for the final screen are free to choose: Alice is shown here, though she does
        // not play in Two.
        Scenes.Register("defeat", () =>
            ShowEnd(Two, GameResult.Defeat, PlayerCharacterType.AlicePlayer, PlayerCharacterType.MedusaPlayer));
        Scenes.Register("out of the game", () => StillGame.AtTurnOf(Four, 1, views =>
        {
            views.Defeat2vs2Window.Open();
            views.Defeat2vs2Window.SetupDefeat2vs2Screen(PlayerCharacterType.SherlockHolmesPlayer);
        }));
    }

    /// <summary>He breathes and blinks by himself; scripts let him be hurt, use his ability, and leave the turn to his partner.</summary>
    private static void OfferMovesOfPortrait(ViewControllersManager views)
    {
        // First throws if no Alice hero is on the board, so this callback fits only games in which
        // she plays. The steps offered below wait under their names until a script calls for them.
        var hero = views.BoardController.GetFighters(FighterCharacterType.Alice, FighterType.Hero).First();
        InputScript.Offer("hurt",
            _ => views.FighterUICanvasController.DealDmageToFighters([hero.FighterModel.fighterID], 2, views.CameraController));
        InputScript.Offer("ability", _ => views.HeroSpecialAbilityWindow.Open(PlayerCharacterType.AlicePlayer, null));
        InputScript.Offer("partner", _ => views.HeroesPanelController.CurrentHeroPanel.FadeOutHeroAvatar(false));
    }

    /// <summary>All at once that can stand on the screen, with the longest hint.</summary>
    private static void ShowAll(ViewControllersManager views)
    {
        // AtTurnOf has just made the maneuver button visible for seat 0. This runs after it, so
        // hiding the button here holds.
        var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
        buttons.SetManeuverButtonVisible(false);
        buttons.SetSkipButtonVisible(true, false);
        buttons.SetSkipButtonWarning(LanguageManager.GetLocalized("LKey_Cannot Be Undone"));
        buttons.SetConfirmButtonInteractable(true);
        buttons.SetConfirmButtonWarning(LanguageManager.GetLocalized("LKey_Cannot Be Undone"));
        buttons.SetRageValueOnConfirm(3);
        buttons.AnimationController.Play();
        views.PlayersPanelController.PlayersPanelLeftContent.SetBackButtonInteractable(true);
        views.FighterTooltipController.ShowTooltip(views.BoardController.FighterControllers[0],
            LanguageManager.GetLocalized("LKey_Maneuver Undo Help"));
        var hints = views.UpperTooltipsController;
        // Two texts are joined by a line break to make the hint long; a shorter one would not test
        // the space it needs.
        hints.SetupTooltip($"{LanguageManager.GetLocalized("LKey_Confirm Scheme")}\n{LanguageManager.GetLocalized("LKey_CardEffect_9_10")}",
            0, false);
        hints.ShowCharacerAbilityIcon(PlayerCharacterType.DraculaPlayer, true, true);
    }

    private static void ShowEveryCircle(ViewControllersManager views)
    {
        // Each entry is applied to an indicator of its own, so the seven states stand side by
        // side. A further state needs only another entry.
        Action<ActionIndicatorView>[] states =
        [
            circle => circle.SetAsManeuverDone(), circle => circle.SetAsCardDone(CardType.Scheme), circle => circle.SetAsWasted(),
            circle => circle.SetAsManeuverInProgress(), circle => circle.SetAsCardInProgress(CardType.Attack),
            circle => circle.SetAsActive(), circle => circle.SetAsInactive(),
        ];
        Ui.Row(views.UpperTooltipsController.Object, "Circles", row =>
        {
            foreach (var show in states)
                show(ActionIndicatorView.Build<ActionIndicatorView>(row).Size(ActionIndicatorView.Size, ActionIndicatorView.Size));
        }).Pin(top: 110);
    }

    /// <summary>
    /// The end of one turn starts the next, so the token never rests. This relies on the callback
    /// coming later: if it were called at once, the method would call itself until the stack ran
    /// out.
    /// </summary>
    private static void KeepTurning(JekyllAndHydeToken token) =>
        token.RotateToPersonality(JekyllAndHydePersonality.Hyde, () => KeepTurning(token));

    /// <summary>
    /// The hero may belong to either side: with Two and Medusa, the window shows the opponent while
    /// seat 0 is at turn.
    /// </summary>
    private static void ShowHero(string game, PlayerCharacterType hero, Tab tab) =>
        StillGame.AtTurnOf(game, 0, views => views.InfoAboutHeroWindow.RequestOpenInfoAboutHero(hero, tab, false));

    /// <summary>
    /// The game is only the background and need not be over, since result and heroes come from the
    /// arguments. The window is opened before it is filled.
    /// </summary>
    private static void ShowEnd(string game, GameResult result, params PlayerCharacterType[] heroes) => StillGame.AtTurnOf(game, 0, views =>
    {
        views.FinalScreenWindow.Open();
        views.FinalScreenWindow.SetupFinalScreen(heroes, result, false, false);
    });
}
