/*
 * Opens a scene that asks the person something which can be skipped, clicks twice on "Skip" and
 * checks that the second click starts no maneuver. The cases differ in the question and in how far
 * the hand trembles between the clicks.
 */
namespace Workbench.Tests;

/// <summary>A double click on "Skip" at the start of a turn, at the speed of a person. "Maneuver" appears where it was.</summary>
public sealed class RealHurryTests : RealWindowTest
{
    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;

    private static PlayersPanelRightButtonsContent Buttons =>
        Controller.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent;

    [RealWindowTheory]
    [InlineData("SelectFighterToDealDamage", 0)]
    [InlineData("SelectFighterToDealDamage", 1)]
    [InlineData("SelectJekyllAndHydePersonality", 3)]
    public void It_skips_and_does_no_more(string question, int tremble) => Play($"asks {question}", () =>
    {
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForPlayer == true && SceneQuery.CanClick(Buttons.SkipButton.Object), 60);
        EngineHost.Step(60);
        // Steps done before the clicks may hold a maneuver of their own, so only those after this
        // count are searched.
        var before = Controller.gameModel.Timeline.DoneActions.Count;
        HurriedHand.ClickTwice(SceneQuery.PointOf(Buttons.SkipButton.Object), between: 150, tremble);
        Assert.IsType<StartActionState>(Controller.currentState);
        Assert.DoesNotContain(Controller.gameModel.Timeline.DoneActions.Skip(before), step => step.PAD is StartManeuverPAD);
    });
}
