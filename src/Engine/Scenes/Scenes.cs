namespace Engine;

/// <summary>The scenes by name, and the change from one to the next.</summary>
public static class Scenes
{
    private sealed record Scene(Action Build, Func<IEnumerable<string>>? Preload);

    private static readonly Dictionary<string, Scene> Known = [];
    private static readonly Dictionary<string, Action<string>> Families = [];
    private static readonly Queue<LoadOperation> Due = new();

    /// <summary>Kept, because it keeps the pictures that were prepared for the scene.</summary>
    private static LoadOperation? _present;
    private static bool _hasOldPictures;

    /// <summary>The name of the scene that is there, or is just being built.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>The old scene is gone, the new one not yet built. The name is the new one's.</summary>
    public static event Action<string>? Loaded;

    /// <param name="name">The name under which the scene is loaded.</param>
    /// <param name="build">Makes the scene's objects; they activate together afterwards.</param>
    /// <param name="preload">Names atlases to have ready before the old scene goes.</param>
    public static void Register(string name, Action build, Func<IEnumerable<string>>? preload = null) =>
        Known[name] = new Scene(build, preload);

    /// <summary>Scenes whose names go on behind a colon, such as "board:Sarpedon".</summary>
    /// <param name="name">The word before the colon.</param>
    /// <param name="build">Gets what stands behind it.</param>
    public static void RegisterFamily(string name, Action<string> build) => Families[name] = build;

    public static IEnumerable<string> Names => Known.Keys.Concat(Families.Keys.Select(name => name + ":..."));

    public static bool Has(string name) => Find(name) is not null;

    /// <summary>Changes the scene in the next frame, or as soon as its pictures are ready. The caller's frame goes on.</summary>
    public static LoadOperation LoadAsync(string name)
    {
        var load = new LoadOperation(name, Time.Frame);
        if (Known.GetValueOrDefault(name)?.Preload is { } preload)
            load.Prepare(preload);
        Due.Enqueue(load);
        return load;
    }

    public static bool IsLoaded(string name) => name == Current && name != "";

    internal static void RunDueLoad()
    {
        if (!Due.TryPeek(out var load) || !load.IsReady)
            return;
        Due.Dequeue();
        if (Find(load.Name) is { } scene)
            Change(load, scene);
        else
            Fail(load, $"There is no scene \"{load.Name}\".");
        load.Progress = 1;
        load.IsDone = true;
    }

    /// <summary>At the end of the frame in which the scene has changed, when nothing refers to the old one any more.</summary>
    internal static void LetGoOfOldPictures()
    {
        if (!_hasOldPictures)
            return;
        _hasOldPictures = false;
        TexturesInUse.FreeOthers();
        EngineHost.Window.FreePictures();
        Resources.TrimUnused();
        if (!EngineHost.IsHeadless)
            _ = Task.Run(Platform.SystemHeap.TrimForScene);
    }

    internal static void Reset()
    {
        _hasOldPictures = false;
        Known.Clear();
        Families.Clear();
        Due.Clear();
        Current = "";
        _present = null;
        Loaded = null;
    }

    private static Scene? Find(string name)
    {
        if (Known.TryGetValue(name, out var scene))
            return scene;
        var colon = name.IndexOf(':');
        return colon > 0 && Families.TryGetValue(name[..colon], out var build) ? new Scene(() => build(name[(colon + 1)..]), null) : null;
    }

    private static void Change(LoadOperation load, Scene scene)
    {
        foreach (var root in SceneObject.Roots)
            if (!root.IsKept)
                Objects.Destroy(root);

        _hasOldPictures = Current != "";
        Current = load.Name;
        _present = load;
        Calm.WaitsForPlayer = null;
        TexturesInUse.BeginScene();
        if (_hasOldPictures && !EngineHost.IsHeadless)
        {
            new CanvasLayer().Collect(); // what goes on being shown, such as the loading screen, keeps its pictures
            TexturesInUse.FreeLarge();
            EngineHost.Window.FreePictures();
        }

        GlyphSheets.Tidy(GlyphSheets.KeptAcrossScenes);
        Guard.Run(Loaded, load.Name, "scene listener");

        Building.Begin();
        try
        {
            scene.Build();
        }
        catch (Exception e)
        {
            EngineHost.Report(e, $"scene {load.Name}");
            load.Error = e.Message;
        }
        finally
        {
            Building.End();
        }
    }

    private static void Fail(LoadOperation load, string error)
    {
        load.Error = error;
        EngineLog.Write(LogKind.Error, error);
    }
}
