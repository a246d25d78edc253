namespace ContentBuilder;

/// <summary>Wood that is blown.</summary>
public static class Winds
{
    /// <summary>
    /// A wooden flute: a round tone with breath around it, a touch of air before it speaks, and a slow tremble when it is held.
    /// </summary>
    /// <param name="breath">1 is a flute as it should be, 3 is more wind than tone.</param>
    public static Sound Flute(double hz, double seconds, double strength = 0.5, double breath = 1)
    {
        var high = Math.Clamp(hz / 900, 0.3, 1.6);
        var tone = new Wave(hz,
        [
            1, 0.5 * strength / high, 0.4 * strength / high, 0.13 / high, 0.15 * strength / high, 0.07, 0.09 * strength, 0.04, 0.03, 0.02,
        ]);
        var sound = tone.Play(seconds, t => 1 - 0.012 * Math.Exp(-t * 45) + 0.0042 * Tremble(t) * Math.Sin(2 * Math.PI * 4.9 * t))
            .Shape(t => 1 + 0.12 * Tremble(t) * Math.Sin(2 * Math.PI * 4.9 * t + 0.6));
        var air = Hiss.White(seconds, (int)hz).Pass(Filter.Band(hz, 4)).Gain(1.1)
            .Add(Hiss.White(seconds, (int)hz + 1).Pass(Filter.Band(hz * 4, 0.9)).Gain(0.3));
        var start = Hiss.White(0.06, 12).Pass(Filter.Band(hz * 3, 2)).Shape(t => Math.Sin(Math.PI * t / 0.06));
        return sound.Add(air, 0, 0.07 * breath).Add(start.Cut(seconds), 0, 0.25)
            .Fade(Math.Min(0.055, seconds * 0.3), Math.Min(0.09, seconds * 0.35));
    }

    /// <summary>A horn, darker while it is soft.</summary>
    public static Sound Horn(double hz, double seconds, double strength = 0.6)
    {
        var soft = new Wave(hz, tone => 1 / (1 + Math.Pow(tone / 560, 2))).Play(seconds, Bend);
        var bright = new Wave(hz, tone => 1 / (1 + Math.Pow(tone / 2200, 3))).Play(seconds, Bend);
        double Blow(double t) => strength * (0.35 + 0.65 * Sound.Ease(t / 0.16)) * (1 - 0.4 * Sound.Ease((t - 0.2) / seconds));
        return soft.Shape(t => 1 - Blow(t)).Add(bright.Shape(Blow)).Fade(Math.Min(0.05, seconds * 0.3), Math.Min(0.16, seconds * 0.4));

        static double Bend(double t) =>
            1 - 0.02 * Math.Exp(-t * 30) + 0.002 * Sound.Ease((t - 0.4) / 0.4) * Math.Sin(2 * Math.PI * 4.6 * t);
    }

    /// <summary>A small organ with wooden pipes.</summary>
    public static Sound Organ(double hz, double seconds) =>
        new Wave(hz, [1, 0.1, 0.42, 0.05, 0.2, 0.02, 0.08]).Play(seconds, _ => 1)
            .Add(new Wave(hz * 2, [0.6, 0.05, 0.12]).Play(seconds, _ => 1.0012), 0, 0.45)
            .Add(Hiss.White(0.05, 3).Pass(Filter.Band(hz * 4, 2)).Fade(0.01, 0.03), 0, 0.2).Fade(0.03, Math.Min(0.09, seconds * 0.4));

    private static double Tremble(double t) => Sound.Ease((t - 0.22) / 0.45);
}
