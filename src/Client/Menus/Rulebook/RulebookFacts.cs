/*
 * Turns a rulebook title into lines of current game data. GetTexts puts these facts, joined into
 * one text, before the node's own descriptions. GetFacts tries heroes and their sidekicks first
 * and then the boards; a title that fits none gives null, and the node keeps just its
 * descriptions.
 */
namespace Client;

/// <summary>The numbers of heroes, sidekicks and boards for their sections of the rulebook, taken from the game's own data.</summary>
public static class RulebookFacts
{
    /// <summary>
    /// Takes the place of the usual sidekick name for DraculaPlayer, in the search as well as in
    /// the facts.
    /// </summary>
    private const string Sisters = "LKey_Sidekick_The Sisters";

    private static IEnumerable<PlayerCharacterType> Heroes => HeroDataHelper.HeroesList.Select(hero => hero.HeroType);

    /// <summary>All that a part has to say, as keys and finished texts; a hero's ability is left to its illustration.</summary>
    public static List<string> GetTexts(RulebookCategory node) =>
    [
        .. GetFacts(node.TitleLocalizationKey) is { } facts ? [string.Join('\n', facts)] : Array.Empty<string>(),
        .. node.DescriptionLocalizationKeys.Where(key => !string.IsNullOrWhiteSpace(key) && !Heroes.Any(hero => key == AbilityKey(hero))),
    ];

    /// <summary>
    /// GetTexts compares descriptions with this key to drop the ability's text.
    /// </summary>
    public static string AbilityKey(PlayerCharacterType hero) => $"LKey_Special_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}";

    private static IEnumerable<string>? GetFacts(string? title)
    {
        if (title is null)
            return null;
        foreach (var hero in Heroes)
        {
            var fighter = FightersDataProvider.Instance.GetScriptableFigtherHero(hero)!;
            // A hero is found by the key itself, whatever the language.
            if (title == MenuLook.NameKey(hero))
                return [.. Describe(fighter), Line("Stat Move", $"{fighter.MovePoints}"), Line("Stat Sidekick", NameSidekicks(fighter))];
            // A sidekick is found by its translated name, so title and name must read the same in
            // the current language. Heroes without sidekicks are passed over.
            if (fighter.SidekicksCount > 0 && Say(title) == NameSidekick(hero))
                return
                [
                    .. Describe(FightersDataProvider.Instance.GetScriptableFighterSidekick(hero)!),
                    Line("Stat Hero", Say(MenuLook.NameKey(hero)))
                ];
        }

        return MapDataHelper.MapList.FirstOrDefault(map => title == $"LKey_MapName_{map.MapType}") is { } board ? Describe(board) : null;
    }

    private static string[] Describe(ScriptableFighter fighter) =>
    [
        Line("Stat Health", $"{fighter.StartHealth}"),
        Line("Stat Attack", Say(fighter.AttackType == AttackType.Melee ? "LKey_Melee" : "LKey_Ranged")),
    ];

    private static IEnumerable<string> Describe(MapData map)
    {
        // Team play decides both lines: with it 4 starting places and two modes, without it 2
        // places and one mode.
        var teams = map.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled;
        yield return Line("Stat Starting Places", teams ? "4" : "2");
        yield return Line("Stat Modes", teams ? $"{Say("LKey_1 vs 1")}, {Say("LKey_2 vs 2")}" : Say("LKey_1 vs 1"));
        if (map.MapType == MapType.Zovevu)
            yield return Line("Stat Extra Rule", Say("LKey_Doors Category"));
    }

    private static string NameSidekick(PlayerCharacterType hero) =>
        hero == PlayerCharacterType.DraculaPlayer ? Say(Sisters) : LocalizationHelper.GetSidekickName(hero);

    /// <summary>
    /// One sidekick is named alone; from two on the number follows, as in "name × 3".
    /// </summary>
    private static string NameSidekicks(ScriptableFighter hero) => hero.SidekicksCount switch
    {
        0 => Say("LKey_Stat None"),
        1 => NameSidekick(hero.PlayerCharacterType),
        _ => $"{NameSidekick(hero.PlayerCharacterType)} × {hero.SidekicksCount}",
    };

    /// <summary>
    /// Adds the prefix to the name, so "Stat Move" is looked up as "LKey_Stat Move". The value must
    /// be translated already.
    /// </summary>
    private static string Line(string name, string value) => $"{Say($"LKey_{name}")}: <b>{value}</b>";

    private static string Say(string key) => LanguageManager.GetLocalized(key);
}
