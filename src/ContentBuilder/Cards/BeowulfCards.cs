/*
 * Holds the recipes for the twelve card pictures of the Beowulf deck as static data. Each recipe
 * picks a sky, a land or room and one of the six palettes, then chains the objects or figures that
 * stand in front. Deck joins them with the hero, from which DeckDesign derives the names of the
 * artworks.
 */
namespace ContentBuilder;

/// <summary>Cold sea green and snow, against the fire in the hall.</summary>
public static class BeowulfCards
{
    /// <summary>
    /// Runs from dark to light like the other palettes here, and colors cards 2, 7 and 11.
    /// </summary>
    private static readonly Inks Fjord = new(0x16343A, 0x558C86, 0xDCEBDC, 0xFFF2D0);
    /// <summary>
    /// Colors cards 1 and 3.
    /// </summary>
    private static readonly Inks Fire = new(0x3A140E, 0xB8431E, 0xFBB454, 0xFFE9A0);
    /// <summary>
    /// Colors cards 5 and 6.
    /// </summary>
    private static readonly Inks Snow = new(0x243A54, 0x7FA3BC, 0xEEF4F0, 0xFFF4D8);
    /// <summary>
    /// Colors cards 0 and 10.
    /// </summary>
    private static readonly Inks Hall = new(0x3C2414, 0x95602E, 0xF0CE8C, 0xFFF0C4);
    /// <summary>
    /// Colors cards 8 and 9.
    /// </summary>
    private static readonly Inks Deep = new(0x0E2038, 0x245A78, 0x8FD0CC, 0xE8F6D8);
    /// <summary>
    /// Used by card 4 alone, so it can change without touching another picture.
    /// </summary>
    private static readonly Inks Blood = new(0x2A1020, 0x8E2C34, 0xEFA08A, 0xFFE2BC);

    /// <summary>
    /// Reads the palettes while the class is initialized, so they must be written above it. The
    /// numbers 0 to 11 become the two-digit ends of the artwork names; a repeated number would give
    /// two cards the same name. Paints given to an object replace single coats for that card alone:
    /// card 9 turns both the fur and the blush of the paw to grey-green.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.BeowulfPlayer,
    [
        new(0, "Epic Poem", new Print(new(Skies.Wallpaper, Rooms.Boards, Hall) { Seed = 3 })
            .Shadow(0.44f, 0.93f, 0.5f)
            .Thing(Objects.Harp, 0.53f, 0.55f, 0.76f, turn: 0.3f)),
        new(1, "Fatal Struggle", new Print(new(Skies.Burst, Rooms.Cave, Fire) { Seed = 4, SunY = 0.5f })
            .Thing(Objects.DragonHead, 0.53f, 0.52f, 0.76f, turn: -0.5f, paints: (Coat.Accent, 0x5E8C46))),
        new(2, "Feint", new Print(new(Skies.Rays, Lands.None, Fjord) { Seed = 5, SunRadius = 0.3f, SunY = 0.5f })
            .Thing(Objects.NorthernHelm, 0.53f, 0.54f, 0.8f, turn: 0.4f)),
        new(3, "Golden Drinking Horn", new Print(new(Skies.Rays, Rooms.Boards, Fire) { Seed = 6, SunRadius = 0.22f })
            .Shadow(0.52f, 0.86f, 0.6f)
            .Thing(Objects.DrinkingHorn, 0.53f, 0.56f, 0.74f, turn: 0.15f)),
        new(4, "Hot for the Battle", new Print(new(Skies.Burst, Lands.None, Blood) { Seed = 7, SunY = 0.5f })
            .Hero("Wiglaf", 0.5f, 0.5f, 2.2f, usual => usual with { Mood = Mood.Angry })),
        new(5, "No Contest Expecteth",
            new Print(new(Skies.Rays, Lands.Mountains, Snow) { Seed = 8, SunY = 0.34f, SunRadius = 0.2f, Lower = 0.05f })
            .Hero("Beowulf", 0.53f, 0.48f, 1.75f, turn: -0.3f)),
        new(6, "Remnant of Valor", new Print(new(Skies.Clouds, Lands.SnowyForest, Snow) { Seed = 9, Lower = 0.1f })
            .Thing(Objects.RoundShield, 0.54f, 0.56f, 0.64f, turn: 0.3f, roll: 0.2f, paints: (Coat.Cloth, 0x2F6E6A))
            .Thing(Objects.Arrow, 0.68f, 0.42f, 0.4f, turn: 0.3f, roll: 0.8f)
            .Front(2, 0.1f)),
        new(7, "Skirmish", new Print(new(Skies.Burst, Lands.None, Fjord) { Seed = 2 })
            .Thing(Objects.CrossedAxesOnShield, 0.52f, 0.52f, 0.8f)),
        new(8, "The Ancient Heirloom", new Print(new(Skies.Rings, Rooms.Cave, Deep) { Seed = 3, SunRadius = 0.2f, SunY = 0.46f })
            .Thing(Objects.RuneSword, 0.53f, 0.53f, 0.8f, turn: 0.25f, roll: 0.1f, paints: (Coat.Glow, 0x9CF2D8))),
        new(9, "The Equal of Grendel", new Print(new(Skies.Night, Lands.Trunks, Deep) { Seed = 4, SunRadius = 0.27f, SunX = 0.55f })
            .Thing(Objects.Paw, 0.53f, 0.54f, 0.72f, paints: [(Coat.Fur, 0x4E5E52), (Coat.Blush, 0x8A9A7A)])),
        new(10, "The War-King", new Print(new(Skies.Rays, Lands.Hills, Hall) { Seed = 5, SunY = 0.3f })
            .Hero("Beowulf", 0.52f, 0.46f, 3.1f, usual => usual with { Mood = Mood.Angry })
            .Front(2, 0.08f)),
        new(11, "Vigor and Courage", new Print(new(Skies.Storm, Lands.Sea, Fjord) { Seed = 6, SunX = 0.85f })
            .Thing(Objects.Longship, 0.52f, 0.54f, 0.72f, turn: -0.35f, roll: -0.1f)
            .Front(2)),
    ]);
}
