/*
 * Holds the fourteen card designs of the Invisible Man, from which CardPictures makes one JPEG
 * each. A design starts with a Print of sky, land and inks, and the chained calls add shadows,
 * objects, heroes and a front layer. The six ink sets come first because the initializer of Deck
 * uses them, and static initializers run from top to bottom. DeckDesigns.Get finds the deck by the
 * hero type passed as its first argument.
 */
namespace ContentBuilder;

/// <summary>Fog in all its colors, and what is left when nobody is there.</summary>
public static class InvisibleManCards
{
    /// <summary>
    /// Cards 5, 7 and 12 use it. The paints of their objects are given apart from the inks, so they
    /// don't follow a change here.
    /// </summary>
    private static readonly Inks Fog = new(0x1D3444, 0x4F8299, 0xCDE8EC, 0xF3F0DC);
    /// <summary>
    /// Colors cards 1, 9 and 13, which differ by sky: a swirl, a night and rays.
    /// </summary>
    private static readonly Inks Evening = new(0x2E2440, 0x7E5E8C, 0xE4C4D4, 0xFFEBC4);
    /// <summary>
    /// Only card 0 uses it, so it can be changed without touching another picture.
    /// </summary>
    private static readonly Inks Inn = new(0x3C2418, 0xA06A3A, 0xF4D49C, 0xFFF2CC);
    /// <summary>
    /// Its third color, 0xF0F5F2, is red 240, green 245, blue 242 and so nearly white, for the
    /// clouds of card 6 and the snowfield of card 11.
    /// </summary>
    private static readonly Inks Winter = new(0x2C4258, 0x8EACBE, 0xF0F5F2, 0xFFF4D4);
    /// <summary>
    /// Cards 2, 3 and 8 share it; the second color gives the red, 142 against 46 green and 54 blue.
    /// </summary>
    private static readonly Inks Rage = new(0x2A141C, 0x8E2E36, 0xF0A088, 0xFFE6C0);
    /// <summary>
    /// Shared by the fog of card 4 and the boarded room of card 10.
    /// </summary>
    private static readonly Inks Moss = new(0x1C302A, 0x56806C, 0xD2E2BE, 0xF8F0C8);

    /// <summary>
    /// A single paint is passed as a bare pair, as in card 0, while several need brackets, as in
    /// card 1. In card 8 the arms differ only in the sign of their first number, -0.68 and 0.68,
    /// which makes the gesture symmetrical; change both or it tilts. Card 6 fades the man with a
    /// pale tint at 0.78 in place of a separate model.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.InvisibleManPlayer,
    [
        new(0, "Coded Notes", new Print(new(Skies.Wallpaper, Rooms.Books, Inn) { Seed = 3 })
            .Hero("InvisibleMan", 0.53f, 0.44f, 1.9f, usual => usual with { HeadNod = 0.35f }, light: View.FromBelow)
            .Thing(Objects.OpenBook, 0.53f, 0.86f, 0.46f, down: 0.5f, paints: (Coat.Cloth, 0x3E6E9C))),
        new(1, "Confound", new Print(new(Skies.Swirl, Lands.None, Evening) { Seed = 4, SunRadius = 0.1f, SunY = 0.5f })
            .Thing(Objects.NobodyThere, 0.53f, 0.58f, 0.78f, turn: 0.2f, paints: [(Coat.Cloth, 0x6A5A78), (Coat.White, 0x8FC3D8)])),
        new(2, "Covert Preparation", new Print(new(Skies.Wallpaper, Rooms.Boards, Rage) { Seed = 5 })
            .Shadow(0.53f, 0.86f, 0.85f)
            .Thing(Objects.Suitcase, 0.53f, 0.58f, 0.72f, turn: 0.35f, down: 0.2f)),
        new(3, "Dreaming of Revenge", new Print(new(Skies.Rays, Lands.None, Rage) { Seed = 6, SunRadius = 0.28f, SunY = 0.46f })
            .Hero("InvisibleMan", 0.53f, 0.52f, 1.5f, usual => usual with { HeadNod = 0.15f }, light: View.FromBelow)),
        new(4, "Emerge from Mist", new Print(new(Skies.Night, Rooms.Fog, Moss) { Seed = 7, SunX = 0.68f, SunY = 0.32f, SunRadius = 0.18f })
            .Hero("InvisibleMan", 0.5f, 0.5f, 2.6f)
            .Front(2)),
        new(5, "Impossible to See", new Print(new(Skies.Rings, Lands.None, Fog) { Seed = 8, SunRadius = 0.05f, SunY = 0.52f })
            .Thing(Objects.Glasses, 0.53f, 0.52f, 0.76f, turn: 0.3f, paints: (Coat.Leather, 0x2C3A48))),
        new(6, "Into Thin Air", new Print(new(Skies.Clouds, Lands.None, Winter) { Seed = 9, SunY = 0.4f, SunRadius = 0.2f })
            .Hero("InvisibleMan", 0.52f, 0.48f, 2.3f, tint: 0xE4EEF0, tinted: 0.78f)),
        new(7, "Lurking", new Print(new(Skies.Night, Lands.City, Fog) { Seed = 2, SunX = 0.3f, SunY = 0.28f, SunRadius = 0.1f })
            .Hero("InvisibleMan", 0.34f, 0.5f, 2.7f, light: View.FromRight)
            .Thing(Objects.StreetLamp, 0.78f, 0.56f, 0.8f)),
        new(8, "Reign of Terror", new Print(new(Skies.Burst, Lands.City, Rage) { Seed = 3, SunY = 0.4f, Lower = 0.15f })
            .Hero("InvisibleMan", 0.52f, 0.44f, 2.4f, usual => usual with
            {
                Left = new(-0.68f, 1.9f, 0.2f), Right = new(0.68f, 1.9f, 0.2f),
            }, down: -0.3f)
            .Front(1, 0.26f)),
        new(9, "Rolling Fog", new Print(new(Skies.Night, Rooms.Fog, Evening) { Seed = 4, SunRadius = 0.2f, SunY = 0.4f })
            .Thing(Objects.DarkCastle, 0.53f, 0.48f, 0.62f)
            .Front(1, 0.04f)),
        new(10, "Slip Away", new Print(new(Skies.Wallpaper, Rooms.Boards, Moss) { Seed = 5 })
            .Thing(Objects.Door, 0.52f, 0.52f, 0.78f, turn: -0.1f, paints: (Coat.Cloth, 0x8A4A3A))),
        new(11, "Step Lightly",
            new Print(new(Skies.Night, Lands.Snowfield, Winter) { Seed = 6, SunX = 0.78f, SunY = 0.16f, SunRadius = 0.08f, Lower = 0.1f })
            .Shadow(0.53f, 0.9f, 0.8f)
            .Thing(Objects.Boots, 0.53f, 0.56f, 0.74f)),
        new(12, "Surprise Attack", new Print(new(Skies.Burst, Lands.None, Fog) { Seed = 7, SunY = 0.4f })
            .Thing(Objects.ArmWithDagger, 0.5f, 0.54f, 0.74f, roll: 0.2f, paints: [(Coat.Skin, 0xF2EAD8), (Coat.White, 0x5A6470)])),
        new(13, "Vanish", new Print(new(Skies.Rays, Lands.Hills, Evening) { Seed = 8, SunRadius = 0.25f })
            .Thing(Objects.Fedora, 0.53f, 0.52f, 0.7f, roll: 0.3f, paints: [(Coat.Cloth, 0x6A7A88), (Coat.Leather, 0x2A3440)])),
    ]);
}
