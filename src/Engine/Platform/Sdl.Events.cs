using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

// What happens to the window and its devices between two frames.
internal static partial class Sdl
{
    /// <summary>Keys are known by numbers below this one, each for a place on the keyboard.</summary>
    public const int KeyPlaces = 512;

    private const byte Shown = 1, Exposed = 3, Resized = 5, SizeChanged = 6, Maximized = 8, Restored = 9, CloseClicked = 14;
    private const uint QuitAsked = 0x100, WindowChange = 0x200, FirstInput = 0x300, LastInput = 0x7FF;
    private const int AddEvents = 0, LookAtEvents = 1, TakeEvents = 2;
    private const uint LastEvent = 0xFFFF;
    private const uint KeyDown = 0x300, MouseDown = 0x401, MouseUp = 0x402;

    private static readonly bool[] StruckKeys = new bool[KeyPlaces];

    /// <summary>Keys that are held, but wait for their turn, or were an input method's.</summary>
    private static readonly bool[] KeptKeys = new bool[KeyPlaces];
    private static int _struck, _hasChanged, _hasInput;
    private static Action? _closeClicked;

    /// <summary>What was held with the key or button that goes down in the next frame; none when nothing does.</summary>
    private static int? _heldWith;

    /// <summary>The library's events, as far as they are read here.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    private struct Event
    {
        [FieldOffset(0)] public uint Type;
        [FieldOffset(8)] public nint Message;
        [FieldOffset(12)] public byte WindowChange;
        [FieldOffset(12)] public byte Text;
        [FieldOffset(13)] public byte IsRepeated;
        [FieldOffset(16)] public int KeyPlace;
        [FieldOffset(16)] public byte Button;
        [FieldOffset(16)] public nint LongText;
        [FieldOffset(20)] public int KeySign;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public ushort Modifiers;
        [FieldOffset(24)] public int Y;
    }

    /// <summary>Where the pointer was at the last press of a button, and at the last release.</summary>
    public static (int X, int Y) PressedAt { get; private set; }
    public static (int X, int Y) ReleasedAt { get; private set; }

    /// <summary>
    /// From now on <see cref="TakeStruck"/> knows every press of a mouse button, however short, <see cref="TakeKeys"/> every key, and
    /// <see cref="TakeChanged"/> what happens to the window.
    /// </summary>
    /// <param name="closeClicked">
    /// Answers the window's close button, or what the system has in its place: on macOS also "Quit" in the menu, and the shutdown. The
    /// window stays. Other systems that shut down end the program in another way: Linux through a signal, Windows by itself.
    /// </param>
    public static unsafe void WatchEvents(Action closeClicked)
    {
        _closeClicked = closeClicked;
        SDL_SetHint("SDL_QUIT_ON_LAST_WINDOW_CLOSE", "0");
        // A new filter throws away all that is waiting, such as the news of gamepads that are there at the start.
        var waiting = new Event[SDL_PeepEvents(null, 0, LookAtEvents, 0, LastEvent)];
        fixed (Event* first = waiting)
        {
            var count = SDL_PeepEvents(first, waiting.Length, TakeEvents, 0, LastEvent);
            SDL_SetEventFilter(&Keep, 0);
            _ = SDL_PeepEvents(first, count, AddEvents, 0, LastEvent);
        }

        SDL_AddEventWatch(&Note, 0);
    }

    /// <summary>The buttons that went down since the last call: bit 0 left, 1 middle, 2 right.</summary>
    public static int TakeStruck() => Interlocked.Exchange(ref _struck, 0);

    /// <summary>Tells the places of the keys that are held, or went down since the last call.</summary>
    public static unsafe void TakeKeys(Span<bool> places)
    {
        var held = SDL_GetKeyboardState(0);
        for (var place = 0; place < places.Length; place++)
        {
            places[place] = held[place] != 0 && !KeptKeys[place] && !Typing.IsWaiting(TypingOrder.Kind.Key, place)
                || StruckKeys[place];
            StruckKeys[place] = false;
        }
    }

    /// <summary>
    /// A key that goes down goes with the modifiers that were held when it was struck. In a long frame, others may be held by now.
    /// </summary>
    public static void TakeModifiers(InputState into)
    {
        if (_heldWith is { } held)
            foreach (var (bit, _, key) in Modifiers)
                into[key] = (held & bit) != 0;
        _heldWith = null;
    }

    /// <summary>What the key at a place bears in the player's layout: a character, or a number of the library's own.</summary>
    public static int GetSign(int place) => SDL_GetKeyFromScancode(place);

    /// <summary>Has the window been uncovered, or got another size, since the last call? What it showed may be gone then.</summary>
    public static bool TakeChanged() => Interlocked.Exchange(ref _hasChanged, 0) != 0;

    /// <summary>Has anybody touched keyboard, mouse or gamepad since the last call, up to this moment?</summary>
    public static bool TakeInput()
    {
        SDL_PumpEvents();
        return Interlocked.Exchange(ref _hasInput, 0) != 0;
    }

    /// <summary>The library under the window ends the program at these events, so it never learns of them.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int Keep(nint data, Event* e)
    {
        if (e->Type != QuitAsked && (e->Type != WindowChange || e->WindowChange != CloseClicked))
            return 1;
        _closeClicked?.Invoke();
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int Note(nint data, Event* e)
    {
        try { Note(e); }
        catch (Exception fault) { EngineHost.Report(fault, "an event of the window"); } // the library would take the game with it
        return 0;
    }

    private static unsafe void Note(Event* e)
    {
        if (e->Type is >= FirstOfPads and <= LastOfPads)
        {
            // These may come from a thread of their own, and are no part of what is typed.
            if (NotePad((PadEvent*)e))
                _hasInput = 1;
            return;
        }

        var waits = NoteTyping(e);
        if (e->Type == MouseDown && e->Button is >= 1 and <= 3 && !waits)
        {
            Strike(e->Button, (e->X, e->Y));
            _heldWith ??= SDL_GetModState();
        }

        if (e->Type == MouseUp)
            ReleasedAt = (e->X, e->Y);
        if (e->Type == KeyDown && e->KeyPlace is >= 0 and < KeyPlaces && e->IsRepeated == 0)
        {
            KeptKeys[e->KeyPlace] = waits;
            StruckKeys[e->KeyPlace] |= !waits;
            if (!waits && !IsModifier(e->KeyPlace))
                _heldWith ??= e->Modifiers;
        }

        if (e->Type == WindowChange && e->WindowChange is Shown or Exposed or Resized or SizeChanged or Maximized or Restored)
            _hasChanged = 1;
        if (e->Type is >= FirstInput and <= LastInput)
            _hasInput = 1;
    }

    private static void Strike(int button, (int X, int Y) at)
    {
        PressedAt = at;
        Interlocked.Or(ref _struck, 1 << (button - 1));
    }

    [LibraryImport(Library)]
    private static unsafe partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> watch, nint data);

    [LibraryImport(Library)]
    private static unsafe partial void SDL_SetEventFilter(delegate* unmanaged[Cdecl]<nint, Event*, int> filter, nint data);

    [LibraryImport(Library)]
    private static unsafe partial int SDL_PeepEvents(Event* events, int count, int deed, uint firstType, uint lastType);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library)]
    private static partial void SDL_PumpEvents();

    [LibraryImport(Library)]
    private static unsafe partial byte* SDL_GetKeyboardState(nint count);

    [LibraryImport(Library)]
    private static partial int SDL_GetKeyFromScancode(int place);

    [LibraryImport(Library)]
    private static partial int SDL_GetModState();
}
