/*
 * Draws the small pictures that go with the heroes and packs them into two atlases. Build goes
 * through the cast, adds a fixed set of pictures for a hero plus those of the sidekicks, then the
 * ability tokens, and saves; Beowulf's rage gets a writer and an atlas of its own. A picture is a
 * name, a size and a function that draws on a canvas. DrawToken paints the counter for abilities
 * and rage alike, so a change there shows on both. The names are put together from hero.Word and
 * are what tells the pictures apart.
 */
using Engine;
using Orvane.Logic.Enums;
using SkiaSharp;
using static Tools.ContentBuilder.Paints;

namespace Tools.ContentBuilder;

/// <summary>The atlases "HeroAddons" and "Beowulf Addons": card backs, sidekicks, skins to choose from, signs of the abilities.</summary>
public static class HeroAddons
{
    private const int TokenSize = 96;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        foreach (var hero in HeroCast.All)
        {
            // Fetched once per hero and shared by the avatars; the skin tiles fetch a mesh for
            // their own skin.
            var mesh = HeroPainter.GetMesh(hero.Design);
            atlas.Add($"cardback_{hero.Word}", CardBacks.Width, CardBacks.Height, c => CardBacks.Draw(c, hero));
            atlas.Add($"symbolic_card_{hero.Word}", 331, 331, c => DrawSymbol(c, hero));
            atlas.Add($"combat_intro_{hero.Word}_style", 480, 160, c => HeroPatterns.DrawRows(c, hero, 480, 160, 62, 0xFFFFFF, 0.26f));
            atlas.Add($"chat_pattern_{hero.Word}", 300, 70, c => HeroPatterns.DrawRows(c, hero, 300, 70, 40, 0xFFFFFF, 0.2f));
            atlas.Add($"help_avatar_{hero.Word}", 150, 150, c => HeroPainter.Draw(c, mesh, new(75, 88), 1.97f, 78, 0.25f));
            atlas.Add($"chat_avatar_{hero.Word}", 96, 96, c => HeroPictures.DrawPlate(c, hero, mesh, 96));
            // The number in the name is the enum's value less one, so renumbering SkinType would
            // rename the tiles.
            foreach (var skin in (SkinType[])[SkinType.Monocolor, SkinType.Basic, SkinType.EarlyAccessSpecial, SkinType.Eighties])
                atlas.Add($"skin_tile_{hero.Word}_{(int)skin - 1}", 130, 130, c => HeroPictures.DrawPlate(c, hero, HeroPainter.GetMesh(hero.Design, skin), 130));
            AddSidekicks(atlas, hero);
        }

        AddAbilities(atlas);
        atlas.Save(output, "HeroAddons", 4096, AtlasWriter.PaintedSteps);

        var rage = new AtlasWriter();
        AddRage(rage);
        rage.Save(output, "Beowulf Addons", 512);
    }

    /// <summary>For cards of the opponent that one may know: no more than the emblem.</summary>
    private static void DrawSymbol(SKCanvas c, HeroCast hero)
    {
        using var ground = Rays.Print(331, 331, new(0.5f, 0.5f), 0.3f, hero.Dark, hero.Colour, hero.Light, 11, 52);
        c.DrawBitmap(ground, 0, 0);
        // The emblem is drawn twice: first in the hero's colour, a few pixels to the lower right,
        // then in ink on the middle of the 331 pixels.
        CardBacks.DrawEmblem(c, hero.Emblem, new(169, 170), 176, hero.Colour);
        CardBacks.DrawEmblem(c, hero.Emblem, new(165.5f, 165.5f), 176, Ink);
    }

    private static void AddSidekicks(AtlasWriter atlas, HeroCast hero)
    {
        // DrawSidekick below takes the first entry, so a hero without sidekicks has to leave here.
        if (hero.Sidekicks.Length == 0)
            return;
        atlas.Add($"sidekick_{hero.Word}", 150, 150, c => DrawSidekick(c, hero.Sidekicks[0]));
        if (hero.Sidekicks.Length > 1)
        {
            // The group picture ends in "all" for Dracula and in "pack" for others with more than
            // one sidekick.
            var all = hero.Word == "dracula" ? "all" : "pack";
            atlas.Add($"sidekick_{hero.Word}_{all}", 220, 170, c => HeroPictures.DrawGroup(c, hero.Sidekicks, 110, 164, 54, 220));
        }

        // The hero's word is part of the condition, so the loop does nothing for anyone but
        // Dracula, whose sidekicks get a picture each.
        for (var i = 0; hero.Word == "dracula" && i < hero.Sidekicks.Length; i++)
        {
            // A copy for the lambda: i is one variable for the whole loop, and a lambda run later
            // would see its last value.
            var sister = hero.Sidekicks[i];
            atlas.Add($"sidekick_dracula_{i}", 150, 150, c => DrawSidekick(c, sister));
        }

        static void DrawSidekick(SKCanvas c, HeroDesign sidekick) => HeroPainter.Draw(c, HeroPainter.GetMesh(sidekick), new(75, 88), 1.92f, 72, 0.2f);
    }

    private static void AddAbilities(AtlasWriter atlas)
    {
        // The four left out have tokens of their own below, with other names, emblems or numbers
        // of states.
        foreach (var hero in HeroCast.All.Where(hero => hero.Word is not ("beowulf" or "jekyllhyde" or "littlered" or "alice")))
        {
            var word = hero.Word == "sherlockholmes" ? "sherlock" : hero.Word;
            Token($"{word}_default", hero.Emblem, hero.Colour, active: false);
            Token($"{word}_active", hero.Emblem, hero.Colour, active: true);
        }

        // The last number scales the emblem from its 50: 31 for the small rabbit, 62.5 for the big
        // one, which nearly fills the face of 71.
        Token("alice_default", "rabbit-head", 0x5B99CF, false, 0.62f);
        Token("alice_active", "rabbit-head", 0x5B99CF, true, 0.62f);
        Token("alice_big", "rabbit-head", 0x5B99CF, true, 1.25f);
        Token("jekyll", "top-hat", 0x4A5A68, false);
        Token("hyde", "brute", 0x59B859, true);
        (string Item, string Emblem)[] basket = [("wolfsbane", "flower-emblem"), ("knife", "bowie-knife"), ("pelt", "wolf-head"), ("wild", "round-star")];
        Token("littlered_default", "basket", 0xAC2224, false);
        Token("littlered_active", "basket", 0xAC2224, true);
        foreach (var (item, emblem) in basket)
        {
            // An item gives two pictures: an active token and a bare emblem of 64 pixels.
            Token($"littlered_{item}", emblem, 0xAC2224, true);
            atlas.Add($"ic_littlered_{item}", 64, 64, c => CardBacks.DrawEmblem(c, emblem, new(32, 32), 60, Cream));
        }

        // Adds the prefix that the ability pictures share, so callers pass just the rest of the
        // name.
        void Token(string name, string emblem, uint colour, bool active, float size = 1) =>
            atlas.Add($"ic_special_ability_{name}", TokenSize, TokenSize, c => DrawToken(c, emblem, colour, active, size));
    }

    /// <summary>A painted wooden counter; a bright edge when the ability is at work.</summary>
    private static void DrawToken(SKCanvas c, string emblem, uint colour, bool active, float size = 1)
    {
        const float middle = TokenSize / 2f;
        // Circles are laid from the outside in, so what stays visible is a rim from 37.5 to 42
        // between two ink lines, with the face of 35.5 inside.
        c.DrawCircle(middle + 1, middle + 2, 45, Fill(0x02050A, 0.5f).Blurred(2));
        c.DrawCircle(middle, middle, 45, Fill(Ink));
        c.DrawCircle(middle, middle, 42, Fill(active ? Chosen : 0xB9AF98));
        c.DrawCircle(middle, middle, 37.5f, Fill(Ink));
        // The clip holds paint, grain and emblem within the face. Restore must come before the
        // notches, which lie outside it on the rim.
        c.Save();
        using var face = new SKPath();
        face.AddCircle(middle, middle, 35.5f);
        c.ClipPath(face, SKClipOperation.Intersect, true);
        c.DrawRect(0, 0, TokenSize, TokenSize, Fill(colour));
        // An active token gets a light shading, an idle one is darkened with ink.
        c.DrawRect(0, 0, TokenSize, TokenSize, active ? Shade(10, 86, 0.35f, 0.1f) : Fill(Ink, 0.42f));
        for (var i = 0; i < 26; i++)
        {
            float x = Chance(i, 31) * TokenSize, y = 14 + 70 * Chance(i, 32);
            c.DrawLine(x, y, x + 8 + 14 * Chance(i, 33), y, Line(Ink, 1.1f, 0.25f));
        }

        // The ink copy lies slightly lower and to the right, as the emblem's shadow, so it has to
        // be drawn first.
        CardBacks.DrawEmblem(c, emblem, new(middle + 1.6f, middle + 2.2f), 50 * size, Ink);
        CardBacks.DrawEmblem(c, emblem, new(middle, middle), 50 * size, active ? Cream : 0xD8CDB4);
        c.Restore();
        // A notch every 10 degrees, across the rim from 38.5 to 41.
        for (var i = 0; i < 36; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 36);
            c.DrawLine(middle + 38.5f * sine, middle + 38.5f * cosine, middle + 41 * sine, middle + 41 * cosine, Line(Ink, 1.2f, 0.5f));
        }
    }

    /// <summary>Beowulf's rage from 0 to 3: cold green to hot brown, with as many flames.</summary>
    private static void AddRage(AtlasWriter atlas)
    {
        for (var rage = 0; rage <= 3; rage++)
        {
            // The lambda needs its own copy, because the loop goes on counting in rage.
            var step = rage;
            atlas.Add($"ic_special_ability_beowulf_rage_{step}", TokenSize, TokenSize, c =>
            {
                // Two thresholds: the edge is bright from 1, the ground turns from green to brown
                // at 2. At 1 the token is thus green but active.
                DrawToken(c, "viking-helmet", step < 2 ? 0x2F7A70u : 0xB8622Eu, step > 0, 0.86f);
                for (var i = 0; i < step; i++)
                {
                    // Centres the row on x 48, 20 apart: one flame at 48, two at 38 and 58, three
                    // at 28, 48 and 68.
                    var at = new SKPoint(48 + (i - (step - 1) / 2f) * 20, 78);
                    // The ink outline goes first, so that the flame's own colour covers its inner
                    // half.
                    CardBacks.DrawEmblem(c, "flame", at, 26, Ink, Line(Ink, 90));
                    CardBacks.DrawEmblem(c, "flame", at, 26, 0xFFB53A);
                }
            });
            // The digit changes from white to yellow at 2, together with the token's ground.
            atlas.Add($"ic_special_ability_beowulf_digit_{step}", 48, 56, c => Lettering.DrawDigits(c, step.ToString(), new(24, 28), 42, step < 2 ? 0xFFFFFFu : 0xFFD25Au));
        }
    }
}
