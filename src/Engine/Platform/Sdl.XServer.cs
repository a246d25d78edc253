using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Platform;

// What is typed with an X server. The library handles all waiting keys, and only then reads what an input method has composed with them. So
// it is made to read that before each key and press. Elsewhere things arrive in their order.
internal static partial class Sdl
{
    private const uint SystemEvent = 0x201;

    /// <summary>
    /// In seconds: nearly what the library gives an input method to answer, how long it is waited for then, and how long keys go past one
    /// that still hasn't answered.
    /// </summary>
    private const double LongAnswer = 0.28, Patience = 1, Rest = 5;

    /// <summary>The largest scale that a desktop is believed.</summary>
    private const float LargestScale = 5;

    private static readonly Action HearInputMethod = SDL_PumpEvents;

    /// <summary>The connection; none where there is another system.</summary>
    private static nint _server;

    /// <summary>How much larger the server's desktop wants everything.</summary>
    private static float _serverScale = 1;

    /// <summary>The codes of the keys that bore nothing at the start.</summary>
    private static HashSet<int>? _freeCodes;

    /// <summary>The last key, and whether it was let go before. The library takes a quick second press for a repeat.</summary>
    private static (int Code, bool IsNew) _down;

    /// <summary>What the key bears that an input method was given, and when; nothing once it is known whether it keeps it.</summary>
    private static (string Sign, double At)? _given;

    /// <summary>It has composed something since.</summary>
    private static bool _isComposing;

    private static bool _isAsking;

    /// <summary>Keys go past an input method that hangs until then. It is 0 when the last key was answered.</summary>
    private static double _restsUntil;

    private static bool _hasAnsweredLate;

    private static bool Rests => Seconds < _restsUntil;

    private static double Seconds => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    [StructLayout(LayoutKind.Sequential, Size = 72)]
    private struct WindowSystem
    {
        public const int X = 2;

        public int Version;
        public int Kind;
        public nint Server;
    }

    /// <param name="window">Any of the library's.</param>
    public static void FindServer(nint window)
    {
        var system = new WindowSystem { Version = 2 };
        _server = SDL_GetWindowWMInfo(window, ref system) != 0 && system.Kind == WindowSystem.X ? system.Server : 0;
        _serverScale = _server == 0 ? 1 : ReadScale(XQueue.GetResource(_server, "Xft", "dpi"));
        if (_server != 0)
            _freeCodes ??= XQueue.FindFreeCodes(_server);
    }

    /// <param name="dpi">Anybody may have written it, and anything.</param>
    private static float ReadScale(string? dpi)
    {
        _ = float.TryParse(dpi, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
        return number / OrdinaryDpi is >= 1 and <= LargestScale and var scale ? scale : 1;
    }

    /// <summary>The library passes on what the server says.</summary>
    private static void HearServer(bool hears) => _ = SDL_EventState(SystemEvent, hears && _server != 0 ? 1 : 0);

    /// <summary>What the server says comes here before an input method gets it.</summary>
    private static unsafe void NoteServer(XQueue.Event* e)
    {
        NoteUsedKey();
        if (e->Type == XQueue.Event.KeyRelease && e->KeyCode == _down.Code)
            _down = default;
        var isAsked = _source == TextSource.All && !Rests;
        LetTextCome(isAsked);
        if (e->Type != XQueue.Event.KeyPress)
            return;
        _down = (e->KeyCode, _down.Code != e->KeyCode);
        if (e->KeyCode == 0 || _freeCodes!.Contains(e->KeyCode))
        {
            // The library itself won't tell of such a key: it joins a letter with a dead key, or another program types with it.
            Typing.Strike(isCommand: false);
            LetTextCome(true);
        }
        else if (isAsked)
        {
            AskInputMethod(); // what it tells from now on comes of this key
            _given = (XQueue.GetSign(e), Seconds);
            _isComposing = false;
        }
    }

    /// <summary>Something else has come, and the library has not told of the key: the input method has kept it.</summary>
    private static void NoteUsedKey()
    {
        if (_given is { } key)
        {
            Typing.Use(key.Sign);
            _restsUntil = 0;
        }

        _given = null;
    }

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
    private static bool IsUsedAfterAll(double givenAt)
    {
        var patience = _restsUntil == 0 ? Patience : 0; // one that hung before is not waited for again
        _restsUntil = 0;
        if (Seconds - givenAt < LongAnswer)
            return false;
        for (var end = Seconds + patience; !_isComposing && Seconds < end; AskInputMethod())
            Thread.Sleep(5);
        if (_isComposing)
            return true;
        // What is composed counts as typed. The input method is told to forget it, and says so when it is back.
        Typing.Leave();
        TakeText(_source);
        _restsUntil = Seconds + Rest;
        return false;
    }

    /// <summary>An input method that hung may answer after all. Then it gets the keys again.</summary>
    private static void HearLateAnswer()
    {
        if (_source != TextSource.All || !Rests)
            return;
        LetTextCome(true);
        _hasAnsweredLate = false;
        AskInputMethod();
        LetTextCome(false);
        if (!_hasAnsweredLate)
            return;
        _restsUntil = 0;
        TakeText(_source);
    }

    /// <summary>What an input method that hung makes of its last keys comes too late: they have written themselves.</summary>
    private static bool IsLate()
    {
        var isLate = _isAsking && Rests;
        _hasAnsweredLate |= isLate;
        return isLate;
    }

    [LibraryImport(Library)]
    private static partial int SDL_GetWindowWMInfo(nint window, ref WindowSystem system);
}
