using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// The calls into the sound library that comes with MonoGame. On Linux it looks for the sound services at its first call, and never again.
/// So it is loaded anew for each device, and every call is found by its name.
/// </summary>
internal sealed unsafe partial class OpenAl(nint library)
{
    // The library's own numbers.
    public const int Connected = 0x313, DeviceClock = 0x1600, DefaultDeviceChanged = 0x19D6, PlaybackDevice = 0x19D4;
    public const int Pitch = 0x1003, Buffer = 0x1009, Gain = 0x100A, SourceState = 0x1010, Playing = 0x1012;
    public const int BuffersQueued = 0x1015, BuffersProcessed = 0x1016;

    private const int Stereo16 = 0x1103;

    private readonly nint _openDevice = Get(library, "alcOpenDevice"), _closeDevice = Get(library, "alcCloseDevice");
    private readonly nint _createContext = Get(library, "alcCreateContext"), _destroyContext = Get(library, "alcDestroyContext");
    private readonly nint _makeContextCurrent = Get(library, "alcMakeContextCurrent"), _getIntegers = Get(library, "alcGetIntegerv");
    private readonly nint _hasExtension = Get(library, "alcIsExtensionPresent"), _find = Get(library, "alcGetProcAddress");
    private readonly nint _getError = Get(library, "alGetError");
    private readonly nint _newSources = Get(library, "alGenSources"), _deleteSources = Get(library, "alDeleteSources");
    private readonly nint _newBuffers = Get(library, "alGenBuffers"), _deleteBuffers = Get(library, "alDeleteBuffers");
    private readonly nint _fill = Get(library, "alBufferData");
    private readonly nint _queue = Get(library, "alSourceQueueBuffers"), _unqueue = Get(library, "alSourceUnqueueBuffers");
    private readonly nint _play = Get(library, "alSourcePlay"), _pause = Get(library, "alSourcePause");
    private readonly nint _stop = Get(library, "alSourceStop");
    private readonly nint _setInteger = Get(library, "alSourcei"), _setFloat = Get(library, "alSourcef");
    private readonly nint _getInteger = Get(library, "alGetSourcei");

    public static bool IsThere
    {
        get
        {
            SayNothing();
            var library = Load();
            library?.LetGo();
            return library is not null;
        }
    }

    /// <summary>Null when it isn't there.</summary>
    public static OpenAl? Load() =>
        NativeLibrary.TryLoad("openal", typeof(OpenAl).Assembly, null, out var library) ? new OpenAl(library) : null;

    /// <summary>
    /// Left alone, the library writes lines to the console for each device that goes, and often at every look for one. It reads the
    /// system's variables when it is loaded, so this comes before, and before another thread could read them.
    /// </summary>
    public static void SayNothing()
    {
        const string name = "ALSOFT_LOGLEVEL";
        if (!OperatingSystem.IsWindows())
            _ = SetVariable(name, "0", 0);
        else if (Environment.GetEnvironmentVariable(name) is null)
            Environment.SetEnvironmentVariable(name, "0"); // only there the library sees it
    }

    /// <summary>
    /// For a game that ends while a sound service leaves a call unanswered. On Linux the libraries take leave of each other at the end, and
    /// abort the program over such a call.
    /// </summary>
    public static void EndWithoutGoodbye()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var system)
            && NativeLibrary.TryGetExport(system, "on_exit", out var onExit) && NativeLibrary.TryGetExport(system, "_exit", out var end))
        {
            _ = ((delegate* unmanaged[Cdecl]<nint, nint, int>)onExit)(end, 0);
        }
    }

    /// <summary>No call may follow.</summary>
    public void LetGo()
    {
        if (OperatingSystem.IsLinux())
            NativeLibrary.Free(library);
    }

    /// <summary>The device that the system prefers; 0 when there is none.</summary>
    public nint OpenDevice() => ((delegate* unmanaged[Cdecl]<nint, nint>)_openDevice)(0);

    public void CloseDevice(nint device) => ((delegate* unmanaged[Cdecl]<nint, byte>)_closeDevice)(device);

    public nint CreateContext(nint device) => ((delegate* unmanaged[Cdecl]<nint, nint, nint>)_createContext)(device, 0);

    public void DestroyContext(nint context) => ((delegate* unmanaged[Cdecl]<nint, void>)_destroyContext)(context);

    public bool MakeContextCurrent(nint context) => ((delegate* unmanaged[Cdecl]<nint, byte>)_makeContextCurrent)(context) != 0;

    /// <summary>What the device tells, or <paramref name="otherwise"/> where the library doesn't know such a thing.</summary>
    public int Ask(nint device, int what, int otherwise)
    {
        ((delegate* unmanaged[Cdecl]<nint, int, int, int*, void>)_getIntegers)(device, what, 1, &otherwise);
        return otherwise;
    }

    /// <summary>A call that not every such library has; 0 when this one hasn't.</summary>
    /// <param name="device">0 for a call that belongs to no device.</param>
    /// <param name="extension">Brings the call.</param>
    /// <param name="name">Of the call.</param>
    public nint Find(nint device, ReadOnlySpan<byte> extension, ReadOnlySpan<byte> name)
    {
        fixed (byte* of = extension, call = name)
            return ((delegate* unmanaged[Cdecl]<nint, byte*, byte>)_hasExtension)(device, of) == 0
                ? 0 : ((delegate* unmanaged[Cdecl]<nint, byte*, nint>)_find)(device, call);
    }

    /// <summary>0 when there can't be any more.</summary>
    public uint NewSource()
    {
        uint source = 0;
        ((delegate* unmanaged[Cdecl]<int>)_getError)();
        ((delegate* unmanaged[Cdecl]<int, uint*, void>)_newSources)(1, &source);
        return ((delegate* unmanaged[Cdecl]<int>)_getError)() == 0 ? source : 0;
    }

    public void DeleteSource(uint source) => ((delegate* unmanaged[Cdecl]<int, uint*, void>)_deleteSources)(1, &source);

    public uint NewBuffer()
    {
        uint buffer = 0;
        ((delegate* unmanaged[Cdecl]<int, uint*, void>)_newBuffers)(1, &buffer);
        return buffer;
    }

    public void DeleteBuffer(uint buffer) => ((delegate* unmanaged[Cdecl]<int, uint*, void>)_deleteBuffers)(1, &buffer);

    /// <param name="buffer">To be filled.</param>
    /// <param name="samples">Both channels side by side.</param>
    /// <param name="rate">Samples a second.</param>
    public void Fill(uint buffer, ReadOnlySpan<short> samples, int rate)
    {
        var size = samples.Length * sizeof(short);
        fixed (short* first = samples)
            ((delegate* unmanaged[Cdecl]<uint, int, short*, int, int, void>)_fill)(buffer, Stereo16, first, size, rate);
    }

    public void Queue(uint source, uint buffer) => ((delegate* unmanaged[Cdecl]<uint, int, uint*, void>)_queue)(source, 1, &buffer);

    /// <summary>Takes back the first buffer, which must have been heard.</summary>
    public uint Unqueue(uint source)
    {
        uint buffer = 0;
        ((delegate* unmanaged[Cdecl]<uint, int, uint*, void>)_unqueue)(source, 1, &buffer);
        return buffer;
    }

    public void Play(uint source) => ((delegate* unmanaged[Cdecl]<uint, void>)_play)(source);

    public void Pause(uint source) => ((delegate* unmanaged[Cdecl]<uint, void>)_pause)(source);

    public void Stop(uint source) => ((delegate* unmanaged[Cdecl]<uint, void>)_stop)(source);

    public void Set(uint source, int what, int value) =>
        ((delegate* unmanaged[Cdecl]<uint, int, int, void>)_setInteger)(source, what, value);

    public void Set(uint source, int what, float value) =>
        ((delegate* unmanaged[Cdecl]<uint, int, float, void>)_setFloat)(source, what, value);

    public int Get(uint source, int what)
    {
        var value = 0;
        ((delegate* unmanaged[Cdecl]<uint, int, int*, void>)_getInteger)(source, what, &value);
        return value;
    }

    private static nint Get(nint library, string name) => NativeLibrary.GetExport(library, name);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
