namespace ContentBuilder;

/// <summary>
/// How loud a sound is to the ear, by the measure that radio and television use: low and high tones weigh as they do in hearing, and
/// quiet moments don't count. In LUFS; a sound in one channel counts as heard from both speakers.
/// </summary>
public static class Loudness
{
    private const double Block = 0.4;
    private const double Silence = -70;

    public static double Measure(Sound sound) => Measure(sound, sound);

    public static double Measure(Sound left, Sound right)
    {
        var forces = GetForces(left).Zip(GetForces(right), (a, b) => a + b).ToArray();
        var heard = forces.Where(force => ToLoudness(force) > Silence).ToArray();
        if (heard.Length == 0)
            return double.NegativeInfinity;
        var quiet = ToLoudness(heard.Average()) - 10;
        return ToLoudness(heard.Where(force => ToLoudness(force) > quiet).Average());
    }

    /// <summary>The loudest 0.4 seconds, which decide how loud a short sound seems.</summary>
    public static double MeasureLoudest(Sound sound)
    {
        var silence = new Sound(Block);
        var forces = GetForces(silence.Copy().Add(sound, Block).Add(silence, Block + sound.Length), step: Sound.Count(Block) / 40);
        return ToLoudness(2 * forces.Max());
    }

    /// <summary>The highest point in decibels; 0 is the most that a file can hold.</summary>
    public static double GetPeak(params ReadOnlySpan<Sound> channels)
    {
        var peak = 0f;
        foreach (var channel in channels)
            foreach (var x in channel.Samples)
                peak = Math.Max(peak, Math.Abs(x));
        return 20 * Math.Log10(peak);
    }

    private static double ToLoudness(double force) => -0.691 + 10 * Math.Log10(force);

    /// <summary>
    /// The mean force of blocks of 0.4 seconds that overlap by three quarters; a shorter sound makes one block with its silence.
    /// </summary>
    private static double[] GetForces(Sound sound) => GetForces(sound, Sound.Count(Block) / 4);

    /// <param name="step">From block to block, in samples.</param>
    private static double[] GetForces(Sound sound, int step)
    {
        Filter head = GetHead(), low = GetLowCut();
        var samples = sound.Samples;
        var stepsInBlock = Sound.Count(Block) / step;
        var steps = new double[Math.Max(stepsInBlock, samples.Length / step)];
        for (var i = 0; i < samples.Length; i++)
        {
            var x = low.Next(head.Next(samples[i]));
            if (i / step < steps.Length)
                steps[i / step] += x * x;
        }

        return [.. Enumerable.Range(0, steps.Length - stepsInBlock + 1)
            .Select(first => steps.AsSpan(first, stepsInBlock).ToArray().Sum() / (stepsInBlock * step))];
    }

    /// <summary>The head holds high tones up.</summary>
    private static Filter GetHead()
    {
        const double Q = 0.7071752369554196;
        var k = Math.Tan(Math.PI * 1681.974450955533 / Sound.Rate);
        var high = Math.Pow(10, 3.999843853973347 / 20);
        var band = Math.Pow(high, 0.4996667741545416);
        var a0 = 1 + k / Q + k * k;
        return new Filter(
            (high + band * k / Q + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / Q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / Q + k * k) / a0);
    }

    private static Filter GetLowCut()
    {
        const double Q = 0.5003270373238773;
        var k = Math.Tan(Math.PI * 38.13547087602444 / Sound.Rate);
        var a0 = 1 + k / Q + k * k;
        return new Filter(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / Q + k * k) / a0);
    }
}
