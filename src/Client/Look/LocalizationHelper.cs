namespace Client;

/// <summary>The names of heroes, sidekicks, cards and maps in the current language.</summary>
public static class LocalizationHelper
{
    public static string GetHeroName(PlayerCharacterType hero) => LanguageManager.GetLocalized(KeyOfHero(hero));

    public static string GetSidekickName(PlayerCharacterType hero) =>
        LanguageManager.GetLocalized(KeyOfSidekick(hero));

    public static string GetEnglishSidekickName(PlayerCharacterType hero) => EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(hero);

    public static string GetFighterName(PlayerCharacterType hero, FighterType type) => type switch
    {
        FighterType.Hero => GetHeroName(hero),
        FighterType.Sidekick => GetSidekickName(hero),
        _ => LanguageManager.GetLocalized("LKey_Any"),
    };

    /// <summary>A hero for a sentence. Jekyll and Hyde are two persons.</summary>
    public static Named NameHero(Player? player) =>
        player?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()
            is { Personality: not JekyllAndHydePersonality.NoType } person
            ? NamePersonality(person.Personality)
            : NameHero(player?.PlayerCharacterType ?? PlayerCharacterType.Invalid);

    public static Named NameHero(PlayerCharacterType hero) => Named.ByKey(KeyOfHero(hero));

    public static Named NamePersonality(JekyllAndHydePersonality personality) => Named.ByKey($"LKey_HeroName_{personality}");

    /// <summary>The hero or a sidekick of the player, for a sentence.</summary>
    public static Named NameFighter(Player? player, FighterType type) => type == FighterType.Sidekick && player is not null
        ? Named.ByKey(KeyOfSidekick(player.PlayerCharacterType))
        : NameHero(player);

    /// <inheritdoc cref="NameFighter(Player?, FighterType)"/>
    public static Named NameFighter(FighterID fighter, GameModel model)
    {
        var player = model.GetPlayerWithId(fighter.PlayerID);
        return NameFighter(player, player?.GetFighterType(fighter) ?? FighterType.Hero);
    }

    public static string GetLocalizedCardName(Card? card, GameModel? model)
    {
        if (card is null || model is null || card.ID.PlayerID < 0 || card.ID.PlayerID >= model.Players.Count)
            return "";
        return GetLocalizedCardName(model.Players[card.ID.PlayerID].PlayerCharacterType.ToDeckID(), card.ID.IndexAtDeck);
    }

    public static string GetLocalizedCardName(int deckId, int cardIndex) =>
        LanguageManager.GetLocalized($"LKey_CardName_{deckId}_{cardIndex:00}");

    public static string GetLocalizedPlayerType(PlayerType type) => LanguageManager.GetLocalized($"LKey_{type}");

    public static string GetTutorialCompleteMessage(int arc, int chapter)
    {
        string[] lessons = ["The Basics", "How To Maneuver", "The Secrets Of Combat", "The Tactics"];
        if (arc == 0 && lessons.ElementAtOrDefault(chapter - 1) is { } lesson)
            return LanguageManager.GetLocalized("LKey_You Know " + lesson);
        DebugLogger_core.LogError($"Nie znaleziono klucza lokalizacyjnego tutoriala. Arc: {arc} Chapter: {chapter}");
        return "";
    }

    private static string KeyOfHero(PlayerCharacterType hero) =>
        $"LKey_HeroName_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}";

    private static string KeyOfSidekick(PlayerCharacterType hero) => $"LKey_Sidekick_{GetEnglishSidekickName(hero)}";
}
