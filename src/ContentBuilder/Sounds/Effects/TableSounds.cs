namespace ContentBuilder;

/// <summary>Cards and wooden pieces on the table.</summary>
public static class TableSounds
{
    /// <summary>Seconds until a lowered piece touches the board. Fog has arrived when the sound starts, so it can't be longer.</summary>
    private const double Drop = 0.18;

    public static readonly IReadOnlyList<Effect> All =
    [
        new("SOUND_DRAW_CARD", () => Rustle.Slide(0.2, 1800, 5200, 14).Add(Rustle.Snap(3200), 0.17, 0.8), 2),
        new("SOUND_DISCARD_CARD", () => Rustle.Slide(0.22, 4200, 1500, 15).Add(Rustle.Lay(0.3), 0.18, 0.7), 2),
        new("SOUND_DISCARD_CARD_AI", () => Rustle.Slide(0.16, 2400, 900, 16).Add(Rustle.Lay(0.7), 0.13, 0.5).Pass(Filter.LowPass(3200)), 4),
        new("SOUND_PLAY_CARD", () =>
            Mastering.GiveBody(Rustle.Swish(0.17, 900, 2600, 1500, 17).Add(Rustle.Snap(2300), 0.13).Add(Rustle.Lay(1), 0.14, 1.4)
                .Add(Struck.Drum(98, 0.1), 0.14, 0.7))),
        new("SOUND_SHOW_OPPONENT_CARD", () => // the picture grows for 0.8 seconds
            Rustle.Snap(3400).Add(Rustle.Slide(0.8, 900, 4200, 18), 0.02, 0.6).Add(Rustle.Lay(0.8), 0.78, 1.1)
                .Add(Struck.Drum(84), 0.78, 0.5)),

        new("SOUND_BOOST", () => Rustle.Swish(0.3, 900, 4200, 6000, 19).Gain(0.5).Add(Tune.Play("D4 A4 D5 F#5 A5:3", Harp, 0.05), 0.03)),
        new("SOUND_CANCEL_EFFECT", () =>
            Mastering.GiveBody(Rustle.Swish(0.12, 800, 2000, 900, 24).Gain(0.4).Add(Struck.Drum(95, 0.2), 0.1)
                .Add(Rustle.Snap(1500), 0.1, 1.2).Add(Rustle.Crumple(0.42), 0.17, 1.3))),

        new("SOUND_FIGHTER_MOVE_START", () =>
            Struck.Block(520, 0.4).Add(Struck.Block(610, 0.4), 0.045, 0.6).Add(Rustle.Swish(0.3, 350, 900, 500, 20), 0.01, 0.45), 5),
        new("SOUND_FIGHTER_MOVE_END", () => Rustle.Swish(Drop + 0.06, 700, 900, 300, 21).Gain(0.22).Add(SetDown(), Drop), 1),
        new("SOUND_RESURRECTION", () =>
            Tune.Play("D4 G4 A4 D5:3", Harp, 0.09).Add(Winds.Flute(Note.ToHz(81), 0.55, 0.2, 2), 0.22, 0.22).Add(SetDown(), 0, 0.7)),
        new("SOUND_ALICE_SIZE_CHANGE", Stretch),
        new("SOUND_YOUR_TURN", () => Tune.Play("A4 D5 E5:3", (hz, _) => Struck.Marimba(hz, 0.4), 0.15).Add(Struck.Drum(74), 0.3)),
    ];

    public static Sound Harp(double hz, double seconds) => Strings.Lute(hz, seconds + 0.45, 0.65, 1.6);

    /// <summary>A turned foot of wood meets the board.</summary>
    public static Sound SetDown() =>
        Struck.Panel(125, 0.3).Add(Struck.Block(410, 0.35), 0, 0.55)
            .Add(Hiss.Sweep(0.12, t => 1500 - 6000 * t, 1.5, 22).Shape(t => Math.Exp(-t * 45)), 0.004, 0.2);

    /// <summary>Grows or shrinks: a string is drawn up and down while little bells run along.</summary>
    private static Sound Stretch()
    {
        var tone = new Wave(Note.ToHz(62), [1, 0.3, 0.25, 0.1, 0.06])
            .Play(0.75, t => 1 + Sound.Ease(t / 0.6) + 0.05 * Math.Sin(2 * Math.PI * 9 * t));
        return tone.Fade(0.05, 0.25).Gain(0.35)
            .Add(Tune.Play("D5 F#5 G#5 B5 D6 F#6", (hz, _) => Struck.Kalimba(hz).Cut(0.5), 0.08), 0.08, 0.7);
    }
}
