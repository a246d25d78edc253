namespace Client;

/// <summary>The pieces of music, for the <see cref="MusicLooper_Core"/> of a scene.</summary>
public static class Music
{
    public static IReadOnlyList<Clip> Menu => Load("Menu", "The Carved Table", "Lamplight");

    public static IReadOnlyList<Clip> Game => Load("Game", "First Steps", "Over the Hills", "Under Old Trees", "The Long Evening");

    private static IReadOnlyList<Clip> Load(string folder, params IEnumerable<string> names) =>
        [.. names.Select(name => Resources.Clip($"Sounds/Music/{folder}/{name}")).OfType<Clip>()];
}
