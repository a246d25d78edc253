namespace ContentBuilder;

/// <summary>A stretch of sound in one channel. What changes it also gives it back, so that a recipe reads as a chain.</summary>
public sealed class Sound(float[] samples)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    public Sound(double seconds) : this(new float[Count(seconds)]) { }

    public float[] Samples { get; private set; } = samples;

    /// <summary>In seconds.</summary>
    public double Length => Samples.Length / (double)Rate;

    public static int Count(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Computes a sound point by point from the time in seconds.</summary>
    public static Sound From(double seconds, Func<double, double> value)
    {
        var sound = new Sound(seconds);
        for (var i = 0; i < sound.Samples.Length; i++)
            sound.Samples[i] = (float)value(i / (double)Rate);
        return sound;
    }

    public Sound Copy() => new([.. Samples]);

    /// <summary>Mixes another sound in, and grows where that one ends later.</summary>
    public Sound Add(Sound other, double at = 0, double gain = 1)
    {
        var start = Count(at);
        if (start + other.Samples.Length > Samples.Length)
        {
            var longer = new float[start + other.Samples.Length];
            Samples.CopyTo(longer, 0);
            Samples = longer;
        }

        for (var i = 0; i < other.Samples.Length; i++)
            Samples[start + i] += (float)(other.Samples[i] * gain);
        return this;
    }

    public Sound Gain(double factor)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = (float)(Samples[i] * factor);
        return this;
    }

    /// <summary>Makes it louder and softer over its time in seconds.</summary>
    public Sound Shape(Func<double, double> gain)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = (float)(Samples[i] * gain(i / (double)Rate));
        return this;
    }

    /// <summary>Rises from silence at the start and sinks back into it at the end.</summary>
    public Sound Fade(double rise, double fall)
    {
        var length = Length;
        return Shape(t => Ease(t / rise) * Ease((length - t) / fall));
    }

    /// <summary>Keeps the beginning; a hand on the string or the wood ends it without a click.</summary>
    public Sound Cut(double seconds)
    {
        if (Count(seconds) >= Samples.Length)
            return this;
        Samples = Samples[..Count(seconds)];
        return Shape(t => Ease((seconds - t) / Math.Min(0.04, seconds / 3)));
    }

    public Sound Pass(Filter filter)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = (float)filter.Next(Samples[i]);
        return this;
    }

    /// <summary>From 0 at 0 to 1 at 1, and level beyond both.</summary>
    public static double Ease(double x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }
}
