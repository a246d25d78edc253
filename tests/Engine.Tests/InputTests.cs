/*
 * Checks input as game code reads it, driven through ScriptedInput, whose key, pad and typing
 * calls step frames themselves. Readings are collected in a traced object's WhenFrame, so each
 * entry of such a list is what one frame saw. The action tests step two frames first, because
 * Actions.Player(0) is null before any frame has run.
 */
namespace Engine.Tests;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void The_devices_stand_still_during_a_frame()
    {
        var seen = new List<string>();
        Build.Traced("a", null,
            t => t.WhenFrame = () => seen.Add($"{Input.Held(Key.A)} {Input.Down(Key.A)} {Input.Up(Key.A)} {Input.Typed}"));
        ScriptedInput.Key(Key.A, 2);
        ScriptedInput.Type("ä");
        EngineHost.Step();
        // Key(A, 2) yields three frames, two held and one that reports the release; typing adds
        // the fourth, and the single Step the last, by which the text is gone.
        Assert.Equal(["True True False ", "True False False ", "False False True ", "False False False ä", "False False False "], seen);
    }

    [Fact]
    public void Leaving_the_window_releases_everything_without_telling()
    {
        var paused = new List<bool>();
        SceneObject.New("a", null, o => o.Add<Pausing>().Told = paused);
        ScriptedInput.Press(Key.A);
        EngineHost.Step();
        ScriptedInput.Focus(false);
        EngineHost.Step();
        // Losing the focus drops the key without an Up, so whatever acts on a release stays quiet.
        Assert.False(Input.Held(Key.A) || Input.Up(Key.A));
        ScriptedInput.Focus(true);
        EngineHost.Step();
        Assert.Equal([true, false], paused);
    }

    private sealed class Pausing : Component
    {
        public List<bool> Told = [];
        protected override void AppPaused(bool paused) => Told.Add(paused);
    }

    [Fact]
    public void Actions_answer_for_keys_and_the_gamepad()
    {
        Assert.Null(Actions.Player(0));
        EngineHost.Step(2);
        var player = Actions.Player(0)!;
        Assert.Equal(0, player.PadCount);

        ScriptedInput.Press(Key.Left);
        EngineHost.Step();
        Assert.Equal(-1, player.Axis("LeftStickHorizontal"));
        Assert.True(player.Down("LeftStickHorizontal") && player.AnyKeyDown && !player.AnyPadDown);
        Assert.Equal(Source.Keyboard, player.SourceOf("LeftStickHorizontal"));
        ScriptedInput.Release(Key.Left);

        var downs = new List<string>();
        Build.Traced("a", null, t => t.WhenFrame = () =>
            downs.Add($"{player.Held("Confirm")} {player.Down("Confirm")} {player.Up("Confirm")} {player.AnyPadDown}"));
        ScriptedInput.Pad(PadButton.A, 2);
        // AnyPadDown holds only in the frame of the press, not for as long as the button is down.
        Assert.Equal(["True True False True", "True False False False", "False False True False"], downs);
        Assert.Equal(1, player.PadCount);
        Assert.False(player.Held("Dance"));
    }

    [Fact]
    public void A_stored_keyboard_map_replaces_the_keys_of_its_actions()
    {
        ExpectFault("keyboard map is damaged");
        EngineHost.Step(2);
        var player = Actions.Player(0)!;
        var count = player.Keyboard!.BindingCount;
        player.AddKeyboard("""[{"action":"Back","key":"X","weight":1}]""");
        // One binding came in and the count is the same, so X took the place of what Back had
        // instead of joining it.
        Assert.Equal(count, player.Keyboard.BindingCount);
        ScriptedInput.Press(Key.X);
        EngineHost.Step();
        Assert.True(player.Held("Back"));

        var stored = player.Keyboard.ToJson();
        player.LoadDefaults();
        player.AddKeyboard(stored);
        // Unreadable text raises the expected fault and leaves the map as it was, with X still
        // bound.
        player.AddKeyboard("torn");
        Assert.Equal(count, player.Keyboard.BindingCount);
        Assert.Contains("\"X\"", player.Keyboard.ToJson());
    }
}
