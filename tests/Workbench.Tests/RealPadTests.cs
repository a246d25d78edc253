/*
 * Feeds the game through virtual gamepads and checks focus, the order of events and which of
 * several pads is listened to. Hub reports the current kind of control and raises the events that
 * the tests collect in lists. The first press on a pad only makes it the current one, so most
 * tests spend one tap on that before they listen. VirtualPad.Tap presses and lets go, while Follow
 * sets a state that stays.
 */
using Client;

namespace Workbench.Tests;

/// <summary>The game hears gamepads through the window's own library, as a player has them in his hands.</summary>
public sealed class RealPadTests : RealWindowTest
{
    private static readonly PadState A = new() { [PadButton.A] = true }, Y = new() { [PadButton.Y] = true };

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    [RealWindowFact]
    public void One_that_is_there_before_the_start_presses_what_has_the_focus_however_short_the_tap()
    {
        // Set by the before callback, which has to run ahead of the body that uses it.
        VirtualPad pad = null!;
        Play("menu", () =>
        {
            var menu = Objects.First<MainMenuNavigator>()!;
            Until(() => menu.IsMainMenuCurrentlyOpened());
            EngineHost.Step(30);
            Assert.Single(Input.Pads);

            // The first press only takes it in hand, and shows the focus.
            Tap(pad, A);
            Assert.Equal((ControllType.CONTROLLER, true), (Hub.CurrentControllType, menu.IsMainMenuCurrentlyOpened()));
            Tap(pad, A);
            Until(() => menu.currentlyOpenedWindow is TutorialMenuWindow, 2);
        }, before: () => pad = new VirtualPad());
    }

    [RealWindowFact]
    public void Each_tap_counts_and_in_its_order_when_many_come_within_a_frame() => Play("menu", () =>
    {
        using var pad = PlugIn();
        // Spent before the listeners are added, so it isn't in the list.
        Tap(pad, A);
        var heard = new List<string>();
        Hub.OnDirectionSelected += direction => heard.Add($"{direction}");
        Hub.OnButtonDown += action => heard.Add($"{action}");
        // No frame runs between these five taps, so the game gets them all at once and has to keep
        // them apart.
        pad.Tap(new() { LeftStick = -Vector2.UnitY });
        pad.Tap(new() { LeftStick = -Vector2.UnitY });
        pad.Tap(new() { RightTrigger = 1 });
        pad.Tap(new() { [PadButton.Up] = true });
        pad.Tap(new() { [PadButton.Up] = true });
        EngineHost.Step(20);
        // Each tap of the stick is heard twice, as a direction and as a button, so five taps give
        // seven entries: 2 × 2 + 1 + 2.
        Assert.Equal(["DOWN", "LeftStickVertical", "DOWN", "LeftStickVertical", "RightTrigger", "NavigationUp", "NavigationUp"], heard);
    });

    [RealWindowFact]
    public void The_one_that_is_pressed_is_played_with_whatever_another_lies_on() => Play("board:Sarpedon", () =>
    {
        var camera = Objects.First<PerspectiveCameraController>()!;
        using var shelf = PlugIn();
        // From here on this pad holds A and the trigger, as if something lay on it.
        shelf.Follow(new() { [PadButton.A] = true, RightTrigger = 1 });
        EngineHost.Step(5);
        // Moving the mouse makes it the current control, and the held pad must not take over from
        // it.
        ScriptedInput.MoveTo(new Vector2(600, 300));
        EngineHost.Step(2);
        ScriptedInput.MoveTo(new Vector2(640, 360));
        EngineHost.Step(60);
        var zoom = camera.GetCameraZoom();
        Assert.Equal((ControllType.MOUSE_OR_TOUCH, true), (Hub.CurrentControllType, Cursor.Visible));

        // Disposed in the middle of the test, to play the loss of contact.
        var hand = PlugIn();
        Tap(hand, A);
        var heard = new List<ActionType>();
        Hub.OnButtonDown += heard.Add;
        Tap(hand, A);
        // Its trigger is worn out and doesn't come back all the way.
        hand.Follow(new() { RightTrigger = 0.08f });
        EngineHost.Step(30);
        // The tap counts once, and a trigger resting at 0.08 neither presses anything nor zooms.
        Assert.Equal([ActionType.Confirm], heard);
        Assert.Equal(zoom, camera.GetCameraZoom());

        // It loses contact, and the other one is taken.
        hand.Dispose();
        EngineHost.Step(30);
        // The shelf's pad still holds A and its trigger, but what was pressed all along doesn't
        // count when it takes over. Only the new press of Y below does.
        Assert.Equal([ActionType.Confirm], heard);
        Assert.Equal(zoom, camera.GetCameraZoom());
        Tap(shelf, Y);
        Assert.Contains(ActionType.SpecialAction02, heard);
    });

    /// <summary>While the game runs.</summary>
    private static VirtualPad PlugIn()
    {
        var pad = new VirtualPad();
        EngineHost.Step(5);
        return pad;
    }

    private static void Tap(VirtualPad pad, PadState pressed)
    {
        pad.Tap(pressed);
        EngineHost.Step(5);
    }
}
