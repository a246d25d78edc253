namespace Engine;

/// <summary>Joins the event system to the frame and to the life of scene objects.</summary>
internal sealed class EventPart : IFramePhase, IObjectLife
{
    public void Run(Phase phase) => EventSystem.Step();

    public void Activated(SceneObject o) { }

    public void Deactivated(SceneObject o) => EventSystem.Forget(o);

    public void Destroyed(SceneObject o) => EventSystem.Forget(o);

    /// <summary>Other groups decide from now on which controls may be used.</summary>
    public void Reparented(SceneObject o)
    {
        if (o.Rect is not null)
            Control.RefreshBelow(o);
    }
}
