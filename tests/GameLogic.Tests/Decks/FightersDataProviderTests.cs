/*
 * Looks up heroes and sidekicks in the real content folder by fighter or player character, then
 * repeats the lookup on a missing folder and on a small list written to a temporary one.
 */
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
        // A character without a sidekick, an Invalid type and a folder that does not exist give
        // null rather than an exception.
        Assert.Null(fighters.GetScriptableFighterSidekick(PlayerCharacterType.JekyllHydePlayer));
        Assert.Null(fighters.GetScriptableFighterHero(FighterCharacterType.Invalid));
        Assert.Null(new FightersDataProvider(new ContentFolder("nowhere")).GetScriptableFigtherHero(PlayerCharacterType.AlicePlayer));

        static (string, int, int) Show(ScriptableFighter? fighter) =>
            (fighter!.CardEnglishName, fighter.StartHealth, fighter.SidekicksCount);
    }

    [Fact]
    public void A_list_whose_fighters_carry_data_of_their_own_is_read()
    {
        var folder = Directory.CreateTempSubdirectory("fighters-");
        var file = Path.Combine(folder.FullName, DeckFilesLoader.FightersPath);
        // WriteAllText does not create missing directories, so the list's parent has to exist
        // first.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // The array in customData is what this test is about: reading must get past it and still
        // find the hero.
        File.WriteAllText(file, """
            { "scriptableFighters": [ { "playerCharacterType": "AlicePlayer", "fighterType": "Hero", "customData": [1] } ] }
            """);

        var alice = new FightersDataProvider(new ContentFolder(folder.FullName)).GetScriptableFigtherHero(PlayerCharacterType.AlicePlayer);
        // Deleted before the assertion, so a failed check leaves no folder behind.
        folder.Delete(recursive: true);
        Assert.NotNull(alice);
    }
}
