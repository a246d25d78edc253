namespace ContentBuilder;

/// <summary>Each hero begins his turn, wins and falls with his own theme.</summary>
public static class HeroSounds
{
    public static readonly IReadOnlyList<Effect> All =
    [
        .. HeroTheme.All.Select(theme => new Effect($"SOUND_START_TURN_{theme.Word}", () => Call(theme), -20)),
        .. HeroTheme.All.Select(theme => new Effect($"SOUND_END_GAME_WIN_{theme.Word}", () => Triumph(theme), -17)),
        .. HeroTheme.All.Select(theme => new Effect($"SOUND_FIGHTER_DEATH_{theme.Word}", () => Fall(theme), -17)),
    ];

    private const double SideBySide = -20;

    /// <summary>What lies below, a laptop leaves out; the force goes to what it can play.</summary>
    private const double SmallestSpeakers = 180;

    private static Sound Call(HeroTheme theme)
    {
        var line = Level(theme.Play(theme.Call).Pass(Filter.HighPass(SmallestSpeakers)));
        return Room.Parlour.Hold(line.Add(Level(theme.Mark()), 0.02, 0.45)).Cut(1.9).Fade(0.001, 0.3);
    }

    private static Sound Triumph(HeroTheme theme)
    {
        var ground = Tune.Play(theme.Ground, static (hz, seconds) => Strings.Bow(hz, seconds + 0.12, 0.3), theme.Beat);
        var sound = Level(theme.Play(theme.Triumph)).Add(Level(ground), 0, 0.45);
        foreach (var note in Note.Read(theme.Ground))
            sound.Add(Struck.Drum(92), note.At * theme.Beat, 0.35);
        sound.Pass(Filter.HighPass(SmallestSpeakers));
        return Room.Hall.Hold(sound.Add(Level(theme.Mark()), 0, 0.3), 0.3).Cut(3.9).Fade(0.001, 0.8);
    }

    /// <summary>His piece strikes the board, and his call breaks while it vanishes. Not longer than that takes.</summary>
    private static Sound Fall(HeroTheme theme)
    {
        var sound = Level(FightSounds.Topple()).Add(Level(theme.Play(theme.Fall, 0.95)), FightSounds.Fall + 0.06, 0.9);
        return Room.Parlour.Hold(sound.Add(Level(theme.Mark()), FightSounds.Fall + 0.06, 0.35)).Cut(1.88).Fade(0.001, 0.35);
    }

    /// <summary>Instruments differ in force; side by side they count the same.</summary>
    private static Sound Level(Sound sound) => sound.Gain(Math.Pow(10, (SideBySide - Loudness.Measure(sound)) / 20));
}
