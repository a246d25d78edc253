/*
 * Builds a fresh game for every hero in a given skin, creates the figure and looks up the
 * portraits. Missing resources show in two ways: as null in the checks here, and as logged errors
 * that the fixture turns into a failure.
 */
namespace Client.Tests.Board;

public sealed class SkinTests : BoardTest
{
    /// <summary>The fixture fails on the error that a missing model, coat of paint or picture logs.</summary>
    [Theory]
    [InlineData(SkinType.Monocolor)]
    [InlineData(SkinType.Eighties)]
    [InlineData(SkinType.EarlyAccessSpecial)]
    public void Every_hero_has_a_figure_and_portraits_in_this_skin(SkinType skin)
    {
        var creator = SceneObject.New<FighterCreator>("Creator");
        foreach (var hero in Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid))
        {
            var setUp = GameScenes.ReadSetUp("Sinbad,Medusa,Sarpedon,1");
            // Only the first player is replaced; the second stays as read, since a game needs an
            // opponent.
            setUp.PlayersData = [new NewPlayerData("Ann", hero, PlayerType.Human, skin), setUp.PlayersData[1]];
            // No moves are played. The game must exist before the portraits are looked up, because
            // those calls are given the hero but not the skin.
            var game = new GameMoment(setUp, []).PlayUpTo(0).Game;
            Assert.NotNull(creator.CreateFighter(game.Players[0].Heroes[0])!.Object.Get<FigureBody>());

            Sprite?[] portraits =
            [
                SpritesManager.GetPlayedHeroAvatarSprite(hero), SpritesManager.GetHeroVictoryAvatarSprite(hero),
                SpritesManager.GetLargeEnding(hero, won: true), SpritesManager.GetLargeEnding(hero, won: false),
                SpritesManager.GetBust(hero, FighterType.Hero, 0),
            ];
            Assert.DoesNotContain(null, portraits);
            // Plain wood has no portraits of its own.
            var usual = Resources.Texture($"Pictures/Endings/hero_victory_{hero.ToString().Replace("Player", "").ToLowerInvariant()}");
            // Monocolor must fall back on the usual victory picture, and the other skins must not.
            // For BeowulfPlayer that picture is hero_victory_beowulf.
            Assert.Equal(skin == SkinType.Monocolor, SpritesManager.GetLargeEnding(hero, won: true)!.Texture == usual);
        }
    }
}
