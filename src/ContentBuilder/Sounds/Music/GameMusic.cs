/*
 * Writes four calm pieces as chains of parts, one method for each. A method first names its chord
 * lines, tunes and patterns as constants, then gives each Part a chord line and the Band seats
 * that play over it, so a tune can return with other players. A tune and its chords are separate
 * strings that must cover the same bars, or they drift apart. To the compiler they are plain text,
 * so a misspelt tone or chord shows only when it is read. The methods share no state of their own
 * and need no order.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>At the table: calm pieces with room to think. The tunes come and go, the ground under them keeps walking.</summary>
public static class GameMusic
{
    /// <summary>
    /// Seven parts, 48 bars in all: four bars without a tune lead in and four lead out, and the
    /// marimba part in the middle has no tune either.
    /// </summary>
    public static Score FirstSteps()
    {
        // Ends on Em, whose B the tune holds in its last bar. That leaves the music open for
        // Closing, which comes next.
        const string Theme = "Am | Am | F | F | C | C | G | Em";
        // Five bars shared by Tune and ClosingTune, so a change here alters both. Each bar has to
        // fill 4 beats, as in 1.5 + 0.5 + 1 + 1.
        const string Beginning = "E5:1.5 D5:0.5 C5 D5 | E5:3 - | C5:1.5 D5:0.5 C5 A4 | A4:3 - | G4:1.5 C5:0.5 E5 D5 |";
        const string Tune = Beginning + "E5:3 - | D5:1.5 C5:0.5 B4 D5 | B4:3 -";
        // Theme with only its last chord changed, from Em to Am, so that it comes to rest where it
        // began.
        const string Closing = "Am | Am | F | F | C | C | G | Am";
        // Parts from Tune in bar six and ends on A4, the root of the last Am.
        const string ClosingTune = Beginning + "G5:3 - | D5:1.5 C5:0.5 B4 G4 | A4:3 -";
        const string Second = "Dm | Dm | Am | Am | F | G | Am | Am";
        // The tones of three beats belong to their chords: A4 to Dm, E4 and C5 to Am.
        const string SecondTune = "F4:2 E4 D4 | A4:3 - | E4:2 D4 C4 | E4:3 - | A4:2 G4 F4 | B4:2 D5:2 | C5:3 B4 | A4:3 -";
        // The numbers count chord tones upwards, as in Chord.GetKey. From A3 over Am, 0 to 3 are
        // A3 C4 E4 A4, so the bar runs A3 E4 C4 E4 A4 E4 C4 E4; over F only the E4 changes, to F4.
        const string Walk = "0 2 1 2 3 2 1 2";
        return new Score(84, 4)
            .Part("Am | Am | F | G", Lute.Breaks("A3", Walk, 0.45), Bass.Walks("E2", "1 - - -", 0.5))
            .Part(Theme, Flute.Sings(Tune, 0.55), Lute.Breaks("A3", Walk, 0.45), Bass.Walks("E2", "1 - 5 -", 0.55))
            .Part(Closing,
                Flute.Sings(ClosingTune, 0.6), Lute.Breaks("A3", Walk, 0.45), Bass.Walks("E2", "1 - 5 -", 0.6),
                Drum.Beats("D-stD-ts", 0.3))
            .Part("Am | G | F | G | Am | G | F | Em",
                Marimba.Breaks("E3", "0 2 3 - 1 2 4 -", 0.5), Bass.Walks("E2", "1 - 5 8", 0.6), Drum.Beats("DsttDsts", 0.35))
            .Part(Second, Viol.Sings(SecondTune, 0.6), Harp.Breaks("A3", Walk, 0.4), Bass.Walks("E2", "1 - - 5", 0.55))
            .Part(Closing,
                Flute.Sings(ClosingTune, 0.6), Viols.Holds("E3", 2, 0.4), Lute.Breaks("A3", Walk, 0.45),
                Bass.Walks("E2", "1 - 5 -", 0.6), Drum.Beats("D-stD-ts", 0.3))
            .Part("F | G | Am | Am",
                Lute.Breaks("A3", Walk, 0.4), Bass.Walks("E2", "1 - - -", 0.5), Viols.Holds("E3", 2, 0.35));
    }

    /// <summary>
    /// Nine parts, 64 bars in all. Second comes twice, and the part behind it begins in Em both
    /// times, so its end has to lead there.
    /// </summary>
    public static Score OverTheHills()
    {
        // Six short beats a bar, felt as two.
        const string Theme = "Em | A | Em | D | C | G | Am | Bm";
        // Six bars shared by both tunes. Each can be cut in the middle, as in 2 + 1 + 3, which
        // gives the two beats that are felt. The C#5 in bar two belongs to the A major chord under
        // it.
        const string Beginning = "E5:2 B4 E5:2 F#5 | E5:2 C#5 A4:3 | B4:2 E5 G5:2 F#5 | F#5:3 D5:3 | E5:2 G5 E5:2 C5 | D5:2 B4 G4:3 |";
        // Ends on B4, the root of Bm, and so stays open.
        const string Tune = Beginning + "A4:2 B4 C5:2 E5 | D5:3 B4:3";
        // Theme with its last two chords changed from Am and Bm to D and Em, so that it ends on
        // its first chord.
        const string Closing = "Em | A | Em | D | C | G | D | Em";
        // E5 lasts 5 beats, and the rest behind it fills the sixth, so the bar stays whole.
        const string ClosingTune = Beginning + "A4:2 D5 F#5:2 D5 | E5:5 -";
        // D/F# puts F# in the bass, so the lowest tones go down G F# E. Bsus4 is B E F# and
        // already holds the E of the Em that follows.
        const string Second = "G | D/F# | Em | C | G | D | Am | Bsus4";
        // The last B4 fits both Bsus4 and the Em behind it.
        const string SecondTune = "D4:3 G4:3 | A4:5 F#4 | G4:3 B4:3 | E4:6 | D4:3 B4:3 | A4:5 B4 | C5:3 A4:3 | B4:6";
        // One number for each of the six beats. It climbs to 3 and returns to 1, so the 0 of the
        // next bar carries the wave on.
        const string Rolling = "0 1 2 3 2 1";
        return new Score(156, 6)
            .Part("Em | Em | A | Em", Harp.Breaks("B3", Rolling, 0.45), Bass.Walks("E2", "1 - - - - -", 0.5))
            .Part(Theme, Lute.Sings(Tune, 0.7), Harp.Breaks("G3", Rolling, 0.35), Bass.Walks("E2", "1 - - 5 - -", 0.55))
            .Part(Closing,
                Flute.Sings(ClosingTune, 0.6), Lute.Breaks("B3", "0 - 2 1 - 2", 0.4), Bass.Walks("E2", "1 - - 5 - -", 0.6),
                Drum.Beats("D-st-s", 0.3))
            .Part(Second,
                Viol.Sings(SecondTune, 0.6), Harp.Breaks("G3", Rolling, 0.4), Bass.Walks("E2", "1 - - 5 - -", 0.55))
            .Part("Em | D | C | D | Em | D | C | Bm",
                Marimba.Breaks("E3", "0 - 2 3 - 2", 0.5), Bass.Walks("E2", "1 - 5 8 - 5", 0.55), Drum.Beats("DstD-t", 0.35))
            .Part(Theme,
                Flute.Sings(Tune, 0.6), Lute.Breaks("B3", "0 - 2 1 - 2", 0.4), Bass.Walks("E2", "1 - - 5 - -", 0.6),
                Viols.Holds("E3", 2, 0.35), Drum.Beats("D-st-s", 0.3))
            .Part(Second,
                Viol.Sings(SecondTune, 0.6), Flute.Sings("B4:6 | D5:6 | E5:6 | G5:3 E5:3 | D5:6 | F#5:6 | E5:6 | F#5:3 E5:3", 0.35),
                Harp.Breaks("G3", Rolling, 0.4), Bass.Walks("E2", "1 - - 5 - -", 0.55))
            .Part(Closing,
                Lute.Sings(ClosingTune, 0.7), Harp.Breaks("G3", Rolling, 0.35), Bass.Walks("E2", "1 - - 5 - -", 0.55),
                Viols.Holds("E3", 2, 0.35))
            .Part("C | D | Em | Em",
                Harp.Breaks("B3", Rolling, 0.4), Bass.Walks("E2", "1 - - - - -", 0.5), Viols.Holds("E3", 2, 0.3));
    }

    /// <summary>
    /// The tune comes three times, by flute, lute and flute again, over the same chords. The last
    /// part has only three bars.
    /// </summary>
    public static Score UnderOldTrees()
    {
        // Cm and D share bar seven: Chord.Read gives each 4 / 2 = 2 beats.
        const string Theme = "Gm | Eb | Cm | D | Gm | Eb | Cm D | Gm";
        // Bar seven follows the two chords: C5 Eb5 over Cm, D5 F#4 over D, and F#4 then rises a
        // half tone to G4. A small b lowers a tone in Note.ReadKey, so Bb4 is 60 + 11 - 1 = 70.
        const string Tune = "D5:3 C5 | Bb4:2 G4:2 | C5:1.5 D5:0.5 Eb5:2 | D5:3 - | G5:3 F5 | Eb5:2 Bb4:2 | C5 Eb5 D5 F#4 | G4:3 -";
        const string Second = "Bb | F | Gm | Dm | Eb | Bb | Cm | D";
        // Ends on F#4, a half tone below the root of the Gm that opens the next part.
        const string SecondTune =
            "F4:2 D4:2 | C4:1.5 D4:0.5 F4:2 | G4:2 Bb4:2 | A4:3 - | G4:2 Eb4:2 | F4:1.5 G4:0.5 Bb4:2 | C5:2 Eb5 C5 | A4:2 F#4:2";
        // Five tones in eight places. From G3 over Gm they are G3 D4 Bb3 G4 D4.
        const string Drops = "0 - 2 - 1 3 - 2";
        return new Score(70, 4)
            .Part("Gm | Eb | Gm | D", Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("D2", "1 - - -", 0.5))
            .Part(Theme, Flute.Sings(Tune, 0.5), Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("D2", "1 - 5 -", 0.55))
            .Part(Second,
                Viol.Sings(SecondTune, 0.55), Harp.Breaks("F3", "0 1 2 3 4 3 2 1", 0.4), Bass.Walks("D2", "1 - - 5", 0.55),
                Viols.Holds("D3", 2, 0.35))
            .Part(Theme,
                Lute.Sings(Tune, 0.65), Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("D2", "1 - 5 -", 0.6), Viols.Holds("G3", 2, 0.35),
                Drum.Beats("D-st-sts", 0.3))
            .Part("Gm | F | Eb | D",
                Marimba.Breaks("G3", Drops, 0.45), Bass.Walks("D2", "1 - 5 8", 0.55), Drum.Beats("D-stD-ts", 0.3))
            .Part(Theme,
                Flute.Sings(Tune, 0.55), Viol.Sings("Bb4:4 | G4:4 | G4:4 | F#4:4 | D4:4 | G4:4 | Eb4:2 D4:2 | D4:4", 0.4),
                Harp.Breaks("G3", "0 1 2 3 4 3 2 1", 0.4), Bass.Walks("D2", "1 - 5 -", 0.55))
            .Part("Eb | Cm | Gm",
                Marimba.Breaks("G3", Drops, 0.35), Bass.Walks("D2", "1 - - -", 0.5), Viols.Holds("G3", 2, 0.35));
    }

    /// <summary>
    /// The first and the last part do without Bass; Kalimba and Viols carry them alone.
    /// </summary>
    public static Score TheLongEvening()
    {
        // G/F keeps F in the bass under a G chord, so the lowest tone stands still for two bars.
        // Am and C get 2 beats each.
        const string Theme = "F | G/F | Am | Em | F | G | Am C | F";
        // In bar seven C5 E5 lie in Am and G5 E5 in C, so a change to those chords needs a look
        // here.
        const string Tune = "C5:2 A4 C5 | B4:3 G4 | A4 C5 E5:2 | B4:3 - | C5:2 F5 E5 | D5:3 B4 | C5 E5 G5 E5 | C5:3 -";
        // F, C/E and Dm lead the bass down F E D.
        const string Second = "Dm | Am | Dm | Em | F | C/E | Dm | G";
        // Ends on B4, a half tone below the C5 with which Tune begins in the next part.
        const string SecondTune =
            "F5:3 E5 | C5:2 E5:2 | D5:1.5 E5:0.5 F5 A5 | G5:3 - | A5:2 F5:2 | E5:1.5 D5:0.5 C5:2 | D5 F5 E5 D5 | D5:2 B4:2";
        return new Score(76, 4)
            .Part("F | G/F | F | G/F", Kalimba.Breaks("A3", "0 2 1 3 2 4 3 2", 0.4), Viols.Holds("F3", 2, 0.35))
            .Part(Theme,
                Lute.Sings(Tune, 0.6), Kalimba.Breaks("A3", "0 - 2 - 1 - 3 -", 0.35), Bass.Walks("E2", "1 - - -", 0.55),
                Viols.Holds("F3", 2, 0.35))
            .Part(Second,
                Flute.Sings(SecondTune, 0.5), Harp.Breaks("A3", "0 1 2 3 4 3 2 1", 0.4), Bass.Walks("E2", "1 - 5 -", 0.55))
            .Part(Theme,
                Flute.Sings(Tune, 0.5), Lute.Breaks("A3", "0 2 1 2 3 2 1 2", 0.4), Bass.Walks("E2", "1 - 5 -", 0.6),
                Drum.Beats("D-s-t-s-", 0.25))
            .Part("Am | G | F | Em",
                Viol.Sings("E4:3 C4 | D4:3 B3 | A3:2 C4:2 | B3:4", 0.5), Kalimba.Breaks("A3", "0 2 1 3 2 4 3 2", 0.4),
                Bass.Walks("E2", "1 - - 5", 0.5))
            .Part(Theme,
                Lute.Sings(Tune, 0.65), Viol.Sings("A4:4 | G4:4 | E4:4 | G4:4 | A4:4 | G4:4 | E4:2 G4:2 | A4:4", 0.35),
                Harp.Breaks("A3", "0 1 2 3 4 3 2 1", 0.35), Bass.Walks("E2", "1 - 5 -", 0.55))
            .Part("G/F | F", Kalimba.Breaks("A3", "0 2 1 3 2 4 3 2", 0.35), Viols.Holds("F3", 3, 0.35));
    }
}
