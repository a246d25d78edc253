/*
 * Reads the recordings in the content folder and measures them against EffectTable and MusicTable.
 * Effects are decoded as one channel by Read, music as two by ReadMusic, and both go through
 * ReadSamples, which also asserts the number of channels. The measured values come from Loudness,
 * whose own scale is checked last against a test tone. A changed recording or a changed table
 * entry can therefore fail these tests without a change to code.
 */
using Client;
using NVorbis;

namespace ContentBuilder.Tests;

/// <summary>The sounds as they lie in content/.</summary>
public sealed class SoundTests
{
    private static readonly ContentFolder Content = ContentFolder.Find();

    [Fact]
    public void Every_recording_has_its_file_and_no_file_is_left_over()
    {
        // Both lists are put in the same ordinal order, so a missing file and a surplus one each
        // break the equality.
        Assert.Equal(EffectTable.All.Select(effect => FileOf(effect.Id)).Order(StringComparer.Ordinal),
            Content.GetFiles("Sounds/Effects", "*").Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Sounds_are_as_loud_as_wanted_on_small_speakers_too_and_begin_and_end_without_a_click()
    {
        // Faults are gathered and asserted after the loop, so one run names each faulty effect and
        // not just the first.
        var faults = new List<string>();
        foreach (var effect in EffectTable.All)
        {
            var sound = Read(FileOf(effect.Id));
            var (loudness, small) = (Loudness.MeasureLoudest(sound), Loudness.MeasureLoudest(OnSmallSpeakers(sound)));
            Check(Math.Abs(loudness - effect.Loudness) < 0.5, $"is {loudness:0.0} LUFS loud");
            // The difference is what the high-pass filters of OnSmallSpeakers take away: an effect
            // that lives on its bass loses 3 LU or more and fails.
            Check(loudness - small < 3, $"loses {loudness - small:0.0} LU on small speakers");
            Check(Loudness.GetPeak(sound) < -1.3, "is cut off at its peaks");
            Check(Math.Abs(sound.Samples[0]) < 0.01 && Math.Abs(sound.Samples[^1]) < 0.01, "clicks at its ends");
            Check(Math.Abs(sound.Samples.Average()) < 0.002, "swings around another level than silence");
            Check(sound.Length < (effect.Id.Contains("_END_GAME_") ? 4 : 2), $"lasts {sound.Length:0.0} seconds");

            void Check(bool isRight, string fault)
            {
                if (!isRight)
                    faults.Add($"{effect.Id} {fault}");
            }
        }

        Assert.Empty(faults);
    }

    /// <summary>So many seconds after the start something is seen to meet, to break or to fall.</summary>
    [Theory]
    [InlineData("SOUND_BEFORE_FIGHT", 0.2)]
    [InlineData("SOUND_NO_DEFENCE_CARD", 0.6)]
    [InlineData("SOUND_FIGHTER_DEATH", 0.33)]
    [InlineData("SOUND_FIGHTER_DEATH_BIGFOOT", 0.33)]
    [InlineData("SOUND_RESURRECTION", 0.45)]
    [InlineData("SOUND_SHOW_OPPONENT_CARD", 0.85)]
    [InlineData("SOUND_END_FIGHT_PROTECTOR_WIN", 0.26)]
    [InlineData("SOUND_DEAL_DAMAGE", TableSounds.Lead)]
    [InlineData("SOUND_CANCEL_EFFECT", TableSounds.Lead)]
    [InlineData("SOUND_FIGHTER_MOVE_END_2", TableSounds.Lead)]
    public void Sounds_meet_their_pictures(string id, double seconds)
    {
        var samples = Read(FileOf(id)).Samples;
        var piece = Sound.Count(0.01);
        // The energy of a piece is the sum of its squared samples. The whole-number division drops
        // an incomplete piece at the end, and of equally loud pieces the first one wins.
        var loudest = Enumerable.Range(0, samples.Length / piece).MaxBy(i => samples.AsSpan(i * piece, piece).ToArray().Sum(x => x * x));
        // Adding 0.5 takes the middle of the piece: with pieces of 0.01 seconds, piece 20 lies at
        // 0.205, which is within 0.03 of a wanted 0.2.
        Assert.Equal(seconds, (loudest + 0.5) * piece / Sound.Rate, 0.03);
        // The rows with TableSounds.Lead test the recordings against that constant alone, so it
        // must also agree with SoundType.LeadToImpact.
        Assert.Equal(TableSounds.Lead, SoundType.LeadToImpact, 0.001);
    }

    [Fact]
    public void Music_lasts_for_minutes_and_begins_and_ends_in_silence()
    {
        var files = Content.GetFiles("Sounds/Music/Menu").Concat(Content.GetFiles("Sounds/Music/Game")).ToList();
        Assert.Equal(MusicTable.All.Keys.Select(name => $"Sounds/Music/{name}.ogg").Order(), files.Order());
        var secondsOfGames = 0.0;
        foreach (var file in files)
        {
            var (left, right) = ReadMusic(file);
            // Menu music adds nothing here, since the total is compared with the length of a game.
            secondsOfGames += file.Contains("/Game/") ? left.Length : 0;
            Assert.InRange(left.Length, 120, 180);
            var wanted = MusicTable.GetLoudness(file["Sounds/Music/".Length..]);
            Assert.InRange(Loudness.Measure(left, right), wanted - 1, wanted + 1);
            Assert.True(GetPeak(left.Samples[..100]) < 0.01 && GetPeak(left.Samples[^100..]) < 0.01, $"{file} begins or ends with a jump");
        }

        // This asks for more than 1200 seconds. As a piece may last 180 at most, six give no more
        // than 1080, so at least seven are needed.
        Assert.True(secondsOfGames > 20 * 60, "A game lasts longer than its music.");

        static float GetPeak(float[] samples) => samples.Max(Math.Abs);
    }

    [Fact]
    public void Loudness_is_that_of_the_common_measure()
    {
        // A full swing of 997 Hz in one of two channels is defined as -3.01.
        var tone = Sound.From(2, t => Math.Sin(2 * Math.PI * 997 * t));
        Assert.Equal(-3.01, Loudness.Measure(tone, new Sound(2)), 0.02);
        // A gain of 0.1 is 20 dB less, so about -23.01 is measured, and adding 3.01 leaves -20.
        Assert.Equal(-20, Loudness.Measure(tone.Copy().Gain(0.1), new Sound(2)) + 3.01, 0.02);
    }

    private static string FileOf(string id) => $"Sounds/Effects/{id}.ogg";

    /// <summary>
    /// Two high-pass filters in a row weaken the bass below 250 Hz more than one would. They work
    /// on a copy, so the sound passed in stays as it was read.
    /// </summary>
    private static Sound OnSmallSpeakers(Sound sound) => sound.Copy().Pass(Filter.HighPass(250, 0.54)).Pass(Filter.HighPass(250, 1.31));

    private static Sound Read(string file) => new(ReadSamples(file, channels: 1));

    private static (Sound Left, Sound Right) ReadMusic(string file)
    {
        var samples = ReadSamples(file, channels: 2);
        // The samples of the two channels alternate, left first: indices 0, 2, 4 go to the left
        // and 1, 3, 5 to the right.
        return (new Sound([.. samples.Where((_, i) => i % 2 == 0)]), new Sound([.. samples.Where((_, i) => i % 2 == 1)]));
    }

    private static float[] ReadSamples(string file, int channels)
    {
        using var sound = new VorbisReader(Content.Open(file));
        Assert.Equal(channels, sound.Channels);
        // TotalSamples counts for one channel, so the buffer needs that number times the channels.
        var samples = new float[sound.TotalSamples * channels];
        // One call may deliver less than was asked for, hence the loop. Starting read at 1 lets
        // the first round run, and a read of 0 ends the loop, leaving the rest of the buffer at
        // zero.
        for (int done = 0, read = 1; read > 0 && done < samples.Length; done += read)
            read = sound.ReadSamples(samples, done, samples.Length - done);
        return samples;
    }
}
