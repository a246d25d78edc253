namespace ContentBuilder;

/// <summary>Cards and wooden pieces on the table.</summary>
public static class TableSounds
{
    /// <summary>So many seconds after the start something touches the table; the game starts these sounds as much earlier.</summary>
    public const double Lead = 0.1;

    /// <summary>Seconds that a returning piece falls.</summary>
    private const double Fall = 0.45;

    /// <summary>Seconds until a card lies open.</summary>
    private const double Reveal = 0.84;

    public static readonly IReadOnlyList<Effect> All =
    [
        .. EffectTable.Record("SOUND_DRAW_CARD", Draw, -22),
        new("SOUND_DISCARD_CARD", () => Rustle.Slide(0.22, 4200, 1500, 15).Add(Rustle.Lay(0.3), 0.18, 0.7), -22),
        new("SOUND_DISCARD_CARD_AI", () =>
            Rustle.Slide(0.16, 2400, 900, 16).Add(Rustle.Lay(0.5), 0.13, 0.5).Pass(Filter.LowPass(3200)), -24),
        new("SOUND_PLAY_CARD", () =>
            Mastering.GiveBody(Rustle.Swish(0.17, 900, 2600, 1500, 17).Add(Rustle.Snap(2300), 0.13).Add(Rustle.Lay(1), 0.14, 1.4)
                .Add(Struck.Drum(98, 0.1), 0.14, 0.7)), -21),
        new("SOUND_SHOW_OPPONENT_CARD", () =>
            Mastering.GiveBody(Rustle.Snap(3400).Add(Rustle.Slide(Reveal, 900, 4200, 18), 0.02, 0.6).Add(Rustle.Lay(0.6), Reveal, 1.1)
                .Add(Struck.Drum(98, 0.1), Reveal, 0.5)), -20),

        new("SOUND_BOOST", () =>
            Rustle.Swish(0.3, 900, 4200, 6000, 19).Gain(0.5).Add(Tune.Play("D4 A4 D5 G5 A5:3", Harp, 0.05), 0.03), -20),
        new("SOUND_CANCEL_EFFECT", () =>
            Mastering.GiveBody(Rustle.Swish(0.12, 800, 2000, 900, 24).Gain(0.3).Add(Struck.Drum(110, 0.2), Lead, 1.3)
                .Add(Struck.Panel(260, 0.5), Lead).Add(Rustle.Snap(1500), Lead, 1.2).Add(Rustle.Crumple(0.42), 0.17, 0.9)), -19),

        .. EffectTable.Record("SOUND_FIGHTER_MOVE_START", Lift, -25),
        .. EffectTable.Record("SOUND_FIGHTER_MOVE_END", take =>
            Rustle.Swish(Lead + 0.06, 700, 900, 300, 20 + take).Gain(0.22).Add(SetDown(take), Lead), -21),
        new("SOUND_RESURRECTION", () =>
            Tune.Play("D4 G4 A4 D5 A5:3", Harp, Fall / 4).Add(Winds.Flute(Note.ToHz(81), 0.55, 0.2, 2), Fall, 0.22)
                .Add(SetDown(1), Fall, 1.2), -20),
        new("SOUND_ALICE_SIZE_CHANGE", Stretch, -20),
        new("SOUND_YOUR_TURN", () => Tune.Play("A4 D5 E5:3", (hz, _) => Struck.Marimba(hz, 0.4), 0.15).Add(Struck.Drum(74), 0.3), -20),
    ];

    public static Sound Harp(double hz, double seconds) => Strings.Lute(hz, seconds + 0.45, 0.65, 1.6);

    /// <summary>A turned foot of wood meets the board, each time on another spot.</summary>
    public static Sound SetDown(int take) =>
        Struck.Panel(255 + 22 * (take % 3), 0.34).Add(Struck.Panel(150 - 8 * take, 0.3), 0, 0.4)
            .Add(Struck.Block(430 + 45 * take, 0.4), 0.002 * take, 0.55)
            .Add(Hiss.Sweep(0.12, t => 1500 - 6000 * t, 1.5, 21 + take).Shape(t => Math.Exp(-t * 45)), 0.004, 0.2);

    /// <summary>A card is drawn from the pile, sometimes more quickly, sometimes with a sharper edge.</summary>
    private static Sound Draw(int take)
    {
        var seconds = 0.18 + 0.02 * take;
        return Rustle.Slide(seconds, 1600 + 200 * take, 5600 - 400 * take, 13 + 17 * take)
            .Add(Rustle.Snap(2800 + 300 * take, 1 + take), seconds - 0.03, 0.8);
    }

    /// <summary>Fingers close round a piece and take it up.</summary>
    private static Sound Lift(int take) =>
        Struck.Block(490 + 35 * take, 0.4).Add(Struck.Block(640 - 30 * take, 0.4), 0.035 + 0.01 * take, 0.6)
            .Add(Rustle.Swish(0.3, 350, 900, 500, 19 + take), 0.01, 0.45);

    /// <summary>Grows or shrinks: a string is drawn up and down while little bells run along.</summary>
    private static Sound Stretch()
    {
        var tone = new Wave(Note.ToHz(62), [1, 0.3, 0.25, 0.1, 0.06])
            .Play(0.75, t => 1 + Sound.Ease(t / 0.6) + 0.05 * Math.Sin(2 * Math.PI * 9 * t));
        return tone.Fade(0.05, 0.25).Gain(0.35)
            .Add(Tune.Play("D5 G5 A5 B5 D6 G6", (hz, _) => Struck.Kalimba(hz).Cut(0.5), 0.08), 0.08, 0.7);
    }
}
