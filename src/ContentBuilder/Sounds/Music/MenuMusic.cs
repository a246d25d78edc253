/*
 * Writes two pieces, one in bars of three beats and one in bars of four. Each method keeps its
 * chords, tunes and patterns in constants and hands them part by part to a new Score, where the
 * seats of Band play them. A tune that returns keeps its notes and changes its company or its
 * strength. The chords and the tune of a part have to cover the same bars, eight in the full tunes
 * here. Neither method needs the other.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>Before the game: the theme of the game, and a quiet piece beside it.</summary>
public static class MenuMusic
{
    /// <summary>
    /// Nine parts, 64 bars in all. The ends of the chord lines fit what follows them, so moving a
    /// part can break a join.
    /// </summary>
    public static Score TheCarvedTable()
    {
        const string Theme = "Dm | C | Dm | Am | G | Dm/F | Am | Dm";
        // Six bars of 3 beats, shared by Tune and OpeningTune. The B4 in bar five belongs to the G
        // chord there, while Second has Bb.
        const string Beginning = "A4 D5 A5 | G5:1.5 F5:0.5 E5 | F5:1.5 E5:0.5 D5 | E5:2 C5 | B4 D5 G5 | F5:1.5 E5:0.5 D5 |";
        const string Tune = Beginning + "C5:1.5 D5:0.5 E5 | D5:3";

        // The same tune, but it opens the door to the second one.
        const string Opening = "Dm | C | Dm | Am | G | Dm/F | C | F";
        // Ends on A5 over F, the chord with which Second begins.
        const string OpeningTune = Beginning + "E5:1.5 F5:0.5 G5 | A5:3";

        // C/E lets the bass step down F E D. The last chord is A major: its C# lies a half tone
        // below the root of the Dm that opens the next part, be it Dance or Theme.
        const string Second = "F | C/E | Dm | Am | Bb | F/A | Gm | A";
        // The last tone has to be C#5, since a C5 would grind against the A major chord.
        const string SecondTune = "C5:2 A4 | G4:1.5 A4:0.5 C5 | D5:2 A4 | C5:3 | D5:2 Bb4 | C5:1.5 Bb4:0.5 A4 | Bb4 A4 G4 | A4:2 C#5";
        // A second voice that stays above SecondTune throughout. In bar seven D5 C5 Bb4 run three
        // or four half tones above Bb4 A4 G4, so neither tune should change without a look at the
        // other.
        const string Above = "A5:3 | G5:3 | F5:2 E5 | E5:3 | F5:2 D5 | F5:3 | D5 C5 Bb4 | E5:3";

        const string Dance = "Dm | G | Dm | G | F | C | Bb | A";
        // A bar is four tones of 0.5 and one of 1, together 3 beats; only the last bar differs,
        // with 0.5 + 0.5 + 2.
        const string DanceTune =
            "D5:0.5 E5:0.5 F5:0.5 E5:0.5 D5 | B4:0.5 D5:0.5 G5:0.5 D5:0.5 B4 | A4:0.5 D5:0.5 F5:0.5 A5:0.5 F5 | "
            + "G5:0.5 F5:0.5 D5:0.5 B4:0.5 G4 |" +
            "A4:0.5 C5:0.5 F5:0.5 C5:0.5 A5 | G5:0.5 E5:0.5 C5:0.5 E5:0.5 G5 | F5:0.5 D5:0.5 Bb4:0.5 D5:0.5 F5 | E5:0.5 C#5:0.5 A4:2";

        // Six places for three beats, so two to a beat. From A3 over Dm they are A3 D4 F4 A4 F4
        // D4.
        const string Broken = "0 1 2 3 2 1";
        return new Score(92, 3)
            .Part("Dm | Dm | C | Dm", Lute.Breaks("A3", Broken), Bass.Walks("D2", "1 - -", 0.5))
            .Part(Theme, Flute.Sings(Tune), Lute.Breaks("A3", Broken), Bass.Walks("D2", "1 - -"))
            .Part(Opening,
                Flute.Sings(OpeningTune), Lute.Breaks("A3", Broken), Bass.Walks("D2", "1 - 5"), Viols.Holds("F3", 2, 0.35),
                Drum.Beats("D-st-s", 0.3))
            .Part(Second,
                Viol.Sings(SecondTune), Harp.Breaks("F3", "0 2 3 4 3 2"), Bass.Walks("D2", "1 - -"), Viols.Holds("C3", 2, 0.4))
            .Part(Dance,
                Lute.Sings(DanceTune, 0.8), Marimba.Breaks("F3", "0 - 2 - 1 -"), Bass.Walks("D2", "1 5 8"), Drum.Beats("DsttDs", 0.45))
            .Part(Theme,
                Flute.Sings(Tune, 0.8), Viol.Sings("F4:3 | E4:3 | D4:2 F4 | E4:3 | D4:3 | D4:2 F4 | E4:3 | F4:3", 0.45),
                Lute.Breaks("A3", Broken), Bass.Walks("D2", "1 - 5"), Drum.Beats("DstDst", 0.35))
            .Part(Second,
                Viol.Sings(SecondTune, 0.8), Flute.Sings(Above, 0.5), Harp.Breaks("F3", "0 2 3 4 3 2"), Bass.Walks("D2", "1 - 5"),
                Viols.Holds("C3", 3, 0.45), Drum.Beats("D-st-s", 0.35))
            .Part(Theme,
                Flute.Sings(Tune), Harp.Breaks("A3", Broken, 0.4), Bass.Walks("D2", "1 - -"), Viols.Holds("F3", 2, 0.4))
            .Part("G | Dm/F | C | Dm",
                Flute.Sings("B4 D5 G5 | F5:1.5 E5:0.5 D5 | C5 D5 E5 | D5:3", 0.55), Lute.Breaks("A3", Broken, 0.4),
                Bass.Walks("D2", "1 - -", 0.5), Viols.Holds("F3", 3, 0.4));
    }

    /// <summary>
    /// Six parts, 40 bars in all. Theme comes only once; after that the tune returns with Closing.
    /// </summary>
    public static Score Lamplight()
    {
        // The last bar is shared: 2 beats of Dsus4, which is D G A, then 2 of D, where the G gives
        // way to F#.
        const string Theme = "G | D/F# | Em | C | G/B | C | Am | Dsus4 D";
        const string Beginning =
            "B4:1.5 D5:0.5 G5:2 | F#5:1.5 E5:0.5 D5:2 | E5:1.5 G5:0.5 B5:2 | G5:1.5 E5:0.5 C5:2 | D5:1.5 E5:0.5 "
            + "G5:2 | E5:1.5 D5:0.5 C5:2 |";
        // G5 and F#5 last 2 beats each to change together with Dsus4 and D.
        const string Tune = Beginning + "C5 E5 A5 G5 | G5:2 F#5:2";
        // Am and D now share bar seven, which leaves the whole last bar to G.
        const string Closing = "G | D/F# | Em | C | G/B | C | Am D | G";
        const string ClosingTune = Beginning + "C5 E5 F#5 A5 | G5:4";
        // F lies outside the scale of the other chords; the D behind it leads back to the G of
        // Closing.
        const string Second = "Em | Bm | C | G | Am | Em | F | D";
        // Follows the chords from F5 over F to F#5 over D, so these two must not be made alike.
        const string SecondTune = "G5:3 E5 | F#5:2 D5:2 | E5:3 D5 | B4:4 | C5:2 E5:2 | G5:3 E5 | F5:1.5 G5:0.5 A5:2 | A5:2 F#5:2";
        return new Score(74, 4)
            .Part("G | Cadd9 | G | Cadd9", Harp.Breaks("B3", "0 1 2 3 4 3 2 1"), Viols.Holds("G3", 2, 0.3))
            .Part(Theme,
                Kalimba.Sings(Tune), Harp.Breaks("G3", "0 2 3 2 4 3 2 1", 0.4), Bass.Walks("E2", "1 - - -", 0.55))
            .Part(Closing,
                Kalimba.Sings(ClosingTune), Harp.Breaks("G3", "0 2 3 2 4 3 2 1", 0.45), Bass.Walks("E2", "1 - 5 -", 0.55),
                Viols.Holds("G3", 2, 0.4))
            .Part(Second,
                Flute.Sings(SecondTune, 0.6), Lute.Breaks("G3", "0 1 2 3 2 1 2 1", 0.4), Bass.Walks("E2", "1 - 5 -"),
                Viols.Holds("B2", 3, 0.4))
            .Part(Closing,
                Kalimba.Sings(ClosingTune), Viol.Sings("D4:4 | A4:4 | G4:4 | E4:4 | G4:4 | E4:4 | E4:2 F#4:2 | D4:4", 0.4),
                Harp.Breaks("G3", "0 2 3 2 4 3 2 1", 0.45), Bass.Walks("E2", "1 - 5 -"), Drum.Beats("D-s-t-s-", 0.3))
            .Part("Cadd9 | G | Cadd9 | G",
                Harp.Breaks("B3", "0 1 2 3 4 3 2 1", 0.4), Kalimba.Sings("-:2 E5 D5 | B4:4 | -:2 E5 D5 | G5:4", 0.5),
                Viols.Holds("G3", 2, 0.3));
    }
}
