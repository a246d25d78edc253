/*
 * Describes the thirteen card pictures of one deck as data: a number, a title and a Print with its
 * sky, ground, inks and figures. The ink sets are shared between cards, so one edit to a set
 * recolors several pictures. They must stay above Deck, since static fields are filled in from top
 * to bottom and Deck reads them as it is built; ClearFace is a constant and has no such order.
 * PrintsCommand shows the result and lists the pairs of pictures that are most alike, which helps
 * after a change.
 */
namespace ContentBuilder;

/// <summary>Tobacco and brass, London fog, and the green lamp of the study.</summary>
public static class SherlockHolmesCards
{
    private static readonly Inks Brass = new(0x3A2812, 0x9E7A2C, 0xF2DC94, 0xFFF4CC);
    /// <summary>
    /// Cards 0, 2 and 5 use this set, each under a different sky, so they differ in more than their
    /// figures.
    /// </summary>
    private static readonly Inks Study = new(0x12302C, 0x3E7464, 0xD2E0B4, 0xFBEFC0);
    /// <summary>
    /// The first ink, 0x24323E, is written out again as the tint of the figure on card 7, which
    /// makes him a dark shape lit from behind. Change both together, or he no longer matches the
    /// fog.
    /// </summary>
    private static readonly Inks Fog = new(0x24323E, 0x6E8896, 0xDDE6DC, 0xFFF2C8);
    /// <summary>
    /// Serves cards 1, 4 and 9. The last two share the wallpaper too, so their ground and object
    /// have to tell them apart.
    /// </summary>
    private static readonly Inks Brick = new(0x381A18, 0x9C4A36, 0xF2BE92, 0xFFECC4);
    private static readonly Inks Ink = new(0x1C1C38, 0x4E5690, 0xC6CCE6, 0xFFF0CA);

    /// <summary>His cap's peak throws a deep shadow.</summary>
    private const float ClearFace = 0.45f;

    /// <summary>
    /// Each card that stands in a room has a Shadow under its object, and those with open or empty
    /// ground have none. ClearFace goes to each hero but the one on card 7, who is tinted dark.
    /// Card 3 gets two sides from one chess queen by painting the white coat of one of them
    /// 0x5A4A52. Seeds come round after eight cards: 3 serves cards 0 and 8, which differ in sky,
    /// ground and inks.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.SherlockHolmesPlayer,
    [
        new(0, "Administer Aid", new Print(new(Skies.Wallpaper, Rooms.Boards, Study) { Seed = 3 })
            .Shadow(0.53f, 0.86f, 0.85f)
            .Thing(Objects.DoctorBag, 0.53f, 0.6f, 0.72f, turn: 0.3f, down: 0.2f)),
        new(1, "Confirm Suspicion",
            new Print(new(Skies.Rings, Lands.None, Brick) { Seed = 4, SunX = 0.45f, SunY = 0.5f, SunRadius = 0.08f })
            .Thing(Objects.Lens, 0.5f, 0.55f, 0.8f, down: 0)),
        new(2, "Counterpunch", new Print(new(Skies.Burst, Lands.None, Study) { Seed = 5, SunX = 0.75f })
            .Hero("SherlockHolmes", 0.45f, 0.5f, 2.2f, usual => usual with
            {
                Right = new(0.62f, 1.5f, 0.62f, static (ref Shape _) => { }), Left = new(-0.25f, 1.35f, 0.6f, static (ref Shape _) => { }),
                Mood = Mood.Angry,
                    Sway = 0.15f, HeadTurn = 0.3f,
            }, skinShade: ClearFace)),
        new(3, "Deduce Strategy", new Print(new(Skies.Wallpaper, Rooms.Chessboard, Ink) { Seed = 6 })
            .Shadow(0.4f, 0.92f, 0.4f)
            .Thing(Objects.ChessQueen, 0.72f, 0.5f, 0.5f, paints: (Coat.White, 0x5A4A52))
            .Thing(Objects.ChessQueen, 0.42f, 0.56f, 0.72f)),
        new(4, "Education Never Ends", new Print(new(Skies.Wallpaper, Rooms.Books, Brick) { Seed = 7 })
            .Shadow(0.53f, 0.93f, 0.75f)
            .Thing(Objects.BooksWithCandle, 0.53f, 0.56f, 0.76f, turn: 0.2f)),
        new(5, "Elementary", new Print(new(Skies.Rays, Lands.None, Study) { Seed = 8, SunRadius = 0.28f, SunY = 0.46f })
            .Hero("SherlockHolmes", 0.53f, 0.5f, 1.55f, turn: 0.35f, light: View.FromFront, skinShade: ClearFace)),
        new(6, "Eliminate the Impossible", new Print(new(Skies.Rays, Rooms.Boards, Ink) { Seed = 9, SunRadius = 0.2f })
            .Shadow(0.53f, 0.93f, 0.6f)
            .Thing(Objects.Microscope, 0.53f, 0.55f, 0.76f, turn: -0.3f)),
        new(7, "Feint", new Print(new(Skies.Night, Lands.City, Fog) { Seed = 2, SunY = 0.45f, SunRadius = 0.34f })
            .Hero("SherlockHolmes", 0.53f, 0.48f, 1.9f, turn: 1.3f, tint: 0x24323E, tinted: 0.8f, light: View.FromBehind)),
        new(8, "Fixed Point in a Changing Age", new Print(new(Skies.Rays, Lands.City, Brass) { Seed = 3, SunY = 0.3f })
            .Hero("DrWatson", 0.74f, 0.52f, 2.8f, turn: 0.3f, skinShade: ClearFace)
            .Hero("SherlockHolmes", 0.34f, 0.48f, 2.7f, turn: -0.3f, skinShade: ClearFace)),
        new(9, "Master of Disguise", new Print(new(Skies.Wallpaper, Lands.None, Brick) { Seed = 4 })
            .Thing(Objects.Mask, 0.5f, 0.52f, 0.74f, turn: 0.25f, paints: [(Coat.Cloth, 0x4A5A90), (Coat.Lips, 0xEDB93E)])),
        new(10, "Service Revolver", new Print(new(Skies.Burst, Lands.None, Ink) { Seed = 5, SunX = 0.95f, SunY = 0.4f })
            .Thing(Objects.Revolver, 0.5f, 0.54f, 0.8f, turn: 0.2f)),
        new(11, "Study Methods", new Print(new(Skies.Rays, Lands.None, Brass) { Seed = 6, SunRadius = 0.3f, SunY = 0.5f })
            .Thing(Objects.Violin, 0.53f, 0.53f, 0.8f, roll: 0.45f, paints: (Coat.Wood, 0xB4602C))),
        new(12, "The Game Is Afoot",
            new Print(new(Skies.Night, Lands.City, Fog) { Seed = 7, SunX = 0.74f, SunY = 0.28f, SunRadius = 0.12f })
            .Hero("SherlockHolmes", 0.42f, 0.5f, 2.8f, usual => usual with { Sway = 0.2f, HeadTurn = 0.4f }, turn: -0.6f,
                skinShade: ClearFace)
            .Thing(Objects.StreetLamp, 0.86f, 0.55f, 0.7f)),
    ]);
}
