using System.Reflection;
using System.Runtime.CompilerServices;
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

    private const uint MouseDown = 0x401, MouseIsOver = 0x400;

    /// <summary>The head of the library's event for mouse buttons.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct ButtonEvent
    {
        public uint Type;
        public uint Time;
        public uint Window;
        public uint Mouse;
        public byte Button;
    }

    private static int _struck;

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

    public static void Maximise(nint window) => SDL_MaximizeWindow(window);

    public static void Restore(nint window) => SDL_RestoreWindow(window);

    /// <summary>Is the pointer over the window, or held by a drag that began there?</summary>
    public static bool HasMouse(nint window) => (SDL_GetWindowFlags(window) & MouseIsOver) != 0;

    /// <summary>The sizes and rates that the first screen can show.</summary>
    public static IEnumerable<DisplayMode> Modes()
    {
        for (int i = 0, count = SDL_GetNumDisplayModes(0); i < count; i++)
            if (SDL_GetDisplayMode(0, i, out var mode) == 0)
                yield return mode;
    }

    /// <summary>From now on <see cref="TakeStruck"/> knows every press of a mouse button, however short.</summary>
    public static unsafe void WatchButtons() => SDL_AddEventWatch(&Note, 0);

    /// <summary>The buttons that went down since the last call: bit 0 left, 1 middle, 2 right.</summary>
    public static int TakeStruck() => Interlocked.Exchange(ref _struck, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int Note(nint data, ButtonEvent* e)
    {
        if (e->Type == MouseDown && e->Button is >= 1 and <= 3)
            Interlocked.Or(ref _struck, 1 << (e->Button - 1));
        return 0;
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
    private static unsafe partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, ButtonEvent*, int> filter, nint data);

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    private static partial void SDL_MaximizeWindow(nint window);

    [LibraryImport(Library)]
    private static partial void SDL_RestoreWindow(nint window);

    [LibraryImport(Library)]
    private static partial int SDL_GetNumDisplayModes(int display);

    [LibraryImport(Library)]
    private static partial int SDL_GetDisplayMode(int display, int index, out DisplayMode mode);
}
