namespace GameLogic.Tests.Decks;

public sealed class FightersDataProviderTests
{
    [Fact]
    public void Screens_find_heroes_and_sidekicks()
    {
        var fighters = new FightersDataProvider(ContentFolder.Find());

        Assert.Equal(("InvisibleMan", 15, 0), Show(fighters.GetScriptableFighterHero(FighterCharacterType.InvisibleMan)));
        Assert.Equal(("RobinHood", 13, 4), Show(fighters.GetScriptableFigtherHero(PlayerCharacterType.RobinHoodPlayer)));
        Assert.Equal(("Merlin", 7, 0), Show(fighters.GetScriptableFighterSidekick(PlayerCharacterType.KingArthurPlayer)));
        Assert.Null(fighters.GetScriptableFighterSidekick(PlayerCharacterType.JekyllHydePlayer));
        Assert.Null(fighters.GetScriptableFighterHero(FighterCharacterType.Invalid));
        Assert.Null(new FightersDataProvider(new ContentFolder("nowhere")).GetScriptableFigtherHero(PlayerCharacterType.AlicePlayer));

        static (string, int, int) Show(ScriptableFighter? fighter) =>
            (fighter!.CardEnglishName, fighter.StartHealth, fighter.SidekicksCount);
    }
}
