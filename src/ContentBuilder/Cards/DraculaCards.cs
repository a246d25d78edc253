/*
 * Describes Dracula's thirteen cards as data: each has an id, a title and a Print put together by
 * chained calls from a sky, a land, inks, things and heroes. Static fields are set in the order
 * they are written, and Deck reads the inks, so these have to stay above it. DeckDesigns.All takes
 * up Deck, and CardPictures then pulls each Print at 666 by 680 and saves it as a JPEG.
 */
namespace ContentBuilder;

/// <summary>Blood, moonlight and the violet of old velvet.</summary>
public static class DraculaCards
{
    /// <summary>
    /// Cards 1, 6 and 10 share these colors, so a change shows in all three. The first is the
    /// darkest: 0x1A1526 is red 26, green 21, blue 38.
    /// </summary>
    private static readonly Inks Blood = new(0x1A1526, 0x62222E, 0xD2545A, 0xF4E2BC);
    /// <summary>
    /// Inks of cards 0, 11 and 12: two night skies and the rays behind the rose.
    /// </summary>
    private static readonly Inks Moon = new(0x141A30, 0x3E5078, 0xB4C4DC, 0xFAF0CE);
    /// <summary>
    /// Serves cards 2, 3, 4 and 7, more than any other set in this deck.
    /// </summary>
    private static readonly Inks Velvet = new(0x22102E, 0x5E2E72, 0xC88CC8, 0xF8E0C0);
    /// <summary>
    /// Card 9 is printed in it, and so is the small scene in the mirror of card 7, which sets that
    /// scene off from the Velvet around it.
    /// </summary>
    private static readonly Inks Mist = new(0x2A3440, 0x7A8C9C, 0xDEE4E0, 0xF8EED2);
    /// <summary>
    /// Shared by the candles of card 5 and the close look of card 8.
    /// </summary>
    private static readonly Inks Ember = new(0x2A0E0C, 0xA03A1C, 0xF8A84C, 0xFFE29C);

    /// <summary>
    /// Ids must differ within the deck, because they end the asset name "cards/{Word}/{Id}". A pose
    /// lambda copies the usual pose and replaces only what it names: card 10 changes nothing but
    /// the mood. In card 7 the mirror and its inset have the same position, 0.53 and 0.52, so they
    /// have to move together. A seed is no id: cards 0 and 8 both use 3.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.DraculaPlayer,
    [
        new(0, "Ambush", new Print(new(Skies.Night, Lands.Trunks, Moon) { Seed = 3, SunX = 0.72f, SunY = 0.26f, SunRadius = 0.14f })
            .Thing(Objects.WolfHead, 0.5f, 0.66f, 0.96f, turn: 0.35f, paints: [(Coat.Fur, 0x3C4458), (Coat.Glow, 0xF05040)])),
        new(1, "Baptism of Blood", new Print(new(Skies.Rays, Lands.None, Blood) { Seed = 4, SunY = 0.5f, SunRadius = 0.3f })
            .Thing(Objects.Goblet, 0.53f, 0.55f, 0.78f, down: 0.25f)),
        new(2, "Beastform", new Print(new(Skies.Night, Lands.Mountains, Velvet) { Seed = 5, SunY = 0.42f, SunRadius = 0.32f, Lower = 0.2f })
            .Thing(Objects.Bat, 0.53f, 0.48f, 0.7f, paints: [(Coat.Fur, 0x4A3A50), (Coat.Cloth, 0x7E3048), (Coat.Glow, 0xF8D040)])),
        new(3, "Dash",
            new Print(new(Skies.Night, Lands.City, Velvet) { Seed = 6, SunX = 0.6f, SunY = 0.34f, SunRadius = 0.22f, Lower = 0.12f })
            .Hero("Dracula", 0.5f, 0.48f, 2.9f, usual => usual with
            {
                Left = new(-0.55f, 1.2f, 0.3f), Right = new(0.5f, 1.1f, 0.4f), Sway = 0.25f, HeadTurn = -0.1f,
            }, turn: -0.35f, roll: 0.15f, light: View.FromRight)),
        new(4, "Do My Bidding", new Print(new(Skies.Swirl, Lands.None, Velvet) { Seed = 7, SunY = 0.45f, SunRadius = 0.1f })
            .Hero("Dracula", 0.52f, 0.48f, 2.2f, usual => usual with
            {
                Left = new(-0.45f, 1.5f, 0.62f, null, new(-0.2f, 1, 0.4f)), Right = new(0.45f, 1.5f, 0.62f, null, new(0.2f, 1, 0.4f)),
                HeadNod = 0.15f,
            })),
        new(5, "Exploit", new Print(new(Skies.Wallpaper, Rooms.Boards, Ember) { Seed = 8 })
            .Shadow(0.53f, 0.93f, 0.6f)
            .Thing(Objects.Candelabra, 0.53f, 0.55f, 0.76f, turn: 0.3f)),
        new(6, "Feeding Frenzy", new Print(new(Skies.Night, Lands.Hills, Blood) { Seed = 9, SunY = 0.3f, SunRadius = 0.22f })
            .Hero("Sister", 0.22f, 0.50f, 3.2f, turn: -0.3f)
            .Hero("Sister2", 0.80f, 0.50f, 3.2f, turn: 0.3f)
            .Hero("Sister3", 0.51f, 0.52f, 2.7f)),
        new(7, "Feint", new Print(new(Skies.Wallpaper, Rooms.Boards, Velvet) { Seed = 2 })
            .Thing(Objects.Mirror, 0.53f, 0.52f, 0.78f, down: 0)
            .Inset(new Print(new(Skies.Night, Rooms.Fog, Mist) { SunRadius = 0.12f, SunY = 0.3f }), 0.53f, 0.52f, 0.48f, 0.67f)),
        new(8, "Look into My Eyes", new Print(new(Skies.Rings, Lands.None, Ember) { Seed = 3 })
            .Hero("Dracula", 0.52f, 0.54f, 0.95f, light: View.FromBelow)),
        new(9, "Mistform", new Print(new(Skies.Night, Rooms.Fog, Mist) { Seed = 4, SunX = 0.7f, SunY = 0.3f, SunRadius = 0.16f })
            .Hero("Dracula", 0.5f, 0.46f, 2.9f, tint: 0xC4D0D6, tinted: 0.7f)
            .Front(1)),
        new(10, "Prey Upon", new Print(new(Skies.Rays, Lands.City, Blood) { Seed = 5, SunX = 0.68f, SunY = 0.3f })
            .Thing(Objects.Bat, 0.20f, 0.46f, 0.26f, roll: -0.2f, paints: (Coat.Cloth, 0x5E2A40))
            .Thing(Objects.Bat, 0.88f, 0.56f, 0.2f, roll: 0.25f, paints: (Coat.Cloth, 0x5E2A40))
            .Hero("Dracula", 0.53f, 0.5f, 1.9f, usual => usual with { Mood = Mood.Angry }, turn: 0.2f)),
        new(11, "Ravening Seduction", new Print(new(Skies.Rays, Lands.None, Moon) { Seed = 6, SunY = 0.42f, SunRadius = 0.3f })
            .Thing(Objects.Rose, 0.53f, 0.55f, 0.8f, roll: 0.15f, paints: (Coat.Lips, 0xC8283A))),
        new(12, "Thirst for Sustenance",
            new Print(new(Skies.Night, Rooms.Boards, Moon) { Seed = 7, SunX = 0.82f, SunY = 0.22f, SunRadius = 0.1f })
            .Shadow(0.53f, 0.95f, 0.8f)
            .Thing(Objects.Coffin, 0.5f, 0.54f, 0.74f, turn: -0.15f)),
    ]);
}
