/*
 * Builds a 72-bar score in ten parts, chained on one Score so that their order in the code is
 * their order in the piece. Four chord rows are used twice each, with a new tune or a new set of
 * instruments the second time, and the two Jig parts stand side by side in the middle. Short
 * four-bar parts open and close it. Patterns and chords are shared constants, so one edit there
 * reaches more than one part.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>On horseback through E dorian: six short beats a bar, felt as two, with a jig at the inn halfway.</summary>
public static class OverTheHills
{
    /// <summary>
    /// Six places to a six-beat bar, so here a place is one whole beat. A pattern with eight places
    /// would not line up with the tunes and the bass of this piece.
    /// </summary>
    private const string Rolling = "0 1 2 3 2 1 | 0 1 2 3 - 1 | 0 2 1 3 2 1 | 0 - 2 3 2 1";
    private const string Trot = "0 - 2 1 - 2 | 0 - 2 1 2 3 | 0 - 2 1 - 2 | 0 2 - 1 - 3";
    /// <summary>
    /// The 1 and the 5 fall on beats one and four in the first three bars, which splits the six
    /// beats into two threes. The fourth bar moves the 5 forward to beat three and leaves room
    /// before the closing &gt;.
    /// </summary>
    private const string Hooves = "1 - - 5 - - | 1 - - 5 - > | 1 - - 5 - - | 1 - 5 - - >";
    private const string Bells = "D-st-s | D-st-- | D-st-s | D-tD-t";

    public static Score Write()
    {
        // The chords pull the tune between two forms of one note: A needs C#, while C and Am need
        // C natural. A tune over this row has to change with them, as the first lute tune does
        // with C#5 in its second bar and C5 in its fifth.
        const string Theme = "Em | A | Em | D | C | G | Am | Bm";
        // Parts from Theme in the last two bars only, D and Em for Am and Bm, so that it ends at
        // home where Theme stays open.
        const string Closing = "Em | A | Em | D | C | G | D | Em";
        const string Second = "G | D/F# | Em | C | G | D | Am | Bsus4";
        const string Jig = "G | D | Em | Bm | C | G | Am | D";
        // The 6 sets the length of every bar below. "E5:2 B4 E5:2 F#5" adds up as 2 + 1 + 2 + 1,
        // two groups of three that agree with the bass.
        return new Score(156, 6)
            .Part("Em | Em | A | Em", Harp.Breaks("B3", Rolling, 0.45), Bass.Walks("C2", "1 - - - - - | 1 - - - - >", 0.5))
            .Part(Theme,
                Lute.Sings("E5:2 B4 E5:2 F#5 | E5:2 C#5 A4:3 | B4:2 E5 G5:2 F#5 | F#5:3 D5:3 | "
                    + "E5:2 G5 E5:2 C5 | D5:2 B4 G4:3 | A4:2 B4 C5:2 E5 | D5:3 B4:3", 0.7),
                Harp.Breaks("G3", Rolling, 0.35), Bass.Walks("C2", Hooves, 0.55))
            .Part(Closing,
                Flute.Sings("E5:2 B4 E5 F#5 G5 | A5:2 E5 C#5:3 | B4 E5 F#5 G5:2 F#5 | A5:2 F#5 D5:3 | "
                    + "E5 G5 E5 C5:2 E5 | D5 B4 D5 G4:3 | A4:2 D5 F#5:2 D5 | E5:5 -", 0.6),
                Lute.Breaks("B3", Trot, 0.4), Bass.Walks("C2", Hooves, 0.6), Drum.Beats(Bells, 0.3))
            .Part(Second,
                Viol.Sings("D4:3 G4:3 | A4:5 F#4 | G4:3 B4:3 | E4:6 | D4:3 B4:3 | A4:5 B4 | C5:3 A4:3 | B4:6", 0.6),
                Harp.Breaks("G3", Rolling, 0.4), Bass.Walks("C2", Hooves, 0.55))
            .Part(Jig,
                Lute.Sings("G4 B4 D5 G5 F#5 G5 | A5 F#5 D5 F#5:3 | G5 E5 B4 E5 F#5 G5 | F#5 D5 B4 F#4:3 | "
                    + "E4 G4 C5 E5 D5 C5 | D5 B4 G4 D5:3 | C5 A4 E4 A4 B4 C5 | D5:2 F#5 A5:3", 0.7),
                Marimba.Breaks("G3", "0 - 2 3 - 2 | 0 - 2 3 2 - | 0 - 2 3 - 2 | 0 2 - 3 - 1", 0.45),
                Bass.Walks("C2", "1 - 5 8 - 5 | 1 - 5 8 - > | 1 - 5 8 - 5 | 1 - 5 - - >", 0.55),
                Drum.Beats("DstD-t | DstDst | DstD-t | D-tDtt", 0.35))
            .Part(Jig,
                Flute.Sings("B4 D5 G5 B5:2 A5 | F#5 A5 F#5 D5:3 | E5 G5 B5 G5:2 E5 | D5 F#5 D5 B4:3 | "
                    + "C5 E5 G5 E5:2 C5 | B4 D5 G5 D5:3 | E5 C5 A4 C5:2 E5 | F#5:2 E5 D5:3", 0.6),
                Viol.Sings("G4:6 | F#4:3 A4:3 | G4:6 | F#4:3 D4:3 | E4:6 | D4:3 G4:3 | E4:3 A4:3 | A4:3 F#4:3", 0.35),
                Lute.Breaks("B3", Trot, 0.45), Bass.Walks("C2", Hooves, 0.6), Drum.Beats("DstDst | DstD-t | DstDst | D-tDtt", 0.35))
            .Part(Theme,
                Lute.Sings("E5 F#5 E5 B4:2 D5 | C#5 D5 C#5 A4:3 | B4 C#5 D5 E5:2 G5 | F#5 E5 D5 A4:3 | "
                    + "G4:2 C5 E5:2 D5 | B4:2 D5 G5:3 | E5:2 C5 A4:2 C5 | B4:3 F#5:3", 0.7),
                Harp.Breaks("G3", Rolling, 0.35), Bass.Walks("C2", "1 - - - - - | 1 - - 5 - > | 1 - - - - - | 1 - - 5 - >", 0.5))
            .Part(Second,
                Viol.Sings("D4:3 G4:3 | A4:5 F#4 | G4:3 B4:3 | E4:4 F#4:2 | G4:3 B4:3 | D5:5 C5 | C5:3 A4:3 | B4:6", 0.6),
                Flute.Sings("B4:6 | D5:6 | E5:6 | G5:3 E5:3 | D5:6 | F#5:6 | E5:6 | F#5:3 E5:3", 0.35),
                Harp.Breaks("G3", Rolling, 0.4), Bass.Walks("C2", Hooves, 0.55))
            .Part(Closing,
                Flute.Sings("E5:2 B4 E5:2 F#5 | E5:2 C#5 A4:3 | B4:2 E5 G5:2 B5 | A5:3 F#5:3 | "
                    + "G5:2 E5 C5:2 E5 | D5:2 B4 G4:3 | A4:2 D5 F#5:2 D5 | E5:5 -", 0.6),
                Viol.Sings("G4:6 | E4:3 C#4:3 | E4:6 | D4:3 F#4:3 | E4:6 | G4:3 D4:3 | F#4:6 | G4:5 -", 0.4),
                Lute.Breaks("B3", Trot, 0.4), Bass.Walks("C2", Hooves, 0.6), Viols.Holds("E3", 2, 0.3), Drum.Beats(Bells, 0.3))
            .Part("C | D | Em | Em",
                Harp.Breaks("B3", Rolling, 0.4), Bass.Walks("C2", "1 - - - - -", 0.5), Viols.Holds("E3", 2, 0.3));
    }
}
