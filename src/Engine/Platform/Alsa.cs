using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The library under all sound of Linux. Without a device it writes several lines to the console at every look for one.</summary>
internal static class Alsa
{
    private static bool _isTold;

    public static unsafe void SayNothing()
    {
        if (_isTold)
            return;
        _isTold = true;
        if (NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&PassOver);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void PassOver(nint file, int line, nint function, int error, nint format)
    {
    }
}
