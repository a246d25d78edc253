/*
 * Builds a 64-bar score in nine parts, with the Hole part in the middle. Theme, Closing and Second
 * are each heard twice around it, with new tunes over the same chords, so a chord changed in one
 * of those rows has to suit both settings. The accompaniment patterns are shared in the same way.
 * Write returns a new Score made from constants only.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>
/// A gavotte in G major for a kalimba with good manners. Halfway it falls through a hole into keys where it has no business.
/// </summary>
public static class ThePaintedRoses
{
    /// <summary>
    /// Eight half-beat places to a bar, with the dashes counted. In the second bar "1 2 - -" leaves
    /// the whole last beat empty, like a small stop before the next bar.
    /// </summary>
    private const string Curtsy = "0 - 2 3 - 2 1 - | 0 - 2 3 1 2 - - | 0 - 2 3 - 2 1 - | 0 2 - 3 - 2 1 2";
    private const string Petals = "0 2 3 4 3 2 1 2 | 0 2 3 4 - 2 1 2 | 0 1 3 4 3 1 2 3 | 0 - 3 4 - 2 - 1";
    /// <summary>
    /// One mark per beat. The 5 comes on beat three, except in the fourth bar, where it steps
    /// forward to beat two and beat three is left empty before the &gt;.
    /// </summary>
    private const string Shoes = "1 - 5 - | 1 - 5 > | 1 - 5 - | 1 5 - >";
    private const string Fan = "D-s-t-s- | D-s-tts- | D-s-t-s- | D-stt-st";

    public static Score Write()
    {
        const string Theme = "G | C | Am | D | G | Em | Am | D";
        // The first five bars match Theme, then C, D, G replaces Em, Am, D. Theme stops on D and
        // wants to go on; this row reaches G and can end a section.
        const string Closing = "G | C | Am | D | G | C | D | G";
        const string Second = "Em | D | C | Bm | Am | G/B | C | D";
        // Bb and F do not belong to G major, and the tunes follow them with Bb and F natural. The
        // way back is the step from Dm to D: the viol moves from F4 to F#4, and D leads into the G
        // that opens the next part.
        const string Hole = "C | F | Bb | F | C | F | Dm | D";
        // The Hole part has no drum and a marimba line of its own. Its first bar puts notes on
        // places one, four and seven, so the eight half beats fall into 3 + 3 + 2 and the even
        // step is lost. When Second returns, the viol has the tune and the kalimba waits two beats
        // in each of the first seven bars, then comes in on beat one of the eighth.
        return new Score(92, 4)
            .Part("G | C | G | D", Harp.Breaks("G3", Curtsy, 0.45), Bass.Walks("C2", "1 - - - | 1 - - >", 0.5))
            .Part(Theme,
                Kalimba.Sings("D5 G5 F#5:0.5 E5:0.5 D5 | E5 C5 G4:2 | A4 C5 E5:0.5 C5:0.5 A4 | F#4 A4 D5:2 | "
                    + "B4 D5 G5:0.5 A5:0.5 B5 | G5 E5 B4:2 | C5 E5 D5:0.5 C5:0.5 A4 | F#5:1.5 E5:0.5 D5 -", 0.7),
                Harp.Breaks("G3", Curtsy, 0.4), Bass.Walks("C2", Shoes, 0.55))
            .Part(Closing,
                Lute.Sings("B5 G5 F#5:0.5 E5:0.5 D5 | E5 G5 C5:2 | A4:0.5 B4:0.5 C5 E5 A5 | F#5 D5 A4:2 | "
                    + "G4:0.5 A4:0.5 B4 D5 G5 | E5 C5 G4 C5 | A4 D5 F#4 A4 | G4:3 -", 0.7),
                Harp.Breaks("G3", Petals, 0.35), Bass.Walks("C2", Shoes, 0.6), Drum.Beats(Fan, 0.3))
            .Part(Second,
                Flute.Sings("G5:2 E5 B4 | F#5:2 D5 A4 | E5:2 C5 G4 | D5:3 - | "
                    + "C5:0.5 D5:0.5 E5 A5 E5 | D5:0.5 E5:0.5 G5 B5 G5 | E5 G5 F#5 E5 | D5:3 -", 0.55),
                Lute.Breaks("G3", Petals, 0.4), Bass.Walks("C2", "1 - - 5 | 1 - - > | 1 - - 5 | 1 - 5 >", 0.55))
            .Part(Hole,
                Kalimba.Sings("G4 C5 E5 G5 | A5:2 F5 C5 | D5 F5 Bb5 F5 | A4 C5 F5:2 | "
                    + "E5:0.5 D5:0.5 C5 G4 C5 | A4 C5 F5 A5 | F5:1.5 E5:0.5 D5 A4 | F#4 A4 D5:2", 0.7),
                Viol.Sings("E4:4 | F4:2 A4:2 | Bb4:4 | A4:2 F4:2 | E4:4 | C4:2 F4:2 | D4:2 F4:2 | F#4:4", 0.4),
                Marimba.Breaks("G3", "0 - - 2 - - 1 - | 0 - - 2 - 3 - - | 0 - - 2 - - 1 - | 0 - 2 - 3 - 1 -", 0.45),
                Bass.Walks("C2", "1 - - - | 1 - - >", 0.5))
            .Part(Theme,
                Flute.Sings("D5:0.5 E5:0.5 G5 F#5 D5 | E5:0.5 D5:0.5 C5 G5:2 | E5 C5 A4:0.5 B4:0.5 C5 | D5 F#5 A5:2 | "
                    + "G5:0.5 F#5:0.5 G5 B5 D5 | E5 G5 E5:2 | A5 E5 C5 E5 | D5:3 -", 0.5),
                Viol.Sings("B4:2 G4:2 | G4:2 E4:2 | E4:2 C4:2 | D4:2 F#4:2 | G4:4 | G4:2 B4:2 | A4:2 E4:2 | F#4:3 -", 0.4),
                Harp.Breaks("G3", Curtsy, 0.4), Bass.Walks("C2", Shoes, 0.6), Drum.Beats(Fan, 0.3))
            .Part(Second,
                Viol.Sings("B4:2 G4 E4 | A4:2 F#4 D4 | G4:2 E4 G4 | F#4:3 - | "
                    + "A4:1.5 B4:0.5 C5 A4 | B4:1.5 C5:0.5 D5 B4 | C5:2 E5 C5 | A4:3 -", 0.6),
                Kalimba.Sings("-:2 G5 E5 | -:2 F#5 A5 | -:2 E5 G5 | -:2 D5 F#5 | "
                    + "-:2 E5 A5 | -:2 G5 B5 | -:2 G5 E5 | F#5 D5 A4 -", 0.5),
                Lute.Breaks("G3", Petals, 0.35), Bass.Walks("C2", Shoes, 0.55), Viols.Holds("G3", 2, 0.25))
            .Part(Closing,
                Kalimba.Sings("D5 G5 F#5:0.5 E5:0.5 D5 | E5 C5 E5 G5 | A5 E5 C5:0.5 B4:0.5 A4 | D5 A4 F#4:2 | "
                    + "G4 B4 D5 G5 | E5:0.5 D5:0.5 C5 E5 G5 | F#5 D5 A4 C5 | B4:3 -", 0.7),
                Flute.Sings("B4:4 | C5:2 G5:2 | E5:4 | F#5:2 A5:2 | G5:4 | G5:2 E5:2 | A5:2 F#5:2 | G5:3 -", 0.35),
                Harp.Breaks("G3", Petals, 0.35), Bass.Walks("C2", Shoes, 0.6), Drum.Beats(Fan, 0.3))
            .Part("C | D | G | G",
                Kalimba.Sings("-:2 E5 G5 | F#5:3 - | -:2 D5 B4 | G5:4", 0.5), Harp.Breaks("G3", Curtsy, 0.4),
                Bass.Walks("C2", "1 - - -", 0.5));
    }
}
