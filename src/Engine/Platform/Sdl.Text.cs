using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Platform;

// What is typed, from keys as from input methods.
internal static partial class Sdl
{
    private const uint TextComposed = 0x302, TextWritten = 0x303, LongTextComposed = 0x305;
    private const byte FocusLost = 13;
    private const int ControlOrCommand = 0xCC0, AnyAlt = 0x300;

    /// <summary>The modifiers by their bits in an event, with their places on the keyboard.</summary>
    private static readonly (int Bit, int Place)[] Modifiers =
        [(0x1, 225), (0x2, 229), (0x40, 224), (0x80, 228), (0x100, 226), (0x200, 230), (0x400, 227), (0x800, 231)];

    /// <summary>In seconds: nearly what the library gives an input method to answer.</summary>
    private const double LongAnswer = 0.28;

    private static bool _takesText;
    private static double _heardAt;

    /// <summary>While text is taken, every deed waits here for its turn.</summary>
    public static TypingOrder Typing { get; private set; } = new();

    private static double Seconds => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>Must come before the library starts.</summary>
    public static void PrepareText()
    {
        SDL_SetHint("SDL_IME_SHOW_UI", "1"); // the list of candidates, which is the system's own
        SDL_SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1"); // else long texts come in pieces
    }

    /// <summary>A new window begins with nothing typed. The library takes text from its start, so it is told not to.</summary>
    public static void StartTyping()
    {
        Typing = new TypingOrder(tellsUsedKeys: OperatingSystem.IsMacOS());
        TakeText(false);
    }

    public static void TakeText(bool takes)
    {
        _takesText = takes;
        if (takes)
        {
            SDL_StartTextInput();
            return;
        }

        SDL_StopTextInput(); // the input method forgets what it composes
        Typing.Drop();
    }

    /// <summary>Where the caret stands, in pixels from the window's upper left corner.</summary>
    public static void SetCaret(int x, int y, int width, int height) =>
        SDL_SetTextInputRect(new Area { X = x, Y = y, Width = width, Height = height });

    /// <summary>The characters of this frame. The key or button that comes after them goes down now.</summary>
    public static string TakeTyped()
    {
        var (typed, last) = Typing.Take(_heardAt = Seconds);
        if (last.Kind == TypingOrder.Kind.Press)
            Strike(last.Number, last.At);
        if (last.Kind == TypingOrder.Kind.Key)
        {
            StruckKeys[last.Number] = true;
            foreach (var (bit, place) in Modifiers)
                StruckKeys[place] |= (last.Modifiers & bit) != 0;
        }

        return typed;
    }

    /// <summary>Puts an event into the order of what is typed. True when it is a press that waits there.</summary>
    private static unsafe bool NoteTyping(Event* e)
    {
        var isLate = Seconds - _heardAt > LongAnswer;
        _heardAt = Seconds;
        switch (e->Type)
        {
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
                if (_takesText)
                    Typing.Write(Marshal.PtrToStringUTF8((nint)(&e->Text)) ?? "");
                return false;
            case WindowChange when e->WindowChange == FocusLost:
                Typing.Leave();
                return false;
        }

        if (!_takesText && Typing.IsEmpty)
            return false;
        if (e->Type == MouseDown && e->Button is >= 1 and <= 3)
        {
            Typing.Press(e->Button, (e->X, e->Y));
            return true;
        }

        return e->Type == KeyDown && WaitsForTurn(e, isLate);
    }

    private static void Compose(string text)
    {
        if (_takesText)
            Typing.Compose(text);
    }

    private static unsafe bool WaitsForTurn(Event* e, bool isLate)
    {
        if (e->KeyPlace is < 0 or >= KeyPlaces || Array.Exists(Modifiers, modifier => modifier.Place == e->KeyPlace))
            return false;
        var key = KeySigns.Find(e->KeyPlace, e->KeySign);
        var isCommand = (e->Modifiers & ControlOrCommand) != 0 && (e->Modifiers & AnyAlt) == 0;
        var edits = KeySigns.Edits(key) || isCommand && key != Key.None;
        if (!edits || e->IsRepeated == 0)
            Typing.Strike(e->KeyPlace, e->Modifiers, writes: !KeySigns.Edits(key), edits, isLate, _heardAt);
        return edits;
    }

    [LibraryImport(Library)]
    private static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    private static partial void SDL_SetTextInputRect(in Area place);
}
