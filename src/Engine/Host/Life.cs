/*
 * Forwards what happens to a scene object to the listeners in the order they were added. Only the
 * object given is passed on; its children are not walked here.
 */
namespace Engine;

/// <summary>Passes on to the engine's parts what becomes of scene objects.</summary>
internal static class Life
{
    /// <summary>
    /// Must not change while an event is passed on: a listener that calls Add or Reset makes the
    /// running foreach throw.
    /// </summary>
    private static readonly List<IObjectLife> Listeners = [];

    public static void Add(IObjectLife listener) => Listeners.Add(listener);

    public static void Reset() => Listeners.Clear();

    public static void Activated(SceneObject o)
    {
        foreach (var listener in Listeners)
            listener.Activated(o);
    }

    public static void Deactivated(SceneObject o)
    {
        foreach (var listener in Listeners)
            listener.Deactivated(o);
    }

    public static void Destroyed(SceneObject o)
    {
        foreach (var listener in Listeners)
            listener.Destroyed(o);
    }

    public static void Reparented(SceneObject o)
    {
        foreach (var listener in Listeners)
            listener.Reparented(o);
    }
}
