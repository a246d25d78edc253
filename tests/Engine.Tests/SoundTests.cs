/*
 * Tests playing sounds at two levels. AudioSource is driven frame by frame without a device, where
 * the clip's length alone decides how long it plays. The sound files are read directly, and their
 * samples are compared between whole, preloaded and streamed reading.
 */
using Engine.Platform;

namespace Engine.Tests;

public sealed class SoundTests : EngineTest
{
    private readonly AudioSource _source;
    /// <summary>
    /// Has no file, only a length: 0.5 s, which is 30 frames.
    /// </summary>
    private readonly Clip _clip = new("click", 0.5f);

    public SoundTests()
    {
        AudioSource source = null!;
        SceneObject.New("speaker", null, o => source = o.Add<AudioSource>());
        _source = source;
        EngineHost.Step();
    }

    [Fact]
    public void Without_a_device_sounds_last_as_long_as_with_one()
    {
        var played = new List<string>();
        Sounds.Played += played.Add;
        _source.PlayOnce(_clip);
        Assert.Equal(["click"], played);

        _source.Clip = _clip;
        _source.Play();
        var frames = 0;
        for (; _source.IsPlaying; frames++)
            EngineHost.Step();
        Assert.Equal(30, frames);
    }

    [Fact]
    public void Pause_keeps_the_place_and_inactive_sources_stop()
    {
        _source.Clip = _clip;
        _source.Play();
        EngineHost.Step(6);
        _source.Pause();
        EngineHost.Step(60);
        Assert.False(_source.IsPlaying);
        // 6 frames are 0.1 s, and the 60 paused frames add nothing.
        Assert.Equal(0.1f, _source.Time, 3);
        _source.Play();
        EngineHost.Step(6);
        Assert.Equal(0.2f, _source.Time, 3);
        _source.Loop = true;
        EngineHost.Step(30);
        Assert.True(_source.IsPlaying);
        // 30 frames are exactly one length of the clip, so the loop comes back to the same place.
        Assert.Equal(0.2f, _source.Time, 3);
        _source.Object.SetActive(false);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void The_same_sound_plays_four_times_at_once_at_most()
    {
        var played = 0;
        Sounds.Played += _ => played++;
        for (var i = 0; i < 6; i++)
            _source.PlayOnce(_clip);
        Assert.Equal(4, played);
        // One frame more than the clip lasts, so all four are over and there is room for a new
        // one.
        EngineHost.Step(31);
        _source.PlayOnce(_clip);
        Assert.Equal(5, played);
    }

    [Fact]
    public void A_short_sound_is_ready_as_a_whole_and_may_overlap_itself()
    {
        var clip = Resources.Clip("Sounds/Effects/SOUND_CLICK")!;
        var sounds = new ShortSounds();
        sounds.Prepare([clip]);
        using SoundFile first = sounds.Open(clip), second = sounds.Open(clip);
        // The 100 spare samples let the read run into the end, so count is the true length.
        var samples = new short[(int)(first.Length * first.Rate) + 100];
        var count = first.Read(samples);
        Assert.Equal(clip.Length, count / (float)first.Rate, 0.001);
        Assert.True(first.IsOver);
        // A loud peak shows that real samples in the 16-bit range were decoded and not silence.
        Assert.InRange(samples.Max(), 10_000, short.MaxValue);

        second.Seek(0.02f);
        var later = new short[100];
        Assert.Equal(100, second.Read(later));
        Assert.Equal(samples.Skip((int)(0.02f * first.Rate)).Take(100), later);
    }

    [Fact]
    public void A_damaged_sound_is_refused()
    {
        var file = Path.Combine(App.DataFolder, "damaged.ogg");
        // The first 30 bytes are too few for a usable file. Opening it directly and through
        // ShortSounds must fail alike.
        File.WriteAllBytes(file, File.ReadAllBytes(Path.Combine(App.ContentFolder, "Sounds/Effects/SOUND_CLICK.ogg"))[..30]);
        Assert.Throws<InvalidDataException>(() => SoundFile.Open(file));
        Assert.Throws<InvalidDataException>(() => new ShortSounds().Open(new Clip("damaged", 1, file)));
    }

    [Fact]
    public void Streamed_music_is_the_same_and_can_be_repeated()
    {
        var file = Path.Combine(App.ContentFolder, "Sounds/Music/Menu/Lamplight.ogg");
        using var plain = SoundFile.Open(file);
        using var stream = new MusicStream(file);
        Assert.Equal((plain.Rate, plain.Channels, plain.Length), (stream.Rate, stream.Channels, stream.Length));

        stream.Seek(stream.Length - 0.5f);
        // Half a second is left after the seek, give or take a hundredth.
        Assert.InRange(ReadAll(stream, 1_000_000).Length, stream.Rate * stream.Channels * 0.49f, stream.Rate * stream.Channels * 0.51f);
        Assert.True(stream.IsOver);

        const int MoreThanIsHeldReady = 500_000;
        // Seeking back after the end must start the stream anew. So much is read that it can't all
        // come from what was decoded in advance.
        stream.Seek(0);
        Assert.Equal(ReadAll(plain, MoreThanIsHeldReady), ReadAll(stream, MoreThanIsHeldReady));
    }

    /// <summary>
    /// Reads in pieces until the file is over or there are enough samples; the last piece may go
    /// beyond that number. A stream may have nothing ready yet and return 0, so this sleeps briefly
    /// and tries again. The limit on tries ends the loop if nothing ever comes.
    /// </summary>
    private static short[] ReadAll(SoundFile file, int most)
    {
        var samples = new List<short>();
        var piece = new short[10_000];
        for (var tries = 0; samples.Count < most && !file.IsOver && tries < 10_000; tries++)
            if (file.Read(piece) is > 0 and var count)
                samples.AddRange(piece.AsSpan(0, count));
            else
                Thread.Sleep(1);
        return [.. samples];
    }
}
