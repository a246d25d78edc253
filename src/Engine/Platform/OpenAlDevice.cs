/*
 * Plays sound through the system's default device by way of OpenAL. Open must succeed before the
 * rest is used: it makes the device and its context, then looks up the optional extensions.
 * NewSource hands out sources that play a queue of pieces: Add fills and queues a buffer, and
 * reading Waiting takes back those already heard. IsLost turns true when the device is
 * disconnected or, except on Linux, when the system names another default.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The system's own choice of a sound device.</summary>
internal sealed unsafe class OpenAlDevice : ISoundDevice
{
    /// <summary>
    /// Static because the library's callback gets no instance; it stays true until the next Open.
    /// </summary>
    private static bool _hasDefaultChanged;

    private OpenAl _al = null!; // from the first device on
    private nint _device, _context;
    /// <summary>
    /// Null where the device lacks the clock extension, and Played is null then.
    /// </summary>
    private delegate* unmanaged[Cdecl]<nint, int, int, out long, void> _getLong;

    public bool IsLost => _al.Ask(_device, OpenAl.Connected, 1) == 0 || Volatile.Read(ref _hasDefaultChanged);

    public TimeSpan? Played
    {
        get
        {
            if (_getLong is null)
                return null;
            _getLong(_device, OpenAl.DeviceClock, 1, out var nanoseconds);
            // Whole division drops what is below a microsecond: 1,234,567 ns become 1,234 µs.
            return TimeSpan.FromMicroseconds(nanoseconds / 1000);
        }
    }

    public bool Open()
    {
        if (OperatingSystem.IsLinux())
            Alsa.SayNothing();
        if (OpenAl.Load() is not { } al)
            return false;
        _al = al;
        // Cleared before the device is opened, so that a change during the opening still counts.
        Volatile.Write(ref _hasDefaultChanged, false);
        _device = al.OpenDevice();
        _context = _device == 0 ? 0 : al.CreateContext(_device);
        if (_context == 0 || !al.MakeContextCurrent(_context))
        {
            // Also cleans up a half-made start, since Close skips a context or device that is 0.
            Close();
            return false;
        }

        _getLong = (delegate* unmanaged[Cdecl]<nint, int, int, out long, void>)
            al.Find(_device, "ALC_SOFT_device_clock"u8, "alcGetInteger64vSOFT"u8);
        if (!OperatingSystem.IsLinux())
            FollowDefault();
        return true;
    }

    public void Close()
    {
        // The order matters: a context must not be current when it is destroyed, and must be gone
        // before its device closes.
        _al.MakeContextCurrent(0);
        if (_context != 0)
            _al.DestroyContext(_context);
        if (_device != 0)
            _al.CloseDevice(_device);
        _al.LetGo();
    }

    public ISoundSource? NewSource(int rate, float speed)
    {
        var source = _al.NewSource();
        if (source == 0)
            return null;
        _al.Set(source, OpenAl.Pitch, speed);
        return new Source(_al, source, rate);
    }

    /// <summary>
    /// The sound goes where the player plugs his headphones in. On Linux the sound service sees to that, and it knows when he has sent the
    /// game's sound elsewhere.
    /// </summary>
    private void FollowDefault()
    {
        var listen = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, nint, nint, void>, nint, void>)
            _al.Find(0, "ALC_SOFT_system_events"u8, "alcEventCallbackSOFT"u8);
        var choose = (delegate* unmanaged[Cdecl]<int, in int, byte, byte>)
            _al.Find(0, "ALC_SOFT_system_events"u8, "alcEventControlSOFT"u8);
        if (listen is null || choose is null)
            return;
        // The callback is set before the event is switched on, so that none is missed between the
        // two.
        listen(&NoteDefault, 0);
        choose(1, OpenAl.DefaultDeviceChanged, 1);
    }

    /// <summary>
    /// This may run on a thread of the library's own, so it only raises a flag.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void NoteDefault(int kind, int type, nint device, int length, nint text, nint data)
    {
        if (type == OpenAl.PlaybackDevice)
            Volatile.Write(ref _hasDefaultChanged, true);
    }

    private sealed class Source(OpenAl al, uint id, int rate) : ISoundSource
    {
        /// <summary>
        /// Holds every buffer made, for Dispose; those in _free are in here as well.
        /// </summary>
        private readonly List<uint> _buffers = [];
        private readonly Stack<uint> _free = [];
        private float _volume = 1;
        private bool _isPaused;

        public float Volume
        {
            set
            {
                if (value != _volume)
                    al.Set(id, OpenAl.Gain, _volume = value);
            }
        }

        public bool IsPaused
        {
            set
            {
                // Playing a source that already plays would start its queue again from the
                // beginning.
                if (value == _isPaused)
                    return;
                _isPaused = value;
                if (value)
                    al.Pause(id);
                else
                    al.Play(id);
            }
        }

        public int Waiting
        {
            get
            {
                // With 5 queued and 2 heard, 2 go to _free and 3 are returned.
                for (var heard = al.Get(id, OpenAl.BuffersProcessed); heard > 0; heard--)
                    _free.Push(al.Unqueue(id));
                return al.Get(id, OpenAl.BuffersQueued);
            }
        }

        public void Add(ReadOnlySpan<short> piece)
        {
            // A buffer can be filled again only once it has left the queue.
            if (!_free.TryPop(out var buffer))
            {
                buffer = al.NewBuffer();
                _buffers.Add(buffer);
            }

            al.Fill(buffer, piece, rate);
            al.Queue(id, buffer);
            // It has also stopped when this piece comes late.
            if (!_isPaused && al.Get(id, OpenAl.SourceState) != OpenAl.Playing)
                al.Play(id);
        }

        public void Dispose()
        {
            al.Stop(id);
            // Detaches the buffers, as OpenAL refuses to delete those still attached to a source.
            al.Set(id, OpenAl.Buffer, 0);
            al.DeleteSource(id);
            foreach (var buffer in _buffers)
                al.DeleteBuffer(buffer);
        }
    }
}
