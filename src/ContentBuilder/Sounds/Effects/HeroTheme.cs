/*
 * Holds each hero's theme as text and plays it on his own instrument. HeroSounds goes through All
 * and makes three sounds from each theme: Call, Triumph and Fall go through Play, which has Player
 * sound the notes, while Ground goes straight to bowed strings at the same Beat. Mark is a
 * function because sounds are changed in place, so each use needs a fresh one to level and mix in.
 */
namespace ContentBuilder;

/// <summary>The few tones by which a hero is known, and what they become when he wins and when he falls.</summary>
/// <param name="Word">The hero's word in the names of the sounds.</param>
/// <param name="Beat">In seconds.</param>
/// <param name="Call">Heard when his turn begins.</param>
/// <param name="Triumph">The call, carried on to its end.</param>
/// <param name="Ground">What lies below the triumph.</param>
/// <param name="Fall">The call, broken.</param>
/// <param name="Mark">A sound that belongs to him alone, such as a blade or an arrow.</param>
public sealed record HeroTheme(string Word, Player Player, double Beat, string Call, string Triumph, string Ground, string Fall,
    Func<Sound> Mark)
{
    /// <summary>
    /// In a line, + joins notes that sound together, - is a rest, and the number after a colon is
    /// the length in beats, 1 if left out. Bars of Triumph and Ground have to match: ALICE has 6, 6
    /// and 6 beats in both, which at 0.15 makes 2.7 seconds. HeroSounds cuts a triumph at 3.9
    /// seconds; the longest here, SHERLOCKHOLMES, takes 19 beats of 0.19, or 3.61. Word becomes
    /// part of three sound names, so a new spelling renames them.
    /// </summary>
    public static readonly IReadOnlyList<HeroTheme> All =
    [
        new("ALICE", (hz, _) => Struck.Kalimba(hz), 0.15,
            "D5 G5 B5 C#6 B5:2", "D5 G5 B5 C#6 B5 G5 | A5:2 E5 F#5:2 A5 | B5 D6 G6:4", "G3+D4:6 | A3+E4:6 | G3+B3+D4:6",
            "C#6 B5 A#5 G5 E5 C#5 G4:3", () => Struck.Block(1900, 0.6).Add(Struck.Block(1500, 0.6), 0.22).Gain(0.25)), // a pocket watch

        new("SINDBAD", (hz, seconds) => Strings.Lute(hz, seconds + 0.5, 0.75, 2.2), 0.15,
            "A3 D4 Eb4 F#4:2 G4:0.5 F#4:2.5", "A3 D4 Eb4 F#4:2 G4 | A4:2 Bb4 A4 G4 F#4 | G4 F#4 Eb4 D4:4",
            "D2+A2:6 | D2+A2:6 | A2:3 D2+A2+D3:4",
            "G4 F#4 Eb4:1.5 D4 C4 A3:3", () => Rustle.Swish(0.9, 500, 1500, 300, 21).Gain(0.5)), // a wave

        new("KINGARTHUR", (hz, seconds) => Winds.Horn(hz, seconds, 0.7), 0.2,
            "D4:1.5 D4:0.5 A4:3", "D4:1.5 D4:0.5 A4:2 | B4 A4 F#4 G4 | A4:1.5 A4:0.5 D5:5",
            "D3+F#3+A3:4 | G3+B3+D4:4 | A3+C#4+E4:2 D3+A3+F#4:5",
            "A4:2 F4 E4 D4:3", () => Struck.Metal(1250, 0.9, 0.7).Add(Rustle.Swish(0.25, 2000, 6000, 5000), 0, 0.5).Gain(0.4)), // the sword

        new("MEDUSA", (hz, seconds) => Strings.Bow(hz, seconds, 0.8, 0.06), 0.19,
            "E4 F4 E4 A#4:3", "E4 F4 E4 A#4:3 | B4 C5 B4 G#4:3 | F4 E4:5", "E3+B3:6 | E3+G#3:6 | F3 E3+B3:5",
            "A#4:1.5 A4 F4 E4:1.5 D#4:2", () => Rattle(0.7)),

        new("LITTLERED", (hz, seconds) => Winds.Flute(hz, seconds, 0.7), 0.15,
            "C5 E5 G5 E5 A5:3", "C5 E5 G5 E5 A5:2 | B5 A5 G5:2 E5 D5 | E5 G5 C6:5", "C3+G3+E4:6 | G3+D4+B4:6 | C3+G3+E4:7",
            "A5 G5 E5 Eb5:1.5 C5 Ab4:3", () => Strings.Lute(Note.ToHz(48), 0.5, 0.4).Gain(0.6)),

        new("BEOWULF", (hz, seconds) =>
            Winds.Horn(hz, seconds, 1).Add(Winds.Horn(hz / 2, seconds, 0.8), 0, 0.4).Pass(Filter.Peak(620, 0.7, 9)), 0.2,
            "D3:1.5 F3:0.5 G3 A3:3", "D3:1.5 F3:0.5 G3 A3:2 | C4 A3 G3 F3 | G3:1.5 C4:0.5 D4:5", "D2+A2:5 | F2+C3:4 | C2+G2:2 D2+A2:5",
            "A3:1.5 Ab3 F3 D3:3.5", () => Struck.Drum(68).Add(Struck.Drum(68), 0.3).Add(Struck.Drum(62), 0.6, 1.3)), // the war drum

        new("BIGFOOT", (hz, _) =>
            Strings.Lute(hz, 0.9, 0.85, 1.1).Add(Struck.Marimba(2 * hz, 0.4), 0, 0.5).Add(Struck.Panel(3 * hz, 0.3), 0, 0.3), 0.19,
            "G2 - G2 Bb2 C3:0.5 Db3:0.5 C3:2",
            "G2 - G2 Bb2 C3:0.5 Db3:0.5 C3 | F3 D3 C3 Bb2 | C3 D3 F3 G3:3", "G2+D3:6 | Bb2+F3:4 | C3+G3:3 G2+D3+G3:3",
            "Db3 C3 Bb2:1.5 G2 - E2:3", () => Mastering.GiveBody(Struck.Drum(72).Add(Struck.Drum(66), 0.38))), // his steps

        new("ROBINHOOD", (hz, seconds) => Strings.Lute(hz, seconds + 0.4, 0.9, 2), 0.14,
            "G4 B4 D5 E5 D5:2 B4+D5+G5:2",
            "G4 B4 D5 E5 D5 B4 | C5 E5 G5 A5 G5 E5 | F#5 D5 E5 F#5 B4+D5+G5:5", "G2+D3+B3:6 | C3+G3+E4:6 | D3+A3+F#4:4 G2+D3+B3:5",
            "E5 D5 B4:1.5 Bb4 G4 D4:3", Arrow),

        new("DRACULA", Winds.Organ, 0.2,
            "F4 E4 C#4 D4:3", "F4 E4 C#4 D4:2 | Bb4 A4 G4 E4 F4:2 | G4 E4 D4+F4+A4:5",
            "D3+A3:5 | G3+Bb3:4 D3+A3:2 | A2+C#3 A2+E3 D2+A2+D3:5",
            "F4 E4 Eb4:1.5 C#4 G#3+D4:3.5", () => Flutter(0.6)),

        new("SHERLOCKHOLMES", (hz, seconds) => Strings.Bow(hz, seconds, 1, 0.05), 0.19,
            "F#4 B4 D5 C#5 A#4 B4:2.5",
            "F#4 B4 D5 C#5 A#4 B4 | G5:1.5 F#5:0.5 E5 D5 C#5:2 | E5 C#5 B4+D5:5", "B2+F#3:6 | E3+G3+B3:4 F#3+A#3:2 | F#3+A#3:2 B2+F#3+D4:5",
            "D5 C#5 A#4:1.5 A4 F#4:3.5", () => Strings.Lute(Note.ToHz(47), 0.5, 0.5).Gain(0.7)),

        new("INVISIBLEMAN", (hz, seconds) => Winds.Flute(hz, seconds, 0.3, 4), 0.17,
            "C5 E5 F#5 - G#5:3", "C5 E5 F#5 - G#5:2 | A#5 G#5 F#5 E5 - D5 | E5 G#5 - C6:4", "C4+G#4:6 | F#3+E4:6 | C4+E4:7",
            "G#5 F#5 - E5 D5:1.5 C5:3", () => Rustle.Swish(0.8, 900, 4200, 700, 23).Gain(0.8)), // someone passes

        new("JEKKYLLHYDE", TwoMinds, 0.17,
            "E5 G5 C5:2 C3 Eb3 F#3:2", "E5 G5 C5:2 A5 G5 | C3 Eb3 F#3:2 G3 F#3 | E5 G5 C3+C4+C5:5",
            "C4+E4:6 | C2+F#2:6 | G3+B3:2 C2+C3+G3:5",
            // the flask
            "G5 E5 Eb5:1.5 F#3 Eb3 C3:3", () => Struck.Metal(2600, 0.5, 0.4).Add(Struck.Metal(3100, 0.4, 0.4), 0.09).Gain(0.3)),
    ];

    /// <summary>Plays a line from the theme.</summary>
    public Sound Play(string line, double slower = 1) => Tune.Play(line, Player, Beat * slower);

    /// <summary>The doctor speaks high and gently, the other one low and harshly.</summary>
    private static Sound TwoMinds(double hz, double seconds) =>
        hz > 250 ? Winds.Flute(hz, seconds, 0.5) : Strings.Bow(hz, seconds, 1, 0.03).Add(Winds.Horn(hz, seconds, 1), 0, 0.5);

    private static Sound Rattle(double seconds)
    {
        var sound = new Sound(seconds);
        // 0.7 seconds give 24 seeds. The last starts at 0.676 and lasts 0.02, so it still ends
        // within the sound.
        for (var i = 0; i < seconds * 34; i++)
        {
            // Three pitches here and two strengths below make a pattern of six seeds. With t in
            // seconds, a seed has sunk to 5 percent after 0.01.
            var seed = Hiss.White(0.02, i + 60).Pass(Filter.Band(5200 + 900 * (i % 3), 1.4)).Shape(static t => Math.Exp(-t * 300));
            // 34.0 and not 34: a division of whole numbers would put these seeds at 0, all at
            // once.
            sound.Add(seed, i / 34.0, 0.4 + 0.3 * (i % 2));
        }

        // Swells for 0.2 and dies away for 0.3, which leaves 0.2 of 0.7 seconds at full force.
        return sound.Fade(0.2, 0.3);
    }

    /// <summary>
    /// The swish starts at 0.02 and lasts 0.22, so it ends just as the arrow strikes wood at 0.24;
    /// a longer flight means moving both strokes.
    /// </summary>
    private static Sound Arrow() =>
        Strings.Pluck(150, 0.25, 1, 0.3).Add(Rustle.Swish(0.22, 1500, 5000, 3500, 24), 0.02, 0.8)
            .Add(Struck.Panel(260, 0.6), 0.24, 0.9).Add(Struck.Block(700, 0.6), 0.24, 0.5);

    private static Sound Flutter(double seconds)
    {
        var sound = new Sound(seconds);
        // Nine wingbeats, a tenth of the length apart: for 0.6 seconds one every 0.06, each 0.07
        // long, so they overlap a little. The last runs from 0.48 to 0.55, inside the sound, and
        // the force falls from 1.2 to 0.4.
        for (var i = 0; i < 9; i++)
            sound.Add(Rustle.Swish(0.07, 500, 1600, 500, i + 40), i * seconds / 10, 1.2 - i * 0.1);
        return sound;
    }
}
