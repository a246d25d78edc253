using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The calls into the sound library that comes with MonoGame. Those that not every such library has are found by name.</summary>
internal static unsafe partial class OpenAl
{
    // The library's own numbers.
    public const int Connected = 0x313, DeviceClock = 0x1600, DefaultDeviceChanged = 0x19D6, PlaybackDevice = 0x19D4;
    public const int Pitch = 0x1003, Buffer = 0x1009, Gain = 0x100A, SourceState = 0x1010, Playing = 0x1012;
    public const int BuffersQueued = 0x1015, BuffersProcessed = 0x1016, Stereo16 = 0x1103;

    private const string Library = "openal";

    /// <summary>Opens the device that the system prefers; 0 when there is none.</summary>
    /// <remarks>
    /// On Linux the library chooses among the sound services at its first call, and never again. So it is let go of when it found none, and
    /// loaded anew the next time.
    /// </remarks>
    public static nint OpenDevice()
    {
        if (!NativeLibrary.TryLoad(Library, typeof(OpenAl).Assembly, null, out var library))
            return 0;
        var open = (delegate* unmanaged[Cdecl]<nint, nint>)NativeLibrary.GetExport(library, "alcOpenDevice");
        var device = open(0);
        if (device == 0 && OperatingSystem.IsLinux())
            NativeLibrary.Free(library);
        return device;
    }

    /// <summary>
    /// For a game that ends while a sound service leaves a call unanswered. On Linux the libraries take leave of each other at the end, and
    /// abort the program over such a call.
    /// </summary>
    public static void EndWithoutGoodbye()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "on_exit", out var onExit) && NativeLibrary.TryGetExport(library, "_exit", out var end))
        {
            _ = ((delegate* unmanaged[Cdecl]<nint, nint, int>)onExit)(end, 0);
        }
    }

    /// <param name="device">0 for a call that belongs to no device.</param>
    /// <param name="extension">Brings the call.</param>
    /// <param name="name">Of the call.</param>
    /// <returns>0 when the library doesn't have it.</returns>
    public static nint Find(nint device, string extension, string name) =>
        alcIsExtensionPresent(device, extension) != 0 ? alcGetProcAddress(device, name) : 0;

    [LibraryImport(Library)]
    public static partial byte alcCloseDevice(nint device);

    [LibraryImport(Library)]
    public static partial nint alcCreateContext(nint device, nint attributes);

    [LibraryImport(Library)]
    public static partial void alcDestroyContext(nint context);

    [LibraryImport(Library)]
    public static partial byte alcMakeContextCurrent(nint context);

    [LibraryImport(Library)]
    public static partial void alcGetIntegerv(nint device, int what, int count, ref int value);

    [LibraryImport(Library)]
    public static partial int alGetError();

    [LibraryImport(Library)]
    public static partial void alGenSources(int count, out uint source);

    [LibraryImport(Library)]
    public static partial void alDeleteSources(int count, in uint source);

    [LibraryImport(Library)]
    public static partial void alGenBuffers(int count, out uint buffer);

    [LibraryImport(Library)]
    public static partial void alDeleteBuffers(int count, in uint buffer);

    [LibraryImport(Library)]
    public static partial void alBufferData(uint buffer, int format, ReadOnlySpan<short> samples, int size, int rate);

    [LibraryImport(Library)]
    public static partial void alSourceQueueBuffers(uint source, int count, in uint buffer);

    [LibraryImport(Library)]
    public static partial void alSourceUnqueueBuffers(uint source, int count, out uint buffer);

    [LibraryImport(Library)]
    public static partial void alSourcePlay(uint source);

    [LibraryImport(Library)]
    public static partial void alSourcePause(uint source);

    [LibraryImport(Library)]
    public static partial void alSourceStop(uint source);

    [LibraryImport(Library)]
    public static partial void alSourcei(uint source, int what, int value);

    [LibraryImport(Library)]
    public static partial void alSourcef(uint source, int what, float value);

    [LibraryImport(Library)]
    public static partial void alGetSourcei(uint source, int what, out int value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial byte alcIsExtensionPresent(nint device, string name);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint alcGetProcAddress(nint device, string name);
}
