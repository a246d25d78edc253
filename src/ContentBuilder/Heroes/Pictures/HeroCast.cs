namespace ContentBuilder;

/// <summary>A hero as pictures know him: the word in their names, his colors, his emblem and who fights beside him.</summary>
/// <param name="Color">The same that the game gives him.</param>
/// <param name="Dark">The shade behind him.</param>
/// <param name="Light">The light behind him.</param>
public sealed record HeroCast(string Word, HeroDesign Design, uint Color, uint Dark, uint Light, string Emblem,
    params HeroDesign[] Sidekicks)
{
    public static readonly IReadOnlyList<HeroCast> All =
    [
        new("sinbad", Sinbad.Design, 0xF67A37, 0x123A52, 0xF6DDA8, "shooner-sailboat", Porter.Design),
        new("alice", Alice.Design, 0x5B99CF, 0x24406E, 0xF4E3B4, "rabbit-head", Jabberwock.Design),
        new("medusa", Medusa.Design, 0x71A367, 0x1B3A36, 0xE2DFA0, "medusa-head", Harpy.Design, Harpy.Design, Harpy.Design),
        new("kingarthur", KingArthur.Design, 0xDB3938, 0x2A2140, 0xF4C878, "sword-in-stone", Merlin.Design),
        new("beowulf", Beowulf.Design, 0x558C86, 0x1A3438, 0xE8C890, "viking-helmet", Wiglaf.Design),
        new("littlered", LittleRed.Design, 0xAC2224, 0x16302C, 0xE6DDA6, "wolf-head", Huntsman.Design),
        new("bigfoot", Bigfoot.Design, 0x9A5A2E, 0x3A2A3A, 0xF5CB7C, "footprint", Jackalope.Design),
        new("robinhood", RobinHood.Design, 0x23782B, 0x143420, 0xE8DC96, "bow-arrow", Outlaw.Design, Outlaw.Design, Outlaw.Design,
            Outlaw.Design),
        new("sherlockholmes", SherlockHolmes.Design, 0xCFAC2D, 0x3A2E24, 0xF2E2B0, "magnifying-glass", Watson.Design),
        new("dracula", Dracula.Design, 0x9C2A20, 0x1A1526, 0xE89A84, "bat", Sister.First, Sister.Second, Sister.Third),
        new("jekyllhyde", Jekyll.Both, 0x59B859, 0x1C2A30, 0xD8EDB0, "potion-of-madness"),
        new("invisibleman", InvisibleMan.Design, 0x5CADCE, 0x1D3444, 0xDDF0EC, "sunglasses"),
    ];
}
