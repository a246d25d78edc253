/*
 * Describes the eleven cards of Medusa's deck, with her, her harpies or a single object in each
 * picture. Every entry gives an id, a title and a Print, which CardPictures turns into a JPEG. The
 * asset "cards/all" then compares the saved pictures and prints the two most similar pairs of the
 * deck, a useful check after a change of inks or layout. The inks stand above Deck because its
 * initializer reads them.
 */
namespace ContentBuilder;

/// <summary>Snake green, the blue of a southern night, and baked clay.</summary>
public static class MedusaCards
{
    /// <summary>
    /// Inks of cards 4 and 8.
    /// </summary>
    private static readonly Inks Venom = new(0x1B3A36, 0x4F7F62, 0xD3DE98, 0xF3D27A);
    /// <summary>
    /// Cards 2 and 3 use it. Card 3 repeats its first color, 0x3E1E16, as the tint of the figure
    /// behind, so the two should change together.
    /// </summary>
    private static readonly Inks Clay = new(0x3E1E16, 0xB5562E, 0xF4C284, 0xFFEBC0);
    /// <summary>
    /// Shared by cards 1, 6 and 10, which have clouds, rays and a burst to tell them apart.
    /// </summary>
    private static readonly Inks Night = new(0x14283E, 0x336A86, 0xBFE0D6, 0xF8EBC0);
    /// <summary>
    /// For cards 0 and 7. Its second color, 0x76407E, also appears as a paint on the arrow of card
    /// 8, which is printed in Venom.
    /// </summary>
    private static readonly Inks Purple = new(0x2C1838, 0x76407E, 0xE0B4CE, 0xFAE4B4);
    /// <summary>
    /// Colors the snake of card 5 and the storm of card 9.
    /// </summary>
    private static readonly Inks Sulphur = new(0x3A3814, 0x9C8E2A, 0xF2E896, 0xFFF8D0);

    /// <summary>
    /// Card 3 adds Medusa twice: the first, tinted by 0.8 and lit from behind, is a dark double,
    /// and the second is the real one. In card 9 the outer harpies roll by -0.3 and 0.3, so they
    /// lean in opposite ways around the third. The green 0x4E8C50 is written out in cards 5 and 7,
    /// and the bow's 0xEDB93E again on the arrow of card 8.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.MedusaPlayer,
    [
        new(0, "A Momentary Glance", new Print(new(Skies.Rings, Lands.None, Purple) { Seed = 3, SunY = 0.55f })
            .Hero("Medusa", 0.52f, 0.56f, 0.95f, usual => usual with { Mood = Mood.Angry })),
        new(1, "Clutching Claws", new Print(new(Skies.Clouds, Lands.None, Night) { Seed = 4 })
            .Thing(Objects.Claw, 0.55f, 0.45f, 0.78f, turn: 0.3f, paints: (Coat.Accent, 0xD89A3C))),
        new(2, "Dash", new Print(new(Skies.Burst, Lands.Ruins, Clay) { Seed = 5, SunX = 0.1f, SunY = 0.6f })
            .Hero("Medusa", 0.54f, 0.46f, 3.1f, usual => usual with { Sway = 0.3f, HeadTurn = 0.2f, Mood = Mood.Angry }, turn: -0.3f,
                roll: 0.16f)),
        new(3, "Feint", new Print(new(Skies.Wallpaper, Lands.None, Clay) { Seed = 6 })
            .Hero("Medusa", 0.34f, 0.5f, 2.3f, turn: 0.9f, tint: 0x3E1E16, tinted: 0.8f, light: View.FromBehind)
            .Hero("Medusa", 0.60f, 0.52f, 2.5f, usual => usual with { HeadTurn = -0.5f, Mood = Mood.Glad }, turn: -0.5f)),
        new(4, "Gaze of Stone", new Print(new(Skies.Swirl, Lands.Ruins, Venom) { Seed = 3, SunRadius = 0.2f })
            .Hero("Medusa", 0.45f, 0.52f, 2.4f, turn: 0.15f)),
        new(5, "Hiss and Slither", new Print(new(Skies.Rays, Lands.Meadow, Sulphur) { Seed = 7, SunRadius = 0.24f })
            .Thing(Objects.Snake, 0.52f, 0.54f, 0.74f, paints: [(Coat.Accent, 0x4E8C50), (Coat.Glow, 0xF2D45C)])
            .Front(3)),
        new(6, "Regroup", new Print(new(Skies.Rays, Lands.Ruins, Night) { Seed = 8, SunX = 0.75f, SunY = 0.3f, SunRadius = 0.14f })
            .Shadow(0.58f, 0.93f, 0.5f)
            .Thing(Objects.Amphora, 0.54f, 0.55f, 0.78f, paints: (Coat.Wood, 0xD0703A))),
        new(7, "Second Shot", new Print(new(Skies.Rays, Lands.None, Purple) { Seed = 9, SunRadius = 0.3f, SunY = 0.5f })
            .Thing(Objects.BowAndArrow, 0.5f, 0.52f, 0.8f, roll: 0.5f, paints: [(Coat.Wood, 0xEDB93E), (Coat.Accent, 0x4E8C50)])),
        new(8, "Snipe", new Print(new(Skies.Night, Lands.Mountains, Venom) { Seed = 2, SunX = 0.66f, SunY = 0.36f, SunRadius = 0.27f })
            .Thing(Objects.Arrow, 0.52f, 0.52f, 0.8f, turn: 0.2f, roll: 1f, paints: [(Coat.Accent, 0x76407E), (Coat.Wood, 0xEDB93E)])),
        new(9, "The Hounds of Mighty Zeus", new Print(new(Skies.Storm, Lands.None, Sulphur) { Seed = 4, SunX = 0.5f })
            .Hero("Harpy", 0.24f, 0.36f, 4.6f, roll: -0.3f)
            .Hero("Harpy", 0.80f, 0.40f, 4.2f, roll: 0.3f)
            .Hero("Harpy", 0.50f, 0.58f, 3.3f)),
        new(10, "Winged Frenzy", new Print(new(Skies.Burst, Lands.None, Night) { Seed = 5 })
            .Hero("Harpy", 0.52f, 0.48f, 2.1f, usual => usual with { Mood = Mood.Angry }, light: View.FromRight)),
    ]);
}
