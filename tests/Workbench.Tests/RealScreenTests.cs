/*
 * Changes the size of the real window and checks its scale, its place on the screen and what
 * becomes of pointer and gamepad input around the change. Each test runs inside Play, which opens
 * a menu scene first. The size is changed either through the menu, where Choose picks an entry
 * that still has to be confirmed, or directly by Screen.Set. Frames have to be stepped after a
 * change before the results are read.
 */
using Client;

namespace Workbench.Tests;

/// <summary>The window takes another size, on a screen that has only its own, like those of virtual machines.</summary>
public sealed class RealScreenTests : RealWindowTest
{
    /// <summary>
    /// The larger size fills the virtual screen exactly: 1280 + 2 * 200 = 1680 and 720 + 2 * 200 =
    /// 1120.
    /// </summary>
    private const string WholeScreen = "1680x1120", Usual = "1280x720";

    /// <summary>
    /// Looked up anew at each read, so after a confirmation it gives the window that is open by
    /// then, not the one before.
    /// </summary>
    private static MainMenuWindowTemplate_core Page => Objects.First<MainMenuNavigator>()!.currentlyOpenedWindow!;

    /// <summary>Where the game believes the pointer to be on the screen, in pixels from its upper left corner.</summary>
    private static Vector2 Pointer => new Vector2(Screen.Corner.X, Screen.Corner.Y + Screen.Height) + Input.Mouse * new Vector2(1, -1);

    [RealWindowFact]
    public void It_starts_as_large_as_the_desktop_wants_everything() => Play("menu-parts", () =>
    {
        (string Told, float Scale)[] cases =
        [
            ("Xft.dpi:\t192", 2), ("*color: red\nXft.dpi: 144\n", 1.5f), ("Xft.dpi: 120", 1.25f), ("Xft.dpi: 96", 1),
            ("Xft.dpi: 0", 1), ("Xft.dpi: -192", 1), ("Xft.dpi: many", 1), ("Xft.dpi: 1e9", 1), ("Xft.dpi: NaN", 1), ("", 1),
        ];
        foreach (var (told, scale) in cases)
        {
            // Has to come before the window starts, as the scale is expected from then on. With
            // 120 the scale is 120 / 96 = 1.25, which makes 800 by 500 into 1000 by 625; zero,
            // negative, unreadable and absurdly large values have to leave it at 1.
            Device.Tell(told);
            EngineHost.StartWindow(new WindowOptions { Width = 800, Height = 500, GrowsWithScreen = true });
            Assert.Equal((told, scale, (int)(800 * scale), (int)(500 * scale)), (told, Screen.Scale, Screen.Width, Screen.Height));
        }
    });

    [RealWindowFact]
    public void The_pointer_rests_on_the_screen_and_a_second_click_counts_there() => Play("menu-resolution", () =>
    {
        EngineHost.Step(60);
        Choose(WholeScreen);
        ScriptedInput.Click(Page.confirmButton!.Object);
        // Kept in screen pixels, because the window's corner moves with the resize and a position
        // inside the window could not be compared.
        var place = Pointer;
        EngineHost.Step(60);
        Assert.Equal((WholeScreen, place), ($"{Screen.Width}x{Screen.Height}", Pointer));

        var chosen = Assert.IsType<SelectLanguageWindow>(Page).DefaultSelectableComponent;
        ScriptedInput.Click();
        Assert.Same(chosen, Page.DefaultSelectableComponent);
    });

    [RealWindowFact]
    public void A_hurried_click_does_not_reach_what_the_change_has_brought_under_the_pointer() => Play("menu-language", () =>
    {
        EngineHost.Step(60);
        ScriptedInput.Click(SceneQuery.WithText("Polski")!.Parent!);
        var chosen = Page.DefaultSelectableComponent;
        Screen.Set(1680, 1120, ScreenMode.Windowed);
        // So few frames after the change the click must have no effect; the same click after 30
        // more has to choose something else.
        EngineHost.Step(5);
        ScriptedInput.Click();
        Assert.Same(chosen, Page.DefaultSelectableComponent);
        EngineHost.Step(30);
        ScriptedInput.Click();
        Assert.NotSame(chosen, Page.DefaultSelectableComponent);
    });

    [RealWindowFact]
    public void It_is_made_small_again_and_stays_with_the_gamepad_that_did_it() => Play("menu-resolution", () =>
    {
        Screen.Set(1680, 1120, ScreenMode.Windowed);
        EngineHost.Step(60);
        Choose(Usual);
        ScriptedInput.MoveTo(new Vector2(840, 900)); // where the window will be, too
        ScriptedInput.ConnectPad();
        EngineHost.Step(5);
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        ScriptedInput.Pad(PadButton.X, 3);
        EngineHost.Step(60);
        Assert.Equal(Usual, $"{Screen.Width}x{Screen.Height}");
        Assert.Equal(ControllType.CONTROLLER, OrvaneInputManager.Instance.CurrentControllType);
    });

    [RealWindowFact]
    public void A_window_that_gets_smaller_ends_wholly_on_the_screen() => Play("menu-resolution", () =>
    {
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(3200, 2400), (1280, 720)])
        {
            Screen.Set(width, height, ScreenMode.Windowed);
            EngineHost.Step(10);
        }

        // On a screen of 1680 by 1120 this is the furthest corner that still fits the window: 1680
        // - 1280 = 400 and 1120 - 720 = 400.
        Assert.Equal((400, 400), (Screen.Corner.X, Screen.Corner.Y)); // as near to its old middle as there is room
    });

    private static void Choose(string size)
    {
        ScriptedInput.Click(SceneQuery.Find("Sizes")!);
        EngineHost.Step(30);
        ScriptedInput.Click(SceneQuery.WithText(size)!.Parent!);
        EngineHost.Step(30);
    }
}
