namespace Engine;

/// <summary>Builders of object trees under the path by which the client asks for them.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Template> Known = [];

    public static void Register(string path, Func<SceneObject> build) => Known[path] = new Template(build);

    internal static Template? Find(string path) => Known.GetValueOrDefault(path);

    internal static void Reset() => Known.Clear();
}

/// <summary>A registered builder; every use makes a fresh tree.</summary>
public sealed class Template(Func<SceneObject> build)
{
    internal Func<SceneObject> Build { get; } = build;
}
