namespace Engine;

/// <summary>Switches trees of scene objects on and off, inside the call that asks for it.</summary>
/// <remarks>On: a first pass gives every new component its creation step, a second one makes all of them active; parents before children.
/// Steps may switch, move, add and destroy anything, so every visit looks again.</remarks>
internal static class Activation
{
    /// <summary>Starts what was built together, and gives components that came to active objects their steps.</summary>
    public static void Start(List<SceneObject> objects, List<Component> components)
    {
        foreach (var o in objects)
            if (o.ShouldBeActive)
                o.MarkActive(true);
        foreach (var c in components)
            if (c.Object.ActiveInHierarchy)
                c.RunCreated();
        foreach (var o in objects)
            Create(o);
        foreach (var c in components)
            if (c.Object is { ActiveInHierarchy: true, IsAwake: true }) // if not awake, its second pass is still to come
                c.TurnOn();
        foreach (var o in objects)
            SwitchOn(o);
    }

    public static void Start(SceneObject o)
    {
        o.MarkActive(true);
        Create(o);
        SwitchOn(o);
    }

    public static void End(SceneObject o)
    {
        o.MarkActive(false);
        SwitchOff(o);
        EndRoutines(o);
    }

    private static void Create(SceneObject o)
    {
        foreach (var c in o.ComponentArray)
        {
            if (!o.ActiveInHierarchy)
                return;
            c.RunCreated();
        }

        if (!o.ActiveInHierarchy)
            return;
        foreach (var child in o.Children)
            Create(child);
    }

    private static void SwitchOn(SceneObject o)
    {
        if (!o.ActiveInHierarchy)
            return;
        if (!o.IsAwake)
        {
            o.IsAwake = true;
            Life.Activated(o);
        }

        foreach (var c in o.ComponentArray)
        {
            if (!o.ActiveInHierarchy)
                return;
            c.TurnOn();
        }

        foreach (var child in o.Children)
            SwitchOn(child);
    }

    private static void SwitchOff(SceneObject o)
    {
        if (o.IsAwake && !o.ActiveInHierarchy)
        {
            o.IsAwake = false;
            foreach (var c in o.ComponentArray)
                c.TurnOff();
            Life.Deactivated(o);
        }

        foreach (var child in o.Children)
            SwitchOff(child);
    }

    private static void EndRoutines(SceneObject o)
    {
        if (!o.ActiveInHierarchy)
            Scheduler.ObjectBecameInactive(o);
        foreach (var child in o.Children)
            EndRoutines(child);
    }
}
