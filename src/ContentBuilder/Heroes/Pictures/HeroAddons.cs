/*
 * Gathers the pictures that belong to single heroes into atlases. Build goes through the cast and
 * adds each hero's cards, patterns, plates, skins and sidekicks, then the signs of the abilities,
 * and saves Beowulf's rage apart. BuildLargeAbilities uses AddAbilities and AddRage again for an
 * atlas of its own. The current sheet is state shared through the writer: whoever adds a picture
 * must have set atlas.Sheet before, and AddAbilities leaves it changed.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The atlases "HeroAddons" and "Beowulf Addons": card backs, sidekicks, skins to choose from, signs of the abilities. Each hero has a
/// sheet of his own, because few of them meet in a game.
/// </summary>
public static class HeroAddons
{
    private const int TokenSize = 96, SheetWidth = 900;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        foreach (var hero in HeroCast.All)
        {
            var mesh = HeroPainter.GetMesh(hero.Design);
            // Has to come before the pictures of this hero, which would otherwise join the sheet
            // of the one before.
            atlas.Sheet = hero.Word;
            atlas.Add($"cardback_{hero.Word}", CardBacks.Width, CardBacks.Height, c => CardBacks.Draw(c, hero));
            atlas.Add($"symbolic_card_{hero.Word}", 331, 331, c => DrawSymbol(c, hero));
            // Six emblems, so that the pattern goes on where it begins.
            atlas.Add($"combat_intro_{hero.Word}_style", 480, 160,
                c => HeroPatterns.DrawRows(c, hero, 480, 160, 480 / 7.8f, 0xFFFFFF, 0.2f));
            atlas.Add($"chat_pattern_{hero.Word}", 300, 70, c => HeroPatterns.DrawRows(c, hero, 300, 70, 40, 0xFFFFFF, 0.2f));
            atlas.Add($"chat_avatar_{hero.Word}", 96, 96, c => HeroPictures.DrawPlate(c, hero, mesh, 96));
            // The number in the name is the value of the enum less one, so renumbering SkinType
            // renames the pictures.
            foreach (var skin in (SkinType[])[SkinType.Monocolor, SkinType.Basic, SkinType.EarlyAccessSpecial, SkinType.Eighties])
                atlas.Add($"skin_tile_{hero.Word}_{(int)skin - 1}", 130, 130,
                    c => HeroPictures.DrawPlate(c, hero, HeroPainter.GetMesh(hero.Design, skin), 130));
            AddSidekicks(atlas, hero);
        }

        // Sets the sheet for each hero itself, so the signs join the sheets filled above.
        AddAbilities(atlas);
        atlas.Save(output, "HeroAddons", SheetWidth, AtlasWriter.PaintedSteps);

        var rage = new AtlasWriter();
        AddRage(rage);
        rage.Save(output, "Beowulf Addons", 512);
    }

    /// <summary>The atlas "Abilities": their signs once more, for the windows that show them large.</summary>
    public static void BuildLargeAbilities(ContentOutput output)
    {
        var atlas = new AtlasWriter(pixelsPerUnit: 300);
        AddAbilities(atlas);
        // AddRage sets no sheet, and AddAbilities ends on "littlered"; without this line the rage
        // would land there.
        atlas.Sheet = "beowulf";
        AddRage(atlas);
        atlas.Save(output, "Abilities", SheetWidth, AtlasWriter.PaintedSteps);
    }

    /// <summary>For cards of the opponent that one may know: no more than the emblem.</summary>
    private static void DrawSymbol(SKCanvas c, HeroCast hero)
    {
        using var ground = Rays.Print(331, 331, new(0.5f, 0.5f), 0.3f, hero.Dark, hero.Color, hero.Light, 11, 52);
        c.DrawBitmap(ground, 0, 0);
        // The colored emblem lies 3.5 pixels right of the middle and 4.5 below it; the inked one
        // goes over it in the exact middle, 331 / 2, and leaves a colored edge.
        Icons.Draw(c, hero.Emblem, new(169, 170), 176, hero.Color);
        Icons.Draw(c, hero.Emblem, new(165.5f, 165.5f), 176, Ink);
    }

    private static void AddSidekicks(AtlasWriter atlas, HeroCast hero)
    {
        // Some heroes fight alone, and Sidekicks[0] would fail for them.
        if (hero.Sidekicks.Length == 0)
            return;
        atlas.Add($"sidekick_{hero.Word}", 150, 150, c => DrawSidekick(c, hero.Sidekicks[0]));
        if (hero.Sidekicks.Length > 1)
        {
            // The names differ: Dracula's group ends in "all", those of Medusa and Robin Hood in
            // "pack".
            var all = hero.Word == "dracula" ? "all" : "pack";
            atlas.Add($"sidekick_{hero.Word}_{all}", 220, 170, c => HeroPictures.DrawGroup(c, hero.Sidekicks, 110, 164, 54, 220));
        }

        // Only Dracula's sidekicks have different designs, so only they get a picture each. The
        // first is also drawn as "sidekick_dracula" above.
        for (var i = 0; hero.Word == "dracula" && i < hero.Sidekicks.Length; i++)
        {
            // A copy for the lambda. All lambdas of a for loop share i, and one that ran after the
            // loop would read past the end.
            var sister = hero.Sidekicks[i];
            atlas.Add($"sidekick_dracula_{i}", 150, 150, c => DrawSidekick(c, sister));
        }

        static void DrawSidekick(SKCanvas c, HeroDesign sidekick) =>
            HeroPainter.Draw(c, HeroPainter.GetMesh(sidekick), new(75, 88), 1.92f, 72, 0.2f);
    }

    private static void AddAbilities(AtlasWriter atlas)
    {
        // The heroes left out have signs that do not fit the pair of default and active: three
        // follow below, and Beowulf's come from AddRage.
        foreach (var hero in HeroCast.All.Where(hero => hero.Word is not ("beowulf" or "jekyllhyde" or "littlered" or "alice")))
        {
            // Only the name is shortened; the sheet keeps the full word, so that it is the one
            // Build has filled.
            var word = hero.Word == "sherlockholmes" ? "sherlock" : hero.Word;
            atlas.Sheet = hero.Word;
            Token($"{word}_default", hero.Emblem, hero.Color, active: false);
            Token($"{word}_active", hero.Emblem, hero.Color, active: true);
        }

        atlas.Sheet = "alice";
        Token("alice_default", "rabbit-head", 0x5B99CF, false, 0.62f);
        Token("alice_active", "rabbit-head", 0x5B99CF, true, 0.62f);
        Token("alice_big", "rabbit-head", 0x5B99CF, true, 1.25f);
        atlas.Sheet = "jekyllhyde";
        Token("jekyll", "top-hat", 0x4A5A68, false);
        Token("hyde", "brute", 0x59B859, true);
        (string Item, string Emblem)[] basket =
            [("wolfsbane", "flower-emblem"), ("knife", "bowie-knife"), ("pelt", "wolf-head"), ("wild", "round-star")];
        atlas.Sheet = "littlered";
        Token("littlered_default", "basket", 0xAC2224, false);
        Token("littlered_active", "basket", 0xAC2224, true);
        // Two pictures for each item: a token, and the bare emblem in cream without one.
        foreach (var (item, emblem) in basket)
        {
            Token($"littlered_{item}", emblem, 0xAC2224, true);
            atlas.Add($"ic_littlered_{item}", 64, 64, c => Icons.Draw(c, emblem, new(32, 32), 60, Cream));
        }

        // Adds to whichever sheet is current, so set atlas.Sheet before calling it.
        void Token(string name, string emblem, uint color, bool active, float size = 1) =>
            atlas.Add($"ic_special_ability_{name}", TokenSize, TokenSize, c => Counters.Draw(c, TokenSize, emblem, color, active, size));
    }

    /// <summary>Beowulf's rage from 0 to 3: cold green to hot brown, with as many flames.</summary>
    private static void AddRage(AtlasWriter atlas)
    {
        for (var rage = 0; rage <= 3; rage++)
        {
            // The lambdas need a value of their own: rage is shared by all of them and is 4 once
            // the loop ends.
            var step = rage;
            atlas.Add($"ic_special_ability_beowulf_rage_{step}", TokenSize, TokenSize, c =>
            {
                Counters.Draw(c, TokenSize, "viking-helmet", step < 2 ? 0x2F7A70u : 0xB8622Eu, step > 0, 0.86f);
                for (var i = 0; i < step; i++)
                {
                    // Keeps the row of flames centred on 48, 20 pixels apart: one at 48, two at 38
                    // and 58, three at 28, 48 and 68.
                    var at = new SKPoint(48 + (i - (step - 1) / 2f) * 20, 78);
                    // The outline goes first, so that the flame painted next covers its inner
                    // part.
                    Icons.Draw(c, "flame", at, 26, Line(Ink, 90));
                    Icons.Draw(c, "flame", at, 26, 0xFFB53A);
                }
            });
            atlas.Add($"ic_special_ability_beowulf_digit_{step}", 48, 56,
                c => Lettering.DrawDigits(c, step.ToString(), new(24, 28), 42, step < 2 ? 0xFFFFFFu : 0xFFD25Au));
        }
    }
}
