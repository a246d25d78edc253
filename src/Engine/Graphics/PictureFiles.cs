/*
 * Finds atlases, pictures and meshes under ContentFiles.Root and keeps one object for each name.
 * Each getter asks its own dictionary of Lazy values, so the search and the loading run when Value
 * is first read. A null result is kept like any other, so a missing file is searched for and
 * logged once until Reset empties the dictionaries.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Atlases, single pictures and meshes of the content folder. Each is read once; any thread may ask.</summary>
internal static class PictureFiles
{
    /// <summary>
    /// Threads that race in GetOrAdd may build two Lazy objects, but one is stored, and its default
    /// mode lets one thread load while the others wait.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Lazy<Atlas?>> Atlases = new();
    private static readonly ConcurrentDictionary<string, Lazy<Texture?>> Textures = new();
    private static readonly ConcurrentDictionary<string, Lazy<Mesh?>> Meshes = new();

    /// <summary>content/atlases/NAME.json and the picture beside it.</summary>
    public static Atlas? Atlas(string name) =>
        Atlases.GetOrAdd(name, static n => new Lazy<Atlas?>(() => Find("atlases/" + n, ".json") is { } file ? Engine.Atlas.Load(Path.GetDirectoryName(file)!, n) : null)).Value;

    public static Texture? Texture(string path) =>
        Textures.GetOrAdd(path, static p => new Lazy<Texture?>(() => Find(p, ".png", ".jpg") is { } file ? Engine.Texture.FromBytes(File.ReadAllBytes(file)) : null)).Value;

    public static Mesh? Mesh(string path) => Meshes.GetOrAdd(path, static p => new Lazy<Mesh?>(() => ReadMesh(p))).Value;

    public static void Reset()
    {
        Atlases.Clear();
        Textures.Clear();
        Meshes.Clear();
    }

    private static Mesh? ReadMesh(string path)
    {
        if (Find(path, ".mesh") is not { } file)
            return null;
        try
        {
            return Engine.Mesh.Load(file, path);
        }
        catch (InvalidDataException e)
        {
            EngineLog.Write(LogKind.Warning, $"\"{path}\": {e.Message}");
            return null;
        }
    }

    private static string? Find(string path, params ReadOnlySpan<string> endings)
    {
        // The first ending that exists wins: a .png hides a .jpg of the same name.
        foreach (var ending in endings)
        {
            var file = Path.Combine(ContentFiles.Root, path + ending);
            if (File.Exists(file))
                return file;
        }

        EngineLog.Write(LogKind.Warning, $"There is no \"{path}\".");
        return null;
    }
}
