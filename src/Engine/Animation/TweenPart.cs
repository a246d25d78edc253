namespace Engine;

/// <summary>Joins the tweener to the frame and to the life of scene objects.</summary>
internal sealed class TweenPart : IFramePhase, IObjectLife
{
    public void Run(Phase phase) => Tweener.Step(Time.Delta);

    public void Activated(SceneObject o) { }

    public void Deactivated(SceneObject o) { }

    public void Destroyed(SceneObject o) => Tweener.Drop(o);

    public void Reparented(SceneObject o) { }
}
