namespace Orvane.Logic;

/// <summary>Heroes and maps as people type them, in names of scenes and behind commands: KingArthur, soho ..., capitals or not.</summary>
public static class TypedNames
{
    public static IReadOnlyList<MapType> Maps { get; } = [.. Enum.GetValues<MapType>().Where(map => map != MapType.Invalid)];

    public static string NameOf(PlayerCharacterType hero) => EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero);

    /// <exception cref="UnknownNameException">There is no such hero.</exception>
    public static PlayerCharacterType ReadHero(string name) => Find(name, "hero", EnumsLogic.GetAllPlayerCharacterTypes(), NameOf);

    /// <exception cref="UnknownNameException">There is no such map.</exception>
    public static MapType ReadMap(string name) => Find(name, "map", Maps, map => $"{map}");

    private static T Find<T>(string name, string kind, IReadOnlyList<T> all, Func<T, string> nameOf)
    {
        foreach (var one in all)
            if (nameOf(one).Equals(name, StringComparison.OrdinalIgnoreCase))
                return one;
        throw new UnknownNameException($"There is no {kind} \"{name}\"; there are {string.Join(", ", all.Select(nameOf))}.");
    }
}

/// <summary>Nothing has the name that was typed; the message tells the right ones.</summary>
public sealed class UnknownNameException(string message) : Exception(message);
