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
    public static SoundFile Open(string file) => Guard<SoundFile>(file, static f => IsOgg(f) ? new Ogg(f) : new Wav(f));

    /// <summary>For a file that is going to be heard: its samples may come a little late.</summary>
    /// <inheritdoc cref="Open" path="/exception"/>
    public static SoundFile OpenToPlay(string file) => Guard<SoundFile>(file, static f => IsOgg(f) ? new MusicStream(f) : new Wav(f));

    /// <summary>The length in seconds.</summary>
    /// <inheritdoc cref="Open" path="/exception"/>
    public static float Measure(string file) =>
        Guard(file, static f => IsOgg(f) ? OggFormat.Read(f).Length : new Wav(f, onlyToMeasure: true).Length);

    public abstract void Seek(float seconds);

    /// <summary>Fills the buffer as far as there is sound; returns the number of samples.</summary>
    public abstract int Read(Span<short> into);

    public abstract void Dispose();

    private static bool IsOgg(string file) => Path.GetExtension(file).Equals(".ogg", StringComparison.OrdinalIgnoreCase);

    private static T Guard<T>(string file, Func<string, T> read)
    {
        try
        {
            return read(file);
        }
        catch (Exception e) when (e is EndOfStreamException or not (InvalidDataException or IOException))
        {
            throw new InvalidDataException(e.Message, e);
        }
    }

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

    private sealed class Wav : SoundFile
    {
        private readonly short[] _samples;
        private int _next;

        /// <param name="onlyToMeasure">No more than its length will be asked for.</param>
        public Wav(string file, bool onlyToMeasure = false)
        {
            using var reader = new BinaryReader(File.OpenRead(file));
            if (new string(reader.ReadChars(4)) != "RIFF" || reader.ReadUInt32() == 0 || new string(reader.ReadChars(4)) != "WAVE")
                throw new InvalidDataException("it is no WAV file");
            int format = 0, bits = 0, size = 0;
            byte[]? data = null;
            while (data is null && reader.BaseStream.Position + 8 <= reader.BaseStream.Length)
            {
                var name = new string(reader.ReadChars(4));
                size = (int)Math.Min(reader.ReadUInt32(), reader.BaseStream.Length - reader.BaseStream.Position);
                var next = reader.BaseStream.Position + size + (size & 1);
                if (name == "fmt ")
                {
                    format = reader.ReadUInt16();
                    Channels = reader.ReadUInt16();
                    Rate = reader.ReadInt32();
                    reader.ReadBytes(6);
                    bits = reader.ReadUInt16();
                }
                else if (name == "data")
                    data = reader.ReadBytes(onlyToMeasure ? Math.Min(size, sizeof(long)) : size); // a sample still shows a wrong format

                reader.BaseStream.Position = next;
            }

            if (data is null || Channels is not (1 or 2) || Rate <= 0)
                throw new InvalidDataException("it has no sound that can be played");
            _samples = Convert(data, format, bits);
            Length = bits == 0 ? 0 : size * 8L / bits / Channels / (float)Rate;
        }

        public override bool IsOver => _next == _samples.Length;

        public override void Seek(float seconds) => _next = Math.Clamp((int)(seconds * Rate) * Channels, 0, _samples.Length);

        public override int Read(Span<short> into)
        {
            var count = Math.Min(into.Length, _samples.Length - _next);
            _samples.AsSpan(_next, count).CopyTo(into);
            _next += count;
            return count;
        }

        public override void Dispose() { }

        private static short[] Convert(byte[] data, int format, int bits)
        {
            const int Pcm = 1, Float = 3;
            var samples = new short[bits == 0 ? 0 : data.Length * 8 / bits];
            for (var i = 0; i < samples.Length; i++)
                samples[i] = (format, bits) switch
                {
                    (Pcm, 8) => (short)((data[i] - 128) << 8),
                    (Pcm, 16) => BitConverter.ToInt16(data, i * 2),
                    (Pcm, 24) => BitConverter.ToInt16(data, i * 3 + 1),
                    (Float, 32) => (short)(Math.Clamp(BitConverter.ToSingle(data, i * 4), -1, 1) * short.MaxValue),
                    _ => throw new InvalidDataException($"its format ({format}, {bits} bits) is not known"),
                };
            return samples;
        }
    }
}
