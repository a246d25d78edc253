namespace Spare;

/// <summary>
/// The base of components of which there is one for the whole run. Who first asks for it finds it in the scene, or has it made; once it
/// is gone it does not come back. Where that is not needed, <see cref="SingleInstance"/> does without a base class.
/// </summary>
[SuppressMessage("Design", "CA1000", Justification = "It is asked through the derived type.")]
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? _instance;
    private static bool _hasEnded;

    /// <summary>None once it is destroyed or the program ends, so that a late caller leaves no new one behind.</summary>
    public static T? Instance
    {
        get
        {
            if (!_hasEnded)
                return SingleInstance.Get(ref _instance, () => Objects.First<T>() ?? Make());
            EngineLog.Write(LogKind.Warning, $"[Singleton] Instance '{typeof(T).Name}' already destroyed. Returning null.");
            return null;
        }
    }

    protected override void AppQuitting() => _hasEnded = true;

    protected override void Destroyed() => _hasEnded = true;

    private static T Make()
    {
        var made = SceneObject.New<T>($"{typeof(T).Name} (Singleton)");
        Objects.KeepAcrossScenes(made.Object);
        return made;
    }
}
