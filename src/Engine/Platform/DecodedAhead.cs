using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// A piece of music that another thread decodes in one go. The decoder takes time and makes garbage with every packet: this way it is
/// done in the first seconds of a piece, and the frames after them only copy samples.
/// </summary>
internal sealed unsafe class DecodedAhead : SoundFile
{
    private const int SamplesAtOnce = 16384;

    private readonly object _progress = new();
    private readonly SoundFile _source;
    private readonly Thread _decoder;
    private readonly int _room;
    private short* _samples; // too large for the collector's heap
    private int _decoded, _next;
    private bool _isDone;
    private volatile bool _isCancelled;
    private Exception? _fault;

    public DecodedAhead(SoundFile source)
    {
        _source = source;
        Rate = source.Rate;
        Channels = source.Channels;
        Length = source.Length;
        _room = checked((int)((Length + 1) * Rate) * Channels);
        _samples = (short*)NativeMemory.Alloc((nuint)_room, sizeof(short));
        _decoder = new Thread(Decode) { Name = "Music", IsBackground = true };
        _decoder.Start();
    }

    public override void Seek(float seconds) => _next = Math.Clamp((int)(seconds * Rate) * Channels, 0, _room);

    /// <summary>Waits for the decoder, where it has not come that far yet.</summary>
    public override int Read(Span<short> into)
    {
        ObjectDisposedException.ThrowIf(_samples is null, this);
        lock (_progress)
        {
            while (!_isDone && _decoded - _next < into.Length)
                Monitor.Wait(_progress);
            var count = Math.Clamp(_decoded - _next, 0, into.Length);
            if (count == 0 && _fault is not null)
                throw new InvalidDataException(_fault.Message, _fault);
            new Span<short>(_samples + _next, count).CopyTo(into);
            _next += count;
            return count;
        }
    }

    public override void Dispose()
    {
        _isCancelled = true;
        _decoder.Join();
        _source.Dispose();
        NativeMemory.Free(_samples);
        _samples = null;
    }

    private void Decode()
    {
        while (!_isDone)
        {
            var count = DecodeMore();
            lock (_progress)
            {
                _decoded += count;
                _isDone = count == 0 || _isCancelled;
                Monitor.PulseAll(_progress);
            }
        }
    }

    private int DecodeMore()
    {
        try
        {
            return _source.Read(new Span<short>(_samples + _decoded, Math.Min(SamplesAtOnce, _room - _decoded)));
        }
        catch (Exception e) // whatever a damaged file does to its decoder
        {
            _fault = e;
            return 0;
        }
    }
}
