/*
 * Tries out small parts of the toolkit one by one in the spare parts scene: stick input, focus
 * display, composed labels, text styles, atlas regions, world numbers, tooltips, the loading
 * window and key maps. The constructor opens the scene, and as xUnit makes a new instance for each
 * test, each begins with it opened anew. Objects for the canvas are hung under Root, while things
 * of the world stand on their own.
 */
using Pulse = Spare.AnalogStickInputManager_Core.NavigationDirection;

namespace Spare.Tests;

/// <summary>Helpers of the toolkit that no window uses yet.</summary>
public sealed class SmallPartsTests : ToolkitTest
{
    public SmallPartsTests() => Open(SparePartsScene.Name, gamepad: true);

    private static SceneObject Root => SceneQuery.Find("Spare Parts")!;

    [Fact]
    public void A_held_stick_pulses_ever_faster_and_a_turn_pulses_at_once()
    {
        var stick = new AnalogStickInputManager_Core("", "");
        var pulses = new List<int>();
        for (var frame = 0; frame < 70; frame++)
        {
            // The engine is not stepped here; each call counts as one frame. The direction is
            // Right only on the frames of a pulse, so the list holds the frames at which they
            // came.
            stick.CalculateCurrentNavigationDirection(1, 0.5f);
            if (stick.CurrentDirection == Pulse.Right)
                pulses.Add(frame);
        }

        Assert.Equal(0, pulses[0]);
        // The gaps shrink from 18 to 6 frames and add up to 60, or 65 with the allowed extra frame
        // each, so 70 calls are enough for the six pulses.
        foreach (var (i, frames) in new[] { 18, 15, 12, 9, 6 }.Index())
            Assert.InRange(pulses[i + 1] - pulses[i], frames, frames + 1);
        // With both axes at 1 the vertical one wins, and the new direction pulses without waiting
        // for the next gap.
        stick.CalculateCurrentNavigationDirection(1, 1);
        Assert.Equal(Pulse.Up, stick.CurrentDirection);
    }

    [Fact]
    public void The_focus_display_pulses_until_it_is_hidden()
    {
        var glow = Ui.Picture(Root, "Pulse", null).Object.Add<AnimatedLayout>();
        var display = glow.Object.Add<SelectableComponentGraphicsUI_core>(added => added.animatingElemetnts.Add(glow));
        display.Show(isFirstShow: true);
        // Seeing the glow go dim and then bright again proves a whole pulse and not just a fade.
        Until(() => glow.Alpha < 0.26f, 2);
        Until(() => glow.Alpha > 0.99f, 2);
        display.Hide();
        EngineHost.Step(150);
        Assert.Equal((0f, false), (glow.Alpha, display.IsAnimating));
    }

    [Fact]
    public void Labels_are_put_together_from_keys_and_plain_texts()
    {
        var label = Ui.Text(Root, "Several", "");
        label.Object.Add<LocalizeMultiple>(several =>
        {
            // The numbers refer to the order of the values, so "{1}: {0}" puts the plain 3 before
            // the translated Continue.
            several.formatedPattern = new("{1}: {0}", IsKey: false);
            several.values = [new("LKey_Continue"), new("3", IsKey: false)];
        });
        Assert.Equal("3: Continue", label.Text);

        label = Ui.Text(Root, "Two", "");
        label.Object.Add<TwoStringLocalize>().SetKey("LKey_Continue", "LKey_Cancel");
        Assert.Equal("Continue<color=#FFFFFFFF> Cancel</color>", label.Text);
    }

    [Fact]
    public void A_style_gives_and_takes_the_outline_also_within_one_frame()
    {
        var label = Ui.Text(Root, "Styled Text", "Text");
        var styles = label.Object.Add<TextStyleController_core>();
        // No frame passes between the three styles, so the outline taken by the second must not be
        // missing after the third.
        foreach (var outlined in new[] { true, false, true })
        {
            styles.style = new() { FontSize = 31, Outline = outlined };
            styles.UpdateText(label);
        }

        EngineHost.Step(2);
        Assert.Equal((31f, true), (label.Size, label.Object.Get<Outline>() is not null));
        styles.style = new();
        styles.UpdateText(label);
        EngineHost.Step(2);
        Assert.Null(label.Object.Get<Outline>());
    }

    [Fact]
    public void A_mesh_shows_the_named_region_of_its_atlas()
    {
        var mesh = SceneObject.New<MeshView>("Mesh");
        mesh.Object.Add<TextureAtlasMapper_core>(mapper => mapper.mapFile =
            "page.png\nsize: 1024,512\nformat\nfilter\nrepeat\nfirst\nrotate\n xy: 0, 0\n size: 256, 128\norig\noffset\nindex\n")
            .changeOffset("first");
        // The region is 256 of 1024 wide and 128 of 512 high, a quarter each way. The map counts
        // from the top and the texture from the bottom, so the offset is 1 - 0.25 = 0.75.
        Assert.Equal((new Vector2(0, 0.75f), new Vector2(0.25f)), (mesh.TextureOffset, mesh.TextureScale));
    }

    [Fact]
    public void A_number_in_the_world_is_centred()
    {
        var number = SceneObject.New<SpriteNumber_core>("Number");
        number.digits = [.. Enumerable.Range(0, 4).Select(i => SceneObject.New<SpriteView>($"Digit {i}", number.Object))];
        number.SetNumber(123);
        // Three of the four digits are shown, 0.6 apart with the middle one at 0; the positions
        // are taken tenfold to compare whole numbers.
        Assert.Equal([-6, 0, 6],
            number.digits.Where(digit => digit.Object.ActiveSelf).Select(digit => (int)MathF.Round(10 * digit.Place.LocalPosition.X)));
    }

    [Fact]
    public void A_thing_in_the_world_is_explained_while_the_pointer_rests_on_it()
    {
        var trigger = SceneObject.New<TextTooltipTriggerCollider2D_core>("Thing");
        trigger.SetMessage("A well");
        trigger.OnColliderEnter();
        // The tooltip waits and fades in, so full visibility has to come neither at once nor late.
        Assert.InRange(Until(() => TextTooltipCollider2D_core.Instance.state == TooltipBase.TooltipState.FullVisible), 1.2f, 1.5f);
        Assert.Contains("A well", SceneQuery.TextsOnScreen());
        trigger.OnColliderExit();
        Settle();
        Assert.DoesNotContain("A well", SceneQuery.TextsOnScreen());
    }

    [Fact]
    public void All_waits_can_be_ended_at_once()
    {
        var popUp = LoadingPopUpWindow_core.Instance;
        popUp.Show();
        // Shown twice, so that one forced close must clear both requests and bring the count to 0.
        popUp.Show();
        Settle();
        popUp.ForceClose();
        Settle();
        Assert.Equal((false, 0), (popUp.IsVisbile, popUp.triggerCount));
    }

    [Fact]
    public void Own_keys_hold_at_once_and_are_stored_when_they_are_saved()
    {
        var hub = OrvaneInputManager.Instance;
        hub.SetNewKeyboardMap(hub.GetCurrentKeyboardMap());
        // The map is in use at once, but the stored text stays empty until the save below writes
        // it as JSON.
        Assert.Equal((true, ""), (hub.CustomKeyboardMapIsBeingUsed, GlobalPrefs_core.Instance.KeyboardMap));
        hub.SaveCurrentKeyboardMap();
        Assert.Equal(hub.GetCurrentKeyboardMap()!.ToJson(), GlobalPrefs_core.Instance.KeyboardMap);
    }
}
