/*
 * Builds a 64-bar score in nine parts: a short opening, Call and Answer, Calm twice, Hornpipe,
 * Call and Answer again, and a short close. Each Part call pairs a chord row with the lines played
 * over it. The rows and the accompaniment patterns are constants shared across the parts, while
 * the tunes stand in the calls themselves. Nothing is kept between calls of Write, which makes a
 * new Score each time.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>
/// A shanty in D mixolydian: one calls and the crew answers, a calm night lies between, and then there is dancing on the deck.
/// </summary>
public static class SaltAndRope
{
    private const string Ropes = "0 2 1 2 3 2 1 2 | 0 2 - 2 3 2 1 - | 0 2 1 2 3 2 1 2 | 0 - 1 2 3 - 1 2";
    /// <summary>
    /// One mark per beat, four bars long. It runs under the opening and all the Call and Answer
    /// parts, so a change here is heard at both ends of the piece but not in Calm or Hornpipe.
    /// </summary>
    private const string Haul = "1 - 5 - | 1 - 5 > | 1 - 5 - | 1 5 8 >";
    private const string Swell = "0 1 2 3 4 3 2 1 | 0 1 2 3 4 - 3 - | 0 2 1 3 4 3 2 1 | 0 - 2 3 4 - 2 -";
    private const string Deck = "D-stD-ts | D-sttst- | D-stD-ts | D-tsDtts";

    public static Score Write()
    {
        const string Call = "D | C | D | Am | G | D/F# | C | D";
        // Only the sixth bar differs from Call, Em for D/F#. A tune written for one row therefore
        // needs a look at that bar before it is set over the other.
        const string Answer = "D | C | D | Am | G | Em | C | D";
        // A5 in a chord row is a chord, the bare fifth A and E, and not the high note that the
        // same letters mean in a tune. With no third it is neither major nor minor, and the tunes
        // over it keep to that: the viol holds A4 the first time, and the flute and viol hold E5
        // and E4 the second.
        const string Calm = "Bm | G | D | Am | Em | G | C | A5";
        const string Hornpipe = "D | D | G | C | D | Bm | C | D";
        // In the Hornpipe tune a long and a short note share one beat, 0.75 + 0.25 = 1, so a pair
        // has to be changed together or the bar no longer comes to four. The horn tune of Call is
        // written out in full both times and must be edited in both places. At its return the
        // flute waits two beats in the first, third and fifth bars, which lets the horn begin
        // those bars alone.
        return new Score(104, 4)
            .Part("D | C | D | C", Lute.Breaks("A3", Ropes, 0.5), Bass.Walks("C2", Haul, 0.48))
            .Part(Call,
                Horn.Sings("A3 D4 D4:1.5 E4:0.5 | E4 C4 G3:2 | A3 D4 F#4:1.5 E4:0.5 | E4:2 C4 A3 | "
                    + "B3 D4 G4:1.5 F#4:0.5 | F#4 D4 A3:2 | C4 E4 G4 E4 | D4:3 -", 0.5),
                Lute.Breaks("A3", Ropes, 0.45), Bass.Walks("C2", Haul, 0.48))
            .Part(Answer,
                Flute.Sings("D5:1.5 E5:0.5 F#5 A5 | G5:1.5 E5:0.5 C5 E5 | F#5:1.5 E5:0.5 D5 A4 | C5 B4 A4:2 | "
                    + "B4:1.5 D5:0.5 G5 B5 | G5:1.5 F#5:0.5 E5:2 | C5 E5 G5:0.5 F#5:0.5 E5 | D5:3 -", 0.6),
                Viol.Sings("F#4:4 | E4:2 G4:2 | F#4:4 | E4:3 - | D4:2 G4:2 | G4:2 B4:2 | G4:4 | F#4:3 -", 0.4),
                Lute.Breaks("A3", Ropes, 0.45), Bass.Walks("C2", Haul, 0.5), Drum.Beats(Deck, 0.35))
            .Part(Calm,
                Viol.Sings("F#4:3 E4 | D4:2 B4:2 | A4:3 F#4 | E4:4 | G4:3 A4 | B4:2 D5:2 | C5:2 G4:2 | A4:4", 0.6),
                Harp.Breaks("F#3", Swell, 0.4), Bass.Walks("C2", "1 - - - | 1 - - > | 1 - 5 - | 1 - - >", 0.5))
            .Part(Calm,
                Flute.Sings("D5:2 F#5 B5 | B5:3 G5 | A5:1.5 G5:0.5 F#5:2 | E5:3 - | "
                    + "E5:2 G5 F#5 | D5:1.5 C5:0.5 B4:2 | E5 G5 E5 C5 | E5:4", 0.5),
                Viol.Sings("D4:4 | D4:2 G4:2 | F#4:2 D4:2 | C4:4 | B3:2 E4:2 | G4:4 | G4:2 E4:2 | E4:4", 0.4),
                Harp.Breaks("F#3", Swell, 0.4), Bass.Walks("C2", "1 - 5 - | 1 - - > | 1 - 5 - | 1 - 5 >", 0.55), Viols.Holds("D3", 2, 0.3))
            .Part(Hornpipe,
                Lute.Sings("D5:0.75 E5:0.25 F#5:0.75 A5:0.25 F#5 D5 | A4:0.75 D5:0.25 F#5:0.75 D5:0.25 A4:2 | "
                    + "B4:0.75 D5:0.25 G5:0.75 B5:0.25 A5 G5 | E5:0.75 G5:0.25 E5:0.75 C5:0.25 G4:2 | "
                    + "A4:0.75 D5:0.25 F#5:0.75 A5:0.25 F#5 D5 | B4:0.75 D5:0.25 F#5:0.75 D5:0.25 B4:2 | "
                    + "C5:0.75 E5:0.25 G5:0.75 E5:0.25 C5 E5 | D5:3 -", 0.75),
                Marimba.Breaks("F#3", "0 - 2 - 1 - 2 - | 0 - 2 1 - 2 3 - | 0 - 2 - 1 - 2 - | 0 2 - 2 1 - 2 3", 0.5),
                Bass.Walks("C2", "1 5 1 5 | 1 5 8 - | 1 5 1 5 | 1 5 - >", 0.55),
                Drum.Beats("DsttDstt | DsttD-tt | DsttDstt | D-tsDttt", 0.4))
            .Part(Call,
                Horn.Sings("A3 D4 D4:1.5 E4:0.5 | E4 C4 G3:2 | A3 D4 F#4:1.5 E4:0.5 | E4:2 C4 A3 | "
                    + "B3 D4 G4:1.5 F#4:0.5 | F#4 D4 A3:2 | C4 E4 G4 E4 | D4:3 -", 0.5),
                Flute.Sings("-:2 F#5 A5 | G5:2 E5 C5 | -:2 A5 F#5 | E5:3 - | -:2 D5 G5 | A5:2 F#5 D5 | E5:2 C5 G5 | F#5:3 -", 0.45),
                Lute.Breaks("A3", Ropes, 0.45), Bass.Walks("C2", Haul, 0.5), Drum.Beats(Deck, 0.35))
            .Part(Answer,
                Flute.Sings("D5 F#5 A5 B5 | G5 E5:0.5 D5:0.5 C5:2 | D5:0.5 E5:0.5 F#5 A5 F#5 | E5 C5 A4:2 | "
                    + "B4 D5 G5 A5 | B5 G5 E5:2 | G5 E5 C5 E5 | D5:3 -", 0.6),
                Viol.Sings("A4:2 F#4:2 | G4:4 | F#4:2 A4:2 | E4:3 - | G4:4 | G4:2 E4:2 | E4:2 G4:2 | F#4:3 -", 0.45),
                Lute.Breaks("A3", Ropes, 0.45), Bass.Walks("C2", Haul, 0.5), Viols.Holds("D3", 2, 0.3), Drum.Beats(Deck, 0.35))
            .Part("C | G | D | D",
                Horn.Sings("-:2 E4 G4 | D4:3 - | -:2 F#4 E4 | D4:4", 0.4), Lute.Breaks("A3", Ropes, 0.4),
                Bass.Walks("C2", "1 - - -", 0.5), Viols.Holds("D3", 2, 0.3));
    }
}
