/*
 * Clears a finished fight away so that it can be brought back. The caching step stores the fight
 * in the tutorial, and the closing step then empties the screen and the game's cached fight. Going
 * back runs the other way round: the closing step rebuilds the window, strip, vignette, marks and
 * camera from the stored fight, and only then does the caching step drop it.
 */
namespace Client;

/// <summary>Keeps the fight for a player who goes back to it. Stands before <see cref="ScriptableTutorialCloseFightViews"/>.</summary>
public sealed class ScriptableTutorialCacheFightData : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        // Without a current fight nothing is stored.
        if (tutorial.Game.CurrentFightInfo is { } fight)
            tutorial.SetCurrentFight(fight);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.RemoveCurrentFight();
}

/// <summary>Takes the fight off the screen and out of the game; going back brings it to both again.</summary>
public sealed class ScriptableTutorialCloseFightViews : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        var views = tutorial.viewControllersManager;
        views.MaximizeOtherWindow.Close(animated);
        tutorial.FightWindow.Close(animated);
        tutorial.FightWindow.ClearCheckboxes();
        tutorial.FightWindow.CombatSummaryView.Hide(animated);
        views.HeroesPanelController.Show(animated);
        views.FightVignette.Close();
        tutorial.FightStrip.Hide(true, null);
        tutorial.Board.SetAllSpacesAsNormal();
        tutorial.Board.SetDefaultRotationToAllFighters(animated);
        tutorial.Game.SetTutorialCachedFight(null);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        // With no stored fight there is nothing to rebuild from, and the screen stays as it is.
        if (tutorial.GetCurrentFight() is not { } fight)
            return;
        var (views, window, helper) = (tutorial.viewControllersManager, tutorial.FightWindow, tutorial.FightHelper);
        // The game gets its fight back before the rest, because the marks and the camera at the
        // end are worked out from tutorial.Game.
        tutorial.Game.SetTutorialCachedFight(fight);
        window.Open(animated);
        helper.RefreshCardViewsBasedOnFightData(tutorial.gameplayController.gameplayHelper, window, false);
        window.SetAsRevealed();
        window.CombatSummaryView.ShowWinnerOf(fight, animated);
        window.CombatSummaryView.SetCloseButtonVisible(true);

        tutorial.FightStrip.Show(window, animated, null);
        tutorial.FightStrip.ShadeOffAll();
        helper.RefreshOrderInCardsDescriptions(views);
        tutorial.Animations.SetColorsForAllEffectsAsUsedEffects();

        views.FightVignette.Open();
        helper.SetAttackerAsSelectedAndDefenderAsEndangered(tutorial.Game, tutorial.Board);
        helper.CenterCameraOnFightersAndRotateFighters(views, tutorial.Game, animated);
    }
}
