namespace Engine;

/// <summary>Switches trees of scene objects on and off, inside the call that asks for it.</summary>
/// <remarks>On: a first pass gives every new component its creation step, a second one makes all of them active; parents before children.
/// Steps may switch, move, add and destroy anything, so every visit looks again.</remarks>
internal static class Activation
{
    private static int _underWay;

    /// <summary>Starts what was built together, and gives components that came to active objects their steps.</summary>
    public static void Start(List<SceneObject> objects, List<Component> components)
    {
        _underWay++;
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
        _underWay--;
    }

    public static void Start(SceneObject o)
    {
        _underWay++;
        o.MarkActive(true);
        Create(o);
        SwitchOn(o);
        _underWay--;
    }

    public static void End(SceneObject o)
    {
        _underWay++;
        o.MarkActive(false);
        SwitchOff(o);
        EndRoutines(o);
        _underWay--;
    }

    /// <summary>What moves out of a tree that is just being switched would not be visited any more: it gets its steps now.</summary>
    public static void Moved(SceneObject o)
    {
        if (_underWay == 0)
            return;
        _underWay++;
        SwitchOff(o);
        EndRoutines(o);
        Create(o);
        SwitchOn(o);
        _underWay--;
    }

    public static void Reset() => _underWay = 0;

    private static void Create(SceneObject o)
    {
        if (!o.ActiveInHierarchy)
            return;
        foreach (var c in o.ComponentArray)
        {
            c.RunCreated();
            if (!o.ActiveInHierarchy)
                return;
        }

        foreach (var child in o.Children)
            Create(child);
    }

    private static void SwitchOn(SceneObject o)
    {
        if (!o.ActiveInHierarchy)
            return;
        o.IsAwake = true;
        if (!o.IsKnownActive)
        {
            o.IsKnownActive = true;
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
        if (!o.ActiveInHierarchy)
        {
            o.IsAwake = false;
            foreach (var c in o.ComponentArray)
            {
                if (o.ActiveInHierarchy)
                    break; // a step has switched it on again
                c.TurnOff();
            }

            if (o.IsKnownActive && !o.ActiveInHierarchy)
            {
                o.IsKnownActive = false;
                Life.Deactivated(o);
            }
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
