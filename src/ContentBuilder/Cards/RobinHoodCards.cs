/*
 * Describes the eleven card pictures of one deck as plain data. Each entry joins a card's number,
 * its title and a Print, which is set up with a sky, a ground and a set of inks and then given its
 * figures by chained calls. PrintsCommand, for one, turns a card into a bitmap by calling Pull on
 * its Print with the size it wants. Static fields take their values from top to bottom, so the
 * inks must stand above Deck, which reads them while it is built.
 */
namespace ContentBuilder;

/// <summary>Sherwood green, straw, and the red of a feather.</summary>
public static class RobinHoodCards
{
    /// <summary>
    /// The four inks go from dark to light, as in the sets below. The second, 0x3E7A36, is repeated
    /// by hand as a paint on card 4, where it puts this green on the red Feather ground, so change
    /// both together.
    /// </summary>
    private static readonly Inks Sherwood = new(0x12301C, 0x3E7A36, 0xD6E08C, 0xF8F0B4);
    private static readonly Inks Straw = new(0x4A3014, 0xBE8E36, 0xF8E29C, 0xFFF6D0);
    private static readonly Inks Dawn = new(0x38203A, 0xB85A4A, 0xFACB8E, 0xFFF0C8);
    /// <summary>
    /// Cards 5, 9 and 10 share this set; a change here shifts three pictures at once.
    /// </summary>
    private static readonly Inks Night = new(0x14243A, 0x3A6280, 0xB8D4D8, 0xFFF0C0);
    private static readonly Inks Feather = new(0x3A1014, 0xB03A2C, 0xF8BE84, 0xFFEEC4);

    /// <summary>
    /// Numbers follow the places in the list and must not repeat, because PrintsCommand takes the
    /// first card whose number fits. A pose lambda returns a copy of the usual pose in which only
    /// the named members differ: on card 10 the left arm gets the staff, and the right gets a
    /// function that leaves its shape untouched.
    /// </summary>
    public static readonly DeckDesign Deck = new(PlayerCharacterType.RobinHoodPlayer,
    [
        new(0, "A Hunter’s Eye", new Print(new(Skies.Rays, Lands.Trunks, Sherwood) { Seed = 3, SunRadius = 0.25f })
            .Hero("RobinHood", 0.52f, 0.5f, 1.7f, turn: 0.3f)),
        new(1, "Ambush",
            new Print(new(Skies.Rays, Lands.Meadow, Sherwood) { Seed = 4, SunX = 0.2f, SunY = 0.42f, SunRadius = 0.1f, Lower = -0.08f })
            .Hero("Outlaw", 0.30f, 0.58f, 3.4f)
            .Hero("Outlaw", 0.72f, 0.54f, 3f, turn: -0.4f)
            .Front(1, 0.04f)),
        new(2, "Defenders of Sherwood", new Print(new(Skies.Burst, Lands.Forest, Dawn) { Seed = 5, SunY = 0.4f })
            .Hero("Outlaw", 0.22f, 0.50f, 3.3f, turn: -0.3f)
            .Hero("Outlaw", 0.80f, 0.50f, 3.3f, turn: 0.3f)
            .Hero("RobinHood", 0.51f, 0.48f, 2.8f)),
        new(3, "Disarming Shot", new Print(new(Skies.Burst, Lands.None, Straw) { Seed = 6, SunX = 0.55f, SunY = 0.42f })
            .Thing(Objects.StruckSword, 0.53f, 0.55f, 0.78f)),
        new(4, "Feint", new Print(new(Skies.Rays, Lands.None, Feather) { Seed = 7, SunRadius = 0.3f, SunY = 0.52f })
            .Thing(Objects.PiercedCap, 0.52f, 0.55f, 0.72f, paints: (Coat.Accent, 0x3E7A36))),
        new(5, "Highway Robbery", new Print(new(Skies.Night, Lands.Trunks, Night) { Seed = 8, SunX = 0.5f, SunY = 0.35f, SunRadius = 0.2f })
            .Hero("Outlaw", 0.52f, 0.5f, 2f, usual => usual with { Mood = Mood.Angry }, light: View.FromFront)),
        new(6, "Piercing Shot", new Print(new(Skies.Clouds, Lands.Meadow, Straw) { Seed = 9 })
            .Thing(Objects.Target, 0.53f, 0.54f, 0.72f, turn: 0.35f)
            .Front(2)),
        new(7, "Regroup", new Print(new(Skies.Rays, Lands.Forest, Dawn) { Seed = 2, SunRadius = 0.2f })
            .Thing(Objects.HuntingHorn, 0.52f, 0.52f, 0.78f, paints: (Coat.White, 0xE6CE9E))),
        new(8, "Snark", new Print(new(Skies.Rings, Lands.None, Feather) { Seed = 3, SunRadius = 0.3f, SunY = 0.5f })
            .Hero("RobinHood", 0.5f, 0.52f, 1.5f,
                usual => usual with { Mood = Mood.Glad, HeadTilt = 0.2f, HeadTurn = -0.25f }, turn: -0.15f,
                light: View.FromFront)),
        new(9, "Steal from the Rich", new Print(new(Skies.Rays, Rooms.Boards, Night) { Seed = 4, SunRadius = 0.24f })
            .Shadow(0.52f, 0.9f, 0.85f)
            .Thing(Objects.Purse, 0.52f, 0.57f, 0.72f, down: 0.2f)),
        new(10, "Wily Fighting", new Print(new(Skies.Clouds, Lands.Sea, Night) { Seed = 5, Lower = 0.06f })
            .Thing(Objects.Log, 0.5f, 0.82f, 0.84f, turn: -0.12f, roll: -0.03f)
            .Hero("RobinHood", 0.52f, 0.38f, 4.1f, usual => usual with
            {
                Left = new(-0.35f, 1.25f, 0.5f, Things.Staff, new(-0.75f, 0.6f, 0)),
                Right = new(0.3f, 1.05f, 0.55f, static (ref Shape _) => { }), Mood = Mood.Angry,
            })),
    ]);
}
