/*
 * Names the instruments that the music is scored for, each a Seat that pairs a name with a
 * function from pitch in hertz, seconds and strength to a Sound. Most of these functions ask for
 * more seconds than the note has, so that a tone can ring on past it. Drum is the odd one: Beat
 * chooses one of three noises by the pitch alone.
 */
namespace ContentBuilder;

/// <summary>The players of all music in the game.</summary>
public static class Band
{
    /// <summary>
    /// The drum keys choose a branch of Beat by their pitch: Note.ToHz makes 38 about 73 Hz, below
    /// 100; 50 about 147, below 200; and 62 about 294, which is left for the seeds.
    /// </summary>
    public const int MiddleOfDrum = 38;
    public const int EdgeOfDrum = 50;
    public const int Seeds = 62;

    public static readonly Seat Flute =
        new("flute", static (hz, seconds, strength) => Winds.Flute(hz, seconds + 0.05, strength), 0.36, 0.12, 0.4);
    public static readonly Seat Lute =
        new("lute", static (hz, seconds, strength) => Strings.Lute(hz, seconds + 0.7, 0.7 + 0.3 * strength, 2.6), 0.42, -0.4, 0.25);
    public static readonly Seat Harp =
        new("harp", static (hz, seconds, strength) => Strings.Pluck(hz, seconds + 1.6, 0.6 + 0.4 * strength, 4), 0.62, 0.45, 0.35);
    public static readonly Seat Horn =
        new("horn", static (hz, seconds, strength) => Winds.Horn(hz, seconds + 0.05, 0.4 + 0.6 * strength), 0.5, 0.1, 0.55);
    public static readonly Seat Viol =
        new("viol", static (hz, seconds, strength) => Strings.Bow(hz, seconds + 0.1, strength, 0.09), 0.5, -0.15, 0.4);
    public static readonly Seat Viols =
        new("viols", static (hz, seconds, strength) => Strings.Bow(hz, seconds + 0.35, 0.6 * strength, 0.5), 0.3, 0.3, 0.6);
    /// <summary>
    /// A depth of 135 instead of the usual 170 leaves more of the low tone in GiveBody.
    /// </summary>
    public static readonly Seat Bass =
        new("bass", static (hz, seconds, strength) => Mastering.GiveBody(Strings.Lute(hz, seconds + 0.25, 0.55 + 0.4 * strength), 135),
            0.74, -0.05, 0.12);
    /// <summary>
    /// The length is dropped, so short and long notes of one pitch and strength sound the same.
    /// </summary>
    public static readonly Seat Marimba =
        new("marimba", static (hz, _, strength) => Struck.Marimba(hz, 0.45 + 0.4 * strength), 0.52, 0.35, 0.35);
    public static readonly Seat Kalimba =
        new("kalimba", static (hz, _, strength) => Struck.Kalimba(hz, 0.6 + 0.3 * strength), 0.5, -0.5, 0.4);
    public static readonly Seat Drum =
        new("drum", Beat, 0.95, 0.2, 0.25);

    /// <summary>A frame drum, and seeds in a gourd.</summary>
    private static Sound Beat(double hz, double seconds, double strength) => hz switch
    {
        < 100 => Mastering.GiveBody(Struck.Drum(2 * hz + 20, 0.2)).Pass(Filter.HighPass(150)),
        < 200 => Struck.Drum(210, 0.6, 0.6),
        _ => Hiss.White(0.11, (int)(strength * 1000)).Pass(Filter.Band(7200, 0.9)).Gain(0.4)
            .Shape(static t => Sound.Ease(t / 0.03) * Math.Exp(-t * 38)),
    };
}
