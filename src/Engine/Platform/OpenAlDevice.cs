using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The system's own choice of a sound device.</summary>
internal sealed unsafe class OpenAlDevice : ISoundDevice
{
    private static bool _hasDefaultChanged;

    private nint _device, _context;
    private delegate* unmanaged[Cdecl]<nint, int, int, out long, void> _getLong;

    public bool IsLost
    {
        get
        {
            var connected = 1; // and stays it where the library can't tell
            OpenAl.alcGetIntegerv(_device, OpenAl.Connected, 1, ref connected);
            return connected == 0 || Volatile.Read(ref _hasDefaultChanged);
        }
    }

    public long? Progress
    {
        get
        {
            if (_getLong is null)
                return null;
            _getLong(_device, OpenAl.DeviceClock, 1, out var time);
            return time;
        }
    }

    public bool Open()
    {
        if (OperatingSystem.IsLinux())
            Alsa.SayNothing();
        Volatile.Write(ref _hasDefaultChanged, false);
        _device = OpenAl.OpenDevice();
        if (_device == 0)
            return false;
        _context = OpenAl.alcCreateContext(_device, 0);
        if (_context == 0 || OpenAl.alcMakeContextCurrent(_context) == 0)
        {
            Close();
            return false;
        }

        _getLong = (delegate* unmanaged[Cdecl]<nint, int, int, out long, void>)
            OpenAl.Find(_device, "ALC_SOFT_device_clock", "alcGetInteger64vSOFT");
        if (!OperatingSystem.IsLinux())
            FollowDefault();
        return true;
    }

    public void Close()
    {
        OpenAl.alcMakeContextCurrent(0);
        if (_context != 0)
            OpenAl.alcDestroyContext(_context);
        OpenAl.alcCloseDevice(_device);
    }

    public ISoundSource? NewSource(int rate, float speed)
    {
        _ = OpenAl.alGetError();
        OpenAl.alGenSources(1, out var source);
        if (OpenAl.alGetError() != 0)
            return null;
        OpenAl.alSourcef(source, OpenAl.Pitch, speed);
        return new Source(source, rate);
    }

    /// <summary>
    /// The sound goes where the player plugs his headphones in. On Linux the sound service sees to that, and it knows when he has sent the
    /// game's sound elsewhere.
    /// </summary>
    private static void FollowDefault()
    {
        const string Events = "ALC_SOFT_system_events";
        var listen = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, nint, nint, void>, nint, void>)
            OpenAl.Find(0, Events, "alcEventCallbackSOFT");
        var choose = (delegate* unmanaged[Cdecl]<int, in int, byte, byte>)OpenAl.Find(0, Events, "alcEventControlSOFT");
        if (listen is null || choose is null)
            return;
        listen(&NoteDefault, 0);
        choose(1, OpenAl.DefaultDeviceChanged, 1);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void NoteDefault(int kind, int type, nint device, int length, nint text, nint data)
    {
        if (type == OpenAl.PlaybackDevice)
            Volatile.Write(ref _hasDefaultChanged, true);
    }

    private sealed class Source(uint id, int rate) : ISoundSource
    {
        private readonly List<uint> _buffers = [];
        private readonly Stack<uint> _free = [];
        private float _volume = 1;
        private bool _isPaused;

        public float Volume
        {
            set
            {
                if (value != _volume)
                    OpenAl.alSourcef(id, OpenAl.Gain, _volume = value);
            }
        }

        public bool IsPaused
        {
            set
            {
                if (value == _isPaused)
                    return;
                _isPaused = value;
                if (value)
                    OpenAl.alSourcePause(id);
                else
                    OpenAl.alSourcePlay(id);
            }
        }

        public int Waiting
        {
            get
            {
                for (var heard = Get(OpenAl.BuffersProcessed); heard > 0; heard--)
                {
                    OpenAl.alSourceUnqueueBuffers(id, 1, out var buffer);
                    _free.Push(buffer);
                }

                return Get(OpenAl.BuffersQueued);
            }
        }

        public void Add(ReadOnlySpan<short> piece)
        {
            if (!_free.TryPop(out var buffer))
            {
                OpenAl.alGenBuffers(1, out buffer);
                _buffers.Add(buffer);
            }

            OpenAl.alBufferData(buffer, OpenAl.Stereo16, piece, piece.Length * sizeof(short), rate);
            OpenAl.alSourceQueueBuffers(id, 1, buffer);
            // It has also stopped when this piece comes late.
            if (!_isPaused && Get(OpenAl.SourceState) != OpenAl.Playing)
                OpenAl.alSourcePlay(id);
        }

        public void Dispose()
        {
            OpenAl.alSourceStop(id);
            OpenAl.alSourcei(id, OpenAl.Buffer, 0);
            OpenAl.alDeleteSources(1, id);
            foreach (var buffer in _buffers)
                OpenAl.alDeleteBuffers(1, buffer);
        }

        private int Get(int what)
        {
            OpenAl.alGetSourcei(id, what, out var value);
            return value;
        }
    }
}
