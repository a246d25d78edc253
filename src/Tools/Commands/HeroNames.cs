/*
 * Translates between heroes and the names typed for them, ignoring case when reading, and lists
 * the valid names when one is unknown.
 */
namespace Tools.Commands;

/// <summary>Heroes as the user types them: Alice, KingArthur ..., capitals or not.</summary>
public static class HeroNames
{
    public static PlayerCharacterType Parse(string name)
    {
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes();
        // Find gives the enum's zero value when nothing matches, which the next line expects to be
        // Invalid.
        var found = heroes.Find(hero => NameOf(hero).Equals(name, StringComparison.OrdinalIgnoreCase));
        return found != PlayerCharacterType.Invalid
            ? found
            : throw new ArgumentsException($"There is no hero \"{name}\"; the heroes are {string.Join(", ", heroes.Select(NameOf))}.");
    }

    public static string NameOf(PlayerCharacterType hero) => EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero);
}
