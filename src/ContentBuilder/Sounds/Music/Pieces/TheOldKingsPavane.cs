/*
 * Builds a 48-bar score in seven parts, each a chord row with its tune and accompaniment, chained
 * in playing order. Bass, drum and horn share one rhythm of a long beat pair and two short beats,
 * and this holds the court parts together. Leaps sets it aside with its own bass and drum lines.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>
/// A court dance in D minor: one long step, two short ones. The horn opens it, the young ones leap in F major, and the king goes last.
/// </summary>
public static class TheOldKingsPavane
{
    private const string Train = "0 2 3 2 4 3 2 3 | 0 2 3 2 4 - 2 - | 0 1 3 2 4 3 1 2 | 0 - 3 2 - 3 2 3";
    private const string Sandals = "0 - 2 3 1 - 2 - | 0 - 2 3 1 2 3 - | 0 - 2 3 1 - 2 - | 0 - 2 - 1 2 3 2";
    /// <summary>
    /// The marks on beats one, three and four make the long step and the two short ones. The horn
    /// tune has the same shape in "D4:2 E4 F4", 2 + 1 + 1.
    /// </summary>
    private const string Pace = "1 - 5 5 | 1 - 5 > | 1 - 5 5 | 1 - - >";
    /// <summary>
    /// The step of Pace in half beats: in "D---t-t-" the strokes are characters one, five and
    /// seven, which are beats one, three and four. Moving one without the other would pull drum and
    /// bass apart.
    /// </summary>
    private const string Tabor = "D---t-t- | D---t-tt | D---t-t- | D-t-D-tt";

    public static Score Write()
    {
        const string Theme = "Dm | C | F | C | Bb | F/A | Gm | Am";
        // Gm and Am share bar seven, two beats each, to make room for the final Dm within eight
        // bars. The flute shows the split with Bb4 D5 over Gm and C5 E5 over Am.
        const string Closing = "Dm | C | F | C | Bb | F/A | Gm Am | Dm";
        const string Leaps = "F | C | Dm | Bb | F | C | Gm | Am";
        const string Procession = "Bb | C | Dm | Am | Bb | C | Gm | A5";
        // The horn in the last Closing repeats its first six bars from Theme, then presses the
        // ending together as "Bb4 G4 A4 E4" to fit the shared bar. The two copies are separate
        // text and need the same edits.
        return new Score(69, 4)
            .Part("Dm | C | Dm | Am", Harp.Breaks("A3", Train, 0.4), Bass.Walks("C2", "1 - - - | 1 - - >", 0.5), Drum.Beats(Tabor, 0.25))
            .Part(Theme,
                Horn.Sings("D4:2 E4 F4 | G4:2 E4 C4 | F4:2 G4 A4 | G4:3 - | D4:2 F4 Bb4 | A4:2 F4 A4 | Bb4:2 A4 G4 | A4:3 E4", 0.5),
                Harp.Breaks("A3", Train, 0.4), Bass.Walks("C2", Pace, 0.55), Drum.Beats(Tabor, 0.3))
            .Part(Closing,
                Flute.Sings("D5:1.5 E5:0.5 F5 D5 | E5:1.5 D5:0.5 C5 G4 | A4 C5 F5 A5 | G5:2 E5 C5 | "
                    + "F5 D5 Bb4 D5 | C5:2 A4:2 | Bb4 D5 C5 E5 | D5:3 -", 0.55),
                Viol.Sings("A4:2 F4:2 | G4:2 E4:2 | F4:4 | E4:2 G4:2 | D4:2 F4:2 | F4:4 | G4:2 E4:2 | F4:3 -", 0.4),
                Lute.Breaks("A3", Sandals, 0.4), Bass.Walks("C2", Pace, 0.6))
            .Part(Leaps,
                Lute.Sings("F5:1.5 E5:0.5 F5 C5 | E5 G5 C5:2 | F5:1.5 E5:0.5 D5 A4 | Bb4 D5 F5:2 | "
                    + "A5:1.5 G5:0.5 F5 C5 | E5 G5 E5 C5 | D5:1.5 C5:0.5 Bb4 G4 | A4:2 C5 E5", 0.7),
                Marimba.Breaks("A3", Sandals, 0.45), Viols.Holds("A3", 2, 0.25),
                Bass.Walks("C2", "1 5 8 - | 1 5 - > | 1 5 8 - | 1 - 5 >", 0.55),
                Drum.Beats("D-ttD-t- | D-ttDtt- | D-ttD-t- | Dst-Dtts", 0.35))
            .Part(Procession,
                Viol.Sings("D4:2 F4 D4 | E4:2 G4 E4 | F4:2 A4 F4 | E4:3 C4 | D4:1.5 F4:0.5 Bb4:2 | C5:1.5 Bb4:0.5 G4:2 | "
                    + "Bb4:2 A4 G4 | A4:4", 0.6),
                Horn.Sings("Bb3:4 | C4:4 | D4:4 | C4:2 A3:2 | Bb3:2 D4:2 | E4:4 | D4:4 | E4:4", 0.4),
                Harp.Breaks("A3", Train, 0.35), Bass.Walks("C2", "1 - - - | 1 - - >", 0.55), Drum.Beats(Tabor, 0.35))
            .Part(Closing,
                Flute.Sings("F5:2 E5 D5 | G5:2 E5 C5 | A5:1.5 G5:0.5 F5 C5 | E5:3 G5 | "
                    + "F5:2 D5 F5 | A5:2 F5:2 | G5 D5 E5 C5 | D5:3 -", 0.5),
                Horn.Sings("D4:2 E4 F4 | G4:2 E4 C4 | F4:2 G4 A4 | G4:3 - | D4:2 F4 Bb4 | A4:2 F4 A4 | Bb4 G4 A4 E4 | F4:3 -", 0.45),
                Lute.Breaks("A3", Sandals, 0.4), Bass.Walks("C2", Pace, 0.6), Viols.Holds("D3", 2, 0.35), Drum.Beats(Tabor, 0.35))
            .Part("Bb | C | Dm | Dm",
                Horn.Sings("D4:2 F4 D4 | E4:3 - | F4:2 E4 D4 | D4:4", 0.4), Harp.Breaks("A3", Train, 0.35),
                Bass.Walks("C2", "1 - - -", 0.5), Viols.Holds("D3", 2, 0.35));
    }
}
