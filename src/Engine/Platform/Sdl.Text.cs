using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Platform;

// What is typed, from keys as from input methods.
internal static partial class Sdl
{
    private const uint SystemEvent = 0x201, TextComposed = 0x302, TextWritten = 0x303, LongTextComposed = 0x305;
    private const byte FocusGained = 12, FocusLost = 13;
    private const int ControlOrCommand = 0xCC0, AnyAlt = 0x300;

    /// <summary>The modifiers by their bits in an event, with their places on the keyboard.</summary>
    private static readonly (int Bit, int Place)[] Modifiers =
        [(0x1, 225), (0x2, 229), (0x40, 224), (0x80, 228), (0x100, 226), (0x200, 230), (0x400, 227), (0x800, 231)];

    /// <summary>In seconds: nearly what the library gives an input method to answer, and how long it is waited for then.</summary>
    private const double LongAnswer = 0.28, Patience = 0.5;

    private static readonly Action HearInputMethod = SDL_PumpEvents;

    private static TextSource _source;
    private static bool _hasNewFocus, _isAsking;

    // With an X server only: its connection, and the keys that bore nothing at the start.
    private static nint _server;
    private static HashSet<int>? _freeCodes;

    /// <summary>What the key bears that an input method was given last, and when; nothing once it has turned out not to want it.</summary>
    private static (string Sign, double At)? _given;

    /// <summary>Since then it shows something.</summary>
    private static bool _isComposing;

    /// <summary>While text is taken, every deed waits here for its turn.</summary>
    public static TypingOrder Typing { get; private set; } = new(wasDown: (_, _) => false, tellsUsedKeys: false);

    private static double Seconds => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    [StructLayout(LayoutKind.Sequential, Size = 72)]
    private struct WindowSystem
    {
        public const int X = 2;

        public int Version;
        public int Kind;
        public nint Server;
    }

    /// <summary>Must come before the library starts.</summary>
    public static void PrepareText()
    {
        SDL_SetHint("SDL_IME_SHOW_UI", "1"); // the list of candidates, which is the system's own
        SDL_SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1"); // else long texts come in pieces
    }

    /// <summary>A new window begins with nothing typed. The library takes text from its start, so it is told not to.</summary>
    /// <param name="window">Any of the library's.</param>
    /// <param name="wasDown">Was the game told in the last frame that a key or button is down?</param>
    public static void StartTyping(nint window, Func<TypingOrder.Kind, int, bool> wasDown)
    {
        var system = new WindowSystem { Version = 2 };
        _server = SDL_GetWindowWMInfo(window, ref system) != 0 && system.Kind == WindowSystem.X ? system.Server : 0;
        if (_server != 0)
            _freeCodes ??= XQueue.FindFreeCodes(_server);
        Typing = new TypingOrder(wasDown, tellsUsedKeys: OperatingSystem.IsMacOS());
        TakeText(TextSource.None);
    }

    /// <summary>The input method forgets what it composes.</summary>
    public static void TakeText(TextSource source)
    {
        // Without input methods the library takes no text at all there.
        _source = source == TextSource.Keys && OperatingSystem.IsMacOS() ? TextSource.All : source;
        Typing.Drop();
        SDL_StopTextInput();
        if (_source == TextSource.All || _source == TextSource.Keys && OperatingSystem.IsLinux())
            SDL_StartTextInput(); // it also opens the keyboard of a device that has none
        if (_source == TextSource.Keys)
            LetTextCome(!OperatingSystem.IsLinux());
        _ = SDL_EventState(SystemEvent, _source != TextSource.None && _server != 0 ? 1 : 0);
    }

    /// <summary>The library tells it only to a window that has the focus, and has its own way with one that gets it.</summary>
    public static bool TakeNewFocus()
    {
        var isNew = _hasNewFocus;
        _hasNewFocus = false;
        return isNew;
    }

    /// <summary>Somebody has taken what is composed.</summary>
    public static void DropComposed()
    {
        if (Typing.Drop())
            TakeText(_source);
    }

    /// <summary>Where the caret stands, in pixels from the window's upper left corner.</summary>
    public static void SetCaret(int x, int y, int width, int height) =>
        SDL_SetTextInputRect(new Area { X = x, Y = y, Width = width, Height = height });

    /// <summary>The characters of this frame. The key or button that comes after them goes down now.</summary>
    public static string TakeTyped()
    {
        NoteUsedKey();
        var (typed, last) = Typing.Take(fromKeys: _source == TextSource.Keys);
        if (last.Kind == TypingOrder.Kind.Press)
            Strike(last.Number, last.At);
        if (last.Kind == TypingOrder.Kind.Key)
        {
            (StruckKeys[last.Number], KeptKeys[last.Number]) = (true, false);
            foreach (var (bit, place) in Modifiers)
                StruckKeys[place] |= (last.Modifiers & bit) != 0;
        }

        return typed;
    }

    /// <summary>Puts an event into the order of what is typed. True when it is a key or press that waits there, or does nothing else.</summary>
    private static unsafe bool NoteTyping(Event* e)
    {
        switch (e->Type)
        {
            case SystemEvent when _source != TextSource.None:
                NoteSystemKey((XQueue.Event*)(e->Message + 8));
                return false;
            case LongTextComposed:
                var text = Marshal.PtrToStringUTF8(e->LongText) ?? "";
                SDL_free(e->LongText);
                e->LongText = 0;
                Compose(text);
                return false;
            case TextComposed:
                Compose(Marshal.PtrToStringUTF8((nint)(&e->Text)) ?? "");
                return false;
            case TextWritten when _source != TextSource.None:
                NoteUsedKey();
                Typing.Write(Marshal.PtrToStringUTF8((nint)(&e->Text)) ?? "");
                if (_source == TextSource.Keys && OperatingSystem.IsLinux())
                    LetTextCome(false);
                return false;
            case WindowChange when e->WindowChange == FocusGained:
                _hasNewFocus = true;
                return false;
            case WindowChange when e->WindowChange == FocusLost:
                Typing.Leave(); // the library itself has the input method forget it
                return false;
        }

        if (_source == TextSource.None && Typing.IsEmpty)
            return false;
        if (e->Type == MouseDown && e->Button is >= 1 and <= 3)
        {
            NoteUsedKey();
            AskInputMethod();
            if (Typing.Leave())
                TakeText(_source);
            Typing.Press(e->Button, (e->X, e->Y));
            return true;
        }

        return e->Type == KeyDown && NoteKey(e);
    }

    private static void Compose(string text)
    {
        if (_source != TextSource.All)
            return;
        NoteUsedKey();
        _isComposing |= text != "";
        Typing.Compose(text);
    }

    private static unsafe bool NoteKey(Event* e)
    {
        var given = _given;
        _given = null;
        if (e->KeyPlace is < 0 or >= KeyPlaces || Array.Exists(Modifiers, modifier => modifier.Place == e->KeyPlace))
            return false;
        AskInputMethod();
        if (given is { } key && Seconds - key.At > LongAnswer && IsUsedAfterAll())
        {
            Typing.Use(key.Sign);
            Typing.Strike(isCommand: true);
            return true;
        }

        var sign = KeySigns.Find(e->KeyPlace, e->KeySign);
        var isCommand = (e->Modifiers & ControlOrCommand) != 0 && (e->Modifiers & AnyAlt) == 0 && sign != Key.None;
        Typing.Strike(isCommand && !KeySigns.Edits(sign));
        if (!isCommand && !KeySigns.Edits(sign))
        {
            if (_source == TextSource.Keys)
                LetTextCome(true);
            return false;
        }

        if (e->IsRepeated == 0)
            Typing.Edit(e->KeyPlace, e->Modifiers);
        return true;
    }

    /// <summary>
    /// An X server's key, before an input method gets it. The library tells nothing of a key that it doesn't know, or that is none: such
    /// are what was joined with a dead key, and what other programs type.
    /// </summary>
    private static unsafe void NoteSystemKey(XQueue.Event* key)
    {
        NoteUsedKey();
        var isFree = key->Type == XQueue.Event.KeyPress && (key->KeyCode == 0 || _freeCodes!.Contains(key->KeyCode));
        if (_source == TextSource.Keys)
            LetTextCome(isFree);
        else if (key->Type == XQueue.Event.KeyPress && !isFree)
        {
            AskInputMethod(); // what it tells after this comes of this key
            _given = (XQueue.GetSign(key), Seconds);
            _isComposing = false;
        }

        if (isFree)
            Typing.Strike(isCommand: false);
    }

    /// <summary>Something else has come, and the library has not told of the key: the input method has kept it.</summary>
    private static void NoteUsedKey()
    {
        if (_given is { } key)
            Typing.Use(key.Sign);
        _given = null;
    }

    /// <summary>
    /// An X server's keys are all handled before the library reads what an input method has composed with them. So it has to read that
    /// before each key and press. Elsewhere things arrive in their order.
    /// </summary>
    private static void AskInputMethod()
    {
        if (_source != TextSource.All || _server == 0 || _isAsking)
            return;
        _isAsking = true;
        XQueue.HoldBack(_server, HearInputMethod);
        _isAsking = false;
    }

    /// <summary>
    /// The library gives a key to the game when an input method doesn't answer soon, and that one still has it. Then it composes with it.
    /// </summary>
    private static bool IsUsedAfterAll()
    {
        for (var end = Seconds + Patience; !_isComposing && Seconds < end; AskInputMethod())
            Thread.Sleep(5);
        return _isComposing;
    }

    private static void LetTextCome(bool may) => _ = SDL_EventState(TextWritten, may ? 1 : 0);

    [LibraryImport(Library)]
    private static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_SetTextInputRect(in Area place);

    [LibraryImport(Library)]
    private static partial byte SDL_EventState(uint type, int state);

    [LibraryImport(Library)]
    private static partial int SDL_GetWindowWMInfo(nint window, ref WindowSystem system);
}
