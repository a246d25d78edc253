using System.Runtime.InteropServices;

namespace Workbench;

/// <summary>
/// A gamepad that is plugged into the window's own library, for this program alone. The game can't tell it from one in a person's hands.
/// </summary>
public sealed partial class VirtualPad : IDisposable
{
    private const string Library = "libSDL2-2.0.so.0";
    private const uint Gamepads = 0x2000;
    private const int IsGamepad = 1, AxisCount = 6;
    private const int SecondsUntilSeen = 10;

    /// <summary>In the library's order.</summary>
    private static readonly PadButton[] Buttons =
    [
        PadButton.A, PadButton.B, PadButton.X, PadButton.Y, PadButton.Back, PadButton.Guide, PadButton.Start,
        PadButton.LeftStick, PadButton.RightStick, PadButton.LeftShoulder, PadButton.RightShoulder,
        PadButton.Up, PadButton.Down, PadButton.Left, PadButton.Right,
    ];

    private readonly nint _pad;
    private readonly int _number;

    /// <summary>Plugs it in. That can be done before there is a window.</summary>
    public VirtualPad()
    {
        _ = SDL_InitSubSystem(Gamepads);
        var index = SDL_JoystickAttachVirtual(IsGamepad, AxisCount, Buttons.Length, 0);
        if (index < 0)
            throw new InvalidOperationException("The window's library takes no virtual gamepad.");
        _number = SDL_JoystickGetDeviceInstanceID(index);
        _pad = SDL_JoystickOpen(index);
    }

    /// <summary>Brings all buttons, triggers and sticks where they are wanted.</summary>
    public void Follow(PadState wanted)
    {
        for (var i = 0; i < Buttons.Length; i++)
            _ = SDL_JoystickSetVirtualButton(_pad, i, wanted[Buttons[i]] ? (byte)1 : (byte)0);
        for (var i = 0; i < AxisCount; i++)
            _ = SDL_JoystickSetVirtualAxis(_pad, i, AxisOf(wanted, i));
    }

    /// <summary>Is pressed, and let go again as soon as the game's library has noticed. No frame begins meanwhile.</summary>
    public void Tap(PadState pressed)
    {
        foreach (var state in (PadState[])[pressed, default])
        {
            Follow(state);
            if (!SpinWait.SpinUntil(() => IsSeen(state), TimeSpan.FromSeconds(SecondsUntilSeen)))
                throw new InvalidOperationException("Nobody looks at the gamepad between two frames.");
        }
    }

    /// <summary>Pulls it out.</summary>
    public void Dispose()
    {
        SDL_JoystickClose(_pad);
        for (var i = SDL_NumJoysticks() - 1; i >= 0; i--)
            if (SDL_JoystickGetDeviceInstanceID(i) == _number)
                _ = SDL_JoystickDetachVirtual(i);
    }

    private bool IsSeen(PadState state)
    {
        for (var i = 0; i < Buttons.Length; i++)
            if (SDL_JoystickGetButton(_pad, i) != 0 != state[Buttons[i]])
                return false;
        for (var i = 0; i < AxisCount; i++)
            if (SDL_JoystickGetAxis(_pad, i) != AxisOf(state, i))
                return false;
        return true;
    }

    /// <summary>At rest a stick stands in the middle of its way, a trigger at the end.</summary>
    private static short AxisOf(in PadState pad, int axis) => axis switch
    {
        0 => Share(pad.LeftStick.X),
        1 => Share(-pad.LeftStick.Y),
        2 => Share(pad.RightStick.X),
        3 => Share(-pad.RightStick.Y),
        4 => Share(2 * pad.LeftTrigger - 1),
        _ => Share(2 * pad.RightTrigger - 1),
    };

    private static short Share(float way) => way <= -1 ? short.MinValue : (short)(way * short.MaxValue);

    [LibraryImport(Library)]
    private static partial int SDL_InitSubSystem(uint parts);

    [LibraryImport(Library)]
    private static partial int SDL_NumJoysticks();

    [LibraryImport(Library)]
    private static partial int SDL_JoystickAttachVirtual(int kind, int axes, int buttons, int hats);

    [LibraryImport(Library)]
    private static partial int SDL_JoystickDetachVirtual(int index);

    [LibraryImport(Library)]
    private static partial int SDL_JoystickGetDeviceInstanceID(int index);

    [LibraryImport(Library)]
    private static partial nint SDL_JoystickOpen(int index);

    [LibraryImport(Library)]
    private static partial void SDL_JoystickClose(nint pad);

    [LibraryImport(Library)]
    private static partial int SDL_JoystickSetVirtualButton(nint pad, int button, byte value);

    [LibraryImport(Library)]
    private static partial int SDL_JoystickSetVirtualAxis(nint pad, int axis, short value);

    [LibraryImport(Library)]
    private static partial byte SDL_JoystickGetButton(nint pad, int button);

    [LibraryImport(Library)]
    private static partial short SDL_JoystickGetAxis(nint pad, int axis);
}
