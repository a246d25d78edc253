namespace Engine;

/// <summary>The scenes by name, and the change from one to the next.</summary>
public static class Scenes
{
    public static string Current => "";

    /// <summary>The old scene is gone, the new one not yet built. The name is the new one's.</summary>
    public static event Action<string>? Loaded { add { } remove { } }

    /// <param name="name">The name under which the scene is loaded.</param>
    /// <param name="build">Makes the scene's objects; they activate together afterwards.</param>
    /// <param name="preload">Names atlases to have ready before the old scene goes.</param>
    public static void Register(string name, Action build, Func<IEnumerable<string>>? preload = null) { }

    public static LoadOperation LoadAsync(string name) => new();

    public static bool IsLoaded(string name) => false;
}

/// <summary>A scene on its way.</summary>
public sealed class LoadOperation : Operation
{
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }
}
