/*
 * Holds the twelve cards of Little Red as pairs of a title and a Print, with an id for each. The
 * five ink sets set the hour and the place, and a card combines one of them with a sky, a ground
 * and its figures. Deck is built from these fields once, when the class is initialized, so they
 * must precede it. CardPictures reads the finished deck through DeckDesigns.All.
 */
namespace ContentBuilder;

/// <summary>The forest at all hours, and the red of the hood and of the wolf's jaws.</summary>
public static class LittleRedCards
{
    /// <summary>
    /// Used by cards 1, 3, 5 and 9, the largest group in this deck, from sunlit rays to a night
    /// sky.
    /// </summary>
    private static readonly Inks Forest = new(0x16302C, 0x3F6A4C, 0xDDE0A6, 0xF5E3B0);
    /// <summary>
    /// For cards 7 and 11, the jaws and the basket. The second color is red 158, green 36, blue 48.
    /// </summary>
    private static readonly Inks Red = new(0x32101C, 0x9E2430, 0xF4AE8C, 0xFFE8C4);
    /// <summary>
    /// Cards 2, 4 and 10 share it; the last of them has a swirl and no moonlit land.
    /// </summary>
    private static readonly Inks Moon = new(0x182440, 0x4A6690, 0xC6D8E4, 0xFFF4D2);
    /// <summary>
    /// Shared by the book of card 0 and the wolf's skin of card 6.
    /// </summary>
    private static readonly Inks Autumn = new(0x40200E, 0xC06A24, 0xFAD07E, 0xFFF0BE);
    /// <summary>
    /// Card 8 alone uses it, for the wallpaper behind the wolf in the bonnet.
    /// </summary>
    private static readonly Inks Room = new(0x402638, 0x9C6474, 0xF2D2BC, 0xFFF2D6);

    /// <summary>
    /// Card 9 sets SunRadius to 0, so that no disc competes with the eyes, which hang at 0.36 above
    /// the girl at 0.70. The wolf's fur has a paint of its own in cards 6, 7, 8 and 10, so a new
    /// shade has to be entered four times. Two titles contain the curly apostrophe ’, which a
    /// search for the straight one misses; BuildTable puts titles into the labels of its contact
    /// sheet.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.LittleRedPlayer,
    [
        new(0, "A Grimm Tale", new Print(new(Skies.Rays, Rooms.Boards, Autumn) { Seed = 3, SunRadius = 0.2f, SunY = 0.36f })
            .Shadow(0.52f, 0.84f, 0.85f)
            .Thing(Objects.OpenBook, 0.5f, 0.64f, 0.76f, down: 0.75f)),
        new(1, "Into the Woods", new Print(new(Skies.Rays, Lands.Trunks, Forest) { Seed = 4, SunRadius = 0.2f, SunY = 0.4f })
            .Hero("LittleRed", 0.52f, 0.48f, 4f, turn: 2.7f)),
        new(2, "Long Have I Sought You",
            new Print(new(Skies.Night, Lands.Forest, Moon) { Seed = 5, SunX = 0.7f, SunY = 0.3f, SunRadius = 0.18f })
            .Hero("Huntsman", 0.5f, 0.5f, 2.2f, turn: -0.3f)),
        new(3, "Never Leave the Path", new Print(new(Skies.Clouds, Lands.Meadow, Forest) { Seed = 6 })
            .Thing(Objects.Signpost, 0.53f, 0.56f, 0.76f, turn: 0.15f)
            .Front(2)),
        new(4, "Once Upon a Time",
            new Print(new(Skies.Night, Lands.Hills, Moon) { Seed = 7, SunX = 0.24f, SunY = 0.44f, SunRadius = 0.11f })
            .Thing(Objects.Cottage, 0.55f, 0.58f, 0.74f, turn: 0.3f)
            .Front(2, 0.02f)),
        new(5, "Stones in the Belly", new Print(new(Skies.Rays, Rooms.Boards, Forest) { Seed = 8, SunRadius = 0.24f })
            .Thing(Objects.Scissors, 0.54f, 0.53f, 0.78f, roll: 0.4f)),
        new(6, "The Wolf’s Skin", new Print(new(Skies.Rays, Lands.Forest, Autumn) { Seed = 9, SunRadius = 0.2f })
            .Thing(Objects.WolfHead, 0.44f, 0.4f, 0.74f, turn: 0.2f, roll: -0.35f, paints: (Coat.Fur, 0x6E6A70))
            .Hero("LittleRed", 0.58f, 0.62f, 2.9f, turn: -0.2f)),
        new(7, "What a Terrible Big Mouth You Have", new Print(new(Skies.Burst, Lands.None, Red) { Seed = 2, SunY = 0.5f })
            .Thing(Objects.WolfMaw, 0.52f, 0.56f, 0.86f, paints: (Coat.Fur, 0x56606E))),
        new(8, "What Big Ears You Have", new Print(new(Skies.Wallpaper, Lands.None, Room) { Seed = 3 })
            .Thing(Objects.WolfInBonnet, 0.53f, 0.58f, 0.8f, light: View.FromFront, paints: (Coat.Fur, 0x5E5660))),
        new(9, "What Big Eyes You Have", new Print(new(Skies.Night, Lands.Trunks, Forest) { Seed = 4, SunY = 0.4f, SunRadius = 0 })
            .Thing(Objects.Eyes, 0.54f, 0.36f, 0.62f, down: 0)
            .Hero("LittleRed", 0.5f, 0.70f, 4.6f, usual => usual with { Mood = Mood.Afraid })),
        new(10, "What Large Hands You Have", new Print(new(Skies.Swirl, Lands.None, Moon) { Seed = 5, SunRadius = 0.1f, SunY = 0.5f })
            .Thing(Objects.Paw, 0.54f, 0.54f, 0.78f, turn: 0.2f, roll: 0.2f, paints: (Coat.Fur, 0x6A6470))),
        new(11, "What’s That in My Basket?", new Print(new(Skies.Rays, Lands.Meadow, Red) { Seed = 6, SunRadius = 0.26f })
            .Thing(Objects.FullBasket, 0.53f, 0.58f, 0.72f, down: 0.25f, turn: 0.3f)
            .Front(3)),
    ]);
}
