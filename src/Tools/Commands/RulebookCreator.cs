/*
 * Builds the rulebook as a tree of RulebookCategory records and writes it as JSON. A method for
 * each chapter puts its branch together through Part, which adds the common prefix to titles,
 * texts and links alike. Links point to other nodes by title, so whoever renames a title has to
 * rename it in the links too. The order in the lists is the order in the tree, and a part without
 * a title carries on from the one before it with another picture or text.
 */
using Orvane.Logic;
using static Core.PlatformVerifier.PlatformType;

namespace Tools;

/// <summary>The tree of the rulebook. Keys are given without their common prefix.</summary>
public static class RulebookCreator
{
    /// <summary>
    /// These are used as links and have to equal the titles in GetFighterStatsCategory and
    /// GetGameModesCategory letter for letter, "Sucategory" included. A change on one side alone
    /// leaves the links without a target.
    /// </summary>
    private const string Stats = "Fighter Stats Category", Duel = "1vs1 Sucategory", Teams = "2vs2 Subcategory";

    /// <summary>
    /// Only builds the text and touches no file. Two chapters are titled "Controls"; their
    /// platforms don't overlap, so no platform is listed for both.
    /// </summary>
    public static string CreateJson() => Extensions.FromDictionaryToJson(new RulebookCategoryCollection
    {
        Categories =
        [
            GetIntroductionCategory(), GetScreenElementsDescriptionCategory(), GetBattlefieldCategory(), GetHeroesCategory(),
            GetSidekicksCategory(), GetFighterStatsCategory(), GetCardsCategory(), GetTheCourseoftheTurnCategory(),
            GetExhaustionCategory(), GetBoostCategory(), GetCombatCategory(), GetGameModesCategory(), GetMapsCategory(),
            GetDoorsCategory(), GetSecretPassagesCategory(), GetOnlineGameCategory(), GetControllerSupportCategory(),
            GetMouseAndKeysCategory(), GetControllerSupportXboxCategory(),
        ],
    }.toDict());

    /// <summary>
    /// JsonCreator writes a new file beside the old one and then moves it over, so a failed write
    /// leaves the old rulebook in place.
    /// </summary>
    public static void SaveRulebookJSON(string path) => JsonCreator.SaveJson(CreateJson(), path);

    /// <summary>
    /// Part leaves Platforms as it is, and the with expression sets it on a copy. A platform added
    /// here must not stand in GetMouseAndKeysCategory as well, or it would have two chapters named
    /// "Controls".
    /// </summary>
    private static RulebookCategory GetControllerSupportCategory() =>
        Part("Controls", asset: "Rulebook Switch Controllers Description") with { Platforms = [NintendoSwitch] };

    /// <summary>
    /// All five platforms are also in the list of the gamepad chapter, so they are named for both
    /// chapters.
    /// </summary>
    private static RulebookCategory GetMouseAndKeysCategory() =>
        Part("Controls", asset: "Rulebook Mouse And Keys") with { Platforms = [Amazon, WindowsStore, Steam, MacAppStore, GOG] };

    /// <summary>
    /// Xbox and PlayTable stand in this list only, so of the three chapters on controls this is the
    /// one that names them.
    /// </summary>
    private static RulebookCategory GetControllerSupportXboxCategory() =>
        Part("Gamepad", asset: "Rulebook Xbox Controllers Description") with
        {
            Platforms = [Amazon, WindowsStore, Steam, MacAppStore, Xbox, PlayTable, GOG],
        };

    /// <summary>
    /// Two texts become the keys "LKey_Introduction Description 00" and "LKey_Introduction
    /// Description 01", while a single one, as for the game goal, has no number.
    /// </summary>
    private static RulebookCategory GetIntroductionCategory() =>
        Part("Introduction Category", Texts("Introduction", 2), parts:
        [
            Part("Game Goal Subcategory", Texts("Game Goal"), links: ["Heroes", "Sidekicks Category"]),
            Part("Fighters Subcategory", Texts("Fighters", 2)),
            Part("Game Setup Subcategory", Texts("Game Setup")),
            Part("The End of the Game Subcategory", Texts("The End of the Game", 2)),
        ]);

    /// <summary>
    /// Part takes one picture, so the second picture of the top menu needs a part of its own
    /// without a title. The other players' panels are split into title, picture and text in the
    /// same way, which fixes their order.
    /// </summary>
    private static RulebookCategory GetScreenElementsDescriptionCategory() =>
        Part("Screen Elements Category", parts:
        [
            Part("Player Panel Subcategory", Texts("Player Panel", 2), "rulebook_player_panel_desc", parts:
            [
                Part("Warning Icon Paragraph"),
                Part(null, Texts("Warning Icon Paragraph"), "ic_warning"),
            ]),
            Part("Other Players Panels Subcategory"),
            Part(null, asset: "rulebook_other_players_panels"),
            Part(null, Texts("Other Players Panels")),
            Part("Top Menu Subcategory", Texts("Top Menu"), "rulebook_top_menu_0"),
            Part(null, asset: "rulebook_top_menu_1"),
        ]);

    /// <summary>
    /// The text names are written out here because 00 and 01 of one subject go to different parts,
    /// whereas Texts with a count of 2 would put both into one. Only the parts with the second text
    /// are centred.
    /// </summary>
    private static RulebookCategory GetBattlefieldCategory() =>
        Part("Battlefield Category", Texts("Battlefield"), links: ["Maps"], parts:
        [
            Part("Spaces Subcategory", ["Spaces Description 00"]),
            Centred(Part(null, ["Spaces Description 01"], "rulebook_spaces_connected")),
            Part("Zones Subcategory", ["Zones Description 00"]),
            Part(null, asset: "rulebook_zone"),
            Centred(Part(null, ["Zones Description 01"], "rulebook_multiple_zones")),
        ]);

    /// <summary>
    /// The heroes and sidekicks link to this title through Stats. The texts for melee and ranged
    /// attack have the same keys as the paragraphs under the attack action, so a change to the
    /// wording shows in both places.
    /// </summary>
    private static RulebookCategory GetFighterStatsCategory() =>
        Part("Fighter Stats Category", parts:
        [
            Part("Health Subcategory", Texts("Health"), "rulebook_health"),
            Part("Move Value Subcategory", Texts("Move Value"), "rulebook_move_value", links: ["Maneuver Action Subcategory"]),
            Part("Melee Attack Subcategory", Texts("Melee Attack"), links: ["Attack Action Subcategory", "Spaces Subcategory"]),
            Part("Ranged Attack Subcategory", Texts("Ranged Attack"),
                links: ["Attack Action Subcategory", "Spaces Subcategory", "Zones Subcategory"]),
        ]);

    /// <summary>
    /// Each kind of card takes two neighbouring parts: one with the title alone, which is what
    /// links point to, and one without a title that holds the card's prefab and its text as
    /// children. A new kind needs both, in this order.
    /// </summary>
    private static RulebookCategory GetCardsCategory() =>
        Part("Cards Category", Texts("Cards"), parts:
        [
            Part(null, parts:
            [
                Part("Card Anatomy Paragraph", asset: "Rulebook Card Anatomy"),
                Part(null, Texts("Card Anatomy")),
            ]),
            Part("Attack Card Subcategory"),
            Part(null, parts:
            [
                Part(null, asset: "Rulebook Cards Prefab Attack"),
                Part(null, Texts("Attack Card"), links: ["Attack Action Subcategory", "Combat"]),
            ]),
            Part("Defense Card Subcategory"),
            Part(null, parts:
            [
                Part(null, asset: "Rulebook Cards Prefab Defense"),
                Part(null, Texts("Defense Card"), links: ["Combat"]),
            ]),
            Part("Versatile Card Subcategory"),
            Part(null, parts:
            [
                Part(null, asset: "Rulebook Cards Prefab Versatile"),
                Part(null, Texts("Versatile Card"), links: ["Attack Action Subcategory", "Combat"]),
            ]),
            Part("Scheme Card Subcategory"),
            Part(null, parts:
            [
                Part(null, asset: "Rulebook Cards Prefab Scheme"),
                Part(null, Texts("Scheme Card"), links: ["Scheme Action Subcategory"]),
            ]),
            Part("Drawing Cards Subcategory", Texts("Drawing Cards", 2), links: ["Maneuver Action Subcategory"]),
            Part("Discard Pile Subcategory", Texts("Discard Pile", 2), links: ["Player Panel Subcategory", "Top Menu Subcategory"]),
        ]);

    /// <summary>
    /// The three actions are link targets for the chapters on cards and fighter stats, so their
    /// titles can't change alone. The movement rules have three texts, numbered 00 to 02.
    /// </summary>
    private static RulebookCategory GetTheCourseoftheTurnCategory() =>
        Part("The Course of the Turn Category", Texts("The Course of the Turn", 2), parts:
        [
            Part("Maneuver Action Subcategory", Texts("Maneuver Action", 2), "rulebook_maneuver_button",
                links: ["Player Panel Subcategory"], parts:
            [
                Part("Movement Rules Paragraph", Texts("Movement Rules", 3), links: ["Move Value Subcategory"]),
                Part("Boosting the Movement Paragraph", Texts("Boosting the Movement"), links: ["Boost Category"]),
            ]),
            Part("Scheme Action Subcategory", Texts("Scheme Action", 2), links: ["Scheme Card Subcategory"]),
            Part("Attack Action Subcategory", Texts("Attack Action", 2),
                links: ["Attack Card Subcategory", "Versatile Card Subcategory"], parts:
            [
                Part("Melee Attack Paragraph", Texts("Melee Attack")),
                Part("Ranged Attack Paragraph", Texts("Ranged Attack")),
                Part("Cards Revealing Paragraph", Texts("Cards Revealing"), links: ["Combat"]),
            ]),
            Part("Hand Limit Subcategory", Texts("Hand Limit")),
        ]);

    /// <summary>
    /// With the count left at 1 the text is "LKey_Exhaustion Description", without a number. A
    /// second text would mean renaming the first one to 00.
    /// </summary>
    private static RulebookCategory GetExhaustionCategory() =>
        Part("Exhaustion Category", Texts("Exhaustion"), links: ["Drawing Cards Subcategory"]);

    /// <summary>
    /// Four texts, numbered 00 to 03, all in the one part.
    /// </summary>
    private static RulebookCategory GetBoostCategory() =>
        Part("Boost Category", Texts("Boost", 4));

    /// <summary>
    /// The title is plain "Combat", without "Category" at the end, and the links from the cards and
    /// the attack action use just that. The parts of the phases follow the course of a combat, with
    /// the result between the effects during and after it.
    /// </summary>
    private static RulebookCategory GetCombatCategory() =>
        Part("Combat", Texts("Combat"), links: ["Attack Action Subcategory"], parts:
        [
            Part("Combat Phases Subcategory", Texts("Combat Phases", 2), parts:
            [
                Part("IMMEDIATELY", Texts("IMMEDIATELY")),
                Part("DURING COMBAT", Texts("DURING COMBAT")),
                Part("Combat Result Paragraph", Texts("Combat Result")),
                Part("AFTER COMBAT", Texts("AFTER COMBAT", 2)),
                Part("Phase Result", Texts("Phase Result")),
            ]),
            Part("Winning the Combat Subcategory", Texts("Winning the Combat", 4)),
            Part("Defeating a Fighter Subcategory", Texts("Defeating a Fighter", 4), links: ["2vs2 Subcategory"]),
        ]);

    /// <summary>
    /// Both titles are written out a second time in Duel and Teams, through which the maps link
    /// here.
    /// </summary>
    private static RulebookCategory GetGameModesCategory() =>
        Part("Game Modes Category", Texts("Game Modes"), parts:
        [
            Part("1vs1 Sucategory", Texts("1vs1")),
            Part("2vs2 Subcategory", Texts("2vs2", 4)),
        ]);

    /// <summary>
    /// The first text stands under the heading and the second beside the picture of the door, so
    /// they are named one by one. The link leads to the title that Map("Zovevu") makes.
    /// </summary>
    private static RulebookCategory GetDoorsCategory() =>
        Part("Doors Category", ["Doors Description 00"], parts:
        [
            Part(null, ["Doors Description 01"], "door", links: ["MapName_Zovevu"]),
        ]);

    private static RulebookCategory GetSecretPassagesCategory() =>
        Part("Secret Passages Category", Texts("Secret Passages", 2));

    /// <summary>
    /// Each paragraph sits alone in a part without a title, which keeps the three apart as groups.
    /// The texts of LiveGame end in _0 and _1, a pattern Texts doesn't make, so they are spelled
    /// out.
    /// </summary>
    private static RulebookCategory GetOnlineGameCategory() =>
        Part("Online Game Category", parts:
        [
            Part(null, parts:
            [
                Part("Time Limit for Move Paragraph", Texts("Time Limit for Move")),
            ]),
            Part(null, parts:
            [
                Part("LiveGame", ["LiveGameDesc_0", "LiveGameDesc_1"]),
            ]),
            Part(null, parts:
            [
                Part("Private Game Paragraph", Texts("Private Game")),
            ]),
        ]);

    /// <summary>
    /// Hero returns two parts, which the spread puts side by side into the list; Little Red is a
    /// single part with children and needs none. The Invisible Man and Sherlock Holmes bring their
    /// own text names, since the single default text doesn't fit them.
    /// </summary>
    private static RulebookCategory GetHeroesCategory() =>
        Part("Heroes", Texts("Heroes", 2), links: ["Sidekicks Category"], parts:
        [
            .. Hero("Alice", "TheJabberwock"), .. Hero("Beowulf", "Wiglaf"), .. Hero("Bigfoot", "Jackalope"),
            .. Hero("Dracula", "The Sisters"), .. Hero("Invisible Man", null, Texts("HeroName_InvisibleMan", 2)),
            .. Hero("Jekyll Hyde", null), .. Hero("King Arthur", "Merlin"), GetLittleRedSubcategory(), .. Hero("Medusa", "Harpy"),
            .. Hero("Robin Hood", "Outlaw"), .. Hero("Sherlock Holmes", "DrWatson", ["Special_SherlockHolmes"]),
            .. Hero("Sinbad", "ThePorter"),
        ]);

    /// <summary>
    /// Hero("King Arthur", "Merlin") gives a title part "LKey_HeroName_KingArthur" with the picture
    /// "hero_small_kingarthur", and a part with the text, the prefab "Rulebook Special Ability King
    /// Arthur" and links to Merlin and the fighter stats. Without a sidekick only the link to the
    /// stats remains.
    /// </summary>
    private static RulebookCategory[] Hero(string name, string? sidekick, string[]? texts = null)
    {
        // Keys and small pictures go without spaces, but the prefab's name keeps them, so the name
        // must be passed with its spaces. The sidekick's name is used as given: "The Sisters"
        // keeps its space because its title has one.
        var word = name.Replace(" ", "");
        return
        [
            Part($"HeroName_{word}", asset: $"hero_small_{word.ToLowerInvariant()}"),
            Part(null, texts ?? Texts($"HeroName_{word}"), $"Rulebook Special Ability {name}",
                sidekick is null ? [Stats] : [$"Sidekick_{sidekick}", Stats]),
        ];
    }

    /// <summary>
    /// Built by hand, as Hero makes just one part below the title and this hero needs several. The
    /// second asset starts with "Rulebook ", which Part takes for a prefab, so the with expression
    /// turns it back into a graphic; the card above it stays a prefab.
    /// </summary>
    private static RulebookCategory GetLittleRedSubcategory() =>
        Part("HeroName_LittleRed", asset: "hero_small_littlered", parts:
        [
            Part("Basket Paragraph", ["Basket Paragraph Description 00"], "Rulebook Little Red Card"),
            Part(null, ["Basket Paragraph Description 01", "Basket Paragraph Description 02"], "Rulebook Special Ability Little Red")
                with { CategoryAssetType = RulebookCategory.AssetType.Graphic },
            Part(null, ["HeroName_LittleRed Description 03"], "ic_littlered_wild"),
            Part(null, links: ["Sidekick_Huntsman", "Fighter Stats Category"]),
        ]);

    /// <summary>
    /// Dracula's sidekicks have three pictures and so three parts, with the links on the last. The
    /// title "Sidekick_The Sisters" must match what Hero makes of the name given for Dracula.
    /// </summary>
    private static RulebookCategory GetSidekicksCategory() =>
        Part("Sidekicks Category", Texts("Sidekick"), parts:
        [
            Sidekick("DrWatson", "SherlockHolmes"), Sidekick("Harpy", "Medusa"), Sidekick("Huntsman", "LittleRed"),
            Sidekick("Merlin", "KingArthur"), Sidekick("Outlaw", "RobinHood"), Sidekick("TheJabberwock", "Alice"),
            Sidekick("Jackalope", "Bigfoot"), Sidekick("ThePorter", "Sinbad"),
            Part("Sidekick_The Sisters", asset: "sidekick_dracula_0"),
            Part(null, asset: "sidekick_dracula_1"),
            Part(null, asset: "sidekick_dracula_2", links: ["HeroName_Dracula", Stats]),
            Sidekick("Wiglaf", "Beowulf"),
        ]);

    /// <summary>
    /// The picture is named after the hero, not the sidekick: Sidekick("Merlin", "KingArthur")
    /// shows "sidekick_kingarthur". The hero is given without spaces here, because the name goes
    /// straight into the link to the title that Hero makes.
    /// </summary>
    private static RulebookCategory Sidekick(string name, string hero) =>
        Part($"Sidekick_{name}", asset: $"sidekick_{hero.ToLowerInvariant()}", links: [$"HeroName_{hero}", Stats]);

    /// <summary>
    /// Zovevu's picture has a name that Map wouldn't form, so it is replaced on the copy, while the
    /// width from Map stays. Its links stand on the part with the doors that follows.
    /// </summary>
    private static RulebookCategory GetMapsCategory() =>
        Part("Maps", Texts("Maps"), links: ["Battlefield Category"], parts:
        [
            Map("BaskervilleManor", Duel, Teams),
            Map("Zovevu") with { AssetName = ["Zovevu-1_2048x1361"] },
            Part(null, asset: "rulebook_zovevu_doors", links: [Duel, "Doors Category"]) with { AssetWidth = 500 },
            Map("Marmoreal", Duel, Teams), Map("Sarpedon", Duel, Teams), Map("Sherwood", Duel), Map("Soho", Duel, Teams),
            Map("Yukon", Duel),
        ]);

    /// <summary>
    /// Map("Soho", Duel, Teams) gives the title "LKey_MapName_Soho", the picture "Soho_2048x1361"
    /// and two links. Without links the array is empty, not null.
    /// </summary>
    private static RulebookCategory Map(string name, params string[] links) =>
        Part($"MapName_{name}", asset: $"{name}_2048x1361", links: links) with { AssetWidth = 500 };

    /// <summary>
    /// Returns a changed copy, so the result has to be used; the part passed in stays as it was.
    /// </summary>
    private static RulebookCategory Centred(RulebookCategory part) =>
        part with { CategoryDescriptionType = RulebookCategory.DescriptionType.Center };

    /// <summary>Several texts on one subject are numbered.</summary>
    private static string[] Texts(string subject, int count = 1) =>
        count == 1 ? [$"{subject} Description"] : [.. Enumerable.Range(0, count).Select(number => $"{subject} Description {number:00}")];

    /// <summary>
    /// The kind of asset follows from its name: "Rulebook Mouse And Keys" is a prefab,
    /// "rulebook_zone" a graphic, as capitals and the space count. Without an asset the comparison
    /// is false and the kind is Graphic. Lists left out become empty, and only the title may stay
    /// null.
    /// </summary>
    private static RulebookCategory Part(string? title, string[]? texts = null, string? asset = null, string[]? links = null,
        RulebookCategory[]? parts = null) => new()
        {
            TitleLocalizationKey = title is null ? null : Key(title),
            DescriptionLocalizationKeys = [.. (texts ?? []).Select(Key)],
            AssetName = asset is null ? [] : [asset],
            CategoryAssetType = asset?.StartsWith("Rulebook ", StringComparison.Ordinal) == true
                ? RulebookCategory.AssetType.Prefab
                : RulebookCategory.AssetType.Graphic,
            CategoryReferences = [.. (links ?? []).Select(Key)],
            Subcategories = parts ?? [],
        };

    /// <summary>
    /// Names are not checked, so a misspelled one yields a key like any other and shows up only
    /// where the key is looked up. Names passed to Part must come without the prefix, or it would
    /// be there twice.
    /// </summary>
    private static string Key(string name) => $"LKey_{name}";
}
