/*
 * Builds one piece in bars of three beats from four chord lines of eight bars, each used twice
 * with other tunes or players. The patterns below are shared by several parts, and most run over
 * four bars, so they fit twice into such a line. Write chains the parts into a new Score with the
 * seats of Band. MusicTable lists Write under the folder Game, for which GetLoudness gives -26
 * LUFS.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>A slow waltz in B minor for a viol that thinks. A trace is found in D major; then somebody goes on tiptoe.</summary>
public static class ALampInTheFog
{
    /// <summary>
    /// Six places a bar, two to a beat. Bars two and four vary the rhythm of the other two, so the
    /// figure comes round only after four bars.
    /// </summary>
    private const string Waltz = "0 - 2 - 3 - | 0 - 2 1 3 - | 0 - 2 - 3 - | 0 2 - 3 - 1";
    /// <summary>
    /// Reaches one number higher than Waltz. From F#3 over Bm, 0 to 4 are F#3 B3 D4 F#4 B4, so the
    /// first bar runs F#3 D4 F#4 B4 F#4 D4.
    /// </summary>
    private const string Mist = "0 2 3 4 3 2 | 0 2 3 4 3 - | 0 1 3 4 3 1 | 0 - 3 4 - 2";
    /// <summary>
    /// One place for each beat. The &gt; stands on the last beat of bars two and four, right before
    /// the next bar's chord.
    /// </summary>
    private const string Cane = "1 - - | 1 - > | 1 - - | 1 5 >";
    /// <summary>
    /// Six places a bar, as in Waltz. D falls on the first place only, and bar four is the one that
    /// breaks the pattern.
    /// </summary>
    private const string Pocket = "D-s-s- | D-s-st | D-s-s- | D--tst";

    /// <summary>
    /// Ten parts, 72 bars in all: four bars lead in, eight parts have eight bars each, and four
    /// bars lead out.
    /// </summary>
    public static Score Write()
    {
        // A/C# puts C# in the bass, a half tone below the D before it. F#m leaves the end open for
        // the next part.
        const string Question = "Bm | Bm | G | A | D | A/C# | Em | F#m";
        // Em and F#m share bar seven, 3 / 2 = 1.5 beats each. The tunes over this line therefore
        // have two tones of 1.5 there, and both have to change if the chords do.
        const string Closing = "Bm | Bm | G | A | D | A/C# | Em F#m | Bm";
        // Begins in D, which shares D and F# with Bm. The A at its end comes before the Bm of
        // Tiptoe both times.
        const string Trace = "D | G | D/F# | A | Bm | G | Em | A";
        // Ends on F#m, and a part that begins in Bm follows both times: first Question, then
        // Closing.
        const string Tiptoe = "Bm | F#m | G | D | Em | Bm | G | F#m";
        return new Score(88, 3)
            .Part("Bm | G | Em | F#m", Harp.Breaks("F#3", Mist, 0.4), Bass.Walks("C2", "1 - - | 1 - >", 0.5))
            .Part(Question,
                Viol.Sings("F#4:2 B4 | D5:1.5 C#5:0.5 B4 | D5:2 B4 | C#5:1.5 B4:0.5 A4 | "
                    + "F#4:2 A4 | E5:1.5 D5:0.5 C#5 | B4:2 G4 | A4:2 C#5", 0.6),
                Lute.Breaks("F#3", Waltz, 0.4), Bass.Walks("C2", Cane, 0.55))
            .Part(Closing,
                Viol.Sings("F#4 B4 D5 | F#5:2 D5 | B4:1.5 C#5:0.5 D5 | E5:2 C#5 | "
                    + "D5:1.5 E5:0.5 F#5 | E5 C#5 A4 | G4:1.5 A4:1.5 | B4:3", 0.65),
                Lute.Breaks("F#3", Waltz, 0.4), Bass.Walks("C2", Cane, 0.6), Viols.Holds("F#3", 2, 0.3), Drum.Beats(Pocket, 0.25))
            .Part(Trace,
                Flute.Sings("A4 D5 F#5 | G5:2 D5 | F#5:1.5 E5:0.5 D5 | E5:3 | D5 F#5 B5 | B5:1.5 A5:0.5 G5 | G5 E5 B4 | C#5:2 A4", 0.55),
                Harp.Breaks("F#3", Mist, 0.4), Bass.Walks("C2", Cane, 0.55))
            .Part(Tiptoe,
                Lute.Sings("B4:0.5 D5:0.5 F#5:0.5 D5:0.5 B4 | A4:0.5 C#5:0.5 F#5:0.5 C#5:0.5 A4 | "
                    + "G4:0.5 B4:0.5 D5:0.5 G5:0.5 D5 | F#5:0.5 D5:0.5 A4:2 | G4:0.5 B4:0.5 E5:0.5 G5:0.5 E5 | "
                    + "D5:0.5 F#5:0.5 B4:2 | D5:0.5 G5:0.5 F#5:0.5 E5:0.5 D5 | C#5:3", 0.7),
                Marimba.Breaks("F#3", "0 - - - 2 - | 0 - - 2 - - | 0 - - - 2 - | 0 - 1 - 2 -", 0.5),
                Bass.Walks("C2", "1 - - | 1 - 5 | 1 - - | 1 > -", 0.5), Drum.Beats("D--t-s | D-s--t | D--t-s | D-st-t", 0.3))
            .Part(Question,
                Flute.Sings("B4:0.5 C#5:0.5 D5 F#5 | F#5:2 E5:0.5 D5:0.5 | B4 D5 G5 | E5:1.5 F#5:0.5 E5 | "
                    + "F#5 A5 F#5 | E5 C#5 A4 | G4 B4 E5 | C#5:2 F#5", 0.5),
                Viol.Sings("D4:3 | F#4:2 D4 | G4:3 | E4:2 C#4 | D4:3 | A4:2 E4 | E4:3 | F#4:2 A4", 0.45),
                Harp.Breaks("F#3", Mist, 0.35), Bass.Walks("C2", Cane, 0.55))
            .Part(Trace,
                Viol.Sings("F#4 A4 D5 | B4:2 G4 | A4:1.5 B4:0.5 D5 | C#5:3 | B4 D5 F#5 | D5:1.5 C#5:0.5 B4 | B4 G4 E4 | E4:2 A4", 0.6),
                Flute.Sings("F#5:3 | G5:2 B5 | A5:3 | E5:2 A5 | F#5:3 | G5:3 | G5:2 E5 | E5:3", 0.4),
                Lute.Breaks("F#3", Waltz, 0.45), Bass.Walks("C2", Cane, 0.6), Viols.Holds("D3", 2, 0.3), Drum.Beats(Pocket, 0.3))
            .Part(Tiptoe,
                Marimba.Sings("F#4:0.5 B4:0.5 D5:0.5 B4:0.5 F#4 | F#4:0.5 A4:0.5 C#5:0.5 A4:0.5 F#4 | "
                    + "D4:0.5 G4:0.5 B4:0.5 G4:0.5 B4 | A4:0.5 F#4:0.5 D4:2 | E4:0.5 G4:0.5 B4:0.5 G4:0.5 E4 | "
                    + "F#4:0.5 D4:0.5 B3:2 | B4:0.5 G4:0.5 D4:0.5 G4:0.5 B4 | A4:3", 0.65),
                Viol.Sings("D5:3 | C#5:2 A4 | B4:3 | F#4:2 A4 | B4:3 | B4:2 D5 | D5:3 | C#5:3", 0.4),
                Harp.Breaks("F#3", "0 - - 2 - - | 0 - - 2 3 - | 0 - - 2 - - | 0 - 2 - 3 -", 0.45), Bass.Walks("C2", Cane, 0.5))
            .Part(Closing,
                Viol.Sings("F#4:2 B4 | D5:1.5 E5:0.5 F#5 | D5 G4 B4 | C#5:2 E5 | "
                    + "A4 D5 F#5 | E5:1.5 C#5:0.5 A4 | B4:1.5 C#5:1.5 | B4:3", 0.6),
                Flute.Sings("D5:3 | F#5:2 B5 | G5:3 | E5:3 | F#5:2 A5 | A5:3 | G5:1.5 F#5:1.5 | F#5:3", 0.35),
                Lute.Breaks("F#3", Waltz, 0.4), Bass.Walks("C2", Cane, 0.6), Viols.Holds("F#3", 2, 0.3))
            .Part("G | Em | Bm | Bm",
                Viol.Sings("B4 D5 B4 | G4:2 E4 | F#4:3 | B3:3", 0.45), Harp.Breaks("F#3", Mist, 0.35), Bass.Walks("C2", "1 - -", 0.5));
    }
}
