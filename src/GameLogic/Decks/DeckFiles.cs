namespace Orvane.Logic;

/// <summary>Where the definitions of decks and fighters lie in the content folder.</summary>
public static class DeckFiles
{
    public const string FightersPath = "Scriptables/Fighters/FightersAgregate.json";

    public static string GetDeckPath(PlayerCharacterType hero) =>
        $"Scriptables/Decks/Deck_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}.json";
}
