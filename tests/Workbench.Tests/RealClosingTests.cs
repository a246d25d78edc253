namespace Workbench.Tests;

/// <summary>
/// "Quit" in the menu of macOS and its shutdown come as an event of the window's library. Here it is handed one in the middle of a turn.
/// </summary>
public sealed class RealClosingTests : RealWindowTest
{
    private const uint QuitAsked = 0x100;

    private bool _hasEnded;

    [RealWindowFact]
    public void Who_quits_keeps_the_steps_that_he_could_take_back() => PlayTurn(game =>
    {
        Assert.NotEqual(StateText.Of(game), Saved);
        Quit();
        Assert.Equal((true, StateText.Of(game)), (_hasEnded, Saved));
    });

    [RealWindowFact]
    public void Who_quits_while_nothing_can_be_saved_is_asked_and_may_stay() => PlayTurn(game =>
    {
        ExpectFault("can't be saved");
        var folder = SpoilDataFolder();
        Quit();
        Assert.Contains("can’t be saved now", SceneQuery.TextsOnScreen());
        ScriptedInput.Click(SceneQuery.Find("Buttons/Cancel")!);
        EngineHost.Step(60);
        Assert.Equal((false, false), (_hasEnded, PopUpWindow.IsAnyPopupInstanceVisible()));

        App.DataFolder = folder; // there is room again
        Quit();
        Assert.Equal((true, StateText.Of(game)), (_hasEnded, Saved));
    });

    private static string Saved => StateText.Of(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!);

    /// <summary>The person has begun a maneuver, which isn't saved yet.</summary>
    private void PlayTurn(Action<GameModel> play) => Play("asked:Sinbad,Medusa,Sarpedon,1,StartManeuver", () =>
    {
        Until(() => GameplayHelper.Instance?.Controller is { IsWaitingForPlayer: true }, 60);
        EngineHost.Step(60);
        var controller = GameplayHelper.Instance!.Controller!;
        ScriptedInput.Click(controller.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        EngineHost.Step(120);
        App.Quitting += () => _hasEnded = true;
        play(controller.gameModel);
    });

    private static void Quit()
    {
        Send(QuitAsked);
        EngineHost.Step(60);
    }
}
