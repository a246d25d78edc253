/*
 * Drives the main menu through its windows, its carousel and its folding groups, mostly by mouse
 * and by gamepad in turn. Each test opens the "menu-parts" scene, acts through scripted input or
 * calls the navigator directly, and compares the names of the visible windows with what should be
 * left on screen.
 */
namespace Client.Tests;

public sealed class NavigatorTests : ToolkitTest
{
    private static MainMenuNavigator Navigator => Objects.First<MainMenuNavigator>()!;

    /// <summary>
    /// Joins the names of all active children, so a window that stays open by mistake changes the
    /// text and fails the comparison.
    /// </summary>
    private static string Shown =>
        string.Join(' ', Navigator.Object.Children.Where(o => o.ActiveSelf && o.Name != "Shade").Select(o => o.Name));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Windows_lead_on_and_back_and_the_carousel_turns(bool gamepad)
    {
        Open("menu-parts", gamepad);
        Press("Pick");
        if (gamepad)
            Push(Vector2.UnitX);
        else
            ScriptedInput.Drag(new Vector2(1300, 540), new Vector2(500, 540), frames: 90);
        var picker = The<HorizontalPicker>("Carousel");
        Until(() => picker.state == PickerState.Snaped);
        // The drag runs 800 to the left, or the stick is pushed right once; either way the
        // carousel must snap with element 1 centred at x 960.
        Assert.Equal((1, 960), (picker.CurrentElementID, (int)MathF.Round(picker.CurrentElement!.Position.X)));

        Press("Settings");
        Assert.Equal("Ground Options", Shown);
        foreach (var expected in new[] { "Ground Heroes", "Home" })
        {
            if (gamepad)
                Pad(PadButton.B);
            else
                Press("Back");
            Assert.Equal(expected, Shown);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_group_is_unfolded_at_a_time_and_pushes_on_what_follows(bool gamepad)
    {
        Open("menu-parts", gamepad);
        var exit = SceneQuery.Find("Exit")!.Place;
        var folded = exit.Position.Y;
        Press("Local");
        Press("Local two");
        Press("Online");
        // Opening Online must fold Local again: Exit then lies 2 * 68 = 136 below its folded
        // place, the room of one group and not of two.
        Assert.Equal(folded - 2 * (56 + 12), exit.Position.Y, 0.5f);
        Assert.DoesNotContain("Local two", SceneQuery.TextsOnScreen());
        Press("Online");
        Assert.Equal(folded, exit.Position.Y, 0.5f);
    }

    [Fact]
    public void Escape_closes_one_thing_at_a_time()
    {
        Open("menu-parts", gamepad: false);
        Press("Pick");
        PopUpWindowWithMessage_core.ShowUnkownErrorPopUp();
        // The pop-up lies over the Heroes window, so the first Escape takes away the pop-up alone
        // and the second leads from Heroes to Home.
        foreach (var expected in new[] { "Ground Heroes", "Home" })
        {
            Settle();
            ScriptedInput.Key(Key.Escape);
            Settle();
            Assert.Equal((expected, false), (Shown, PopUpWindow.IsAnyPopupInstanceVisible()));
        }
    }

    [Fact]
    public void Of_overlapping_changes_the_last_one_counts()
    {
        Open("menu-parts", gamepad: false);
        // The fixed seed repeats the same order of changes in every run, so a failure can be
        // reproduced.
        var chance = new Random(1);
        MainMenuWindowTemplate_core[] windows = [Navigator.mainMenu!, Navigator.settingsWindow!, Navigator.promotionWindow!];
        for (var round = 0; round < 60; round++)
        {
            for (var change = 0; change < 3; change++)
            {
                Navigator.switchToWindow(windows[chance.Next(3)], chance.Next(2) == 0 ? null : Navigator.currentlyOpenedWindow);
                // Waits 0 to 29 frames, so a change can come in the same frame as the one before
                // it or in the middle of its transition.
                EngineHost.Step(chance.Next(30));
            }

            Settle();
            var open = Navigator.currentlyOpenedWindow!.Object;
            Assert.Equal(Navigator.IsMainMenuCurrentlyOpened() ? "Home" : $"Ground {open.Name}", Shown);
            // A window caught halfway through a fade would have the right name but still be dim or
            // deaf to input.
            Assert.True(open.Get<OpacityGroup>() is { Alpha: 1, Interactable: true });
        }
    }
}
