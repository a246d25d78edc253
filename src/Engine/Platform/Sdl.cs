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

    /// <summary>The sizes and rates that the first screen can show.</summary>
    public static IEnumerable<DisplayMode> Modes()
    {
        for (int i = 0, count = SDL_GetNumDisplayModes(0); i < count; i++)
            if (SDL_GetDisplayMode(0, i, out var mode) == 0)
                yield return mode;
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
    private static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial void SDL_MaximizeWindow(nint window);

    [LibraryImport(Library)]
    private static partial void SDL_RestoreWindow(nint window);

    [LibraryImport(Library)]
    private static partial int SDL_GetNumDisplayModes(int display);

    [LibraryImport(Library)]
    private static partial int SDL_GetDisplayMode(int display, int index, out DisplayMode mode);
}
