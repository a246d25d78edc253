/*
 * Lists the thirteen cards of Jekyll and Hyde, each with the Print that CardPictures later pulls
 * and saves. The doctor, his other self and the pair are three separate heroes, "Jekyll", "Hyde"
 * and "JekyllHyde", and a card picks the one it needs. The ink sets are fields of their own
 * because several cards share them, and they stand above Deck because its initializer reads them.
 */
namespace ContentBuilder;

/// <summary>Lamplight for the doctor, poison green for the other one.</summary>
public static class JekyllHydeCards
{
    /// <summary>
    /// Cards 4 and 9 use it. In card 4 it colors the room only, as the scene in the mirror has inks
    /// of its own.
    /// </summary>
    private static readonly Inks Lamp = new(0x40281C, 0xAA7440, 0xF8DCA4, 0xFFF4D0);
    /// <summary>
    /// Inks of cards 2 and 5 and of the mirror scene in card 4. In the second color green leads
    /// with 126 against 63 red and 52 blue.
    /// </summary>
    private static readonly Inks Poison = new(0x14281A, 0x3F7E34, 0xC4E478, 0xF0F8B0);
    /// <summary>
    /// Cards 6, 7 and 11 share it. Card 6 repeats the first color, 0x1A2030, as the tint of Hyde,
    /// so change both together or he no longer matches the dark of the print.
    /// </summary>
    private static readonly Inks Alley = new(0x1A2030, 0x46566E, 0xB8C6CC, 0xFFEDB4);
    /// <summary>
    /// For the two violent scenes, cards 8 and 12.
    /// </summary>
    private static readonly Inks Fury = new(0x2C1020, 0x96283E, 0xF49468, 0xFFE2A0);
    /// <summary>
    /// Cards 0 and 1 use it, both pictures of the doctor's quiet side.
    /// </summary>
    private static readonly Inks Calm = new(0x1C3A4C, 0x5E98A8, 0xDCEEE2, 0xFFF6D4);
    /// <summary>
    /// Shared by the hat of card 3 and the letter of card 10.
    /// </summary>
    private static readonly Inks Plum = new(0x2A1A3C, 0x6E4A88, 0xD6B8DC, 0xF8EAC8);

    /// <summary>
    /// Objects are named by method but heroes by string, so the compiler finds a misspelt object
    /// and not a misspelt hero. In card 4 the inset is a whole Print with its own sky, inks and
    /// hero; it has the position of the mirror, 0.56 and 0.5, and must move with it. Jekyll is
    /// added after both, at 0.24, so he stands to the left of the glass.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.JekyllHydePlayer,
    [
        new(0, "Calming Research", new Print(new(Skies.Wallpaper, Rooms.Books, Calm) { Seed = 3 })
            .Shadow(0.53f, 0.92f, 0.8f)
            .Thing(Objects.Retort, 0.53f, 0.55f, 0.76f, paints: (Coat.Accent, 0x62C456))),
        new(1, "Cold Compress", new Print(new(Skies.Rings, Lands.None, Calm) { Seed = 4, SunRadius = 0.26f, SunY = 0.48f })
            .Hero("Jekyll", 0.52f, 0.52f, 1.9f, usual => usual with
            {
                Right = new(0.4f, 2.05f, 0.42f, null, new(-0.4f, 0.9f, 0.1f)), HeadTilt = 0.25f, HeadNod = 0.15f, Mood = Mood.Afraid,
            })),
        new(2, "Dark Appetite", new Print(new(Skies.Swirl, Lands.None, Poison) { Seed = 5, SunRadius = 0.1f, SunY = 0.5f })
            .Hero("Hyde", 0.52f, 0.52f, 1.5f, usual => usual with { Mood = Mood.Glad }, light: View.FromBelow)),
        new(3, "Feint", new Print(new(Skies.Rays, Rooms.Boards, Plum) { Seed = 6, SunRadius = 0.24f })
            .Shadow(0.54f, 0.84f, 0.75f)
            .Thing(Objects.TopHat, 0.53f, 0.57f, 0.72f, down: 0.2f, paints: [(Coat.Cloth, 0x3A3444), (Coat.Gold, 0x59B859)])),
        new(4, "Grim Mirror", new Print(new(Skies.Wallpaper, Rooms.Boards, Lamp) { Seed = 7 })
            .Thing(Objects.Mirror, 0.56f, 0.5f, 0.8f, down: 0)
            .Inset(new Print(new(Skies.Rays, Lands.None, Poison)).Hero("Hyde", 0.5f, 0.5f, 1.9f), 0.56f, 0.5f, 0.49f, 0.69f)
            .Hero("Jekyll", 0.24f, 0.72f, 3f, turn: 2.6f)),
        new(5, "Last Drop", new Print(new(Skies.Rays, Rooms.Boards, Poison) { Seed = 8, SunRadius = 0.2f })
            .Thing(Objects.LastDrop, 0.5f, 0.54f, 0.78f, paints: (Coat.Accent, 0x6CD04A))),
        new(6, "Nowhere to Run", new Print(new(Skies.Night, Lands.City, Alley) { Seed = 9, SunX = 0.5f, SunY = 0.42f, SunRadius = 0.3f })
            .Hero("Hyde", 0.52f, 0.42f, 2.9f, light: View.FromBehind, tint: 0x1A2030, tinted: 0.45f)),
        new(7, "Quiet Retreat", new Print(new(Skies.Night, Lands.City, Alley) { Seed = 2, SunX = 0.26f, SunY = 0.26f, SunRadius = 0.1f })
            .Thing(Objects.StreetLamp, 0.8f, 0.55f, 0.74f)
            .Hero("Jekyll", 0.44f, 0.5f, 3f, usual => usual with { HeadTurn = -0.7f, Sway = 0.15f }, turn: 2.2f, light: View.FromRight)),
        new(8, "Reckless Fury", new Print(new(Skies.Burst, Lands.None, Fury) { Seed = 3, SunY = 0.5f })
            .Hero("Hyde", 0.5f, 0.5f, 2.1f, usual => usual with
            {
                Right = new(0.62f, 1.9f, 0.2f), Left = new(-0.62f, 1.9f, 0.2f), Mood = Mood.Angry,
            })),
        new(9, "Skirmish", new Print(new(Skies.Burst, Lands.None, Lamp) { Seed = 4 })
            .Thing(Objects.CrossedCanes, 0.52f, 0.54f, 0.8f, paints: [(Coat.Cloth, 0x3A3444), (Coat.Gold, 0xE2B244)])),
        new(10, "Strange Case", new Print(new(Skies.Wallpaper, Rooms.Boards, Plum) { Seed = 5 })
            .Thing(Objects.Letter, 0.52f, 0.56f, 0.72f, turn: 0.2f, roll: -0.12f, down: 0.2f)),
        new(11, "True to Nature", new Print(new(Skies.Rays, Lands.None, Alley) { Seed = 6, SunRadius = 0.3f, SunY = 0.46f })
            .Hero("JekyllHyde", 0.52f, 0.52f, 1.6f)),
        new(12, "Wild Swing", new Print(new(Skies.Storm, Lands.City, Fury) { Seed = 7, SunX = 0.2f })
            .Hero("Hyde", 0.46f, 0.5f, 2.7f, usual => usual with
            {
                Right = new(0.7f, 1.5f, 0.4f, Things.Cane, new(0.9f, 0.5f, 0.2f)), Sway = 0.3f, Mood = Mood.Angry, HeadTurn = 0.5f,
            }, turn: -0.4f)),
    ]);
}
