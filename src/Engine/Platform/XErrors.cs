using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// The X library ends the program at the first call that its server refuses, such as one for a picture without a driver. Here the call
/// fails like any other, and whoever made it can tell the player.
/// </summary>
internal static class XErrors
{
    private const string Library = "libX11.so.6";

    /// <summary>One without which no window can be opened on Linux, whether or not there is a screen.</summary>
    public static string? MissingLibrary =>
        OperatingSystem.IsLinux() ? Array.Find([Library, "libXext.so.6"], name => !NativeLibrary.TryLoad(name, out _)) : null;

    public static unsafe void EndNoProgram()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out var library)
            && NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, nint, int>, nint>)setHandler)(&PassOver);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int PassOver(nint display, nint error) => 0;
}
