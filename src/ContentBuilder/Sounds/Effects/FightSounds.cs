/*
 * Builds the sounds of fights and of a lost game by laying struck, plucked, bowed and blown sounds
 * over each other at set times in seconds. Each recipe is a function that runs only when Make is
 * called, and All wraps it once more to hold the result in the parlour. Add changes the sound it
 * is called on, which is why its result can be dropped in places. HeroSounds uses Topple and Fall
 * as well.
 */
namespace ContentBuilder;

/// <summary>Blows, wounds, and how fights and games end.</summary>
public static class FightSounds
{
    /// <summary>Seconds until a falling piece first strikes the board.</summary>
    public const double Fall = 0.332;

    /// <summary>Blows shake the room a little.</summary>
    public static readonly IReadOnlyList<Effect> All =
        [.. Recipes.Select(effect => effect with { Make = () => Room.Parlour.Hold(effect.Make(), 0.2) })];

    /// <summary>
    /// A property, not a field: All stands above it and is set first, and a static field down here
    /// would still be null then.
    /// </summary>
    private static IReadOnlyList<Effect> Recipes =>
    [
        new("SOUND_BEFORE_FIGHT", () => Mastering.GiveBody(Clash()), -17),
        new("SOUND_DEAL_DAMAGE", () => Mastering.GiveBody(Blow()), -16),
        new("SOUND_NO_DEFENCE_CARD", BreakShield, -18),
        new("SOUND_RECOVER_HEALTH", () =>
            Tune.Play("F4 A4 C5 E5 G5:3", TableSounds.Harp, 0.085).Add(Winds.Flute(Note.ToHz(77), 0.8, 0.3, 1.5), 0.2, 0.3), -20),
        new("SOUND_FIGHTER_DEATH", () => Topple().Add(Rustle.Crumple(0.7, 28), 0.35, 0.35), -17),
        new("SOUND_END_FIGHT_ATTACKER_WIN", () =>
            Tune.Play("D4+A4 D4+A4 G4+D5:4", static (hz, seconds) => Winds.Horn(hz, seconds, 0.9), 0.14).Gain(0.6)
                .Add(Mastering.GiveBody(Struck.Drum(92).Add(Struck.Drum(92), 0.14).Add(Struck.Drum(86, 0, 1.3), 0.28))), -19),
        new("SOUND_END_FIGHT_PROTECTOR_WIN", () =>
            Tune.Play("F3+C4+A4:1.3 C3+G3+E4:4", static (hz, _) => Strings.Lute(hz, 1.1, 0.5, 1.5), 0.2).Gain(0.8)
                .Add(Struck.Panel(240, 0.5), 0, 0.6).Add(Struck.Panel(210, 0.5), 0.26, 1.9), -19),
        new("SOUND_END_GAME_DEFEAT", Lament, -17),
    ];

    /// <summary>A carved piece tips over, strikes the board when it lies, springs up twice and rolls until it is still.</summary>
    public static Sound Topple()
    {
        // A faint knock as the piece tips, the hardest at Fall, then each one softer than the
        // last.
        ReadOnlySpan<(double At, double Force)> blows =
            [(0, 0.06), (Fall, 1.2), (0.47, 0.4), (0.525, 0.3), (0.64, 0.2), (0.73, 0.15), (0.8, 0.1), (0.86, 0.07)];
        var sound = new Sound(0.1);
        for (var i = 0; i < blows.Length; i++)
        {
            // Two pitches here and three below, so the same pair comes back only after six knocks.
            sound.Add(Struck.Block(430 + 60 * (i % 2), 0.45), blows[i].At, blows[i].Force * 0.7);
            sound.Add(Struck.Panel(235 + 25 * (i % 3), 0.4), blows[i].At, blows[i].Force);
        }

        // HeroSounds starts the hero's broken call 0.06 after this moment, so the heavy blow has
        // to stay at Fall.
        return sound.Add(Mastering.GiveBody(Struck.Drum(110, 0.1)), Fall, 0.8);
    }

    /// <summary>Two bands rush in from both sides, meet, rest for a moment and pass on.</summary>
    private static Sound Clash()
    {
        // The first swish lasts 0.24 and so runs on into the meeting at 0.2.
        const double Meeting = 0.2, Parting = 0.6;
        return Rustle.Swish(0.24, 500, 2600, 1200, 25).Gain(0.5)
            .Add(Struck.Drum(104, 0.1, 1.4), Meeting, 1.2).Add(Struck.Panel(240, 0.7), Meeting, 1.2)
            .Add(Struck.Panel(330, 0.6), Meeting + 0.008, 0.7).Add(Struck.Block(560, 0.7), Meeting + 0.005, 0.7)
            .Add(Struck.Metal(880, 0.6, 0.5), Meeting, 0.25).Add(Struck.Drum(92, 0.05), Meeting + 0.17, 0.35)
            .Add(Rustle.Swish(0.3, 1400, 2200, 500, 24), Parting, 0.35);
    }

    /// <summary>A cut through the air, and wood that takes the blow.</summary>
    private static Sound Blow()
    {
        const double Hit = TableSounds.Lead;
        return Rustle.Swish(0.13, 900, 3000, 1500, 26).Gain(0.45)
            .Add(Struck.Panel(220, 0.7), Hit, 1.3).Add(Struck.Drum(116, 0.1), Hit, 1.2).Add(Struck.Block(470, 0.8), Hit + 0.002, 0.6)
            .Add(Struck.Panel(340, 0.5), Hit + 0.02, 0.8).Add(Rustle.Crumple(0.26, 27), Hit + 0.01, 0.9);
    }

    /// <summary>The halves break after 0.4 and 0.6 seconds and then fall apart.</summary>
    private static Sound BreakShield() =>
        Struck.Panel(240, 0.5).Gain(0.25).Add(Struck.Panel(260, 0.5), 0.2, 0.2)
            .Add(Splinter(0.1, 29), 0.4, 0.9).Add(Struck.Panel(290, 0.8), 0.4, 1.2)
            .Add(Splinter(0.16, 30), 0.6, 1.1).Add(Struck.Panel(225, 0.7), 0.6, 1.5)
            .Add(Struck.Block(520, 0.4), 0.94, 0.4).Add(Struck.Panel(260, 0.3), 0.94, 0.4).Add(Struck.Block(610, 0.4), 1.09, 0.25);

    private static Sound Splinter(double seconds, int series)
    {
        var sound = new Sound(seconds);
        var chance = new Chance(series);
        // 0.1 seconds give 8 chips, 0.16 give 13. Each time is a product of two draws, which
        // crowds the chips towards the start if draws lie between 0 and 1.
        for (var i = 0; i < seconds * 80; i++)
            sound.Add(Struck.Block(700 + 1900 * chance.Next(), 0.9).Cut(0.06), seconds * chance.Next() * chance.Next(),
                0.2 + 0.5 * chance.Next());
        return sound;
    }

    private static Sound Lament()
    {
        const string Chords = "D3+A3+F4:2 C3+G3+E4:2 Bb2+F3+D4:2 A2+E3+A3:4";
        var chords = Tune.Play(Chords, static (hz, seconds) => Strings.Bow(hz, seconds + 0.1, 0.35), 0.34);
        // The times follow the beat of 0.34: 1.36 and 2.04 are where the third and fourth chords
        // start, so a new beat means new times here.
        chords.Add(Struck.Drum(62), 0, 0.5).Add(Struck.Drum(62), 1.36, 0.5).Add(Struck.Drum(56), 2.04, 0.7);
        // Ten beats last 3.4 seconds, and the cut at 3.9 leaves the rest to the echo of the hall.
        // Fade comes last so that it works on the shortened end.
        return Room.Hall.Hold(chords.Pass(Filter.HighPass(170)).Pass(Filter.Peak(700, 0.6, 5)), 0.35).Cut(3.9).Fade(0.01, 0.9);
    }
}
