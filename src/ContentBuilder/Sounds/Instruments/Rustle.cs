namespace ContentBuilder;

/// <summary>Cards, sheets and cloth: many small scrapes and snaps.</summary>
public static class Rustle
{
    /// <summary>A card slides over others: a rush that swells and thins out, roughened by the grain of the paper.</summary>
    public static Sound Slide(double seconds, double from, double to, int series = 1)
    {
        var rush = Hiss.Sweep(seconds, t => from * Math.Pow(to / from, t / seconds), 1.3, series);
        var stutter = Hiss.White(seconds, series + 30).Pass(Filter.LowPass(120)).Pass(Filter.LowPass(120));
        for (var i = 0; i < rush.Samples.Length; i++)
            rush.Samples[i] *= Math.Clamp(0.55f + 7 * stutter.Samples[i], 0, 1.6f);
        return rush.Add(Grains(seconds, 700, series + 50), 0, 0.4)
            .Shape(t => Math.Pow(Math.Sin(Math.PI * Math.Pow(t / seconds, 0.8)), 1.5));
    }

    /// <summary>The edge of a card springs back.</summary>
    public static Sound Snap(double hz = 2600, int series = 2) =>
        Hiss.White(0.04, series).Pass(Filter.Band(hz, 0.8))
            .Shape(static t => Ramp(t, 0.0005) * Math.Exp(-t * 260) * (1 + 0.6 * Math.Sin(t * 2 * Math.PI * 190)))
            .Add(Struck.Panel(hz / 6, 0.5), 0, 0.1);

    /// <summary>Something flat and light is laid on the wooden table.</summary>
    public static Sound Lay(double weight = 0.5) =>
        Struck.Panel(230 - 90 * weight, 0.22).Gain(0.8).Add(Snap(1700, 4), 0, 0.5)
            .Add(Hiss.Sweep(0.06, _ => 700, 1.4, 9).Fade(0.002, 0.05), 0, 0.5);

    /// <summary>A sheet is crumpled or torn.</summary>
    public static Sound Crumple(double seconds, int series = 3) =>
        Grains(seconds, 320, series)
            .Add(Hiss.Sweep(seconds, t => 1500 + 2000 * t / seconds, 1.5, series), 0, 0.25).Fade(seconds * 0.2, seconds * 0.6);

    /// <summary>Cloth or wood moves through the air.</summary>
    public static Sound Swish(double seconds, double from, double top, double to, int series = 5) =>
        Hiss.Sweep(seconds, t =>
            t < seconds / 2 ? from + (top - from) * Sound.Ease(2 * t / seconds) : top + (to - top) * Sound.Ease(2 * t / seconds - 1), 0.9,
            series)
            .Shape(t => Math.Pow(Math.Sin(Math.PI * t / seconds), 2));

    private static double Ramp(double t, double rise) => Math.Min(t / rise, 1);

    /// <summary>So many tiny snaps a second, each of its own height and strength.</summary>
    private static Sound Grains(double seconds, double density, int series)
    {
        const double Length = 0.0011;
        var sound = new Sound(seconds);
        var chance = new Chance(series);
        for (var t = 0.0; t < seconds - Length * 4; t -= Math.Log(1 - chance.Next()) / density)
        {
            var hz = 1400 * Math.Pow(5, chance.Next());
            var strength = Math.Pow(chance.Next(), 3) * chance.Signed();
            var start = Sound.Count(t);
            for (var i = 0; i < Length * 4 * Sound.Rate && start + i < sound.Samples.Length; i++)
            {
                var time = i / (double)Sound.Rate;
                sound.Samples[start
                    + i] += (float)(strength * Math.Sin(2 * Math.PI * hz * time) * Math.Exp(-time / Length) * Ramp(time, 0.0002));
            }
        }

        return sound;
    }
}
