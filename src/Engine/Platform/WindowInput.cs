using System.Text;
using Microsoft.Xna.Framework.Input;

namespace Engine.Platform;

/// <summary>Reads mouse, keyboard and gamepads through the window.</summary>
internal sealed class WindowInput
{
    private const float WheelNotch = 120;

    private static readonly (Key Ours, Keys Theirs)[] KeyTable = MakeKeyTable();

    private static readonly (PadButton Ours, Buttons Theirs)[] PadTable =
    [
        (PadButton.A, Buttons.A), (PadButton.B, Buttons.B), (PadButton.X, Buttons.X), (PadButton.Y, Buttons.Y),
        (PadButton.Up, Buttons.DPadUp), (PadButton.Down, Buttons.DPadDown), (PadButton.Left, Buttons.DPadLeft),
        (PadButton.Right, Buttons.DPadRight),
        (PadButton.LeftShoulder, Buttons.LeftShoulder), (PadButton.RightShoulder, Buttons.RightShoulder),
        (PadButton.LeftStick, Buttons.LeftStick), (PadButton.RightStick, Buttons.RightStick),
        (PadButton.Back, Buttons.Back), (PadButton.Start, Buttons.Start), (PadButton.Guide, Buttons.BigButton),
    ];

    private readonly GameWindow _window;
    private readonly StringBuilder _typed = new();
    private readonly HashSet<Keys> _struck = [];
    private int _wheel;
    private int _sideWheel;
    private int _pressed;

    public WindowInput(GameWindow window)
    {
        _window = window;
        window.Window.TextInput += (_, e) =>
        {
            if (!char.IsControl(e.Character))
                _typed.Append(e.Character);
        };
        // A short tap may begin and end between two frames: it still counts as held for one.
        window.Window.KeyDown += (_, e) => _struck.Add(e.Key);
        Sdl.WatchEvents();
    }

    public void Read(InputState into)
    {
        ReadMouse(into);
        var keys = Keyboard.GetState();
        foreach (var (ours, theirs) in KeyTable)
            into[ours] = keys.IsKeyDown(theirs) || _struck.Contains(theirs);
        _struck.Clear();
        for (var i = 0; i < into.Pads.Length; i++)
            ReadPad(GamePad.GetState(i), ref into.Pads[i]);
        into.Focused = _window.IsActive;
        into.Typed = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
    }

    private void ReadMouse(InputState into)
    {
        var wheel = Mouse.GetState(_window.Window);
        into.Wheel = new((wheel.HorizontalScrollWheelValue - _sideWheel) / WheelNotch, (wheel.ScrollWheelValue - _wheel) / WheelNotch);
        _wheel = wheel.ScrollWheelValue;
        _sideWheel = wheel.HorizontalScrollWheelValue;

        var place = Sdl.GetMouse(out var pressed);
        var struck = Sdl.TakeStruck();
        pressed |= struck;
        // However far a quick hand has moved on by now: it pressed there, and let go there.
        if (struck != 0)
            place = Sdl.PressedAt;
        else if (pressed == 0 && _pressed != 0)
            place = Sdl.ReleasedAt;
        into[MouseButton.Left] = (pressed & 1) != 0;
        into[MouseButton.Middle] = (pressed & 2) != 0;
        into[MouseButton.Right] = (pressed & 4) != 0;
        // The library keeps the last place in the window when the pointer leaves it; nothing may seem to be under the pointer then. But
        // what is dragged goes on outside, and is let go there.
        var isOutside = !Sdl.HasMouse(_window.Window.Handle) && pressed == 0 && _pressed == 0;
        into.Mouse = isOutside ? InputState.Outside : new(place.X, _window.Height - place.Y);
        _pressed = pressed;
    }

    private static void ReadPad(in GamePadState pad, ref PadState into)
    {
        if (!pad.IsConnected)
        {
            into = default;
            return;
        }

        into.IsConnected = true;
        foreach (var (ours, theirs) in PadTable)
            into[ours] = pad.IsButtonDown(theirs);
        into.LeftStick = new(pad.ThumbSticks.Left.X, pad.ThumbSticks.Left.Y);
        into.RightStick = new(pad.ThumbSticks.Right.X, pad.ThumbSticks.Right.Y);
        into.LeftTrigger = pad.Triggers.Left;
        into.RightTrigger = pad.Triggers.Right;
    }

    /// <summary>Most keys have the same name on both sides.</summary>
    private static (Key, Keys)[] MakeKeyTable()
    {
        var others = new Dictionary<Key, Keys>
        {
            [Key.Return] = Keys.Enter, // the library reports the keypad's Enter as this one, too
            [Key.Backspace] = Keys.Back,
            [Key.LeftCommand] = Keys.LeftWindows,
            [Key.RightCommand] = Keys.RightWindows,
            [Key.Minus] = Keys.OemMinus,
            [Key.Plus] = Keys.OemPlus,
            [Key.Comma] = Keys.OemComma,
            [Key.Period] = Keys.OemPeriod,
            [Key.Slash] = Keys.OemQuestion,
            [Key.Backslash] = Keys.OemPipe,
            [Key.Semicolon] = Keys.OemSemicolon,
            [Key.Quote] = Keys.OemQuotes,
            [Key.LeftBracket] = Keys.OemOpenBrackets,
            [Key.RightBracket] = Keys.OemCloseBrackets,
            [Key.Backquote] = Keys.OemTilde,
        };
        var table = new List<(Key, Keys)>();
        foreach (var key in Enum.GetValues<Key>())
            if (others.TryGetValue(key, out var theirs) || key != Key.None && Enum.TryParse(key.ToString(), out theirs))
                table.Add((key, theirs));
        return [.. table];
    }
}
