namespace Client;

/// <summary>The pictures of cards, maps and signs by what they show. What has none comes back as none.</summary>
public static partial class SpritesManager
{
    public const string UIAtlasName = SpritesManager_core.UIAtlasName, HeroesAtlasName = "Heroes", HeroAddonsAtlasName = "HeroAddons";
    public const string HeroChoiceAtlasName = "Hero Choice";
    public const string HeroPatternsAtlasName = "HeroPatterns", HeroBackgroundsMenuAtlasName = "Hero Backgrounds Menu",
        BeowulfAddons = "Beowulf Addons";
    public const string CardsAtlasName = "Cards", DigitsAtlasName = "Digits",
        TutorialAtlasName = "Tutorial", BoardAtlasName = "Board", RulebookAtlasName = SpritesManager_core.RulebookSpecificAtlasName;

    public static Sprite? GetCardIllustration(int deckId, int cardIndex) => Get($"card_artwork_{deckId}_{cardIndex:00}", CardsAtlasName);

    public static Sprite? GetCardReverseIllustration(int deckId) => GetHeroCardBack(EnumsLogic.ToPlayerCharacterTypeFromDeckID(deckId));

    /// <summary>Cards that attack and defend have a sign of their own.</summary>
    public static Sprite? GetCardTypeIcon(CardType type, bool withStroke)
    {
        const CardType fight = CardType.Attack | CardType.Defense;
        var word = (type & fight) == fight ? "versatile" : type.ToString().ToLowerInvariant();
        return OfUI($"ic_{word}_{(withStroke ? "stroke" : "filled")}");
    }

    public static Sprite? GetHeroInfoAttackTypeIcon(AttackType type) => type == AttackType.Invalid ? null : OfUI($"ic_{Word(type)}");

    public static Sprite? GetAITypeIcon(PlayerType type) => type switch
    {
        PlayerType.AIEasy => OfUI("ic_easy"),
        PlayerType.AIMedium => OfUI("ic_medium"),
        PlayerType.AIHard => OfUI("ic_hard"),
        _ => null,
    };

    public static Sprite? PlayCardInputIcon() =>
        OfUI(PlatformVerifier.IsStandalonePlatform ? "ic_lmb" : PlatformVerifier.IsMobilePlatform ? "ic_tap" : "ic_a_button");

    public static Sprite? PlayCardInputIconForGamepad() => OfUI("ic_a_button");

    public static Sprite? GetSpriteForPlayerOnlineStatus(bool online) =>
        OfUI(online ? "ic_playerspanel_online" : "ic_playerspanel_offline");

    public static Sprite? GetSpriteForNotificationMainIcon(PushNotificationType type) => type switch
    {
        PushNotificationType.Turn or PushNotificationType.TimeForMoveAllmostOver or PushNotificationType.TimeRunning => OfUI("ic_clock"),
        PushNotificationType.StartGame or PushNotificationType.EndGame or PushNotificationType.GameCanBeStarted
            or PushNotificationType.TimeOver => OfUI("ic_bell"),
        PushNotificationType.InviteToRoom => OfUI("ic_invitation"),
        _ => null,
    };

    /// <summary>The sign of a chapter of the tutorial, which has only arc 0. Chapters begin with 1, their signs with 0.</summary>
    public static Sprite? GetTutorialChapterSprite(int arc, int chapter)
    {
        if (arc == 0)
            return Get($"ic_chapter_{chapter - 1}", TutorialAtlasName);
        DebugLogger_core.LogError("Jeśli dojdą dodatkowe kampanie, trzeba dorobić interpreter!");
        return null;
    }

    public static Sprite? GetMapSprite(MapType map) =>
        map == MapType.Invalid ? null : Get($"{map}{(map == MapType.Zovevu ? "-1" : "")}_2048x1361", map.ToString());

    public static Sprite? GetMapThumbnail(MapType map) =>
        map == MapType.Invalid ? null : OfUI($"map_thumbnail_{Word(map)}{(map == MapType.Zovevu ? "_1" : "")}");

    public static Sprite? GetMapThumbnailForRandomMap() => OfUI("map_thumbnail_random");

    public static Sprite? GetMapFlagSprite(MapType map) =>
        map == MapType.Invalid ? null : OfUI($"flag_map_{Word(map)}{(map == MapType.Zovevu ? "1" : "")}");

    public static Sprite? GetMapFlagSpriteForRandomMap() => OfUI("flag_map_random");

    /// <summary>A name out of the texts of the rulebook: it may stand in any of several atlases.</summary>
    public static Sprite? GetSpriteToRulebook(string spriteName)
    {
        string[] atlases = [RulebookAtlasName, UIAtlasName, HeroAddonsAtlasName, HeroesAtlasName, BoardAtlasName];
        var boards = Enum.GetNames<MapType>().Where(map => spriteName.StartsWith(map, StringComparison.Ordinal));
        return atlases.Concat(boards).Select(atlas => SpritesManager_core.GetSpriteAtlas(atlas)?.Find(spriteName))
            .FirstOrDefault(sprite => sprite is not null) ?? Resources.Texture($"Pictures/Rulebook/{spriteName}")?.ToSprite();
    }

    private static Sprite? Get(string name, string atlas) => SpritesManager_core.GetSprite(name, atlas);

    private static Sprite? OfUI(string name) => Get(name, UIAtlasName);

    private static string Word<T>(T value) where T : struct, Enum => value.ToString().ToLowerInvariant();
}
