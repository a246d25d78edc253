/*
 * Holds the recipes for the eleven card pictures of the Bigfoot deck as static data. Each recipe
 * combines a sky, a land or room and a palette with objects and figures placed in front. One small
 * picture, Seen, is prepared apart because a card shows it twice. Deck gathers the recipes under
 * the hero, and DeckDesign names the artworks from it.
 */
namespace ContentBuilder;

/// <summary>Autumn hills, firs in the snow and northern nights.</summary>
public static class BigfootCards
{
    /// <summary>
    /// Runs from dark to light like the other palettes here, and colors cards 2, 3 and 10.
    /// </summary>
    private static readonly Inks Dusk = new(0x3A2A3A, 0xB0623C, 0xF5CB7C, 0xFFF0C0);
    /// <summary>
    /// Colors cards 0, 5 and 8, and the view through the binoculars in Seen.
    /// </summary>
    private static readonly Inks Pine = new(0x14302E, 0x44745A, 0xCEDFA8, 0xF8EFC0);
    /// <summary>
    /// Colors cards 1 and 6, and the photograph inside card 3.
    /// </summary>
    private static readonly Inks Snow = new(0x26405C, 0x84A8C0, 0xF0F5F0, 0xFFF2CC);
    /// <summary>
    /// Colors cards 4 and 7.
    /// </summary>
    private static readonly Inks Night = new(0x181A3A, 0x44508E, 0xB8C8E8, 0xFFF0C4);
    /// <summary>
    /// Used by card 9 alone.
    /// </summary>
    private static readonly Inks Rage = new(0x30101A, 0xA03026, 0xF6A060, 0xFFE4A8);

    /// <summary>
    /// What the binoculars of card 2 show: the same picture is set into both lenses, at equal
    /// height and size. It reads Pine and is read by Deck, so it must stay between the two.
    /// </summary>
    private static readonly Print Seen = new Print(new(Skies.Clouds, Lands.Forest, Pine)).Hero("Bigfoot", 0.5f, 0.4f, 3.4f, turn: 0.9f);

    /// <summary>
    /// Comes last because its initializer reads the palettes and Seen. The numbers 0 to 10 must
    /// stay unique, as the artwork names end in them. In card 1 the three footprints grow from 0.17
    /// over 0.27 to 0.46 while they move down the picture, which makes the track seem to come
    /// closer; keep size and height in step when moving one.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.BigfootPlayer,
    [
        new(0, "Crash Through the Trees", new Print(new(Skies.Burst, Lands.Forest, Pine) { Seed = 3, SunY = 0.5f })
            .Hero("Bigfoot", 0.52f, 0.48f, 2.8f, usual => usual with { Sway = 0.25f, Mood = Mood.Angry }, roll: 0.12f)
            .Front(2, 0.18f)),
        new(1, "Disengage", new Print(new(Skies.Night, Lands.Snowfield, Snow) { Seed = 4, SunX = 0.75f, SunY = 0.14f, SunRadius = 0.08f })
            .Thing(Objects.Footprint, 0.62f, 0.36f, 0.17f, roll: 0.2f, down: 0.75f, paints: (Coat.Leather, 0x3E5E80))
            .Thing(Objects.Footprint, 0.47f, 0.48f, 0.27f, roll: 0.2f, down: 0.65f, paints: (Coat.Leather, 0x3E5E80))
            .Thing(Objects.Footprint, 0.66f, 0.70f, 0.46f, roll: 0.2f, down: 0.55f, paints: (Coat.Leather, 0x3E5E80))),
        new(2, "Feint", new Print(new(Skies.Rays, Lands.Meadow, Dusk) { Seed = 5, SunRadius = 0.25f })
            .Thing(Objects.Binoculars, 0.53f, 0.54f, 0.76f, turn: 0)
            .Inset(Seen, 0.362f, 0.478f, 0.3f, 0.3f)
            .Inset(Seen, 0.70f, 0.478f, 0.3f, 0.3f)
            .Front(3)),
        new(3, "Hoax", new Print(new(Skies.Wallpaper, Rooms.Boards, Dusk) { Seed = 6 })
            .Thing(Objects.Photograph, 0.53f, 0.53f, 0.72f, down: 0, roll: 0.14f)
            .Inset(new Print(new(Skies.Clouds, Lands.SnowyForest, Snow)).Hero("Bigfoot", 0.5f, 0.4f, 3.8f, turn: 0.9f), 0.537f, 0.483f,
                0.5f, 0.5f, 0.14f, false)),
        new(4, "It’s Just Your Imagination",
            new Print(new(Skies.Night, Rooms.Fog, Night) { Seed = 7, SunX = 0.72f, SunY = 0.3f, SunRadius = 0.15f })
            .Hero("Bigfoot", 0.5f, 0.44f, 3.2f, tint: 0x8FA6D8, tinted: 0.85f)
            .Front(2)),
        new(5, "Jackalope Horns", new Print(new(Skies.Rays, Lands.Meadow, Pine) { Seed = 8, SunRadius = 0.22f })
            .Hero("Jackalope", 0.52f, 0.56f, 1.7f, turn: 0.3f)
            .Front(3)),
        new(6, "Larger Than Life",
            new Print(new(Skies.Rays, Lands.SnowyForest, Snow) { Seed = 9, SunY = 0.32f, SunRadius = 0.26f, Lower = 0.24f })
            .Hero("Bigfoot", 0.52f, 0.36f, 2.6f, down: -0.35f)
            .Front(1, 0.1f)),
        new(7, "Momentous Shift",
            new Print(new(Skies.Night, Lands.Mountains, Night) { Seed = 2, SunX = 0.78f, SunY = 0.3f, SunRadius = 0.1f, Lower = 0.1f })
            .Thing(Objects.Lantern, 0.5f, 0.54f, 0.74f)),
        new(8, "Regroup", new Print(new(Skies.Night, Lands.Forest, Pine) { Seed = 3, SunX = 0.5f, SunY = 0.6f, SunRadius = 0.1f })
            .Thing(Objects.Campfire, 0.53f, 0.58f, 0.72f, down: 0.25f)),
        new(9, "Savagery", new Print(new(Skies.Burst, Lands.None, Rage) { Seed = 4, SunY = 0.5f })
            .Hero("Bigfoot", 0.52f, 0.52f, 1.6f, usual => usual with { Mood = Mood.Angry }, light: View.FromBelow)),
        new(10, "Skirmish", new Print(new(Skies.Rays, Lands.Hills, Dusk) { Seed = 5, SunRadius = 0.2f })
            .Thing(Objects.AxeInStump, 0.52f, 0.55f, 0.8f, down: 0.3f, paints: (Coat.White, 0xE6C68C))),
    ]);
}
