using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Engine.Platform;

namespace Engine;

/// <summary>
/// Everything that is loaded by path or name, without extension. What is missing comes back as none, with one line in the log.
/// </summary>
public static class Resources
{
    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new System.Text.Json.Serialization.JsonStringEnumConverter() },
    };

    // Scenes load ahead on other threads.
    private static readonly ConcurrentDictionary<(Type, string), Lazy<object?>> Loaded = new();
    private static readonly Dictionary<string, Font> Fonts = [];

    public static Template? Template(string path) => Templates.Find(path);

    public static string? Text(string path) =>
        Load(path, static p => ContentFiles.Find(p, ".txt", ".json", ".csv") is { } file ? File.ReadAllText(file) : null);

    /// <summary>Reads a JSON file once; everybody gets the same object and must not change it.</summary>
    public static T? Data<T>(string path) where T : class =>
        Load(path,
            static p => ContentFiles.Find(p, ".json") is { } file ? JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), Json) : null);

    public static Atlas? Atlas(string name) =>
        Load(name, static n => ContentFiles.Find($"atlases/{n}", ".json") is { } file
            ? Engine.Atlas.Load(Path.GetDirectoryName(file)!, Path.GetFileNameWithoutExtension(file))
            : null);

    public static Sprite? Sprite(string atlas, string name) => Atlas(atlas)?.Get(name);

    public static Texture? Texture(string path)
    {
        var texture = Load(path, static p => ContentFiles.Find(p, ".png", ".jpg") is { } file ? Engine.Texture.FromContent(file) : null);
        TexturesInUse.Note(texture);
        return texture;
    }

    public static Clip? Clip(string path) => Load(path, static p => ContentFiles.Find(p, ".ogg") is { } file
        ? new Clip(p[(p.LastIndexOf('/') + 1)..], OggFormat.Read(file).Length, file)
        : null);

    public static Font Font(string name)
    {
        if (!Fonts.TryGetValue(name, out var font))
            Fonts[name] = font = new Font(name);
        return font;
    }

    public static Mesh? Mesh(string path) =>
        Load(path, static p => ContentFiles.Find(p, ".mesh") is { } file ? MeshFile.Read(File.ReadAllBytes(file), p) : null);

    /// <summary>Lets go of everything that nobody uses any more.</summary>
    public static void TrimUnused()
    {
        var all = LetGo();
        // The free room goes back to the system.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        foreach (var (key, value) in all)
            if (value.Target is { } used)
                Loaded.TryAdd(key, new Lazy<object?>(used));
    }

    // Not inlined, so that no local variable keeps a resource alive during the collection.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<((Type, string) Key, WeakReference Value)> LetGo()
    {
        var all = new List<((Type, string), WeakReference)>();
        foreach (var (key, value) in Loaded)
            if (value.IsValueCreated && value.Value is not (null or string) && Loaded.TryRemove(key, out _))
                all.Add((key, new WeakReference(value.Value)));
        return all;
    }

    internal static void Reset()
    {
        Loaded.Clear();
        Fonts.Clear();
        TexturesInUse.Reset();
    }

    private static T? Load<T>(string path, Func<string, T?> read) where T : class =>
        (T?)(Loaded.TryGetValue((typeof(T), path), out var known) ? known : Add(path, read)).Value;

    // A method of its own, so that the look-up of a loaded resource allocates no closure.
    private static Lazy<object?> Add<T>(string path, Func<string, T?> read) where T : class =>
        Loaded.GetOrAdd((typeof(T), path), new Lazy<object?>(() => Read(path, read)));

    private static T? Read<T>(string path, Func<string, T?> read) where T : class
    {
        var reason = "it is missing";
        try
        {
            if (read(path) is { } found)
                return found;
        }
        catch (Exception e) // whatever a damaged file does to its reader
        {
            reason = e.Message;
        }

        EngineLog.Write(LogKind.Warning, $"\"{path}\" can't be loaded: {reason}");
        return null;
    }
}
