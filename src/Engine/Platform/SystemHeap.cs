using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The memory outside the collector's heap: decoded pictures and music, and all that a software renderer holds.</summary>
internal static class SystemHeap
{
    private const string Library = "libc.so.6";
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;
    private const int LargeBlock = 256 << 10;
    private const int SecondsOfDecoding = 8;

    /// <summary>Holds what a software renderer takes and frees in every frame. Returning that each time halves the frame rate.</summary>
    private const int Reserve = 16 << 20;

    /// <summary>Many threads decode pictures, but seldom ask for room at the same time.</summary>
    private const int Arenas = 2;

    private static readonly bool IsGnu = OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad(Library, out var library) && NativeLibrary.TryGetExport(library, "malloc_trim", out _);

    /// <summary>
    /// Left alone, the C library of Linux keeps freed blocks of up to 32 MB for each thread that has had one, and smaller ones in an
    /// arena of each thread.
    /// </summary>
    public static void ReturnLargeBlocksAtOnce()
    {
        if (!IsGnu)
            return;
        _ = SetOption(MapThreshold, LargeBlock);
        _ = SetOption(TrimThreshold, Reserve);
        _ = SetOption(MostArenas, Arenas);
    }

    /// <summary>Returns the gaps between the small blocks to the system: now, and when the new scene's pictures are decoded.</summary>
    public static async Task TrimForScene()
    {
        if (!IsGnu)
            return;
        _ = Trim(0);
        await Task.Delay(SecondsOfDecoding * 1000);
        _ = Trim(0);
    }

    [DllImport(Library, EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);

    [DllImport(Library, EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint kept);
}
