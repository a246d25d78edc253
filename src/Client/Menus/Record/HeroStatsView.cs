/*
 * Draws one cell of the heroes' grid in StatisticsInfoView. It asks StatsHelper for the hero's
 * wins and losses and lets Score turn them into the texts for wins, games and rate.
 */
using static Client.StatsHelper;

namespace Client;

/// <summary>The row of one hero in the statistics: his face, his name, and how the player has fared with him.</summary>
internal static class HeroStatsView
{
    private static readonly TextStyle Small = TextStyle.Caption with { OneLine = true };

    public static void Build(SceneObject grid, PlayerCharacterType hero) => SceneObject.New($"{hero}", grid, row =>
    {
        var wins = GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Won);
        // Games are wins plus losses here: 2 won and 1 lost make 3 games, and a rate of 66, since
        // Score cuts the fraction off.
        var score = new Score(wins, wins + GetNumberOfWonOrLostGamesWithHero(hero, BattleResultType.Lost));
        Ui.Picture(row, "Ground", "plate", Theme.RowGround);
        var color = Ui.Picture(row, "Color", "plate", Colors.GetHeroColor(hero)).Box(0, 0, 104, 104).Object;
        Ui.Picture(color, "Face", SpritesManager.GetHeroSmallAvatarSprite(hero, HeroSelectionType.NoType, SlotOrientation.Unknown));
        Ui.Text(row, MenuLook.NameKey(hero), TextStyle.Name).Box(120, 12, 246, 46);
        Ui.Text(row, $"{score.WinsText}    {score.GamesText}", Small).Box(120, 60, 250, 30);
        Ui.Text(row, score.RateText, TextStyle.Digits with { Size = 30, Align = Align.MiddleRight }).Box(370, 12, 106, 46);
        Ui.Text(row, "LKey_Win Rate", Small with { Align = Align.MiddleRight }).Box(372, 60, 108, 30);
    });
}
