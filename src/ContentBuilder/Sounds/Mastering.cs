namespace ContentBuilder;

/// <summary>The last step of every sound: no silence behind it, no offset, no click at its ends, and as loud as it is wanted.</summary>
public static class Mastering
{
    /// <summary>
    /// The highest peak. Several sounds may come at once, so soft ones keep theirs lower: so many decibels above their loudness.
    /// </summary>
    private const double Ceiling = 0.62, PeaksAboveLoudness = 16;

    /// <param name="loudness">What its loudest 0.4 seconds get, in LUFS.</param>
    public static Sound Finish(Sound sound, double loudness)
    {
        sound.Pass(Filter.HighPass(35));
        var peak = sound.Samples.Max(Math.Abs);
        var last = Array.FindLastIndex(sound.Samples, x => Math.Abs(x) > peak * 0.004);
        sound = new Sound(sound.Samples[..(last + 1)]);
        sound.Fade(0.0006, Math.Min(0.06, sound.Length * 0.25));

        // Rounding the peaks takes some of the loudness, so it is aimed at more than once.
        var finished = sound;
        var ceiling = Math.Min(Ceiling, Math.Pow(10, (loudness + PeaksAboveLoudness) / 20));
        var gain = 1.0;
        for (var round = 0; round < 7; round++)
        {
            finished = Round(sound.Copy().Gain(gain), ceiling);
            gain *= Math.Pow(10, (loudness - Loudness.MeasureLoudest(finished)) / 20);
        }

        return finished;
    }

    /// <summary>Both channels of a piece of music.</summary>
    /// <param name="loudness">Of the whole piece, in LUFS.</param>
    public static void Finish(Sound left, Sound right, double loudness)
    {
        foreach (var channel in (Sound[])[left, right])
        {
            channel.Pass(Filter.HighPass(30));
            // Air above the strings.
            channel.Pass(Filter.HighShelf(2600, 7)).Pass(Filter.Peak(3900, 0.8, 2)).Pass(Filter.Peak(8500, 0.9, -1));
        }

        var gain = Math.Pow(10, (loudness - Loudness.Measure(left, right)) / 20);
        Round(left.Gain(gain), Ceiling);
        Round(right.Gain(gain), Ceiling);
    }

    /// <summary>Bends peaks softly down below the ceiling.</summary>
    private static Sound Round(Sound sound, double ceiling)
    {
        var knee = 0.65 * ceiling;
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            var x = sound.Samples[i];
            if (Math.Abs(x) > knee)
                sound.Samples[i] = (float)(Math.Sign(x) * (knee + (ceiling - knee) * Math.Tanh((Math.Abs(x) - knee) / (ceiling - knee))));
        }

        return sound;
    }

    /// <summary>
    /// Small speakers begin at about 250 Hz. A low thud is driven until it has overtones there, and gives up some of its depth for them.
    /// </summary>
    /// <param name="depth">The height in hertz below which it becomes softer.</param>
    public static Sound GiveBody(Sound thud, double depth = 170)
    {
        var peak = thud.Samples.Max(Math.Abs);
        var driven = new Sound([.. thud.Samples.Select(sample => peak * MathF.Tanh(5 * sample / peak + 0.4f))]);
        var overtones = driven.Pass(Filter.HighPass(280)).Pass(Filter.HighPass(280)).Pass(Filter.LowPass(2400)).Fade(0.02, 0.02);
        return thud.Pass(Filter.HighPass(depth)).Add(overtones, 0, 0.6);
    }
}
