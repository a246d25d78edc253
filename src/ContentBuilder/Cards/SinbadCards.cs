/*
 * Describes the sixteen card pictures of one deck as data, with the seven voyages last, as numbers
 * 9 to 15. Each entry gives a number, a title and a Print, whose chained calls add heroes,
 * objects, shadows and a front. The seven ink sets are shared by the cards, and Deck reads them
 * while it is built, so they have to be declared above it. A card is best judged next to its
 * neighbors with PrintsCommand, which draws the chosen ones on one sheet.
 */
namespace ContentBuilder;

/// <summary>Every voyage has a color of its own; what happens at home is sea green and orange.</summary>
public static class SinbadCards
{
    /// <summary>
    /// Unlike the other sets, this one ends in a strong orange instead of a pale light. Card 12
    /// repeats that orange, 0xF0722E, as the cloth of its giant, though its ground is printed in
    /// Coals.
    /// </summary>
    private static readonly Inks Sea = new(0x123A52, 0x2F7F86, 0xF6DDA8, 0xF0722E);
    /// <summary>
    /// Joins the lamp of card 0 and the palace of card 10; sky and ground differ between them.
    /// </summary>
    private static readonly Inks Dusk = new(0x3A1C48, 0xA8446A, 0xF8B890, 0xFFE2A0);
    /// <summary>
    /// Cards 2 and 6 both set this over the sea, so only the sky, the object and the front keep
    /// them apart.
    /// </summary>
    private static readonly Inks Sand = new(0x5A3018, 0xD28C46, 0xFBE2AC, 0xFFF4D4);
    /// <summary>
    /// Serves two voyages, 9 and 11, and the treasure of card 7, so a change made for one voyage
    /// has to suit the other.
    /// </summary>
    private static readonly Inks Jungle = new(0x12322A, 0x3E7E4A, 0xCFDF8E, 0xF6E8A8);
    /// <summary>
    /// The third ink, 0xB6C4EA, is repeated as the tint of the first Sinbad on card 3. It turns him
    /// into a pale double of the second one, and has to follow this set when it changes.
    /// </summary>
    private static readonly Inks Night = new(0x14183C, 0x3C4C94, 0xB6C4EA, 0xFFEDB8);
    /// <summary>
    /// Made for card 12 alone, so it can be changed without a look at the others.
    /// </summary>
    private static readonly Inks Coals = new(0x1E0E14, 0x6E1E1C, 0xE8743A, 0xFFC850);
    /// <summary>
    /// Cards 4 and 14 share these inks and a sky of clouds; the ground and the figures make the
    /// difference.
    /// </summary>
    private static readonly Inks Jade = new(0x0F3A3C, 0x3FA08C, 0xDDF2D0, 0xFFF6D0);

    /// <summary>
    /// Numbers equal the places in the list, and PrintsCommand finds cards by them, so a new card
    /// needs a number of its own. One paint is given as a bare pair, as on card 9, and several as a
    /// list in brackets, as on cards 12 and 15. Paints replace the color of a named coat for this
    /// picture.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.SinbadPlayer,
    [
        new(0, "By Fortune and Fate",
            new Print(new(Skies.Swirl, Rooms.Boards, Dusk) { Seed = 3, SunX = 0.88f, SunY = 0.36f, SunRadius = 0.01f })
            .Shadow(0.52f, 0.82f, 0.6f)
            .Thing(Objects.OilLamp, 0.5f, 0.56f, 0.76f)),
        new(1, "Commanding Impact", new Print(new(Skies.Burst, Lands.None, Sea) { Seed = 4, SunX = 0.75f, SunY = 0.3f })
            .Hero("Sinbad", 0.46f, 0.5f, 2.2f, usual => usual with { Mood = Mood.Angry, HeadTurn = 0.3f, Sway = 0.15f })),
        new(2, "Exploit", new Print(new(Skies.Clouds, Lands.Sea, Sand) { Seed = 5 })
            .Thing(Objects.Spyglass, 0.52f, 0.52f, 0.78f, turn: -0.2f)),
        new(3, "Feint", new Print(new(Skies.Rays, Rooms.Boards, Night) { Seed = 6, SunRadius = 0.2f })
            .Hero("Sinbad", 0.38f, 0.48f, 2.6f, usual => usual with { Sway = -0.2f }, tint: 0xB6C4EA, tinted: 0.8f)
            .Hero("Sinbad", 0.62f, 0.5f, 2.4f, usual => usual with { Sway = 0.25f, HeadTurn = -0.4f })),
        new(4, "Leap Away", new Print(new(Skies.Clouds, Lands.None, Jade) { Seed = 7, SunX = 0.8f, SunY = 0.25f, SunRadius = 0.14f })
            .Thing(Objects.Carpet, 0.5f, 0.74f, 0.76f, turn: 0.35f, down: 0.4f)
            .Hero("Sinbad", 0.5f, 0.44f, 5f, turn: 0.3f, down: 0.2f)),
        new(5, "Momentous Shift", new Print(new(Skies.Rings, Lands.None, Sea) { Seed = 8, SunRadius = 0.1f, SunY = 0.55f })
            .Thing(Objects.Compass, 0.52f, 0.55f, 0.74f, turn: -0.3f, down: 0.2f)),
        new(6, "Regroup", new Print(new(Skies.Rays, Lands.Sea, Sand) { Seed = 9, SunRadius = 0.24f })
            .Thing(Objects.Anchor, 0.52f, 0.52f, 0.78f, roll: 0.2f)
            .Front(2)),
        new(7, "Riches Beyond Compare", new Print(new(Skies.Rays, Rooms.Cave, Jungle) { Seed = 2, SunRadius = 0.16f })
            .Shadow(0.53f, 0.88f, 0.8f)
            .Thing(Objects.TreasureChest, 0.52f, 0.62f, 0.72f, turn: 0.3f, down: 0.25f)),
        new(8, "Toil and Danger", new Print(new(Skies.Rays, Lands.Hills, Sand) { Seed = 3, SunX = 0.75f, SunY = 0.34f, SunRadius = 0.13f })
            .Hero("ThePorter", 0.5f, 0.52f, 2.5f, turn: 0.3f)),
        new(9, "Voyage to the Cannibals with the Root of Madness",
            new Print(new(Skies.Swirl, Lands.None, Jungle) { Seed = 4, SunRadius = 0.2f, SunY = 0.5f })
            .Thing(Objects.Mandrake, 0.52f, 0.55f, 0.76f, paints: (Coat.Wood, 0xC89A62))),
        new(10, "Voyage to the City of the King of Serendib",
            new Print(new(Skies.Rays, Lands.Hills, Dusk) { Seed = 5, SunY = 0.4f, SunRadius = 0.28f,
            Lower = 0.06f })
            .Thing(Objects.Palace, 0.53f, 0.61f, 0.7f, turn: 0.15f)
            .Front(2)),
        new(11, "Voyage to the City of the Man-Eating Apes",
            new Print(new(Skies.Rays, Lands.Trunks, Jungle) { Seed = 6, SunRadius = 0.22f })
            .Thing(Objects.ApeHead, 0.53f, 0.56f, 0.84f, turn: 0.2f, down: 0)),
        new(12, "Voyage to the Creature with Eyes Like Coals of Fire",
            new Print(new(Skies.Rays, Rooms.Cave, Coals) { Seed = 7, SunRadius = 0.3f, SunY = 0.36f })
            .Thing(Objects.CoalGiant, 0.52f, 0.56f, 0.84f, down: -0.05f, light: View.FromBelow,
                paints: [(Coat.Fur, 0x5A4E5C), (Coat.Cloth, 0xF0722E)])),
        new(13, "Voyage Home", new Print(new(Skies.Rays, Lands.Sea, Sea) { Seed = 8, SunY = 0.42f, SunRadius = 0.26f })
            .Thing(Objects.Dhow, 0.52f, 0.54f, 0.72f, turn: 0.25f)
            .Front(1)),
        new(14, "Voyage to the Island That Was a Whale", new Print(new(Skies.Clouds, Lands.Sea, Jade) { Seed = 9 })
            .Thing(Objects.Whale, 0.5f, 0.58f, 0.78f, turn: -0.25f)
            .Front(2)),
        new(15, "Voyage to the Valley of the Giant Snakes",
            new Print(new(Skies.Night, Lands.Mountains, Night) { Seed = 4, SunX = 0.24f, SunY = 0.3f,
            SunRadius = 0.12f })
            .Thing(Objects.Snake, 0.56f, 0.54f, 0.78f, turn: 0.15f, paints: [(Coat.Accent, 0xC85A34), (Coat.Glow, 0xF6D878)])
            .Hero("Sinbad", 0.24f, 0.78f, 8f, turn: -0.5f)),
    ]);
}
