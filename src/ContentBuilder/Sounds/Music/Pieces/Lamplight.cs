/*
 * Builds a 40-bar score from six Part calls, each laying a tune and its accompaniment over one row
 * of chords. The same Closing row carries two of the parts, and the outer two share the Glow
 * pattern. Write works from constant text alone and makes a new Score at each call.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>The quiet piece beside the theme: a music box in G major, and someone who hums along.</summary>
public static class Lamplight
{
    private const string Glow = "0 1 2 3 4 3 2 1 | 0 1 2 3 4 - 2 1 | 0 2 1 3 4 3 1 2 | 0 - 2 3 4 3 - 1";
    private const string Flicker = "0 2 3 2 4 3 2 1 | 0 2 3 2 4 - 2 1 | 0 2 3 4 2 3 2 1 | 0 - 3 2 4 3 - 1";
    /// <summary>
    /// One mark per beat. The &gt; stands only on the last beat of a bar, just before the chord
    /// changes.
    /// </summary>
    private const string Floor = "1 - 5 - | 1 - - > | 1 - 5 - | 1 - 5 >";

    public static Score Write()
    {
        // The last bar holds two chords, two beats each, and still counts as one bar. The tune
        // follows the split with "G5:2 F#5:2": G is the fourth in Dsus4 and falls to F#, the third
        // of D.
        const string Theme = "G | D/F# | Em | C | G/B | C | Am | Dsus4 D";
        const string Closing = "G | D/F# | Em | C | G/B | C | Am D | G";
        const string Second = "Em | Bm | C | G | Am | Em | F | D";
        // The second Closing part takes up the first six bars of the Theme tune note for note and
        // then ends differently. They are written out twice, so a change to one needs the same
        // change in the other.
        return new Score(74, 4)
            .Part("G | Cadd9 | G | Cadd9", Harp.Breaks("B3", Glow), Viols.Holds("G3", 2, 0.3))
            .Part(Theme,
                Kalimba.Sings("B4:1.5 D5:0.5 G5:2 | F#5:1.5 E5:0.5 D5:2 | E5:1.5 G5:0.5 B5:2 | G5:1.5 E5:0.5 C5:2 | "
                    + "D5:1.5 E5:0.5 G5:2 | E5:1.5 D5:0.5 C5:2 | C5 E5 A5 G5 | G5:2 F#5:2"),
                Harp.Breaks("G3", Flicker, 0.4), Bass.Walks("C2", "1 - - - | 1 - - >", 0.55))
            .Part(Closing,
                Kalimba.Sings("B4 D5 G5:2 | A5 F#5 D5:2 | E5 G5 B5 G5 | E5:1.5 D5:0.5 C5:2 | "
                    + "D5:1.5 G5:0.5 B5:2 | G5:1.5 E5:0.5 C5 E5 | C5 E5 F#5 A5 | G5:4"),
                Harp.Breaks("G3", Flicker, 0.45), Bass.Walks("C2", Floor, 0.55), Viols.Holds("G3", 2, 0.4))
            .Part(Second,
                Flute.Sings("G5:3 E5 | F#5:2 D5:2 | E5:3 D5 | B4:4 | C5:2 E5:2 | G5:3 E5 | F5:1.5 G5:0.5 A5:2 | A5:2 F#5:2", 0.6),
                Lute.Breaks("G3", "0 1 2 3 2 1 2 1 | 0 1 2 3 2 - 2 1 | 0 1 2 3 2 1 2 1 | 0 - 2 3 - 1 2 1", 0.4),
                Bass.Walks("C2", Floor), Viols.Holds("B2", 3, 0.4))
            .Part(Closing,
                Kalimba.Sings("B4:1.5 D5:0.5 G5:2 | F#5:1.5 E5:0.5 D5:2 | E5:1.5 G5:0.5 B5:2 | G5:1.5 E5:0.5 C5:2 | "
                    + "D5:1.5 E5:0.5 G5:2 | E5:1.5 D5:0.5 C5:2 | C5 E5 F#5 A5 | G5:4"),
                Viol.Sings("D4:4 | A4:4 | G4:4 | E4:4 | G4:4 | E4:4 | E4:2 F#4:2 | D4:4", 0.4),
                Harp.Breaks("G3", Flicker, 0.45), Bass.Walks("C2", Floor), Drum.Beats("D-s-t-s- | D-s-t--- | D-s-t-s- | D-s--ts-", 0.3))
            .Part("Cadd9 | G | Cadd9 | G",
                Harp.Breaks("B3", Glow, 0.4), Kalimba.Sings("-:2 E5 D5 | B4:4 | -:2 E5 D5 | G5:4", 0.5),
                Viols.Holds("G3", 2, 0.3));
    }
}
