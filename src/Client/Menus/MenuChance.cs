namespace Client;

/// <summary>What the menus leave to chance. A run with a seed, and every run without a window, draws the same again.</summary>
public static class MenuChance
{
    private static Random? _shared;

    public static Random Shared => _shared ??= EngineHost.NewChance();

    /// <summary>The default of the type for an empty list.</summary>
    public static T? Draw<T>(IReadOnlyList<T> from) => from.Count == 0 ? default : from[Shared.Next(from.Count)];

    internal static void Reset() => _shared = null;
}
