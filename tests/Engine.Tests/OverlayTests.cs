/*
 * Checks overlay entries, which exist only while a frame step asks for them, by clicking and
 * scrolling at places in a frame's coordinates.
 */
namespace Engine.Tests;

public sealed class OverlayTests : EngineTest
{
    [Fact]
    public void Entries_last_while_they_are_asked_for_and_can_be_clicked_and_scrolled()
    {
        int clicks = 0, inner = 0;
        var offset = Vector2.Zero;
        var user = Build.Traced("user", null, t => t.WhenFrame = () =>
        {
            if (Overlay.Button(new Box(100, 50, 80, 20), "Show"))
                clicks++;
            // The new offset is returned and has to be passed in again next frame, so it is kept
            // outside the step.
            offset = Overlay.Scroll(new Box(200, 100, 100, 100), offset, new Vector2(100, 500), () =>
            {
                if (Overlay.Button(new Box(0, 120, 50, 20), "Deep"))
                    inner++;
            });
        });
        EngineHost.Step();
        Assert.True(SceneQuery.IsVisible(SceneQuery.WithText("Show")!));
        Assert.Null(SceneQuery.WithText("Deep"));

        void ClickAt(float x, float down)
        {
            // Overlay boxes count down from the top, the pointer counts up from the bottom.
            ScriptedInput.MoveTo(new Vector2(x, Screen.Height - down));
            ScriptedInput.Click();
        }

        ClickAt(110, 60);
        ClickAt(210, 230); // the content goes on there, but outside the area
        Assert.Equal((1, 0), (clicks, inner));
        ScriptedInput.MoveTo(new Vector2(210, Screen.Height - 150));
        ScriptedInput.Wheel(-1);
        EngineHost.Step();
        // Deep now lies under 170, so the wheel has moved the content up by 50 to 70.
        ClickAt(210, 170);
        Assert.Equal((1, 1), (clicks, inner));

        user.WhenFrame = null;
        EngineHost.Step();
        Assert.Null(SceneQuery.WithText("Show"));
    }
}
