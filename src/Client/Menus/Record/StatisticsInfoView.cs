using static Client.StatsHelper;

namespace Client;

/// <summary>Two sheets of numbers: the player's games as a whole, and those with each hero.</summary>
public static class StatisticsInfoView
{
    private static readonly TextStyle Rate = TextStyle.Digits with { Size = 38 };
    private static readonly TextStyle Small = TextStyle.Caption with { OneLine = true };

    public static void Build(SceneObject page)
    {
        Ui.Sheet(page, BuildTotals, gap: 8).Named("Totals").Box(64, 128, 700, 808);
        Ui.Sheet(page, sheet =>
        {
            Ui.SectionHead(sheet, "LKey_Your Heroes");
            Ui.Grid(sheet, 2, new Vector2(492, 104), new Vector2(12, 10),
                grid => HeroDataHelper.GetAvailableHeroList().ForEach(hero => BuildHero(grid, hero)));
        }, gap: 8).Named("Heroes").Box(788, 128, 1068, 808);
    }

    private static void BuildTotals(SceneObject sheet)
    {
        var (local, online) = (ScoreOf(BattleType.Local), ScoreOf(BattleType.Online));
        var total = new Score(local.Wins + online.Wins, local.Games + online.Games);
        Ui.SectionHead(sheet, "LKey_Your Stats");
        Ui.Row(sheet, row =>
        {
            BuildRing(row, "LKey_Total", total);
            BuildRing(row, "LKey_Local", local);
            BuildRing(row, "LKey_Online", online);
        }, gap: 14);
        BuildCounter(sheet, "crown", "Heroes Defeated", GetNumberOfDefeatedHeroes());
        BuildCounter(sheet, "death-skull", "Sidekicks Defeated", GetNumberOfDefeatedSidekicks());
        BuildCounter(sheet, "stack", "Cards Played", GetNumberOfCardsPlayed());
        if (total.Games > 0)
            SceneObject.New("Favorites", sheet, BuildFavourites).Size(height: 232);
    }

    private static void BuildRing(SceneObject row, string head, Score score) => SceneObject.New("Rate", row, box =>
    {
        box.Size(200, 276);
        Ui.Text(box, head, TextStyle.SmallButton).At(100, 16, 200, 30);
        var track = Ui.Picture(box, "Track", "disc-large", Theme.OptionGround).At(100, 120, 168, 168).Object;
        var share = Ui.Picture(track, "Share", "disc-large", Theme.BrightOlive);
        share.Kind = ImageKind.Filled;
        share.FillKind = FillKind.Round;
        share.Fill = score.Percent / 100f;
        Ui.Picture(track, "Middle", "disc-large", Color.Hex("071C28")).Stretch(13);
        Ui.Text(track, Counted("Percentages", score.Percent), Rate).Pin(width: 126, height: 50, y: 12);
        Ui.Text(track, "LKey_Win Rate", Small.Centred).Pin(width: 120, height: 28, y: -28);
        Ui.Text(box, $"{Counted("Wins", score.Wins)}\n{Counted("Games", score.Games)}", TextStyle.Fact.Centred).At(100, 240, 200, 60);
    });

    private static void BuildCounter(SceneObject sheet, string icon, string key, int count) => Ui.Row(sheet, key, row =>
    {
        row.Size(height: 46).Get<LinearGroup>()!.Padding = new Padding(16, 16, 0, 0);
        Ui.Picture(row, "Ground", "plate", Theme.RowGround);
        Ui.Icon(row, icon, 28, Theme.Gold);
        Ui.Text(row, Counted(key, count), TextStyle.Body);
    }, gap: 18);

    private static void BuildFavourites(SceneObject area)
    {
        var hero = GetMostPlayedCharacter();
        var map = GetMostPlayedMap(out var games);
        var selection = hero == PlayerCharacterType.Invalid ? HeroSelectionType.Random : HeroSelectionType.NotRandom;
        Ui.Text(area, "LKey_Favourite Hero", Small.Centred).At(150, 22, 260, 30);
        Ui.Portrait(area, 186).At(150, 136).Show(SpritesManager.GetHeroRegularAvatarSprite(hero, selection), MenuLook.ColorOf(hero));
        Ui.Text(area, "LKey_Favourite Map", Small.Centred).At(478, 22, 280, 30);
        Ui.Cover(area, "Board", games > 0 ? SpritesManager.GetMapSprite(map) : SpritesManager_core.GetSpriteFromUIAtlas("stats_unknow_map"))
            .At(478, 136, 280, 186);
    }

    private static void BuildHero(SceneObject grid, PlayerCharacterType hero) => SceneObject.New($"{hero}", grid, row =>
    {
        var wins = GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Won);
        var score = new Score(wins, wins + GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Lost));
        Ui.Picture(row, "Ground", "plate", Theme.RowGround);
        var color = Ui.Picture(row, "Color", "plate", Colors.GetHeroColor(hero)).Box(0, 0, 104, 104).Object;
        Ui.Picture(color, "Face", SpritesManager.GetHeroSmallAvatarSprite(hero, HeroSelectionType.NoType, SlotOrientation.Unknown));
        Ui.Text(row, MenuLook.NameKey(hero), TextStyle.Name).Box(120, 12, 246, 46);
        Ui.Text(row, $"{Counted("Wins", score.Wins)}    {Counted("Games", score.Games)}", Small).Box(120, 60, 250, 30);
        Ui.Text(row, Counted("Percentages", score.Percent), Rate with { Size = 30, Align = Align.MiddleRight }).Box(370, 12, 106, 46);
        Ui.Text(row, "LKey_Win Rate", Small with { Align = Align.MiddleRight }).Box(372, 60, 108, 30);
    });

    private static Score ScoreOf(BattleType type) =>
        new(GetNumberOfWonOrLostGamesAtCertainBattleType(type, BattleResultType.Won), GetTotalNumberOfBattlesPlayedOfType(type));

    private static string Counted(string key, int count) => LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, $"{count}");

    private readonly record struct Score(int Wins, int Games)
    {
        public int Percent => Games <= 0 ? 0 : (int)(Wins * 100L / Games);
    }
}
