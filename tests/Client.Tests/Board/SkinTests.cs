namespace Client.Tests.Board;

public sealed class SkinTests : BoardTest
{
    /// <summary>The fixture fails on the error that a missing model or coat of paint logs.</summary>
    [Theory]
    [InlineData(SkinType.Monocolor)]
    [InlineData(SkinType.Eighties)]
    [InlineData(SkinType.EarlyAccessSpecial)]
    public void Every_hero_has_a_figure_in_this_skin(SkinType skin)
    {
        var creator = SceneObject.New<FighterCreator>("Creator");
        foreach (var hero in Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid))
        {
            var setUp = GameScenes.ReadSetUp("Sinbad,Medusa,Sarpedon,1");
            setUp.PlayersData = [new NewPlayerData("Ann", hero, PlayerType.Human, skin), setUp.PlayersData[1]];
            var game = new GameMoment(setUp, []).PlayUpTo(0).Game;
            Assert.NotNull(creator.CreateFighter(game.Players[0].Heroes[0])!.Object.Get<FigureBody>());
        }
    }
}
