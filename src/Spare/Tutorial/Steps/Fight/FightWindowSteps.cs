using State = Client.CardDescriptionGraphicsState;

namespace Spare;

/// <summary>Opens the fight window, or moves it half out of the way.</summary>
public sealed class ScriptableTutorialSwitchFightPhaseWindow(bool open = true) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        if (animated)
            SwitchWindow(tutorial.FightWindow, open, true);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated) => SwitchWindow(tutorial.FightWindow, !open, false);

    private static void SwitchWindow(FightPhaseWindowController window, bool opens, bool animated)
    {
        if (opens)
            window.Open(animated);
        else
            window.SetToHalfMinimizedState(animated);
    }
}

/// <summary>Gives the effects of both cards their letters anew, one after the other.</summary>
public sealed class ScriptableTutorialSetupCardDescriptionsForFight : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => ClearLabels(tutorial);

    protected override void TakeBack(TutorialController tutorial, bool animated) => ClearLabels(tutorial);

    protected override void Animate(TutorialController tutorial, Action done)
    {
        var effects = tutorial.FightHelper.SetupOrderInCardDescriptionArrows(tutorial.viewControllersManager, false);
        tutorial.Start(tutorial.Animations.StartDescriptionArrowsAnimation(effects, done));
    }

    private static void ClearLabels(TutorialController tutorial)
    {
        tutorial.FightHelper.DisableAllEffectsLabelsInFightTooltipController(tutorial.viewControllersManager);
        tutorial.FightHelper.DisableAllOrderArrowsInCardsDescriptions(tutorial.FightWindow);
    }
}

/// <summary>Changes the look of one effect, on its card and in the strip; all others look as usual.</summary>
public sealed class ScriptableTutorialSwitchCardDescriptionState(int order, State newState, State oldState = State.Default)
    : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => Set(tutorial, newState);

    protected override void TakeBack(TutorialController tutorial, bool animated) => Set(tutorial, oldState);

    private void Set(TutorialController tutorial, State state) =>
        tutorial.viewControllersManager.CardEffectLabelsController.SetStateToOneAndDefaultOthers(order, state);
}

/// <summary>Does nothing; going back over it shows the fight without its summary.</summary>
public sealed class ScriptableTutorialStartFightSequence : TutorialViewStep
{
    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        var window = tutorial.FightWindow;
        window.Open(animated);
        window.RefreshCombatValues(animated, animated);
        window.CombatSummaryView.Hide(animated);
        tutorial.FightStrip.SetupForFight(window);
    }
}

/// <summary>Does nothing; going back over it brings the two fighters between the banners.</summary>
public sealed class ScriptableTutorialCacheCameraPositionAtFight : TutorialViewStep
{
    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        tutorial.FightHelper.CenterCameraOnFightersAndRotateFighters(tutorial.viewControllersManager, tutorial.Game, animated);
}
