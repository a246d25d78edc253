using NVorbis;

namespace Engine.Platform;

/// <summary>Reads the samples of a sound file from any place on: 16 bits each, channels side by side.</summary>
internal abstract class SoundFile : IDisposable
{
    public int Rate { get; protected init; }
    public int Channels { get; protected init; }

    /// <summary>In seconds.</summary>
    public float Length { get; protected init; }

    /// <summary>Nothing is left to be read.</summary>
    public abstract bool IsOver { get; }

    /// <exception cref="InvalidDataException">The file is damaged or of a kind that we don't read.</exception>
    public static SoundFile Open(string file)
    {
        try
        {
            return new Ogg(file);
        }
        catch (Exception e) when (e is EndOfStreamException or not (InvalidDataException or IOException))
        {
            throw new InvalidDataException(e.Message, e);
        }
    }

    public abstract void Seek(float seconds);

    /// <summary>Fills the buffer as far as there is sound; returns the number of samples.</summary>
    public abstract int Read(Span<short> into);

    public abstract void Dispose();

    private sealed class Ogg : SoundFile
    {
        private readonly VorbisReader _reader;
        private float[] _samples = [];

        public Ogg(string file)
        {
            _reader = new VorbisReader(file);
            Rate = _reader.SampleRate;
            Channels = _reader.Channels;
            Length = (float)_reader.TotalTime.TotalSeconds;
        }

        public override bool IsOver => _reader.IsEndOfStream;

        // The decoder loses its way when it looks for a place near the end, so it reads on to there from the start.
        public override void Seek(float seconds)
        {
            _reader.SeekTo(0);
            var piece = new short[Rate * Channels];
            for (var left = (int)(seconds * Rate) * Channels; left > 0;)
                if (Read(piece.AsSpan(0, Math.Min(left, piece.Length))) is > 0 and var count)
                    left -= count;
                else
                    break;
        }

        public override int Read(Span<short> into)
        {
            if (_samples.Length < into.Length)
                _samples = new float[into.Length];
            var done = 0;
            while (done < into.Length && _reader.ReadSamples(_samples, 0, into.Length - done) is > 0 and var read)
            {
                for (var i = 0; i < read; i++)
                    into[done + i] = (short)(Math.Clamp(_samples[i], -1, 1) * short.MaxValue);
                done += read;
            }

            return done;
        }

        public override void Dispose() => _reader.Dispose();
    }
}
