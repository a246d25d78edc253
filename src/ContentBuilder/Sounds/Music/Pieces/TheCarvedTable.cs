/*
 * Builds a 64-bar score in three-beat bars, nine parts chained on one Score. The main tunes have
 * names here, because Theme and Second come back with the same melody in another setting. Each
 * tune constant belongs with one chord row and has the same eight bars, so the two must be changed
 * together. Write only puts constants in order and returns a new Score.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>The theme of the game: a song in D dorian that asks to the table, with a dance in its middle.</summary>
public static class TheCarvedTable
{
    /// <summary>
    /// Six places share three beats, so each is half a beat, and a dash fills a place like any
    /// digit.
    /// </summary>
    private const string Broken = "0 1 2 3 2 1 | 0 1 2 3 2 - | 0 2 1 3 2 1 | 0 - 2 3 2 1";
    private const string Wide = "0 2 3 4 3 2 | 0 2 3 4 - 2 | 0 2 4 3 2 3 | 0 - 3 4 3 2";
    private const string Waltz = "1 - 5 | 1 - > | 1 - 5 | 1 - 5";

    public static Score Write()
    {
        const string Theme = "Dm | C | Dm | Am | G | Dm/F | Am | Dm";
        const string Tune = "A4 D5 A5 | G5:1.5 F5:0.5 E5 | F5:1.5 E5:0.5 D5 | E5:2 C5 | "
            + "B4 D5 G5 | F5:1.5 E5:0.5 D5 | C5:1.5 D5:0.5 E5 | D5:3";

        // The same tune, but it opens the door to the second one.
        const string Opening = "Dm | C | Dm | Am | G | Dm/F | C | F";
        // Keeps the outline of Tune but fills the steps: A4 D5 A5 becomes A4 B4 D5 A5, with the
        // first beat split into 0.5 + 0.5 so that the bar still has three. It ends on A5, which
        // belongs to the F chord that Opening closes with and Second begins with.
        const string OpeningTune = "A4:0.5 B4:0.5 D5 A5 | G5 F5:0.5 E5:0.5 C5 | F5:1.5 G5:0.5 A5 | E5:2 A4 | "
            + "B4:0.5 C5:0.5 D5 G5 | A5 F5 D5 | E5:1.5 F5:0.5 G5 | A5:3";

        // The slashes name the bass note, which gives the low line F, E, D at the start. The
        // closing A is major, and the C#5 of the tune leans toward D; both parts that follow this
        // row begin on Dm.
        const string Second = "F | C/E | Dm | Am | Bb | F/A | Gm | A";
        const string SecondTune = "C5:2 A4 | G4:1.5 A4:0.5 C5 | D5:2 A4 | C5:3 | D5:2 Bb4 | C5:1.5 Bb4:0.5 A4 | Bb4 A4 G4 | A4:2 C#5";
        // A second voice for the return of Second. It stays higher than SecondTune all the way;
        // they come closest on the second beat of bar seven, Bb4 over A4.
        const string Above = "A5:3 | G5:3 | F5:2 E5 | E5:3 | F5:2 D5 | F5:3 | D5 Bb4 D5 | E5:3";

        const string Dance = "Dm | G | Dm | G | F | C | Bb | A";
        const string DanceTune = "D5:0.5 E5:0.5 F5:0.5 E5:0.5 D5 | B4:0.5 D5:0.5 G5:0.5 D5:0.5 B4 | "
            + "A4:0.5 D5:0.5 F5:0.5 A5:0.5 F5 | G5:0.5 F5:0.5 D5:0.5 B4:0.5 G4 | A4:0.5 C5:0.5 F5:0.5 C5:0.5 A5 | "
            + "G5:0.5 E5:0.5 C5:0.5 E5:0.5 G5 | F5:0.5 D5:0.5 Bb4:0.5 D5:0.5 F5 | E5:0.5 C#5:0.5 A4:2";
        // The last part is the end of Tune once more, with bar seven evened out from 1.5 + 0.5 + 1
        // to three single beats. A change to the last four bars of Tune should be carried over
        // here.
        return new Score(92, 3)
            .Part("Dm | Dm | C | Dm", Lute.Breaks("A3", Broken), Bass.Walks("C2", "1 - -", 0.5))
            .Part(Theme, Flute.Sings(Tune), Lute.Breaks("A3", Broken), Bass.Walks("C2", "1 - - | 1 - >"))
            .Part(Opening,
                Flute.Sings(OpeningTune), Lute.Breaks("A3", Broken), Bass.Walks("C2", Waltz), Viols.Holds("F3", 2, 0.35),
                Drum.Beats("D-st-s | D-st-- | D-st-s | D-sts-", 0.3))
            .Part(Second,
                Viol.Sings(SecondTune), Harp.Breaks("F3", Wide), Bass.Walks("C2", "1 - - | 1 - >"), Viols.Holds("C3", 2, 0.4))
            .Part(Dance,
                Lute.Sings(DanceTune, 0.8), Marimba.Breaks("F3", "0 - 2 - 1 - | 0 - 2 3 1 - | 0 - 2 - 1 - | 0 2 - 3 1 -"),
                Bass.Walks("C2", "1 5 8 | 1 5 >"), Drum.Beats("DsttDs | DsttD- | DsttDs | D-ttDt", 0.45))
            .Part(Theme,
                Flute.Sings(Tune, 0.8), Viol.Sings("F4:3 | E4:3 | D4:2 F4 | E4:3 | D4:3 | D4:2 F4 | E4:3 | F4:3", 0.45),
                Lute.Breaks("A3", Broken), Bass.Walks("C2", Waltz), Drum.Beats("DstDst | DstD-t | DstDst | D-tDst", 0.35))
            .Part(Second,
                Viol.Sings(SecondTune, 0.8), Flute.Sings(Above, 0.5), Harp.Breaks("F3", Wide), Bass.Walks("C2", Waltz),
                Viols.Holds("C3", 3, 0.45), Drum.Beats("D-st-s | D-st-- | D-st-s | D-sts-", 0.35))
            .Part(Theme,
                Flute.Sings("A4 D5 F5 | E5:1.5 F5:0.5 G5 | A5:1.5 F5:0.5 D5 | C5:2 E5 | "
                    + "D5 B4 G4 | A4:1.5 D5:0.5 F5 | E5:1.5 D5:0.5 C5 | D5:3"),
                Harp.Breaks("A3", Broken, 0.4), Bass.Walks("C2", "1 - - | 1 - >"), Viols.Holds("F3", 2, 0.4))
            .Part("G | Dm/F | C | Dm",
                Flute.Sings("B4 D5 G5 | F5:1.5 E5:0.5 D5 | C5 D5 E5 | D5:3", 0.55), Lute.Breaks("A3", Broken, 0.4),
                Bass.Walks("C2", "1 - -", 0.5), Viols.Holds("F3", 3, 0.4));
    }
}
