namespace ContentBuilder;

/// <summary>Buttons of painted wood, and windows that are boards and sheets. Heard all the time, so they are short and soft.</summary>
public static class ControlSounds
{
    public static readonly IReadOnlyList<Effect> All =
    [
        new("SOUND_CLICK", () => Struck.Block(820, 0.55).Add(Struck.Panel(310, 0.3), 0.002, 0.6).Cut(0.14), 5),
        new("SOUND_INACTIVE_CLICK", () => Struck.Panel(170, 0.05).Add(Struck.Panel(150, 0.05), 0.07, 0.7).Cut(0.22), 5),
        new("SOUND_ON_ENTER_IN_GAMEPAD", () => Struck.Block(1500, 0.35).Cut(0.08), 9),
        new("SOUND_POPUP_SHOW", () => Rustle.Slide(0.16, 1200, 3600, 6).Add(Two("A4", "D5"), 0.06, 0.55), 4),
        new("SOUND_POPUP_HIDE", () => Two("D5", "A4").Gain(0.55).Add(Rustle.Slide(0.18, 3200, 1000, 7), 0.04), 5),
        new("SOUND_POPUP_CLOSE", () => Struck.Block(640, 0.5).Add(Rustle.Slide(0.2, 2800, 900, 8), 0.02), 5),
        new("SOUND_WINDOW_SHOW", () => Rustle.Swish(0.26, 400, 1700, 900, 11).Add(Struck.Panel(210, 0.25), 0.17, 0.9), 4),
        new("SOUND_WINDOW_HIDE", () => Struck.Panel(250, 0.2).Gain(0.7).Add(Rustle.Swish(0.26, 1500, 1100, 350, 12), 0.01), 5),
        new("SOUND_WINDOW_REPLACE", () =>
            Rustle.Swish(0.3, 600, 2200, 600, 13).Add(Struck.Panel(250, 0.25), 0.02, 0.5).Add(Struck.Panel(205, 0.25), 0.21, 0.8), 4),
        new("SOUND_CAN_CONFIRM_TURN", () => Tune.Play("D5 A5:2", (hz, _) => Struck.Marimba(hz, 0.3), 0.11).Cut(0.7), 4),
    ];

    private static Sound Two(string first, string second) =>
        Tune.Play($"{first} {second}", (hz, _) => Struck.Marimba(hz, 0.2).Cut(0.3), 0.07);
}
