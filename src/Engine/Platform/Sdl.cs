using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Calls into the windowing library under MonoGame, for what MonoGame does not pass on.</summary>
internal static partial class Sdl
{
    private const string Library = "SDL2";

    [StructLayout(LayoutKind.Sequential)]
    public struct DisplayMode
    {
        public uint Format;
        public int Width;
        public int Height;
        public int Rate;
        public nint Driver;
    }

    private const float OrdinaryDpi = 96;
    private const uint MouseIsOver = 0x400, HiddenOrMinimized = 0x48, IsMaximized = 0x80, ErrorBox = 0x10;

    [StructLayout(LayoutKind.Sequential)]
    private struct Locale
    {
        public nint Language;
        public nint Country;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Area
    {
        public int X;
        public int Y;
        public int Width;
        public int Height;
    }

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Resolve);

    public static string Clipboard
    {
        get
        {
            var text = SDL_GetClipboardText();
            try { return Marshal.PtrToStringUTF8(text) ?? ""; }
            finally { SDL_free(text); }
        }
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Without a screen that answers, the library quietly draws where nobody can see it.</summary>
    public static bool DrawsNowhere => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) is null or "offscreen" or "dummy";

    public static bool IsOutOfSight(nint window) => (SDL_GetWindowFlags(window) & HiddenOrMinimized) != 0;

    public static bool IsMaximised(nint window) => (SDL_GetWindowFlags(window) & IsMaximized) != 0;

    /// <summary>Frees all that the graphics device holds. Nothing can be drawn afterwards.</summary>
    public static void DeleteDrawingContext() => SDL_GL_DeleteContext(SDL_GL_GetCurrentContext());

    public static void SetLeastSize(nint window, int width, int height) => SDL_SetWindowMinimumSize(window, width, height);

    /// <param name="pixels">Red, green, blue and alpha, row by row from the top.</param>
    public static unsafe void SetIcon(nint window, byte[] pixels, int width, int height)
    {
        fixed (byte* first = pixels)
        {
            var surface = SDL_CreateRGBSurfaceFrom(first, width, height, 32, width * 4, 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
            SDL_SetWindowIcon(window, surface);
            SDL_FreeSurface(surface);
        }
    }

    public static void ShowError(string title, string text) => _ = SDL_ShowSimpleMessageBox(ErrorBox, title, text, 0);

    /// <summary>The languages that the user has set in the system, such as "de" or "zh-TW", the favorite first.</summary>
    public static unsafe List<string> ReadLocales()
    {
        var locales = new List<string>();
        var first = SDL_GetPreferredLocales();
        for (var locale = first; locale is not null && locale->Language != 0; locale++)
            locales.Add($"{Marshal.PtrToStringUTF8(locale->Language)}-{Marshal.PtrToStringUTF8(locale->Country)}".TrimEnd('-'));
        SDL_free((nint)first);
        return locales;
    }

    public static void Maximise(nint window) => SDL_MaximizeWindow(window);

    public static void Restore(nint window) => SDL_RestoreWindow(window);

    /// <summary>
    /// Of the screen that shows the window, or of the first one. X has one for all its screens. Other systems than it and Windows enlarge
    /// the picture by themselves.
    /// </summary>
    public static float GetScale(nint window = 0)
    {
        if (!OperatingSystem.IsWindows())
            return _serverScale;
        var screen = window == 0 ? 0 : Math.Max(0, SDL_GetWindowDisplayIndex(window));
        return SDL_GetDisplayDPI(screen, 0, out var dpi, 0) == 0 ? Math.Max(1, dpi / OrdinaryDpi) : 1;
    }

    /// <summary>What the system's own bars leave of the window's screen, without the window's frame as far as it is known.</summary>
    public static Vector2 GetRoom(nint window) =>
        FindRoom(window) is { } room ? new(room.Width, room.Height) : new(float.PositiveInfinity);

    /// <summary>Moves the window to where it has this middle, or as near to it as its screen has room.</summary>
    public static void Centre(nint window, int x, int y)
    {
        SDL_GetWindowSize(window, out var width, out var height);
        (x, y) = (x - width / 2, y - height / 2);
        if (FindRoom(window) is { } room)
        {
            x = Math.Max(room.X, Math.Min(x, room.X + room.Width - width));
            y = Math.Max(room.Y, Math.Min(y, room.Y + room.Height - height));
        }

        SDL_SetWindowPosition(window, x, y);
    }

    /// <summary>
    /// The pointer in the window, from its upper left corner, also beyond its edges while a button is held. The place on the whole screen,
    /// which MonoGame asks for, may stand still then.
    /// </summary>
    /// <param name="held">Bit 0 is the left button, 1 the middle, 2 the right one.</param>
    public static (int X, int Y) GetMouse(out int held)
    {
        held = (int)SDL_GetMouseState(out var x, out var y) & 7;
        for (var button = 1; button <= 3; button++)
            if (Typing.IsWaiting(TypingOrder.Kind.Press, button))
                held &= ~(1 << (button - 1));
        return (x, y);
    }

    /// <summary>The pointer on the whole screen.</summary>
    public static (int X, int Y) FindPointer()
    {
        if (_server != 0)
            return XQueue.FindPointer(_server); // the library may know an older place
        _ = SDL_GetGlobalMouseState(out var x, out var y);
        return (x, y);
    }

    /// <summary>Also where it is already: the library learns only by a move where it is now in a window that has changed.</summary>
    public static void PutPointer((int X, int Y) place)
    {
        _ = SDL_WarpMouseGlobal(place.X, place.Y);
        SDL_PumpEvents();
    }

    /// <summary>Is the pointer over the window, or held by a drag that began there?</summary>
    public static bool HasMouse(nint window) => (SDL_GetWindowFlags(window) & MouseIsOver) != 0;

    /// <summary>The sizes and rates that the first screen can show.</summary>
    public static IEnumerable<DisplayMode> Modes()
    {
        for (int i = 0, count = SDL_GetNumDisplayModes(0); i < count; i++)
            if (SDL_GetDisplayMode(0, i, out var mode) == 0)
                yield return mode;
    }

    private static Area? FindRoom(nint window)
    {
        if (SDL_GetDisplayUsableBounds(Math.Max(0, SDL_GetWindowDisplayIndex(window)), out var free) != 0)
            return null;
        _ = SDL_GetWindowBordersSize(window, out var top, out var left, out var bottom, out var right);
        return new Area { X = free.X + left, Y = free.Y + top, Width = free.Width - left - right, Height = free.Height - top - bottom };
    }

    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Library)
            return 0;
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, assembly, path);
    }

    [LibraryImport(Library)]
    private static partial nint SDL_GetClipboardText();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library)]
    private static partial nint SDL_GetCurrentVideoDriver();

    [LibraryImport(Library)]
    private static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    private static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    private static partial void SDL_SetWindowPosition(nint window, int x, int y);

    [LibraryImport(Library)]
    private static unsafe partial nint SDL_CreateRGBSurfaceFrom(byte* pixels, int width, int height, int depth, int pitch,
        uint red, uint green, uint blue, uint alpha);

    [LibraryImport(Library)]
    private static partial void SDL_SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library)]
    private static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SDL_ShowSimpleMessageBox(uint flags, string title, string text, nint window);

    [LibraryImport(Library)]
    private static unsafe partial Locale* SDL_GetPreferredLocales();

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial uint SDL_GetMouseState(out int x, out int y);

    [LibraryImport(Library)]
    private static partial uint SDL_GetGlobalMouseState(out int x, out int y);

    [LibraryImport(Library)]
    private static partial int SDL_WarpMouseGlobal(int x, int y);

    [LibraryImport(Library)]
    private static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    private static partial nint SDL_GL_GetCurrentContext();

    [LibraryImport(Library)]
    private static partial void SDL_GL_DeleteContext(nint context);

    [LibraryImport(Library)]
    private static partial void SDL_MaximizeWindow(nint window);

    [LibraryImport(Library)]
    private static partial void SDL_RestoreWindow(nint window);

    [LibraryImport(Library)]
    private static partial int SDL_GetWindowDisplayIndex(nint window);

    [LibraryImport(Library)]
    private static partial int SDL_GetDisplayDPI(int display, nint diagonal, out float across, nint down);

    [LibraryImport(Library)]
    private static partial int SDL_GetDisplayUsableBounds(int display, out Area area);

    [LibraryImport(Library)]
    private static partial int SDL_GetWindowBordersSize(nint window, out int top, out int left, out int bottom, out int right);

    [LibraryImport(Library)]
    private static partial int SDL_GetNumDisplayModes(int display);

    [LibraryImport(Library)]
    private static partial int SDL_GetDisplayMode(int display, int index, out DisplayMode mode);
}
