namespace ContentBuilder;

/// <summary>
/// Things that ring when they are struck. Each shape has its own row of tones; the material decides how fast they die away, and a soft
/// mallet wakes only the low ones.
/// </summary>
public static class Struck
{
    private static readonly double[] Bar = [1, 2.756, 5.404, 8.933, 13.34];
    private static readonly double[] TunedBar = [1, 3.98, 9.8, 15.2];
    private static readonly double[] Plate = [1, 1.52, 2.11, 2.72, 3.46, 4.28, 5.37, 6.61, 8.2];
    private static readonly double[] Membrane = [1, 1.594, 2.136, 2.296, 2.653, 2.918, 3.156, 3.501, 3.652, 4.06];
    private static readonly double[] BellCup = [0.5, 1, 1.19, 1.5, 2, 2.52, 3.01, 4.1, 5.3];
    private static readonly double[] Tongue = [1, 2, 3.01, 4.9, 6.27, 9.4, 17.5];

    /// <summary>A small block or stick of hard wood.</summary>
    public static Sound Block(double hz, double hardness = 0.5) =>
        Ring(hz, Bar, 0.02, 16, hardness, 0.35, 0.8).Add(Contact(hardness), 0, 0.5);

    /// <summary>A broad piece of wood, such as a box, a panel or a shield.</summary>
    public static Sound Panel(double hz, double hardness = 0.4) =>
        Ring(hz, Plate, 0.04, 18, hardness, 0.5, 0.82).Add(Contact(hardness), 0, 0.45);

    /// <summary>A wooden bar tuned for melodies, with its tube below.</summary>
    public static Sound Marimba(double hz, double hardness = 0.25) =>
        Ring(hz, TunedBar, 0.0018, 2.4, hardness, 1.6, 0.5).Add(Contact(hardness), 0, 0.1 + 0.4 * hardness);

    /// <summary>A plucked tongue of steel on a wooden box.</summary>
    public static Sound Kalimba(double hz, double hardness = 0.3) =>
        Ring(hz, Tongue, 0.0007, 2.2, hardness, 2, 0.66).Add(Panel(hz * 0.5, 0.2), 0, 0.12).Add(Contact(hardness), 0, 0.3 * hardness);

    /// <summary>A bell or a blade, by how long it rings.</summary>
    public static Sound Metal(double hz, double seconds, double hardness = 0.5) =>
        Ring(hz, BellCup, 0.0004, 6 / seconds, hardness, seconds, 0.7);

    /// <summary>A skin on a wooden frame. Near the edge the high tones are heard, in the middle the deep one.</summary>
    public static Sound Drum(double hz, double edge = 0, double strength = 1)
    {
        // A hard stroke stretches the skin, so that the tone sinks back to its height.
        var sound =
            Ring(hz, Membrane, 0.02 + 0.02 * edge, 5 + 10 * edge, 0.12 + 0.5 * edge, 0.9, 0.45 + 0.5 * edge, 0.12 * strength * (1 - edge));
        var hand = Hiss.White(0.03, 77).Pass(Filter.Band(900 + 2600 * edge, 0.7)).Shape(t => Math.Exp(-t * 240));
        return sound.Gain(strength).Add(hand, 0, (0.25 + 0.5 * edge) * strength);
    }

    /// <param name="loss">The part of its force that the material takes from each tone as it swings: wood much, metal little.</param>
    /// <param name="damping">What the hand, the table or the air take from all tones alike, a second.</param>
    /// <param name="hardness">From 0, felt, to 1, metal.</param>
    /// <param name="spread">How strong the higher tones are beside the first.</param>
    /// <param name="bend">How much too high the tone begins.</param>
    private static Sound Ring(double hz, double[] tones, double loss, double damping, double hardness, double seconds, double spread,
        double bend = 0)
    {
        var sound = new Sound(seconds);
        var contact = GetContact(hardness);
        for (var n = 0; n < tones.Length && hz * tones[n] < 16000; n++)
        {
            var tone = hz * tones[n];
            var softened = (1 + Math.Pow(hz * contact, 3)) / (1 + Math.Pow(tone * contact, 3));
            var strength = Math.Pow(spread, n) * Math.Min(softened, 1) * (0.75 + 0.25 * Math.Cos(n * 2.4));
            var fall = Math.Exp(-(damping + Math.PI * loss * tone) / Sound.Rate);
            var turn = 2 * Math.PI * tone / Sound.Rate;
            double phase = 0, level = strength, bent = bend;
            var sink = Math.Exp(-28.0 / Sound.Rate);
            for (var i = 0; i < sound.Samples.Length && level > 1e-5; i++, level *= fall, bent *= sink)
            {
                sound.Samples[i] += (float)(Math.Sin(phase) * level);
                phase += turn * (1 + bent);
            }
        }

        var rise = Math.Max(contact, 0.0004);
        for (var i = 0; i < Sound.Count(rise); i++)
            sound.Samples[i] *= (float)Sound.Ease(i / (rise * Sound.Rate));
        return sound;
    }

    /// <summary>The touch itself, before anything rings: the harder, the shorter and the sharper.</summary>
    private static Sound Contact(double hardness)
    {
        var length = 2.5 * GetContact(hardness);
        return Hiss.White(0.02, 71).Pass(Filter.Band(1 / GetContact(hardness), 0.6))
            .Shape(t => Sound.Ease(t / 0.0003) * Math.Exp(-t / length));
    }

    /// <summary>How long the two things touch, in seconds.</summary>
    private static double GetContact(double hardness) => 0.0022 * Math.Pow(0.05, hardness);
}
