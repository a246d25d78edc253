/*
 * Defines the sixteen cards of King Arthur's deck, the figures of the king and of Merlin among
 * them. Each entry joins an id and a title to a Print, and the chain of calls on it places the
 * parts of the scene. Nothing is written to disk here: the deck goes into DeckDesigns.All, and
 * CardPictures pulls the prints and saves them under the name that the deck gives each card. The
 * inks have to be declared before Deck, whose initializer takes their values.
 */
namespace ContentBuilder;

/// <summary>Red dawns and gold for the king, blue nights for Merlin, and the green of the lake.</summary>
public static class KingArthurCards
{
    /// <summary>
    /// Cards 4, 5, 7 and 12 share it, so check all four after a change.
    /// </summary>
    private static readonly Inks Dawn = new(0x2A2140, 0x9A3B38, 0xF4B878, 0xFFE9B8);
    /// <summary>
    /// For cards 10 and 15, the spirits and the lady. The spirits' pale green tints are separate
    /// numbers and stay as they are when this changes.
    /// </summary>
    private static readonly Inks Lake = new(0x14303C, 0x3B7480, 0xCFE3C4, 0xF8EBC0);
    /// <summary>
    /// Inks of cards 2 and 8, where the second color, 0x3F4A86, brings the blue: 134 against 63
    /// red.
    /// </summary>
    private static readonly Inks Night = new(0x1B1A38, 0x3F4A86, 0xB9BEE0, 0xFFF0C4);
    /// <summary>
    /// Cards 0, 3, 11 and 14 use it, three of them with rays and one with a burst.
    /// </summary>
    private static readonly Inks Gold = new(0x4A2418, 0xC07A2C, 0xFBDD92, 0xFFF3CC);
    /// <summary>
    /// Shared by the chess knight of card 6 and the round table of card 9.
    /// </summary>
    private static readonly Inks Moss = new(0x1E2E24, 0x5A7A3E, 0xDCDF9C, 0xFBEFC2);
    /// <summary>
    /// Colors cards 1 and 13, a swirl and a night among trunks.
    /// </summary>
    private static readonly Inks Violet = new(0x26143A, 0x6E3A80, 0xDDB0D8, 0xF8E6D0);

    /// <summary>
    /// An arm can take the thing it holds as its fourth value: the staff in card 2, the sword in
    /// card 12. Cards 14 and 15 give the sun the same X as their object, 0.53 and 0.54, which keeps
    /// the glow behind it; move one and the other has to follow. Card 10 uses the king three times,
    /// with tints of 0.8 and 0.85 that turn him into ghosts, so a change to that hero also shows
    /// there. Ids run from 0 to 15 in the order of the titles.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.KingArthurPlayer,
    [
        new(0, "Aid the Chosen One", new Print(new(Skies.Rays, Lands.Castle, Gold) { Seed = 2, SunY = 0.3f })
            .Hero("Merlin", 0.70f, 0.36f, 2.9f, turn: 0.25f)
            .Hero("KingArthur", 0.34f, 0.50f, 2.7f, turn: -0.3f)),
        new(1, "Bewilderment", new Print(new(Skies.Swirl, Lands.None, Violet) { Seed = 4, SunY = 0.45f, SunRadius = 0.1f })
            .Hero("KingArthur", 0.5f, 0.45f, 2.2f, usual => usual with
            {
                HeadTilt = 0.35f, Mood = Mood.Afraid, Left = new(-0.55f, 1.85f, 0.3f), Right = new(0.55f, 1.85f, 0.3f),
            }, roll: -0.2f)),
        new(2, "Command the Storms", new Print(new(Skies.Storm, Lands.Mountains, Night) { Seed = 5, SunX = 0.74f, Lower = 0.16f })
            .Hero("Merlin", 0.42f, 0.48f, 2.8f,
                usual => usual with { Right = new(0.7f, 1.75f, 0.3f, Things.CrystalStaff), Mood = Mood.Angry },
                light: View.FromRight)),
        new(3, "Divine Intervention",
            new Print(new(Skies.Rays, Rooms.Fog, Gold) { Seed = 6, SunY = 0.12f, SunRadius = 0.16f, Lower = 0.1f })
            .Thing(Objects.KnightShield, 0.5f, 0.5f, 0.66f, turn: 0.3f)
            .Front(3)),
        new(4, "Excalibur", new Print(new(Skies.Rays, Lands.Hills, Dawn) { Seed = 9, SunY = 0.36f, SunRadius = 0.24f })
            .Thing(Objects.SwordInStone, 0.53f, 0.58f, 0.82f, turn: 0.25f)),
        new(5, "Feint", new Print(new(Skies.Wallpaper, Rooms.Boards, Dawn) { Seed = 3 })
            .Shadow(0.56f, 0.87f, 0.6f)
            .Thing(Objects.KnightHelm, 0.53f, 0.56f, 0.72f, turn: -0.55f)),
        new(6, "Momentous Shift", new Print(new(Skies.Clouds, Rooms.Chessboard, Moss) { Seed = 5 })
            .Shadow(0.58f, 0.92f, 0.55f)
            .Thing(Objects.ChessKnight, 0.53f, 0.54f, 0.78f, turn: 0.3f, paints: (Coat.Gold, 0xC23A30))),
        new(7, "Noble Sacrifice", new Print(new(Skies.Rays, Lands.Meadow, Dawn) { Seed = 8, SunX = 0.3f, SunY = 0.42f, SunRadius = 0.12f })
            .Thing(Objects.Crown, 0.54f, 0.58f, 0.62f, roll: 0.32f, down: 0.25f)
            .Front(2)),
        new(8, "Prophecy", new Print(new(Skies.Night, Rooms.Boards, Night) { Seed = 7, SunX = 0.84f, SunY = 0.16f, SunRadius = 0.09f })
            .Shadow(0.56f, 0.93f, 0.7f)
            .Thing(Objects.CrystalBall, 0.53f, 0.54f, 0.76f)),
        new(9, "Regroup", new Print(new(Skies.Rays, Lands.None, Moss) { Seed = 7, SunRadius = 0.1f })
            .Thing(Objects.RoundTable, 0.5f, 0.54f, 0.8f, down: 0.85f)),
        new(10, "Restless Spirits",
            new Print(new(Skies.Night, Lands.Ruins, Lake) { Seed = 7, SunX = 0.7f, SunY = 0.22f, SunRadius = 0.11f })
            .Hero("KingArthur", 0.22f, 0.48f, 4.2f, tint: 0xA9E4DC, tinted: 0.8f)
            .Hero("KingArthur", 0.78f, 0.46f, 4f, tint: 0xA9E4DC, tinted: 0.8f, turn: 0.5f)
            .Hero("KingArthur", 0.5f, 0.42f, 3f, tint: 0xC8F4EA, tinted: 0.85f, roll: -0.1f)
            .Front(1, 0.1f)),
        new(11, "Skirmish", new Print(new(Skies.Burst, Lands.None, Gold) { Seed = 7 })
            .Thing(Objects.CrossedSwordsOnShield, 0.5f, 0.5f, 0.82f)),
        new(12, "Swift Strike", new Print(new(Skies.Burst, Lands.None, Dawn) { Seed = 3, SunX = 0.7f, SunY = 0.3f })
            .Hero("KingArthur", 0.46f, 0.50f, 2.3f, usual => usual with
            {
                Right = new(0.62f, 1.72f, 0.35f, Things.Sword, new(0.3f, 0.9f, 0.1f)), Left = new(-0.45f, 1.2f, 0.45f),
                HeadTurn = 0.35f, Sway = 0.2f, Mood = Mood.Angry,
            }, turn: -0.2f)),
        new(13, "The Aid of Morgana",
            new Print(new(Skies.Night, Lands.Trunks, Violet) { Seed = 7, SunX = 0.5f, SunY = 0.26f, SunRadius = 0.17f })
            .Thing(Objects.Raven, 0.74f, 0.32f, 0.3f, turn: 2.8f, paints: (Coat.Hair, 0x3A3450))
            .Shadow(0.5f, 0.93f, 0.6f)
            .Thing(Objects.Cauldron, 0.48f, 0.65f, 0.6f)),
        new(14, "The Holy Grail", new Print(new(Skies.Rays, Lands.None, Gold) { Seed = 4, SunY = 0.46f, SunX = 0.53f, SunRadius = 0.28f })
            .Thing(Objects.Grail, 0.53f, 0.57f, 0.74f, down: 0.2f)),
        new(15, "The Lady of the Lake",
            new Print(new(Skies.Rings, Lands.Sea, Lake) { Seed = 7, SunY = 0.42f, SunX = 0.54f, SunRadius = 0.2f })
            .Thing(Objects.ArmWithSword, 0.54f, 0.54f, 0.76f)
            .Front(2)),
    ]);
}
