namespace Tools.Commands;

/// <summary>Maps as the user types them: Sarpedon, Soho ..., capitals or not.</summary>
public static class MapNames
{
    public static IReadOnlyList<MapType> All { get; } = [.. Enum.GetValues<MapType>().Where(map => map != MapType.Invalid)];

    public static MapType Parse(string name) =>
        All.FirstOrDefault(map => $"{map}".Equals(name, StringComparison.OrdinalIgnoreCase)) is var found && found != MapType.Invalid
            ? found
            : throw new ArgumentsException($"There is no map \"{name}\"; the maps are {string.Join(", ", All)}.");
}
