/*
 * Builds the score of one piece as a single chain of Part calls on a new Score: eight parts, 56
 * bars. Each call gives a chord string, with strokes between the bars, and then the instrument
 * lines that run side by side over those chords. Accompaniment patterns and chord rows are
 * constants that several parts can share, while the tunes are written out where they are played.
 * Write takes no input and keeps nothing, so the order of the calls is the order of the piece.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>
/// A walk in A minor that begins alone and finds company: the tune strides, the second one looks back, children run ahead.
/// </summary>
public static class FirstSteps
{
    /// <summary>
    /// Eight places fill a four-beat bar, so each is half a beat. A dash still takes its place: the
    /// second bar has seven digits and one dash. Four bars stand here against eight chords in most
    /// parts, so the pattern has to come round twice.
    /// </summary>
    private const string Steps = "0 2 1 2 3 2 1 2 | 0 2 1 2 3 2 1 - | 0 1 2 1 3 2 1 2 | 0 2 3 2 - 2 1 2";
    private const string Ripples = "0 1 2 3 4 3 2 1 | 0 2 3 4 - 3 2 1 | 0 1 3 2 4 3 1 2 | 0 - 2 3 4 - 3 2";
    private const string Feet = "1 - 5 - | 1 - - > | 1 - 5 - | 1 5 - >";
    /// <summary>
    /// Written without spaces, one character per half beat. In "D-stD-ts" the two D strokes are
    /// characters one and five, which puts them on beats one and three.
    /// </summary>
    private const string Sticks = "D-stD-ts | D-st--ts | D-stD-ts | D-tsD-tt";

    public static Score Write()
    {
        const string Theme = "Am | Am | F | F | C | C | G | Em";
        // Only the last bar differs from Theme: Am in place of Em, so the phrase comes to rest on
        // the home chord. Two parts with different tunes use this row, and a new chord must suit
        // both.
        const string Closing = "Am | Am | F | F | C | C | G | Am";
        const string Second = "Dm | Dm | Am | Am | F | G | Am | Am";
        const string Running = "C | G/B | Am | Em | F | C/E | Dm | G";
        // The 4 is the number of beats in a bar, and a sung bar has to add up to it. A note
        // without a number counts one: "E5:1.5 D5:0.5 C5 D5" is 1.5 + 0.5 + 1 + 1 = 4.
        return new Score(84, 4)
            .Part("Am | F | Am | G", Lute.Breaks("A3", Steps, 0.45), Bass.Walks("E2", "1 - - - | 1 - - >", 0.5))
            .Part(Theme,
                Flute.Sings("E5:1.5 D5:0.5 C5 D5 | E5:2 A4 B4 | C5:1.5 D5:0.5 C5 A4 | F4:3 - | "
                    + "G4:1.5 C5:0.5 E5 D5 | E5:2 G5 E5 | D5:1.5 C5:0.5 B4 D5 | B4:3 -", 0.55),
                Lute.Breaks("A3", Steps, 0.45), Bass.Walks("E2", Feet, 0.55))
            .Part(Closing,
                Flute.Sings("E5:1.5 D5:0.5 C5:0.5 B4:0.5 C5:0.5 D5:0.5 | E5:2 A5:2 | F5:1.5 G5:0.5 A5 F5 | C5:2 A4:2 | "
                    + "G4 C5 E5 G5 | E5:2 D5 C5 | D5:1.5 C5:0.5 B4 G4 | A4:3 -", 0.6),
                Lute.Breaks("A3", Steps, 0.45), Bass.Walks("E2", Feet, 0.6), Drum.Beats(Sticks, 0.3))
            .Part(Second,
                Viol.Sings("F4:2 E4 D4 | A4:3 G4 | E4:2 D4 C4 | E4:3 - | A4:2 G4 A4 | B4:2 D5:2 | C5:3 B4 | A4:3 -", 0.6),
                Harp.Breaks("A3", Ripples, 0.4), Bass.Walks("E2", "1 - - 5 | 1 - - > | 1 - - 5 | 1 - 5 >", 0.55))
            .Part(Running,
                Lute.Sings("E5:0.5 G5:0.5 E5:0.5 C5:0.5 D5 E5 | D5:0.5 G5:0.5 D5:0.5 B4:0.5 G4:2 | "
                    + "C5:0.5 E5:0.5 A5:0.5 E5:0.5 C5 E5 | B4:0.5 E5:0.5 G5:0.5 E5:0.5 B4:2 | "
                    + "A4:0.5 C5:0.5 F5:0.5 C5:0.5 A4 C5 | G4:0.5 C5:0.5 E5:0.5 G5:0.5 E5:2 | F5 E5 D5 A4 | B4:2 G4 B4", 0.7),
                Marimba.Breaks("E3", "0 2 - 1 2 - 3 - | 0 - 2 - 1 2 3 - | 0 2 - 1 2 - 3 - | 0 - 2 1 - 2 3 2", 0.5),
                Bass.Walks("E2", "1 - 5 > | 1 - 5 - | 1 5 - > | 1 - 8 -", 0.6),
                Drum.Beats("DsttDsts | D-ttDs-s | DsttDsts | Dst-tstt", 0.35))
            .Part(Closing,
                Flute.Sings("E5:1.5 D5:0.5 C5 D5 | E5:2 A5 G5 | F5:1.5 E5:0.5 C5 A4 | A4:3 C5 | "
                    + "E5:1.5 D5:0.5 C5 E5 | G5:2 E5 C5 | B4:1.5 C5:0.5 D5 B4 | C5:3 -", 0.6),
                Viol.Sings("A4:4 | C5:2 B4:2 | A4:3 G4 | F4:2 E4:2 | G4:4 | E4:2 G4:2 | G4:3 F4 | E4:3 -", 0.4),
                Harp.Breaks("A3", Ripples, 0.35), Bass.Walks("E2", Feet, 0.6), Drum.Beats(Sticks, 0.3))
            .Part(Second,
                Flute.Sings("F5:2 E5 D5 | A5:2 G5 F5 | E5:1.5 F5:0.5 E5 C5 | A4:3 B4 | "
                    + "C5:2 F5 A5 | G5:1.5 F5:0.5 D5 B4 | C5 B4 A4 E5 | A4:3 -", 0.55),
                Viol.Sings("D4:4 | F4:2 D4:2 | C4:4 | E4:2 C4:2 | F4:2 C4:2 | D4:2 G4:2 | E4:4 | C4:3 -", 0.4),
                Lute.Breaks("A3", Steps, 0.4), Bass.Walks("E2", Feet, 0.55), Viols.Holds("E3", 2, 0.3))
            .Part("F | G | Am | Am",
                Flute.Sings("-:2 C5 A4 | B4:3 - | -:2 E5 C5 | A4:4", 0.45), Lute.Breaks("A3", Steps, 0.4),
                Bass.Walks("E2", "1 - - -", 0.5), Viols.Holds("E3", 2, 0.35));
    }
}
