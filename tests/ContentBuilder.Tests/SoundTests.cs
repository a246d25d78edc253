using System.Runtime.InteropServices;
using Client;
using Core;
using NVorbis;

namespace ContentBuilder.Tests;

/// <summary>The sounds as they lie in content/.</summary>
public sealed class SoundTests
{
    private const int Header = 44;

    private static readonly ContentFolder Content = ContentFolder.Find();

    [Fact]
    public void Every_sound_of_the_game_has_its_file_and_no_file_is_left_over()
    {
        var ids = new[] { typeof(SoundType_core), typeof(SoundType) }.SelectMany(type => type.GetFields()).Where(field => field.IsLiteral)
            .Select(field => $"Sounds/Effects/{field.GetRawConstantValue()}.wav").Distinct();
        Assert.Equal(ids.Order(StringComparer.Ordinal), Content.GetFiles("Sounds/Effects", "*").Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Sounds_are_equally_loud_and_begin_and_end_without_a_click()
    {
        var faults = new List<string>();
        foreach (var file in Content.GetFiles("Sounds/Effects", "*.wav"))
        {
            var sound = Read(file);
            Check(Loudness.Measure(sound) is > -30 and < -19, $"is {Loudness.Measure(sound):0.0} LUFS loud");
            Check(Loudness.GetPeak(sound) < -1, "is cut off at its peaks");
            Check(Math.Abs(sound.Samples[0]) < 0.01 && Math.Abs(sound.Samples[^1]) < 0.01, "clicks at its ends");
            Check(Math.Abs(sound.Samples.Average()) < 0.002, "swings around another level than silence");
            Check(sound.Length < (file.Contains("_END_GAME_") ? 4 : 2), $"lasts {sound.Length:0.0} seconds");

            void Check(bool isRight, string fault)
            {
                if (!isRight)
                    faults.Add($"{file} {fault}");
            }
        }

        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("SOUND_DEAL_DAMAGE")]
    [InlineData("SOUND_PLAY_CARD")]
    [InlineData("SOUND_CANCEL_EFFECT")]
    [InlineData("SOUND_BEFORE_FIGHT")]
    public void Thuds_are_heard_on_small_speakers(string id)
    {
        var sound = Read($"Sounds/Effects/{id}.wav");
        var small = sound.Copy().Pass(Filter.HighPass(250, 0.54)).Pass(Filter.HighPass(250, 1.31));
        Assert.InRange(Loudness.Measure(sound) - Loudness.Measure(small), -1, 3);
    }

    [Fact]
    public void Music_lasts_for_minutes_and_begins_and_ends_in_silence()
    {
        var files = Content.GetFiles("Sounds/Music/Menu").Concat(Content.GetFiles("Sounds/Music/Game")).ToList();
        Assert.Equal(MusicTable.All.Keys.Select(name => $"Sounds/Music/{name}.ogg").Order(), files.Order());
        foreach (var file in files)
        {
            var (left, right) = ReadMusic(file);
            Assert.InRange(left.Length, 120, 180);
            Assert.InRange(Loudness.Measure(left, right), -24, -22);
            Assert.True(GetPeak(left.Samples[..100]) < 0.01 && GetPeak(left.Samples[^100..]) < 0.01, $"{file} begins or ends with a jump");
        }

        static float GetPeak(float[] samples) => samples.Max(Math.Abs);
    }

    [Fact]
    public void Loudness_is_that_of_the_common_measure()
    {
        // A full swing of 997 Hz in one of two channels is defined as -3.01.
        var tone = Sound.From(2, t => Math.Sin(2 * Math.PI * 997 * t));
        Assert.Equal(-3.01, Loudness.Measure(tone, new Sound(2)), 0.02);
        Assert.Equal(-20, Loudness.Measure(tone.Copy().Gain(0.1), new Sound(2)) + 3.01, 0.02);
    }

    private static Sound Read(string file) =>
        new([.. MemoryMarshal.Cast<byte, short>(Content.ReadBytes(file).AsSpan(Header)).ToArray().Select(x => x / 32768f)]);

    private static (Sound Left, Sound Right) ReadMusic(string file)
    {
        using var music = new VorbisReader(Content.Open(file));
        var samples = new float[music.TotalSamples * 2];
        for (int done = 0, read = 1; read > 0 && done < samples.Length; done += read)
            read = music.ReadSamples(samples, done, samples.Length - done);
        return (new Sound([.. samples.Where((_, i) => i % 2 == 0)]), new Sound([.. samples.Where((_, i) => i % 2 == 1)]));
    }
}
