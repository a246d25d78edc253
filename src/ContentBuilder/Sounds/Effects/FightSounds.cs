namespace ContentBuilder;

/// <summary>Blows, wounds, and how fights and games end.</summary>
public static class FightSounds
{
    /// <summary>Blows shake the room a little.</summary>
    public static readonly IReadOnlyList<Effect> All =
        [.. Recipes.Select(effect => effect with { Make = () => Room.Parlour.Hold(effect.Make(), 0.2) })];

    private static IReadOnlyList<Effect> Recipes =>
    [
        new("SOUND_BEFORE_FIGHT", () => Mastering.GiveBody(Clash())),
        new("SOUND_DEAL_DAMAGE", () => Mastering.GiveBody(Blow())),
        new("SOUND_NO_DEFENCE_CARD", BreakShield),
        new("SOUND_RECOVER_HEALTH", () =>
            Tune.Play("F4 A4 C5 E5 G5:3", TableSounds.Harp, 0.085).Add(Winds.Flute(Note.ToHz(77), 0.8, 0.3, 1.5), 0.2, 0.3)),
        new("SOUND_FIGHTER_DEATH", () => Topple(1).Add(Rustle.Crumple(0.7, 28), 0.35, 0.35)),
        new("SOUND_END_FIGHT_ATTACKER_WIN", () =>
            Tune.Play("D4+A4 D4+A4 G4+D5:4", static (hz, seconds) => Winds.Horn(hz, seconds, 0.9), 0.14).Gain(0.6)
                .Add(Struck.Drum(74)).Add(Struck.Drum(74), 0.14).Add(Struck.Drum(70, 0, 1.3), 0.28)),
        new("SOUND_END_FIGHT_PROTECTOR_WIN", () =>
            Tune.Play("F3+C4+A4:1.4 C3+G3+E4:4", static (hz, _) => Strings.Lute(hz, 1.1, 0.5, 1.5), 0.2).Gain(0.8)
                .Add(Struck.Panel(170, 0.5), 0, 1.3).Add(Struck.Panel(145, 0.4), 0.2, 1.3)),
        new("SOUND_END_GAME_DEFEAT", Lament),
    ];

    /// <summary>A carved piece tips over and rolls until it lies still.</summary>
    public static Sound Topple(double weight)
    {
        var sound = Struck.Panel(150 / weight, 0.4);
        var (at, gap, strength) = (0.16, 0.15, 0.8);
        for (var i = 0; i < 6; i++)
        {
            sound.Add(Struck.Block((430 + 60 * (i % 2)) / weight, 0.4), at, strength * 0.6);
            sound.Add(Struck.Panel((190 + 25 * (i % 3)) / weight, 0.3), at, strength * 0.7);
            (at, gap, strength) = (at + gap, gap * 0.76, strength * 0.72);
        }

        return sound;
    }

    /// <summary>Two bands cross the screen for 0.8 seconds, and meet.</summary>
    private static Sound Clash()
    {
        const double Meeting = 0.76;
        var sound = Rustle.Swish(0.75, 300, 2400, 900, 25).Gain(0.5);
        for (var (at, i) = (0.0, 0); at < Meeting - 0.07; at += 0.13 - 0.1 * at, i++)
            sound.Add(Struck.Drum(92 + 5 * (i % 2), 0.15), at, 0.15 + 0.7 * at);
        return sound.Add(Struck.Drum(70, 0, 1.4), Meeting).Add(Struck.Panel(180, 0.6), Meeting)
            .Add(Struck.Block(560, 0.7), Meeting + 0.005, 0.7);
    }

    private static Sound Blow() =>
        Rustle.Swish(0.09, 900, 3000, 1500, 26).Gain(0.5)
            .Add(Struck.Panel(150, 0.7), 0.06, 1.3).Add(Struck.Drum(82, 0.1), 0.06).Add(Struck.Block(470, 0.8), 0.062, 0.6)
            .Add(Rustle.Crumple(0.12, 27), 0.07, 0.6);

    /// <summary>The halves break after 0.2 and 0.4 seconds and then fall apart.</summary>
    private static Sound BreakShield() =>
        Struck.Panel(190, 0.5).Gain(0.5)
            .Add(Splinter(0.1, 29), 0.2, 0.7).Add(Struck.Panel(240, 0.8), 0.2)
            .Add(Splinter(0.16, 30), 0.4).Add(Struck.Panel(165, 0.7), 0.4, 1.2)
            .Add(Struck.Block(520, 0.4), 0.7, 0.4).Add(Struck.Panel(210, 0.3), 0.7, 0.4).Add(Struck.Block(610, 0.4), 0.81, 0.25);

    private static Sound Splinter(double seconds, int series)
    {
        var sound = new Sound(seconds);
        var chance = new Chance(series);
        for (var i = 0; i < seconds * 80; i++)
            sound.Add(Struck.Block(700 + 1900 * chance.Next(), 0.9).Cut(0.06), seconds * chance.Next() * chance.Next(),
                0.2 + 0.5 * chance.Next());
        return sound;
    }

    private static Sound Lament()
    {
        const string Chords = "D3+A3+F4:2 C3+G3+E4:2 Bb2+F3+D4:2 A2+E3+A3:4";
        var chords = Tune.Play(Chords, static (hz, seconds) => Strings.Bow(hz, seconds + 0.1, 0.35), 0.34);
        chords.Add(Struck.Drum(62), 0, 0.5).Add(Struck.Drum(62), 1.36, 0.5).Add(Struck.Drum(56), 2.04, 0.7);
        return Room.Hall.Hold(chords, 0.35).Cut(3.9).Fade(0.01, 0.9);
    }
}
