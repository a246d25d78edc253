namespace Spare;

/// <summary>A component of which there is one for the whole run. Who first asks for it finds it in the scene, or has it made.</summary>
[SuppressMessage("Design", "CA1000", Justification = "It is asked through the derived type.")]
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? m_Instance;

    /// <summary>None once it is destroyed or the program ends, so that a late caller leaves no new one behind.</summary>
    public static T? Instance
    {
        get
        {
            if (!Singletons.Ended.Contains(typeof(T)))
                return Objects.Exists(m_Instance) ? m_Instance : m_Instance = Objects.First<T>() ?? Make();
            EngineLog.Write(LogKind.Warning, $"[Singleton] Instance '{typeof(T).Name}' already destroyed. Returning null.");
            return null;
        }
    }

    protected override void AppQuitting() => Singletons.Ended.Add(typeof(T));

    protected override void Destroyed() => Singletons.Ended.Add(typeof(T));

    private static T Make()
    {
        var made = SceneObject.New<T>($"{typeof(T).Name} (Singleton)");
        Objects.KeepAcrossScenes(made.Object);
        return made;
    }
}
