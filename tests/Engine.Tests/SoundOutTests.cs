/*
 * Checks that SoundOut keeps track of sounds while there is no working device, and that the real
 * device class plays through the sound library. Most tests run SoundOut on a clock and a device
 * that are moved by hand: Pass advances both and calls Turn after each small step. The fake device
 * lists its open sources, which shows what would be heard. Decoding takes real time, so tests that
 * need samples spin until they arrive.
 */
using System.Runtime.InteropServices;
using Engine.Platform;

namespace Engine.Tests;

/// <summary>What is heard while sound devices come and go.</summary>
public sealed class SoundOutTests : EngineTest
{
    private readonly HandClock _clock = new();
    private readonly Device _device = new();
    private readonly SoundOut _out;

    public SoundOutTests() => _out = new SoundOut(_device, _clock);

    /// <summary>
    /// A device can be missing from the start, vanish, stop playing and resume by itself, or stop
    /// until it is opened again.
    /// </summary>
    public enum Silence { NoDeviceYet, DeviceLost, DeviceSleeps, ServiceStartedAnew }

    [Theory]
    [InlineData(Silence.NoDeviceYet)]
    [InlineData(Silence.DeviceLost)]
    [InlineData(Silence.DeviceSleeps)]
    [InlineData(Silence.ServiceStartedAnew)]
    public void After_a_silence_music_is_heard_where_it_would_be_by_then(Silence silence)
    {
        var clip = Resources.Clip("Sounds/Music/Menu/Lamplight")!;
        _device.IsThere = silence != Silence.NoDeviceYet;
        var fading = _out.Start(clip, 5, 0.8f, false);
        // Starts 5 s before the end, so the first Pass(5) brings it round to the beginning. The 25
        // s after that put it at 25.
        var looped = _out.Start(clip, clip.Length - 5, 0.7f, true);
        var paused = _out.Start(clip, 20, 0.6f, false);
        var stopped = _out.Start(clip, 0, 0.5f, false);
        Pass(5);
        Assert.Equal(_device.IsThere ? 4 : 0, _device.Sources.Count);
        // Paused at 20 + 5 = 25 s, where it must still be after the silence.
        _out.Pause(paused, true);

        _device.IsThere = silence is Silence.DeviceSleeps or Silence.ServiceStartedAnew;
        _device.Sleeps = true;
        Pass(10);
        // Sources are given up during the silence, and Stop and SetVolume below have to work
        // without them.
        Assert.Empty(_device.Sources);
        _out.SetVolume(fading, 0.3f);
        _out.Stop(stopped);
        Pass(15);

        _device.IsThere = true;
        _device.Sleeps = silence == Silence.ServiceStartedAnew;
        _device.WakesWhenOpened = true;
        // Long enough for SoundOut to look for a device again, and within the 2.5 s that
        // AssertPlays searches.
        Pass(2.4);
        Assert.True(SpinWait.SpinUntil(IsDecoded, 60_000));
        Assert.Equal(3, _device.Sources.Count);
        // 5 s at the start plus 5 + 10 + 15 s passed. The volume is the one set during the
        // silence.
        AssertPlays(clip, 35, _device.Sources[0], 0.3f);
        AssertPlays(clip, 25, _device.Sources[1], 0.7f);
        AssertPlays(clip, 25, _device.Sources[2], 0.6f);
        Assert.Equal([false, false, true], _device.Sources.Select(source => source.IsPaused));
    }

    [Fact]
    public void Short_sounds_of_a_silence_are_not_caught_up_on()
    {
        var click = Resources.Clip("Sounds/Effects/SOUND_CLICK")!;
        _out.Start(click, 0, 1, false);
        _out.Turn();
        _device.Sleeps = true;
        Pass(1);
        // These 40 clicks fall into 4 s of silence. None may be made up for afterwards, and they
        // must not keep a new click from being heard.
        for (var i = 0; i < 40; i++)
        {
            _out.Start(click, 0, 1, false);
            Pass(0.1);
        }

        _device.Sleeps = false;
        Pass(1);
        Assert.Empty(_device.Sources);
        _out.Start(click, 0, 1, false);
        _out.Turn();
        Assert.Single(_device.Sources);
    }

    [Fact]
    public void It_looks_for_a_device_now_and_then()
    {
        _device.IsThere = false;
        _out.Start(Resources.Clip("Sounds/Music/Menu/Lamplight")!, 0, 1, true);
        Pass(60);
        // 60 s with 20 to 31 looks mean one every two to three seconds. The sound loops, so a
        // device is wanted all the time.
        Assert.InRange(_device.Looks, 20, 31);
    }

    /// <summary>On machines without a sound device, too: the library has one of its own that nobody hears.</summary>
    [Fact]
    public void The_sound_library_takes_pieces_and_tells_when_they_were_heard()
    {
        if (!OperatingSystem.IsLinux())
            return; // there it would need a real device
        // Set through libc, because on Unix .NET keeps its own copy of the environment, which
        // native libraries don't see. It has to happen before the device is opened.
        Assert.Equal(0, SetVariable("ALSOFT_DRIVERS", "null", 1));
        var device = new OpenAlDevice();
        // The second round shows that a closed device can be opened again.
        for (var times = 0; times < 2; times++)
        {
            Assert.True(device.Open());
            using (var source = device.NewSource(44100, 1)!)
            {
                source.Volume = 0.5f;
                source.IsPaused = true;
                source.Add(new short[4410]);
                source.Add(new short[4410]);
                Thread.Sleep(100);
                // Nothing may be used up while the source is paused. Once it plays, both pieces
                // have to drain.
                Assert.Equal(2, source.Waiting);
                source.IsPaused = false;
                Assert.True(SpinWait.SpinUntil(() => source.Waiting == 0, 60_000));
            }

            Assert.True(device.Played > TimeSpan.Zero);
            Assert.False(device.IsLost);
            device.Close();
        }
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetVariable(string name, string value, int replaces);

    private static void AssertPlays(Clip clip, float place, Source source, float volume)
    {
        using var file = SoundFile.Open(clip.File);
        file.Seek(place - 0.1f);
        // Two and a half seconds of samples from just before the place. The source's first 1000
        // samples must occur somewhere in them, which allows for the time until the device was
        // found.
        var samples = new short[file.Rate * file.Channels * 5 / 2];
        file.Read(samples);
        Assert.True(samples.AsSpan().IndexOf(source.First) >= 0, $"It doesn't play from {place} s on.");
        Assert.Equal(volume, source.Volume);
    }

    /// <summary>
    /// The clock stands still here, so waiting for the decoder doesn't move the places. An empty
    /// list counts as decoded, which is why the number of sources is checked separately.
    /// </summary>
    private bool IsDecoded()
    {
        _out.Turn();
        return _device.Sources.TrueForAll(source => source.First.Length > 0);
    }

    private void Pass(double seconds)
    {
        for (var end = _clock.Now + seconds; _clock.Now < end; _clock.Now += 0.05)
        {
            // A sleeping device shows itself only by this: the clock goes on and Played does not.
            if (!_device.Sleeps)
                _device.Played += TimeSpan.FromSeconds(0.05);
            _out.Turn();
        }
    }

    private sealed class HandClock : TimeProvider
    {
        public double Now { get; set; }

        public override long GetTimestamp() => (long)(Now * TimestampFrequency);
    }

    private sealed class Device : ISoundDevice
    {
        public List<Source> Sources { get; } = [];
        public int Looks { get; private set; }
        public bool Sleeps { get; set; }
        public bool WakesWhenOpened { get; set; }
        public bool IsLost { get; private set; }

        public bool IsThere
        {
            get;
            set
            {
                field = value;
                // Once lost, the device stays lost even if it is there again, until Open is
                // called.
                IsLost |= !value; // until it is opened anew
            }
        } = true;

        public TimeSpan? Played { get; set; } = TimeSpan.Zero;

        public bool Open()
        {
            Looks++;
            Played = TimeSpan.Zero;
            IsLost = !IsThere;
            // Opening wakes the device only if the test asked for that; otherwise it goes on
            // sleeping.
            Sleeps &= !WakesWhenOpened;
            return IsThere;
        }

        /// <summary>
        /// Requires that each source is disposed of before the device is closed.
        /// </summary>
        public void Close() => Assert.Empty(Sources);

        public ISoundSource NewSource(int rate, float speed)
        {
            var source = new Source(Sources);
            Sources.Add(source);
            return source;
        }
    }

    private sealed class Source(List<Source> all) : ISoundSource
    {
        public float Volume { get; set; }
        public bool IsPaused { get; set; }
        public int Waiting { get; set; }
        public short[] First { get; private set; } = [];

        public void Add(ReadOnlySpan<short> piece)
        {
            if (First.Length == 0)
                First = piece[..1000].ToArray();
            Waiting++;
        }

        public void Dispose() => all.Remove(this);
    }
}
