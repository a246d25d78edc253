using System.Runtime.InteropServices;

namespace Engine.Platform;

// Gamepads whose buttons the library knows. Each gets a number when it is plugged in, which none after it will have.
internal static partial class Sdl
{
    private const uint FirstOfPads = 0x600, LastOfPads = 0x6FF;
    private const uint PadMoved = 0x650, PadPressed = 0x651, PadReleased = 0x652, PadAdded = 0x653, PadRemoved = 0x654;

    private static WindowPads? _pads;

    /// <summary>A gamepad that can be read; without a handle, the place for one.</summary>
    public readonly record struct OpenPad(int Number, nint Handle);

    /// <summary>The library's events of gamepads, as far as they are read here.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct PadEvent
    {
        [FieldOffset(0)] public uint Type;
        [FieldOffset(8)] public int Pad;
        [FieldOffset(12)] public byte Lever;
        [FieldOffset(16)] public short Value;
    }

    /// <summary>From now on these, or none, are told what gamepads do.</summary>
    public static void WatchPads(WindowPads? pads) => _pads = pads;

    /// <summary>Lets go of the gamepads that were pulled out, and opens others where there is a place for them.</summary>
    public static void RenewPads(Span<OpenPad> places)
    {
        SDL_LockJoysticks(); // none may come or go while they are counted
        foreach (ref var pad in places)
            if (pad.Handle != 0 && SDL_GameControllerGetAttached(pad.Handle) == 0)
                ClosePad(ref pad);
        for (int i = 0, count = SDL_NumJoysticks(); i < count && places.Contains(new OpenPad()); i++)
            if (SDL_IsGameController(i) != 0 && !IsOpen(places, SDL_JoystickGetDeviceInstanceID(i))
                && SDL_GameControllerOpen(i) is not 0 and var handle)
                places[places.IndexOf(new OpenPad())] = new(SDL_JoystickGetDeviceInstanceID(i), handle);
        SDL_UnlockJoysticks();
    }

    public static void ClosePad(ref OpenPad pad)
    {
        if (pad.Handle != 0)
            SDL_GameControllerClose(pad.Handle);
        pad = default;
    }

    /// <summary>Looks what the gamepads do at this moment. Any thread may do that.</summary>
    public static void LookAtPads() => SDL_JoystickUpdate();

    private static bool IsOpen(ReadOnlySpan<OpenPad> pads, int number)
    {
        foreach (var pad in pads)
            if (pad.Handle != 0 && pad.Number == number)
                return true;
        return false;
    }

    /// <returns>Was a button pressed, or a stick pushed? One that lies on the shelf trembles all the time.</returns>
    private static unsafe bool NotePad(PadEvent* e)
    {
        switch (e->Type)
        {
            case PadAdded or PadRemoved:
                _pads?.NoteChange();
                return false;
            case PadMoved:
                return _pads?.NoteAxis(e->Pad, e->Lever, e->Value) == true;
            case PadPressed or PadReleased:
                return _pads?.NoteButton(e->Pad, e->Lever, e->Type == PadPressed) == true;
            default:
                return false;
        }
    }

    [LibraryImport(Library)]
    private static partial void SDL_LockJoysticks();

    [LibraryImport(Library)]
    private static partial void SDL_UnlockJoysticks();

    [LibraryImport(Library)]
    private static partial void SDL_JoystickUpdate();

    [LibraryImport(Library)]
    private static partial int SDL_NumJoysticks();

    [LibraryImport(Library)]
    private static partial int SDL_JoystickGetDeviceInstanceID(int index);

    [LibraryImport(Library)]
    private static partial int SDL_IsGameController(int index);

    [LibraryImport(Library)]
    private static partial nint SDL_GameControllerOpen(int index);

    [LibraryImport(Library)]
    private static partial int SDL_GameControllerGetAttached(nint pad);

    [LibraryImport(Library)]
    private static partial void SDL_GameControllerClose(nint pad);
}
