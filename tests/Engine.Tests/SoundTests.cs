using Engine.Platform;

namespace Engine.Tests;

public sealed class SoundTests : EngineTest
{
    private readonly AudioSource _source;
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
        Assert.Equal(0.1f, _source.Time, 3);
        _source.Play();
        EngineHost.Step(6);
        Assert.Equal(0.2f, _source.Time, 3);
        _source.Loop = true;
        EngineHost.Step(30);
        Assert.True(_source.IsPlaying);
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
        EngineHost.Step(31);
        _source.PlayOnce(_clip);
        Assert.Equal(5, played);
    }

    [Theory]
    [InlineData(1, 8)]
    [InlineData(1, 16)]
    [InlineData(1, 24)]
    [InlineData(3, 32)]
    public void Wav_files_are_read_in_all_usual_formats(short format, short bits)
    {
        var file = Path.Combine(App.DataFolder, "tone.wav");
        using (var writer = new BinaryWriter(File.Create(file)))
        {
            const int Rate = 1000, Count = 500;
            var size = Count * bits / 8;
            writer.Write("RIFF"u8);
            writer.Write(36 + size);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            writer.Write(format);
            writer.Write((short)1);
            writer.Write(Rate);
            writer.Write(Rate * bits / 8);
            writer.Write((short)(bits / 8));
            writer.Write(bits);
            writer.Write("data"u8);
            writer.Write(size);
            for (var i = 0; i < Count; i++)
                if (format == 3)
                    writer.Write(0.5f);
                else if (bits == 8)
                    writer.Write((byte)(128 + 64));
                else
                    writer.Write(BitConverter.GetBytes(1 << bits - 2).AsSpan(0, bits / 8));
        }

        using var sound = SoundFile.Open(file);
        Assert.Equal(0.5f, sound.Length);
        sound.Seek(0.4f);
        var samples = new short[200];
        Assert.Equal(100, sound.Read(samples));
        Assert.InRange(samples[50], 16380, 16390);

        File.WriteAllBytes(file, File.ReadAllBytes(file)[..30]);
        Assert.Throws<InvalidDataException>(() => SoundFile.Open(file));
    }

    [Fact]
    public void Streamed_music_is_the_same_and_can_be_repeated()
    {
        var file = Path.Combine(App.ContentFolder, "Sounds/Music/Menu/Lamplight.ogg");
        using var plain = SoundFile.Open(file);
        using var stream = SoundFile.OpenToPlay(file);
        Assert.Equal((plain.Rate, plain.Channels, plain.Length), (stream.Rate, stream.Channels, stream.Length));

        stream.Seek(stream.Length - 0.5f);
        Assert.InRange(ReadAll(stream, 1_000_000).Length, stream.Rate * stream.Channels * 0.49f, stream.Rate * stream.Channels * 0.51f);
        Assert.True(stream.IsOver);

        const int MoreThanIsHeldReady = 500_000;
        stream.Seek(0);
        Assert.Equal(ReadAll(plain, MoreThanIsHeldReady), ReadAll(stream, MoreThanIsHeldReady));
    }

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
