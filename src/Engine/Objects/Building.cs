namespace Engine;

/// <summary>
/// While something is built, nothing of it runs. When the outermost build action has ended, all that was built activates together.
/// </summary>
internal static class Building
{
    private static int _depth;
    private static List<SceneObject> _objects = [];
    private static List<Component> _components = [];

    /// <summary>Spare lists for builds that start inside the steps of what was built just before.</summary>
    private static readonly Stack<(List<SceneObject>, List<Component>)> Spare = new();

    public static void Begin() => _depth++;

    /// <summary>Holds a new object back until the build has ended.</summary>
    public static void Hold(SceneObject o)
    {
        o.IsHeld = true;
        _objects.Add(o);
    }

    /// <summary>Holds back the steps of a component that came to an object which is active already.</summary>
    public static void Hold(Component c) => _components.Add(c);

    public static void End()
    {
        if (--_depth > 0 || _objects.Count + _components.Count == 0)
            return;

        var (objects, components) = (_objects, _components);
        (_objects, _components) = Spare.TryPop(out var spare) ? spare : ([], []);
        try
        {
            LetGo(objects);
            Activation.Start(objects, components);
        }
        finally
        {
            objects.Clear();
            components.Clear();
            Spare.Push((objects, components));
        }
    }

    /// <summary>Keeps the tops of what was built: the rest starts with them, parents first, in whatever order it was made.</summary>
    private static void LetGo(List<SceneObject> objects)
    {
        var tops = 0;
        for (var i = 0; i < objects.Count; i++)
        {
            if (objects[i].Parent is { IsHeld: true })
                continue;
            (objects[tops], objects[i]) = (objects[i], objects[tops]);
            tops++;
        }

        foreach (var o in objects)
            o.IsHeld = false;
        objects.RemoveRange(tops, objects.Count - tops);
    }

    public static void Reset()
    {
        _depth = 0;
        Activation.Reset();
        _objects.Clear();
        _components.Clear();
    }
}
