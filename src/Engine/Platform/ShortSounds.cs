using System.Collections.Concurrent;

namespace Engine.Platform;

/// <summary>Short sounds lie unpacked in memory, so that they are heard in the moment in which they start.</summary>
internal sealed class ShortSounds
{
    private const float Longest = 8; // in seconds

    private readonly ConcurrentDictionary<string, Lazy<Recording>> _recordings = [];

    public static bool IsShort(Clip clip) => clip.Length <= Longest;

    /// <summary>Unpacks them one after the other on another thread. Whoever wants one that is not ready unpacks it himself.</summary>
    public void Prepare(IReadOnlyList<Clip> clips)
    {
        new Thread(UnpackAll) { Name = "Short sounds", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

        void UnpackAll()
        {
            foreach (var clip in clips.Where(IsShort))
            {
                try
                {
                    Find(clip);
                }
                catch (Exception) // told when it is to be heard
                {
                }
            }
        }
    }

    /// <inheritdoc cref="SoundFile.Open" path="/exception"/>
    public SoundFile Open(Clip clip) => new Playing(Find(clip));

    private Recording Find(Clip clip) => _recordings.GetOrAdd(clip.File, static file => new Lazy<Recording>(() => Unpack(file))).Value;

    private static Recording Unpack(string path)
    {
        using var file = SoundFile.Open(path);
        var samples = new short[(int)MathF.Round(file.Length * file.Rate) * file.Channels];
        var count = file.Read(samples);
        return new Recording(file.Rate, file.Channels, count == samples.Length ? samples : samples[..count]);
    }

    private sealed record Recording(int Rate, int Channels, short[] Samples);

    private sealed class Playing : SoundFile
    {
        private readonly short[] _samples;
        private int _next;

        public Playing(Recording recording)
        {
            (Rate, Channels, _samples) = (recording.Rate, recording.Channels, recording.Samples);
            Length = _samples.Length / Channels / (float)Rate;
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
    }
}
