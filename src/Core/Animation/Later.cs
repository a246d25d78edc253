namespace Core;

/// <summary>Puts work off until this frame's layout is done.</summary>
public static class Later
{
    /// <summary>At once for a component that is not at work, since nothing of it is laid out.</summary>
    public static void AtEndOfFrame(this Component component, Action action)
    {
        if (component.IsOn)
            Scheduler.Run(AnimationHelper_core.InvokeDelayed(AnimationHelper_core.EndOfFrame, action), component.Object);
        else
            action();
    }
}
