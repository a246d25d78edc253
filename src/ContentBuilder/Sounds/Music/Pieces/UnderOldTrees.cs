/*
 * Builds a 47-bar score from seven Part calls on one Score, with Theme returning three times
 * between the other rows. The chords and the accompaniment patterns are shared constants, and each
 * return brings a new tune and other instruments. Second and Clearing both end on D, which leads
 * back to the Gm that begins Theme.
 */
using static ContentBuilder.Band;

namespace ContentBuilder;

/// <summary>A song in G minor, slow as light through leaves; in the middle there is a clearing.</summary>
public static class UnderOldTrees
{
    /// <summary>
    /// Half-beat places with many gaps, for the marimba alone. The pattern is four bars long while
    /// the last part has only three, so the two do not end together there.
    /// </summary>
    private const string Drops = "0 - 2 - 1 3 - 2 | 0 - 2 1 - 3 - 2 | 0 - 2 - 1 3 - 2 | 0 2 - 3 - - 1 -";
    private const string Leaves = "0 1 2 3 4 3 2 1 | 0 1 2 3 4 - 2 1 | 0 2 1 3 4 3 2 1 | 0 - 2 3 4 3 - 1";
    private const string Roots = "1 - 5 - | 1 - - > | 1 - 5 - | 1 - 5 >";

    public static Score Write()
    {
        // Bar seven holds Cm and D for two beats each. The first flute tune turns with them: C5
        // Eb5 and then D5 F#4, where F# is the third of D and not part of the G minor key
        // signature.
        const string Theme = "Gm | Eb | Cm | D | Gm | Eb | Cm D | Gm";
        const string Second = "Bb | F | Gm | Dm | Eb | Bb | Cm | D";
        // Ab darkens the fifth bar, but F and D need A natural again in the last two. The flute
        // follows, with Ab5 first and A4 after it.
        const string Clearing = "Eb | Bb/D | Cm | Gm | Ab | Eb/G | F | D";
        // In Clearing the kalimba leaves the first beat of both its bars empty, so the harp and
        // the bass mark the start of the bar without it.
        return new Score(70, 4)
            .Part("Gm | Eb | Cm | D", Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("C2", "1 - - - | 1 - - >", 0.5),
                Viols.Holds("G3", 2, 0.25))
            .Part(Theme,
                Flute.Sings("D5:3 C5 | Bb4:2 G4:2 | C5:1.5 D5:0.5 Eb5:2 | D5:3 - | "
                    + "G5:3 F5 | Eb5:2 Bb4:2 | C5 Eb5 D5 F#4 | G4:3 -", 0.5),
                Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("C2", Roots, 0.55))
            .Part(Second,
                Viol.Sings("F4:2 D4:2 | C4:1.5 D4:0.5 F4:2 | G4:2 Bb4:2 | A4:3 - | "
                    + "G4:2 Eb4:2 | F4:1.5 G4:0.5 Bb4:2 | C5:2 Eb5 C5 | A4:2 F#4:2", 0.55),
                Harp.Breaks("F3", Leaves, 0.4), Bass.Walks("C2", "1 - - 5 | 1 - - > | 1 - - 5 | 1 - 5 >", 0.55), Viols.Holds("D3", 2, 0.35))
            .Part(Theme,
                Lute.Sings("D5:2 Eb5:0.5 D5:0.5 C5 | Bb4:1.5 A4:0.5 G4:2 | C5 D5 Eb5 G5 | F#5:2 D5:2 | "
                    + "G5:1.5 A5:0.5 G5 F5 | Eb5:1.5 D5:0.5 Bb4:2 | C5 Eb5 D5:0.5 C5:0.5 A4 | G4:3 -", 0.65),
                Marimba.Breaks("G3", Drops, 0.4), Bass.Walks("C2", Roots, 0.6), Viols.Holds("G3", 2, 0.35),
                Drum.Beats("D-st-sts | D-st-s-- | D-st-sts | D-s--st-", 0.3))
            .Part(Clearing,
                Flute.Sings("Bb4 Eb5 G5:2 | F5:2 D5:2 | Eb5:1.5 D5:0.5 C5:2 | Bb4:3 - | "
                    + "C5 Eb5 Ab5:2 | G5:2 Eb5:2 | F5:1.5 Eb5:0.5 C5 A4 | A4:2 F#4 A4", 0.5),
                Harp.Breaks("G3", Leaves, 0.45), Kalimba.Breaks("Eb4", "- - 3 - - - 2 - | - - 3 - - 4 - -", 0.3),
                Bass.Walks("C2", "1 - - - | 1 - - >", 0.5))
            .Part(Theme,
                Flute.Sings("D5:2 C5 D5 | Bb4:2 G4 Bb4 | C5 D5 Eb5 F5 | D5:3 F#5 | "
                    + "G5:2 A5 G5 | G5:2 Eb5 Bb4 | C5 Eb5 F#5 D5 | G5:3 -", 0.55),
                Viol.Sings("Bb4:4 | G4:4 | G4:4 | F#4:4 | D4:4 | G4:4 | Eb4:2 D4:2 | D4:4", 0.4),
                Harp.Breaks("G3", Leaves, 0.4), Bass.Walks("C2", Roots, 0.55))
            .Part("Eb | Cm | Gm",
                Flute.Sings("-:2 G4 Bb4 | C5:2 Eb5 D5 | D5:4", 0.4), Marimba.Breaks("G3", Drops, 0.35),
                Bass.Walks("C2", "1 - - -", 0.5), Viols.Holds("G3", 2, 0.35));
    }
}
