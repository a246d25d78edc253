namespace Orvane.Logic;

/// <summary>Where the definitions of decks and fighters lie in the content folder.</summary>
public static class DeckFilesLoader
{
    public const string FightersPath = "Scriptables/Fighters/FightersAgregate.json";

    /// <summary>Empty for no hero.</summary>
    public static string getDeckPath(PlayerCharacterType hero) => hero == PlayerCharacterType.Invalid
        ? ""
        : $"Scriptables/Decks/Deck_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}.json";

    /// <exception cref="ContentException">The file is missing or can't be read.</exception>
    public static ScriptableDeck GetCharacterDeck(ContentFolder content, PlayerCharacterType hero) =>
        content.ReadJson<ScriptableDeck>(getDeckPath(hero));
}
