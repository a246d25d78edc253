namespace Client.Tests;

public sealed class GameWindowTests : ToolkitTest
{
    private static string States => string.Join(' ', Objects.First<ViewControllersManager_core>()!.viewControllers.Select(w => w.State));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_needed_window_is_pushed_aside_and_comes_back_unless_the_player_put_it_aside(bool gamepad)
    {
        Open("windows", gamepad);
        Press("Question/Body/Panel/Row/Open Cards");
        Assert.Equal("MINIMISED OPENED CLOSED", States);
        Press("Cards/Body/Panel/Row/Open Hero");
        Assert.Equal("MINIMISED CLOSED OPENED", States);
        Press("Hero/Body/View board");
        Assert.Equal("OPENED CLOSED CLOSED", States);

        Press("Question/Body/View board");
        Press("Bar/Open Cards");
        Press("Cards/Body/View board");
        Assert.Equal("MINIMISED CLOSED CLOSED", States);
        Assert.DoesNotContain("put this one aside", SceneQuery.TextsOnScreen());
    }

    [Fact]
    public void A_window_that_is_opened_in_any_frame_of_its_closing_ends_open()
    {
        Open("windows", gamepad: false);
        var window = The<ViewController>("Question");
        for (var frames = 0; frames < 24; frames++)
        {
            window.RequestClosing();
            EngineHost.Step(frames);
            window.RequestOpening();
            Settle();
            Assert.True(SceneQuery.CanClick(SceneQuery.Find("Question/Body/View board")!), $"after {frames} frames");
        }
    }
}
