namespace ContentBuilder;

/// <summary>Strings, plucked and bowed.</summary>
public static class Strings
{
    /// <summary>A gut string over a wooden body: a wave that runs along the string and back, and loses its edges on the way.</summary>
    /// <param name="brightness">From 0, a thumb far from the bridge, to 1, a nail close to it.</param>
    /// <param name="ring">Seconds until it is no longer heard.</param>
    public static Sound Pluck(double hz, double seconds, double brightness = 0.5, double ring = 3, int series = 1)
    {
        var loss = 0.42 - 0.32 * brightness;
        var period = Sound.Rate / hz - loss;
        var length = (int)(period - 0.3);
        var rest = period - length;
        var tuning = (1 - rest) / (1 + rest);
        var turn = 2 * Math.PI * hz / Sound.Rate;
        var passed = Math.Sqrt(Math.Pow(1 - loss + loss * Math.Cos(turn), 2) + Math.Pow(loss * Math.Sin(turn), 2));
        var keep = Math.Min(Math.Pow(10, -3 / (hz * ring)) / passed, 0.99999);

        var wave = GetPluckedShape(length, 0.28 - 0.16 * brightness, brightness, series);
        var sound = new Sound(seconds);
        double last = 0, before = 0, tuned = 0;
        for (int i = 0, place = 0; i < sound.Samples.Length; i++, place = place + 1 == length ? 0 : place + 1)
        {
            var x = wave[place];
            sound.Samples[i] = (float)x;
            var softer = keep * ((1 - loss) * x + loss * last);
            last = x;
            tuned = tuning * (softer - tuned) + before;
            before = softer;
            wave[place] = tuned;
        }

        return sound.Fade(0.0012, Math.Min(0.06, seconds * 0.4));
    }

    /// <summary>The same with the body of a lute around it, for sounds that stand alone.</summary>
    public static Sound Lute(double hz, double seconds, double brightness = 0.5, double ring = 3) =>
        Pluck(hz, seconds, brightness, ring).Add(Pluck(hz * 1.0016, seconds, brightness, ring, 2), 0, 0.6)
            .Pass(Filter.Peak(115, 1.4, 5)).Pass(Filter.Peak(235, 1.6, 4)).Pass(Filter.Peak(480, 1.5, 2.5));

    /// <summary>Three players with bows, not quite together.</summary>
    public static Sound Bow(double hz, double seconds, double strength = 0.5, double rise = 0.14)
    {
        // The body of the instrument favours some heights, and a soft bow leaves the high ones out.
        var edge = 1800 + 3400 * strength;
        var wave = new Wave(hz, tone =>
            (1 + Hill(tone, 280, 90) + 0.8 * Hill(tone, 520, 130) + 0.6 * Hill(tone, 1150, 300)) / Math.Sqrt(1 + Math.Pow(tone / edge, 4)));
        var sound = new Sound(seconds);
        ReadOnlySpan<double> players = [-0.0021, 0.0003, 0.0024];
        for (var player = 0; player < players.Length; player++)
        {
            var (apart, start) = (1 + players[player], player * 0.37);
            var tremble = 2 * Math.PI * (5.1 + 0.3 * start);
            sound.Add(wave.Play(seconds, t => apart * (1 + 0.0035 * Sound.Ease((t - 0.25) / 0.5) * Math.Sin(tremble * (t + start)))), 0,
                0.33);
        }

        var hair = Hiss.White(seconds, 31).Pass(Filter.Band(Math.Min(hz * 6, 5000), 0.6));
        return sound.Add(hair, 0, 0.018 * (0.5 + strength)).Fade(Math.Min(rise, seconds * 0.4), Math.Min(0.22, seconds * 0.4));
    }

    private static double Hill(double x, double middle, double width) => Math.Exp(-Math.Pow((x - middle) / width, 2));

    /// <summary>The string as the finger leaves it: drawn out at one place, smoothed by the width of the finger.</summary>
    private static double[] GetPluckedShape(int length, double place, double brightness, int series)
    {
        var wave = new double[length];
        var chance = new Chance(series);
        for (var i = 0; i < length; i++)
            wave[i] = (i < place * length ? 1 - place : -place) + chance.Signed() * 0.12 * brightness;
        var soft = 0.68 - 0.58 * brightness;
        var last = wave[^1];
        for (var round = 0; round < 3; round++)
            for (var i = 0; i < length; i++)
                wave[i] = last = wave[i] * (1 - soft) + last * soft;
        var middle = wave.Average();
        for (var i = 0; i < length; i++)
            wave[i] -= middle;
        return wave;
    }
}
