/*
 * Builds a 52-bar score in eight parts, chained in playing order on one Score. The Theme row comes
 * three times with a different tune each time, and the other rows pass between its returns. The
 * kalimba moves between roles: it mostly plays a broken-chord pattern, but in the Lamps part it
 * sings and the harp takes the pattern over.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>Nobody looks at the clock: F lydian, whose fourth step never quite comes home, over a kalimba that counts the stars.</summary>
public static class TheLongEvening
{
    /// <summary>
    /// Eight half-beat places to a bar. The parts that use it are all four bars long, so the
    /// pattern goes through once in each.
    /// </summary>
    private const string Stars = "0 2 1 3 2 4 3 2 | 0 2 1 3 - 4 3 2 | 0 2 3 1 2 4 3 1 | 0 - 2 3 - 4 - 2";
    /// <summary>
    /// Only four or five notes sound in a bar, against eight in the first bar of Stars, which
    /// leaves room for the lute tune above it.
    /// </summary>
    private const string Embers = "0 - 2 - 1 - 3 - | 0 - 2 - 1 3 - 2 | 0 - 2 - 1 - 3 - | 0 2 - 3 - - 1 -";
    private const string Smoke = "0 1 2 3 4 3 2 1 | 0 1 2 3 4 - 2 1 | 0 2 1 3 4 2 3 1 | 0 - 1 2 3 4 - 2";
    private const string Ground = "1 - 5 - | 1 - - > | 1 - 5 - | 1 - 5 >";

    public static Score Write()
    {
        // G/F keeps F in the bass under a G chord, and its B natural is the raised fourth of the
        // scale; a Bb here would turn the piece into plain F major. Bar seven holds Am and C for
        // two beats each, so the row has nine chords but eight bars.
        const string Theme = "F | G/F | Am | Em | F | G | Am C | F";
        const string Second = "Dm | Am | Dm | Em | F | C/E | Dm | G";
        const string Lamps = "C | G/B | Am | F | C/E | F | Dm | Em";
        // The opening swings from F to G/F and the close turns the pair round, so the piece ends
        // on F. Neither has a bass line.
        return new Score(76, 4)
            .Part("F | G/F | F | G/F", Kalimba.Breaks("A3", Stars, 0.4), Viols.Holds("F3", 2, 0.35))
            .Part(Theme,
                Lute.Sings("C5:2 A4 C5 | B4:3 G4 | A4 C5 E5:2 | B4:3 - | C5:2 F5 E5 | D5:3 B4 | C5 E5 G5 E5 | C5:3 -", 0.6),
                Kalimba.Breaks("A3", Embers, 0.35), Bass.Walks("C2", "1 - - - | 1 - - >", 0.55), Viols.Holds("F3", 2, 0.35))
            .Part(Second,
                Flute.Sings("F5:3 E5 | C5:2 E5:2 | D5:1.5 E5:0.5 F5 A5 | G5:3 - | "
                    + "A5:2 F5:2 | E5:1.5 D5:0.5 C5:2 | D5 F5 E5 D5 | D5:2 B4:2", 0.5),
                Harp.Breaks("A3", Smoke, 0.4), Bass.Walks("C2", Ground, 0.55))
            .Part(Theme,
                Flute.Sings("C5 A4:0.5 B4:0.5 C5 E5 | D5:1.5 C5:0.5 B4 G4 | A4:0.5 B4:0.5 C5 E5 A5 | G5:2 E5 B4 | "
                    + "C5 F5 A5 G5 | B5:2 G5 D5 | E5 C5 G5 E5 | F5:3 -", 0.5),
                Lute.Breaks("A3", "0 2 1 2 3 2 1 2 | 0 2 1 2 3 - 1 2 | 0 1 2 1 3 2 1 2 | 0 2 - 2 3 2 - 1", 0.4),
                Bass.Walks("C2", Ground, 0.6), Drum.Beats("D-s-t-s- | D-s-t--- | D-s-t-s- | D-s--st-", 0.25))
            .Part("Am | G | F | Em",
                Viol.Sings("E4:3 C4 | D4:3 B3 | A3:2 C4:2 | B3:4", 0.5), Kalimba.Breaks("A3", Stars, 0.4),
                Bass.Walks("C2", "1 - - 5 | 1 - - >", 0.5))
            .Part(Lamps,
                Kalimba.Sings("G4:0.5 C5:0.5 E5 G5:2 | D5:0.5 G4:0.5 B4 D5:2 | C5:0.5 E5:0.5 A5 E5:2 | F5 E5 C5 A4 | "
                    + "G4:0.5 C5:0.5 E5 C5:2 | A4:0.5 C5:0.5 F5 C5:2 | D5:1.5 E5:0.5 F5 A5 | G5:3 -", 0.65),
                Viol.Sings("E4:4 | D4:4 | C4:4 | A3:2 C4:2 | E4:4 | F4:4 | D4:2 A4:2 | B4:4", 0.35),
                Harp.Breaks("G3", Smoke, 0.35), Bass.Walks("C2", "1 - - - | 1 - - >", 0.55))
            .Part(Theme,
                Lute.Sings("C5:2 A4 C5 | D5:2 B4 G4 | A4 C5 E5:1.5 F#5:0.5 | G5:2 B4:2 | "
                    + "C5 A4 F5 E5 | D5:2 B4 D5 | E5:0.5 D5:0.5 C5 E5 G5 | A5:3 -", 0.65),
                Viol.Sings("A4:4 | G4:4 | E4:4 | G4:4 | A4:4 | G4:4 | E4:2 G4:2 | A4:4", 0.35),
                Harp.Breaks("A3", Smoke, 0.35), Bass.Walks("C2", Ground, 0.55))
            .Part("G/F | F | G/F | F",
                Flute.Sings("-:2 B4 D5 | C5:4 | -:2 B4 G4 | A4:4", 0.35), Kalimba.Breaks("A3", Stars, 0.35), Viols.Holds("F3", 3, 0.35));
    }
}
