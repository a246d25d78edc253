namespace Engine;

/// <summary>Takes objects and components out of the scene, inside the call.</summary>
internal static class Destruction
{
    public static void Of(SceneObject o)
    {
        if (o.IsDestroyed || o.IsEnding)
            return;
        o.IsEnding = true; // so that nothing below it starts again
        if (o.ActiveInHierarchy)
            Activation.End(o);
        Tell(o);
        o.Leave();
        o.MarkDestroyed();
    }

    public static void Of(Component c)
    {
        if (c.IsDestroyed)
            return;
        c.RunDestroyed();
        c.IsDestroyed = true;
        Scheduler.StopAll(c);
        c.Object.Drop(c);
    }

    private static void Tell(SceneObject o)
    {
        foreach (var c in o.ComponentArray)
            c.RunDestroyed();
        Scheduler.ObjectDestroyed(o);
        Life.Destroyed(o);
        foreach (var child in o.Children)
            Tell(child);
    }
}
