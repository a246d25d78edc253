/*
 * Holds the recipes for the fifteen card pictures of the Alice deck as static data. Each recipe
 * starts a Print from a sky, a land or room and one of the palettes below, then chains calls that
 * add objects, figures, shadows or a smaller inset Print. Deck ties the recipes to the hero, and
 * DeckDesign.GetName turns hero and card number into the name of the artwork. The palettes are
 * shared between cards, so changing one recolors several pictures.
 */
namespace ContentBuilder;

/// <summary>Garden green, tea-party rose and the violet wood where the Jabberwock lives.</summary>
public static class AliceCards
{
    /// <summary>
    /// Four colors from dark to light, as in the palettes below. Cards 1 and 11 use this one, and
    /// so does the picture inside the mirror of card 6.
    /// </summary>
    private static readonly Inks Rose = new(0x5A2440, 0xC9607C, 0xFAD6C8, 0xFFF3D8);
    /// <summary>
    /// Colors the two meadow cards, 2 and 14.
    /// </summary>
    private static readonly Inks Garden = new(0x1C4038, 0x5E9E62, 0xE4EAA8, 0xFFF6CE);
    /// <summary>
    /// Colors cards 0, 5, 8 and 13, among them both pictures with the Jabberwock's figure.
    /// </summary>
    private static readonly Inks Wood = new(0x241838, 0x5E4490, 0xC4B0E2, 0xF6E6C0);
    /// <summary>
    /// Colors cards 3, 6 and 9; in card 6 only the room around the mirror, as the inset brings its
    /// own palette.
    /// </summary>
    private static readonly Inks Sky = new(0x22466E, 0x5B99CF, 0xD6ECF2, 0xFFF2C8);
    /// <summary>
    /// Colors cards 4 and 10.
    /// </summary>
    private static readonly Inks Honey = new(0x5A3218, 0xD08A34, 0xFCE2A0, 0xFFF6DC);
    /// <summary>
    /// Colors cards 7 and 12.
    /// </summary>
    private static readonly Inks Cards = new(0x3A1420, 0xB02E34, 0xF6C8A8, 0xFFF0D4);

    /// <summary>
    /// Has to stay below the palettes: static fields are set in the order they are written, and a
    /// palette further down would still hold its default value here. The numbers run from 0 to 14
    /// and must stay unique, because they end the artwork names: card 3 ends in "_03". Where a
    /// figure gets a function with "usual with", only the properties named there change; card 8
    /// puts a sword in the right hand of Alice and leaves the rest of her usual pose as it is.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.AlicePlayer,
    [
        new(0, "Claws That Catch", new Print(new(Skies.Night, Lands.Trunks, Wood) { Seed = 3, SunX = 0.6f, SunY = 0.4f, SunRadius = 0.25f })
            .Thing(Objects.Claw, 0.55f, 0.44f, 0.8f, paints: (Coat.Accent, 0x7E9A4C))),
        new(1, "Drink Me", new Print(new(Skies.Wallpaper, Rooms.Boards, Rose) { Seed = 4 })
            .Shadow(0.58f, 0.93f, 0.6f)
            .Thing(Objects.Bottle, 0.54f, 0.53f, 0.8f, turn: 0.2f, paints: (Coat.Accent, 0x5FB6C4))),
        new(2, "Eat Me", new Print(new(Skies.Rays, Lands.Meadow, Garden) { Seed = 5, SunY = 0.42f, SunRadius = 0.25f })
            .Thing(Objects.Cake, 0.5f, 0.57f, 0.74f)
            .Front(2)),
        new(3, "Feint", new Print(new(Skies.Night, Lands.Trunks, Sky) { Seed = 8, SunY = 0.45f, SunRadius = 0 })
            .Thing(Objects.Grin, 0.53f, 0.5f, 0.72f, down: 0)),
        new(4, "I’m Late, I’m Late", new Print(new(Skies.Swirl, Lands.None, Honey) { Seed = 6, SunX = 0.5f, SunY = 0.5f, SunRadius = 0.1f })
            .Thing(Objects.PocketWatch, 0.5f, 0.55f, 0.72f, turn: -0.3f, roll: 0.18f)),
        new(5, "Jaws That Bite", new Print(new(Skies.Storm, Lands.Trunks, Wood) { Seed = 7 })
            .Hero("TheJabberwock", 0.52f, 0.46f, 1.7f, turn: 0.25f, light: View.FromBelow)),
        new(6, "Looking Glass", new Print(new(Skies.Wallpaper, Rooms.Boards, Sky) { Seed = 9 })
            .Thing(Objects.Mirror, 0.52f, 0.52f, 0.78f, down: 0)
            .Inset(new Print(new(Skies.Rays, Rooms.Chessboard, Rose) { SunY = 0.3f }).Hero("Alice", 0.5f, 0.45f, 2.7f), 0.52f, 0.52f,
                0.48f, 0.67f)),
        new(7, "Mad as a Hatter", new Print(new(Skies.Rays, Rooms.Boards, Cards) { Seed = 2, Rays = 30, SunRadius = 0.26f })
            .Shadow(0.56f, 0.84f, 0.75f)
            .Thing(Objects.HattersHat, 0.54f, 0.56f, 0.72f, down: 0.2f, turn: 0.1f,
                paints: [(Coat.Cloth, 0x3E7A5A), (Coat.Gold, 0xC44A78)])),
        new(8, "Maxnome Foe", new Print(new(Skies.Night, Lands.Hills, Wood) { Seed = 5, SunX = 0.6f, SunY = 0.3f, SunRadius = 0.25f })
            .Hero("TheJabberwock", 0.62f, 0.36f, 2.2f, tint: 0x3A2A58, tinted: 0.4f, light: View.FromRight)
            .Hero("Alice", 0.34f, 0.66f, 4.4f, usual => usual with { Right = new(0.6f, 1.75f, 0.3f, Things.Sword) }, turn: -0.6f)),
        new(9, "Momentous Shift", new Print(new(Skies.Clouds, Rooms.Chessboard, Sky) { Seed = 4 })
            .Shadow(0.58f, 0.92f, 0.5f)
            .Thing(Objects.ChessQueen, 0.54f, 0.54f, 0.78f, paints: (Coat.White, 0xE2564E))),
        new(10, "O Frabjous Day!", new Print(new(Skies.Burst, Lands.Meadow, Honey) { Seed = 6, SunY = 0.5f })
            .Hero("Alice", 0.53f, 0.5f, 2.3f, usual => usual with
            {
                Left = new(-0.66f, 1.95f, 0.15f), Right = new(0.66f, 1.95f, 0.15f), Mood = Mood.Glad, HeadTilt = 0.15f,
            })),
        new(11, "Regroup", new Print(new(Skies.Clouds, Rooms.Boards, Rose) { Seed = 3 })
            .Shadow(0.54f, 0.86f, 0.7f)
            .Thing(Objects.Teapot, 0.54f, 0.57f, 0.66f, turn: -0.2f, paints: (Coat.Cloth, 0x5B99CF))),
        new(12, "Skirmish", new Print(new(Skies.Burst, Rooms.Chessboard, Cards) { Seed = 8, SunY = 0.5f })
            .Thing(Objects.CardGuards, 0.53f, 0.54f, 0.78f)),
        new(13, "Snicker Snack", new Print(new(Skies.Burst, Lands.None, Wood) { Seed = 4, SunX = 0.8f, SunY = 0.2f })
            .Hero("Alice Big", 0.44f, 0.5f, 2.2f, usual => usual with
            {
                Right = new(0.62f, 1.7f, 0.4f, Things.Sword, new(0.5f, 0.85f, 0.1f)), Left = new(-0.5f, 1.2f, 0.4f), Mood = Mood.Angry,
                HeadTurn = 0.4f,
                Sway = 0.18f,
            })),
        new(14, "The Other Side of the Mushroom",
            new Print(new(Skies.Rays, Lands.Meadow, Garden) { Seed = 7, SunX = 0.2f, SunY = 0.4f, SunRadius = 0.12f })
            .Thing(Objects.Mushroom, 0.56f, 0.54f, 0.78f, down: -0.12f, paints: (Coat.Cloth, 0xD2452F))
            .Front(3)),
    ]);
}
