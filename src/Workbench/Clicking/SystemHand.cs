/*
 * Turns an InputState, the whole picture of what a script holds down, into events on a
 * SystemDevice and on virtual gamepads. Follow compares the picture with what was last sent and
 * passes on only the differences, so a held key is struck once. Wheel and typed text have no such
 * memory: each call sends them again. Gamepads don't go through the device; one VirtualPad is made
 * for each connected slot and pulled out when the slot is no longer connected.
 */
namespace Workbench;

/// <summary>Does with the system's own devices what a script wants: for <see cref="WindowOptions.Devices"/>.</summary>
public sealed class SystemHand(SystemDevice device)
{
    private static readonly (MouseButton Ours, int Theirs)[] Buttons =
        [(MouseButton.Left, 1), (MouseButton.Middle, 2), (MouseButton.Right, 3)];

    /// <summary>
    /// Names are only looked up on the server when a key is struck, and one it doesn't know makes
    /// SystemDevice throw.
    /// </summary>
    private static readonly (Key Ours, string Theirs)[] Keys =
        [.. Enum.GetValues<Key>().Where(key => key != Key.None).Select(key => (key, NameOf(key)))];

    /// <summary>
    /// What the devices were last told. Values are copied in one by one, so the caller may change
    /// and reuse its own state.
    /// </summary>
    private readonly InputState _done = new();
    private readonly VirtualPad?[] _pads = new VirtualPad?[InputState.MostPads];

    public void Follow(InputState wanted)
    {
        // The pointer goes first, so that a press in the same call lands on the new point.
        if (wanted.Mouse != _done.Mouse)
            MoveTo(_done.Mouse = wanted.Mouse);
        foreach (var (ours, theirs) in Buttons)
        {
            if (wanted[ours] && !_done[ours])
                device.Press(theirs);
            else if (!wanted[ours] && _done[ours])
                device.Release(theirs);
            _done[ours] = wanted[ours];
        }

        foreach (var (ours, theirs) in Keys)
        {
            if (wanted[ours] && !_done[ours])
                device.KeyDown(theirs);
            else if (!wanted[ours] && _done[ours])
                device.KeyUp(theirs);
            _done[ours] = wanted[ours];
        }

        // Each notch is one press and release: 2 turns button 4 twice, -2 button 5 twice.
        for (var notches = wanted.Wheel.Y; notches != 0; notches -= Math.Sign(notches))
        {
            device.Press(notches > 0 ? 4 : 5);
            device.Release(notches > 0 ? 4 : 5);
        }

        device.Type(wanted.Typed);
        for (var i = 0; i < _pads.Length; i++)
            Follow(wanted.Pads[i], ref _pads[i]);
    }

    private static void Follow(PadState wanted, ref VirtualPad? pad)
    {
        if (wanted.IsConnected)
        {
            wanted.LeftStick = Push(wanted.LeftStick);
            wanted.RightStick = Push(wanted.RightStick);
            (pad ??= new VirtualPad()).Follow(wanted);
            return;
        }

        // Forgotten as well as unplugged, so that the slot gets a new gamepad when it is connected
        // again.
        pad?.Dispose();
        pad = null;
    }

    /// <summary>How far a hand pushes a stick so that the game sees what is wanted.</summary>
    private static Vector2 Push(Vector2 wanted) => new(Push(wanted.X), Push(wanted.Y));

    /// <summary>
    /// Skips the zone around the middle in which a stick counts as at rest. If StickRest were 0.2,
    /// 0.5 would become 0.2 + 0.5 * 0.8 = 0.6, while 0 stays 0 and 1 stays 1.
    /// </summary>
    private static float Push(float wanted) => Math.Sign(wanted) * PadState.StickRest + wanted * (1 - PadState.StickRest);

    private void MoveTo(Vector2 point)
    {
        var (left, top) = Screen.Corner;
        // The wanted point counts from the window's bottom, the screen from its top: in a window
        // 600 high, y = 100 lies 500 below its upper edge.
        device.MoveTo(left + (int)MathF.Round(point.X), top + Screen.Height - (int)MathF.Round(point.Y));
    }

    private static string NameOf(Key key) => key switch
    {
        >= Key.A and <= Key.Z => key.ToString().ToLowerInvariant(),
        >= Key.D0 and <= Key.D9 => key.ToString()[1..],
        Key.Space => "space",
        Key.Backspace => "BackSpace",
        Key.KeypadEnter => "KP_Enter",
        Key.PageUp => "Prior",
        Key.PageDown => "Next",
        Key.PrintScreen => "Print",
        Key.LeftShift => "Shift_L",
        Key.RightShift => "Shift_R",
        Key.LeftControl => "Control_L",
        Key.RightControl => "Control_R",
        Key.LeftAlt => "Alt_L",
        Key.RightAlt => "Alt_R",
        Key.LeftCommand => "Super_L",
        Key.RightCommand => "Super_R",
        Key.Plus => "equal", // the key has both
        Key.Quote => "apostrophe",
        Key.LeftBracket => "bracketleft",
        Key.RightBracket => "bracketright",
        Key.Backquote => "grave",
        >= Key.Minus => key.ToString().ToLowerInvariant(),
        _ => key.ToString(),
    };
}
