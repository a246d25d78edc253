namespace ContentBuilder;

/// <summary>One swing of a steady tone with all its overtones, to be played at any length.</summary>
public sealed class Wave
{
    private const int Size = 2048;
    private readonly float[] _table = new float[Size + 1];
    private readonly double _hz;

    /// <param name="strength">How strong the instrument sounds at a height in hertz; overtones fall off by their number anyway.</param>
    public Wave(double hz, Func<double, double> strength)
    {
        _hz = hz;
        for (var n = 1; n * hz < 9000 && n < 60; n++)
            Add(n, strength(n * hz) / n);
        Finish();
    }

    /// <param name="overtones">The strength of the first tone, the second ...</param>
    public Wave(double hz, ReadOnlySpan<double> overtones)
    {
        _hz = hz;
        for (var n = 1; n <= overtones.Length && n * hz < 12000; n++)
            Add(n, overtones[n - 1]);
        Finish();
    }

    /// <param name="bend">The height from the time in seconds; 1 is the tone itself.</param>
    public Sound Play(double seconds, Func<double, double> bend)
    {
        var sound = new Sound(seconds);
        double place = 0, step = _hz * Size / Sound.Rate, bent = 1;
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            if ((i & 31) == 0)
                bent = bend(i / (double)Sound.Rate);
            var before = (int)place;
            var between = (float)(place - before);
            sound.Samples[i] = _table[before] + (_table[before + 1] - _table[before]) * between;
            place += step * bent;
            if (place >= Size)
                place -= Size;
        }

        return sound;
    }

    private void Add(int tone, double strength)
    {
        for (var i = 0; i < Size; i++)
            _table[i] += (float)(strength * Math.Sin(2 * Math.PI * ((long)tone * i % Size) / Size));
    }

    private void Finish()
    {
        var force = Math.Sqrt(_table.Take(Size).Sum(x => x * x) / Size);
        for (var i = 0; i < Size; i++)
            _table[i] = (float)(_table[i] * 0.5 / force);
        _table[Size] = _table[0];
    }
}
