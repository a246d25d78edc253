using System.Text.Json;

namespace Client;

/// <summary>Which statistic counts what, and what they have counted so far.</summary>
public static class StatsHelper
{
    public const int DefeatedHeroesStatID = 4, DefeatedSidekicksStatID = 5, CardsPlayedStatID = 6, CardsPlayedAsSinbadStatID = 22;

    private const int None = -1;

    public enum BattleResultType { Invalid, Won, Lost }

    public enum BattleType { Invalid, Online, Local }

    private static StatisticsController_core Statistics => PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;

    public static int GetStatIDForBattlesSummary(BattleType type, BattleResultType result) =>
        type == BattleType.Invalid || result == BattleResultType.Invalid
            ? None
            : (result == BattleResultType.Won ? 0 : 2) + (type == BattleType.Online ? 0 : 1);

    /// <summary>The games lost with a hero follow the games won with him.</summary>
    public static int GetStatIDForCertainHero(PlayerCharacterType hero, BattleResultType result) =>
        WonStatIDOf(hero) is var won && (won == None || result == BattleResultType.Invalid)
            ? None
            : won + (result == BattleResultType.Won ? 0 : 1);

    public static int GetBattlesAtMapStatIDByMapType(MapType map) => map switch
    {
        MapType.Sarpedon => 19,
        MapType.Marmoreal => 20,
        MapType.Zovevu => 21,
        MapType.Sherwood => 35,
        MapType.Yukon => 36,
        MapType.BaskervilleManor => 37,
        MapType.Soho => 38,
        _ => None,
    };

    /// <summary>Empty where there is no such statistic, like the two keys below.</summary>
    public static string GetBattlesSummaryStatKeyNameForOnlineOrLocalGames(BattleType type, BattleResultType result) =>
        KeyOf(GetStatIDForBattlesSummary(type, result), $"{result}_{type}_GAMES");

    public static string GetBattlesStatKeyNameForCertainHero(PlayerCharacterType hero, BattleResultType result) =>
        KeyOf(GetStatIDForCertainHero(hero, result), $"{result}_AS_{getHeroNameForStatNameKey(hero)}");

    public static string GetBattlesAtMapStatKeyName(MapType map) => KeyOf(GetBattlesAtMapStatIDByMapType(map), $"GAMES_AT_MAP_{map}");

    public static int GetNumberOfWonOrLostGamesWithHero(PlayerCharacterType hero, BattleResultType result) =>
        Read(GetBattlesStatKeyNameForCertainHero(hero, result));

    public static int GetNumberOfWonOrLostGamesAtCertainBattleType(BattleType type, BattleResultType result) =>
        Read(GetBattlesSummaryStatKeyNameForOnlineOrLocalGames(type, result));

    public static int GetTotalNumberOfBattlesPlayedOfType(BattleType type) => type == BattleType.Invalid
        ? None
        : GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Won)
            + GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Lost);

    public static int GetNumberOfBattlesAtMap(MapType map) => Read(GetBattlesAtMapStatKeyName(map));

    public static int GetNumberOfDefeatedHeroes() => Read(DefeatedHeroesStatID);

    public static int GetNumberOfDefeatedSidekicks() => Read(DefeatedSidekicksStatID);

    public static int GetNumberOfCardsPlayed() => Read(CardsPlayedStatID);

    /// <summary>The first of those with the most games; <see cref="PlayerCharacterType.Invalid"/> before the first game.</summary>
    public static PlayerCharacterType GetMostPlayedCharacter() =>
        Enum.GetValues<PlayerCharacterType>().Where(hero => GamesWith(hero) > 0).DefaultIfEmpty().MaxBy(GamesWith);

    /// <summary>The first of those with the most games, also when that is none.</summary>
    public static MapType GetMostPlayedMap(out int numberOfGames)
    {
        var map = TypedNames.Maps.MaxBy(GetNumberOfBattlesAtMap);
        numberOfGames = GetNumberOfBattlesAtMap(map);
        return map;
    }

    private static int GamesWith(PlayerCharacterType hero) =>
        GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Won) + GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Lost);

    /// <summary>-1 for no statistic, 0 for one that has not counted yet.</summary>
    private static int Read(string key) => key == "" ? None : Math.Max(0, Statistics.GetIntStatValue(key));

    private static int Read(int statID) => Read(Statistics.GetStatKeyName(statID));

    private static string KeyOf(int statID, string name) => statID == None ? "" : $"S_{statID:00}_{name.ToUpperInvariant()}";

    private static string getHeroNameForStatNameKey(PlayerCharacterType hero) =>
        JsonNamingPolicy.SnakeCaseUpper.ConvertName($"{hero}".Replace("Player", ""));

    private static int WonStatIDOf(PlayerCharacterType hero) => HeroLooks.Find(hero)?.WonStatistic ?? None;
}
