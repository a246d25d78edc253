namespace ContentBuilder;

/// <summary>Noise: the air, the cloth and the scraping in all sounds. The same number gives the same noise.</summary>
public static class Hiss
{
    public static Sound White(double seconds, int series)
    {
        var sound = new Sound(seconds);
        var chance = new Chance(series);
        for (var i = 0; i < sound.Samples.Length; i++)
            sound.Samples[i] = (float)chance.Signed();
        return sound;
    }

    /// <summary>Noise of which only a band is heard that wanders over time, as when something passes through the air.</summary>
    /// <param name="hz">The middle of the band, from the time in seconds.</param>
    /// <param name="width">Below 1 a whistle, above 1 a broad rush.</param>
    public static Sound Sweep(double seconds, Func<double, double> hz, double width, int series)
    {
        var sound = White(seconds, series);
        for (var round = 0; round < 2; round++) // once more for steeper sides
        {
            double low = 0, band = 0;
            for (var i = 0; i < sound.Samples.Length; i++)
            {
                var g = Math.Tan(Math.PI * Math.Min(hz(i / (double)Sound.Rate), 16000) / Sound.Rate);
                var high = (sound.Samples[i] - (width + g) * band - low) / (1 + g * (g + width));
                var middle = g * high + band;
                band = g * high + middle;
                var lower = g * middle + low;
                low = g * middle + lower;
                sound.Samples[i] = (float)(middle * width);
            }
        }

        return sound;
    }
}

/// <summary>Chance that can be repeated.</summary>
public struct Chance(int series)
{
    private uint _state = unchecked((uint)series * 2654435761u) | 1;

    /// <summary>From 0 to 1.</summary>
    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state / 4294967296.0;
    }

    /// <summary>From -1 to 1.</summary>
    public double Signed() => Next() * 2 - 1;
}
