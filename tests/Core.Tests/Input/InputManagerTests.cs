/*
 * Plays scripted keys, pad buttons and pointer moves and checks what the input manager tells
 * through its events. A test subscribes to an event first, sends the input next and then compares
 * what the handlers wrote down, usually in _log. Input and device changes take effect as frames
 * pass, so the order of presses, releases and steps is part of each case. The last two tests
 * destroy, double or carry over the manager itself, to check its stored key map and its single
 * instance.
 */
namespace Core.Tests;

public sealed class InputManagerTests : CoreTest
{
    /// <summary>
    /// Asks for the instance at each use, so a test that destroys the manager and creates another
    /// goes on with the new one.
    /// </summary>
    private static OrvaneInputManager Manager => OrvaneInputManager.Instance;
    private readonly List<string> _log = [];

    [Fact]
    public void A_held_direction_comes_faster_and_faster()
    {
        var times = new List<double>();
        ScriptedInput.Key(Key.A); // the keyboard is taken in hand
        Manager.OnDirectionSelected += direction =>
        {
            Assert.Equal(NavigationDirection.RIGHT, direction);
            times.Add(Time.Now);
        };
        // The seven pauses add up to 0.94 seconds and up to a frame each is added to them. At
        // sixty frames a second 70 frames last about 1.17 seconds, so there are at least the eight
        // reports that seven differences need.
        ScriptedInput.Key(Key.Right, 70);
        // One frame more at each step: a pause ends with the first frame that reaches it.
        double[] pauses = [0.3, 0.24, 0.18, 0.12, 0.06, 0.02, 0.02];
        // Each pause is 0.06 shorter than the one before, down to a floor of 0.02. The upper
        // margin of 0.035 leaves room for two frames.
        for (var i = 0; i < pauses.Length; i++)
            Assert.InRange(times[i + 1] - times[i], pauses[i] - 0.001, pauses[i] + 0.035);

        // After a release the quickening starts over: a short press gives exactly one report, not
        // a burst at the last pace.
        times.Clear();
        ScriptedInput.Key(Key.Right);
        Assert.Single(times);
    }

    [Fact]
    public void A_diagonal_is_two_directions()
    {
        ScriptedInput.Key(Key.A);
        Manager.OnDirectionSelected += direction => _log.Add(direction.ToString());
        ScriptedInput.Press(Key.Right);
        // Right is still held here, so Down has to be told as a direction of its own, without
        // Right being told again.
        ScriptedInput.Key(Key.Down);
        Assert.Equal(["RIGHT", "DOWN"], _log);
        Assert.Equal(NavigationDirection.DOWN, Manager.NavigationDirection);
    }

    [Fact]
    public void The_device_is_the_one_that_was_used_last()
    {
        Manager.OnControllTypeChanged += type => _log.Add(type.ToString());
        ScriptedInput.Press(Key.Space);
        Expect("KEYBOARD");
        // Ten units from the middle change nothing. The next move is only 11 long but ends 21 from
        // the middle, and that is enough.
        ScriptedInput.MoveTo(Middle + new Vector2(10, 0));
        Expect("");
        ScriptedInput.MoveTo(Middle + new Vector2(21, 0));
        Expect("MOUSE_OR_TOUCH"); // although a key with an action is still held
        ScriptedInput.Release(Key.Space);
        ScriptedInput.Pad(PadButton.A, 3);
        Expect("CONTROLLER");
        Assert.False(Cursor.Visible);
        ScriptedInput.Key(Key.Space);
        Expect("KEYBOARD");
        ScriptedInput.Pad(PadButton.A);
        Expect("CONTROLLER");
        ScriptedInput.Click(1);
        Expect("MOUSE_OR_TOUCH");
        Assert.True(Cursor.Visible);

        // The device is the pointer at this point, so a key would normally bring KEYBOARD. The
        // switch is turned off again before the phone is set, so that the second silence is owed
        // to the phone alone.
        Manager.SetGamepadIconsAlwaysVisible(true);
        ScriptedInput.Key(Key.Space);
        Expect("");
        Manager.SetGamepadIconsAlwaysVisible(false);
        App.Device = DeviceKind.Phone;
        ScriptedInput.Key(Key.Space);
        Expect("");

        void Expect(string changes)
        {
            // Gives a change three frames to be noticed, and empties the log afterwards, so each
            // call sees only what came since the one before. An empty text means that no change
            // was told.
            EngineHost.Step(3);
            Assert.Equal(changes, string.Join(" ", _log));
            _log.Clear();
        }
    }

    [Fact]
    public void Buttons_are_told_unless_a_text_is_typed()
    {
        Manager.OnButtonDown += action => _log.Add($"{action} down");
        Manager.OnButtonUp += action => _log.Add($"{action} up");
        Manager.OnTooltipsToggleValueChanged += visible => _log.Add($"tooltips {visible}");
        ScriptedInput.Key(Key.A);
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.F1);
        // The tooltips change between Help down and Help up, so it is the press that toggles them,
        // not the release. Key A leaves no entry.
        Assert.Equal("Confirm down,Confirm up,Help down,tooltips True,Help up", string.Join(",", _log));

        _log.Clear();
        var field = SceneObject.New("Canvas", null, canvas => canvas.Add<Canvas>());
        InputField edited = null!;
        SceneObject.New("Name", field, o =>
        {
            o.Add<Image>();
            edited = o.Add<InputField>();
        });
        // The field needs a frame in editing before the key comes. Backspace belongs to the usual
        // key map, so only the editing can keep the log empty.
        edited.Edit();
        EngineHost.Step();
        ScriptedInput.Key(Key.Backspace);
        Assert.Empty(_log);
    }

    [Fact]
    public void Own_keys_are_kept_as_long_as_they_fit()
    {
        Assert.False(Manager.CustomKeyboardMapIsBeingUsed);
        var usual = Manager.GetCurrentKeyboardMap()!.ToJson();
        Restart(usual.Replace("Backspace", "Z"));
        Assert.True(Manager.CustomKeyboardMapIsBeingUsed);
        Assert.Contains("\"Z\"", Manager.GetCurrentKeyboardMap()!.ToJson());

        Manager.SetDefaultMaps();
        // This map names a single action, and that one twice with the same weight. It is given up
        // as a whole: the usual map is back in use and the stored text is emptied.
        Restart("""[{ "action": "Back", "key": "Z", "weight": 1 }, { "action": "Back", "key": "X", "weight": 1 }]""");
        Assert.False(Manager.CustomKeyboardMapIsBeingUsed);
        Assert.Equal(usual, Manager.GetCurrentKeyboardMap()!.ToJson());
        Assert.Equal("", Prefs.GetText("keyboardMap", "none"));

        static void Restart(string stored)
        {
            // The text has to be stored before the new manager starts, and the old manager has to
            // go first, because creation is skipped while one exists.
            Prefs.Set("keyboardMap", stored);
            Objects.Destroy(Manager.Object);
            OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
            EngineHost.Step(2);
        }
    }

    [Fact]
    public void There_is_one_manager_and_it_outlives_scenes()
    {
        var first = Manager;
        // The second manager has to vanish by itself, and the first has to survive the loading of
        // an empty scene. The three frames cover both.
        SceneObject.New("Second", null, o => o.Add<OrvaneInputManager>());
        Scenes.Register("next", () => { });
        Scenes.LoadAsync("next");
        EngineHost.Step(3);
        Assert.Same(first, Manager);
        var all = new List<OrvaneInputManager>();
        Objects.FindAll(all);
        Assert.Single(all);
    }
}
