namespace Client;

/// <summary>Which statistic counts what, and what they have counted so far.</summary>
public static class StatsHelper
{
    public const int DefeatedHeroesStatID = 4, DefeatedSidekicksStatID = 5, CardsPlayedStatID = 6, CardsPlayedAsSinbadStatID = 22;

    private const int None = -1;

    public enum BattleResultType { Invalid, Won, Lost }

    public enum BattleType { Invalid, Online, Local }

    private static StatisticsController_core Statistics => PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;

    public static int GetStatIDForBattlesSummary(BattleType type, BattleResultType result) => (result, type) switch
    {
        (BattleResultType.Won, BattleType.Online) => 0,
        (BattleResultType.Won, BattleType.Local) => 1,
        (BattleResultType.Lost, BattleType.Online) => 2,
        (BattleResultType.Lost, BattleType.Local) => 3,
        _ => None,
    };

    /// <summary>The games lost with a hero follow the games won with him.</summary>
    public static int GetStatIDForCertainHero(PlayerCharacterType hero, BattleResultType result) => result switch
    {
        BattleResultType.Won => WonStatIDOf(hero),
        BattleResultType.Lost when WonStatIDOf(hero) is not None and var won => won + 1,
        _ => None,
    };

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

    public static int GetNumberOfWonOrLostGamesWithHero(PlayerCharacterType hero, BattleResultType result) =>
        Read(GetStatIDForCertainHero(hero, result));

    public static int GetNumberOfWonOrLostGamesAtCertainBattleType(BattleType type, BattleResultType result) =>
        Read(GetStatIDForBattlesSummary(type, result));

    public static int GetTotalNumberOfBattlesPlayedOfType(BattleType type) => type == BattleType.Invalid
        ? None
        : GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Won)
            + GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Lost);

    public static int GetNumberOfBattlesAtMap(MapType map) => Read(GetBattlesAtMapStatIDByMapType(map));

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
    private static int Read(int statID) => statID == None ? None : Math.Max(0, Statistics.GetIntStatValue(statID));

    private static int WonStatIDOf(PlayerCharacterType hero) => HeroLooks.Find(hero)?.WonStatistic ?? None;
}
