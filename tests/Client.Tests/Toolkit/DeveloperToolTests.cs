using Orvane.AI;

namespace Client.Tests;

public sealed class DeveloperToolTests : ToolkitTest
{
    public override void Dispose()
    {
        DebugLogger_core.SavingLogsMode = SaveLogsMode_core.DISABLED;
        base.Dispose();
    }

    [Fact]
    public void The_log_viewer_opens_at_the_newest_line_and_shows_the_lines_of_one_developer()
    {
        Open(OverlaysScene.Name, gamepad: false);
        for (var line = 0; line < 40; line++)
            DebugLogger_core.Log($"Line {line}", DebugLogType.View, line == 3 ? TestingDeveloper.First : TestingDeveloper.Last);

        Press("Show Logs");
        Settle();
        var list = The<ScrollView>("Logs/Box/Scroll");
        Assert.Equal(40, Lines().Count());
        Assert.Equal(0, list.Normalized.Y, 0.01f);

        Press("Developers/First");
        Assert.Equal(["Line 3"], Lines());
        Press("Hide Logs");
        Assert.False(list.Object.ActiveInHierarchy);

        IEnumerable<string> Lines() => list.Content!.Object.Children.Where(row => row.ActiveSelf)
            .Select(row => row.Get<Label>()!.Text).Where(text => text.StartsWith("Line "));
    }

    [Fact]
    public void The_frame_counter_and_the_screenshot_key_outlive_their_scene()
    {
        Open(OverlaysScene.Name, gamepad: false);
        Until(() => Objects.First<FPSCounter_core>()!.text!.Text == "FPS: 60" || Objects.First<FPSCounter_core>()!.text!.Text == "FPS: 59");
        Assert.Equal(MenuScene.Name, Scenes.Current);

        var taker = Objects.First<ScreenShotTaker_core>()!;
        var first = taker.NextFile;
        var latecomer = SceneObject.New<ScreenShotTaker_core>("Second", null, _ => { });
        ScriptedInput.Key(Key.F12);
        Settle();
        Assert.Matches(@"^Skirmora_English_\d{1,3}_0\.png$", first);
        Assert.Equal(first.Replace("_0.png", "_1.png"), taker.NextFile);
        Assert.False(Objects.Exists(latecomer));
    }

    [Theory]
    [InlineData("Alice,Beowulf")]
    [InlineData("InvisibleMan,RobinHood")]
    public void The_integration_run_comes_through_the_set_up_to_a_searched_move(string heroes)
    {
        Open($"integration:{heroes}", gamepad: false);

        var run = Objects.First<IntegrationTest>()!;
        var (game, move) = (run.Game!, run.FirstMove!);
        Assert.Equal(Fallback.None, move.Fallback);
        Assert.NotEmpty(move.Move.Actions);

        var player = game.TurnOwnerPlayerId;
        game.PerformAction(new StartYourTurnPAD(player), PerformType_Core.Manually);
        var answerer = new AILogicAnswerer(game, player, AIStaticValues.For(PlayerType.AIEasy), null, CancellationToken.None);
        IntegrationTest.PerformActionAndAutomatic(game, answerer, player);
        Assert.Contains(game.Timeline.DoneActions, step => step.EAD is StartActionEAD);
    }
}
