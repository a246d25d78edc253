using System.Runtime.InteropServices;

namespace Engine.Platform;

// What is typed, from keys as from input methods.
internal static partial class Sdl
{
    private const uint TextComposed = 0x302, TextWritten = 0x303, LongTextComposed = 0x305;
    private const byte FocusGained = 12, FocusLost = 13;
    private const int ControlOrCommand = 0xCC0, AnyAlt = 0x300;

    /// <summary>The modifiers by their bits in an event, with their places on the keyboard.</summary>
    private static readonly (int Bit, int Place, Key Key)[] Modifiers =
    [
        (0x1, 225, Key.LeftShift), (0x2, 229, Key.RightShift), (0x40, 224, Key.LeftControl), (0x80, 228, Key.RightControl),
        (0x100, 226, Key.LeftAlt), (0x200, 230, Key.RightAlt), (0x400, 227, Key.LeftCommand), (0x800, 231, Key.RightCommand),
    ];

    private static TextSource _source;
    private static bool _hasNewFocus;

    /// <summary>While text is taken, every deed waits here for its turn.</summary>
    public static TypingOrder Typing { get; private set; } = new(wasDown: (_, _) => false, tellsUsedKeys: false);

    /// <summary>The library can't keep input methods out on macOS and Wayland, or would take no text at all.</summary>
    public static bool AlwaysComposes => _server == 0 && !OperatingSystem.IsWindows();

    /// <summary>Must come before the library starts.</summary>
    public static void PrepareText()
    {
        SDL_SetHint("SDL_IME_SHOW_UI", "1"); // the list of candidates, which is the system's own
        SDL_SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1"); // else long texts come in pieces
    }

    /// <summary>A new window begins with nothing typed. The library takes text from its start, so it is told not to.</summary>
    /// <param name="wasDown">Was the game told in the last frame that a key or button is down?</param>
    public static void StartTyping(Func<TypingOrder.Kind, int, bool> wasDown)
    {
        Typing = new TypingOrder(wasDown, tellsUsedKeys: OperatingSystem.IsMacOS());
        TakeText(TextSource.None);
    }

    /// <summary>The input method forgets what it composes.</summary>
    public static void TakeText(TextSource source)
    {
        _source = source == TextSource.Keys && AlwaysComposes ? TextSource.All : source;
        Typing.Drop();
        SDL_StopTextInput();
        if (_source == TextSource.All || _source == TextSource.Keys && OperatingSystem.IsLinux())
            SDL_StartTextInput(); // it also opens the keyboard of a device that has none
        if (_source == TextSource.Keys)
            LetTextCome(!OperatingSystem.IsLinux());
        HearServer(_source != TextSource.None);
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
        HearLateAnswer();
        var (typed, last) = Typing.Take(fromKeys: _source == TextSource.Keys);
        if (last != default)
            _heldWith = last.Modifiers;
        if (last.Kind == TypingOrder.Kind.Press)
            Strike(last.Number, last.At);
        if (last.Kind == TypingOrder.Kind.Key)
        {
            if ((last.Modifiers & ControlOrCommand) != 0)
                KeepLetters();
            (StruckKeys[last.Number], KeptKeys[last.Number]) = (true, false);
        }

        return typed;
    }

    /// <summary>A letter that was written in the frame of a command must not become one, too.</summary>
    private static void KeepLetters()
    {
        for (var place = 0; place < KeyPlaces; place++)
            if (StruckKeys[place] && KeySigns.Find(place, GetSign(place)) is >= Key.A and <= Key.Z)
                (StruckKeys[place], KeptKeys[place]) = (false, true);
    }

    /// <summary>Puts an event into the order of what is typed.</summary>
    /// <returns>True when it is a key or press that waits there, or was an input method's.</returns>
    private static unsafe bool NoteTyping(Event* e)
    {
        switch (e->Type)
        {
            case SystemEvent when _source != TextSource.None:
                NoteServer((XQueue.Event*)(e->Message + 8));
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
            case TextWritten:
                Write(Marshal.PtrToStringUTF8((nint)(&e->Text)) ?? "");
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
            Typing.Press(e->Button, (e->X, e->Y), SDL_GetModState());
            return true;
        }

        return e->Type == KeyDown && NoteKey(e);
    }

    private static void Compose(string text)
    {
        if (_source != TextSource.All || IsLate())
            return;
        NoteUsedKey();
        _isComposing |= text != "";
        Typing.Compose(text);
    }

    private static void Write(string text)
    {
        if (_source == TextSource.None || IsLate())
            return;
        NoteUsedKey();
        Typing.Write(text);
        if (_source == TextSource.Keys && OperatingSystem.IsLinux() || Rests)
            LetTextCome(false);
    }

    private static unsafe bool NoteKey(Event* e)
    {
        var given = _given;
        _given = null;
        if (e->KeyPlace is < 0 or >= KeyPlaces || IsModifier(e->KeyPlace))
            return false;
        AskInputMethod();
        if (given is { } late && IsUsedAfterAll(late.At))
        {
            Typing.Use(late.Sign);
            Typing.Strike(isCommand: true);
            return true;
        }

        var sign = KeySigns.Find(e->KeyPlace, e->KeySign);
        var isCommand = (e->Modifiers & ControlOrCommand) != 0 && (e->Modifiers & AnyAlt) == 0 && sign != Key.None;
        Typing.Strike(isCommand && !KeySigns.Edits(sign));
        if (!isCommand && !KeySigns.Edits(sign))
        {
            if (_source != TextSource.None)
                LetTextCome(true);
            return false;
        }

        if (e->IsRepeated == 0 || _down.IsNew)
            Typing.Edit(e->KeyPlace, e->Modifiers);
        return true;
    }

    private static bool IsModifier(int place) => Array.Exists(Modifiers, modifier => modifier.Place == place);

    private static void LetTextCome(bool may) => _ = SDL_EventState(TextWritten, may ? 1 : 0);

    [LibraryImport(Library)]
    private static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_SetTextInputRect(in Area place);

    [LibraryImport(Library)]
    private static partial byte SDL_EventState(uint type, int state);
}
