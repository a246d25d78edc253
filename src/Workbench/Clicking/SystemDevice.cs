using System.Runtime.InteropServices;

namespace Workbench;

/// <summary>
/// The X server's own pointer and keys, moved through its test extension. The game can't tell them from those of a person. They are one
/// for the whole server, so whoever needs them alone opens a <see cref="VirtualScreen"/>.
/// </summary>
public sealed partial class SystemDevice : IDisposable
{
    private const string X = "libX11.so.6", TestExtension = "libXtst.so.6";
    private const nuint ResourceManager = 23, String = 31;
    private const nuint Latin1End = 0x100, Unicode = 0x1000000;

    private readonly nint _server;

    private SystemDevice(nint server) => _server = server;

    /// <param name="display">The server's name, such as ":1"; without one, that of this program.</param>
    /// <returns>None where there is no X server that can be worked so.</returns>
    public static SystemDevice? Open(string? display = null)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(X, out _) || !NativeLibrary.TryLoad(TestExtension, out _))
            return null;
        var server = XOpenDisplay(display);
        if (server == 0)
            return null;
        if (XTestQueryExtension(server, out _, out _, out _, out _) != 0)
            return new SystemDevice(server);
        _ = XCloseDisplay(server);
        return null;
    }

    /// <summary>
    /// Moves as a remote hand does: only the window under the pointer, or the one that holds it, is told. Programs that ask the server for
    /// the pointer of the whole screen may miss it.
    /// </summary>
    /// <param name="x">Pixels of the screen, from its left.</param>
    /// <param name="y">Pixels of the screen, from its top.</param>
    public void MoveTo(int x, int y) => Finish(XWarpPointer(_server, 0, XDefaultRootWindow(_server), 0, 0, 0, 0, x, y));

    /// <param name="button">1 left, 2 middle, 3 right; 4 and 5 turn the wheel up and down.</param>
    public void Press(int button = 1) => Finish(XTestFakeButtonEvent(_server, (uint)button, 1, 0));

    public void Release(int button = 1) => Finish(XTestFakeButtonEvent(_server, (uint)button, 0, 0));

    /// <param name="keysym">The X server's name of the key: "Return", "space", "BackSpace", "Left", "a".</param>
    public void KeyDown(string keysym) => Strike(KeyOf(Named(keysym)), 1);

    public void KeyUp(string keysym) => Strike(KeyOf(Named(keysym)), 0);

    public void Tap(string keysym)
    {
        KeyDown(keysym);
        KeyUp(keysym);
    }

    /// <summary>Types what the keyboard has keys for, with Shift where it needs it.</summary>
    public void Type(string text)
    {
        foreach (var letter in text)
        {
            var symbol = letter < Latin1End ? letter : Unicode + letter;
            var key = KeyOf(symbol);
            var isShifted = XkbKeycodeToKeysym(_server, key, 0, 0) != symbol;
            if (isShifted)
                KeyDown("Shift_L");
            Strike(key, 1);
            Strike(key, 0);
            if (isShifted)
                KeyUp("Shift_L");
        }
    }

    /// <summary>Leaves settings on the screen, as a desktop does, for the programs that start from now on.</summary>
    /// <param name="resources">Such as "Xft.dpi: 192".</param>
    public void Tell(string resources)
    {
        _ = XChangeProperty(_server, XDefaultRootWindow(_server), ResourceManager, String, 8, 0, resources, resources.Length);
        _ = XSync(_server, 0);
    }

    public void Dispose() => _ = XCloseDisplay(_server);

    private static nuint Named(string keysym) => XStringToKeysym(keysym) is var symbol and not 0
        ? symbol
        : throw new ArgumentException($"The X server knows no key \"{keysym}\".");

    private byte KeyOf(nuint symbol) => XKeysymToKeycode(_server, symbol) is var key and not 0
        ? key
        : throw new ArgumentException($"The keyboard has no key for the symbol {symbol:X}.");

    private void Strike(byte key, int isDown) => Finish(XTestFakeKeyEvent(_server, key, isDown, 0));

    /// <summary>Returns when the server has told every program of it.</summary>
    private void Finish(int isSent)
    {
        if (isSent == 0)
            throw new InvalidOperationException("The X server refuses to move its devices.");
        _ = XSync(_server, 0);
    }

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint server);

    [LibraryImport(X)]
    private static partial int XSync(nint server, int discards);

    [LibraryImport(X)]
    private static partial nuint XDefaultRootWindow(nint server);

    [LibraryImport(X)]
    private static partial int XWarpPointer(nint server, nuint from, nuint to, int fromX, int fromY, uint fromWidth, uint fromHeight,
        int x, int y);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XChangeProperty(nint server, nuint window, nuint property, nuint type, int format, int mode, string data,
        int length);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XStringToKeysym(string name);

    [LibraryImport(X)]
    private static partial byte XKeysymToKeycode(nint server, nuint symbol);

    [LibraryImport(X)]
    private static partial nuint XkbKeycodeToKeysym(nint server, byte key, int group, int level);

    [LibraryImport(TestExtension)]
    private static partial int XTestQueryExtension(nint server, out int firstEvent, out int firstError, out int major, out int minor);

    [LibraryImport(TestExtension)]
    private static partial int XTestFakeButtonEvent(nint server, uint button, int isDown, nuint delay);

    [LibraryImport(TestExtension)]
    private static partial int XTestFakeKeyEvent(nint server, uint key, int isDown, nuint delay);
}
