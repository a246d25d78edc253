namespace ContentBuilder;

/// <summary>Buttons of painted wood, and windows that are little doors. Heard all the time, so they are short and soft.</summary>
public static class ControlSounds
{
    public static readonly IReadOnlyList<Effect> All =
    [
        new("SOUND_CLICK", () => Struck.Block(820, 0.55).Add(Struck.Panel(310, 0.3), 0.002, 0.6).Cut(0.14), -25),
        new("SOUND_INACTIVE_CLICK", () => Struck.Panel(340, 0.08).Add(Struck.Panel(300, 0.08), 0.07, 0.7).Cut(0.22), -25),
        new("SOUND_ON_ENTER_IN_GAMEPAD", () => Struck.Block(1500, 0.35).Cut(0.08), -29),
        new("SOUND_POPUP_SHOW", () => Rustle.Slide(0.16, 1200, 3600, 6).Add(Two("A4", "D5"), 0.06, 0.55), -24),
        new("SOUND_POPUP_HIDE", () => Two("D5", "A4").Gain(0.55).Add(Rustle.Slide(0.18, 3200, 1000, 7), 0.04), -25),
        new("SOUND_POPUP_CLOSE", () => Struck.Block(640, 0.5).Add(Rustle.Slide(0.2, 2800, 900, 8), 0.02), -25),
        new("SOUND_WINDOW_SHOW", () => Latch(430, 610), -24),
        new("SOUND_WINDOW_HIDE", () => Latch(560, 380), -25),
        new("SOUND_WINDOW_REPLACE", () => Latch(430, 610).Add(Latch(560, 640), 0.12, 0.6), -24),
        new("SOUND_CAN_CONFIRM_TURN", () => Tune.Play("D5 A5:2", (hz, _) => Struck.Marimba(hz, 0.3), 0.11).Cut(0.7), -22),
    ];

    private static Sound Two(string first, string second) =>
        Tune.Play($"{first} {second}", (hz, _) => Struck.Marimba(hz, 0.2).Cut(0.3), 0.07);

    /// <summary>A peg of wood turns in its hole, and the little door moves up or down.</summary>
    private static Sound Latch(double from, double to) =>
        Struck.Panel(from, 0.3).Cut(0.1).Gain(0.6).Add(Struck.Block(from * 2, 0.2), 0, 0.3)
            .Add(Struck.Panel(to, 0.3).Cut(0.2), 0.075).Add(Struck.Block(to * 2, 0.2), 0.075, 0.35);
}
