/*
 * Lays out the statistics page: on the left the totals with counters and favourites, on the right
 * a grid with a row for every available hero. The numbers come from StatsHelper at the time of
 * building, so a page shows new results only when it is built again.
 */
using static Client.StatsHelper;

namespace Client;

/// <summary>Two sheets of numbers: the player's games as a whole, and those with each hero.</summary>
public static class StatisticsInfoView
{
    private static readonly TextStyle Small = TextStyle.Caption with { OneLine = true };

    public static void SetupStatisticsInfoView(SceneObject page)
    {
        Ui.Sheet(page, BuildTotals, gap: 8).Named("Totals").Box(64, 128, 700, 808);
        Ui.Sheet(page, sheet =>
        {
            Ui.SectionHead(sheet, "LKey_Your Heroes");
            Ui.Grid(sheet, 2, new Vector2(492, 104), new Vector2(12, 10),
                grid => HeroDataHelper.GetAvailableHeroList().ForEach(hero => HeroStatsView.Build(grid, hero)));
        }, gap: 8).Named("Heroes").Box(788, 128, 1068, 808);
    }

    private static void BuildTotals(SceneObject sheet)
    {
        var (local, online) = (ScoreOf(BattleType.Local), ScoreOf(BattleType.Online));
        // Wins and games are summed before the rate is taken. With 1 of 2 local and 8 of 8 online
        // the total is 9 of 10, so 90 percent, not the mean of 50 and 100.
        var total = new Score(local.Wins + online.Wins, local.Games + online.Games);
        Ui.SectionHead(sheet, "LKey_Your Stats");
        Ui.Row(sheet, row =>
        {
            StatisticsBoxView.Build(row, "LKey_Total", total);
            StatisticsBoxView.Build(row, "LKey_Local", local);
            StatisticsBoxView.Build(row, "LKey_Online", online);
        }, gap: 14);
        BuildCounter(sheet, "crown", "LKey_Heroes Defeated", GetNumberOfDefeatedHeroes());
        BuildCounter(sheet, "death-skull", "LKey_Sidekicks Defeated", GetNumberOfDefeatedSidekicks());
        BuildCounter(sheet, "stack", "LKey_Cards Played", GetNumberOfCardsPlayed());
        // Before the first game there are no favourites to show, so the area is left out.
        if (total.Games > 0)
            SceneObject.New("Favorites", sheet, BuildFavourites).Size(height: 232);
    }

    private static void BuildCounter(SceneObject sheet, string icon, string key, int count) => Ui.Row(sheet, key, row =>
    {
        row.Size(height: 46).Get<LinearGroup>()!.Padding = new Padding(16, 16, 0, 0);
        Ui.Picture(row, "Ground", "plate", Theme.RowGround);
        Ui.Icon(row, icon, 28, Theme.Gold);
        Ui.Text(row, Score.Counted(key, count), TextStyle.Body);
    }, gap: 18);

    private static void BuildFavourites(SceneObject area)
    {
        var hero = GetMostPlayedCharacter();
        var map = GetMostPlayedMap(out var games);
        // Invalid stands for no favourite hero and gets the portrait of a random choice.
        var selection = hero == PlayerCharacterType.Invalid ? HeroSelectionType.Random : HeroSelectionType.NotRandom;
        Ui.Text(area, "LKey_Favourite Hero", Small.Centred).At(150, 22, 260, 30);
        Ui.Portrait(area, 186).At(150, 136).Show(SpritesManager.GetHeroRegularAvatarSprite(hero, selection), MenuLook.ColorOf(hero));
        Ui.Text(area, "LKey_Favourite Map", Small.Centred).At(478, 22, 280, 30);
        // With a count of 0 the map means nothing, so a picture for an unknown board takes its
        // place.
        Ui.Cover(area, "Board", games > 0 ? SpritesManager.GetMapSprite(map) : SpritesManager_core.GetSpriteFromUIAtlas("stats_unknow_map"))
            .At(478, 136, 280, 186);
    }

    /// <summary>
    /// Games have their own count here and are not wins plus losses, as they are in HeroStatsView.
    /// </summary>
    private static Score ScoreOf(BattleType type) =>
        new(GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Won), GetTotalNumberOfBattlesPlayedOfType(type));
}
