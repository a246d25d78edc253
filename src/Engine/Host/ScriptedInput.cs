namespace Engine;

/// <summary>Plays the player: moves the pointer, presses and types. What needs several frames steps them itself.</summary>
public static class ScriptedInput
{
    private static readonly InputState State = new(), Passed = new();

    private static bool _isPassedOn;

    /// <summary>From the first use on, the devices of the machine are not read any more, unless the script works those.</summary>
    internal static bool IsUsed { get; private set; }

    internal static bool ReplacesDevices => IsUsed && !_isPassedOn;

    public static void MoveTo(Vector2 point) => Use().Mouse = point;

    /// <summary>Moves to the middle of what is seen of the object.</summary>
    public static void MoveTo(SceneObject o) => MoveTo(SceneQuery.PointOf(o));

    public static void Press(int button = 0) => Use()[(MouseButton)button] = true;

    public static void Release(int button = 0) => Use()[(MouseButton)button] = false;

    /// <summary>Clicks where the pointer is.</summary>
    public static void Click(int button = 0)
    {
        Press(button);
        EngineHost.Step();
        Release(button);
        EngineHost.Step();
    }

    /// <summary>Clicks an object; throws, naming it, when something else lies on top.</summary>
    public static void Click(SceneObject o, int button = 0)
    {
        MoveTo(o);
        if (SceneQuery.Covering(o, State.Mouse) is { } fault)
            throw new InvalidOperationException($"{SceneQuery.PathOf(o)} can't be clicked: {fault}.");
        Click(button);
    }

    public static void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        MoveTo(from);
        EngineHost.Step();
        Press();
        EngineHost.Step();
        for (var i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(from, to, i / (float)frames));
            EngineHost.Step();
        }

        Release();
        EngineHost.Step();
    }

    /// <summary>Holds a key until it is released, as one does with Shift.</summary>
    public static void Press(Key key) => Use()[key] = true;

    public static void Release(Key key) => Use()[key] = false;

    /// <summary>Turns the wheel at once; up is positive.</summary>
    public static void Wheel(float notches)
    {
        Use().Wheel = new Vector2(0, notches);
        EngineHost.Step();
    }

    /// <summary>Holds a key for some frames and lets it go.</summary>
    public static void Key(Key key, int frames = 1)
    {
        Use()[key] = true;
        EngineHost.Step(frames);
        State[key] = false;
        EngineHost.Step();
    }

    public static void Type(string text)
    {
        Use().Typed = text;
        EngineHost.Step();
    }

    /// <summary>Holds a button of the gamepad until it is released.</summary>
    public static void Press(PadButton button) => UsePad()[button] = true;

    public static void Release(PadButton button) => UsePad()[button] = false;

    public static void Pad(PadButton button, int frames = 1)
    {
        Press(button);
        EngineHost.Step(frames);
        Release(button);
        EngineHost.Step();
    }

    /// <summary>Pushes a stick for some frames and lets it go.</summary>
    public static void Stick(Side side, Vector2 push, int frames)
    {
        ref var pad = ref UsePad();
        ref var stick = ref side == Side.Left ? ref pad.LeftStick : ref pad.RightStick;
        stick = push;
        EngineHost.Step(frames);
        stick = default;
        EngineHost.Step();
    }

    /// <summary>Shows a text as an input method does, until it is typed or another one is shown.</summary>
    internal static void Compose(string text) => (text == "" ? State : Use()).Composed = text;

    /// <summary>Puts a finger somewhere in the next frame.</summary>
    public static void Touch(int finger, TouchPhase phase, Vector2 at)
    {
        var touches = Use().Touches;
        var index = touches.FindIndex(t => t.Finger == finger);
        var touch = new Touch(finger, phase, at, index < 0 ? default : at - touches[index].Position);
        if (index < 0)
            touches.Add(touch);
        else
            touches[index] = touch;
    }

    public static void ConnectPad(bool connected = true)
    {
        if (connected)
            UsePad();
        else
            State.Pads[0] = default;
    }

    /// <summary>Goes to another window, or comes back.</summary>
    public static void Focus(bool focused) => Use().Focused = focused;

    internal static void Read(InputState into)
    {
        into.CopyFrom(State);

        // Wheel turns and typed text last for one frame.
        State.Wheel = default;
        State.Typed = "";
        for (var i = State.Touches.Count - 1; i >= 0; i--)
            if (State.Touches[i].Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                State.Touches.RemoveAt(i);
            else
                State.Touches[i] = State.Touches[i] with { Phase = TouchPhase.Stationary, Delta = default };
    }

    /// <summary>Lets the machine's own devices do what the script wants in the next frame.</summary>
    internal static void Pass(Action<InputState> devices)
    {
        _isPassedOn = true;
        if (!IsUsed)
            return;
        Read(Passed);
        devices(Passed);
    }

    internal static void Reset()
    {
        IsUsed = _isPassedOn = false;
        State.CopyFrom(new InputState());
    }

    private static InputState Use()
    {
        if (!IsUsed)
            State.Mouse = Input.Mouse;
        IsUsed = true;
        return State;
    }

    private static ref PadState UsePad()
    {
        ref var pad = ref Use().Pads[0];
        pad.IsConnected = true;
        return ref pad;
    }
}
